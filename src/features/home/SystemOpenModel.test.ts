import { afterEach, beforeAll, expect, it, vi } from "vitest";
import { CfgMgr, EventSystem, GameEvent, ports } from "../../base";
import { actor } from "../../net/schema/schema.js";
import type { Tables } from "../../shared/tables";
import { WinConfig } from "../../ui";
import { usePlatform } from "../platform/Q7Platform";
import { hearNews } from "./fixture";
import { SystemOpenModel } from "./SystemOpenModel";

const model = SystemOpenModel.Ins;
const open = vi.fn();
const told = vi.fn();
const change = (sysId: number, flag: number) =>
  model.SUpdateSysUnlock(new actor.SUpdateSysUnlock({ sysId, flag }));

beforeAll(() => {
  const quiet = { isShowTips: 0, shield: 0, menu: "HangView" };
  const rows = {
    5: { ...quiet, isShowTips: 1 },
    6: { ...quiet, isShowTips: 1 },
    7: quiet,
    8: { ...quiet, shield: 1 },
    10: { ...quiet, isShowTips: 1, menu: "LostView" },
  };
  CfgMgr.Ins.SetTables({ sysUnlockConfig: rows, menuTableConfig: [] } as unknown as Tables);
  WinConfig.HangView = {} as never;
  ports.windows = { ...ports.windows, OpenWin: open };
  hearNews();
  usePlatform({ platformData: { is_audit: true, GetAuditGfCloseRecharge: () => true } } as never);
  EventSystem.AddEvent(GameEvent.Event_System_NewOpen, told, told);
});
afterEach(() => {
  model.Clear();
  open.mockReset();
  told.mockReset();
});

it("keeps every id apart, and forgets what a new list leaves out", () => {
  model.SSysUnlock(new actor.SSysUnlock({ list: [3, 35] }));
  expect([3, 35, 0].map((id) => model.GetSystemOpenState(id))).toEqual([true, true, false]);
  model.SSysUnlock(new actor.SSysUnlock({ list: [0] }));
  expect([3, 35, 0].map((id) => model.GetSystemOpenState(id))).toEqual([false, false, true]);
});

it("presents what opens, the newest first; what closes, is shielded and what has no screen go in silence", () => {
  for (const id of [5, 7, 6, 8, 10]) change(id, 1);
  expect(open.mock.calls).toEqual([["SystemOpenView"], ["SystemOpenView"]]);
  expect([6, 5, undefined].map(() => model.GetWaitOpenSystId())).toEqual([6, 5, undefined]);
  change(7, 0);
  // Was never open.
  change(9, 0);
  expect(told.mock.calls).toEqual([[5], [7], [6], [10], [7]]);
  expect([5, 7, 8, 9].map((id) => model.GetSystemOpenState(id))).toEqual([true, false, false, false]);
});

it("presents at home what has opened before the page was loaded anew, until it has been seen", () => {
  change(5, 1);
  open.mockReset();
  model.Clear();
  const login = () => model.SSysUnlock(new actor.SSysUnlock({ list: [5] }));
  login();
  expect([model.GetWaitOpenSystId(), model.GetWaitOpenSystId()]).toEqual([5, undefined]);
  login();
  expect(open.mock.calls).toEqual([["SystemOpenView"]]);
});
