import { type Bone, type Motion, Rig, type SkeletonMap } from "../../tools/skeleton";
import { colors, glow } from "../art/palette";
import { beams, glitter, light } from "./draw/light";

// Pieces of equipment that are joined: the others whirl into the one that stays, it jumps, and light breaks out.

/** When the last piece has arrived, in seconds. */
const joined = 0.95;

const halo = light(620, [0, "#fff6c0", 0.85], [0.35, colors.honey, 0.5], [1, colors.grape, 0]);
const flash = light(520, [0, "#ffffff", 1], [0.4, glow, 0.9], [1, colors.honey, 0]);
const fans = [beams(980, 12, 13, colors.honey, 0.7), beams(820, 9, 8, glow, 0.6)];
const spark = glitter(52);

/** Sparks that fly from the middle to all sides. */
function sparks(rig: Rig, count: number): Bone[] {
  return Array.from({ length: count }, (_, index) => {
    const bone = rig.bone(`spark ${index}`);
    rig.part(`spark ${index}`, bone, spark);
    return bone;
  });
}

function burst(motion: Motion, bones: readonly Bone[], start: number, reach: number): void {
  for (const [index, bone] of bones.entries()) {
    const angle = (index * 2 * Math.PI) / bones.length + (index % 3) * 0.2;
    const far = reach * (0.7 + 0.3 * ((index * 7) % 4)) * 0.7;
    motion.move(bone, [
      [0, 0, 0, "hold"],
      [start, 0, 0, "out"],
      [start + 0.55, far * Math.cos(angle), far * Math.sin(angle)],
    ]);
    motion.size(bone, [
      [0, 0, 0, "hold"],
      [start, 1.3, 1.3, "in"],
      [start + 0.55, 0, 0],
    ]);
  }
}

/**
 * The light under the pieces. The one that stays goes along with two bones, whose names the window knows; it is shown
 * below the first.
 */
function forge() {
  const rig = new Rig();
  const light = rig.bone("light");
  const parts = [rig.part("halo", light, halo, { density: 0.3 })];
  const bones = fans.map((art, index) => {
    const bone = rig.bone(`fan ${index}`, light);
    parts.push(rig.part(`fan ${index}`, bone, art, { density: 0.3, blend: "additive" }));
    return bone;
  });
  const size = rig.bone("zong2");
  const place = rig.bone("hecheng_img_fangkua", rig.root, { x: -2, y: -115 });

  rig.animation("join", joined + 0.6, (motion) => {
    motion.size(light, [
      [0, 0.3, 0.3, "soft"],
      [joined - 0.1, 0.55, 0.55, "out"],
      [joined + 0.2, 1.15, 1.15, "soft"],
      [joined + 0.6, 1, 1],
    ]);
    for (const part of parts.slice(1))
      motion.fade(part, [
        [0, 0],
        [joined, 0],
        [joined + 0.2, 1],
      ]);
    motion.size(size, [
      [0, 1, 1, "soft"],
      [joined - 0.15, 1.1, 1.1, "in"],
      [joined, 0.8, 0.8, "out"],
      [joined + 0.2, 1.7, 1.7, "soft"],
      [joined + 0.5, 1.45, 1.45],
    ]);
    motion.move(place, [
      [0, 0, 0, "soft"],
      [joined, 0, 12, "out"],
      [joined + 0.2, 0, -26, "soft"],
      [joined + 0.5, 0, 0],
    ]);
    motion.turn(place, [
      ...Array.from({ length: 8 }, (_, index): [number, number] => [0.3 + index * 0.08, index % 2 ? 5 : -5]),
      [joined, 0],
    ]);
  });
  const seconds = 12;
  rig.animation("shine", seconds, (motion) => {
    motion.turn(bones[0], [
      [0, 0],
      [seconds, 150],
    ]);
    motion.turn(bones[1], [
      [0, 0],
      [seconds, -80],
    ]);
    motion.size(size, [[0, 1.45, 1.45]]);
    motion.float(place, 0, 5, 4);
  });
  return rig.build("join,-1,0,0", "shine,0,0,0");
}

/** On a piece that goes: it begins to glow. */
function gather() {
  const rig = new Rig();
  const bone = rig.bone("glow");
  const part = rig.part(
    "glow",
    bone,
    light(210, [0, "#ffffff", 0.9], [0.5, colors.honey, 0.5], [1, colors.honey, 0]),
    {
      blend: "additive",
    },
  );
  rig.animation("glow", joined, (motion) => {
    motion.fade(part, [
      [0, 0],
      [joined * 0.8, 0.9],
      [joined, 0],
    ]);
    motion.size(bone, [
      [0, 0.5, 0.5],
      [joined, 1.1, 1.1],
    ]);
  });
  return rig.build("glow,-1,0,0", "");
}

/** Over everything: the moment in which the pieces are one. */
function strike(rest: number) {
  const rig = new Rig();
  const bone = rig.bone("flash");
  const part = rig.part("flash", bone, flash, { density: 0.4 });
  const bones = sparks(rig, 14);
  rig.animation("strike", joined + rest, (motion) => {
    motion.size(bone, [
      [0, 0, 0, "hold"],
      [joined - 0.05, 0.3, 0.3, "out"],
      [joined + 0.15, 1.3, 1.3],
    ]);
    motion.fade(part, [
      [0, 0],
      [joined - 0.05, 1],
      [joined + 0.1, 1],
      [joined + 0.4, 0],
    ]);
    burst(motion, bones, joined, 330);
  });
  return rig.build("strike,-1,0,0", "");
}

export default {
  "resources/animation/equip/forge.skel": forge(),
  "resources/animation/equip/gather.skel": gather(),
  "resources/animation/equip/strike.skel": strike(0.6),
  "resources/animation/equip/strike_all.skel": strike(0.75),
} satisfies SkeletonMap;
