import type { Bone, Motion, Rig } from "../../../tools/skeleton";
import { looks } from "../../art/draw/roster";
import { BeanFigure } from "./figure";
import { cloud } from "./garden";

/** Each piece of a scene adds its parts and gives back how they move. */
export type Move = (motion: Motion) => void;

/** Rows of clouds that drift by; at the end of the loop each cloud is where its neighbour was. */
export function clouds(rig: Rig, places: readonly { y: number; gap: number; size: number }[]): Move {
  const rows = places.map(({ y, gap, size }, line) => {
    const bone = rig.bone(`clouds ${line}`);
    for (let index = 0; index < 4; index++) {
      const x = (index - 2) * gap - 60;
      rig.part(`cloud ${line}.${index}`, bone, cloud, { x, y, scaleX: size, scaleY: size, density: 0.9 });
    }
    return { bone, gap };
  });
  return (motion) => {
    for (const { bone, gap } of rows)
      motion.move(bone, [
        [0, 0, 0],
        [motion.seconds, gap, 0],
      ]);
  };
}

/** Heroes who wait, each in a time of its own. The place is that of the feet; the foremost comes last. */
export function heroes(
  rig: Rig,
  places: readonly (readonly [hero: number, x: number, y: number, scale: number])[],
  parent?: Bone,
): Move {
  const figures = places.map(
    ([hero, x, y, scale]) => new BeanFigure(rig, `hero ${hero}`, looks[hero], { parent, x, y, scale }),
  );
  return (motion) => {
    for (const [index, figure] of figures.entries()) {
      const blinks = [2 + index * 0.7, 5.3 + index, 9 + index * 1.3];
      figure.idle(motion, index * 0.3, blinks, [2 + ((index * 8) % 13)]);
    }
  };
}
