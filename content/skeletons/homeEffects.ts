/*
 * Builds the moving light of the home screen as skeletons: a chest that waits, a chest that opens,
 * a flare behind a number, and six kinds of air over the islands. A builder makes a rig, hangs
 * parts on its bones, writes one animation as lists of keys that begin with a time in seconds, and
 * returns what rig.build gives. The pictures above the builders are made once and shared between
 * rigs. The work is done while the module loads, since the exported map calls the builders.
 */
import type { Art } from "#layout";
import {
  type Bone,
  type Motion,
  type Part,
  Rig,
  type Skeleton,
  type SkeletonMap,
} from "../../tools/skeleton";
import { fill, oval, picture, stroke, thing } from "../art/draw/pen";
import { chest, coin } from "../art/draw/things";
import { colors, glow } from "../art/palette";
import * as garden from "./draw/garden";
import { beams, glitter, light } from "./draw/light";

/** Edge of a chest, as the level screen shows it. */
const size = 92;
const closed = thing(chest({ color: "wood" }), size);
const open = thing(chest({ color: "wood", open: true }), size);
const gold = thing(coin, 34);

/** A fan of light behind a chest, which turns. */
function fan(rig: Rig) {
  // Both parts hang on one bone, so a caller turns or scales the light as a whole; the parts are
  // returned too, for a caller that fades them.
  const bone = rig.bone("fan", rig.root, { y: 4 });
  const parts = [
    rig.part("glow", bone, light(170, [0, "#fff6c0", 0.9], [0.5, colors.gold, 0.4], [1, colors.honey, 0])),
    rig.part("beams", bone, beams(190, 10, 15, colors.honey, 0.9)),
  ];
  return { bone, parts };
}

/** A chest that can be opened hops and glitters. */
function waitingChest() {
  const rig = new Rig();
  const { bone } = fan(rig);
  // The foot lies 46 below the middle and the chest is drawn 46 above the foot, so the chest stays
  // centred while squash and stretch work from its base.
  const foot = rig.bone("foot", rig.root, { y: size / 2 });
  rig.part("chest", foot, closed, { y: -size / 2 });
  const glint = rig.bone("glint", rig.root, { x: 26, y: -24 });
  rig.part("glint", glint, glitter(34));
  const seconds = 3;
  rig.animation("wait", seconds, (motion) => {
    // 36 degrees is a tenth of a turn: a figure that repeats ten times round looks the same at
    // second 3 as at second 0, and the loop shows no jump.
    motion.turn(bone, [
      [0, 0],
      [seconds, 36],
    ]);
    motion.move(foot, [
      [0, 0, 0, "out"],
      [0.16, 0, -16, "in"],
      [0.32, 0, 0, "out"],
      [0.42, 0, -6, "in"],
      [0.52, 0, 0],
    ]);
    // The last key repeats the first, 1.1 by 0.88, so the crouch before the hop carries over the
    // end of the loop. From 0.52 to 2.8 the chest rests at its plain size.
    motion.size(foot, [
      [0, 1.1, 0.88, "out"],
      [0.14, 0.95, 1.07],
      [0.32, 1.12, 0.87, "out"],
      [0.52, 1, 1],
      [seconds - 0.2, 1, 1, "soft"],
      [seconds, 1.1, 0.88],
    ]);
    motion.size(glint, [
      [0, 0, 0],
      [1.2, 0, 0, "out"],
      [1.4, 1, 1, "in"],
      [1.8, 0, 0],
    ]);
  });
  return rig.build("wait,0,0,0");
}

