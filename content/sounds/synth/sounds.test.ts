import { expect, test } from "vitest";
import { sampleRate } from "../../../src/shared/sound";
import battleScreens from "../battleScreens";
import board from "../board";
import bugs from "../bugs";
import effects from "../effects";
import film from "../film";
import music from "../music";
import rewards from "../rewards";
import shots from "../shots";
import { loudness, Tape } from "./tape";

const loudest = (samples: Float32Array) =>
  samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);

/** With the loudness that each must reach: low tones take the room and are not heard. */
const sounds = [effects, battleScreens, board, bugs, shots, rewards, film].flatMap((file, index) =>
  Object.entries(file).map(
    ([name, make]) => [name, make, [-22, -24, -27, -27, -28, -22, -20][index]] as const,
  ),
);

test.each(sounds)("%s is heard on a phone, does not distort and ends softly", (_, make, least) => {
  const samples = make();
  expect(loudness(samples)).toBeGreaterThan(least);
  expect(loudest(samples)).toBeLessThan(0.91);
  expect(loudest(samples.subarray(-20))).toBeLessThan(0.02);
});

test.each(Object.entries(music))("%s goes on at its beginning as if it had never ended", (_, make) => {
  const samples = make();
  const step = (index: number) => Math.abs(samples[index % samples.length] - samples[index - 1]);
  const within = Math.max(...Array.from({ length: 2000 }, (_, index) => step(index + 1)));
  expect(step(samples.length)).toBeLessThanOrEqual(within);
});

test("a voice that is cut off fades out", () => {
  const { samples } = new Tape(1).add(0, 0.5, () => 1);
  const last = sampleRate / 2;
  expect(samples[last - 1000]).toBe(1);
  expect(samples[last - 1]).toBeLessThan(0.01);
});
