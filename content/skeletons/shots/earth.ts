/*
 * Describes the earth shots as acts and gathers them by key. An act's `draw` first puts bones and
 * parts on the stage, then returns a function that sets their keys on a motion. The quake gets
 * both halves from `open` and `scatter`, while the rolling acorn places its own bones. Shots that
 * fly pair a flight with a strike.
 */
import { axe } from "../../art/draw/gear";
import { all, at, picture, solid, stroke } from "../../art/draw/pen";
import { tones } from "../../art/palette";
import { open, puff, ring, scatter, strike } from "./bits";
import { swing } from "./blades";
import { type Act, effect } from "./stage";

/**
 * Drawn about 0, 0 on a grid of 44 and then scaled, outline included: a stone of 34 is drawn at
 * about 0.77.
 */
const stone = (size: number) =>
  picture(
    size,
    size,
    at(
      size / 2,
      size / 2,
      solid("M-16 6L-12-12L4-17L17-4L12 13L-6 16Z", "wood", { weight: 4, shade: 6, rim: 3 }),
      size / 44,
    ),
  );
/**
 * Five copies of one jagged line, turned by uneven steps so that the pattern doesn't look regular.
 */
const crack = picture(
  220,
  220,
  at(
    110,
    110,
    all(
      ...[12, 84, 160, 232, 300].map((turn) =>
        at(
          0,
          0,
          stroke("M0-20L8-44L-6-66L4-96", tones("wood").deep, 9, 0.8) +
            stroke("M0-20L8-44L-6-66L4-96", "#4a2a2e", 4),
          1,
          turn,
        ),
      ),
    ),
  ),
);

/** The ground jumps: cracks, a ring of dust, stones. */
const quake: Act = {
  seconds: 0.55,
  draw(stage) {
    const floor = open(stage, crack, 0.55, 1.25, 0.5);
    const circle = open(stage, ring(200, "#e0b98a", 12), 0.4, 1.5, 0.4);
    const dust = scatter(stage, {
      art: puff("#e0c39a", 64),
      count: 8,
      from: 60,
      to: 140,
      seconds: 0.55,
      turn: 50,
      size: 1.1,
    });
    // `fall` is added along each stone's own way, so -18 takes it 18 further out: the first ends
    // at 110 * 0.78 + 18 = 103.8.
    const stones = scatter(stage, {
      art: [stone(34), stone(24)],
      count: 6,
      from: 30,
      to: 110,
      seconds: 0.45,
      turn: 150,
      fall: -18,
    });
    // None of these may outlast the act's 0.55 seconds; the dust uses all of it.
    return (motion) => {
      floor(motion);
      circle(motion);
      dust(motion);
      stones(motion);
    };
  },
};

const acorn = picture(
  90,
  100,
  at(
    45,
    52,
    all(
      solid("M-27-8C-27 22-10 40 0 45C10 40 27 22 27-8Z", "wood", { weight: 5, shade: 9, rim: 5 }),
      solid("M-33-6C-33-30-12-36 0-36S33-30 33-6C18 2-18 2-33-6Z", "#8a5a3a", {
        weight: 5,
        shade: 6,
        rim: 4,
      }),
      stroke("M0-36V-46", "#5c3148", 8),
      stroke("M-18-12L-10-26M0-10V-26M18-12L10-26", "#6d4530", 4),
    ),
  ),
);

/** The acorn rolls, and throws up dust behind it. */
const rolling: Act = {
  seconds: 0.42,
  draw(stage) {
    const dust = [0, 1, 2].map((index) => {
      // Shots point up, so a greater y is further behind: the puffs lie at 52, 72 and 92.
      const bone = stage.bone(`dust ${index}`, stage.root, { x: (index - 1) * 16, y: 52 + index * 20 });
      return { bone, part: stage.part("dust", bone, puff("#e0c39a", 56)) };
    });
    const bone = stage.bone("acorn");
    stage.part("acorn", bone, acorn);
    return (motion) => {
      // A full turn ends in the pose it started from, so the flight can repeat without a jerk.
      motion.turn(bone, [
        [0, 0],
        [0.42, 360],
      ]);
      // Phases of 0, 1/3 and 2/3 keep the puffs from swelling together. Within this callback `at`
      // is a bone, not the pen's helper.
      dust.forEach(({ bone: at, part }, index) => {
        motion.breathe(at, 0.25, 0.25, 2, index / 3);
        motion.shimmer(part, 0.25, 0.8, 2, index / 3);
      });
    };
  },
};

/**
 * `swing` already returns a finished effect, so it isn't wrapped again. The strike of 15 takes its
 * five pieces by turns from the list: three stones and two puffs.
 */
export const earth = {
  13: effect(quake),
  14: swing(axe(), 120, 250, "wood", 1.25),
  114: swing(axe(), 200, 350, "wood", 1.3),
  15: effect(rolling, strike("#e0b98a", [stone(26), puff("#e0c39a", 34)], 1.3)),
};
