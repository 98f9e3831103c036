import { type Motion, Rig } from "../../../tools/skeleton";
import { looks } from "../../art/draw/roster";
import * as garden from "../draw/garden";
import { Bean } from "./actor";
import * as props from "./props";
import * as sets from "./sets";

/** Beans that have not grown up yet wear nothing and carry nothing. */
export const child = (hero: number) => {
  const { shape, color } = looks[hero];
  return { shape, color, eyes: "round", mouth: "smile" } as const;
};

const seconds = 5.8;

/** The sun rises over the garden, a pod yawns open, and four beans roll out. */
export function morning() {
  const rig = new Rig();
  const moves = [sunrise(rig), mill(rig), pod(rig)];
  sets.foreground(rig);
  rig.animation("Run", seconds, (motion) => {
    for (const move of moves) move(motion);
  });
  return rig.build("Run,-1,0,0");
}

function sunrise(rig: Rig) {
  const day = sets.stretch(rig, "day", props.day, -960, 40);
  const dawn = sets.stretch(rig, "dawn", props.dawn, -960, 40);
  const sky = rig.bone("sky", rig.root, { x: 150, y: -40 });
  const beams = rig.bone("beams", sky);
  const light = rig.part("beams", beams, garden.beams, { density: 0.4 });
  rig.part("halo", sky, garden.halo, { density: 0.25 });
  rig.part("sun", sky, props.sun, { density: 0.8 });
  const clouds = sets.drift(rig, [
    [-250, -560, 1.1],
    [290, -430, 0.8],
    [-60, -330, 0.6],
  ]);
  rig.part("far hills", rig.root, garden.farHills, { y: -60, scaleX: 1.06, density: 0.5 });
  rig.part("near hill", rig.root, garden.nearHill, { y: 70, scaleX: 1.06, density: 0.5 });
  return (motion: Motion) => {
    motion.move(sky, [
      [0, 0, 60, "out"],
      [4.4, 0, -330],
    ]);
    motion.turn(beams, [
      [0, 0],
      [seconds, 26],
    ]);
    motion.fade(light, [
      [0, 0.15],
      [3, 0.6],
    ]);
    motion.fade(dawn, [
      [0, 1],
      [0.6, 1, "soft"],
      [3.6, 0],
    ]);
    motion.fade(day, [[0, 1]]);
    clouds(motion);
  };
}

function mill(rig: Rig) {
  const size = 1.7;
  const place = rig.bone("mill", rig.root, { x: -206, y: -70, scaleX: size, scaleY: size });
  rig.part("mill", place, garden.mill, { y: -30 });
  const sails = rig.bone("sails", place, { y: -80 });
  rig.part("sails", sails, garden.sails);
  return (motion: Motion) =>
    motion.turn(sails, [
      [0, 0],
      [seconds, 150],
    ]);
}

/** When each of the four lands; the last one goes on sleeping for a while. */
const landings = [3, 3.22, 3.44, 3.66];

function pod(rig: Rig) {
  sets.lawn(rig, 60);
  const ground = rig.bone("pod", rig.root, { y: 150 });
  for (const side of [-1, 1])
    rig.part(`leaf ${side}`, ground, garden.leaf, {
      x: side * 190,
      y: 4,
      rotation: side * 14,
      scaleX: side * 2,
      scaleY: 1.5,
    });
  const back = rig.bone("back", ground);
  rig.part("back", back, props.podBack, { y: -92 });
  rig.part("tip", back, props.podTip, { x: 322, y: -134 });
  const lip = rig.bone("lip", ground, { y: -16 });
  rig.part("lip", lip, props.podLip, { y: 62 });
  const beans = [1, 4, 8, 10].map((hero, index) => {
    const place = { x: -196 + index * 130, y: -18 };
    const stand = { parent: ground, ...place, scale: 0.74, density: 0.9 };
    const bean = new Bean(rig, `bean ${index}`, child(hero), stand);
    return { bean, x: [-262, -88, 88, 262][index] - place.x, y: 174 - place.y };
  });
  const front = rig.bone("front", ground, { y: 8 });
  rig.part("front", front, props.podFront, { y: -100 });
  return (motion: Motion) => {
    // Breathes in its sleep, draws itself together, and opens wide.
    motion.size(back, [
      [0, 1, 1, "soft"],
      [0.7, 1.012, 1.05, "soft"],
      [1.4, 1, 0.94, "soft"],
      [2.2, 1.03, 1.24, "soft"],
      [2.9, 1, 1.12],
    ]);
    motion.size(front, [
      [0, 1, 1, "soft"],
      [0.7, 1.012, 1.05, "soft"],
      [1.4, 1, 0.94, "in"],
      [1.95, 1.02, 0],
    ]);
    motion.size(lip, [
      [0, 1, 0],
      [1.95, 1, 0, "spring"],
      [2.35, 1, 1],
    ]);
    for (const [index, { bean, x, y }] of beans.entries()) {
      const land = landings[index];
      const roll = index < 2 ? -360 : 360;
      bean.leap(motion, [
        { at: land - 0.5, seconds: 0.5, x, y, height: 150, roll },
        { at: land + 0.75, seconds: 0.34, x, y, height: 46 },
      ]);
      motion.fade(bean.shade, [
        [land - 0.25, 0],
        [land, 1],
      ]);
      bean.shutEyes(motion, [0, land + (index === 3 ? 1.1 : 0.45)], [land + 1.3, land + 1.42]);
    }
  };
}
