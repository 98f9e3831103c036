import { GameEvent } from "../../base";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { GameMomentModel } from "./GameMomentModel";

/** An award of the club waits. */
export class Reddot_GameMomentView extends RedDotHand {
  override redDotName = "GameMomentView";

  override Init(): void {
    new redDotNode(this.redDotName, RedDotMgr.Ins.root, () => GameMomentModel.Ins.IsCanGetAward());
    this.checkOn([GameEvent.GameMomentUpdate]);
  }
}
