/*
 * Builds the login scene as one skeleton with one looping animation of 16 seconds. A helper adds
 * its bones and parts to the rig at once and returns a function that writes its keys later;
 * paintGate collects these functions and calls them inside the animation. What stands on the
 * ground hangs on one shared bone, while sky and bushes hang on the root. The beams and sails end
 * where they look as they began, and the swings take whole numbers of periods, so that the loop
 * closes without a jump.
 */
import type { Art } from "#layout";
import { type Bone, type Motion, Rig, type SkeletonMap } from "../../tools/skeleton";
import * as garden from "./draw/garden";
import { clouds, heroes, type Move } from "./draw/scenery";

/**
 * Length of the loop. The keys for beams, sails and wings are computed from it, so they still end
 * on its last moment when it changes.
 */
const seconds = 16;

/** Heroes on the wall. */
const guards: [hero: number, x: number, y: number, scale: number][] = [
  [6, -288, 100, 0.74],
  [11, 290, 100, 0.76],
  [7, -152, 106, 0.86],
  [16, 154, 106, 0.86],
  [1, 0, 112, 1.04],
];

/**
 * The garden gate in the morning. It fills 1000 x 1624 about its middle; what matters lies within 750 x 1334, with
 * room for the logo above and for the buttons below.
 */
function paintGate() {
  const rig = new Rig();
  // Moving this bone moves town, stalk, wall, heroes and meadow together; their y values count
  // from here, so 200 on the ground is 290 on the root.
  const ground = rig.bone("ground", rig.root, { y: 90 });
  // The calls run in this order while the list is made, so the parts join the rig from the far sky
  // to the near sparks. Moving a line changes that order.
  const moves = [
    light(rig),
    clouds(rig, [
      { y: -716, gap: 520, size: 0.62 },
      { y: -300, gap: 470, size: 1 },
    ]),
    town(rig, ground),
    stalk(rig, ground),
    flags(rig, ground),
    wall(rig, ground),
    heroes(rig, guards, ground),
    meadow(rig, ground),
    bushes(rig),
    butterflies(rig, ground),
    sparks(rig, ground),
  ];
  rig.animation("idle", seconds, (motion) => {
    for (const move of moves) move(motion);
  });
  return rig.build("idle,0,0,0");
}

/**
 * For art that needs no bone of its own. It returns the part, so a caller can still change its
 * opacity, as the wall does with its lantern light.
 */
const still = (rig: Rig, bone: Bone, name: string, art: Art, x: number, y: number, density = 1) =>
  rig.part(name, bone, art, { x, y, density });

/** Bones one after the other, for cloth. */
function row(
  rig: Rig,
  parent: Bone,
  name: string,
  count: number,
  x: number,
  y: number,
  step: [number, number],
) {
  // Only the first bone is placed by x and y. The others are children of the one before, so a turn
  // near the start carries the rest of the cloth with it. Five bones with a step of 34 reach 136.
  const bones = [rig.bone(`${name}.0`, parent, { x, y })];
  for (let index = 1; index < count; index++)
    bones.push(rig.bone(`${name}.${index}`, bones[index - 1], { x: step[0], y: step[1] }));
  return bones;
}

/** Wind runs through cloth: each bone is a little later than the one before. */
function wave(
  motion: Motion,
  bones: readonly Bone[],
  degrees: number,
  periods: number,
  phase: number,
  lag: number,
) {
  // The first bone turns by a third, so the cloth stays calm where it is fastened. With 9 degrees
  // that is 3 for the first and 9 for the others, each added to the turn of its parent.
  for (const [index, bone] of bones.entries())
    motion.rock(bone, index ? degrees : degrees / 3, periods, phase - index * lag);
}

function light(rig: Rig): Move {
  rig.part("sky", rig.root, garden.sky, { y: -360, density: 0.2 });
  const beams = rig.bone("beams", rig.root, { y: -440 });
  rig.part("beams", beams, garden.beams, { density: 0.4, alpha: 0.5 });
  rig.part("halo", beams, garden.halo, { density: 0.25 });
  // After a twelfth of a turn each beam stands where its neighbour was.
  return (motion) =>
    motion.turn(beams, [
      [0, 0],
      [seconds, 30],
    ]);
}

