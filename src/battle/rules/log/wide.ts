const Word = 2 ** 31;

/** A number as fields of a log entry: they hold 31 bits, so a larger one takes two. */
export const wide = (value: number): number[] =>
  value < Word ? [value] : [value % Word, Math.trunc(value / Word)];
