import { expect, it } from "vitest";
import type { MonsterRow } from "../../../shared/tables/monsters";
import { bossColumns } from "./bossColumns";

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
