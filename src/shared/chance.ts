/** Whole numbers from 0 to 2^32 - 1, all equally likely, from any seed. */
export function wholeNumbers(seed: number): () => number {
  let state = seed | 0;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return (mixed ^ (mixed >>> 14)) >>> 0;
  };
}

/** Chance of a fight: from the same seed page and server draw the same. */
export function luck(seed: number): () => number {
  const next = wholeNumbers(seed);
  return () => next() / 4294967296;
}

/** One seed out of several whole numbers. */
export function seedOf(...parts: number[]): number {
  let seed = 0x811c9dc5;
  for (const part of parts) seed = Math.imul(seed ^ part, 0x01000193) ^ (seed >>> 13);
  return seed;
}

const Prime = 2147483647;

/** The simpler chance of content, bots and tests. Seeds are from 1 to `Prime` - 1, and so are its numbers. */
function steps(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state * 48271) % Prime;
    return state;
  };
}

/** In place of `Math.random`, the same in each run. */
export function draws(seed: number): () => number {
  const next = steps(seed);
  return () => next() / Prime;
}

/** A number below that of the sides, the same in each run. */
export function dice(seed: number): (sides: number) => number {
  const next = steps(seed);
  return (sides) => next() % sides;
}
