/*
 * Puts a glint at each given place and returns a function that writes their flashes onto a motion,
 * one after the other. Bones and parts are made once, before that function runs.
 */
import type { Bone, Motion, PartOptions, Rig } from "../../../tools/skeleton";
import { glitter } from "./light";

const glint = glitter(44);

interface Look extends PartOptions {
  parent?: Bone;
  /** Degrees to either side, while it is seen. */
  turn?: number;
}

/** Something flashes here and there, one place after the other. */
export function twinkle(
  rig: Rig,
  { parent = rig.root, turn = 0, ...options }: Look,
  places: readonly (readonly [x: number, y: number, size?: number])[],
) {
  const bones = places.map(([x, y, size = 1], index) => {
    const bone = rig.bone(`glint ${index}`, parent, { x, y, scaleX: size, scaleY: size });
    rig.part(`glint ${index}`, bone, glint, options);
    return bone;
  });
  return (motion: Motion): void => {
    for (const [index, bone] of bones.entries()) {
      // Five glints in 6 seconds start 1 second apart; the last starts at 4.2 and is gone at 4.95,
      // before the motion ends.
      const start = 0.2 + (index * (motion.seconds - 1)) / bones.length;
      motion.size(bone, [
        [0, 0, 0, "hold"],
        [start, 0, 0, "out"],
        [start + 0.25, 1, 1, "in"],
        [start + 0.75, 0, 0],
      ]);
      if (turn > 0)
        motion.turn(bone, [
          [start, -turn],
          [start + 0.75, turn],
        ]);
    }
  };
}
