import type { Callback } from "../core/callback";

export declare class Transition {
  readonly name: string;
  readonly playing: boolean;
  /** Times: absent 1, -1 endless. The end comes in a later frame, also of an empty one. */
  play(complete?: Callback | null, times?: number): void;
  /** Without completing, unless asked; `toEnd` jumps to the end. */
  stop(toEnd?: boolean, complete?: boolean): void;
}
