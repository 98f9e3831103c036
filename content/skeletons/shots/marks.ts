import { all, at, box, fill, picture, stroke } from "../../art/draw/pen";
import { colors, glow, ink, tones } from "../../art/palette";
import { star } from "../draw/light";
import { drop, puff } from "./bits";
import { type Act, effect } from "./stage";

/** What a bug bears that has been marked: small and at its edge, so that the bug can be told. */

const Round = 1.6;

interface Piece {
  art: ReturnType<typeof picture>;
  places: readonly (readonly [x: number, y: number, size?: number])[];
  /** How far each floats. */
  x?: number;
  y?: number;
}

/** Pieces that float around their places, each in its own time. */
const floating = ({ art, places, x = 0, y = 0 }: Piece): Act => ({
  seconds: Round,
  draw(stage) {
    const pieces = places.map(([left, top, size = 1], index) => {
      const bone = stage.bone(`piece ${index}`, stage.root, { x: left, y: top, scaleX: size, scaleY: size });
      return { bone, part: stage.part("piece", bone, art) };
    });
    return (motion) => {
      pieces.forEach(({ bone, part }, index) => {
        const phase = index / pieces.length;
        motion.float(bone, x, y, 1, phase);
        motion.shimmer(part, 0.35, 1, 1, phase + 0.2);
      });
    };
  },
});

const crackLine = "M-20-16L-6-6L-12 6L4 10L0 24M-6-6L10-14M4 10L20 4";
const crack = picture(
  60,
  60,
  at(30, 28, all(stroke(crackLine, "#ffe9b0", 8, 0.9), stroke(crackLine, "#5a3020", 4))),
);

const ice = picture(
  104,
  104,
  fill(box(10, 10, 84, 84, 20), "#c8f1ff", 0.55),
  stroke(box(10, 10, 84, 84, 20), "#eefcff", 7),
  stroke(box(7, 7, 90, 90, 23), tones("sky").deep, 3),
  stroke("M26 44L44 26M30 60L60 30", glow, 6, 0.9),
);

/** The ice jumps into place and then only glints. */
const frozen: Act = {
  seconds: 1,
  draw(stage) {
    const block = stage.bone("ice");
    const part = stage.part("ice", block, ice);
    return (motion) => motion.shimmer(part, 0.85, 1, 1);
  },
};

/** Little stars that go round above the head. */
const dizzy: Act = {
  seconds: 0.9,
  draw(stage) {
    const stars = [0, 1, 2].map((index) => {
      const bone = stage.bone(`star ${index}`, stage.root, { y: -56 });
      stage.part("star", bone, star(30));
      return bone;
    });
    return (motion) =>
      stars.forEach((bone, index) => {
        // An ellipse seen from the side: to and fro, a quarter behind it up and down.
        const steps = Array.from({ length: 9 }, (_, step) => {
          const angle = 2 * Math.PI * (step / 8 + index / 3);
          return [(step * 0.9) / 8, 34 * Math.cos(angle), 9 * Math.sin(angle)] as const;
        });
        motion.move(bone, steps);
      });
  },
};

const chevron = (color: string) =>
  picture(40, 34, stroke("M6 24L20 10L34 24", ink, 12), stroke("M6 24L20 10L34 24", color, 6));

export const marks = {
  /** Spores, water, cracks: what others make use of. */
  mark_1: effect(
    floating({
      art: puff("#a9d65a", 34),
      places: [
        [-26, -14],
        [24, -22],
        [2, 22, 0.8],
      ],
      x: 4,
      y: 7,
    }),
  ),
  mark_2: effect(
    floating({
      art: drop("sky", 22),
      places: [
        [-24, 2],
        [22, -8],
        [4, 20, 0.8],
      ],
      y: 9,
    }),
  ),
  mark_3: effect(floating({ art: crack, places: [[4, 14, 0.9]] })),
  mark_4: effect(
    floating({
      art: puff("#7fb23a", 40),
      places: [
        [-26, -10],
        [24, -20],
        [0, 20],
      ],
      x: 5,
      y: 9,
    }),
  ),
  mark_5: effect(frozen),
  mark_6: effect(dizzy),
  /** On heroes: faster, stronger. */
  mark_10: effect(
    floating({
      art: chevron(colors.honey),
      places: [
        [-36, 4],
        [36, 4],
      ],
      y: 8,
    }),
  ),
  mark_11: effect(
    floating({
      art: chevron(colors.tomato),
      places: [
        [-36, 4],
        [36, 4],
      ],
      y: 8,
    }),
  ),
};
