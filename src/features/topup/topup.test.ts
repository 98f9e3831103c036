import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import activities from "../../../content/tables/activities";
import recharge from "../../../content/tables/recharge";
import topup from "../../../content/tables/topup";
import { CfgMgr, CLanguage, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { operact } from "../../net/schema/schema.js";
import type { Tables } from "../../shared/tables";
import { ActivityModel } from "../activity/ActivityModel";
import * as unlocks from "../common/unlocks";
import { GSdk } from "../platform/GSdk";
import { NewTopupModel } from "./NewTopupModel";
import { NewTopupOperativeModel } from "./NewTopupOperativeModel";
import { AllGears } from "./TopupModel";

const model = NewTopupModel.Ins;
const event = NewTopupOperativeModel.Ins;
const Day = 86400;
const begin = 100 * Day;
const pay = vi.spyOn(GSdk, "GSDKPay").mockReturnValue();
const send = vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue();

beforeAll(() => {
  const tables = { ...topup, ...recharge, actOpenConfig: activities.actOpenConfig };
  CfgMgr.Ins.SetTables(tables as unknown as Tables);
  vi.spyOn(CLanguage, "GetText").mockReturnValue("");
  vi.spyOn(unlocks, "IsUnlock").mockReturnValue(true);
});
beforeEach(() => {
  for (const one of [model, event]) {
    one.Clear();
    one.OnPlayerInit();
  }
});
afterEach(() => vi.clearAllMocks());

const gear = (number: number, dayIndex: number, ...awards: number[]) => ({
  gear: number,
  status: 1,
  dayIndex,
  awards,
});

/** What a tap on the button of a gear leads to: a product, or the day that is claimed. */
const tap = (index: number) => {
  vi.clearAllMocks();
  model.BuyOrGetCurGear(index);
  return pay.mock.lastCall?.[0] ?? (send.mock.lastCall?.[1] as { day: number } | undefined)?.day;
};

it("buys a gear, then claims its days one after the other", () => {
  expect([tap(0), tap(2), tap(AllGears), model.discount.toFixed(1)]).toEqual([401, 403, 404, "8.5"]);
  model.SNewTopupInfo({ list: [gear(1, 3, 1)] });
  expect([tap(0), tap(1)]).toEqual([2, 402]);
  model.SNewTopupAward({ gear: 1, day: 2 });
  expect([tap(0), model.IsDone(1)]).toEqual([3, false]);
  model.SNewTopupAward({ gear: 1, day: 3 });
  expect([tap(0), model.IsDone(1), model.CheckSysemOpen()]).toEqual([undefined, true, true]);
  const list = [1, 2, 3].map((number) => gear(number, 3, 1, 1, 1));
  model.SNewTopupInfo({ list });
  expect(model.CheckSysemOpen()).toBe(false);
});

it("sells the event for a week, and then leaves time to claim what was bought", () => {
  const act = new operact.Act({ id: 7001, begTime: begin, endTime: begin + 10 * Day });
  const now = vi.spyOn(TimeUtil, "GetServerTime").mockReturnValue(begin);
  ActivityModel.Ins.SOperActUpdate(act);
  /** Days that are left, and whether a tap still buys. */
  const after = (days: number) => {
    now.mockReturnValue(begin + days * Day);
    vi.clearAllMocks();
    event.BuyOrGetCurGear(2);
    return [(event.GetDownTime() ?? 0) / Day, pay.mock.calls.length];
  };
  expect([after(6), after(7)]).toEqual([
    [1, 1],
    [0, 0],
  ]);
  // Gears go by their number, whichever the server told first.
  event.SNewTopupInfo({ list: [gear(2, 3, 1), gear(1, 3, 1, 1, 1)] });
  expect([after(6), after(7), event.CheckSystemOpen()]).toEqual([[1, 1], [3, 0], true]);
  // The server closes it: an open window still tells how it ended.
  ActivityModel.Ins.SOperActUpdate(new operact.Act({ id: 7001 }));
  expect([after(6), after(7), after(10)]).toEqual([
    [1, 0],
    [3, 0],
    [0, 0],
  ]);
  event.SNewTopupInfo({ list: [1, 2, 3].map((number) => gear(number, 3, 1, 1, 1)) });
  expect([after(1), event.CheckSystemOpen()]).toEqual([[0, 0], false]);
  // Another begins anew.
  ActivityModel.Ins.SOperActUpdate(new operact.Act({ ...act, endTime: begin + 20 * Day }));
  expect([after(1), event.GetEndCountDownTime()]).toEqual([[6, 1], 19 * Day]);
  event.Clear();
  ActivityModel.Ins.Clear();
  expect(event.GetDownTime()).toBeUndefined();
});
