import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { all, fill, glint, oval, picture, stroke } from "../art/draw/pen";
import { colors, glow, ink, mix } from "../art/palette";
import { star } from "./draw/light";

/** A ball of dust with a soft shade. */
const cloud = (color: string) =>
  picture(
    60,
    60,
    fill(oval(30, 30, 28), mix(color, ink, 0.35)),
    fill(oval(30, 30, 24.5), mix(color, ink, 0.1)),
    fill(oval(28, 27, 21), color),
    glint(21, 18, 8, 5, -35, 0.8),
  );

const ring = picture(120, 120, stroke(oval(60, 60, 52), glow, 9));
const clod = picture(
  26,
  24,
  all(
    fill("M4 12L8 3L18 2L24 10L21 20L10 23Z", ink),
    fill("M7 12L10 6L17 5L20 11L18 17L11 19Z", colors.wood),
  ),
);

/** Balls that fly apart and melt away. */
function balls(rig: Rig, count: number, art: ReturnType<typeof cloud>, reach: number, flat = 1) {
  return Array.from({ length: count }, (_, index) => {
    const angle = (2 * Math.PI * (index + 0.3)) / count;
    const bone = rig.bone(`ball ${index}`);
    rig.part(`ball ${index}`, bone, art);
    const far = reach * (index % 2 ? 0.8 : 1);
    return { bone, x: Math.cos(angle) * far, y: Math.sin(angle) * far * flat, size: index % 2 ? 0.75 : 1 };
  });
}

/** A bug is off: a pop of dust, and the stars that it saw. */
function pop() {
  const rig = new Rig();
  const ringBone = rig.bone("ring");
  const ringPart = rig.part("ring", ringBone, ring);
  const puffs = balls(rig, 5, cloud("#fff6df"), 34);
  const yellow = star(30);
  const stars = [-100, -30, 35].map((degrees, index) => {
    const bone = rig.bone(`star ${index}`);
    rig.part(`star ${index}`, bone, yellow);
    return { bone, degrees };
  });
  rig.animation("pop", 0.5, (motion) => {
    motion.size(ringBone, [
      [0, 0.2, 0.2, "out"],
      [0.24, 1, 1],
    ]);
    motion.fade(ringPart, [
      [0, 0.9],
      [0.1, 0.7],
      [0.24, 0],
    ]);
    for (const { bone, x, y, size } of puffs) {
      motion.move(bone, [
        [0, x * 0.2, y * 0.2, "out"],
        [0.4, x, y - 10],
      ]);
      motion.size(bone, [
        [0, size * 0.5, size * 0.5, "out"],
        [0.1, size, size, "in"],
        [0.42, 0, 0],
      ]);
    }
    for (const { bone, degrees } of stars) {
      const angle = (degrees * Math.PI) / 180 - Math.PI / 2;
      motion.move(bone, [
        [0, 0, 0, "out"],
        [0.45, Math.cos(angle) * 62, Math.sin(angle) * 62],
      ]);
      motion.turn(bone, [
        [0, 0],
        [0.5, 140],
      ]);
      motion.size(bone, [
        [0, 0.3, 0.3, "out"],
        [0.14, 1.1, 1.1],
        [0.3, 0.9, 0.9, "in"],
        [0.5, 0, 0],
      ]);
    }
  });
  return rig.build("pop,-1,0,0", "");
}

/** A bug digs itself out: clods fly, dust settles. */
function dig() {
  const rig = new Rig();
  const dust = balls(rig, 4, cloud("#e9cf9f"), 42, 0.3);
  const clods = [-34, -12, 14, 36].map((x, index) => {
    const bone = rig.bone(`clod ${index}`);
    rig.part(`clod ${index}`, bone, clod);
    return { bone, x, height: index % 2 ? 46 : 62 };
  });
  const floor = 30;
  rig.animation("dig", 0.5, (motion) => {
    for (const { bone, x, y, size } of dust) {
      motion.move(bone, [
        [0, x * 0.3, floor, "out"],
        [0.45, x, floor + y],
      ]);
      motion.size(bone, [
        [0, 0.2, 0.2, "out"],
        [0.14, size * 0.8, size * 0.8, "in"],
        [0.5, 0, 0],
      ]);
    }
    for (const { bone, x, height } of clods) {
      motion.move(bone, [
        [0, x * 0.2, floor, "out"],
        [0.2, x * 0.8, floor - height, "in"],
        [0.44, x * 1.3, floor + 6],
      ]);
      motion.turn(bone, [
        [0, 0],
        [0.44, x * 5],
      ]);
      motion.size(bone, [
        [0, 0.5, 0.5],
        [0.1, 1, 1],
        [0.4, 0.9, 0.9],
        [0.5, 0, 0],
      ]);
    }
  });
  return rig.build("dig,-1,0,0", "");
}

/** A soap bubble that nobody can burst; it fits an ant. */
function bubble() {
  const rig = new Rig();
  const skin = picture(
    120,
    120,
    '<radialGradient id="soap"><stop offset="0.6" stop-color="#bfe9ff" stop-opacity="0.1"/><stop offset="0.9" stop-color="#9fd8ff" stop-opacity="0.45"/><stop offset="1" stop-color="#ffd3f0" stop-opacity="0.8"/></radialGradient>',
    fill(oval(60, 60, 56), "url(#soap)"),
    stroke(oval(60, 60, 55), glow, 4, 0.9),
    stroke("M24 50A38 38 0 0 1 50 24", glow, 8, 0.95),
    fill(oval(92, 88, 6, 4), glow, 0.8),
  );
  const bone = rig.bone("bubble");
  rig.part("bubble", bone, skin);
  rig.animation("bubble", 1.2, (motion) => {
    motion.breathe(bone, 0.05, -0.05, 2);
    motion.rock(bone, 8, 1);
  });
  return rig.build("bubble,0,0,0");
}

export default {
  "resources/animation/monster/effect/pop.skel": pop(),
  "resources/animation/monster/effect/dig.skel": dig(),
  "resources/animation/monster/effect/bubble.skel": bubble(),
} satisfies SkeletonMap;
