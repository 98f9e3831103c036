import { RedDotEvent } from "../../base";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { DayilySignInModel } from "./DayilySignInModel";

/** A day to be signed, and gifts for all days. */
export class RedDot_DailySignInView extends RedDotHand {
  override redDotName = "DailySignInView";

  override Init(): void {
    new redDotNode(this.redDotName, RedDotMgr.Ins.root, () => DayilySignInModel.Ins.GetRedDotNums());
    this.checkOn([RedDotEvent.Reddot_DailySign_Event]);
  }
}
