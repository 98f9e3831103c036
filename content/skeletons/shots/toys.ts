/*
 * Builds the effects that cover the whole field, each a single act handed to effect or made by
 * blast. Waves and gusts share sweep, which moves a wide front up the screen; the magnet, the
 * blocks and the kaleidoscope have acts of their own. An act first creates its bones and parts on
 * the stage, then returns the function that writes their keys, so the two halves share the bones
 * through the closure.
 */
import type { Art } from "#layout";
import { all, at, box, fill, picture, solid, stroke } from "../../art/draw/pen";
import { colors, glow, tones } from "../../art/palette";
import { beams, star } from "../draw/light";
import { blast, drop, flare, open, puff, ring, scatter } from "./bits";
import { type Act, effect } from "./stage";

/** What the toys do to the whole field. They are seen from the board's middle, and reach over the screen. */

const half = 560;

/** Something as wide as the screen that runs up it, with pieces before it. */
const sweep = (art: Art, pieces: Art[], seconds: number): Act => ({
  seconds,
  draw(stage) {
    // The front starts 640 below the middle. Everything in the sweep hangs on this bone, so one
    // movement carries it all.
    const front = stage.bone("front", stage.root, { y: 640 });
    // Three copies side by side, overlapping by one so that no seam shows. With art 380 wide they
    // stand at -379, 0 and 379 and cover 1138, a little more than the 1120 of twice half.
    const parts = [0, 1, 2].map((index) =>
      stage.part("front", front, art, { x: (index - 1) * (art.width - 1), density: 0.6 }),
    );
    // Nine pieces spread evenly over the width, each in the middle of its ninth: the first at
    // about -498, the fifth at 0, the last at about 498. At y -110 they run ahead of the front,
    // and the remainder deals the given art out in turn.
    const loose = Array.from({ length: 9 }, (_, index) => {
      const bone = stage.bone(`loose ${index}`, front, { x: ((index + 0.5) / 9 - 0.5) * 2 * half, y: -110 });
      stage.part("loose", bone, pieces[index % pieces.length]);
      return bone;
    });
    return (motion) => {
      // Offsets count from the bone's own place, so the front travels from 640 to -1110.
      motion.move(front, [
        [0, 0, 0, "soft"],
        [seconds, 0, -1750],
      ]);
      loose.forEach((bone, index) => {
        motion.float(bone, 14, 46, 2, index * 0.29);
        motion.rock(bone, 24, 2, index * 0.4);
      });
      // The third key lies 0.15 before the end and must come after the one at 0.08, so a sweep has
      // to last longer than 0.23 seconds.
      for (const part of parts)
        motion.fade(part, [
          [0, 0],
          [0.08, 0.9],
          [seconds - 0.15, 0.85],
          [seconds, 0],
        ]);
    };
  },
});

/**
 * The line begins and ends at height 70, so copies set side by side join without a step. It is
 * left open so that the bright stroke follows the top alone; water closes it into a shape that can
 * be filled.
 */
const crest =
  "M0 70C30 20 70 10 100 40C90 54 92 66 104 74C130 20 176 6 210 40C200 54 202 66 214 74C240 24 280 10 310 40C300 54 304 66 316 74C340 24 372 30 380 70";
const water = `${crest}V256H0Z`;
const wave = picture(
  380,
  260,
  at(
    0,
    4,
    all(
      fill(water, colors.sky, 0.85),
      at(0, 34, fill(`${crest}V222H0Z`, tones("sky").dark, 0.45)),
      stroke(crest, glow, 7, 0.9),
    ),
  ),
);

const gust = picture(
  380,
  260,
  ...[20, 90, 150, 230, 300, 350].map((x, index) =>
    stroke(
      `M${x} ${250 - (index % 3) * 30}C${x - 14} 190 ${x + 18} 130 ${x} ${60 - (index % 2) * 40}`,
      glow,
      9,
      0.75,
    ),
  ),
);
const blade = picture(
  44,
  44,
  solid("M22 4C36 14 36 30 22 40C8 30 8 14 22 4Z", "leaf", { weight: 4, shade: 5, rim: 3 }),
);

