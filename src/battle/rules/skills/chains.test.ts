import { beforeEach, expect, test } from "vitest";
import { ID } from "../../../shared/battle";
import { run, smallBattle } from "../fixture";
import type { Battle } from "../types";

/** 50001 writes an entry whenever it runs; 50002 disabled does the same. */
const skills = {
  50001: { op: 2, level: 0, param: [50009, 1, 0, 1] },
  50002: { op: 2, level: 1, param: [50009, 1, 1, 1] },
  50003: { op: 6, level: 0, param: [50001, 0, 50002, 0, 50001, 2] },
  50004: { op: 9, level: 0, param: [50002, 2] },
  50005: { op: 2, level: 0, param: [10000, 1, ID.Shield, 1] },
  50006: { op: 2, level: 0, period: `-${ID.Shield}`, param: [50009, 1, 2, 1] },
  50009: { op: 1, level: 0, param: [] },
};
let battle: Battle;
/** What runs wrote into the log: their chain, then who they are. */
let written: number[][];

beforeEach(() => {
  battle = smallBattle({ skills, attr: { ShieldMax: 100 } });
  const { Stack } = battle.actions;
  written = [];
  battle.log.CacheAction = (id) => written.push([...Stack, id]);
  Stack.clear();
});

test("a run with a source lengthens its chain, one without begins a new chain", () => {
  const { Stack } = battle.actions;
  const action = battle.actions.Get(50001);
  Stack.push(3);
  Stack.uid = Stack[0] = 7;
  action.executeFrom(null, 5);
  expect([...Stack]).toEqual([7, 0, 3]);
  action.executeFrom(null);
  expect([...Stack]).toEqual([7, 0, 3]);
  Stack.length = 2;
  action.executeFrom(null);
  expect([...Stack]).toEqual([10, 0]);
  expect(written).toEqual([
    [7, 0, 3, 5, 50001],
    [9, 0, 50001],
    [10, 0, 50001],
  ]);
});

test("a skill that fails leaves the chain as it was", () => {
  const { Stack } = battle.actions;
  Stack.push(3);
  battle.log.CacheAction = () => {
    throw new Error("no log");
  };
  const before = [...Stack];
  expect(() => battle.actions.Get(50001).executeFrom(null)).toThrow();
  expect(() => battle.actions.Get(50001).executeFrom(null, 4)).toThrow();
  expect([...Stack]).toEqual(before);
});

test("a delay runs only what is switched on, at once or in battle time", () => {
  battle.actions.Execute(50003);
  expect(written.map((entry) => entry.slice(2))).toEqual([[50003, 50001]]);
  battle.speed.resume();
  run(battle, 1900, 100);
  expect(written).toHaveLength(1);
  run(battle, 200, 100);
  expect(written).toHaveLength(2);
  battle.actions.Execute(50003);
  battle.actions.Clear();
  run(battle, 3000, 100);
  expect(written).toHaveLength(3);
});

test("a toggle writes only when nothing else did", () => {
  battle.log.CacheAction = (id) => {
    battle.log.Deal++;
    written.push([id]);
  };
  battle.actions.Execute(50004);
  expect(written).toEqual([[50002]]);
  expect(battle.actions.Get(50002).enable).toBe(true);
});

test("what a changed attribute sets off runs in a chain of its own", () => {
  battle.actions.Get(50006);
  battle.actions.Execute(50005);
  expect(written.map((entry) => entry.slice(2))).toEqual([[50006], [50005]]);
  expect(written[1][0]).not.toBe(written[0][0]);
});
