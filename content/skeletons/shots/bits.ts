import type { Art } from "#layout";
import type { Motion } from "../../../tools/skeleton";
import { all, at, fill, oval, picture, solid, stroke } from "../../art/draw/pen";
import { type Color, glow, plain, tones } from "../../art/palette";
import { light } from "../draw/light";
import type { Act, Stage } from "./stage";

/** Small pieces that many shots scatter, and the ways in which they do. */

/** Soft light of one colour, bright in its middle. */
export const flare = (size: number, color: Color, strength = 0.9): Art =>
  light(size, [0, glow, strength], [0.35, tones(color).light, strength * 0.7], [1, plain(color), 0]);

/** A ball of smoke, dust or steam. */
export const puff = (color: Color, size = 60): Art =>
  picture(
    size,
    size,
    at(
      size / 2,
      size / 2,
      all(
        fill(
          "M-20 6C-30-6-18-20-8-16C-4-28 16-26 16-14C28-14 30 4 20 10C16 22-12 24-20 6Z",
          tones(color).light,
        ),
        fill("M-16 8C-8 14 10 14 19 8C14 20-10 20-16 8Z", tones(color).base, 0.6),
      ),
      size / 64,
    ),
  );

export const drop = (color: Color, size = 30): Art =>
  picture(
    size,
    size * 1.4,
    at(
      size / 2,
      size * 0.8,
      solid("M0-22C8-8 13-2 11 7C8 17-8 17-11 7C-13-2-8-8 0-22Z", color, { weight: 4, shade: 5, rim: 3 }),
      size / 30,
    ),
  );

export const leaf = (color: Color, size = 44): Art =>
  picture(
    size,
    size,
    at(
      size / 2,
      size / 2,
      all(
        solid("M0-19C13-10 13 8 0 19C-13 8-13-10 0-19Z", color, { weight: 3.5, shade: 5, rim: 3 }),
        stroke("M0-10V12", tones(color).deep, 2.5, 0.6),
      ),
      size / 44,
    ),
  );

/** A ring that opens; its line is thin so that what lies below stays to be seen. */
export const ring = (size: number, color: Color, width = 8): Art => {
  const shape = oval(size / 2, size / 2, size / 2 - width);
  return picture(
    size,
    size,
    stroke(shape, plain(color), width * 1.6, 0.45),
    stroke(shape, tones(color).shine, width * 0.6),
  );
};

/** A streak behind something fast: thin at its lower end. */
export const streak = (width: number, length: number, color: Color, strength = 0.8): Art =>
  picture(
    width,
    length,
    `<linearGradient id="s" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${tones(color).shine}" stop-opacity="${strength}"/><stop offset="0.4" stop-color="${plain(color)}" stop-opacity="${strength * 0.7}"/><stop offset="1" stop-color="${plain(color)}" stop-opacity="0"/></linearGradient>`,
    fill(
      `M${width / 2} ${length}C${width * 0.3} ${length * 0.6} 0 ${width} 0 ${width / 2}A${width / 2} ${width / 2} 0 0 1 ${width} ${width / 2}C${width} ${width} ${width * 0.7} ${length * 0.6} ${width / 2} ${length}Z`,
      "url(#s)",
    ),
  );

interface Scatter {
  art: Art | Art[];
  count: number;
  /** From the middle. */
  from?: number;
  to: number;
  seconds: number;
  /** Degrees that each turns by on its way. */
  turn?: number;
  /** Degrees of the fan, upwards; all around without one. */
  fan?: number;
  size?: number;
  /** Falls by so much meanwhile. */
  fall?: number;
}

/** Pieces that fly apart, slow down and shrink away. */
export function scatter(
  stage: Stage,
  { art, count, from = 0, to, seconds, turn = 0, fan = 360, size = 1, fall = 0 }: Scatter,
) {
  const pieces = Array.from({ length: count }, (_, index) => {
    const share = fan === 360 ? index / count : (index + 0.5) / count - 0.5;
    const way = stage.bone(`way ${stage.parts.length}`, stage.root, {
      rotation: share * fan + (fan === 360 ? 17 : 0),
    });
    const bone = stage.bone(`piece ${stage.parts.length}`, way);
    const one = Array.isArray(art) ? art[index % art.length] : art;
    const part = stage.part("piece", bone, one);
    // No two fly alike, and yet they do in every build.
    const reach = to * (0.78 + 0.22 * ((index * 0.618) % 1) * 2);
    return { bone, part, reach, side: index % 2 ? 1 : -1 };
  });
  return (motion: Motion, start = 0) => {
    for (const { bone, part, reach, side } of pieces) {
      motion.move(bone, [
        [start, 0, -from, "out"],
        [start + seconds, 0, -reach + fall],
      ]);
      if (turn)
        motion.turn(bone, [
          [start, 0],
          [start + seconds, side * turn],
        ]);
      motion.size(bone, [
        ...(start > 0 ? [[0, 0, 0, "hold"] as const] : []),
        [start, size * 0.4, size * 0.4, "out"],
        [start + seconds * 0.3, size, size, "soft"],
        [start + seconds, size * 0.15, size * 0.15],
      ]);
      motion.fade(part, [
        [start + seconds * 0.55, 1],
        [start + seconds, 0],
      ]);
    }
  };
}

