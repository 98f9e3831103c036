let last = 0;

/** The next number of the one process-wide counter: 1, 2, 3 ..., back to 1 after the largest. */
export function GetUniqueId(): number {
  last = last === Number.MAX_SAFE_INTEGER ? 1 : last + 1;
  return last;
}
