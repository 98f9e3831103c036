import { CFG, GameEvent, RedDotEvent } from "../../base";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { GrowthFundModel } from "./GrowthFundModel";

/** Awards of the growth fund that wait, by gear. */
export class Reddot_GrowthFund extends RedDotHand {
  override redDotName = "GrowthFundView";

  static GetChildRedName(index: number): string {
    return `RedDotGrowthFundGear${index}`;
  }

  override Init(): void {
    const main = new redDotNode(this.redDotName, RedDotMgr.Ins.root);
    for (const index of CFG.growthFundGlobalConfig.chargeId.keys())
      new redDotNode(
        Reddot_GrowthFund.GetChildRedName(index),
        main,
        () => GrowthFundModel.Ins.GetGearData(index + 1)?.GetAwardState() ?? 0,
      );
    this.checkOn([
      RedDotEvent.Reddot_GrowFund,
      GameEvent.Event_Player_Init,
      GameEvent.Event_PlayerUpLevel,
      GameEvent.Event_NewDay,
    ]);
  }
}
