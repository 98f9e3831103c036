import { beforeEach, expect, it, test } from "vitest";
import { run, smallBattle } from "../rules/fixture";
import type { Battle } from "../rules/types";
import { Between } from "./Between";

let battle: Battle;
beforeEach(() => {
  battle = smallBattle({ days: { 1: { monster: [1, 1, 1, 0, 0, 0, 0, 0] } } });
  battle.days.Fighting = true;
  run(battle, 2100);
});

test.each([[[1000 / 120]], [[1000 / 60]], [[1000 / 30]], [[22.2, 11.1]]])(
  "what walks by ticks goes as far in each frame as the frame is long: %j ms",
  (frames) => {
    const place = new Between();
    let before = place.start(battle.ticks.count, battle);
    const speeds: number[] = [];
    for (let frame = 0; frame < 40; frame++) {
      const ms = frames[frame % frames.length];
      battle.step(ms);
      const now = place.at(battle.ticks.count, battle);
      // The first tick sets it off.
      if (frame > 3) speeds.push((now - before) / ms);
      before = now;
    }
    for (const speed of speeds) expect(speed).toBeCloseTo(1 / 16, 5);
  },
);

it("draws no slide between two places when something is thrown, in a tick or between two", () => {
  const place = new Between(25);
  place.start(0, battle);
  battle.step(20);
  expect(place.at(300, battle)).toBe(300);
  expect(place.at(290, battle)).toBe(290);
});
