import { GameEvent, RedDotEvent } from "../../base";
import { HomeTab } from "../../shared/tables/menus";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { EquipModel } from "../equipment/EquipModel";
import { Reddot_MainRoot } from "../home/Reddot_MainRoot";
import { RedDotHand } from "../reddot/RedDotHand";
import { redDotNode } from "../reddot/redDotNode";
import { TalentModel } from "../talent/TalentModel";
import { CommanderModel } from "./CommanderModel";

/** The tabs of the commanders' page, from the left. */
export const commanderTabs = ["Commander", "Equip"] as const;
type CommanderTab = (typeof commanderTabs)[number];

const counts: Record<CommanderTab, () => number> = {
  Commander: () => CommanderModel.Ins.CheckAllRed() + TalentModel.Ins.CheckRedNums(),
  Equip: () => EquipModel.Ins.CheckRedNum(),
};

/** The badges of the commanders' page: commanders with talents and toys, and equipment. */
export class Reddot_Commander extends RedDotHand {
  override redDotName = "CommanderMainView";

  /** The badge of a tab. */
  static GetChildRedName(tab: CommanderTab): string {
    return `RedDotCommander${tab}`;
  }

  override Init(): void {
    const page = new redDotNode(this.redDotName, Reddot_MainRoot.GetButtomRedNode(HomeTab.Commander));
    for (const tab of commanderTabs)
      new redDotNode(Reddot_Commander.GetChildRedName(tab), page, () =>
        GetMainMenuIsOpen("MainViewCommander") ? counts[tab]() : 0,
      );
    this.checkOn([
      RedDotEvent.Reddot_Equip_Event,
      GameEvent.Event_TalentActive,
      GameEvent.Event_CommanderAngrySkill,
      GameEvent.Event_UpLevelUpdate,
      GameEvent.Event_System_NewOpen,
      GameEvent.Event_Update_Money,
    ]);
  }
}
