import { afterEach, beforeAll, expect, it, vi } from "vitest";
import { CFG, CfgMgr, EventSystem, GameEvent, ports, session, TimeUtil } from "../../base";
import { operact } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import type { Tables } from "../../shared/tables";
import { GatePassActivityData } from "../gatePass/GatePassActivityData";
import { waitForNews } from "../home/fixture";
import { DailyDealModel } from "../hubOffers/DailyDealModel";
import { ActiveState } from "./ActivityData";
import { ActivityModel } from "./ActivityModel";
import { OperationalActModel } from "./OperationalActModel";

const hub = "OperationalActView2";
const row = (openId: number, order: number) => ({
  openId,
  order,
  name: `event ${openId}`,
  actType: 9,
  duration: 100,
  enterSysName: hub,
  viewName: "DailyDealView",
});
const price = (money: number) => ({ productName: "", describe: "", money });
const pack = (chargeId?: number) => ({ id: 1, name: "", BuyCount: 2, freeAwards: [], chargeId, allInID: 9 });
const tables = {
  menuTableConfig: [],
  actOpenConfig: { 1: row(1, 4), 2: row(2, 1), 3: { ...row(3, 2), openCond: [[2, 9999, 0]] } },
  actDisplayConfig: { 1: { type: 1 }, 2: { type: 2 }, 3: { type: 2 } },
  daydiscountActConfig: { 1: { 1: pack(), 2: pack(6), 3: pack(7), 4: pack(8) } },
  zhigouRechargeConfig: { 6: price(6), 7: price(12), 8: price(30), 9: price(30) },
  passCheckConfig: { 5: { awards: [[], [], [], []], levelUpExp: [9, 9, 9], jumpLevel: [2] } },
};
const now = 1000;
const model = ActivityModel.Ins;
const announce = (id: number, begTime = 1, endTime = now + 60) =>
  model.SOperActUpdate(new operact.Act({ id, begTime, endTime }));

beforeAll(() => {
  CfgMgr.Ins.SetTables(tables as unknown as Tables);
  vi.spyOn(TimeUtil, "GetServerTime").mockReturnValue(now);
});
afterEach(() => model.Clear());

it("shows the events that run as tabs of their hub, in their order", () => {
  for (const id of [1, 2, 3]) announce(id);
  expect(model.GetActiveData(3)?.GetActiveState()).toBe(ActiveState.NoUnLock);
  const tabs = OperationalActModel.Ins.GetTableDataSort(hub);
  expect(tabs.map(({ actId, config }) => [actId, config.nameText])).toEqual([
    [2, ["event 2"]],
    [1, ["event 1"]],
  ]);
  expect(OperationalActModel.Ins.CheckSysemTime([hub])).toBe(60);
});

it("ends an event when its time has come, or when the server says so", () => {
  const ended = vi.fn();
  EventSystem.AddEvent(GameEvent.Event_ActiveEnd, ended, ended);
  announce(1, 1, now);
  announce(2);
  expect([model.GetCOpenActiveData(1), model.GetRemainTime(2)]).toEqual([undefined, 60]);
  announce(2, 0);
  EventSystem.RemoveCallerEvent(ended);
  expect([model.GetActiveData(2), ended.mock.calls]).toEqual([undefined, [[9, 2]]]);
});

it("offers all packs of a day for less, until one has been bought", () => {
  const model = DailyDealModel.Ins;
  model.SGiftStoreActInfo(new operact.SGiftStoreActInfo({ id: 1, list: [2] }));
  const deals = model.GetActData(1)!;
  expect(deals.itemDatas.map(({ buyCount }) => buyCount)).toEqual([2, 0, 0, 0]);
  expect([deals.GetChangeId(), deals.GetDiscount(), deals.GetBtnState()]).toEqual([9, 6, AwardState.Open]);
  model.SGiftStoreActBuy(new operact.SGiftStoreActBuy({ id: 1, index: 3, buy: 1 }));
  expect([deals.GetBtnState(), deals.GetIsAllBuy()]).toEqual([AwardState.Claimed, false]);
});

it("takes new times for an event that it knows, without opening it again", () => {
  const opened = vi.fn();
  EventSystem.AddEvent(GameEvent.Event_ActiveOpen, opened, opened);
  announce(1);
  announce(1, 1, now + 90);
  EventSystem.RemoveCallerEvent(opened);
  expect([model.GetRemainTime(1), opened.mock.calls]).toEqual([90, [[9, 1]]]);
});

it("pops up events that run: some at each login, others once a day", async () => {
  const open = vi.fn();
  ports.windows = { ...ports.windows, OpenWin: open };
  const login = async () => {
    model.Clear();
    model.SOpenList({
      list: [1, 2, 3].map((id) => new operact.Act({ id, begTime: 1, endTime: now + 60 })),
    });
    await waitForNews();
    return [...model.GetActPopList()];
  };
  session.nextDayTime = now + TimeUtil.ADDTIME + 3600;
  expect([await login(), await login(), open.mock.calls]).toEqual([
    [1, 2],
    [2],
    [
      ["ActADView", 1, expect.any(Function)],
      ["ActADView", 2, expect.any(Function)],
    ],
  ]);
});

it("opens the awards of a pass by its level, and the second column once it is bought", () => {
  const pass = new GatePassActivityData(5);
  expect(CFG.passCheckConfig[5]).toBe(pass.passCheckCon);
  Object.assign(pass, { level: 1, awardStates: [1] });
  const states = () => [0, 1].map((column) => [0, 1, 2].map((level) => pass.GetAwardState(level, column)));
  expect(states()).toEqual([
    [1, 2, 0],
    [3, 3, 0],
  ]);
  pass.buyState = 2;
  expect([states()[1], pass.GetFirstAwardState(0), pass.GetFirstAwardState(1)]).toEqual([[2, 2, 0], 1, 0]);

  const unknown = Object.assign(new GatePassActivityData(6), { level: 3, exp: 500 });
  expect([unknown.GetMaxLevel(), unknown.IsCanGetAward(), unknown.GetNextBigAward(0)]).toEqual([
    true,
    false,
    -1,
  ]);
});
