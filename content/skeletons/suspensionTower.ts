/*
 * Builds two separate skeletons, a torch fire and a hanging sign, each on a rig of its own. The
 * fire has one animation that moves three nested flames. The sign has a short fall and a slow
 * swing, and both move the hook, from which the ropes and the board hang.
 */
import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { all, box, fill, glint, picture, solid, stroke } from "../art/draw/pen";
import { colors, glow, ink, tones } from "../art/palette";
import { light } from "./draw/light";

/**
 * The tip lies at -size and the belly hangs slightly below 0. Since every number is a multiple of
 * size, the three flames have the same outline at different scales.
 */
const flameShape = (size: number) =>
  `M0 ${-size}C${size * 0.2} ${-size * 0.62} ${size * 0.52} ${-size * 0.5} ${size * 0.46} ${-size * 0.08}C${size * 0.42} ${size * 0.24} ${-size * 0.42} ${size * 0.24} ${-size * 0.46} ${-size * 0.08}C${-size * 0.48} ${-size * 0.34} ${-size * 0.2} ${-size * 0.5} 0 ${-size}Z`;

const flame = (size: number, color: string, line = 0) =>
  picture(
    size * 1.4,
    size * 1.6,
    `<g transform="translate(${size * 0.7} ${size * 1.2})">${all(
      line > 0 && stroke(flameShape(size), ink, line),
      fill(flameShape(size), color),
    )}</g>`,
  );

/** The fire of a torch: three flames that never sway alike. */
function fire() {
  const rig = new Rig();
  const shine = rig.part("shine", rig.bone("shine"), light(150, [0, "#ffd76a", 0.55], [1, "#ffb52e", 0]), {
    density: 0.5,
  });
  // Name, art and phase. Only the outer flame has an outline, and the phases of 0, 0.4 and 0.8
  // keep the flames out of step.
  const flames = (
    [
      ["outer", flame(42, "#ff8a2e", 8), 0],
      ["middle", flame(28, colors.gold), 0.4],
      ["inner", flame(14, glow), 0.8],
    ] as const
  ).map(([name, art, phase]) => {
    const bone = rig.bone(name);
    rig.part(name, bone, art, { y: 14 });
    return { bone, phase };
  });
  rig.animation("burn", 2.4, (motion) => {
    motion.shimmer(shine, 0.7, 1, 5);
    for (const { bone, phase } of flames) {
      motion.breathe(bone, 0.06, 0.13, 4, phase);
      motion.rock(bone, 5, 3, phase);
    }
  });
  return rig.build("burn,0,0,0");
}

const plank = picture(
  340,
  104,
  solid(box(5, 8, 330, 88, 24), "wood", {
    weight: 7,
    shade: 12,
    rim: 7,
    pattern: stroke("M10 38H330M10 68H330M90 8V38M240 38V68M140 68V100", tones("wood").deep, 4, 0.35),
  }),
  ...[30, 310].map((x) => all(fill(box(x - 8, 22, 16, 16, 8), ink), glint(x - 2, 28, 4, 3))),
);

const rope = picture(16, 90, stroke("M8 0V90", ink, 12), stroke("M8 0V90", colors.husk, 6));

/** The sign with the tower's name swings on two ropes; what is written on it follows the bone "ban4". */
function sign() {
  const rig = new Rig();
  // The hook is 100 above the middle and the board 100 below the hook, so the board rests at the
  // middle but turns about a point above it, like a pendulum.
  const hook = rig.bone("hook", rig.root, { y: -100 });
  for (const side of [-1, 1]) rig.part(`rope ${side}`, hook, rope, { x: side * 116, y: 26 });
  // Keep this name, because the writing is attached by it.
  const board = rig.bone("ban4", hook, { y: 100 });
  rig.part("plank", board, plank);
  rig.animation("fall", 0.7, (motion) => {
    // The sign drops from 160 above, sinks 14 too far, springs back 6 and comes to rest at 0, the
    // place from which the swing takes over.
    motion.move(hook, [
      [0, 0, -160, "in"],
      [0.3, 0, 14, "soft"],
      [0.48, 0, -6, "soft"],
      [0.7, 0, 0],
    ]);
  });
  rig.animation("swing", 5, (motion) => motion.rock(hook, 1.2, 1));
  return rig.build("fall,-1,0,0", "swing,0,0,0");
}

export default {
  "resources/animation/tower/fire.skel": fire(),
  "resources/animation/tower/sign.skel": sign(),
} satisfies SkeletonMap;
