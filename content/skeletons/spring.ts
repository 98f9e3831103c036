/*
 * Builds the fountain's single skeleton with one animation, "leap", 2.4 seconds long. Rings, drops
 * and glints are made first and keyed afterwards from their index, which staggers them over that
 * time. The start times are worked out so that the last ring, drop and glint are finished before
 * or just when the animation ends.
 */
import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { all, fill, glint, oval, picture, stroke } from "../art/draw/pen";
import { colors, glow, ink } from "../art/palette";
import { glitter, light } from "./draw/light";

const drop = picture(
  30,
  36,
  stroke("M15 5C20 13 25 17 25 23A10 10 0 0 1 5 23C5 17 10 13 15 5Z", ink, 5),
  fill("M15 5C20 13 25 17 25 23A10 10 0 0 1 5 23C5 17 10 13 15 5Z", colors.sky),
  glint(11, 22, 2.5, 5, 20),
);
const ripple = picture(220, 70, all(stroke(oval(110, 35, 104, 29), glow, 6)));

const seconds = 2.4;
const jets = 8;

/** Water leaps out of the fountain and falls into its basin, which sends out rings. */
function water() {
  const rig = new Rig();
  const shine = rig.part(
    "shine",
    rig.bone("shine", rig.root, { y: -40 }),
    light(300, [0, "#d8fbff", 0.7], [1, "#8fe8ff", 0]),
  );
  const rings = [0, 1, 2].map((index) => {
    const bone = rig.bone(`ring ${index}`, rig.root, { y: 130 });
    return { bone, part: rig.part(`ring ${index}`, bone, ripple) };
  });
  const drops = Array.from({ length: jets }, (_, index) => {
    const bone = rig.bone(`drop ${index}`, rig.root, { y: -66 });
    return { bone, part: rig.part(`drop ${index}`, bone, drop) };
  });
  const glints = [
    [-96, 120],
    [80, 136],
    [10, -110],
  ].map(([x, y], index) => {
    const bone = rig.bone(`glint ${index}`, rig.root, { x, y });
    rig.part(`glint ${index}`, bone, glitter(40), { blend: "additive" });
    return bone;
  });
  rig.animation("leap", seconds, (motion) => {
    motion.shimmer(shine, 0.4, 0.9);
    for (const [index, { bone, part }] of rings.entries()) {
      // The rings start at 0, 0.8 and 1.6. The last would need until 2.8, so its end is cut to 2.4
      // and it spreads in 0.8 seconds where the others take 1.2.
      const start = (index * seconds) / rings.length;
      const end = Math.min(seconds, start + 1.2);
      motion.size(bone, [
        [0, 0.3, 0.3, "hold"],
        [start, 0.3, 0.3, "out"],
        [end, 1.1, 1.1],
      ]);
      motion.fade(part, [
        [0, 0, "hold"],
        [start, 0.9],
        [end, 0],
      ]);
    }
    for (const [index, { bone, part }] of drops.entries()) {
      // Taking a second off leaves room for a flight of 0.95. The drops start 0.175 apart, the
      // last at 1.225, and it is down at 2.175.
      const start = (index * (seconds - 1)) / jets;
      // Odd drops go right and even ones left, by 34 to 83. Drop 1 gets 34 + 29 = 63: it passes
      // its peak at about 35 and lands at about 82.
      const side = (index % 2 ? 1 : -1) * (34 + ((index * 29) % 50));
      // From the bone at y -66 a drop rises to -116 and falls to 114, just above the rings at 130.
      motion.move(bone, [
        [0, 0, 0, "hold"],
        [start, 0, 0, "out"],
        [start + 0.35, side * 0.55, -50, "in"],
        [start + 0.95, side * 1.3, 180],
      ]);
      motion.fade(part, [
        [0, 0, "hold"],
        [start, 1],
        [start + 0.85, 1],
        [start + 0.95, 0],
      ]);
    }
    for (const [index, bone] of glints.entries()) {
      // Starts at 0.2, 0.9 and 1.6, so one glint has gone before the next comes and the last ends
      // at 2.2.
      const start = 0.2 + index * 0.7;
      motion.size(bone, [
        [0, 0, 0, "hold"],
        [start, 0, 0, "out"],
        [start + 0.25, 1, 1, "in"],
        [start + 0.6, 0, 0],
      ]);
    }
  });
  return rig.build("leap,0,0,0");
}

export default { "resources/animation/spring/water.skel": water() } satisfies SkeletonMap;
