import { wholeNumbers } from "./chance";

/**
 * Raised whenever a page from before would play another battle than the server: with each change of these numbers, of
 * what a fight comes to, and of the order in which its chance is drawn. Such a page asks its player to load it anew.
 */
const Edition = 6;

/** Chance that page and server share: a battle draws from this list, in order, from where the server says. */
export interface SeededNumbers {
  ver: number;
  /** 0 to 9999. */
  num: readonly number[];
}

const Count = 100_000;

/** The same on every machine. */
export function seededNumbers(): SeededNumbers {
  const next = wholeNumbers(20270101);
  return { ver: Edition, num: Array.from({ length: Count }, () => next() % 10000) };
}
