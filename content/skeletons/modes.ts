/*
 * Builds the lights of the challenge modes: a door with three layers, a line with a running glint,
 * and a turning light in three colours. The door keeps its layers in one skeleton with an
 * animation for each, and an animation hides the parts of the other two. The podium uses skins
 * instead: one animation turns a bone that carries the parts of all three colours.
 */
import { type Bone, type Motion, type Part, Rig, type SkeletonMap } from "../../tools/skeleton";
import { box, fill, picture } from "../art/draw/pen";
import { colors, glow, tones } from "../art/palette";
import { beams, glitter, light } from "./draw/light";

// Lights of the challenge modes: the door of the lost relic, the places of its team, and the podium of their rankings.

const spark = glitter(34);

/** A leaf that the wind takes through the ruins. */
const leaf = picture(
  30,
  22,
  fill("M2 12C6 0 20-2 28 6C24 20 10 24 2 12Z", tones("leaf").deep),
  fill("M4 11C8 3 19 1 25 7C20 16 10 19 4 11Z", colors.leaf),
);

/**
 * A single key at 0 sets the opacity for the whole animation. An empty list adds nothing.
 */
const hide = (motion: Motion, parts: readonly Part[]) => {
  for (const part of parts) motion.fade(part, [[0, 0]]);
};

/**
 * The leaf crosses 320 to the left in 3 seconds. It must be gone by second 6, where the turn ends
 * after one and a half rounds, since its angle jumps there; so a start may be 3 at most.
 */
function drift(motion: Motion, bone: Bone, part: Part, start: number, drop: number): void {
  motion.move(bone, [
    [0, 0, 0, "hold"],
    [start, 0, 0],
    [start + 3, -320, drop],
  ]);
  motion.turn(bone, [
    [0, 0],
    [6, 540],
  ]);
  motion.fade(part, [
    [0, 0, "hold"],
    [start, 0],
    [start + 0.4, 1],
    [start + 2.4, 1],
    [start + 3, 0],
  ]);
}

/** Behind the boss beams turn, in the door light swirls, and before him leaves fly. */
function door() {
  const rig = new Rig();
  const wheel = rig.bone("wheel");
  const back = [
    rig.part("halo", wheel, light(640, [0, "#d9b8ff", 0.8], [1, "#8f5fd0", 0]), { density: 0.3 }),
    rig.part("beams", wheel, beams(760, 10, 14, "#c79bff", 0.6), { density: 0.4, blend: "additive" }),
  ];
  const swirl = rig.bone("swirl");
  const inner = [0, 1, 2, 3, 4].map((index) => {
    // 1.257 is about a fifth of a full circle in radians, so five glints stand evenly on a ring of
    // radius 90. Glint 1 comes to about 28, 86.
    const angle = index * 1.257;
    const [x, y] = [90 * Math.cos(angle), 90 * Math.sin(angle)];
    return rig.part(`glint ${index}`, swirl, spark, { x, y, blend: "additive" });
  });
  const leaves = [0, 1, 2, 3].map((index) => {
    const bone = rig.bone(`leaf ${index}`, rig.root, { x: 180 - index * 24, y: -150 + index * 50 });
    return { bone, part: rig.part(`leaf ${index}`, bone, leaf) };
  });
  const blown = leaves.map(({ part }) => part);
  rig.animation("behind", 16, (motion) => {
    // Without this the glints and leaves would show at rest behind the boss, as they belong to the
    // same rig. A part added to one layer must also join the list that the other two hide.
    hide(motion, [...inner, ...blown]);
    // Half a turn is five tenths, so a figure that repeats ten times round meets itself at the
    // end.
    motion.turn(wheel, [
      [0, 0],
      [16, 180],
    ]);
  });
  rig.animation("door", 8, (motion) => {
    hide(motion, [...back, ...blown]);
    motion.turn(swirl, [
      [0, 0],
      [8, -360],
    ]);
    for (const [index, part] of inner.entries()) motion.shimmer(part, 0.3, 1, 4, index * 0.2);
  });
  rig.animation("before", 6, (motion) => {
    hide(motion, [...back, ...inner]);
    for (const [index, { bone, part }] of leaves.entries())
      drift(motion, bone, part, index * 0.9, 90 + index * 30);
  });
  return rig.build("behind,0,0,0", "", "door,0,0,0", "", "before,0,0,0", "");
}

/** A line of light along the places of the team, with a glint that runs on it. */
function team() {
  const rig = new Rig();
  const line = rig.part("line", rig.bone("line"), picture(520, 8, fill(box(0, 0, 520, 8, 4), glow)), {
    density: 0.5,
    alpha: 0.5,
  });
  const runner = rig.bone("runner");
  rig.part("runner", runner, light(90, [0, "#fff6c0", 0.9], [1, "#ffd76a", 0]), {
    scaleY: 0.4,
    blend: "additive",
  });
  rig.animation("run", 3, (motion) => {
    motion.shimmer(line, 0.25, 0.6);
    // The line reaches 260 to both sides and the glint turns back at 250, so its middle stays on
    // the line. It ends where it began.
    motion.move(runner, [
      [0, -250, 0, "soft"],
      [1.5, 250, 0, "soft"],
      [3, -250, 0],
    ]);
  });
  return rig.build("run,0,0,0");
}

/**
 * The keys become the names of the skins and part of the part names, so a new entry adds a skin
 * without other changes.
 */
const places = { gold: colors.gold, silver: "#dfe8ff", bronze: "#ffb07a" };

/** Light behind who stands on the podium, in the colour of his step. */
function podium() {
  const rig = new Rig();
  const wheel = rig.bone("wheel");
  for (const [skin, color] of Object.entries(places)) {
    // The art is white and the colour is given to the part, so the same drawing serves every step.
    rig.part(`halo ${skin}`, wheel, light(300, [0, "#ffffff", 0.75], [1, "#ffffff", 0]), {
      skin,
      color,
      density: 0.4,
    });
    rig.part(`beams ${skin}`, wheel, beams(330, 9, 15, "#ffffff", 0.7), {
      skin,
      color,
      density: 0.5,
      blend: "additive",
    });
  }
  // 160 degrees is four ninths of a turn, so a figure that repeats nine times round loops without
  // a jump.
  rig.animation("turn", 14, (motion) =>
    motion.turn(wheel, [
      [0, 0],
      [14, 160],
    ]),
  );
  return rig.build("turn,0,0,0");
}

export default {
  "resources/animation/modes/door.skel": door(),
  "resources/animation/modes/team.skel": team(),
  "resources/animation/modes/podium.skel": podium(),
} satisfies SkeletonMap;
