import { Rig, type SkeletonMap } from "../../tools/skeleton";
import * as garden from "./draw/garden";
import { clouds, heroes } from "./draw/scenery";

const seconds = 16;

/** Who waits on the meadow. */
const friends: [hero: number, x: number, y: number, scale: number][] = [
  [15, -262, 410, 0.74],
  [4, 268, 404, 0.74],
  [7, -176, 486, 0.94],
  [11, 182, 482, 0.94],
  [1, 4, 532, 1.12],
];

/** Makes grass of the meadow's edge as dark as that at the player's feet. */
const shade = "#bbe1d2";

/** The garden before the town on a bright day: it fills 750 x 1700 about its middle, with a wide sky for an island. */
function home() {
  const rig = new Rig();
  rig.part("sky", rig.root, garden.sky, { y: -400, scaleY: 1.06, density: 0.2 });
  const beams = rig.bone("beams", rig.root, { y: -130 });
  rig.part("beams", beams, garden.beams, { density: 0.4, alpha: 0.45 });
  rig.part("halo", beams, garden.halo, { density: 0.25, alpha: 0.8 });

  const drift = clouds(rig, [
    { y: -420, gap: 520, size: 0.7 },
    { y: -20, gap: 470, size: 1 },
  ]);

  rig.part("far hills", rig.root, garden.farHills, { y: 90, density: 0.5 });
  rig.part("near hill", rig.root, garden.nearHill, { y: 250, density: 0.5 });
  rig.part("mill", rig.root, garden.mill, { x: -262, y: 66, density: 0.9 });
  const sails = rig.bone("sails", rig.root, { x: -262, y: 14 });
  rig.part("sails", sails, garden.sails, { density: 0.8 });
  rig.part("town", rig.root, garden.town, { x: 30, y: 110, density: 0.9 });
  rig.part("haze", rig.root, garden.haze, { y: 180, scaleX: 26, density: 0.25 });

  // The meadow hides their feet and keeps its colour between the blades.
  for (const [index, x] of [-356, -276, -200, -116, -30, 52, 130, 212, 290, 366].entries()) {
    const y = 268 + (index % 3) * 5;
    rig.part(`tuft ${index}`, rig.root, garden.tuft, { x, y, scaleX: index % 2 ? -0.9 : 0.9, scaleY: 0.9 });
  }
  rig.part("meadow", rig.root, garden.meadow, { y: 600, density: 0.5 });
  const wait = heroes(rig, friends);
  const flowers = (
    [
      ["berry", -338, 560, 0.8],
      ["honey", 342, 552, 0.8],
      ["sky", -290, 618, 0.95],
      ["berry", 290, 624, 0.95],
      ["honey", -346, 650, 1.1],
      ["sky", 348, 656, 1.1],
    ] as const
  ).map(([color, x, y, size], index) => {
    const bone = rig.bone(`flower ${index}`, rig.root, { x, y, scaleX: size, scaleY: size });
    rig.part(`flower ${index}`, bone, garden.flowers[color], { y: -56 });
    rig.part(`grass ${index}`, rig.root, garden.tuft, {
      x,
      y: y - 8,
      scaleX: size * 0.8,
      scaleY: size * 0.8,
      color: shade,
    });
    return bone;
  });
  const bushes = [-380, 380].map((x, index) => {
    const bone = rig.bone(`bush ${index}`, rig.root, { x, y: 860, scaleX: index ? -1.4 : 1.4, scaleY: 1.4 });
    rig.part(`bush ${index}`, bone, garden.bush, { y: -90 });
    return bone;
  });

  rig.animation("idle", seconds, (motion) => {
    // After a twelfth of a turn each beam stands where its neighbour was.
    motion.turn(beams, [
      [0, 0],
      [seconds, 30],
    ]);
    drift(motion);
    motion.turn(sails, [
      [0, 0],
      [seconds, 360],
    ]);
    wait(motion);
    for (const [index, bone] of flowers.entries()) motion.rock(bone, 6, 5, index * 0.23);
    for (const [index, bone] of bushes.entries()) motion.breathe(bone, 0.012, 0.02, 4, index * 0.3);
  });
  return rig.build("idle,0,0,0");
}

export default { "resources/animation/home/home.skel": home() } satisfies SkeletonMap;