/** Something opens around the middle and fades. */
export function open(stage: Stage, art: Art, from: number, to: number, seconds: number, additive = false) {
  const bone = stage.bone(`open ${stage.parts.length}`);
  const part = stage.part("open", bone, art, {
    blend: additive ? "additive" : undefined,
    density: art.width > 200 ? 0.5 : 1,
  });
  return (motion: Motion, strength = 1) => {
    motion.size(bone, [
      [0, from, from, "out"],
      [seconds, to, to],
    ]);
    motion.fade(part, [
      [0, strength],
      [seconds * 0.35, strength * 0.9],
      [seconds, 0],
    ]);
  };
}

/** What is left where a small shot struck: a flash, a ring and some pieces. */
export const strike = (color: Color, piece: Art | Art[], size = 1): Act => ({
  seconds: 0.28,
  draw(stage) {
    const flash = open(stage, flare(70, color), 0.5 * size, 1.25 * size, 0.16);
    const circle = open(stage, ring(80, color, 6), 0.3 * size, 1.05 * size, 0.26);
    const bits = scatter(stage, { art: piece, count: 5, from: 8, to: 52 * size, seconds: 0.28, turn: 120 });
    return (motion) => {
      flash(motion);
      circle(motion);
      bits(motion);
    };
  },
});

/** A thing that flies with its tip up, on a streak of its colour. */
export const thrown = (
  thing: Art,
  color: Color,
  { width = 26, length = 130, y = 0, spin = 0 } = {},
): Act => ({
  seconds: 0.48,
  draw(stage) {
    const tail = stage.part("tail", stage.root, streak(width, length, color, 0.85), {
      y: length / 2 - width / 2,
    });
    const bone = stage.bone("thing");
    stage.part("thing", bone, thing, { y });
    return (motion) => {
      if (spin)
        motion.turn(bone, [
          [0, 0],
          [0.48, spin],
        ]);
      else motion.rock(bone, 4, 2);
      motion.shimmer(tail, 0.65, 1, 4);
    };
  },
});

/** Something that bursts over an area, once. */
export const blast = (
  radius: number,
  color: Color,
  pieces: Art | Art[],
  { count = 8, turn = 90, seconds = 0.45 } = {},
): Act => ({
  seconds,
  draw(stage) {
    const flash = open(stage, flare(200, color, 0.8), radius / 400, radius / 110, seconds * 0.6);
    const circle = open(stage, ring(200, color, 9), radius / 500, radius / 96, seconds * 0.9);
    const bits = scatter(stage, {
      art: pieces,
      count,
      from: radius * 0.25,
      to: radius * 0.85,
      seconds,
      turn,
    });
    return (motion) => {
      flash(motion, 0.75);
      circle(motion);
      bits(motion);
    };
  },
});

/** Something that lies on the ground for a while: it spreads, lives, and goes. `wait` moves what lies there. */
export const lasting = (draw: (stage: Stage) => (motion: Motion) => void, seconds = 6): [Act, Act] => {
  const act = (length: number, ends: boolean): Act => ({
    seconds: length,
    draw(stage) {
      const before = stage.parts.length;
      const move = draw(stage);
      const parts = stage.parts.slice(before);
      return (motion) => {
        move(motion);
        for (const part of parts)
          if (ends)
            motion.fade(part, [
              [0, 1],
              [length, 0],
            ]);
        motion.size(
          stage.root,
          ends
            ? [
                [0, 1, 1, "in"],
                [length, 0.8, 0.8],
              ]
            : [
                [0, 0.2, 0.2, "spring"],
                [0.3, 1, 1],
              ],
        );
      };
    },
  });
  return [act(seconds, false), act(0.25, true)];
};

/** How far a link reaches as it is drawn. It shrinks with the way, so it is drawn for long ones. */
export const linkLength = 400;

/** One link of a chain, from its place upwards. */
export const link = (art: Art, color: Color): Act => ({
  seconds: 0.3,
  draw(stage) {
    const bone = stage.bone("link", stage.root, { y: -linkLength / 2 });
    const main = stage.part("link", bone, art);
    const end = stage.bone("end", stage.root, { y: -linkLength });
    const flash = stage.part("flash", end, flare(150, color));
    return (motion) => {
      motion.size(bone, [
        [0, 1.3, 1],
        [0.07, -1, 1, "hold"],
        [0.14, 0.9, 1, "hold"],
        [0.21, -0.6, 1],
        [0.3, 0.2, 1],
      ]);
      motion.fade(main, [
        [0.14, 1],
        [0.3, 0],
      ]);
      motion.size(end, [
        [0, 0.4, 0.4, "out"],
        [0.12, 1, 1],
        [0.3, 0.5, 0.5],
      ]);
      motion.fade(flash, [
        [0.06, 1],
        [0.3, 0],
      ]);
    };
  },
});
