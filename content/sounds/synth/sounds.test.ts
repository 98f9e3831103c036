import { expect, test } from "vitest";
import { sampleRate } from "../../../src/shared/sound";
import effects from "../effects";
import music from "../music";

const loudest = (samples: Float32Array) =>
  samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);

test.each(Object.entries(effects))("%s is heard, does not distort and ends without a crack", (_, make) => {
  const samples = make();
  expect(loudest(samples)).toBeGreaterThan(0.3);
  expect(loudest(samples)).toBeLessThan(0.9);
  expect(loudest(samples.subarray(-20))).toBeLessThan(0.02);
});

test.each(Object.entries(music))("%s goes on at its beginning as if it had never ended", (_, make) => {
  const samples = make();
  expect(samples.length / sampleRate).toBe(24);
  const step = (index: number) => Math.abs(samples[index % samples.length]! - samples[index - 1]!);
  const within = Math.max(...Array.from({ length: 2000 }, (_, index) => step(index + 1)));
  expect(step(samples.length)).toBeLessThanOrEqual(within);
});
