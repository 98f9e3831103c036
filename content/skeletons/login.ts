import type { Art } from "#layout";
import { type Bone, Rig, type SkeletonMap } from "../../tools/skeleton";
import { BeanFigure } from "./draw/bean";
import * as garden from "./draw/garden";

const seconds = 16;

/**
 * The garden gate in the morning. It fills 1000 x 1624 about its middle; what matters lies within 750 x 1334, with
 * room for the logo above and for the buttons below.
 */
function login() {
  const rig = new Rig();
  const still = (name: string, art: Art, x: number, y: number, density = 1) =>
    rig.part(name, rig.root, art, { x, y, density });
  /** Bones one after the other, for things that bend. */
  const row = (name: string, count: number, x: number, y: number, stepX: number, stepY: number) => {
    const bones: Bone[] = [];
    for (let index = 0; index < count; index++)
      bones.push(rig.bone(`${name}.${index}`, bones[index - 1], index ? { x: stepX, y: stepY } : { x, y }));
    return bones;
  };

  still("sky", garden.sky, 0, -360, 0.2);
  const beams = rig.bone("beams", rig.root, { y: -420 });
  rig.part("beams", beams, garden.beams, { density: 0.4, alpha: 0.5 });
  rig.part("halo", beams, garden.halo, { density: 0.25 });

  const cloudRows = [
    { y: -690, gap: 520, size: 0.62 },
    { y: -300, gap: 470, size: 1 },
  ].map(({ y, gap, size }, line) => {
    const bone = rig.bone(`clouds ${line}`);
    for (let index = 0; index < 4; index++) {
      const x = (index - 2) * gap - 60;
      rig.part(`cloud ${line}.${index}`, bone, garden.cloud, { x, y, scaleX: size, scaleY: size, density: 0.9 });
    }
    return { bone, gap };
  });

  still("far hills", garden.farHills, 0, -180, 0.5);
  still("near hill", garden.nearHill, 0, -20, 0.5);
  still("mill", garden.mill, -96, -240, 0.9);
  const sails = rig.bone("sails", rig.root, { x: -96, y: -292 });
  rig.part("sails", sails, garden.sails, { density: 0.8 });
  still("town", garden.town, -20, -170, 0.9);

  rig.part("haze", rig.root, garden.haze, { y: -40, scaleX: 26, density: 0.25 });

  const stalk = rig.bone("stalk", rig.root, { x: 408, y: -350 });
  rig.part("stalk", stalk, garden.stalk, { scaleY: 1.06, density: 0.8 });
  const leaves = [
    [-40, -330, 195],
    [40, -240, -10],
    [-62, -130, 190],
    [46, -20, 10],
    [-56, 90, 195],
    [50, 200, -5],
    [-40, 300, 188],
  ].map(([x, y, rotation], index) => {
    const bone = rig.bone(`leaf ${index}`, stalk, { x, y, rotation, scaleY: rotation > 90 ? -1 : 1 });
    rig.part(`leaf ${index}`, bone, garden.leaf, { x: 70, y: -10 });
    return bone;
  });

  const flags = [-268, 262].map((x, index) => {
    still(`pole ${index}`, garden.pole, x, -100);
    const bones = row(`flag ${index}`, 5, x + 8, -246, 34, 0);
    rig.ribbon(`flag ${index}`, bones, garden.pennant, { x: 82 });
    return bones;
  });

  for (let index = 0; index < 4; index++) still(`wall ${index}`, garden.wall, -390 + index * 260, 200);
  still("gate", garden.gate, 0, 200);
  const cloths = [-208, 208].map((x, index) => {
    const bones = row(`cloth ${index}`, 4, x, 116, 0, 50);
    rig.ribbon(`cloth ${index}`, bones, garden.cloth, { y: 92 });
    return bones;
  });
  const lights = [-326, 326].map((x, index) => {
    still(`pillar ${index}`, garden.pillar, x, 180);
    still(`lantern ${index}`, garden.lantern, x, 10);
    return rig.part(`light ${index}`, rig.root, garden.shine, { x, y: 18, density: 0.4 });
  });

  const figures = [
    new BeanFigure(rig, "archer", { body: "long", color: "#c98a58", hat: "hood", tool: "bow" }, { x: -206, y: 104, scale: 0.78 }),
    new BeanFigure(rig, "wizard", { body: "kidney", color: "#7fcf5c", hat: "wizard", tool: "staff" }, { x: 196, y: 104, scale: 0.8 }),
    new BeanFigure(rig, "sprout", { body: "round", color: "#f9cf5f", hat: "sprout" }, { x: 76, y: 110, scale: 0.64 }),
    new BeanFigure(rig, "knight", { body: "kidney", color: "#e2574c", hat: "helmet", tool: "sword" }, { x: -66, y: 112, scale: 1 }),
  ];

  still("meadow", garden.meadow, 0, 606, 0.5);
  const flowers = (
    [
      ["berry", -338, 306, 0.9],
      ["sky", -276, 306, 0.7],
      ["honey", 284, 306, 0.85],
      ["berry", 340, 306, 1],
      ["sky", 146, 306, 0.62],
      ["honey", -146, 306, 0.7],
      ["honey", -410, 306, 0.9],
      ["sky", 420, 306, 0.9],
    ] as const
  ).map(([color, x, y, size], index) => {
    const bone = rig.bone(`flower ${index}`, rig.root, { x, y, scaleX: size, scaleY: size });
    rig.part(`flower ${index}`, bone, garden.flowers[color], { y: -56 });
    return bone;
  });
  for (const [index, x] of [-470, -384, -304, -224, -136, 138, 222, 308, 392, 474].entries())
    rig.part(`tuft ${index}`, rig.root, garden.tuft, { x, y: 282 + (index % 3) * 6, scaleX: index % 2 ? -0.9 : 0.9, scaleY: 0.9 });
  const bushes = [-400, 400].map((x, index) => {
    const bone = rig.bone(`bush ${index}`, rig.root, { x, y: 830, scaleX: index ? -1.5 : 1.5, scaleY: 1.5 });
    rig.part(`bush ${index}`, bone, garden.bush, { y: -90, density: 1 });
    return bone;
  });

  const butterflies = [
    [-150, 420],
    [250, 480],
  ].map(([x, y], index) => {
    const far = rig.bone(`butterfly ${index}`, rig.root, { x, y });
    const near = rig.bone(`butterfly body ${index}`, far, { rotation: 20 });
    const wings = [-1, 1].map((side) => {
      const hinge = rig.bone(`hinge ${index} ${side}`, near, { scaleX: side });
      const wing = rig.bone(`wing ${index} ${side}`, hinge);
      rig.part(`wing ${index} ${side}`, wing, garden.wing, { x: 18 });
      return wing;
    });
    return { far, near, wings };
  });
  const sparks = Array.from({ length: 14 }, (_, index) => {
    const far = rig.bone(`spark ${index}`, rig.root, { x: ((index * 271) % 760) - 380, y: ((index * 167) % 620) - 120 });
    const near = rig.bone(`spark near ${index}`, far);
    return { far, near, part: rig.part(`spark ${index}`, near, garden.spark) };
  });

  rig.animation("idle", seconds, (motion) => {
    // The beams are back after a twelfth of a turn, the clouds when each took its neighbour's place.
    motion.turn(beams, [[0, 0], [seconds, 30]]);
    for (const { bone, gap } of cloudRows) motion.move(bone, [[0, 0, 0], [seconds, gap, 0]]);
    motion.turn(sails, [[0, 0], [seconds, 360]]);
    leaves.forEach((bone, index) => motion.rock(bone, 5, 4, index * 0.17));
    // Each bone is a little later than the one before: the wind runs through the cloth.
    flags.forEach((bones, flag) => bones.forEach((bone, index) => motion.rock(bone, index ? 9 : 3, 8, flag * 0.3 - index * 0.16)));
    cloths.forEach((bones, cloth) => bones.forEach((bone, index) => motion.rock(bone, index ? 3.5 : 1.5, 6, cloth * 0.2 - index * 0.14)));
    lights.forEach((light, index) => motion.shimmer(light, 0.6, 1, 6, index * 0.4));
    figures.forEach((figure, index) =>
      figure.idle(motion, index * 0.3, [2 + index * 0.7, 5.3 + index, 9 + index * 1.3], [3 + index * 3]),
    );
    flowers.forEach((bone, index) => motion.rock(bone, 6, 5, index * 0.23));
    bushes.forEach((bone, index) => motion.breathe(bone, 0.012, 0.02, 4, index * 0.3));
    butterflies.forEach(({ far, near, wings }, index) => {
      motion.float(far, 110, 30, 1, index * 0.4);
      motion.float(near, 10, 46, 3, index * 0.3);
      for (const wing of wings) motion.size(wing, flutter(seconds));
    });
    sparks.forEach(({ far, near, part }, index) => {
      motion.float(far, 0, 60, 1 + (index % 2), index * 0.31);
      motion.float(near, 34, 0, 2 + (index % 3), index * 0.57);
      motion.shimmer(part, 0, 0.95, 3 + (index % 3), index * 0.43);
    });
  });
  return rig.build("idle,0,0,0");
}

/** Wings that beat four times a second. */
const flutter = (length: number) =>
  Array.from({ length: length * 8 + 1 }, (_, beat) => [beat / 8, beat % 2 ? 0.25 : 1, 1] as const);

export default { "resources/animation/login/login.skel": login() } satisfies SkeletonMap;
