/*
 * Builds the short answer to a touch, played in half a second: a flash, an opening ring and eight
 * flying drops. All bones are made first, then one animation keys them. The flash is gone at 0.22,
 * the ring at 0.34 and the drops last of all at 0.5.
 */
import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { fill, oval, picture, stroke } from "../art/draw/pen";
import { colors, glow } from "../art/palette";
import { light } from "./draw/light";

const ring = picture(
  112,
  112,
  stroke(oval(56, 56, 50), colors.honey, 9, 0.55),
  stroke(oval(56, 56, 50), glow, 5),
);
const flash = light(90, [0, glow, 0.95], [0.4, glow, 0.55], [1, colors.honey, 0]);

/** Where a finger touched: a ring opens and drops of light fly off. Stars belong to what is won. */
function tap() {
  const rig = new Rig();
  const flashBone = rig.bone("flash");
  const flashPart = rig.part("flash", flashBone, flash);
  const ringBone = rig.bone("ring");
  const ringPart = rig.part("ring", ringBone, ring);
  const drop = picture(18, 18, fill(oval(9, 9, 8), colors.honey), fill(oval(9, 9, 5), glow));
  const drops = Array.from({ length: 8 }, (_, index) => {
    // Two bones per drop: the outer one is turned and fixes the direction, the inner one moves
    // along its own x axis. Drop 2, for example, heads 2 * 45 + 12 = 102 degrees and needs no sine
    // or cosine.
    const way = rig.bone(`way ${index}`, rig.root, { rotation: index * 45 + 12 });
    const bone = rig.bone(`drop ${index}`, way);
    rig.part(`drop ${index}`, bone, drop);
    // Reaches of 56 and 40 alternate, so the drops form a star and not a plain circle.
    return { bone, reach: index % 2 ? 40 : 56 };
  });

  rig.animation("tap", 0.5, (motion) => {
    motion.size(flashBone, [
      [0, 0.4, 0.4, "out"],
      [0.2, 1.2, 1.2],
    ]);
    motion.fade(flashPart, [
      [0, 1],
      [0.06, 0.9],
      [0.22, 0],
    ]);
    motion.size(ringBone, [
      [0, 0.25, 0.25, "out"],
      [0.34, 1.05, 1.05],
    ]);
    motion.fade(ringPart, [
      [0, 1],
      [0.12, 0.95],
      [0.34, 0],
    ]);
    for (const { bone, reach } of drops) {
      motion.move(bone, [
        [0, 10, 0, "out"],
        [0.46, reach, 0],
      ]);
      // Shrinking to nothing takes the place of a fade, and leaves no drop on screen when the
      // animation ends.
      motion.size(bone, [
        [0, 0.3, 0.3, "out"],
        [0.12, 1.1, 1.1],
        [0.24, 1, 1, "in"],
        [0.5, 0, 0],
      ]);
    }
  });
  return rig.build("tap,-1,0,0", "");
}

export default { "resources/animation/tap/tap.skel": tap() } satisfies SkeletonMap;
