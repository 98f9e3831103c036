import { expect, it } from "vitest";
import { bubbleShift } from "./bubblePlace";
import { Ranking } from "./ranking";

it.each([
  ["in the middle of the screen it stays", { width: 200, anchor: 0.5, gap: 30 }, 375, 0],
  ["beyond the right edge it moves left", { width: 300, anchor: 0.5, gap: 30 }, 650, 50],
  ["its pointer stays 30 from its end", { width: 200, anchor: 0.5, gap: 30 }, 10, -70],
])("a bubble: %s", (_, bubble, x, shift) => {
  expect(bubbleShift(bubble, x, 750)).toBe(shift);
});

it("ranks by damage; who has fallen out comes back with more than the last one", () => {
  const damage: Record<number, number> = { 1: 5, 2: 9, 3: 5, 4: 1 };
  const ranking = new Ranking([4, 3, 2, 1], 2, (hero) => damage[hero]);
  ranking.update();
  expect(ranking.rows).toEqual([2, 1]);
  damage[3] = 5;
  ranking.hit(3);
  ranking.update();
  expect(ranking.rows).toEqual([2, 1]);
  damage[4] = 20;
  ranking.hit(4);
  ranking.update();
  expect(ranking.rows).toEqual([4, 2]);
});