function town(rig: Rig, ground: Bone): Move {
  still(rig, ground, "far hills", garden.farHills, 0, -180, 0.5);
  still(rig, ground, "near hill", garden.nearHill, 0, -20, 0.5);
  still(rig, ground, "mill", garden.mill, -262, -214, 0.9);
  // Same x as the mill and 52 higher, so that the sails turn about a point on its upper part.
  const sails = rig.bone("sails", ground, { x: -262, y: -266 });
  rig.part("sails", sails, garden.sails, { density: 0.8 });
  still(rig, ground, "town", garden.town, 20, -170, 0.9);
  rig.part("haze", ground, garden.haze, { y: -40, scaleX: 26, density: 0.25 });
  return (motion) =>
    motion.turn(sails, [
      [0, 0],
      [seconds, 360],
    ]);
}

function stalk(rig: Rig, ground: Bone): Move {
  const base = rig.bone("stalk", ground, { x: 408, y: -390 });
  rig.part("stalk", base, garden.stalk, { scaleY: 1.14, density: 0.8 });
  const leaves = (
    [
      [-40, -430, 195],
      [40, -340, -10],
      [-62, -210, 190],
      [46, -90, 10],
      [-56, 20, 195],
      [50, 140, -5],
      [-40, 240, 188],
      [50, 340, 5],
    ] as const
  ).map(([x, y, rotation], index) => {
    // Leaves on the left are turned by about 190 degrees and would hang upside down; the negative
    // scale flips them back. The picture is moved 70 along the bone, so the leaf swings from its
    // stem end.
    const bone = rig.bone(`leaf ${index}`, base, { x, y, rotation, scaleY: rotation > 90 ? -1 : 1 });
    rig.part(`leaf ${index}`, bone, garden.leaf, { x: 70, y: -10 });
    return bone;
  });
  return (motion) => {
    for (const [index, leaf] of leaves.entries()) motion.rock(leaf, 5, 4, index * 0.17);
  };
}

function flags(rig: Rig, ground: Bone): Move {
  const cloths = [-222, 226].map((x, index) => {
    still(rig, ground, `pole ${index}`, garden.pole, x, -100);
    // The cloth begins 8 to the right of the pole for both flags, so both blow the same way.
    const bones = row(rig, ground, `flag ${index}`, 5, x + 8, -246, [34, 0]);
    rig.ribbon(`flag ${index}`, bones, garden.pennant, { x: 82 });
    return bones;
  });
  return (motion) => {
    for (const [index, bones] of cloths.entries()) wave(motion, bones, 9, 8, index * 0.3, 0.16);
  };
}

function wall(rig: Rig, ground: Bone): Move {
  // The pieces stand 260 apart, at -390, -130, 130 and 390, which leaves the gate at 0 between the
  // middle two.
  for (let index = 0; index < 4; index++)
    still(rig, ground, `wall ${index}`, garden.wall, -390 + index * 260, 200);
  still(rig, ground, "gate", garden.gate, 0, 200);
  const banners = [-230, 230].map((x, index) => {
    const bones = row(rig, ground, `banner ${index}`, 4, x, 116, [0, 50]);
    rig.ribbon(`banner ${index}`, bones, garden.banner, { y: 92 });
    return bones;
  });
  const lanterns = [-142, 142].map((x, index) => {
    still(rig, ground, `lantern ${index}`, garden.lantern, x, 196);
    // Keeps the light, not the lantern: only the light shimmers, between 0.6 and 1.
    return still(rig, ground, `shine ${index}`, garden.shine, x, 206, 0.4);
  });
  return (motion) => {
    for (const [index, bones] of banners.entries()) wave(motion, bones, 3.5, 6, index * 0.2, 0.14);
    for (const [index, shine] of lanterns.entries()) motion.shimmer(shine, 0.6, 1, 6, index * 0.4);
  };
}

function meadow(rig: Rig, ground: Bone): Move {
  still(rig, ground, "meadow", garden.meadow, 0, 606, 0.5);
  const flowers = (
    [
      ["berry", -338, 0.9],
      ["sky", -286, 0.7],
      ["honey", 290, 0.85],
      ["berry", 344, 1],
      ["sky", 170, 0.62],
      ["honey", -166, 0.7],
      ["honey", -410, 0.9],
      ["sky", 420, 0.9],
    ] as const
  ).map(([color, x, size], index) => {
    // The bone stands at the foot of the stem and the picture 56 above it, so a flower bends from
    // the ground.
    const bone = rig.bone(`flower ${index}`, ground, { x, y: 298, scaleX: size, scaleY: size });
    rig.part(`flower ${index}`, bone, garden.flowers[color], { y: -56 });
    return bone;
  });
  // Tufts hang straight on the ground and stay still. Every second one is mirrored, so that the
  // repeated picture is less plain to see.
  for (const [index, x] of [-470, -384, -304, -224, -144, 146, 226, 308, 392, 474].entries())
    rig.part(`tuft ${index}`, ground, garden.tuft, {
      x,
      y: 288,
      scaleX: index % 2 ? -0.9 : 0.9,
      scaleY: 0.9,
    });
  return (motion) => {
    for (const [index, flower] of flowers.entries()) motion.rock(flower, 6, 5, index * 0.23);
  };
}

