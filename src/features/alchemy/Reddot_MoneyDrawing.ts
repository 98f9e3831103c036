/*
 * Hangs a red dot node under the root, with its number taken from the drawing model.
 */
import { RedDotEvent } from "../../base";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { MoneyDrawingModel } from "./MoneyDrawingModel";

/** A free draw for goods. */
export class Reddot_MoneyDrawing extends RedDotHand {
  override redDotName = "MoneyDrawingView";

  override Init(): void {
    // The number is passed as a function, so it is read when asked for.
    new redDotNode(this.redDotName, RedDotMgr.Ins.root, () => MoneyDrawingModel.Ins.GetRedNum());
    this.checkOn([RedDotEvent.Reddot_MoneyDrawing]);
  }
}
