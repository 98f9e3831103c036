/*
 * Builds three skeletons for each hero chest: one that waits, one that opens where it stands, and
 * one that drops in, springs open and stays. All three start from the same stage, with a turning
 * fan of light and a chest that hangs on a bone at its foot. The open chest is a second part on
 * that same foot, so opening means hiding one part and showing the other at the same second. Where
 * a skeleton has several animations, each begins in the pose in which the one before it ends.
 */
import { type Motion, type Part, Rig, type SkeletonMap } from "../../tools/skeleton";
import { thing } from "../art/draw/pen";
import { chest } from "../art/draw/things";
import { heroChests } from "../art/items";
import { colors, glow } from "../art/palette";
import { beams, glitter, light, star } from "./draw/light";

type Look = (typeof heroChests)[number];

/** The hero chests, large and alone on their stage. */
const size = 330;
const half = size / 2;
/** Dust where it lands. */
const puff = light(90, [0, glow, 0.9], [0.55, glow, 0.7], [1, glow, 0]);
/**
 * Looked up by the colour of a look, so a new colour among the hero chests needs an entry here.
 */
const shine = { wood: colors.honey, sky: colors.sky, grape: colors.grape };

function stage({ color, metal }: Look) {
  const rig = new Rig();
  const place = rig.bone("place");
  const fan = rig.bone("fan", place);
  const parts = [
    rig.part("beams", fan, beams(760, 12, 14, shine[color], 0.9), { density: 0.5 }),
    rig.part("glow", fan, light(620, [0, glow, 0.9], [0.35, shine[color], 0.5], [1, shine[color], 0]), {
      density: 0.4,
    }),
  ];
  // It stands on its foot, whatever it does.
  const foot = rig.bone("foot", place, { y: half });
  // The foot lies 165 below the middle and the picture is lifted by the same 165. The chest is
  // therefore centred, yet every squash and turn of the foot pivots on its lower edge.
  const shut = rig.part("shut", foot, thing(chest({ color, metal }), size), { y: -half });
  return { rig, place, fan, parts, foot, shut };
}

/** Something inside can hardly wait. */
function waits(look: Look) {
  const { rig, fan, foot } = stage(look);
  const glints = [
    [96, -92, 0.2],
    [-110, -20, 1.1],
    [40, 60, 1.9],
  ].map(([x, y, start], index) => {
    // These hang from the root and not from the foot, so they keep their places while the chest
    // hops.
    const bone = rig.bone(`glint ${index}`, rig.root, { x, y });
    rig.part(`glint ${index}`, bone, glitter(84), { blend: "additive" });
    return { bone, start };
  });
  const seconds = 3;
  rig.animation("wait", seconds, (motion) => {
    motion.turn(fan, [
      [0, 0],
      [seconds, 30],
    ]);
    // The hop goes 44 up and lands at 1.9, then bounces once by 14. The size keys below belong to
    // it: the chest is squashed at 1.5, when it leaves the ground, and again at 1.9, when it
    // lands. Shift both lists together.
    motion.move(foot, [
      [0, 0, 0, "hold"],
      [1.5, 0, 0, "out"],
      [1.7, 0, -44, "in"],
      [1.9, 0, 0, "out"],
      [2.02, 0, -14, "in"],
      [2.14, 0, 0],
    ]);
    motion.size(foot, [
      [0, 1, 1, "soft"],
      [0.7, 1.025, 0.975, "soft"],
      [1.3, 1, 1],
      [1.5, 1.1, 0.88, "out"],
      [1.68, 0.95, 1.07],
      [1.9, 1.1, 0.88, "out"],
      [2.14, 1, 1, "soft"],
      [seconds, 1, 1],
    ]);
    motion.turn(foot, [
      [0, 0],
      [1.5, 0],
      [1.6, -5],
      [1.8, 5],
      [1.9, 0],
    ]);
    // A glint lasts 0.6 seconds from its start, so the latest one, at 1.9, is gone by 2.5, before
    // the animation ends.
    for (const { bone, start } of glints)
      motion.size(bone, [
        [0, 0, 0, "hold"],
        [start, 0, 0, "out"],
        [start + 0.2, 1, 1, "in"],
        [start + 0.6, 0, 0],
      ]);
  });
  return rig.build("wait,0,0,0");
}

