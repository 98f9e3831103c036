import { afterEach, expect, it } from "vitest";
import { FrameLoop, stage } from "../engine";
import { NextStep } from "./NextStep";

afterEach(() => {
  stage.pause = Number.POSITIVE_INFINITY;
});

it.each([
  ["as soon as the player can have read it", 800, 800],
  ["at the second tap of one who takes his time", 450, 900],
])("a changed button counts taps again %s", (_, pace, counts) => {
  const step = new NextStep();
  step.begin();
  let passed = 0;
  do {
    FrameLoop.advance(pace, 10);
    passed += pace;
  } while (!step.Accepts());
  expect(passed).toBe(counts);
});

it("sells nothing new to a finger that goes on tapping, until it rests", () => {
  const step = new NextStep();
  step.begin();
  const taps = Array.from({ length: 20 }, () => {
    FrameLoop.advance(300, 10);
    return step.Accepts();
  });
  FrameLoop.advance(450, 10);
  expect([taps.some(Boolean), step.Accepts()]).toEqual([false, true]);
});

it("knows a finger that goes on tapping also where its taps were heard late, or by others", () => {
  const step = new NextStep();
  step.begin();
  const heard = [300, 500, 300].map((pause) => {
    FrameLoop.advance(600, 10);
    stage.pause = pause;
    return step.Accepts();
  });
  expect(heard).toEqual([false, true, true]);
});
