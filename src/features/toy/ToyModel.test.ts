import { beforeAll, expect, it } from "vitest";
import { CfgMgr } from "../../base";
import type { other } from "../../net/schema/schema.js";
import type { Tables } from "../../shared/tables";
import { canSkillRise } from "../../shared/toys";
import { addFeature } from "../feature";
import feature from "./feature";
import { ToyModel } from "./ToyModel";

const fragments = (count: number) => ({ type: 20, id: 0, count });
const toy = (id: number, job: number, quality: number) => ({ id, job, quality, actConsume: fragments(10) });
const level = (...levelUpAttr: number[][]) => ({ levelUpAttr, comsume: fragments(5) });
const rows = { 1: level([8, 200]), 2: level([8, 400], [3, 10]), 3: level([8, 600], [3, 10]) };
const tables = {
  menuTableConfig: [],
  commanderSkillConfig: { 1: {}, 2: {} },
  toyConfig: { 1: toy(1, 1, 2), 2: toy(2, 1, 3), 3: toy(3, 2, 3), 4: toy(4, 2, 3) },
  toyUpConfig: { 1: rows, 2: { 1: level([8, 1]), 2: level([8, 1], [9, 1]) }, 3: rows, 4: rows },
  toySkillStarConfig: { 50: { 1: { actLevel: 1 }, 2: { actLevel: 5 } } },
} as unknown as Tables;

const model = ToyModel.Ins;

beforeAll(() => {
  CfgMgr.Ins.SetTables(tables);
  addFeature(feature);
  model.OnPlayerInit();
  model.SToyInfo({
    list: [
      { id: 3, level: 2 },
      { id: 9, level: 1 },
    ],
  } as other.SToyInfo);
  model.SToyFragList({ list: [{ id: 1, count: 12 }] } as other.SToyFragList);
});

it("lists toys that can be moved on first, then those that go, then the rest by quality", () => {
  const ids = (job: number) => model.GetFiltratedDatas(job).map(({ id }) => id);
  expect([ids(0), ids(2)]).toEqual([
    [1, 3, 2, 4],
    [3, 4],
  ]);
});

it("sums up the whole level of each toy that goes", () => {
  const sums = model.GetAttrDic();
  expect([8, 3, 9].map((id) => sums.Get(id))).toEqual([400, 10, undefined]);
});

it("tells what a level adds, and how many attributes a toy will have", () => {
  const [, now, next] = Object.values(rows).map(({ levelUpAttr }) => levelUpAttr as [number, number][]);
  expect([model.GetAttrOff(next, now), model.GetAttrOff(now, [])]).toEqual([[[8, 200]], now]);
  expect([1, 2].map((id) => model.GetAttrCount(id))).toEqual([2, 0]);
});

it.each([
  [
    "all toys are far enough",
    [
      [44, 1],
      [44, 2],
    ],
    1,
    5,
    true,
  ],
  [
    "one of them is not",
    [
      [44, 1],
      [44, 2],
    ],
    1,
    4,
    false,
  ],
  [
    "it waits for a chapter too",
    [
      [44, 1],
      [1, 3],
    ],
    1,
    9,
    false,
  ],
  ["it has all its stars", [[44, 1]], 2, 9, false],
  ["it needs no toys", [], 0, 9, false],
])("gives a skill its next star when %s", (_when, unlockCond, stars, level, expected) => {
  const row = { id: 50, type: 2 as const, skillType: 1, cd: 0, unlockCond };
  expect(canSkillRise(tables, row, stars, () => level)).toBe(expected);
});
