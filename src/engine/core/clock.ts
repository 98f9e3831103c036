import { Timer as PlainTimer } from "../../shared/timer";
import { defer, dropDeferred } from "./deferred";
import type { Fn, Owner } from "./events";
import { FrameLoop } from "./frame";

export { now, setTimeSource } from "./time";

/** A clock that the frame loop moves on. */
export class Timer extends PlainTimer {
  constructor() {
    super();
    FrameLoop.add("clocks", this, () => this.step(FrameLoop.interval));
  }

  override clear(owner: Owner, fn: Fn): void {
    super.clear(owner, fn);
    dropDeferred(this, owner, fn);
  }

  override clearAll(owner: Owner): void {
    super.clearAll(owner);
    dropDeferred(this, owner);
  }

  /** Once at the end of the frame, however often asked. */
  callLater(owner: Owner, fn: Fn, args?: readonly unknown[] | null): void {
    defer(this, owner, fn, args);
  }

  /** Off the frame loop, all timers dropped. */
  override destroy(): void {
    FrameLoop.remove("clocks", this);
    super.destroy();
    dropDeferred(this);
  }
}

class RealTimer extends Timer {
  /** What this frame has taken counts: a wait that begins late in a long frame is not cut short. */
  override get exactTime(): number {
    return this.currTimer + FrameLoop.spent;
  }
}

/** Follows real time and is never scaled. */
export const engineTimer: Timer = new RealTimer();
