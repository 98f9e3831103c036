/** Elapsed time, start value, end value (not the change), duration. */
export type EaseFn = (time: number, start: number, end: number, duration: number) => number;

export declare const Ease: Record<
  | "linear"
  | "quadIn"
  | "quadOut"
  | "quadInOut"
  | "cubicIn"
  | "cubicOut"
  | "cubicInOut"
  | "circIn"
  | "circOut"
  | "circInOut"
  | "backIn"
  | "backOut"
  | "backInOut",
  EaseFn
>;
