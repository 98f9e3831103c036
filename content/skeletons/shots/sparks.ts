/*
 * Builds one short skeleton per kind of flying piece: a flash in the job's color with four
 * scattered pieces. The list counts from 0 but the names from 1, so the first piece becomes
 * spark_1. A piece's place also picks its color from jobColors, so both lists must keep the same
 * order.
 */
import { fill, picture } from "../../art/draw/pen";
import { jobColors } from "../../art/draw/roster";
import { tones } from "../../art/palette";
import { drop, flare, leaf, open, puff, scatter } from "./bits";
import { type Act, effect } from "./stage";

const splinter = (color: (typeof jobColors)[number]) =>
  picture(24, 24, fill("M12 0L15 9L24 12L15 15L12 24L9 15L0 12L9 9Z", tones(color).light));

/** What flies off a bug that is hit, by job from 1. */
const pieces = [
  splinter("honey"),
  drop("sky", 22),
  leaf("leaf", 26),
  splinter("grape"),
  puff("#e0c39a", 30),
  splinter("honey"),
];

const spark = (job: number): Act => ({
  seconds: 0.22,
  draw(stage) {
    const flash = open(stage, flare(80, jobColors[job], 1), 0.4, 1, 0.16);
    const bits = scatter(stage, { art: pieces[job], count: 4, from: 12, to: 58, seconds: 0.22, turn: 90 });
    return (motion) => {
      flash(motion);
      bits(motion);
    };
  },
});

export const sparks = Object.fromEntries(pieces.map((_, job) => [`spark_${job + 1}`, effect(spark(job))]));
