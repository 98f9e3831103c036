import { type Bone, Rig, type SkeletonMap } from "../../tools/skeleton";
import { fill, glint, oval, picture, solid } from "../art/draw/pen";
import { colors, glow } from "../art/palette";
import { beams, glitter, light, star } from "./draw/light";

// A new chapter's island lands in the sky of the garden. Both effects begin as it touches, and are drawn about the
// middle of its foot.

const seconds = 1.1;

/** Rolls away from under the island. */
const dust = picture(
  120,
  92,
  solid("M22 78C0 76 2 46 24 46C22 18 58 8 70 28C92 16 116 34 106 58C118 76 98 84 86 78Z", "paper", {
    weight: 6,
    shade: 9,
    rim: 5,
  }),
  glint(44, 34, 9, 5, -30),
);

const wave = picture(
  640,
  190,
  `<radialGradient id="wave"><stop offset="0.55" stop-color="${glow}" stop-opacity="0"/><stop offset="0.86" stop-color="#fff6c0" stop-opacity="0.95"/><stop offset="1" stop-color="${colors.honey}" stop-opacity="0"/></radialGradient>`,
  fill(oval(320, 95, 318, 94), "url(#wave)"),
);

const glitterArt = glitter(46);
const starArt = [star(52), star(44, colors.leaf)];

/** Behind it: light that opens like a fan, and turns. */
function glory() {
  const rig = new Rig();
  const middle = rig.bone("middle", rig.root, { y: -170 });
  const halo = rig.part(
    "halo",
    middle,
    light(820, [0, "#ffffff", 1], [0.3, "#fff3b0", 0.85], [0.65, colors.honey, 0.35], [1, colors.honey, 0]),
    { density: 0.25 },
  );
  const fans = [beams(1240, 12, 13, "#fff0a8", 0.95), beams(980, 8, 8, glow, 0.8)].map((art, index) => {
    const bone = rig.bone(`fan ${index}`, middle);
    return { bone, part: rig.part(`fan ${index}`, bone, art, { density: 0.3, blend: "additive" }) };
  });
  rig.animation("shine", seconds, (motion) => {
    motion.size(middle, [
      [0, 0.3, 0.3, "out"],
      [0.28, 1.1, 1.1, "soft"],
      [seconds, 1, 1],
    ]);
    for (const [index, { bone }] of fans.entries())
      motion.turn(bone, [
        [0, 0],
        [seconds, index ? -34 : 26],
      ]);
    for (const part of [halo, ...fans.map((fan) => fan.part)])
      motion.fade(part, [
        [0, 0],
        [0.1, 1],
        [0.6, 0.9, "soft"],
        [seconds, 0],
      ]);
  });
  return rig.build("shine,-1,0,0", "");
}

/** Before it: dust to both sides, and sparks and stars that the shock throws up. */
function landing() {
  const rig = new Rig();
  const ring = rig.bone("ring");
  const ringPart = rig.part("ring", ring, wave, { density: 0.5, blend: "additive" });
  const puffs = Array.from({ length: 12 }, (_, index): [Bone, ReturnType<Rig["part"]>, number] => {
    const side = index % 2 ? 1 : -1;
    const bone = rig.bone(`dust ${index}`, rig.root, {
      x: side * (30 + index * 9),
      y: 4 + ((index * 7) % 16),
    });
    return [bone, rig.part(`dust ${index}`, bone, dust), side];
  });
  const sparks = Array.from({ length: 22 }, (_, index) => {
    const bone = rig.bone(`spark ${index}`, rig.root, { x: (((index * 83) % 360) - 180) * 0.9, y: -14 });
    rig.part(`spark ${index}`, bone, index % 3 ? glitterArt : starArt[index % 2]);
    return bone;
  });
  rig.animation("land", seconds, (motion) => {
    motion.size(ring, [
      [0, 0.35, 0.35, "out"],
      [0.42, 1.25, 1.25],
    ]);
    motion.fade(ringPart, [
      [0, 1],
      [0.18, 1],
      [0.42, 0],
    ]);
    for (const [index, [bone, part, side]] of puffs.entries()) {
      const far = 130 + ((index * 53) % 150);
      const end = 0.55 + (index % 4) * 0.08;
      motion.move(bone, [
        [0, 0, 0, "out"],
        [end, side * far, -8 - ((index * 29) % 46)],
      ]);
      motion.turn(bone, [
        [0, 0],
        [end, side * 70],
      ]);
      motion.size(bone, [
        [0, 0.3, 0.3, "out"],
        [0.2, 1, 1, "in"],
        [end, 0.1, 0.1],
      ]);
      motion.fade(part, [
        [0, 1],
        [end - 0.02, 1],
        [end, 0],
      ]);
    }
    for (const [index, bone] of sparks.entries()) {
      const side = (((index * 83) % 360) - 180) * 0.95;
      const top = -150 - ((index * 61) % 210);
      const end = 0.7 + (index % 5) * 0.08;
      motion.move(bone, [
        [0, 0, 0, "out"],
        [end * 0.55, side * 0.7, top, "in"],
        [end, side, top * 0.45],
      ]);
      motion.turn(bone, [
        [0, 0],
        [end, side > 0 ? 150 : -150],
      ]);
      motion.size(bone, [
        [0, 0.4, 0.4, "out"],
        [0.16, 1.15, 1.15],
        [end * 0.7, 1, 1, "in"],
        [end, 0, 0],
      ]);
    }
  });
  return rig.build("land,-1,0,0", "");
}

export default {
  "resources/animation/home/glory.skel": glory(),
  "resources/animation/home/landing.skel": landing(),
} satisfies SkeletonMap;
