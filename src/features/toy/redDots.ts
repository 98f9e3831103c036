import { CFG, GameEvent, RedDotEvent } from "../../base";
import { SkillType } from "../../shared/tables/commanderSkills";
import { TabGroup } from "../../shared/tables/widgets";
import { CommanderModel } from "../commander/CommanderModel";
import { Reddot_Commander } from "../commander/Reddot_Commander";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { ToyModel } from "./ToyModel";

/** The badge of the toys, with one for each tab of their window. */
export class Reddot_Toy extends RedDotHand {
  override redDotName = "Reddot_Toy";

  /** The badge of a tab, from 0. */
  static GetChildRedName(tab: number): string {
    return `ToyRed${tab}`;
  }

  override Init(): void {
    const toys = new redDotNode(
      this.redDotName,
      RedDotMgr.Ins.GetNode(Reddot_Commander.GetChildRedName("Commander")),
    );
    for (const key of Object.keys(CFG.uiTabConfig[TabGroup.Toys] ?? {}))
      new redDotNode(Reddot_Toy.GetChildRedName(Number(key) - 1), toys, () => 0);
  }
}

export class Reddot_ToyView extends RedDotHand {
  override redDotName = "Reddot_ToyView";

  override Init(): void {
    new redDotNode(this.redDotName, RedDotMgr.Ins.GetNode(Reddot_Toy.GetChildRedName(1)), () =>
      ToyModel.Ins.GetRedNums(),
    );
    this.checkOn([
      GameEvent.Event_ToyInfo_Update,
      GameEvent.Event_ToyFrags_Update,
      GameEvent.Event_ToySkill_UpStar,
    ]);
  }
}

export class Reddot_ToySkill extends RedDotHand {
  override redDotName = "Reddot_ToySkill";

  override Init(): void {
    new redDotNode(this.redDotName, RedDotMgr.Ins.GetNode(Reddot_Toy.GetChildRedName(0)), () =>
      ToyModel.Ins.IsTabOpen("ToySkillToyView") ? CommanderModel.Ins.GetSkillReds(SkillType.ToySkill) : 0,
    );
    this.checkOn([
      GameEvent.Event_ToyInfo_Update,
      GameEvent.Event_ToyFrags_Update,
      RedDotEvent.Reddot_Equip_Event,
      GameEvent.Event_CommanderAngrySkill,
      GameEvent.Event_ToySkill_UpStar,
    ]);
  }
}
