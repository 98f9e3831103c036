import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CFG, CfgMgr, TimeUtil } from "../../base";
import { other } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import type { Tables } from "../../shared/tables";
import { startItems } from "../common/fixture";
import * as MoneyHelp from "../common/MoneyHelp";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { toOffer } from "./basket";
import { CarnivalModel, CarnivalPage } from "./CarnivalModel";

const model = CarnivalModel.Ins;
const begin = 5000;
const week = 604_800;
let now = 0;

beforeAll(() => {
  startItems();
  const task = { taskType: 3, taskTargetCount: 5, taskContent: "{0}", taskAward: [], taskCodeAward: 1 };
  const goods = { name: "", buyCount: 2, freeAwards: [], price: 60, goodsCodeAward: 0 };
  const day = { task: [1, 2, 3], goods: [7, 8] };
  const tables = {
    carnivalConfig: { 1: { 1: day, 2: { task: [4], goods: [] } }, 2: { 1: { task: [4], goods: [] } } },
    carnivalTaskConfig: {
      1: task,
      2: task,
      3: task,
      4: { ...task, taskType: 8, taskCondition: 20, taskContent: "{0} of {1}" },
    },
    carnivalGoodsConfig: { 7: { ...goods, id: 7 }, 8: { ...goods, id: 8 } },
    carnivalCodeAwardConfig: { 1: { 1: { code: 10 }, 2: { code: 20 } }, 2: {} },
  };
  CfgMgr.Ins.SetTables({ ...CFG, ...tables } as unknown as Tables);
  vi.spyOn(TimeUtil, "GetServerTime").mockImplementation(() => now);
});
beforeEach(() => {
  now = begin;
  model.Clear();
  model.OnPlayerInit();
});

const tell = (statuses: number[][], more: Partial<other.SJiaNianHuaInfo> = {}) =>
  model.SNHInfo(
    new other.SJiaNianHuaInfo({
      time: begin,
      gear: 1,
      scoreStatus: [0, 0],
      dayTask: statuses.map((day) => ({ list: day.map((status) => ({ status, progress: 1 })) })),
      ...more,
    }),
  );
const update = (taskIndex: number, status: number) =>
  model.SNHTask({ dayIndex: 1, taskIndex, status, progress: 5 });
const shown = () => {
  const tasks = model.GetAllTaskData(0);
  model.SetSort(tasks);
  return tasks.map(({ id }) => id);
};
const { Open, Claimed, Claimable } = AwardState;

it("shows what can be claimed first; among equals the last order stays until the server tells all anew", () => {
  tell([[Open, Claimable, Open]]);
  const orders = [shown()];
  for (const [task, status] of [
    [2, Claimed],
    [3, Claimable],
    [1, Claimable],
  ]) {
    update(task, status);
    orders.push(shown());
  }
  tell([[Claimable, Claimed, Claimable]]);
  expect([...orders, shown()]).toEqual([
    [2, 1, 3],
    [1, 3, 2],
    [3, 1, 2],
    [3, 1, 2],
    [1, 3, 2],
  ]);
});

it("is open for seven days, and then hears of no task any more", () => {
  tell([[Open, Open, Open]]);
  now = begin + week - 1;
  expect([model.GetOpen(), model.GetRemainTime()]).toEqual([true, 1]);
  now = begin + week;
  update(1, Claimable);
  expect([model.GetOpen(), model.GetAllTaskData(0)[0].taskStatus, model.GetAllTabData()]).toEqual([
    false,
    Open,
    Array(7).fill(0),
  ]);
});

it("counts tasks only on opened days, and points up to the next gift that waits", () => {
  tell([[Claimable, Open, Open]], { score: 20, scoreStatus: [1, 0] });
  expect([model.GetTaskRed(0), model.GetTaskRed(1), model.GetDayTabRed(1, 1)]).toEqual([1, 0, 0]);
  expect([model.GetPointRed(0), model.GetPointRed(1), model.GetAllPointRed()]).toEqual([false, true, 1]);
});

it("leads to the first day and page with a red dot, else to the tasks of day 1", () => {
  const dots = new Set(["SevenDayCarnivalViewDayTab2", "SevenDayCarnivalViewChildTab21"]);
  vi.spyOn(RedDotMgr.Ins, "GetRedDotNum").mockImplementation((name) => Number(dots.has(name)));
  const first = () => [model.GetFirstRedDay(), model.GetFirstRedChildTab(2)];
  const waiting = first();
  dots.clear();
  expect([waiting, first()]).toEqual([
    [2, CarnivalPage.Gifts],
    [0, undefined],
  ]);
});

it("sells without a question: the price stands on the button", () => {
  const send = vi.spyOn(model, "CJiaNianHuaBuy").mockReturnValue();
  const hold = vi.spyOn(MoneyHelp, "CheckOneConsume");
  const buy = (id: number, comsume?: object) =>
    toOffer({ id, buyTimes: 0, GetCons: { name: "", freeAwards: [], buyCount: 1, comsume } } as never).buy();
  const price = { type: 1, id: 0, count: 60 };
  for (const [index, isHeld] of [true, false].entries()) {
    hold.mockReturnValue(isHeld);
    buy(index + 1, price);
  }
  buy(3);
  expect(send.mock.calls).toEqual([[1], [3]]);
});

it("has other days in the next edition, and puts empty baskets last", () => {
  tell([[Open, Open, Open], [Open]], { buy: [new other.SJiaNianHuaBuy({ id: 7, count: 2 })] });
  expect([model.SetGiftSort(1).map(({ id }) => id), model.GetAllTaskData(1)[0].taskContent]).toEqual([
    [8, 7],
    "5 of 20",
  ]);
  tell([[Open]], { gear: 2 });
  expect([shown(), model.SetGiftSort(1)]).toEqual([[4], []]);
});
