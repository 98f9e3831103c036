import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { glove, glovePicture } from "../art/draw/glove";
import { fill, oval, picture, stroke } from "../art/draw/pen";
import { colors, glow } from "../art/palette";

const ring = picture(
  112,
  112,
  fill(oval(56, 56, 46), colors.honey, 0.35),
  stroke(oval(56, 56, 50), colors.honey, 9, 0.7),
  stroke(oval(56, 56, 50), glow, 5),
);

/** A glove that taps the place of its origin, and the ring that each tap leaves. */
function finger() {
  const rig = new Rig();
  const rings = rig.bone("ring");
  const ringPart = rig.part("ring", rings, ring);
  const hand = rig.bone("hand");
  rig.part("glove", hand, picture(glove.width, glove.height, glovePicture), {
    x: glove.width / 2 - glove.tip.x,
    y: glove.height / 2 - glove.tip.y,
  });
  rig.animation("tap", 0.9, (motion) => {
    motion.move(hand, [
      [0, 10, 26, "soft"],
      [0.28, 0, 0, "soft"],
      [0.4, 0, 2, "out"],
      [0.7, 10, 26],
      [0.9, 10, 26],
    ]);
    motion.turn(hand, [
      [0, -14, "soft"],
      [0.28, -20, "soft"],
      [0.7, -14],
      [0.9, -14],
    ]);
    motion.size(rings, [
      [0, 0, 0],
      [0.26, 0.2, 0.2, "out"],
      [0.7, 1.15, 1.15],
    ]);
    motion.fade(ringPart, [
      [0, 0],
      [0.26, 1],
      [0.44, 0.9],
      [0.72, 0],
    ]);
  });
  return rig.build("tap,0,0,0");
}

export default { "resources/animation/guide/finger.skel": finger() } satisfies SkeletonMap;
