import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import tabs from "../../../content/tables/tabs";
import towerPass from "../../../content/tables/towerPass";
import { CfgMgr } from "../../base";
import { fuben } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import type { Tables } from "../../shared/tables";
import { PassColumn } from "../../shared/tables/gatePass";
import * as unlocks from "../common/unlocks";
import { CommGatePassModel } from "./CommGatePassModel";

const model = CommGatePassModel.Ins;
const tower = 2;
const closed = new Set<number>();

beforeAll(() => {
  CfgMgr.Ins.SetTables({ ...towerPass, ...tabs, menuTableConfig: [] } as unknown as Tables);
  vi.spyOn(unlocks, "IsUnlock").mockImplementation(([cond] = []) => !closed.has(cond?.[1] ?? 0));
});
beforeEach(() => {
  closed.clear();
  model.Clear();
  model.OnPlayerInit();
});

const pass = () => model.GetGateTypeData(tower)!;
const tell = (level: number, award: number[] = [], buy = 0) =>
  model.SCommGatePassInfo(new fuben.SSkytowerActInfo({ type: tower, level, award, buy }));
const states = (row: number) =>
  [PassColumn.Free, PassColumn.Pass].map((column) => pass().GetAwardState(pass().rows[row], column));

it.each([
  [2, 0, 3],
  [3, 1, 6],
  [29, 9, 30],
  [30, 10, 0],
])("%i points are level %i", (points, level, next) => {
  tell(points);
  expect([pass().passLevel, pass().neededExp]).toEqual([level, next]);
});

it("gives what is reached, the paid awards to who has bought them", () => {
  const { Open, Claimed, Claimable, Locked } = AwardState;
  tell(6, [1]);
  expect([states(0), states(1), states(2)]).toEqual([
    [Claimed, Locked],
    [Claimable, Locked],
    [Open, Open],
  ]);
  expect([pass().moveIndex, model.CheckGetAward(tower)]).toEqual([1, 1]);
  tell(6, [1, 1], 1);
  // A message without the purchase does not take it back.
  tell(6, [3, 1]);
  expect([states(0), states(1)]).toEqual([
    [Claimed, Claimed],
    [Claimed, Claimable],
  ]);
});

it("shows the passes of open modes, the first with anything left before all", () => {
  closed.add(6);
  tell(30, Array(10).fill(3), 1);
  expect([pass().isGetCurGreaAllAward, model.GetTabDataListSort().length]).toEqual([true, 2]);
  expect([model.GetOpenGatePassType(), model.CheckOpen()]).toEqual([4, true]);
  closed.add(15);
  expect(model.CheckOpen()).toBe(false);
});
