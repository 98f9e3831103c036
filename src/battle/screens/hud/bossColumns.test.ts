import { expect, it } from "vitest";
import type { MonsterRow } from "../../../shared/tables/monsters";
import { bossColumns, bossOf, nameOf } from "./bossColumns";

const monster = (bossColL: number, bossColR: number) => ({ bossColL, bossColR }) as MonsterRow;
const monsters = { 1: monster(0, -1), 2: monster(0, 1), 3: monster(5, 6), 4: monster(2, 4) };

it.each([
  [[1, 9, 1, 0, 4, 1, 1, 0], [[2, 4]]],
  [
    [3, 1, 1, 0, 2, 1, 1, 0],
    [
      [0, 1],
      [5, 6],
    ],
  ],
  [[2, 1, 1, 0, 4, 1, 1, 0, 0, 0, 0, 0], [[0, 4]]],
  [[1, 9, 1, 0], []],
])("finds where the bosses of %j come", (waves, runs) => {
  expect(bossColumns({ monster: waves }, monsters)).toEqual(runs);
});

it("names the boss of a day, not a bug that comes as often as its number says", () => {
  const bugs = { 1: { type: 1, desc: "蚂蚁兵：排着队来。" }, 5: { type: 2, desc: "蚁后：家里人真多。" } };
  const boss = (...monster: number[]) => bossOf({ monster }, bugs as unknown as Record<number, MonsterRow>);
  expect(boss(1, 5, 1, 0)).toBeUndefined();
  expect(nameOf(boss(1, 5, 1, 0, 5, 1, 1, 0)!)).toBe("蚁后");
});
