import type { Fn, Owner } from "./events";

/** Milliseconds since 1970 with a fraction, from a source that never runs backwards. Settable for headless use. */
export declare function now(): number;
export declare function setTimeSource(source: (() => number) | null): void;

/** Timers of one clock, identified by owner and function. Runs only when the frame loop (or `update`) drives it. */
export declare class Timer {
  /** `attach` false: nobody steps it but the caller. */
  constructor(attach?: boolean);
  scale: number;
  readonly currTimer: number;
  readonly currFrame: number;
  /** Milliseconds of this frame, scaled. */
  readonly delta: number;
  pause(): void;
  resume(): void;
  once(delay: number, owner: Owner, fn: Fn, args?: readonly unknown[] | null, coverBefore?: boolean): void;
  loop(delay: number, owner: Owner, fn: Fn, args?: readonly unknown[] | null, coverBefore?: boolean): void;
  frameOnce(
    frames: number,
    owner: Owner,
    fn: Fn,
    args?: readonly unknown[] | null,
    coverBefore?: boolean,
  ): void;
  frameLoop(
    frames: number,
    owner: Owner,
    fn: Fn,
    args?: readonly unknown[] | null,
    coverBefore?: boolean,
  ): void;
  clear(owner: Owner, fn: Fn): void;
  clearAll(owner: Owner): void;
  /** Once at the end of the frame, however often asked. */
  callLater(owner: Owner, fn: Fn, args?: readonly unknown[] | null): void;
  /** Runs a deferred call now, if it waits. */
  runCallLater(owner: Owner, fn: Fn): void;
  /** One frame of this clock; a subclass may wrap it. */
  update(realDelta: number): void;
  /** Off the frame loop, all timers dropped. */
  destroy(): void;
  /** For leak checks. */
  readonly count: number;
}

/** Follows real time and is never scaled. */
export declare const engineTimer: Timer;
