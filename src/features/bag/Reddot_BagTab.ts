import { CFG, GameEvent } from "../../base";
import { BagType } from "../../shared/items";
import { TabGroup } from "../../shared/tables/widgets";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { BagModel } from "./BagModel";

/** Packages that wait to be opened, by group of the bag. They hang beside the unread letters. */
export class Reddot_BagTab extends RedDotHand {
  override redDotName = "Reddot_BagTab";

  static GetBagRedName(index: number): string {
    return `BagTab${index}`;
  }

  static GetBagGroupRedName(group: number): string {
    return `BagGroupTab${group}`;
  }

  override Init(): void {
    const letters = RedDotMgr.Ins.GetReddotClassIns("Reddot_MailAndSelView");
    const main = new redDotNode(this.redDotName, RedDotMgr.Ins.GetNode(letters?.redDotName ?? ""));
    const bag = new redDotNode(Reddot_BagTab.GetBagRedName(BagType.Bag), main);
    for (const { arg = 0 } of Object.values(CFG.uiTabConfig[TabGroup.Bag] ?? {})) {
      new redDotNode(Reddot_BagTab.GetBagGroupRedName(arg), bag, () =>
        BagModel.Ins.CheckBagGroupRed(BagType.Bag, arg),
      );
    }
    this.checkOn([
      GameEvent.Event_Bag_UpdateItem,
      GameEvent.Event_Bag_AddItem,
      GameEvent.Event_Bag_DelItem,
      GameEvent.Event_Bag_UpdateBagTypeData,
    ]);
  }
}
