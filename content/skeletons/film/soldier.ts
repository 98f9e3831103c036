import { type Bone, type Motion, type Part, Rig } from "../../../tools/skeleton";
import { looks } from "../../art/draw/roster";
import { beams, glitter } from "../draw/light";
import { Bean } from "./actor";
import { child } from "./morning";
import * as props from "./props";
import * as sets from "./sets";

const seconds = 6;
/** The sword goes up, and everybody cheers. */
const drawn = 0.95;
const cheer = 1.9;

/** The smoke clears: a soldier, his helmet askew. */
export function soldier() {
  const rig = new Rig();
  sets.stretch(rig, "splendour", props.splendour, -960, 960);
  const sky = rig.bone("sky", rig.root, { y: -40 });
  const rays = rig.part("rays", sky, beams(1800, 12, 14, "#fff3b0", 0.75), { density: 0.35 });
  rig.part("glare", sky, props.glare, { density: 0.3, alpha: 0.8 });
  sets.lawn(rig, 190);
  const paper = confetti(rig);
  const knight = new Bean(rig, "knight", looks[1], { x: 0, y: 290, scale: 2, density: 1.6 });
  const tip = rig.bone("tip", rig.root, { x: 196, y: -230 });
  rig.part("tip", tip, glitter(190));
  const crowd = [
    [4, -300, 330, 0.72],
    [10, 306, 334, 0.74],
    [8, -206, 372, 0.66],
    [11, 214, 374, 0.64],
  ].map(
    ([hero, x, y, scale]) => new Bean(rig, `fan ${hero}`, { ...child(hero), mouth: "grin" }, { x, y, scale }),
  );
  sets.foreground(rig);
  const clear = smoke(rig);

  rig.animation("Run", seconds, (motion) => {
    motion.turn(sky, [
      [0, 0],
      [seconds, 60],
    ]);
    motion.fade(rays, [[0, 0.9]]);
    present(motion, knight);
    motion.size(tip, [
      [0, 0, 0],
      [drawn + 0.14, 0, 0, "out"],
      [drawn + 0.3, 1, 1, "in"],
      [drawn + 0.75, 0, 0],
    ]);
    motion.turn(tip, [
      [drawn, 0],
      [drawn + 0.75, 90],
    ]);
    for (const [index, fan] of crowd.entries()) {
      const first = cheer + index * 0.13;
      fan.leap(
        motion,
        [0, 0.62, 1.24, 1.86, 2.48].map((later) => ({
          at: first + later,
          x: 0,
          y: 0,
          seconds: 0.36,
          height: 70,
        })),
      );
      fan.shutEyes(motion, [first, first + 0.3], [first + 1.24, first + 1.6]);
    }
    paper(motion);
    clear(motion);
  });
  return rig.build("Run,-1,0,0");
}

function present(motion: Motion, { figure, feet }: Bean): void {
  motion.size(feet, [
    [0, 0.9, 0.8],
    [drawn - 0.3, 0.9, 0.8, "out"],
    [drawn, 1.06, 0.9, "out"],
    [drawn + 0.16, 0.96, 1.06, "soft"],
    [drawn + 0.4, 1, 1, "soft"],
    [3.2, 1.015, 0.98, "soft"],
    [4.4, 1, 1.01, "soft"],
    [seconds, 1, 1],
  ]);
  motion.move(figure.right, [
    [0, 0, 20],
    [drawn - 0.25, -10, 26, "in"],
    [drawn + 0.1, 16, -96, "spring"],
    [drawn + 0.5, 12, -84],
  ]);
  motion.turn(figure.right, [
    [0, 60],
    [drawn - 0.25, 74, "in"],
    [drawn + 0.1, -6, "spring"],
    [drawn + 0.5, 0],
  ]);
  // He puts his helmet right, and it slips again.
  motion.turn(figure.hat, [
    [0, -15],
    [drawn, -15, "out"],
    [drawn + 0.2, -21, "soft"],
    [drawn + 0.5, -16],
    [2.75, -16, "spring"],
    [3, 0],
    [3.6, 0, "in"],
    [3.85, 19, "spring"],
    [4.2, 15],
  ]);
  motion.move(figure.hat, [
    [0, -4, 12],
    [2.75, -4, 12, "out"],
    [3, 0, 0],
    [3.6, 0, 0, "in"],
    [3.85, 5, 14],
  ]);
  motion.move(figure.left, [
    [2.4, 0, 0, "soft"],
    [2.75, 10, -104, "soft"],
    [3.05, 10, -112, "soft"],
    [3.5, 0, 0],
  ]);
  motion.show(figure.open, [
    [0, true],
    [2, false],
    [2.14, true],
    [3.9, false],
    [4.04, true],
  ]);
  motion.show(figure.shut, [
    [0, false],
    [2, true],
    [2.14, false],
    [3.9, true],
    [4.04, false],
  ]);
}

function confetti(rig: Rig) {
  const pieces = Array.from({ length: 22 }, (_, index) => {
    const bone = rig.bone(`paper ${index}`, rig.root, { x: ((index * 211) % 820) - 410, y: -900 });
    rig.part(`paper ${index}`, bone, props.confetti[index % props.confetti.length]);
    return bone;
  });
  return (motion: Motion) => {
    for (const [index, bone] of pieces.entries()) {
      const start = cheer - 0.4 + ((index * 7) % 11) * 0.16;
      motion.move(bone, [
        [start, 0, 0],
        [start + 3.8, index % 2 ? 90 : -90, 1850],
      ]);
      motion.turn(bone, [
        [start, 0],
        [start + 3.8, index % 2 ? 1000 : -900],
      ]);
    }
  };
}

/** Clouds that part to all sides. */
function smoke(rig: Rig) {
  const puffs: { bone: Bone; part: Part; x: number; y: number }[] = [];
  for (let ring = 0; ring < 3; ring++)
    for (let index = 0; index < 4 + ring * 4; index++) {
      const angle = ((index + ring * 0.4) / (4 + ring * 4)) * 2 * Math.PI;
      const [x, y] = [Math.cos(angle), Math.sin(angle)];
      const reach = 90 + ring * 210;
      const place = { x: x * reach, y: 60 + y * reach * 1.15, scaleX: 1.9, scaleY: 1.9 };
      const name = `puff ${ring}.${index}`;
      const bone = rig.bone(name, rig.root, place);
      puffs.push({ bone, part: rig.part(name, bone, props.puff, { density: 0.6 }), x, y });
    }
  return (motion: Motion) => {
    for (const [index, { bone, part, x, y }] of puffs.entries()) {
      const start = 0.35 + (index % 4) * 0.05;
      motion.move(bone, [
        [0, 0, 0],
        [start, 0, 0, "out"],
        [start + 1.1, x * 380, y * 420 - 60],
      ]);
      motion.size(bone, [
        [start, 1, 1, "soft"],
        [start + 1.1, 0.5, 0.5],
      ]);
      motion.fade(part, [
        [0, 1],
        [start + 0.15, 1, "soft"],
        [start + 1, 0],
      ]);
    }
  };
}
