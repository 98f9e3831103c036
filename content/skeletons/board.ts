import { type Bone, type Motion, Rig, type SkeletonMap } from "../../tools/skeleton";
import { fill, oval, picture, stroke, thing } from "../art/draw/pen";
import { chest } from "../art/draw/things";
import { colors, glow, tones } from "../art/palette";
import { boxLooks } from "../art/pieces";
import { beams, glitter, light, star } from "./draw/light";

// What happens on the merge board, about the middle of a cell of 100.

const flash = light(220, [0, "#ffffff", 1], [0.35, glow, 0.95], [1, colors.honey, 0]);
const ring = picture(
  200,
  200,
  stroke(oval(100, 100, 88), colors.honey, 14, 0.7),
  stroke(oval(100, 100, 88), glow, 7),
);
const puff = picture(60, 60, fill(oval(30, 30, 28), tones("husk").deep), fill(oval(30, 29, 24), glow));

/** Things that fly off in all directions and vanish on their way. */
function fly(motion: Motion, bones: readonly Bone[], start: number, reach: number, seconds: number): void {
  for (const [index, bone] of bones.entries()) {
    const far = reach * (index % 2 ? 0.72 : 1);
    const end = start + seconds * (index % 2 ? 0.8 : 1);
    motion.move(bone, [
      [start, 14, 0, "out"],
      [end, far, 0],
    ]);
    motion.size(bone, [
      [0, 0, 0],
      [start, 0.5, 0.5, "out"],
      [start + 0.08, 1.1, 1.1, "in"],
      [end, 0, 0],
    ]);
  }
}

function around(rig: Rig, name: string, count: number, draw: (index: number, bone: Bone) => void): Bone[] {
  return Array.from({ length: count }, (_, index) => {
    const way = rig.bone(`${name} way ${index}`, rig.root, { rotation: (index * 360) / count + 18 });
    const bone = rig.bone(`${name} ${index}`, way);
    draw(index, bone);
    return bone;
  });
}

/** A piece stands up as something more; `top`: it can rise no further. */
function rise(top: boolean) {
  const rig = new Rig();
  const burst = rig.bone("burst");
  const parts = [rig.part("flash", burst, flash, { density: 0.5, blend: "additive" })];
  if (top) parts.push(rig.part("beams", burst, beams(420, 10, 13, colors.honey, 0.9), { density: 0.4 }));
  const circle = rig.bone("circle");
  const circlePart = rig.part("ring", circle, ring, { density: 0.5 });
  const big = star(34);
  const small = star(24, colors.berry);
  const stars = around(rig, "star", top ? 8 : 6, (index, bone) => {
    rig.part(`star ${index}`, bone, index % 2 ? small : big);
  });
  const seconds = top ? 0.8 : 0.5;
  const name = top ? "top" : "rise";
  rig.animation(name, seconds, (motion) => {
    motion.size(burst, [
      [0, 0.25, 0.25, "out"],
      [0.1, 0.72, 0.72],
      [seconds * 0.9, top ? 0.9 : 0.5, top ? 0.9 : 0.5],
    ]);
    for (const part of parts)
      motion.fade(part, [
        [0, 1],
        [0.07, 1, "out"],
        [seconds * 0.7, 0],
      ]);
    motion.size(circle, [
      [0, 0.2, 0.2, "out"],
      [0.32, 0.78, 0.78],
    ]);
    motion.fade(circlePart, [
      [0, 0],
      [0.05, 1],
      [0.16, 0.8],
      [0.32, 0],
    ]);
    fly(motion, stars, 0.08, top ? 105 : 74, seconds - 0.1);
  });
  return rig.build(`${name},-1,0,0`, "");
}

/** A piece is gone: a little dust. */
function leave() {
  const rig = new Rig();
  const puffs = around(rig, "puff", 7, (index, bone) => {
    rig.part(`puff ${index}`, bone, puff, { density: 0.5 });
  });
  rig.animation("leave", 0.45, (motion) => fly(motion, puffs, 0, 62, 0.42));
  return rig.build("leave,-1,0,0", "");
}

