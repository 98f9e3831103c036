/*
 * Registers the red dot for toy draws and has it checked on the shop's red dot event.
 */
import { RedDotEvent } from "../../base";
import { ToyPool } from "../../shared/tables/lottery";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { ToyModel } from "../toy/ToyModel";
import { LotteryModel } from "./LotteryModel";

/** Bags of toys to open, on the third tab of the toys. */
export class Reddot_ToyLottery extends RedDotHand {
  override redDotName = "Reddot_ToyLottery";

  override Init(): void {
    // While the tab is closed the count is 0, whatever the pool would report, so no dot points to
    // a tab that cannot be opened.
    new redDotNode(this.redDotName, RedDotMgr.Ins.GetNode("ToyRed2"), () =>
      ToyModel.Ins.IsTabOpen("ToyLotteryView") ? LotteryModel.Ins.GetToyLotteryRed(ToyPool) : 0,
    );
    this.checkOn([RedDotEvent.Reddot_Shop_Event]);
  }
}
