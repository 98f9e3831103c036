/*
 * Builds three effects of light for item icons: a flash on a new item, a ring that opens once, and
 * a loop round a slot. The flash and the loop share the corner sparks: one helper makes their
 * bones, and twinkle writes their keys with a start of the caller's choice. The flash has two
 * animations on one rig, so each of them also sets what the other has changed.
 */
import { type Bone, type Motion, Rig, type SkeletonMap } from "../../tools/skeleton";
import { box, fill, picture, stroke } from "../art/draw/pen";
import { colors, glow, sideward } from "../art/palette";
import { glitter, light } from "./draw/light";
import { roundedBox } from "./draw/outline";

/** The lit face of an item's tile, about the middle of the icon. */
const face = roundedBox(110, 104, 19, -3);

/**
 * The skew carries the foot of the band about 42 to the left over its height of 130; the shift by
 * 34 to the right makes room for that lean.
 */
const band = picture(
  96,
  130,
  sideward("band", [glow, 0, 0], [glow, 0.5, 0.75], [glow, 1, 0]),
  `<g transform="translate(34 0) skewX(-18)">${fill("M0 0H60V130H0Z", "url(#band)")}</g>`,
);
const spark = glitter(40);

/** Sparks at the corners of a tile. */
const sparks = (rig: Rig) =>
  [
    [44, -42],
    [-46, 34],
    [40, 40],
  ].map(([x, y], index) => {
    const bone = rig.bone(`spark ${index}`, rig.root, { x, y });
    rig.part(`spark ${index}`, bone, spark);
    return bone;
  });

/**
 * The spark peaks 0.2 after the start and is gone at 0.55. The start must come after 0, where the
 * first key lies, and leave 0.55 before the animation ends.
 */
function twinkle(motion: Motion, bone: Bone, start: number): void {
  motion.size(bone, [
    [0, 0, 0],
    [start, 0, 0, "out"],
    [start + 0.2, 1, 1, "in"],
    [start + 0.55, 0, 0],
  ]);
}

/** A new thing lights up, and from then on light passes over it now and then. */
function flash() {
  const rig = new Rig();
  const tile = rig.bone("tile");
  const passing = rig.bone("passing", tile);
  // Assigned inside the callback below, which the type checker can't follow, hence the mark. The
  // callback has to run before the animations use the part.
  let white!: ReturnType<Rig["part"]>;
  rig.within("face", tile, face, () => {
    white = rig.part("white", tile, picture(120, 120, fill(box(0, 0, 120, 120, 0), glow)));
    rig.part("band", passing, band);
  });
  const bones = sparks(rig);

  rig.animation("open", 0.4, (motion) => {
    motion.fade(white, [
      [0, 0.95],
      [0.12, 0.8],
      [0.4, 0],
    ]);
    // One key parks the band left of the face, and the sparks are kept at size 0, so that only the
    // white shows here.
    motion.move(passing, [[0, -130, 0]]);
    for (const bone of bones) motion.size(bone, [[0, 0, 0]]);
  });
  rig.animation("shine", 3.2, (motion) => {
    motion.fade(white, [[0, 0]]);
    // At -130 and at 130 the band, 96 wide, lies wholly beside the face, so its start and end are
    // out of sight.
    motion.move(passing, [
      [0, -130, 0],
      [0.5, -130, 0, "soft"],
      [1.1, 130, 0],
    ]);
    for (const [index, bone] of bones.entries()) twinkle(motion, bone, 0.9 + index * 0.45);
  });
  return rig.build("open,-1,0,0", "shine,0,0,0");
}

/** A ring of light that opens around a thing and fades. */
function circle() {
  const rig = new Rig();
  const glowBone = rig.bone("glow");
  const glowPart = rig.part(
    "glow",
    glowBone,
    light(190, [0, "#fff6c0", 0.9], [0.45, colors.gold, 0.5], [1, colors.honey, 0]),
    { density: 0.5 },
  );
  const ringBone = rig.bone("ring");
  // 8 on every side of the outline holds the outer half of the 12 wide stroke, which is 6, with 2
  // to spare.
  const outline = box(8, 8, 124, 120, 26);
  const ringPart = rig.part(
    "ring",
    ringBone,
    picture(140, 136, stroke(outline, colors.gold, 12, 0.7), stroke(outline, glow, 6)),
  );
  rig.animation("open", 0.5, (motion) => {
    motion.size(glowBone, [
      [0, 0.5, 0.5, "out"],
      [0.4, 1.05, 1.05],
    ]);
    motion.fade(glowPart, [
      [0, 0.9],
      [0.15, 0.8],
      [0.5, 0],
    ]);
    motion.size(ringBone, [
      [0, 0.9, 0.9, "out"],
      [0.45, 1.25, 1.25],
    ]);
    motion.fade(ringPart, [
      [0, 1],
      [0.15, 0.9],
      [0.45, 0],
    ]);
  });
  return rig.build("open,-1,0,0", "");
}

/** A worn piece that could be better: light goes round its slot. */
function loop() {
  const rig = new Rig();
  const outline = box(6, 6, 116, 116, 22);
  const ring = rig.part("ring", rig.bone("ring"), picture(128, 128, stroke(outline, glow, 5)));
  const bones = sparks(rig);
  rig.animation("loop", 2.4, (motion) => {
    motion.shimmer(ring, 0.15, 0.85, 2);
    // The starts are 0.2, 0.9 and 1.6, so one spark is gone before the next begins, and the last
    // ends at 2.15 of 2.4.
    for (const [index, bone] of bones.entries()) twinkle(motion, bone, 0.2 + index * 0.7);
  });
  return rig.build("loop,0,0,0");
}

export default {
  "resources/animation/item/flash.skel": flash(),
  "resources/animation/item/circle.skel": circle(),
  "resources/animation/item/loop.skel": loop(),
} satisfies SkeletonMap;
