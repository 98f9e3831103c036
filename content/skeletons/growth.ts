import type { Art } from "#layout";
import { type Bone, type Motion, type Part, Rig, type SkeletonMap } from "../../tools/skeleton";
import { box, fill, picture, stroke } from "../art/draw/pen";
import { colors, ink, qualityPaint } from "../art/palette";
import { beams, glitter, light } from "./draw/light";

// Lights around what grows: skills in their slots, toys, talents, commanders. They take the colour of a quality by
// their skin.

/** In the order of the colours of qualities. */
const skins = ["bai", "lv", "lan", "zi", "cheng", "hong"];

/** A part for each skin, all of the same white picture. */
const dyed = (
  rig: Rig,
  name: string,
  bone: Bone,
  art: Art,
  options: Parameters<Rig["part"]>[3] = {},
): Part[] =>
  skins.map((skin, index) =>
    rig.part(`${name} ${skin}`, bone, art, { ...options, skin, color: qualityPaint[index] }),
  );

const spark = glitter(36);
const soft = (size: number) => light(size, [0, "#ffffff", 0.95], [0.45, "#ffffff", 0.5], [1, "#ffffff", 0]);

/** A rounded line around something of that size. */
const ring = (size: number, weight: number) =>
  picture(
    size + 24,
    size + 24,
    stroke(box(12, 12, size, size, size / 5), "#ffffff", weight * 2, 0.5),
    stroke(box(12, 12, size, size, size / 5), "#ffffff", weight),
  );

/** Places on the edge of a square, spread as if by chance. */
const around = (count: number, reach: number) =>
  Array.from({ length: count }, (_, index) => {
    const turn = index * 2.4;
    return { x: reach * Math.cos(turn), y: reach * Math.sin(turn) };
  });

function twinkle(motion: Motion, bone: Bone, start: number, most = 1): void {
  motion.size(bone, [
    [0, 0, 0, "hold"],
    [start, 0, 0, "out"],
    [start + 0.25, most, most, "in"],
    [start + 0.7, 0, 0],
  ]);
  motion.move(bone, [
    [start, 0, 8, "out"],
    [start + 0.7, 0, -14],
  ]);
}

/** In front of a skill that goes into battle: glints, one after the other. */
function glints() {
  const rig = new Rig();
  const bones = around(5, 46).map((place, index) => {
    const bone = rig.bone(`glint ${index}`, rig.root, place);
    rig.part(`glint ${index}`, bone, spark, { blend: "additive" });
    return bone;
  });
  rig.animation("shine", 3, (motion) => {
    for (const [index, bone] of bones.entries()) twinkle(motion, bone, 0.1 + index * 0.44, 0.8);
  });
  return rig.build("shine,0,0,0");
}

/** Behind it: the light of its quality. */
function halo() {
  const rig = new Rig();
  const bone = rig.bone("halo");
  const parts = dyed(rig, "halo", bone, soft(190), { density: 0.5 });
  rig.animation("glow", 2.4, (motion) => {
    motion.breathe(bone, 0.05, 0.05);
    for (const part of parts) motion.shimmer(part, 0.55, 0.95);
  });
  return rig.build("glow,0,0,0");
}

/** A flash, a ring that opens, and sparks that fly off: something has just come or grown. */
class Burst {
  private readonly flash: Bone;
  private readonly white: Part;
  private readonly ring: Bone;
  private readonly rings: Part[];
  private readonly sparks: { bone: Bone; x: number; y: number }[];

  constructor(rig: Rig, size: number) {
    this.flash = rig.bone("flash");
    this.white = rig.part("flash", this.flash, soft(size * 1.9), { density: 0.5, blend: "additive" });
    this.ring = rig.bone("ring");
    this.rings = dyed(rig, "ring", this.ring, ring(size, 6));
    this.sparks = around(10, size * 0.9).map(({ x, y }, index) => {
      const bone = rig.bone(`spark ${index}`);
      rig.part(`spark ${index}`, bone, spark, { blend: "additive" });
      return { bone, x, y };
    });
  }

  hide(motion: Motion): void {
    for (const part of [this.white, ...this.rings]) motion.fade(part, [[0, 0]]);
    for (const { bone } of this.sparks) motion.size(bone, [[0, 0, 0]]);
  }

  play(motion: Motion): void {
    motion.size(this.flash, [
      [0, 0.4, 0.4, "out"],
      [0.35, 1.2, 1.2],
    ]);
    motion.fade(this.white, [
      [0, 1],
      [0.1, 0.9],
      [0.45, 0],
    ]);
    motion.size(this.ring, [
      [0, 0.85, 0.85, "out"],
      [0.45, 1.4, 1.4],
    ]);
    for (const part of this.rings)
      motion.fade(part, [
        [0, 1],
        [0.15, 1],
        [0.5, 0],
      ]);
    for (const [index, { bone, x, y }] of this.sparks.entries()) {
      const end = 0.5 + (index % 3) * 0.12;
      motion.move(bone, [
        [0, x * 0.3, y * 0.3, "out"],
        [end, x, y],
      ]);
      motion.size(bone, [
        [0, 1.3, 1.3, "in"],
        [end, 0, 0],
      ]);
    }
  }
}

