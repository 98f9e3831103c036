import { expect, it } from "vitest";
import { FrameLoop } from "../../engine";
import { NextStep } from "./NextStep";

it.each([
  ["as soon as the player can have read it", 800, 800],
  ["at the second tap of one who takes his time", 450, 900],
  ["at last also for a finger that never rests", 100, 1000],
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
