import type { Place } from "../../shared/layout/format";

/** Where an alignment puts what is smaller than its room: so much of the free space lies before it. */
export const shares = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };

export const givesWidth = ({ width, left, right }: Place) =>
  width !== undefined || (left !== undefined && right !== undefined);

export const givesHeight = ({ height, top, bottom }: Place) =>
  height !== undefined || (top !== undefined && bottom !== undefined);

/** How an object keeps its place along one axis when its parent grows, or itself. */
export interface Hold {
  /** The point of box and parent that stay together: 0 the start, 0.5 the middle, 1 the end. */
  at: 0 | 0.5 | 1;
  /** Grows as the parent does. */
  stretches: boolean;
  /** The object's size when it was placed last. */
  size: number;
}

/** By how much the origin must go back after the box grew, so that the held point stays. */
export function drift(hold: Hold, size: number, anchor: number): number {
  const grown = size - hold.size;
  hold.size = size;
  return (hold.at - anchor) * grown;
}

/** Where the edges and centre of a layout put a box within its parent; null when they say nothing. */
export function placeAlong(
  parent: number,
  /** Asked only when it counts: a text must measure itself for it. */
  measure: () => number,
  start?: number,
  end?: number,
  centre?: number,
): { start: number; hold: Hold } | null {
  if (start !== undefined && end !== undefined) {
    return { start, hold: { at: 0, stretches: true, size: Math.max(0, parent - start - end) } };
  }
  if (start === undefined && end === undefined && centre === undefined) return null;
  const size = measure();
  if (start !== undefined) return { start, hold: { at: 0, stretches: false, size } };
  if (end !== undefined) return { start: parent - size - end, hold: { at: 1, stretches: false, size } };
  return { start: (parent - size) / 2 + centre!, hold: { at: 0.5, stretches: false, size } };
}