/** Nothing came of a move: some dust at a piece's feet. */
function dust() {
  const rig = new Rig();
  const puffs = [-1, 1].map((side) => {
    const bone = rig.bone(`puff ${side}`);
    return { side, bone, part: rig.part(`puff ${side}`, bone, puff, { density: 0.5 }) };
  });
  rig.animation("dust", 0.5, (motion) => {
    for (const { side, bone, part } of puffs) {
      motion.move(bone, [
        [0, side * 20, 38, "out"],
        [0.5, side * 42, 30],
      ]);
      motion.size(bone, [
        [0, 0.2, 0.2, "out"],
        [0.15, 0.4, 0.4],
        [0.5, 0.5, 0.5],
      ]);
      motion.fade(part, [
        [0, 0.9],
        [0.2, 0.8],
        [0.5, 0],
      ]);
    }
  });
  return rig.build("dust,-1,0,0", "");
}

/** A box shakes, jumps open and throws its light into the air. One skin for each of its sizes. */
function box() {
  const rig = new Rig();
  const shine = rig.bone("shine", rig.root, { y: -14 });
  const shineParts = [
    rig.part("glow", shine, light(190, [0, "#ffffff", 0.9], [0.4, "#fff3a0", 0.7], [1, colors.gold, 0]), {
      density: 0.5,
    }),
    rig.part("beams", shine, beams(300, 10, 13, "#ffd94a", 0.75), { density: 0.5 }),
  ];
  const body = rig.bone("body", rig.root, { y: 40 });
  const shut: ReturnType<Rig["part"]>[] = [];
  const open: ReturnType<Rig["part"]>[] = [];
  for (const [index, { scale, ...look }] of boxLooks.entries()) {
    const skin = String(index + 1);
    const size = (scale * 100) / 256;
    const at = { y: -44 * size, scaleX: size, scaleY: size, density: 1.5, skin };
    shut.push(rig.part(`shut ${skin}`, body, thing(chest(look)), at));
    open.push(rig.part(`open ${skin}`, body, thing(chest({ ...look, open: true })), at));
  }
  const glint = glitter(44);
  const glints = around(rig, "glint", 7, (index, bone) => {
    rig.part(`glint ${index}`, bone, glint);
  });
  const opens = 0.5;
  rig.animation("open", 0.9, (motion) => {
    motion.turn(body, [
      [0, 0],
      [0.06, -7],
      [0.13, 8],
      [0.2, -9],
      [0.27, 10],
      [0.34, -9],
      [0.41, 7],
      [0.46, 0],
    ]);
    motion.size(body, [
      [0, 1, 1],
      [0.4, 1.02, 0.98, "out"],
      [opens - 0.03, 1.16, 0.74, "out"],
      [opens + 0.1, 0.94, 1.22, "soft"],
      [opens + 0.24, 1.06, 0.96, "soft"],
      [0.9, 1, 1],
    ]);
    for (const part of shut)
      motion.show(part, [
        [0, true],
        [opens, false],
      ]);
    for (const part of open)
      motion.show(part, [
        [0, false],
        [opens, true],
      ]);
    motion.size(shine, [
      [0, 0.2, 0.2],
      [opens, 0.2, 0.2, "out"],
      [opens + 0.2, 1.1, 1.1],
      [0.9, 1, 1],
    ]);
    for (const part of shineParts)
      motion.fade(part, [
        [0, 0],
        [opens, 0],
        [opens + 0.07, 1],
        [0.9, 0.8],
      ]);
    fly(motion, glints, opens, 120, 0.38);
  });
  return rig.build("open,-1,0,0");
}

export default {
  "resources/animation/board/rise.skel": rise(false),
  "resources/animation/board/top.skel": rise(true),
  "resources/animation/board/leave.skel": leave(),
  "resources/animation/board/dust.skel": dust(),
  "resources/animation/board/box.skel": box(),
} satisfies SkeletonMap;
