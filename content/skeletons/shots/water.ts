/*
 * Builds the water shots: a jet, a harpoon on a rope, a lump of sugar, and the snowfall of sugar
 * on its own. The first two share the splash as their second act, which works because draw makes
 * fresh bones for each stage it is given. Shots point up, so whatever trails behind has a larger
 * y.
 */
import { trident } from "../../art/draw/gear";
import { all, at, fill, oval, picture, solid, stroke } from "../../art/draw/pen";
import { colors, glow, ink } from "../../art/palette";
import { glitter } from "../draw/light";
import { drop, flare, open, ring, scatter, strike, thrown } from "./bits";
import { type Act, effect } from "./stage";

const big = drop("sky", 46);
const small = drop("sky", 28);

/** A fan of drops. */
const jet: Act = {
  seconds: 0.3,
  draw(stage) {
    // Across, down and size. The full drop leads at the top and the others shrink as they fall
    // behind, down to 0.55 at y 84.
    const places = [
      [0, 0, 1],
      [-24, 26, 0.8],
      [24, 30, 0.8],
      [-10, 60, 0.7],
      [12, 84, 0.55],
    ];
    const drops = places.map(([x, y, size], index) => {
      const bone = stage.bone(`drop ${index}`, stage.root, { x, y, scaleX: size, scaleY: size });
      stage.part("drop", bone, big);
      return bone;
    });
    return (motion) => {
      // The growing last argument shifts each drop against the one before, so the fan does not
      // wobble as one block.
      drops.forEach((bone, index) => {
        motion.float(bone, 5, 6, 1, index * 0.27);
        motion.breathe(bone, 0.08, 0.14, 1, index * 0.4);
      });
    };
  },
};

const harpoon = picture(80, 190, at(40, 130, trident(), 0.85, -8));
const rope = picture(26, 220, stroke("M13 0V220", ink, 9), stroke("M13 0V220", colors.oat, 4.5));
/** The harpoon trails the rope by which the captain pulls. */
const speared: Act = {
  seconds: 0.2,
  draw(stage) {
    // The rope hangs on the root and not on the harpoon's bone, so it stays straight while the
    // harpoon rocks.
    const line = stage.part("rope", stage.root, rope, { y: 150 });
    const bone = stage.bone("harpoon");
    stage.part("harpoon", bone, harpoon, { y: 20 });
    return (motion) => {
      motion.rock(bone, 2.5, 1);
      motion.fade(line, [[0, 0.9]]);
    };
  },
};

const sugar = picture(
  64,
  64,
  solid(oval(32, 32, 24), "#eafaff", { weight: 4, shade: 8, rim: 5 }),
  fill(oval(24, 26, 4) + oval(38, 40, 3) + oval(40, 24, 3), colors.sky, 0.6),
);
/**
 * One bar with a barb at both ends, turned by 0, 60 and 120 degrees, makes six arms. The wide blue
 * stroke under the thin bright one serves as its outline.
 */
const flake = picture(
  46,
  46,
  at(
    23,
    23,
    all(
      ...[0, 60, 120].map((turn) =>
        at(
          0,
          0,
          stroke("M0-18V18M-5-13L0-8L5-13M-5 13L0 8L5 13", colors.sky, 6.5) +
            stroke("M0-18V18M-5-13L0-8L5-13M-5 13L0 8L5 13", glow, 3),
          1,
          turn,
        ),
      ),
    ),
  ),
);

/** Sugar that comes down over an area and lies there for a moment. */
const snowfall: Act = {
  seconds: 0.75,
  draw(stage) {
    const ground = open(stage, flare(200, "#bfeaff", 0.7), 0.7, 1.6, 0.7);
    const circle = open(stage, ring(200, "#8fdcff", 8), 0.5, 1.6, 0.5);
    const flakes = Array.from({ length: 9 }, (_, index) => {
      // Turning 2.4 radians per flake and taking the fraction of index times 0.618 spreads the
      // flakes without visible rows, and alike on every build. Flake 0 lies 30 from the middle,
      // flake 1 about 101, flake 2 about 57; none reaches 145.
      const angle = index * 2.4;
      const reach = 30 + 115 * ((index * 0.618) % 1);
      const bone = stage.bone(`flake ${index}`, stage.root, {
        x: reach * Math.cos(angle),
        y: reach * Math.sin(angle),
      });
      return { bone, part: stage.part("flake", bone, flake), late: (index % 3) * 0.06 };
    });
    return (motion) => {
      ground(motion, 0.8);
      circle(motion);
      for (const { bone, part, late } of flakes) {
        // The flake's bone stands where it will lie, and the offset lifts it 110 above that before
        // it drops.
        motion.move(bone, [
          [late, 0, -110, "in"],
          [late + 0.26, 0, 0],
        ]);
        motion.turn(bone, [
          [0, -60],
          [0.75, 40],
        ]);
        // The latest flakes land at 0.12 + 0.26 = 0.38, so they too lie still before the common
        // fade from 0.5.
        motion.fade(part, [
          [late, 0],
          [late + 0.08, 1],
          [0.5, 1],
          [0.75, 0],
        ]);
      }
    };
  },
};

const splash: Act = {
  seconds: 0.32,
  draw(stage) {
    const circle = open(stage, ring(90, "sky", 7), 0.3, 1.1, 0.3);
    const drops = scatter(stage, { art: small, count: 6, from: 8, to: 62, seconds: 0.32, fall: 14 });
    return (motion) => {
      circle(motion);
      drops(motion);
    };
  },
};

export const water = {
  4: effect(jet, splash),
  5: effect(speared, splash),
  6: effect(thrown(sugar, "#bfeaff", { width: 44, length: 110, spin: 180 }), strike("#bfeaff", glitter(26))),
  607: effect(snowfall),
};