/** It rattles, ducks and springs open; stars fly out, and the light fills the stage. */
function opens(look: Look) {
  const { rig, fan, parts, foot, shut } = stage(look);
  const wide = rig.part("wide", foot, thing(chest({ ...look, open: true }), size), { y: -half });
  const stars = Array.from({ length: 11 }, (_, index) => {
    const bone = rig.bone(`star ${index}`, rig.root, { y: -20 });
    // Every third star is large, and the colours alternate: star 0 is large in the chest's colour,
    // star 1 small in honey, star 3 large in honey.
    const art = star(index % 3 ? 46 : 66, index % 2 ? colors.honey : shine[look.color]);
    return { bone, part: rig.part(`star ${index}`, bone, art) };
  });
  const flash = rig.bone("flash", rig.root, { y: -30 });
  rig.part("flash", flash, light(900, [0, glow, 1], [0.3, glow, 0.75], [1, colors.honey, 0]), {
    density: 0.3,
    blend: "additive",
  });
  // The swap of the two chests, the flash and the stars are all timed from this second.
  const springs = 0.75;
  const end = 1.5;
  rig.animation("open", end, (motion) => {
    // The angles are spread evenly from 0 to 0.63 seconds, which makes nine steps of 0.07: 4
    // degrees at 0.07, -4 at 0.14, and upright again at 0.63, before the deepest duck at 0.73.
    const shakes = [0, 4, -4, 6, -6, 8, -8, 10, -10, 0];
    motion.turn(
      foot,
      shakes.map((degrees, index) => [(index * (springs - 0.12)) / (shakes.length - 1), degrees] as const),
    );
    motion.size(foot, [
      [0, 1, 1, "soft"],
      [springs - 0.14, 1.04, 0.97, "out"],
      [springs - 0.02, 1.2, 0.74, "out"],
      [springs + 0.1, 0.88, 1.2, "soft"],
      [springs + 0.26, 1.05, 0.96, "soft"],
      [springs + 0.42, 1, 1],
    ]);
    // The swap comes 0.02 after the deepest squash, while the foot is already stretching. Both
    // parts share that foot, so the movement runs on through the change. The two lists must name
    // the same second, or there would be two chests or none for a moment.
    motion.show(shut, [
      [0, true],
      [springs, false],
    ]);
    motion.show(wide, [
      [0, false],
      [springs, true],
    ]);
    motion.turn(fan, [
      [0, 0],
      [end, 60],
    ]);
    motion.size(fan, [
      [0, 1, 1, "soft"],
      [springs - 0.05, 0.6, 0.6, "out"],
      [springs + 0.25, 1.5, 1.5],
    ]);
    for (const part of parts)
      motion.fade(part, [
        [0, 1],
        [end, 1],
      ]);
    // After the first burst the flash shrinks to a fifth and lingers, then swells to 1.7 at the
    // very end, when the stars have faded.
    motion.size(flash, [
      [0, 0, 0, "hold"],
      [springs - 0.03, 0, 0, "out"],
      [springs + 0.1, 1, 1, "soft"],
      [springs + 0.4, 0.2, 0.2, "soft"],
      [end - 0.25, 0.2, 0.2, "in"],
      [end, 1.7, 1.7],
    ]);
    for (const [index, { bone, part }] of stars.entries()) {
      // Eleven stars spread evenly from -290 to 290, with star 5 in the middle. The remainder
      // makes the heights uneven but the same on every build: star 1 rises to -263, star 3 to
      // -239.
      const side = (index - (stars.length - 1) / 2) * 58;
      const top = -210 - ((index * 53) % 130);
      motion.move(bone, [
        [0, 0, 0, "hold"],
        [springs, 0, 0, "out"],
        [springs + 0.34, side, top, "in"],
        [end, side * 1.5, 130],
      ]);
      motion.turn(bone, [
        [springs, 0],
        [end, side > 0 ? 200 : -200],
      ]);
      // With "hold" a star stays invisible until the chest springs. Without it the star would
      // slowly appear over the closed chest.
      motion.fade(part, [
        [0, 0, "hold"],
        [springs, 1],
        [end - 0.2, 1],
        [end, 0],
      ]);
    }
  });
  return rig.build("open,-1,0,0", "");
}

/**
 * It falls from the sky, and something inside wants out. Then it springs open and makes way for what flies out of it:
 * below the cards it stands and shines on.
 */
