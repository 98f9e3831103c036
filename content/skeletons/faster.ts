/*
 * Builds a small looping hop of one arrow on a single bone: height and stretch are keyed apart,
 * and in both the last key repeats the first, so starting over shows no jump.
 */
import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { picture, solid } from "../art/draw/pen";

const arrow = picture(46, 50, solid("M23 4L42 25H31V44H15V25H4Z", "leaf", { weight: 4, shade: 6, rim: 3 }));

/** An arrow that hops: this goes faster. */
function faster() {
  const rig = new Rig();
  const hop = rig.bone("hop");
  rig.part("arrow", hop, arrow);
  // Negative y is up: the arrow stretches tall near the top.
  rig.animation("hop", 1.6, (motion) => {
    motion.move(hop, [
      [0, 0, 2, "out"],
      [0.35, 0, -9, "in"],
      [0.7, 0, 2],
      [1.6, 0, 2],
    ]);
    motion.size(hop, [
      [0, 1.06, 0.92, "out"],
      [0.3, 0.96, 1.06, "in"],
      [0.7, 1.08, 0.9, "soft"],
      [0.9, 1, 1],
      [1.6, 1.06, 0.92],
    ]);
  });
  return rig.build("hop,0,0,0");
}

export default { "resources/animation/home/faster.skel": faster() } satisfies SkeletonMap;