const seconds = 0.8;

/** Twice in the list: cards ask for one or the other. */
function burst(size: number) {
  const rig = new Rig();
  const parts = new Burst(rig, size);
  rig.animation("burst", seconds, (motion) => parts.play(motion));
  return rig.build("burst,-1,0,0", "", "burst,-1,0,0", "");
}

/** Over the panel of a skill a light passes; behind it one flares up. */
function panel() {
  const rig = new Rig();
  const strip = rig.bone("strip");
  const lights = dyed(rig, "strip", strip, soft(300), { density: 0.4, scaleX: 2.2, scaleY: 0.8 });
  const bones = around(8, 60).map(({ x, y }, index) => {
    const bone = rig.bone(`spark ${index}`, rig.root, { x: x * 4, y });
    rig.part(`spark ${index}`, bone, spark, { blend: "additive" });
    return bone;
  });
  const hide = (motion: Motion) => {
    for (const part of lights) motion.fade(part, [[0, 0]]);
  };
  rig.animation("over", 1.2, (motion) => {
    hide(motion);
    for (const [index, bone] of bones.entries()) twinkle(motion, bone, index * 0.06, 1.2);
  });
  rig.animation("under", 0.7, (motion) => {
    for (const bone of bones) motion.size(bone, [[0, 0, 0]]);
    motion.size(strip, [
      [0, 0.5, 0.7, "out"],
      [0.5, 1.15, 1],
    ]);
    for (const part of lights)
      motion.fade(part, [
        [0, 0.9],
        [0.2, 0.9],
        [0.7, 0],
      ]);
  });
  return rig.build("over,-1,0,0", "", "under,-1,0,0", "");
}

const pointer = picture(
  64,
  64,
  fill("M32 60L6 30H20V6H44V30H58Z", ink),
  fill("M32 51L16 35H26V12H38V35H48Z", colors.honey),
);

/** A slot that waits for the skill: its edge glows, and an arrow hops above it. */
function offer() {
  const rig = new Rig();
  const edge = rig.part("edge", rig.bone("edge"), ring(112, 7), { color: "#ffe45c" });
  const arrow = rig.bone("arrow", rig.root, { y: -92 });
  rig.part("arrow", arrow, pointer);
  rig.animation("wait", 1, (motion) => {
    motion.shimmer(edge, 0.45, 1);
    motion.move(arrow, [
      [0, 0, 0, "soft"],
      [0.5, 0, 12, "soft"],
      [1, 0, 0],
    ]);
  });
  return rig.build("wait,0,0,0");
}

/** Around the toys of a skill: a burst for a new star, and otherwise a glint now and then. */
function star() {
  const rig = new Rig();
  const parts = new Burst(rig, 130);
  const bones = around(6, 70).map(({ x, y }, index) => {
    const bone = rig.bone(`glint ${index}`, rig.root, { x: x * 2.4, y });
    rig.part(`glint ${index}`, bone, spark, { blend: "additive" });
    return bone;
  });
  rig.animation("rise", seconds, (motion) => {
    parts.play(motion);
    for (const bone of bones) motion.size(bone, [[0, 0, 0]]);
  });
  rig.animation("idle", 4.2, (motion) => {
    parts.hide(motion);
    for (const [index, bone] of bones.entries()) twinkle(motion, bone, 0.1 + index * 0.6, 0.8);
  });
  return rig.build("rise,-1,0,0", "", "idle,0,0,0", "");
}

/** Behind a commander who has good news: beams that turn, and before them sparks. */
function glory() {
  const rig = new Rig();
  const back = rig.bone("back");
  const parts = [
    rig.part("halo", back, soft(620), { density: 0.3, color: "#fff0b0" }),
    rig.part("beams", back, beams(900, 12, 13, colors.honey, 0.85), { density: 0.4, blend: "additive" }),
  ];
  const bones = around(9, 210).map((place, index) => {
    const bone = rig.bone(`spark ${index}`, rig.root, place);
    rig.part(`spark ${index}`, bone, spark, { blend: "additive" });
    return bone;
  });
  rig.animation("beams", 12, (motion) => {
    motion.turn(back, [
      [0, 0],
      [12, 120],
    ]);
    for (const bone of bones) motion.size(bone, [[0, 0, 0]]);
  });
  rig.animation("sparks", 3.4, (motion) => {
    for (const part of parts) motion.fade(part, [[0, 0]]);
    for (const [index, bone] of bones.entries()) twinkle(motion, bone, 0.05 + index * 0.28, 1.5);
  });
  return rig.build("beams,0,0,0", "", "sparks,0,0,0", "");
}

const folder = "resources/animation/growth";

export default {
  [`${folder}/glints.skel`]: glints(),
  [`${folder}/halo.skel`]: halo(),
  [`${folder}/burst.skel`]: burst(104),
  [`${folder}/card.skel`]: burst(190),
  [`${folder}/panel.skel`]: panel(),
  [`${folder}/offer.skel`]: offer(),
  [`${folder}/star.skel`]: star(),
  [`${folder}/glory.skel`]: glory(),
} satisfies SkeletonMap;
