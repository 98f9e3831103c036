/** Elapsed time, start value, end value (not the change), duration. */
export type EaseFn = (time: number, start: number, end: number, duration: number) => number;

/** The curve from 0 to 1 over the share of time that has passed. */
type Curve = (share: number) => number;

const quad: Curve = (t) => t * t;
const cubic: Curve = (t) => t * t * t;
const circ: Curve = (t) => 1 - Math.sqrt(1 - t * t);
/** Draws back by a tenth of the way before it sets off; both halves of in-out need a deeper draw for the same. */
const back =
  (depth = 1.70158): Curve =>
  (t) =>
    t * t * (t + depth * (t - 1));

const outOf =
  (curve: Curve): Curve =>
  (t) =>
    1 - curve(1 - t);

const inOutOf =
  (curve: Curve): Curve =>
  (t) =>
    t < 0.5 ? curve(2 * t) / 2 : 1 - curve(2 - 2 * t) / 2;

function along(curve: Curve): EaseFn {
  return (time, start, end, duration) => {
    const share = curve(duration > 0 ? Math.min(1, Math.max(0, time / duration)) : 1);
    return start * (1 - share) + end * share;
  };
}

export const Ease = {
  linear: along((t) => t),
  quadIn: along(quad),
  quadOut: along(outOf(quad)),
  quadInOut: along(inOutOf(quad)),
  cubicIn: along(cubic),
  cubicOut: along(outOf(cubic)),
  circIn: along(circ),
  circOut: along(outOf(circ)),
  circInOut: along(inOutOf(circ)),
  backIn: along(back()),
  backOut: along(outOf(back())),
  backInOut: along(inOutOf(back(1.70158 * 1.525))),
} satisfies Record<string, EaseFn>;
