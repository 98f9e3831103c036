import { expect, test } from "vitest";
import { smallBattle } from "../fixture";
import { Monster } from "../monsters/Monster";
import type { Battle } from "../types";
import type { ActionJudge } from "./ActionJudge";

/** For hero 5 (job 2) of stage 3 and a wet bug of job 5 with half its hit points. */
function holds(groups: number[], change?: (battle: Battle) => void): boolean {
  const battle = smallBattle({
    board: [
      [503, 101, 501],
      [101, 501, 101],
    ],
    skills: {
      50001: { op: 3, param: [0, 0, ...groups] },
      50002: { op: 3, level: 0, param: [0, 0, 0, 5, 3, 0] },
      50003: { op: 1, level: 0, param: [0, 42] },
      50004: { op: 2, max: -1, param: [50003] },
      50005: { op: 8, param: [0, 3, 33, 0, 1] },
    },
  });
  change?.(battle);
  const monster = new Monster(battle);
  const buff = { id: 2, type: 20, attr: 1, rate: 7500, count: 1 } as never;
  Object.assign(monster, { hp: 500, hpMax: 1000, jobMask: 1 << 5, config: { type: 2 } });
  monster.buff.set(2, buff);
  monster.attr[2] = 300;
  const data = battle.periods.Make(battle.board.List[0], monster);
  return (battle.actions.Get(50001) as ActionJudge).compare(data);
}

const cases: [what: string, groups: number[], expected: boolean][] = [
  ["no group", [], false],
  ["another judge", [0, 0, 50002], true],
  ["skill is on", [0, 2, 50003], true],
  ["hero type", [0, 3, 5], true],
  ["hero job outside fights", [0, 4, 2], true],
  ["hero stage, at most", [1, 5, 3], true],
  ["hero stage, below", [2, 5, 3], false],
  ["uses of a skill that does not count them", [0, 7, 50004, -1], true],
  ["heroes around: three with a stage above 1 there are not", [0, 8, 50005, 3], false],
  ["heroes around: none", [0, 8, 50005, 0], true],
  ["half its hit points", [0, 10, 5000], true],
  ["bears the buff", [0, 11, 2], true],
  ["bears another", [0, 11, 3], false],
  ["bears a buff of the type", [0, 12, 20], true],
  ["is a boss", [0, 13, 2], true],
  ["bug job", [0, 14, 5], true],
  ["bug attribute", [0, 16, 2, 300], true],
  ["wall", [11, 20, 10000], true],
  ["day", [0, 21, 1], true],
  ["a skill's parameter", [12, 50003, 1, 41], true],
  ["nobody knows this operand", [0, 99, 0], false],
  ["and nothing equals it", [10, 99, 0], true],
  ["all must hold", [0, 3, 5, 0, 0, 5, 4, 0], false],
  ["one is enough", [100, 3, 4, 0, 0, 5, 3, 0], true],
];

test.each(cases)("%s", (_, groups, expected) => {
  expect(holds(groups)).toBe(expected);
});

test("a hero that is not there equals nothing", () => {
  const battle = smallBattle({ skills: { 50001: { op: 3, param: [0, 0, 0, 3, 0, 0] } } });
  expect((battle.actions.Get(50001) as ActionJudge).compare(null)).toBe(false);
});

test("the branch runs, or is switched on when it has its own moments", () => {
  const add = { op: 2, level: 1, param: [50009, 1, 0, 1] };
  const battle = smallBattle({
    skills: {
      50001: { op: 3, param: [50003, 50002, 12, 21, 5] },
      50002: add,
      50004: { op: 3, param: [50005, 0, 0, 21, 1] },
      50005: { ...add, period: "6" },
      50009: { op: 1 },
    },
  });
  const written: number[][] = [];
  battle.log.CacheAction = (...tail) => written.push(tail);
  for (const id of [50001, 50004]) battle.actions.Get(id).executeFrom(null);
  expect(battle.actions.Get(50009).value(0)).toBe(1);
  expect(battle.actions.Get(50005).enable).toBe(true);
  expect(written).toEqual([
    [50002, 50009, 0, 1],
    [50004, 50005],
  ]);
});
