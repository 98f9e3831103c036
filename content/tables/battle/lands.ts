/** Chapters that share a ground, its colours and its air. */
const chaptersPerLand = 5;
export const landOf = (chapter: number): number => Math.ceil(chapter / chaptersPerLand);

/** Grounds of the challenge modes. */
export const modeLands = { temple: 3, tower: 5, relic: 6 };

/** In `mapConfig` the lands come first; behind them each chapter has a map with its own landmark. */
export const mapOf = (chapter: number): number => 100 + chapter;
