/** One number that changes over time, as clip files hold it. */
export interface Curve {
  /** Names of children, from the node that plays down to the one that changes; absent: that node itself. */
  path?: string[];
  /** The registered id of a script on that node, whose property it is. */
  component?: string;
  property: string;
  /** Seconds, value, slope before, slope after; and so on for each key. */
  keys: number[];
}

/** A "*.mc" file. */
export interface ClipData {
  /** Seconds. */
  duration: number;
  loop?: boolean;
  curves: Curve[];
}

/** What a file of "content/clips" exports by default: clips by address. */
export type ClipMap = Record<string, ClipData>;

const keySize = 4;
let lastId = 0;

/** A loaded clip: rules and pictures read the same curves. */
export class Clip {
  /** Tells clips apart within one run. */
  readonly id = ++lastId;
  readonly duration: number;
  readonly loop: boolean;
  readonly curves: readonly Curve[];

  constructor({ duration, loop = false, curves }: ClipData) {
    this.duration = duration;
    this.loop = loop;
    this.curves = curves;
  }

  /**
   * Writes the value of each curve at that time, in seconds. Before its first key a curve stands still, after the last
   * one too. The caller holds a cursor for each curve, -1 to begin with.
   */
  evaluate(time: number, cursors: number[], values: number[]): void {
    for (let i = 0; i < this.curves.length; i++) {
      const { keys } = this.curves[i];
      const count = keys.length / keySize;
      let at = Math.max(0, cursors[i]);
      while (at < count - 1 && keys[(at + 1) * keySize] <= time) at++;
      while (at > 0 && keys[at * keySize] > time) at--;
      cursors[i] = at;
      values[i] =
        at === count - 1 || time <= keys[at * keySize] ? keys[at * keySize + 1] : between(keys, at, time);
    }
  }
}

/** The Hermite curve from one key to the next. */
function between(keys: readonly number[], key: number, time: number): number {
  const at = key * keySize;
  const span = keys[at + keySize] - keys[at];
  const t = (time - keys[at]) / span;
  const from = keys[at + 1];
  const to = keys[at + keySize + 1];
  const out = keys[at + 3] * span;
  const into = keys[at + keySize + 2] * span;
  const rest = 1 - t;
  return rest * rest * ((1 + 2 * t) * from + t * out) + t * t * ((3 - 2 * t) * to - rest * into);
}

type Key = readonly [seconds: number, value: number];

/** Keys joined by straight lines. */
export function straight(...points: Key[]): number[] {
  const slope = (from: number) => {
    const [a, b] = [points[from], points[from + 1]];
    return a && b ? (b[1] - a[1]) / (b[0] - a[0]) : 0;
  };
  return points.flatMap(([time, value], i) => [time, value, slope(i - 1), slope(i)]);
}

/** Keys joined by a curve that slows down at its ends and wherever it turns back. */
export function smooth(...points: Key[]): number[] {
  return points.flatMap(([time, value], i) => {
    const [before, after] = [points[i - 1], points[i + 1]];
    const passes = before && after && (value - before[1]) * (after[1] - value) > 0;
    const slope = passes ? (after[1] - before[1]) / (after[0] - before[0]) : 0;
    return [time, value, slope, slope];
  });
}
