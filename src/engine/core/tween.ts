import type { Callback } from "./callback";
import type { EaseFn } from "./ease";

export interface TweenProps {
  [property: string]: number | EaseFn | Callback | null | undefined;
  ease?: EaseFn;
  complete?: Callback | null;
  update?: Callback | null;
}

/** The engine's tween: numbers of an object over milliseconds of the engine timer. */
export declare class Tween {
  static to(
    target: object,
    props: TweenProps,
    duration: number,
    ease?: EaseFn | null,
    complete?: Callback | null,
    delay?: number,
    coverBefore?: boolean,
  ): Tween;
  static from(
    target: object,
    props: TweenProps,
    duration: number,
    ease?: EaseFn | null,
    complete?: Callback | null,
    delay?: number,
    coverBefore?: boolean,
  ): Tween;
  /** Stops all tweens of the target, none completes. */
  static clearAll(target: object): void;
  static readonly count: number;
  /** Passes; 0 for ever. */
  repeat: number;
  create(
    target: object | null,
    props: TweenProps,
    duration: number,
    ease?: EaseFn | null,
    complete?: Callback | null,
    delay?: number,
    coverBefore?: boolean,
    isTo?: boolean,
    runNow?: boolean,
  ): this;
  /** Stops without completing. */
  clear(): void;
  /** Jumps to the end and runs the completion. */
  complete(): void;
}

/** The UI kit's tween: one number or a pair, over seconds. */
export declare class KitTween {
  static to(start: number, end: number, seconds: number): KitTween;
  static to2(startX: number, startY: number, endX: number, endY: number, seconds: number): KitTween;
  static delayedCall(seconds: number): KitTween;
  /** Stops all tweens bound to a target, none completes. */
  static kill(target: object, complete?: boolean): void;
  static isTweening(target: object, property?: string): boolean;
  readonly x: number;
  readonly y: number;
  setDelay(seconds: number): this;
  setEase(ease: EaseFn): this;
  /** Further passes (-1: for ever), back and forth or from the start again. */
  setRepeat(times: number, yoyo?: boolean): this;
  /** The target may have one property (or a pair) that each step writes. */
  setTarget(target: object, property?: string | readonly [string, string]): this;
  /** The function gets the tween. */
  onUpdate(owner: object | null, fn: (tween: KitTween) => void): this;
  onComplete(owner: object | null, fn: (tween: KitTween) => void): this;
  setPaused(paused: boolean): this;
  kill(complete?: boolean): void;
}
