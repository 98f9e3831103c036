import { engineTimer, type Fn, type Owner } from "../engine";

type Args = readonly unknown[] | null;

/**
 * The game's timers. One is known by its owner and method: a new one replaces the pending one of the pair
 * unless `coverBefore` is false.
 */
export class TimeMgr {
  /** After `delay` milliseconds. */
  static once(delay: number, caller: Owner, method: Fn, args: Args = null, coverBefore = true): void {
    engineTimer.once(delay, caller, method, args, coverBefore);
  }

  /** After `delay` seconds. */
  static onceSec(delay: number, caller: Owner, method: Fn, args: Args = null, coverBefore = true): void {
    engineTimer.once(delay * 1000, caller, method, args, coverBefore);
  }

  /** Every `delay` milliseconds; periods missed in a long frame are skipped. */
  static loop(delay: number, caller: Owner, method: Fn, args: Args = null, coverBefore = true): void {
    engineTimer.loop(delay, caller, method, args, coverBefore);
  }

  /** After `delay` frames. */
  static frameOnce(delay: number, caller: Owner, method: Fn, args: Args = null, coverBefore = true): void {
    engineTimer.frameOnce(delay, caller, method, args, coverBefore);
  }

  /** Every `delay` frames. */
  static frameLoop(delay: number, caller: Owner, method: Fn, args: Args = null, coverBefore = true): void {
    engineTimer.frameLoop(delay, caller, method, args, coverBefore);
  }

  static clear(caller: Owner, method: Fn): void {
    engineTimer.clear(caller, method);
  }

  static clearAll(caller: Owner): void {
    engineTimer.clearAll(caller);
  }
}
