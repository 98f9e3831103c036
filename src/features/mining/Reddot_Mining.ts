import { RedDotEvent } from "../../base";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { MiningModel } from "./MiningModel";

/** A quick gain for an ad. */
export class Reddot_Mining extends RedDotHand {
  override redDotName = "MiningView";

  override Init(): void {
    new redDotNode(this.redDotName, RedDotMgr.Ins.root, () => MiningModel.Ins.CheckADRed());
    this.checkOn([RedDotEvent.Reddot_MiningAD]);
  }
}
