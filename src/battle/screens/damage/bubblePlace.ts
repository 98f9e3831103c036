interface Bubble {
  width: number;
  /** Share of the width at which its pointer sits. */
  anchor: number;
  /** Least distance from the pointer to either end. */
  gap: number;
}

/**
 * How far to the left of its pointer's place a bubble moves, so that it stays on the screen from 0 to `screen`. The
 * distance to its ends wins.
 */
export function bubbleShift({ width, anchor, gap }: Bubble, x: number, screen: number): number {
  const before = anchor * width;
  let shift = x - before;
  if (shift >= 0) shift = Math.max(0, shift + width - screen);
  const pointer = before + shift;
  if (pointer < gap) shift += gap - pointer;
  else if (pointer + gap > width) shift -= pointer + gap - width;
  return shift;
}
