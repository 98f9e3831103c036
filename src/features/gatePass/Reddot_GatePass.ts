import { GameEvent, RedDotEvent } from "../../base";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { GatePassModel } from "./GatePassModel";

/** Awards of the battle pass that wait. */
export class Reddot_GatePass extends RedDotHand {
  override redDotName = "GatePassView";

  override Init(): void {
    new redDotNode(this.redDotName, RedDotMgr.Ins.root, () => GatePassModel.Ins.IsCanGetAward());
    this.checkOn([
      RedDotEvent.Reddot_GatePass_Event,
      GameEvent.Event_PlayerUpLevel,
      GameEvent.Event_Fuben_Pass,
      GameEvent.Event_ChapterBoxAward_Update,
    ]);
  }
}
