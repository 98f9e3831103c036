import { type ClipMap, smooth, straight } from "../../src/shared/clip";

/** What a bug of speed 1 needs for a cell, and the way to the wall from the furthest entrance, with some to spare. */
const secondsPerCell = 1.185;
const cells = 16;
export const duration = cells * secondsPerCell;
const down = { property: "y", keys: straight([0, 0], [duration, -100 * cells]) };

/** From side to side, first to the right. */
const swing = (seconds: number, ...places: number[]) => ({
  property: "x",
  keys: smooth(
    ...Array.from(
      { length: Math.ceil(duration / seconds) + 1 },
      (_, i) => [i * seconds, places[i % places.length]] as const,
    ),
  ),
});

/** Ways from an entrance to the wall: where one begins is moved onto the bug's place. */
export default {
  // Straight, yet nobody marches along a ruler.
  "resources/animation/monster_path/m1.mc": { duration, curves: [swing(1.9, 0, 14, -6, 10, -14, 4), down] },
  // Zigzag, a cell wide.
  "resources/animation/monster_path/m2.mc": { duration, curves: [swing(1.6, 0, 110), down] },
  // Along the edge: darts towards the board and away again.
  "resources/animation/monster_path/m3.mc": {
    duration,
    curves: [swing(1.1, 0, 46, -18, 70, 8, 30), down],
  },
} satisfies ClipMap;
