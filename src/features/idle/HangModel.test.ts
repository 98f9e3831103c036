/*
 * Checks how the idle model caps its time, works out its rates, routes quick claims and plans the
 * next look at its red dot. The tests share one instance: `OnInit` runs once and adds the
 * listeners, while `OnPlayerInit` resets the numbers before each test. Clock, chapter and
 * privileges are spied on, and the spies are set up anew each time.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CFG, CfgMgr, EventSystem, GameEvent, ports, TimeMgr, TimeUtil } from "../../base";
import type { Tables } from "../../shared/tables";
import { PrivilegeType } from "../../shared/tables/privileges";
import { startItems } from "../common/fixture";
import { ChapterModel } from "../home/ChapterModel";
import { PrivilegeModel } from "../vip/PrivilegeModel";
import { HangModel } from "./HangModel";
import { QuickGainType } from "./QuickGainType";

const model = HangModel.Ins;
const Hour = 3600;
const now = 1_000_000;
const award = (type: number, count: number) => ({ type, id: 0, count });
/**
 * Read by the mock at each call, so a test can change a privilege midway; a type that is not set
 * counts as 0.
 */
const privileges = new Map<PrivilegeType, number>();

beforeAll(() => {
  startItems();
  // Chapter 3 is the one row here, so the chapter 99 used below finds none.
  const tables: Partial<Tables> = {
    hookGlobalConfig: { maxTime: 8, tipTime: 60, adBtn: [{ id: 1 }, { id: 2 }], fastConsume: award(3, 30) },
    hookChaptUpConfig: { 3: { defaultItem: [award(1, 333), award(2, 1000)], timeLimit: 2 } },
  };
  CfgMgr.Ins.SetTables({ ...CFG, ...tables } as Tables);
  model.OnInit();
});
beforeEach(() => {
  vi.spyOn(TimeUtil, "GetServerTime").mockReturnValue(now);
  vi.spyOn(PrivilegeModel.Ins, "GetActivatedPgWithType").mockImplementation(
    (type) => privileges.get(type) ?? 0,
  );
  vi.spyOn(ChapterModel.Ins, "GetCalChapt").mockReturnValue(3);
  privileges.clear();
  // Takes the base cap of 8 hours, 28800 seconds, from the tables, which therefore have to be set
  // before.
  model.OnPlayerInit();
});
afterEach(() => void vi.restoreAllMocks());

// Nine hours are 32400 seconds. Without a privilege they are cut to 28800; two more hours lift the
// cap to 36000, and 32400 stands.
it.each([
  ["counts on below the cap", 8 * Hour - 1, 0, 8 * Hour - 1],
  ["stands still at the cap", 9 * Hour, 0, 8 * Hour],
  ["goes on when a privilege adds hours", 9 * Hour, 2, 9 * Hour],
])("%s", (_what, passed, hours, shown) => {
  model.SHangupInfo({ time: now - passed, adTimes: 0, quickTimes: 0 });
  // Set after the server's news has come, which shows that the cap is worked out when the time is
  // read.
  privileges.set(PrivilegeType.HangMaxTime, hours);
  expect(model.GetHangTime()).toBe(shown);
});

it("shows what a minute yields with all privileges, halves rounded up", () => {
  privileges.set(PrivilegeType.Hang, 0.1).set(PrivilegeType.HangGold, 0.05);
  const rates = () => model.GetHangWrItemDatas().map(({ value }) => value);
  // 333 × 1.1 = 366.3 gives 366. Gold adds both shares: 1000 × 1.15 = 1150.
  expect(rates()).toEqual([366, 1150]);
  privileges.set(PrivilegeType.Hang, 0.5);
  // 333 × 1.5 = 499.5 is the half that has to round up to 500; gold gives 1000 × 1.55 = 1550.
  expect(rates()).toEqual([500, 1550]);
  vi.spyOn(ChapterModel.Ins, "GetCalChapt").mockReturnValue(99);
  // Without a row for the chapter the count falls back to 0, whatever the privileges add.
  expect(rates()).toEqual([0, 0]);
});

it("opens the window of quick claims once, and then brings it the news", () => {
  const open = vi.spyOn(ports.windows, "OpenWin").mockReturnValue();
  const list = [{ ...award(2, 5), prop: [] }];
  const heard = vi.fn();
  // `heard` is both the caller and the handler, so that `RemoveCallerEvent` can take it off again
  // by the same key.
  EventSystem.AddEvent(GameEvent.Event_Mining_UpAwardList, heard, heard);
  model.SQuickHangupAwardInfo({ list });
  expect(open.mock.lastCall!.slice(0, 2)).toMatchObject([
    "MiningFastGetView",
    [[{ count: 5 }], QuickGainType.Hang],
  ]);
  vi.spyOn(ports.windows, "CheckViewIsOpen").mockReturnValue(true);
  model.SQuickHangupAwardInfo({ list });
  // No second opening, and the awards arrive as one argument per item, not as an array.
  expect([open.mock.calls.length, heard.mock.lastCall]).toMatchObject([1, [{ count: 5 }]]);
  // Whoever closes it comes back to the idle window.
  open.mock.lastCall![3]!();
  expect(open.mock.lastCall![0]).toBe("HangView");
  EventSystem.RemoveCallerEvent(heard);
});

it("looks at its red dot anew when privileges change, also for the next player", () => {
  // `OnInit` does not run again after this, so the second wait below proves that `Clear` has kept
  // the listeners.
  model.Clear();
  const wait = vi.spyOn(TimeMgr, "onceSec").mockReturnValue();
  model.SHangupInfo({ time: now - 100, adTimes: 0, quickTimes: 0 });
  privileges.set(PrivilegeType.HangMaxTime, 1);
  EventSystem.DispatchEvent(GameEvent.Event_Vip_UpdateView);
  // The first wait is 28800 - 100 + 3 seconds, that is 8 hours less 97. The privilege event plans
  // another, one hour later.
  expect(wait.mock.calls.map(([seconds]) => seconds)).toEqual([8 * Hour - 97, 9 * Hour - 97]);
});