function bushes(rig: Rig): Move {
  const bones = [-410, 410].map((x, index) => {
    // One picture serves both sides, mirrored on the right. The bone lies at 840, just below the
    // lower edge at 812, so the bush swells upwards from a foot that is out of view.
    const bone = rig.bone(`bush ${index}`, rig.root, { x, y: 840, scaleX: index ? -1.5 : 1.5, scaleY: 1.5 });
    rig.part(`bush ${index}`, bone, garden.bush, { y: -90 });
    return bone;
  });
  return (motion) => {
    for (const [index, bone] of bones.entries()) motion.breathe(bone, 0.012, 0.02, 4, index * 0.3);
  };
}

function butterflies(rig: Rig, ground: Bone): Move {
  const pair = [
    // Not so low that they pass behind the account field.
    { x: -250, y: 190 },
    { x: 260, y: 215 },
  ].map((place, index) => {
    // Four bones in a chain share the work: the way makes the wide slow path, the body a quicker
    // bob on top of it, the hinge mirrors one side, and the wing beats. With the mirror on the
    // hinge, both wings can take the same keys.
    const way = rig.bone(`butterfly way ${index}`, ground, place);
    const body = rig.bone(`butterfly ${index}`, way, { rotation: 20 });
    const wings = [-1, 1].map((side) => {
      const hinge = rig.bone(`hinge ${index} ${side}`, body, { scaleX: side });
      const wing = rig.bone(`wing ${index} ${side}`, hinge);
      rig.part(`wing ${index} ${side}`, wing, garden.wing, { x: 18 });
      return wing;
    });
    return { way, body, wings };
  });
  // Eight keys a second between full and quarter width make four beats a second. The extra key
  // closes the loop: for 16 seconds there are 129, and the last, beat 128, is even and so open
  // like the first.
  const beats = Array.from(
    { length: seconds * 8 + 1 },
    (_, beat) => [beat / 8, beat % 2 ? 0.25 : 1, 1] as const,
  );
  return (motion) => {
    for (const [index, { way, body, wings }] of pair.entries()) {
      motion.float(way, 110, 30, 1, index * 0.4);
      motion.float(body, 10, 46, 3, index * 0.3);
      for (const wing of wings) motion.size(wing, beats);
    }
  };
}

/** Pollen that drifts and glimmers in the sun. */
function sparks(rig: Rig, ground: Bone): Move {
  const grains = Array.from({ length: 14 }, (_, index) => {
    // The remainders scatter the grains the same way in each build: x from -380 to 379, y from
    // -120 to 499. Grain 1 lies at -109, 47.
    const place = { x: ((index * 271) % 760) - 380, y: ((index * 167) % 620) - 120 };
    const rise = rig.bone(`spark rise ${index}`, ground, place);
    const drift = rig.bone(`spark ${index}`, rise);
    return { rise, drift, part: rig.part(`spark ${index}`, drift, garden.spark) };
  });
  return (motion) => {
    for (const [index, { rise, drift, part }] of grains.entries()) {
      // Height and sideways drift lie on two bones with different periods, so their sum is a
      // winding path. The remainders vary the periods from grain to grain.
      motion.float(rise, 0, 60, 1 + (index % 2), index * 0.31);
      motion.float(drift, 34, 0, 2 + (index % 3), index * 0.57);
      motion.shimmer(part, 0, 0.95, 3 + (index % 3), index * 0.43);
    }
  };
}

/**
 * Built once; the named export and the map below share this one skeleton.
 */
export const gate = paintGate();

export default {
  // The start-up loads this address before the first window opens.
  "resources/animation/123-ui-meixuan2-dabao/123-ui-meixuan2_Load.skel": gate,
} satisfies SkeletonMap;
