/*
 * Hangs the cards' red dot below the node of Reddot_VipTab, whose Init makes that parent and so
 * has to come first. The count is read from HeroUpCardModel, and is 0 while the menu is not open.
 */
import { RedDotEvent } from "../../base";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { HeroUpCardModel } from "./HeroUpCardModel";
import type { Reddot_VipTab } from "./Reddot_VipTab";

const menu = "HeroUpCardMainView";

/** Cards whose award of the day waits: the second tab beside the VIP levels. */
export class Reddot_HeroUpCardMainView extends RedDotHand {
  override Init(): void {
    const tabs = RedDotMgr.Ins.GetReddotClassIns<Reddot_VipTab>("Reddot_VipTab")!;
    // VipRedTab1, the name that VipModel gives to the second tab.
    this.redDotName = tabs.getRedName(1);
    new redDotNode(this.redDotName, RedDotMgr.Ins.GetNode(tabs.redDotName), () =>
      GetMainMenuIsOpen(menu) ? HeroUpCardModel.Ins.GetReddotNums() : 0,
    );
    this.checkOn([RedDotEvent.Reddot_HeroUpCard_Event]);
  }
}