/** Rings close in on the middle, and stars spring up. */
const magnet: Act = {
  seconds: 0.7,
  draw(stage) {
    // The rings start 0.12 apart and take 0.4 each, so the last is gone at 0.64, within the act's
    // 0.7.
    const rings = [0, 1, 2].map((index) => {
      const bone = stage.bone(`ring ${index}`);
      return {
        bone,
        part: stage.part("ring", bone, ring(300, "grape", 12), { density: 0.6 }),
        late: index * 0.12,
      };
    });
    const stars = scatter(stage, { art: star(56), count: 8, from: 60, to: 420, seconds: 0.7, turn: 200 });
    return (motion) => {
      stars(motion);
      for (const { bone, part, late } of rings) {
        motion.size(bone, [
          [late, 4, 4, "in"],
          [late + 0.4, 0.4, 0.4],
        ]);
        motion.fade(part, [
          [late, 0],
          [late + 0.1, 0.9],
          [late + 0.4, 0],
        ]);
      }
    };
  },
};

const brick = (color: "tomato" | "honey" | "sky" | "leaf") =>
  picture(
    120,
    80,
    solid(box(6, 18, 108, 56, 8), color, { weight: 5, shade: 8, rim: 5 }),
    ...[30, 60, 90].map((x) => solid(box(x - 10, 6, 20, 16, 4), color, { weight: 4, shade: 3, rim: 2 })),
  );

/** Blocks fall into a row before the wall. */
const blocks: Act = {
  seconds: 1,
  draw(stage) {
    const row = (["tomato", "honey", "sky", "leaf", "tomato", "honey", "sky"] as const).map(
      (color, index) => {
        const bone = stage.bone(`block ${index}`, stage.root, { x: (index - 3) * 106, y: 372 });
        // Multiplying by 3 and taking the remainder of 7 gives the delays 0, 3, 6, 2, 5, 1, 4
        // times 0.05, so the blocks land out of order and no two together. This works for seven
        // blocks; another count needs another remainder.
        return { bone, part: stage.part("block", bone, brick(color)), late: 0.05 * ((index * 3) % 7) };
      },
    );
    return (motion) => {
      for (const { bone, part, late } of row) {
        motion.move(bone, [
          [late, 0, -260, "in"],
          [late + 0.2, 0, 0],
        ]);
        // The squash begins at the very moment of landing. The last block lands at 0.5 and has
        // settled at 0.7, before the whole row fades from 0.8.
        motion.size(bone, [
          [late + 0.2, 1.15, 0.75, "spring"],
          [late + 0.4, 1, 1],
        ]);
        motion.fade(part, [
          [late, 0],
          [late + 0.06, 1],
          [0.8, 1],
          [1, 0],
        ]);
      }
    };
  },
};

/** Coloured light turns over everything. */
const kaleidoscope: Act = {
  seconds: 1,
  draw(stage) {
    const fans = (["berry", "honey", "sky"] as const).map((color, index) => {
      const bone = stage.bone(`fan ${index}`, stage.root, { rotation: index * 20 });
      const part = stage.part("fan", bone, beams(600, 6, 22, colors[color], 0.8), { density: 0.35 });
      // Neighbouring fans turn opposite ways, 70, -70 and 70 degrees, so their colors keep
      // crossing.
      return { bone, part, way: index % 2 ? -70 : 70 };
    });
    const flash = open(stage, flare(220, "honey"), 0.5, 2.6, 0.5);
    return (motion) => {
      flash(motion, 0.8);
      for (const { bone, part, way } of fans) {
        motion.size(bone, [
          [0, 0.3, 0.3, "out"],
          [0.4, 2.6, 2.6],
        ]);
        motion.turn(bone, [
          [0, 0],
          [1, way],
        ]);
        motion.fade(part, [
          [0, 0.7],
          [0.6, 0.6],
          [1, 0],
        ]);
      }
    };
  },
};

/** By the skill that they show. */
export const toys = {
  toy_14010: effect(
    blast(200, "tomato", [star(40), puff("#e8dbe4", 50)], { count: 12, turn: 200, seconds: 0.6 }),
  ),
  toy_14020: effect(sweep(wave, [drop("sky", 44), drop("#8fdcff", 34)], 0.95)),
  toy_14030: effect(sweep(gust, [blade, puff("#eef6ff", 60)], 0.75)),
  toy_14040: effect(magnet),
  toy_14050: effect(blocks),
  toy_14060: effect(kaleidoscope),
};
