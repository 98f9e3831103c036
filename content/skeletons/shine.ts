import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { fill, picture } from "../art/draw/pen";
import { glow, sideward } from "../art/palette";
import { glitter } from "./draw/light";
import { roundedBox } from "./draw/outline";

/** The face of the widest button, about the middle of its picture. */
const face = roundedBox(292, 86, 33, -5);

/** A wide and a narrow stripe with soft edges, leaning to the right. */
const band = picture(
  150,
  100,
  sideward(
    "band",
    [glow, 0, 0],
    [glow, 0.3, 0.8],
    [glow, 0.5, 0.8],
    [glow, 0.66, 0],
    [glow, 0.76, 0],
    [glow, 0.84, 0.7],
    [glow, 1, 0],
  ),
  `<g transform="translate(34 0) skewX(-18)">${fill("M0 0H114V100H0Z", "url(#band)")}</g>`,
);

/** A light that passes over a button from time to time. */
function shine() {
  const rig = new Rig();
  const light = rig.bone("light");
  rig.within("face", rig.root, face, () => rig.part("band", light, band));
  const glints = [
    [116, -34, 44],
    [136, -6, 26],
    [-128, 26, 30],
  ].map(([x, y, size = 0], index) => {
    const bone = rig.bone(`glint ${index}`, rig.root, { x, y });
    rig.part(`glint ${index}`, bone, glitter(size));
    return bone;
  });

  rig.animation("shine", 2.8, (motion) => {
    motion.move(light, [
      [0, -230, 0, "soft"],
      [0.75, 230, 0],
    ]);
    glints.forEach((bone, index) => {
      const start = [0.5, 0.66, 0.1][index];
      motion.size(bone, [
        [0, 0, 0],
        [start, 0, 0, "out"],
        [start + 0.18, 1, 1, "in"],
        [start + 0.5, 0, 0],
      ]);
      motion.turn(bone, [
        [start, -20],
        [start + 0.5, 45],
      ]);
    });
  });
  return rig.build("shine,0,0,0");
}

export default { "resources/animation/button/shine.skel": shine() } satisfies SkeletonMap;
