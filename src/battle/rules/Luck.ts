/** Chance of a fight: from the same seed page and server draw the same. */
export function luck(seed: number): () => number {
  let state = seed | 0;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

/** One seed out of several whole numbers. */
export function seedOf(...parts: number[]): number {
  let seed = 0x811c9dc5;
  for (const part of parts) seed = Math.imul(seed ^ part, 0x01000193) ^ (seed >>> 13);
  return seed;
}
