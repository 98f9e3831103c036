import { EventSystem } from "../../base";
import type { EventName } from "../../base/EventSystem";
import { RedDotMgr } from "./RedDotMgr";

/** The badges of one system: makes their nodes, and has them checked after what may change them. */
export class RedDotHand {
  /** Name of its main node. */
  redDotName = "";

  Init(): void {}

  /** Listeners stay for the whole run. */
  protected checkOn(events: readonly EventName[], name = this.redDotName): void {
    for (const event of events) EventSystem.AddEvent(event, this, () => RedDotMgr.Ins.CheckRedDot(name));
  }
}
