/** The parts of one frame, in order; modules hook themselves in by phase. */
export type Phase =
  | "start"
  | "clocks"
  | "update"
  | "physics"
  | "lateUpdate"
  | "deferred"
  | "preRender"
  | "render"
  | "postRender"
  | "destroy";

export declare class FrameLoop {
  static readonly frame: number;
  /** Milliseconds between the last two frames. */
  static readonly interval: number;
  static add(phase: Phase, owner: object, fn: () => void): void;
  static remove(phase: Phase, owner: object): void;
  /** Runs one frame. Headless tests call it themselves: `step(16)` moves the settable clock on by 16 ms first. */
  static step(ms?: number): void;
  /** Steps until the time has passed. */
  static advance(ms: number, frameMs?: number): void;
}
