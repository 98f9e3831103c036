import { expect, it } from "vitest";
import { FrameLoop } from "../../engine";
import { NextStep } from "./NextStep";

it.each([
  ["as soon as the player can have read it", 800, 800],
  ["at the second tap of one who takes his time", 450, 900],
])("a changed button counts taps again %s", (_, pace, counts) => {
  const step = new NextStep();
  step.Change();
  let passed = 0;
  do {
    FrameLoop.advance(pace, 10);
    passed += pace;
  } while (!step.Take());
  expect(passed).toBe(counts);
});

it("sells nothing new to a finger that goes on tapping, until it rests", () => {
  const step = new NextStep();
  step.Change();
  const taps = Array.from({ length: 20 }, () => {
    FrameLoop.advance(300, 10);
    return step.Take();
  });
  FrameLoop.advance(450, 10);
  expect([taps.some(Boolean), step.Take()]).toEqual([false, true]);
});
