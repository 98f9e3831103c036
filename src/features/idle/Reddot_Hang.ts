import { RedDotEvent } from "../../base";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { HangModel } from "./HangModel";

/** No more adds up, or a quick claim is left for an ad. */
export class Reddot_Hang extends RedDotHand {
  override redDotName = "HangView";

  GetQuickRedName(): string {
    return "HangQuickRedName";
  }

  override Init(): void {
    const isFull = () => HangModel.Ins.GetHangTime() === HangModel.Ins.maxHangTime;
    const main = new redDotNode(this.redDotName, RedDotMgr.Ins.root, () => Number(isFull()));
    new redDotNode(this.GetQuickRedName(), main, () => Math.max(0, HangModel.Ins.CheckRed()));
    this.checkOn([RedDotEvent.Reddot_Hang_Event]);
    this.checkOn([RedDotEvent.Reddot_Hang_QuickBtn], this.GetQuickRedName());
  }
}
