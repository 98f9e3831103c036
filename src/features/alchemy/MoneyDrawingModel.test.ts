import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CFG, CfgMgr, EventSystem, GameEvent, ports } from "../../base";
import type { Tables } from "../../shared/tables";
import type { MoneyDrawingKind } from "../../shared/tables/moneyDrawing";
import { startItems } from "../common/fixture";
import * as unlocks from "../common/unlocks";
import { ChapterModel } from "../home/ChapterModel";
import { PrivilegeModel } from "../vip/PrivilegeModel";
import { MoneyDrawingModel } from "./MoneyDrawingModel";

const model = MoneyDrawingModel.Ins;
const gold = (count: number) => ({ type: 2, id: 0, count });
const kind = { freeTime: 1, maxTime: 5, adTime: 2, usedTxt: "{0} of {1}" } as MoneyDrawingKind;
const rows = {
  1: { minAward: gold(1000), criNum: [[1], [5]] },
  2: { minAward: gold(3000), criNum: [[1], [10]] },
};

beforeAll(() => {
  startItems();
  const tables = {
    moneyDrawingGlobalConfig: { 1: kind, 2: kind },
    moneyDrawingConfig: { 1: rows, 2: rows },
    mainlineconfig: { 1: { chaptMaxNum: 3 }, 2: { chaptMaxNum: 4 } },
  };
  CfgMgr.Ins.SetTables({ ...CFG, ...tables } as unknown as Tables);
});
beforeEach(() => {
  Object.assign(ChapterModel.Ins, { serverChapterNum: 2, serverLevel: 4 });
  model.Clear();
});
afterEach(() => void vi.restoreAllMocks());

it("counts the day's draws, free ones, those for ads and those of a privilege", () => {
  vi.spyOn(PrivilegeModel.Ins, "GetActivatedPgWithType").mockImplementation((type) => (type === 15 ? 2 : 0));
  expect([model.GetCurData(1), model.GetRedNum(), model.GetFirstRed()]).toEqual([undefined, 0, 1]);
  model.SAlchemyInfo({ times: [3], adTimes: [2] });
  const [fortune, alchemy] = [1, 2].map((id) => model.GetCurData(id)!);
  expect([fortune, alchemy].map((data) => [data.getTimes, data.GetMaxTimes(), data.HadFreeTimes()])).toEqual([
    [3, 7, false],
    [0, 5, true],
  ]);
  expect([model.GetRedNum(), model.GetFirstRed()]).toEqual([1, 2]);
  model.SAlchemyInfo({ times: [1, 1], adTimes: [] });
  expect(model.GetRedNum()).toBe(1);
  vi.spyOn(unlocks, "IsShieldAd").mockReturnValue(true);
  expect([alchemy.HadADTimes(), model.GetRedNum()]).toEqual([false, 0]);
});

it.each([
  ["the present chapter once it is cleared", 2, 4, "3000—30.0K"],
  ["the one before until then", 2, 3, "1000—5000"],
  ["none before the first is cleared", 1, 2, ""],
])("brings what a chapter yields: %s", (_what, serverChapterNum, serverLevel, range) => {
  Object.assign(ChapterModel.Ins, { serverChapterNum, serverLevel });
  model.SAlchemyInfo({ times: [], adTimes: [] });
  expect(model.GetCurData(1)!.GetLessNumTxt()).toContain(range);
});

it("shows what a draw brought, also in the window that is open already", () => {
  const open = vi.spyOn(ports.windows, "OpenWin").mockReturnValue();
  const isOpen = vi.spyOn(ports.windows, "CheckViewIsOpen").mockReturnValue(false);
  const update = vi.fn();
  EventSystem.AddEvent(GameEvent.Event_AwardsUpdate, update, update);
  const draw = (...factors: number[]) => {
    const list = factors.map((critical) => ({ critical, award: { ...gold(1000), prop: [] } }));
    model.S_CAlchemy({ id: 1, ts: 0, times: factors.length, list, isAd: 0 });
  };
  draw(0, 20_000);
  const shown = [{ critical: undefined }, { critical: 20_000 }];
  expect(open.mock.lastCall).toMatchObject(["CommGetAwardsView", [shown, 1]]);
  isOpen.mockReturnValue(true);
  draw(50_000);
  expect([open.mock.calls.length, update.mock.lastCall]).toMatchObject([1, [[{ critical: 50_000 }], 1]]);
  expect(model.GetCurData(1)!.getTimes).toBe(1);
  EventSystem.RemoveCallerEvent(update);
});
