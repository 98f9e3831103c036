/*
 * Draws the strip of a finished quest and builds its skeleton once, as the module loads. The
 * pictures take their size from `strip`, so a new size must also suit the fixed places in `done`.
 * There, bones and parts come first, and the animation then sets keys on the very handles they
 * returned.
 */
import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { box, fill, picture, stroke } from "../art/draw/pen";
import { colors, glow, sideward } from "../art/palette";
import { glitter } from "./draw/light";
import { roundedBox } from "./draw/outline";

/** The strip of the home screen that tells the present quest. */
const strip = { width: 470, height: 60, radius: 28 };
const face = roundedBox(strip.width, strip.height, strip.radius, 0);

/**
 * The margin of 10 leaves room for the wide stroke, which reaches 6 beyond the box.
 */
const frame = picture(
  strip.width + 20,
  strip.height + 20,
  stroke(box(10, 10, strip.width, strip.height, strip.radius), colors.honey, 12, 0.5),
  stroke(box(10, 10, strip.width, strip.height, strip.radius), glow, 5),
);

/**
 * The skew pulls the stripe's foot about 21 to the left, so the shift of 24 keeps it inside the
 * picture.
 */
const band = picture(
  130,
  strip.height + 4,
  sideward("band", [glow, 0, 0], [glow, 0.5, 0.6], [glow, 1, 0]),
  `<g transform="translate(24 0) skewX(-18)">${fill("M0 0H90V64H0Z", "url(#band)")}</g>`,
);

/** Its quest is done: the strip glows, and light passes over it. */
function done() {
  const rig = new Rig();
  const light = rig.bone("light");
  rig.within("face", rig.root, face, () => rig.part("band", light, band));
  const around = rig.part("frame", rig.bone("frame"), frame);
  const sparks = [
    [-205, -26],
    [120, 28],
    [214, -20],
  ].map(([x, y], index) => {
    const bone = rig.bone(`spark ${index}`, rig.root, { x, y });
    rig.part(`spark ${index}`, bone, glitter(40));
    return bone;
  });
  rig.animation("done", 2.4, (motion) => {
    // Ends at the 0.45 it began with, so that a repeat shows no jump.
    motion.fade(around, [
      [0, 0.45, "soft"],
      [1.2, 1, "soft"],
      [2.4, 0.45],
    ]);
    // Half the strip and half the band make 235 + 65 = 300, so at 310 the light is past either
    // end.
    motion.move(light, [
      [0, -310, 0, "soft"],
      [1.1, 310, 0],
    ]);
    for (const [index, bone] of sparks.entries()) {
      // The sparks start at 0.1, 0.5 and 0.9; the last is gone by 1.5.
      const start = 0.1 + index * 0.4;
      motion.size(bone, [
        [0, 0, 0],
        [start, 0, 0, "out"],
        [start + 0.2, 1, 1, "in"],
        [start + 0.6, 0, 0],
      ]);
    }
  });
  return rig.build("done,0,0,0");
}

export default { "resources/animation/home/quest.skel": done() } satisfies SkeletonMap;
