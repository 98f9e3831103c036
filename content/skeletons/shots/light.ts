/*
 * Makes the shots of light: a star with a trail, a song, a page of light and a piercing flash.
 * Each act builds its bones and parts in `draw` and hands back a function that sets their keys, so
 * whatever is to move must be kept in a variable between the two steps. Flying acts are paired
 * with a `strike` from `bits`; the song and the piercing flash stand alone.
 */
import { all, at, fill, oval, picture, stroke } from "../../art/draw/pen";
import { type Color, colors, glow, ink, tones } from "../../art/palette";
import { beams, glitter, star } from "../draw/light";
import { flare, open, ring, scatter, strike } from "./bits";
import { type Act, effect } from "./stage";

/**
 * One picture serves the star's trail, the piercing flash and the strikes, so a change of its size
 * shows in all of them.
 */
const twinkle = glitter(34);

/** The queen's star draws a golden trail. */
const shooting: Act = {
  seconds: 0.4,
  draw(stage) {
    // The glints lie by turns 9 to the left and right, 30 apart, and shrink with distance: 1,
    // 0.82, 0.64 and 0.46.
    const trail = [0, 1, 2, 3].map((index) => {
      const size = 1 - index * 0.18;
      const bone = stage.bone(`glint ${index}`, stage.root, {
        x: index % 2 ? 9 : -9,
        y: 38 + index * 30,
        scaleX: size,
        scaleY: size,
      });
      return { bone, part: stage.part("glint", bone, twinkle) };
    });
    const light = stage.part("light", stage.root, flare(110, "honey", 0.6));
    const bone = stage.bone("star");
    stage.part("star", bone, star(70));
    return (motion) => {
      // One whole turn in the act's 0.4 seconds, so the star ends as it began.
      motion.turn(bone, [
        [0, 0],
        [0.4, 360],
      ]);
      motion.shimmer(light, 0.7, 1, 2);
      trail.forEach(({ bone: at, part }, index) => {
        motion.breathe(at, 0.4, 0.4, 1, index / 4);
        motion.shimmer(part, 0.35, 1, 1, index / 4);
      });
    };
  },
};

/**
 * Each shape is drawn twice, first in wide ink and then narrower in colour. What stays visible of
 * the ink is the outline: 3.5 on each side of the stem, 4 around the head.
 */
const note = (color: Color) =>
  picture(
    56,
    64,
    at(
      26,
      32,
      all(
        stroke("M8 16V-20L24-14V0", ink, 12),
        fill(oval(0, 17, 13, 11), ink),
        stroke("M8 16V-20L24-14V0", tones(color).light, 5),
        fill(oval(0, 17, 9, 7), tones(color).light),
      ),
    ),
  );

/** A song: notes go round in a widening ring. */
const song: Act = {
  seconds: 0.6,
  draw(stage) {
    // Both rings grow by 2.2 in the same time. From a width of 200 they end at 504 and 480, one
    // just inside the other.
    const circles = [0.32, 0.2].map((from) => open(stage, ring(200, "honey", 6), from, from + 2.2, 0.6));
    const turning = stage.bone("turning");
    const notes = Array.from({ length: 7 }, (_, index) => {
      // Seven ways lie about 51.4 degrees apart. Each note is turned back by the angle of its way,
      // so that all stand upright at the start; the shared turn then tilts them together by up to
      // 55.
      const way = stage.bone(`way ${index}`, turning, { rotation: (index * 360) / 7 });
      const bone = stage.bone(`note ${index}`, way);
      return {
        bone,
        part: stage.part("note", bone, note(index % 2 ? "berry" : "honey"), { rotation: (-index * 360) / 7 }),
      };
    });
    return (motion) => {
      for (const circle of circles) circle(motion, 0.7);
      motion.turn(turning, [
        [0, 0, "out"],
        [0.6, 55],
      ]);
      for (const { bone, part } of notes) {
        // A note moves along its own way, so a negative y leads outwards whatever the angle. It is
        // already fading from 0.36 on, before it arrives at 0.58.
        motion.move(bone, [
          [0, 0, -50, "out"],
          [0.58, 0, -225],
        ]);
        motion.size(bone, [
          [0, 0.3, 0.3, "spring"],
          [0.2, 1.1, 1.1],
          [0.6, 0.8, 0.8],
        ]);
        motion.fade(part, [
          [0.36, 1],
          [0.6, 0],
        ]);
      }
    };
  },
};

/**
 * The gradient across makes the sides soft, and the mask lets the light fade towards the foot.
 * `strength` scales the opacity: 0.6 turns 0.95 in the middle into 0.57. The rounded corners take
 * 40 each, so the width must be at least 80.
 */
const beam = (width: number, strength: number) =>
  picture(
    width,
    180,
    `<linearGradient id="b" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="${colors.honey}" stop-opacity="0"/><stop offset="0.3" stop-color="#ffe08a" stop-opacity="${0.75 * strength}"/><stop offset="0.5" stop-color="${glow}" stop-opacity="${0.95 * strength}"/><stop offset="0.7" stop-color="#ffe08a" stop-opacity="${0.75 * strength}"/><stop offset="1" stop-color="${colors.honey}" stop-opacity="0"/></linearGradient><linearGradient id="m" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient><mask id="k"><rect width="${width}" height="180" fill="url(#m)"/></mask>`,
    `<path d="M0 40Q0 0 40 0H${width - 40}Q${width} 0 ${width} 40V180H0Z" fill="url(#b)" mask="url(#k)"/>`,
  );

/** A page of light that the owl sends along the row. */
const ray = (width: number, strength = 1): Act => ({
  seconds: 0.3,
  draw(stage) {
    const bone = stage.bone("beam");
    // The picture is 180 high, so moved down by 50 it reaches 40 ahead of the shot and 140 behind.
    const part = stage.part("beam", bone, beam(width, strength), { y: 50 });
    const glint = stage.bone("glint");
    stage.part("glint", glint, glitter(50));
    return (motion) => {
      motion.breathe(bone, 0.08, 0, 2);
      motion.shimmer(part, 0.8, 1, 2);
      motion.turn(glint, [
        [0, 0],
        [0.3, 90],
      ]);
    };
  },
});

/** A weak spot shows, and light goes in. */
const pierce: Act = {
  seconds: 0.32,
  draw(stage) {
    const fan = open(stage, beams(200, 8, 13, colors.honey, 0.9), 0.25, 0.85, 0.32);
    const flash = open(stage, flare(90, "honey"), 0.5, 1.3, 0.2);
    // Four pieces leave at 17, 107, 197 and 287 degrees, and take the whole act to fly.
    const glints = scatter(stage, { art: twinkle, count: 4, from: 16, to: 66, seconds: 0.32, turn: 60 });
    return (motion) => {
      fan(motion);
      flash(motion);
      glints(motion);
    };
  },
};

/**
 * 118 is the beam of 18 made wider and paler, with the same strike.
 */
export const light = {
  16: effect(shooting, strike("honey", twinkle, 1.1)),
  1606: effect(pierce),
  17: effect(song),
  18: effect(ray(110), strike("honey", twinkle)),
  118: effect(ray(210, 0.6), strike("honey", twinkle)),
};
