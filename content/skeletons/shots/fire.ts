/*
 * Makes the fire shots: swords that swing, a thrown pan, a running flame, soup on the ground, a
 * burst and a chain link. Most come from the shared makers in `bits` and `blades`, which are given
 * pictures, colours and sizes; `running` and `soup` place their own parts. In each case the parts
 * are put on the stage first, and the function returned from that step moves them.
 */
import { pan, sword } from "../../art/draw/gear";
import { all, at, fill, oval, picture, solid, stroke } from "../../art/draw/pen";
import { colors, glow, tones } from "../../art/palette";
import { blast, flare, lasting, link, linkLength, puff, strike, thrown } from "./bits";
import { swing } from "./blades";
import { type Act, effect } from "./stage";

/**
 * The tip reaches 34 above the origin and the foot much less below it, which is why `flame` sets
 * the origin at 0.56 of its height and not in the middle.
 */
const tongue = "M0-34C16-14 22-2 17 12C12 25-12 25-17 12C-22-2-12-10-9-20C-6-14-1-16 0-34Z";
const flame = (size: number) =>
  picture(
    size,
    size,
    at(
      size / 2,
      size * 0.56,
      all(
        solid(tongue, "tomato", { weight: 4, shade: 5, rim: 3 }),
        at(0, 6, fill(tongue, colors.honey), 0.58),
        at(0, 10, fill(tongue, glow), 0.28),
      ),
      size / 70,
    ),
  );
const ember = picture(20, 20, fill(oval(10, 10, 8), colors.tomato), fill(oval(10, 10, 4.5), colors.honey));
/**
 * The bone is named after `y`, so each call on one stage needs a different `y`. Its scale sets the
 * size, as the picture is the same flame of 90 each time.
 */
const tail = (stage: Parameters<Act["draw"]>[0], y: number, size: number) => {
  const bone = stage.bone(`tail ${y}`, stage.root, { y, scaleX: size, scaleY: size });
  stage.part("tail", bone, flame(90));
  return bone;
};

/** Fire that runs up a column: one big flame, smaller ones behind it. */
const running: Act = {
  seconds: 0.32,
  draw(stage) {
    const light = stage.part("light", stage.root, flare(190, "honey", 0.55));
    const rest = [tail(stage, 96, 0.45), tail(stage, 54, 0.75)];
    const head = tail(stage, 0, 1.15);
    return (motion) => {
      motion.shimmer(light, 0.7, 1, 2);
      motion.breathe(head, 0.1, 0.14, 2);
      // Different phases for the two small flames, so that they flicker apart from each other.
      rest.forEach((bone, index) => {
        motion.float(bone, 7, 0, 1, index * 0.3);
        motion.breathe(bone, 0.12, 0.2, 2, index * 0.4);
      });
    };
  },
};

const wave =
  "M-96 4C-104-30-60-46-30-66C6-92 52-78 70-50C104-42 106 8 86 30C74 62 28 80-8 66C-44 84-92 46-96 4Z";
const bubble = fill(oval(9, 9, 5.5), colors.honey);
/**
 * Hot soup on the ground: a rim, and so thin that three on one heap hide nobody. Its parts all have the same colour at any
 * time, which makes it one call.
 */
const soup = lasting((stage) => {
  // `lasting` runs this function twice, once for the time on the ground and once for the end, so
  // each stage gets its own parts. It fades those added here, so they must go on the stage before
  // the function returns.
  stage.part(
    "sauce",
    stage.bone("sauce"),
    picture(
      210,
      170,
      at(
        105,
        86,
        all(
          fill(wave, colors.tomato, 0.22),
          stroke(wave, tones("tomato").dark, 7, 0.6),
          stroke("M-62-12Q-40-40-6-38", "#ffd0b0", 6, 0.55),
        ),
        0.96,
      ),
    ),
    { density: 0.6 },
  );
  const bubbles = [
    [-44, 8],
    [30, 30],
    [40, -28],
  ].map(([x, y], index) => {
    const bone = stage.bone(`bubble ${stage.parts.length}`, stage.root, { x, y });
    stage.part("bubble", bone, picture(18, 18, fill(oval(9, 9, 8), tones("tomato").dark), bubble));
    return { bone, phase: index / 3 };
  });
  return (motion) => {
    // The ending act takes just 0.25 seconds. There the bubbles keep still, and the fading and
    // shrinking by `lasting` are all that moves.
    if (motion.seconds < 1) return;
    for (const { bone, phase } of bubbles) motion.breathe(bone, 0.55, 0.55, 9, phase);
  };
});

const panned = picture(90, 120, at(45, 90, pan(), 0.85, -16));
/** A string of sparks, larger towards its end. */
const sparkLink = picture(
  80,
  linkLength,
  ...Array.from({ length: 11 }, (_, index) => {
    // Runs from 385 at the foot to 25 at the top, while the radius grows from 6 to 15. With the
    // sway of 17 a spark stays between 8 and 72 of the 80 in width.
    const y = 385 - index * 36;
    const x = 40 + 17 * Math.sin(index * 1.7);
    const size = 6 + index * 0.9;
    return fill(oval(x, y, size), colors.tomato) + fill(oval(x, y, size * 0.55), colors.honey);
  }),
);

/**
 * `soup` is a pair of acts and is spread into `effect`. The blast of 106 sends eight pieces, by
 * turns a flame and an ember, from 25 out to between about 66 and 98.
 */
export const fire = {
  1: swing(sword("steel", 0), 60, 150, "tomato", 0.95),
  108: swing(sword("steel", 0), 80, 200, "tomato", 1.05),
  101: swing(sword("steel", 0), 120, 250, "tomato", 1.1),
  2: effect(
    thrown(panned, "tomato", { width: 40, length: 100, y: 6, spin: 360 }),
    strike("tomato", ember, 1.2),
  ),
  207: effect(...soup),
  3: effect(running, strike("honey", [ember, puff("stone", 40)], 1.3)),
  /** Spores that catch fire. */
  106: effect(blast(100, "tomato", [flame(44), ember])),
  link_307: effect(link(sparkLink, "honey")),
};