function drops(look: Look) {
  const { rig, place, fan, parts, foot, shut } = stage(look);
  const wide = rig.part("wide", foot, thing(chest({ ...look, open: true }), size), { y: -half });
  // `spring` ends in this place and `stand` stays in it. Both read it from here, so the chest
  // doesn't jump between them.
  const below = { y: 440, size: 0.8 };
  const dust = [-1, 1].flatMap((side) =>
    [0, 1, 2].map((index) => {
      // Three puffs on each side, at 90, 116 and 142 from the middle, just above the level of the
      // foot.
      const bone = rig.bone(`dust ${side} ${index}`, rig.root, { x: side * (90 + 26 * index), y: half - 4 });
      return { side, index, bone, part: rig.part(`dust ${side} ${index}`, bone, puff) };
    }),
  );
  const stars = Array.from({ length: 14 }, (_, index) => {
    const bone = rig.bone(`star ${index}`, rig.root, { y: -20 });
    const art = star(index % 3 ? 48 : 70, index % 2 ? colors.honey : shine[look.color]);
    return { bone, part: rig.part(`star ${index}`, bone, art) };
  });
  const glints = [-120, -50, 34, 106].map((x, index) => {
    // Unlike the stars and the flash, the glints hang from `place`, so they sink and shrink with
    // the chest.
    const bone = rig.bone(`glint ${index}`, place, { x, y: -60 });
    rig.part(`glint ${index}`, bone, glitter(70), { blend: "additive" });
    return bone;
  });
  const flash = rig.bone("flash", rig.root, { y: -30 });
  const white = rig.part("flash", flash, light(900, [0, glow, 1], [0.3, glow, 0.75], [1, colors.honey, 0]), {
    density: 0.3,
    blend: "additive",
  });
  // A single key at 0 holds for the whole animation. The three animations share one set of parts,
  // so each must hide what it doesn't use.
  const hide = (motion: Motion, hidden: readonly Part[]) => {
    for (const part of hidden) motion.fade(part, [[0, 0]]);
  };
  const hideGlints = (motion: Motion) => {
    for (const bone of glints) motion.size(bone, [[0, 0, 0]]);
  };

  const lands = 0.32;
  // `drop` lasts exactly this long and never shows the open chest; the swap falls on the border to
  // `spring`.
  const springs = 1.15;
  rig.animation("drop", springs, (motion) => {
    hide(motion, [white, ...stars.map(({ part }) => part)]);
    hideGlints(motion);
    motion.show(wide, [[0, false]]);
    motion.show(shut, [[0, true]]);
    motion.move(foot, [
      [0, 0, -1100, "in"],
      [lands, 0, 0, "hold"],
      [0.72, 0, 0, "out"],
      [0.8, 0, -26, "in"],
      [0.88, 0, 0],
    ]);
    // The last key, 1.22 by 0.7, is also the first key of the foot in `spring`. Change them
    // together, or the chest twitches as it opens.
    motion.size(foot, [
      [0, 0.92, 1.12],
      [lands, 0.92, 1.12],
      [lands + 0.06, 1.26, 0.74, "out"],
      [lands + 0.17, 0.93, 1.08, "soft"],
      [lands + 0.28, 1, 1, "soft"],
      [springs - 0.2, 1.06, 0.96, "in"],
      [springs, 1.22, 0.7],
    ]);
    // Two zeros come first, so the chest falls upright and stays so until 0.5. From there the
    // angles follow every 0.067 seconds: 4 degrees at about 0.57, -4 at 0.63, and back to 0 at
    // 1.1.
    motion.turn(
      foot,
      [0, 0, 4, -4, 6, -6, 9, -9, 11, -11, 0].map(
        (degrees, index) =>
          [index ? 0.5 + ((index - 1) * (springs - 0.55)) / 9 : 0, degrees, "soft"] as const,
      ),
    );
    motion.size(fan, [
      [0, 0, 0, "hold"],
      [lands, 0.1, 0.1, "out"],
      [lands + 0.3, 0.8, 0.8, "soft"],
      [springs, 0.55, 0.55],
    ]);
    motion.turn(fan, [
      [0, 0],
      [springs, 40],
    ]);
    for (const part of parts)
      motion.fade(part, [
        [0, 0],
        [lands, 0, "out"],
        [springs, 1],
      ]);
    // The outer puffs travel further and grow less: index 0 drifts 60 outwards and doubles in
    // width, index 2 drifts 128 and reaches 1.3.
    for (const { side, index, bone, part } of dust) {
      motion.move(bone, [
        [lands, 0, 0, "out"],
        [lands + 0.5, side * (60 + 34 * index), -14 - 16 * index],
      ]);
      motion.size(bone, [
        [lands, 0.3, 0.3, "out"],
        [lands + 0.5, 2 - 0.35 * index, 1.7 - 0.3 * index],
      ]);
      motion.fade(part, [
        [0, 0, "hold"],
        [lands, 0.85, "in"],
        [lands + 0.5, 0],
      ]);
    }
  });

  // What `spring` and `stand` have in common: the dust has gone and the open chest has taken the
  // place of the closed one.
  const opened = (motion: Motion) => {
    hide(
      motion,
      dust.map(({ part }) => part),
    );
    motion.show(shut, [[0, false]]);
    motion.show(wide, [[0, true]]);
  };
  const falls = 0.9;
  rig.animation("spring", falls, (motion) => {
    opened(motion);
    hideGlints(motion);
    motion.move(place, [
      [0, 0, 0, "hold"],
      [0.12, 0, 0, [0.4, -0.25, 0.5, 1]],
      [0.55, 0, below.y],
    ]);
    motion.size(place, [
      [0.12, 1, 1, "soft"],
      [0.55, below.size, below.size],
    ]);
    // This carries on from the crouch of `drop`. The second squash, at 0.58, answers the arrival
    // of `place` at its lower position at 0.55.
    motion.size(foot, [
      [0, 1.22, 0.7, "out"],
      [0.1, 0.86, 1.24, "soft"],
      [0.3, 1.04, 0.96, "soft"],
      [0.5, 0.96, 1.06],
      [0.58, 1.14, 0.84, "out"],
      [0.72, 0.97, 1.04, "soft"],
      [falls, 1, 1],
    ]);
    // Size 0.55 and angle 40 are where `drop` leaves the fan; 1.1 and 60 are where `stand` takes
    // it up.
    motion.size(fan, [
      [0, 0.55, 0.55, "out"],
      [0.2, 1.7, 1.7, "soft"],
      [falls, 1.1, 1.1],
    ]);
    motion.turn(fan, [
      [0, 40],
      [falls, 60],
    ]);
    motion.size(flash, [
      [0, 0.5, 0.5, "out"],
      [0.12, 1.9, 1.9, "soft"],
      [0.4, 2.2, 2.2],
    ]);
    motion.fade(white, [
      [0, 1],
      [0.12, 1, "soft"],
      [0.42, 0],
    ]);
    for (const [index, { bone, part }] of stars.entries()) {
      // With fourteen stars none is in the middle: they run from -364 to 364 in steps of 56.
      const side = (index - (stars.length - 1) / 2) * 56;
      const top = -260 - ((index * 53) % 170);
      motion.move(bone, [
        [0, 0, 0, "out"],
        [0.34, side, top, "in"],
        [falls, side * 1.5, 240],
      ]);
      motion.turn(bone, [
        [0, 0],
        [falls, side > 0 ? 165 : -165],
      ]);
      motion.fade(part, [
        [0, 1],
        [falls - 0.25, 1],
        [falls, 0],
      ]);
    }
  });

  const rest = 6;
  rig.animation("stand", rest, (motion) => {
    opened(motion);
    hide(motion, [white, ...stars.map(({ part }) => part)]);
    motion.move(place, [[0, 0, below.y]]);
    motion.size(place, [[0, below.size, below.size]]);
    // The opposite signs make the chest wider as it gets lower, as if it breathed on its foot.
    motion.breathe(foot, 0.012, -0.018, 3);
    motion.size(fan, [[0, 1.1, 1.1]]);
    motion.turn(fan, [
      [0, 60],
      [rest, 90],
    ]);
    for (const [index, bone] of glints.entries()) {
      // Starts at 0.2, 1.6, 3 and 4.4. Each glint takes 1.2 seconds, so they rise one at a time
      // and the last is gone at 5.6, within the six seconds.
      const start = 0.2 + index * 1.4;
      motion.move(bone, [
        [start, 0, 0],
        [start + 1.2, 0, -150],
      ]);
      motion.size(bone, [
        [0, 0, 0, "hold"],
        [start, 0, 0, "out"],
        [start + 0.3, 1, 1, "in"],
        [start + 1.2, 0, 0],
      ]);
    }
  });
  return rig.build("drop,-1,0,0", "spring,-1,0,0", "stand,0,0,0");
}

/**
 * The files are numbered from 1 by position in `heroChests`, so reordering that list gives the
 * chests other file names.
 */
export default Object.fromEntries(
  heroChests.flatMap((look, index) => [
    [`resources/animation/chest/wait${index + 1}.skel`, waits(look)],
    [`resources/animation/chest/open${index + 1}.skel`, opens(look)],
    [`resources/animation/chest/drop${index + 1}.skel`, drops(look)],
  ]),
) satisfies SkeletonMap;