/** The chest shakes, springs open and throws its coins up. */
function openingChest() {
  const rig = new Rig();
  const { bone, parts } = fan(rig);
  const foot = rig.bone("foot", rig.root, { y: size / 2 });
  const shut = rig.part("shut", foot, closed, { y: -size / 2 });
  const wide = rig.part("wide", foot, open, { y: -size / 2 });
  const coins = Array.from({ length: 7 }, (_, index) => {
    const coinBone = rig.bone(`coin ${index}`, rig.root, { y: -10 });
    return { bone: coinBone, part: rig.part(`coin ${index}`, coinBone, gold) };
  });
  // The moment of opening. The keys below are counted from it, so a new value moves the swap, the
  // flash and the throw of the coins together.
  const springs = 0.42;
  const end = 1;
  rig.animation("open", end, (motion) => {
    // Six angles spread over 0.42 seconds give keys at 0, 0.07, 0.14 and so on to 0.35, so the
    // chest stands upright again 0.07 before it opens.
    const shakes = [0, 7, -7, 8, -8, 0];
    motion.turn(
      foot,
      shakes.map((degrees, index) => [(index * springs) / shakes.length, degrees] as const),
    );
    motion.size(foot, [
      [0, 1, 1],
      [springs - 0.1, 1.14, 0.82, "out"],
      [springs + 0.08, 0.92, 1.16, "soft"],
      [springs + 0.24, 1, 1],
    ]);
    // Both chests hang on the same foot and switch at the same key, so there is neither a gap nor
    // a moment with two chests.
    motion.show(shut, [
      [0, true],
      [springs, false],
    ]);
    motion.show(wide, [
      [0, false],
      [springs, true],
    ]);
    motion.size(bone, [
      [0, 0.6, 0.6],
      [springs, 0.6, 0.6, "out"],
      [springs + 0.2, 1.5, 1.5],
    ]);
    for (const part of parts) {
      motion.fade(part, [
        [0, 0.8],
        [springs + 0.2, 1],
        [end, 0.5],
      ]);
    }
    for (const [index, { bone: coinBone, part }] of coins.entries()) {
      // Coin 3 goes straight up; coin 0 goes 66 to the left, coin 6 as far to the right, and they
      // come down at 1.6 times that. The remainder makes the heights uneven: coin 1 rises 107,
      // coin 2 rises 104.
      const side = (index - 3) * 22;
      motion.move(coinBone, [
        [springs, 0, 0, "out"],
        [springs + 0.26, side, -70 - ((index * 37) % 40), "in"],
        [end, side * 1.6, 10],
      ]);
      // The hold keeps a coin at 0 up to 0.42, where it appears at once instead of fading in.
      motion.fade(part, [
        [0, 0],
        [springs - 0.01, 0, "hold"],
        [springs, 1],
        [end - 0.15, 1],
        [end, 0],
      ]);
    }
  });
  return rig.build("open,-1,0,0", "");
}

/** Behind a rising number: a strip of light that flares up, and sparks that fly off. */
function power() {
  const rig = new Rig();
  const flare = rig.bone("flare");
  const strip = rig.part(
    "strip",
    flare,
    light(420, [0, "#fff6c0", 0.9], [0.4, colors.gold, 0.5], [1, colors.honey, 0]),
    { scaleY: 0.36, density: 0.5 },
  );
  const sparks = Array.from({ length: 12 }, (_, index) => {
    // 5.5 is the middle of the indices 0 to 11, so the row runs from -187 to 187 about the centre.
    const bone = rig.bone(`spark ${index}`, rig.root, { x: (index - 5.5) * 34, y: ((index * 29) % 40) - 10 });
    rig.part(`spark ${index}`, bone, glitter(30 + (index % 3) * 10));
    return bone;
  });
  rig.animation("rise", 1.1, (motion) => {
    motion.size(flare, [
      [0, 0.2, 0.4, "out"],
      [0.25, 1.15, 1.2, "soft"],
      [1.1, 1, 0.9],
    ]);
    motion.fade(strip, [
      [0, 0],
      [0.2, 1],
      [0.7, 0.8],
      [1.1, 0],
    ]);
    for (const [index, bone] of sparks.entries()) {
      // 5 and 12 share no factor, so the twelve sparks get twelve different starts in scattered
      // order, from 0.1 to 0.595. The last is gone at 1.045, within the 1.1 seconds.
      const start = 0.1 + ((index * 5) % 12) * 0.045;
      motion.move(bone, [
        [start, 0, 20, "out"],
        [start + 0.45, 0, -50],
      ]);
      motion.size(bone, [
        [0, 0, 0],
        [start, 0, 0, "out"],
        [start + 0.16, 1, 1, "in"],
        [start + 0.45, 0, 0],
      ]);
    }
  });
  return rig.build("rise,-1,0,0", "");
}

