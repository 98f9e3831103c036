/**
 * How far a value has moved on between two keys, at even steps of the time between them.
 * Straight and stepped moves are tables like all others, so reading one takes no branch.
 */
export type Curve = Float32Array;

export const linear: Curve = Float32Array.of(0, 1);
export const stepped: Curve = Float32Array.of(0, 0);

const steps = 20;
const baked = new Map<string, Curve>();

/** The curve from 0,0 to 1,1 over the handles (x1, y1) and (x2, y2). */
export function bezier(x1: number, y1: number, x2: number, y2: number): Curve {
  const key = `${x1},${y1},${x2},${y2}`;
  let curve = baked.get(key);
  if (!curve) {
    curve = Float32Array.from({ length: steps + 1 }, (_, step) => heightAt(step / steps, x1, y1, x2, y2));
    baked.set(key, curve);
  }
  return curve;
}

function heightAt(x: number, x1: number, y1: number, x2: number, y2: number): number {
  const along = (t: number, p1: number, p2: number) =>
    3 * (1 - t) * (1 - t) * t * p1 + 3 * (1 - t) * t * t * p2 + t * t * t;
  let low = 0;
  let high = 1;
  for (let round = 0; round < 24; round++) {
    const middle = (low + high) / 2;
    if (along(middle, x1, x2) < x) low = middle;
    else high = middle;
  }
  return along((low + high) / 2, y1, y2);
}

/** Index of the last key at or before the time; -1 before the first. */
function keyAt(times: Float32Array, time: number): number {
  let low = 0;
  let high = times.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (times[middle] <= time) low = middle + 1;
    else high = middle;
  }
  return low - 1;
}

/** Numbers that change over time, written from `offset` on. Before the first key nothing changes. */
export class Track {
  private readonly size: number;
  private readonly values: Float32Array;

  constructor(
    private readonly offset: number,
    keys: readonly (readonly number[])[],
    private readonly times: Float32Array,
    private readonly curves: readonly Curve[],
  ) {
    this.size = keys[0].length;
    this.values = Float32Array.from(keys.flat());
  }

  get end(): number {
    return this.times[this.times.length - 1];
  }

  apply(time: number, target: Float32Array): void {
    const { offset, size, times, values } = this;
    const key = keyAt(times, time);
    if (key < 0) return;
    const from = key * size;
    if (key === times.length - 1) {
      for (let i = 0; i < size; i++) target[offset + i] = values[from + i];
      return;
    }
    const curve = this.curves[key];
    const place = ((time - times[key]) / (times[key + 1] - times[key])) * (curve.length - 1);
    const step = Math.min(Math.floor(place), curve.length - 2);
    const share = curve[step] + (curve[step + 1] - curve[step]) * (place - step);
    for (let i = 0; i < size; i++) {
      const value = values[from + i];
      target[offset + i] = value + (values[from + size + i] - value) * share;
    }
  }
}

/** Which attachment a slot shows over time. */
export class SwapTrack {
  constructor(
    private readonly slot: number,
    private readonly times: Float32Array,
    private readonly names: readonly (string | null)[],
  ) {}

  get end(): number {
    return this.times[this.times.length - 1];
  }

  apply(time: number, target: (string | null)[]): void {
    const key = keyAt(this.times, time);
    if (key >= 0) target[this.slot] = this.names[key];
  }
}
