/*
 * Draws the missiles, the lightning and the explosion and turns them into skeletons. Where an
 * entry has two acts, effect makes the flight animation "0" and the hit animation "1". The
 * explosion and the link are single acts, so they have just animation "0".
 */
import { bomb, dagger } from "../../art/draw/gear";
import { at, fill, oval, picture, stroke } from "../../art/draw/pen";
import { colors, glow, tones } from "../../art/palette";
import { flare, link, linkLength, open, puff, ring, scatter, strike, thrown } from "./bits";
import { type Act, effect } from "./stage";

const splinter = picture(22, 22, fill("M11 0L14 8L22 11L14 14L11 22L8 14L0 11L8 8Z", tones("grape").light));
const ember = picture(24, 24, fill(oval(12, 12, 9), colors.tomato), fill(oval(12, 12, 5), colors.honey));

const knife = picture(60, 100, at(30, 80, dagger(0), 0.95));
const round = picture(90, 100, at(45, 70, bomb(), 0.9));

/** A bomb goes off: white, then fire, then a ring of smoke that rolls outwards. */
const explosion: Act = {
  seconds: 0.62,
  draw(stage) {
    const light = open(stage, flare(220, "honey", 1), 0.5, 1.5, 0.3);
    const circle = open(stage, ring(200, "tomato", 12), 0.3, 1.5, 0.34);
    // The smoke repeats the act's 0.62 seconds as its own number, so a change to the act's length
    // has to be made here too.
    const smoke = scatter(stage, {
      art: puff("#d9c9d6", 70),
      count: 9,
      from: 40,
      to: 130,
      seconds: 0.62,
      turn: 60,
      size: 1.25,
    });
    const sparks = scatter(stage, { art: ember, count: 5, from: 30, to: 150, seconds: 0.42 });
    return (motion) => {
      light(motion);
      circle(motion);
      smoke(motion);
      sparks(motion);
    };
  },
};

/**
 * These heights run from 400 to 0 whatever linkLength is. The same path is stroked three times,
 * 24, 13 and 6 wide, so that a bright core lies inside a half-clear edge.
 */
const zigzag = "M40 400L18 352L58 336L22 284L62 268L26 210L56 192L16 136L60 118L24 62L52 48L40 0";
const lightning = picture(
  80,
  linkLength,
  stroke(zigzag, colors.grape, 24, 0.5),
  stroke(zigzag, tones("grape").light, 13),
  stroke(zigzag, glow, 6),
);

export const thunder = {
  10: effect(thrown(knife, "grape", { y: 2 }), strike("grape", splinter)),
  11: effect(thrown(round, "stone", { width: 40, length: 100, spin: 240 }), strike("honey", ember)),
  1107: effect(explosion),
  link_12: effect(link(lightning, "grape")),
};
