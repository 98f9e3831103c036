import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { fill, oval, picture, solid, stroke } from "../art/draw/pen";
import { colors, glow, round } from "../art/palette";

const star = picture(
  30,
  30,
  solid("M15 3C16.5 10 20 13.5 27 15C20 16.500 16.500 20 15 27C13.500 20 10 16.500 3 15C10 13.500 13.500 10 15 3Z", "honey", {
    weight: 3,
    shade: 2,
    rim: 2,
  }),
);
const ring = picture(96, 96, stroke(oval(48, 48, 42), colors.honey, 9, 0.5), stroke(oval(48, 48, 42), glow, 5));
const flash = picture(
  80,
  80,
  round("flash", [glow, 0, 0.95], [glow, 0.35, 0.6], [colors.honey, 1, 0]).replace('cy="0.38" r="0.68"', 'cy="0.5" r="0.5"'),
  fill(oval(40, 40, 40), "url(#flash)"),
);

/** Where a finger touched: a ring opens, a few stars fly off. */
function sparkle() {
  const rig = new Rig();
  const flashBone = rig.bone("flash");
  const flashPart = rig.part("flash", flashBone, flash);
  const ringBone = rig.bone("ring");
  const ringPart = rig.part("ring", ringBone, ring);
  const stars = Array.from({ length: 6 }, (_, index) => {
    const way = rig.bone(`way${index}`, rig.root, { rotation: index * 60 + 15 });
    const bone = rig.bone(`star${index}`, way, { scaleX: index % 2 ? 0.7 : 1, scaleY: index % 2 ? 0.7 : 1 });
    return { bone, part: rig.part(`star${index}`, bone, star), reach: index % 2 ? 46 : 62 };
  });
  rig.animation("tap", 0.5, (motion) => {
    motion.size(flashBone, [
      [0, 0.3, 0.3, "out"],
      [0.2, 1.2, 1.2],
    ]);
    motion.fade(flashPart, [
      [0, 1],
      [0.06, 0.9],
      [0.24, 0],
    ]);
    motion.size(ringBone, [
      [0, 0.2, 0.2, "out"],
      [0.35, 1.1, 1.1],
    ]);
    motion.fade(ringPart, [
      [0, 1],
      [0.14, 0.9],
      [0.36, 0],
    ]);
    for (const { bone, part, reach } of stars) {
      motion.move(bone, [
        [0, 8, 0, "out"],
        [0.45, reach, 0],
      ]);
      motion.turn(bone, [
        [0, 0],
        [0.5, 120],
      ]);
      motion.size(bone, [
        [0, 0.3, 0.3, "out"],
        [0.14, 1.1, 1.1],
        [0.26, 1, 1, "in"],
        [0.5, 0, 0],
      ]);
      motion.fade(part, [
        [0, 1],
        [0.5, 1],
      ]);
    }
  });
  return rig.build("tap,-1,0,0", "");
}

export default { "resources/animation/tap/tap.skel": sparkle() } satisfies SkeletonMap;
