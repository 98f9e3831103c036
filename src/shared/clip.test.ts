import { expect, it } from "vitest";
import { Clip, smooth, straight } from "./clip";

it("reads all curves at any time, forwards and backwards", () => {
  const clip = new Clip({
    duration: 2,
    curves: [
      { property: "x", keys: straight([0.5, 10], [1, 20], [2, 0]) },
      { property: "y", keys: smooth([0, 0], [2, 8]) },
    ],
  });
  const cursors = [-1, -1];
  const at = (time: number) => {
    const values: number[] = [];
    clip.evaluate(time, cursors, values);
    return values.map((value) => Math.round(value * 1000) / 1000);
  };
  expect(at(0)).toEqual([10, 0]);
  expect(at(0.75)).toEqual([15, 2.531]);
  expect(at(1)).toEqual([20, 4]);
  expect(at(1.5)).toEqual([10, 6.75]);
  expect(at(9)).toEqual([0, 8]);
  expect(at(0.6)).toEqual([12, 1.728]);
});

it("never swings beyond the keys of a smooth curve", () => {
  const clip = new Clip({
    duration: 3,
    curves: [{ property: "y", keys: smooth([0, 0], [1, 1], [2, 1], [3, 0]) }],
  });
  const values: number[] = [];
  for (let time = 0; time <= 3; time += 0.05) {
    clip.evaluate(time, [-1], values);
    expect(values[0]).toBeGreaterThanOrEqual(-1e-9);
    expect(values[0]).toBeLessThanOrEqual(1 + 1e-9);
  }
});
