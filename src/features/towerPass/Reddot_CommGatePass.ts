import { RedDotEvent } from "../../base";
import { TabGroup } from "../../shared/tables/widgets";
import { GetTabList } from "../../ui";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { CommGatePassModel } from "./CommGatePassModel";

/** Awards that wait in the passes of the challenge modes, by tab. */
export class Reddot_CommGatePass extends RedDotHand {
  override redDotName = "CommGatePassView";

  static GetTabRedName(type: number): string {
    return `CommGatePassRed${type}`;
  }

  override Init(): void {
    const main = new redDotNode(this.redDotName, RedDotMgr.Ins.root);
    for (const { config } of GetTabList(TabGroup.ModePasses)) {
      const type = config.arg!;
      new redDotNode(Reddot_CommGatePass.GetTabRedName(type), main, () =>
        CommGatePassModel.Ins.CheckGetAward(type),
      );
    }
    this.checkOn([RedDotEvent.Reddot_BossFightGatePass]);
  }
}
