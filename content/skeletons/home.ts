/*
 * Draws the garden by day and by night, each as a still picture and as a skeleton of what moves
 * over it. The stills are rigs too, flattened by `stillOf`, so still and moving things share
 * coordinates about the middle of the scene. The land is common to both hours. The sails of the
 * mill belong to the still at night, but to the skeleton by day, where they turn.
 */
import type { Art } from "#layout";
import { type Motion, Rig, type SkeletonMap, stillOf } from "../../tools/skeleton";
import { fill, oval, picture } from "../art/draw/pen";
import { dusk, moon, stars, sky as wholeSky } from "../art/draw/scenery";
import { glow } from "../art/palette";
import * as garden from "./draw/garden";
import { glitter } from "./draw/light";
import { clouds } from "./draw/scenery";

/**
 * The garden before the town, where the heroes wait. It fills 750 x 1700 about its middle, with a wide sky for the
 * chapter's island. What stands still is one picture for each hour; what moves lies over it.
 */
const width = 750;
const height = 1700;
const seconds = 24;

const mill = { x: -296, y: 118 };
/**
 * The axle, 52 above the point where the mill is placed. The still sails of the night and the
 * turning ones of the day both use it, so both fit the drawn mill.
 */
const hub = { x: mill.x, y: mill.y - 52 };

/**
 * The parts are added from the back to the front, from the far hills to the flowers; the order
 * decides what covers what.
 */
function land(rig: Rig): void {
  rig.part("far hills", rig.root, garden.farHills, { y: 90 });
  rig.part("near hill", rig.root, garden.nearHill, { y: 250 });
  rig.part("mill", rig.root, garden.mill, mill);
  rig.part("town", rig.root, garden.town, { x: 30, y: 110 });
  rig.part("haze", rig.root, garden.haze, { y: 180, scaleX: 26 });
  // Heights repeat as 268, 273 and 278, and every second tuft is mirrored, so that one picture
  // doesn't look like a row of copies.
  for (const [index, x] of [-356, -276, -200, -116, -30, 52, 130, 212, 290, 366].entries()) {
    const y = 268 + (index % 3) * 5;
    rig.part(`tuft ${index}`, rig.root, garden.tuft, { x, y, scaleX: index % 2 ? -0.9 : 0.9, scaleY: 0.9 });
  }
  rig.part("meadow", rig.root, garden.meadow, { y: 600 });
  const flowers = [
    ["berry", -338, 560, 0.8],
    ["honey", 342, 552, 0.8],
    ["sky", -290, 618, 0.95],
    ["berry", 290, 624, 0.95],
    ["honey", -346, 650, 1.1],
    ["sky", 348, 656, 1.1],
  ] as const;
  // The y in the list is near the ground, and the picture is raised in proportion to its size: the
  // first flower goes from 560 up to 515.2.
  for (const [index, [color, x, y, size]] of flowers.entries())
    rig.part(`flower ${index}`, rig.root, garden.flowers[color], {
      x,
      y: y - 56 * size,
      scaleX: size,
      scaleY: size,
    });
}

/**
 * The sails are left out on purpose, since the day skeleton turns its own; drawn here too, they
 * would show standing still behind those.
 */
function byDay(): Art {
  const rig = new Rig();
  rig.part("sky", rig.root, garden.sky, { y: -400, scaleY: 1.06 });
  rig.part("beams", rig.root, garden.beams, { y: -130, alpha: 0.45 });
  rig.part("halo", rig.root, garden.halo, { y: -130, alpha: 0.8 });
  land(rig);
  rig.animation("still", 1, () => {});
  return stillOf(rig.build(), width, height);
}

function byNight(): Art {
  const rig = new Rig();
  land(rig);
  rig.part("sails", rig.root, garden.sails, hub);
  rig.animation("still", 1, () => {});
  // Painted in this order, the land covers sky, stars and moon, and the dusk lies over everything.
  // These pictures count from their upper left corner and not from the middle, so the moon at 622,
  // 540 stands at 247, -310 in the coordinates of the rig.
  return picture(
    width,
    height,
    wholeSky("night", width, 1000),
    stars(width, 800),
    moon(622, 540, 50),
    stillOf(rig.build(), width, height).svg,
    dusk(width, 700, height),
  );
}

export const backdrops = { day: byDay(), night: byNight() };

/** A bird far off: two strokes of its wings. */
const wing = picture(
  46,
  30,
  fill("M44 24C34 4 18 0 2 10C16 8 30 14 40 28Z", "#6d7fa8"),
  fill("M44 24C38 20 34 20 40 28Z", "#6d7fa8"),
);

