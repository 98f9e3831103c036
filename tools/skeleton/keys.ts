import type { KeyRecord } from "../../src/engine/spine/format";

/** How a value moves from its key to the next one; four numbers are the handles of a curve from 0,0 to 1,1. */
export type Move = keyof typeof curves | readonly [x1: number, y1: number, x2: number, y2: number];

const curves = {
  even: null,
  hold: null,
  soft: [0.37, 0, 0.63, 1],
  /** Slow at the start. */
  in: [0.5, 0, 0.9, 0.6],
  /** Slow at the end. */
  out: [0.1, 0.6, 0.4, 1],
  /** Past the end and back. */
  spring: [0.25, 0.9, 0.4, 1.45],
} as const;

/** Seconds, the value, and the way to the next key ("even" if absent). */
export type Key = readonly [time: number, value: number, move?: Move];
export type PairKey = readonly [time: number, x: number, y: number, move?: Move];

export const round = (value: number) => Math.round(value * 1000) / 1000;

export function curveOf(move: Move = "even"): Omit<KeyRecord, "time"> {
  if (move === "hold") return { curve: "stepped" };
  const handles = typeof move === "string" ? curves[move] : move;
  if (!handles) return {};
  const [curve, c2, c3, c4] = handles.map(round);
  return { curve, c2, c3, c4 };
}

/**
 * A swing between -1 and 1 that goes through whole periods in the time, so that a loop has no seam.
 * `phase` is the share of a period by which it is ahead.
 */
export function wave(seconds: number, periods: number, phase = 0): Key[] {
  const turn = 2 * Math.PI;
  const height = (share: number) => Math.sin(turn * (periods * share + phase));
  const slope = (share: number) => turn * periods * Math.cos(turn * (periods * share + phase));
  const shares = [0];
  for (let peak = Math.ceil(phase * 2 - 0.5); ; peak++) {
    const share = (peak / 2 + 0.25 - phase) / periods;
    if (share > 1 - 1e-6) break;
    if (share > 1e-6) shares.push(share);
  }
  shares.push(1);
  return shares.map((share, index) => {
    const next = shares[index + 1];
    if (next === undefined) return [seconds, height(share)];
    const rise = height(next) - height(share);
    const third = (next - share) / 3 / rise;
    return [share * seconds, height(share), [1 / 3, slope(share) * third, 2 / 3, 1 - slope(next) * third]];
  });
}