/** What is in the air over a chapter's island: how it looks, and the way that each piece goes in one pass. */
interface Air {
  art: Art;
  count: number;
  /**
   * Distance covered in one pass. Negative y is up; 0, 0 leaves the piece in place, where it only
   * swells and fades.
   */
  way: readonly [x: number, y: number];
  /** Degrees to both sides. */
  sway?: number;
}

const dot = (radius: number, color: string, opacity = 0.9) =>
  picture(radius * 2, radius * 2, fill(oval(radius, radius, radius), color, opacity));
const fallenLeaf = picture(
  30,
  20,
  fill("M2 10C8 0 22 0 28 8C22 20 8 20 2 10Z", "#f0a23a"),
  stroke("M4 10H24", "#b86a1c", 2),
);
const ripple = picture(60, 20, stroke(oval(30, 10, 26, 7), glow, 3, 0.8));

/**
 * The place in this list numbers the address, air1 to air6, so an entry put in the middle shifts
 * those after it.
 */
const airs: Air[] = [
  { art: garden.spark, count: 9, way: [40, -130] },
  { art: dot(6, "#ffd3e4"), count: 10, way: [20, -150] },
  { art: ripple, count: 3, way: [0, 0] },
  { art: fallenLeaf, count: 7, way: [90, 190], sway: 50 },
  { art: glitter(38), count: 7, way: [0, 0] },
  { art: dot(5, "#ffffff"), count: 16, way: [-50, 230] },
];

function air({ art, count, way: [x, y], sway = 0 }: Air): Skeleton {
  const rig = new Rig();
  const seconds = 8;
  const pieces = Array.from({ length: count }, (_, index): [Bone, Part] => {
    // Half of the sideways way is taken off, so that the pass lies evenly about the middle. A
    // falling piece also starts higher by its whole fall: leaf 0 goes from -265, -250 to -175,
    // -60.
    const place = { x: ((index * 173) % 440) - 220 - x / 2, y: ((index * 67) % 90) - 60 - (y > 0 ? y : 0) };
    const bone = rig.bone(`piece ${index}`, rig.root, place);
    return [bone, rig.part(`piece ${index}`, bone, art)];
  });
  const move = (motion: Motion) => {
    for (const [index, [bone, part]] of pieces.entries()) {
      // A pass takes 3 seconds, so starts stay below 5 and end within the 8. With 9 pieces, piece
      // 2 gets 10 % 9 = 1 and starts at 0.56.
      const start = ((index * 5) % count) * ((seconds - 3) / count);
      motion.move(bone, [
        [start, 0, 0],
        [start + 3, x, y],
      ]);
      motion.size(bone, [
        [start, 0.3, 0.3, "soft"],
        [start + 1.5, 1, 1, "soft"],
        [start + 3, 0.5, 0.5],
      ]);
      // Nothing is seen before the start or after the pass, which hides the jump back when the
      // loop begins again.
      motion.fade(part, [
        [0, 0],
        [start, 0],
        [start + 0.8, 1],
        [start + 2.2, 1],
        [start + 3, 0],
      ]);
      if (sway) motion.rock(bone, sway, 5, index * 0.2);
    }
  };
  rig.animation("drift", seconds, move);
  return rig.build("drift,0,0,0");
}

export default {
  "resources/animation/home/chest.skel": waitingChest(),
  "resources/animation/home/open.skel": openingChest(),
  "resources/animation/home/power.skel": power(),
  ...Object.fromEntries(
    airs.map((each, index) => [`resources/animation/home/air${index + 1}.skel`, air(each)]),
  ),
} satisfies SkeletonMap;
