import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { glitter } from "./draw/light";

const seconds = 3.6;

/** Where and when something flashes on a bean, and how large. */
const flashes: [x: number, y: number, time: number, size: number][] = [
  [-26, -30, 0.2, 1],
  [28, 6, 1.3, 0.7],
  [14, -40, 2.2, 0.85],
];

/** Quiet glints on a piece that can rise no further. */
function glints() {
  const rig = new Rig();
  const art = glitter(34);
  const bones = flashes.map(([x, y], index) => {
    const bone = rig.bone(`glint ${index}`, rig.root, { x, y });
    rig.part(`glint ${index}`, bone, art, { blend: "additive" });
    return bone;
  });
  rig.animation("idle", seconds, (motion) => {
    for (const [index, [, , time, size]] of flashes.entries()) {
      motion.size(bones[index], [
        [0, 0, 0, "hold"],
        [time, 0, 0, "out"],
        [time + 0.25, size, size, "in"],
        [time + 0.7, 0, 0],
        [seconds, 0, 0],
      ]);
      motion.turn(bones[index], [
        [time, -25],
        [time + 0.7, 25],
      ]);
    }
  });
  return rig.build("idle,0,0,0");
}

export default { "resources/animation/effect/glints.skel": glints() } satisfies SkeletonMap;