/** By day clouds drift over the town and the mill turns; birds cross the sky now and then. */
function day() {
  const rig = new Rig();
  const drift = clouds(rig, [
    { y: -430, gap: 520, size: 0.7 },
    { y: -20, gap: 470, size: 0.9 },
  ]);
  const sails = rig.bone("sails", rig.root, hub);
  const sailsPart = rig.part("sails", sails, garden.sails, { density: 0.9 });
  const flock = rig.bone("flock", rig.root, { x: -470, y: -380 });
  const birds = [
    [0, 0, 1],
    [-54, -24, 0.8],
    [-66, 26, 0.72],
  ].map(([x, y, size = 1], index) => {
    const bird = rig.bone(`bird ${index}`, flock, { x, y, scaleX: size, scaleY: size });
    // The hinge mirrors one wing, and the beat turns inside that mirror. The same rocking
    // therefore moves both wings symmetrically.
    const wings = [1, -1].map((side) => {
      const hinge = rig.bone(`hinge ${index} ${side}`, bird, { scaleX: side });
      const beat = rig.bone(`beat ${index} ${side}`, hinge);
      return { beat, part: rig.part(`wing ${index} ${side}`, beat, wing, { x: -22, y: -9 }) };
    });
    return wings;
  });
  const parts = birds.flat().map(({ part }) => part);
  // `drift` gives no access to the parts of the clouds, so they are named here again, `cloud 0.0`
  // to `cloud 1.3`. Names and numbers must match what `clouds` creates for the two lines above.
  const cloudParts = [0, 1].flatMap((line) =>
    [0, 1, 2, 3].map((index) => ({ name: `cloud ${line}.${index}`, color: "#ffffff" })),
  );

  const without = (motion: Motion, hidden: typeof parts) => {
    for (const part of hidden) motion.show(part, [[0, false]]);
  };
  // Each of the two animations hides the parts of the other, so neither leaves clouds or birds
  // standing still in the sky.
  rig.animation("clouds", seconds, (motion) => {
    without(motion, parts);
    drift(motion);
    motion.turn(sails, [
      [0, 0],
      [seconds, 360],
    ]);
  });
  rig.animation("birds", seconds, (motion) => {
    without(motion, [...cloudParts, sailsPart]);
    // The flock waits until 4, then crosses from -470 to 490. Both ends lie beyond the 375 at the
    // edge of the scene, so the jump back to the start isn't seen.
    motion.move(flock, [
      [0, 0, 0],
      [4, 0, 0],
      [14, 960, -150],
      [seconds, 960, -150],
    ]);
    for (const [index, wings] of birds.entries())
      for (const { beat } of wings) motion.rock(beat, 22, 30, index * 0.3);
  });
  return rig.build("clouds,0,0,0", "birds,0,0,0");
}

/**
 * Transparent on the left and bright on the right, because the tail flies towards its own right.
 */
const tail = picture(
  190,
  12,
  `<linearGradient id="tail"><stop offset="0" stop-color="${glow}" stop-opacity="0"/><stop offset="1" stop-color="${glow}"/></linearGradient>`,
  fill("M0 6L180 1C192 2 192 10 180 11Z", "url(#tail)"),
);
const firefly = picture(
  44,
  44,
  `<radialGradient id="fly"><stop offset="0" stop-color="#fffbc8"/><stop offset="0.3" stop-color="#ffe45c" stop-opacity="0.7"/><stop offset="1" stop-color="#ffe45c" stop-opacity="0"/></radialGradient>`,
  fill(oval(22, 22, 22), "url(#fly)"),
);

/** At night stars fall and twinkle, and fireflies dance over the meadow. */
function night() {
  const rig = new Rig();
  const falls = [
    { x: 60, y: -640, start: 2 },
    { x: 330, y: -560, start: 9 },
    { x: 220, y: -760, start: 17 },
  ].map(({ start, ...place }, index) => {
    // The turn sits on the outer bone, so the inner one only has to move along its x and the tail
    // points along its path.
    const way = rig.bone(`fall ${index}`, rig.root, { ...place, rotation: 152 });
    const bone = rig.bone(`falling ${index}`, way);
    return { bone, start, part: rig.part(`tail ${index}`, bone, tail) };
  });
  const twinkle = glitter(30);
  const lights = [
    [-300, -600],
    [-120, -480],
    [60, -690],
    [300, -540],
    [-220, -330],
  ].map(([x, y], index) => {
    const bone = rig.bone(`light ${index}`, rig.root, { x, y });
    rig.part(`light ${index}`, bone, twinkle);
    return bone;
  });
  const flies = Array.from({ length: 8 }, (_, index) => {
    // The flies are 94 apart, and the remainder scatters their heights between 250 and 509: fly 1
    // is at 381, fly 2 at 252.
    const bone = rig.bone(`fly ${index}`, rig.root, {
      x: -330 + index * 94,
      y: 250 + ((index * 131) % 260),
    });
    return { bone, part: rig.part(`fly ${index}`, bone, firefly) };
  });
  rig.animation("night", seconds, (motion) => {
    for (const { bone, part, start } of falls) {
      motion.move(bone, [
        [start, 0, 0],
        [start + 1.1, 420, 0],
      ]);
      // Invisible until its start, a falling star is brightest after 0.3 seconds and gone after
      // 1.1, when it has travelled 420.
      motion.fade(part, [
        [0, 0],
        [start, 0],
        [start + 0.3, 1],
        [start + 1.1, 0],
      ]);
    }
    // The values that depend on the index keep the lights, and below them the flies, from moving
    // in step.
    for (const [index, bone] of lights.entries()) motion.breathe(bone, 0.5, 0.5, 8 + index, index * 0.21);
    for (const [index, { bone, part }] of flies.entries()) {
      motion.float(bone, 34, 22, 2 + (index % 3), index * 0.37);
      motion.shimmer(part, 0.1, 1, 6 + (index % 4), index * 0.19);
    }
  });
  return rig.build("night,0,0,0");
}

export default {
  "resources/animation/home/day.skel": day(),
  "resources/animation/home/night.skel": night(),
} satisfies SkeletonMap;
