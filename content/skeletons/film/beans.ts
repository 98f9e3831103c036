import { type Motion, Rig } from "../../../tools/skeleton";
import { star } from "../draw/light";
import { Bean } from "./actor";
import { child } from "./morning";
import * as props from "./props";
import * as sets from "./sets";

const seconds = 6;
/** When the three fall into their row, and when they have become one light. */
const landings = [2.6, 2.95, 3.3];
const flash = 4.2;

/** Who only runs about: hero, size, height of his way, its ends, and when he is gone. */
const runners: [hero: number, scale: number, y: number, from: number, to: number, until: number][] = [
  [4, 0.56, -50, -520, 520, 2.3],
  [10, 0.64, 8, 540, -540, 2.7],
  [11, 0.84, 312, 560, -560, 2],
  [8, 0.92, 352, -560, 580, 2.5],
];

/** Beans run about; three red ones bump into a row, and there is a flash. */
export function beans() {
  const rig = new Rig();
  sets.outside(rig, -240);
  const clouds = sets.drift(rig, [
    [-230, -600, 0.9],
    [250, -500, 1.1],
  ]);
  sets.lawn(rig, -150);
  const places = [-186, 0, 186];
  for (const [index, x] of places.entries())
    rig.part(`bed ${index}`, rig.root, props.bed, { x, y: 168, scaleX: 0.98 });
  const glare = rig.bone("glare", rig.root, { y: 90 });
  const light = rig.part("glare", glare, props.glare, { density: 0.3 });
  const run = ([hero, scale, y, ...way]: (typeof runners)[number]) => {
    const bean = new Bean(rig, `runner ${hero}`, child(hero), { x: 0, y, scale });
    return (motion: Motion) => bean.run(motion, ...way);
  };
  const behind = runners.slice(0, 2).map(run);
  const reds = places.map((x, index) => new Bean(rig, `red ${index}`, child(1), { x, y: 170, scale: 1 }));
  const before = runners.slice(2).map(run);
  const bumps = [-93, 93].map((x, index) => {
    const bone = rig.bone(`bump ${index}`, rig.root, { x, y: 40 });
    rig.part(`bump ${index}`, bone, star(70));
    return bone;
  });

  sets.foreground(rig);

  rig.animation("Run", seconds, (motion) => {
    clouds(motion);
    for (const move of [...behind, ...before]) move(motion);
    for (const [index, red] of reds.entries()) arrive(motion, red, index);
    for (const [index, bone] of bumps.entries()) {
      const at = landings[index + 1] - 0.02;
      motion.size(bone, [
        [0, 0, 0],
        [at, 0, 0, "out"],
        [at + 0.16, 1.2, 1.2, "in"],
        [at + 0.42, 0, 0],
      ]);
      motion.turn(bone, [
        [at, -40],
        [at + 0.42, 50],
      ]);
    }
    motion.size(glare, [
      [0, 0, 0],
      [3.5, 0, 0, "in"],
      [flash, 1.1, 1.1, "out"],
      [flash + 0.3, 2.4, 2.4],
    ]);
    motion.fade(light, [[0, 1]]);
  });
  return rig.build("Run,-1,0,0");
}

/** Each comes from another side. Then they hold their breath and draw together. */
function arrive(motion: Motion, red: Bean, index: number): void {
  const land = landings[index];
  const from = [
    { x: -560, y: 0 },
    { x: 0, y: -1080 },
    { x: 560, y: 0 },
  ][index];
  const leaps = [
    { at: land - 0.6, seconds: 0.6, x: 0, y: 0, height: [120, 0, 150][index], roll: [360, 0, -360][index] },
    { at: 3.64, seconds: flash - 3.64, x: [70, 0, -70][index], y: -20, height: 30 },
  ];
  red.leap(motion, leaps, from);
  red.shutEyes(motion, [land, land + 0.16], [3.66, seconds]);
}
