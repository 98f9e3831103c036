/** The six pieces of a set of equipment. */
export const piecesOf = (set: number) => [7, 8, 9, 10, 11, 12].map((part) => 20000 + 100 * set + part);

interface Ore {
  pieces: readonly number[];
  /** Every so many-th piece is one of these. */
  best?: { every: number; pieces: readonly number[] };
}

/** What is forged from ores, by item. */
export const ores: Readonly<Record<number, Ore>> = {
  60001: { pieces: piecesOf(2) },
  60002: { pieces: piecesOf(3), best: { every: 10, pieces: piecesOf(4) } },
};
