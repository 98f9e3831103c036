import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";

const hubs = 6;

/** The hubs of events: each counts what its events count. */
export class Reddot_OperationalAct extends RedDotHand {
  override redDotName = "OperationalActView";

  override Init(): void {
    for (let hub = 1; hub <= hubs; hub++) new redDotNode(`${this.redDotName}${hub}`, RedDotMgr.Ins.root);
  }
}
