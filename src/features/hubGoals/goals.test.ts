import { afterEach, beforeAll, expect, it, vi } from "vitest";
import rows from "../../../content/tables/hubEvents";
import { CFG, CfgMgr, TimeUtil } from "../../base";
import { operact } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import type { Tables } from "../../shared/tables";
import { ActivityModel } from "../activity/ActivityModel";
import { startItems } from "../common/fixture";
import { ContinuousRechargeModel } from "./ContinuousRechargeModel";
import { DayState, LoginGiftModel } from "./LoginGiftModel";
import { RechargeGiftModel } from "./RechargeGiftModel";

const day = 86_400;
const begin = 100 * day;

beforeAll(() => {
  startItems();
  const open = (openId: number) => ({ openId, actType: 1, duration: 7 * day });
  const actOpenConfig = { 4001: open(4001), 4003: open(4003), 5013: open(5013) };
  CfgMgr.Ins.SetTables({ ...CFG, ...rows, actOpenConfig } as unknown as Tables);
});
afterEach(() => vi.restoreAllMocks());

/** So many days after the events have begun. */
function wait(days: number): void {
  vi.spyOn(TimeUtil, "GetServerTime").mockReturnValue(begin + days * day);
  for (const id of [4001, 4003, 5013])
    ActivityModel.Ins.SOperActUpdate(new operact.Act({ id, begTime: begin, endTime: begin + 7 * day }));
}

const { Claimable, HalfClaimed, Claimed, Open } = DayState;

it.each<[buy: number, awards: number[], states: DayState[], dot: number]>([
  [0, [], [Claimable, Claimable, Open], 1],
  [0, [1, 1], [HalfClaimed, HalfClaimed, Open], 0],
  [1, [1, 3], [HalfClaimed, Claimed, Open], 1],
  [1, [2, 3], [Claimed, Claimed, Open], 0],
])("login gifts on day 2, pack %i, claimed %j", (buy, awards, states, dot) => {
  wait(1);
  const model = LoginGiftModel.Ins;
  model.SLoginWelfareInfo({ id: 4001, day: 2, buy, awards });
  const days = model.GetActData(4001).slice(0, 3);
  expect([days.map((row) => model.GetAwardState(4001, row)), model.GetRedDotNode(4001)]).toEqual([
    states,
    dot,
  ]);
});

it("opens the days of a recharge one after the other, and the next one at midnight", () => {
  const model = ContinuousRechargeModel.Ins;
  const states = () => model.GetActData(4003).map((row) => model.GetAwardState(4003, row));
  wait(2);
  model.SRechargeGift({ id: 4003, index: 2, recharge: 4, award: [1] });
  const { Claimed, Claimable, Open, Locked } = AwardState;
  expect(states()).toEqual([Claimed, Claimable, Open, Locked, Locked]);
  expect(model.GetActData(4003).map((row) => model.GetRechargeValue(4003, row))).toEqual([6, 6, 4, 0, 0]);
  wait(3);
  expect(states()).toEqual([Claimed, Claimable, Open, Open, Locked]);
});

it("shows the menu of the chapter awards as long as one is left", () => {
  const model = RechargeGiftModel.Ins;
  const claimed = (count: number) => Array.from({ length: 10 }, (_, index) => Number(index >= 10 - count));
  wait(1);
  expect(model.CheckChapterOpen([5013])).toBe(false);
  // The last one is claimed, others are not.
  model.SRechargeGift({ id: 5013, val: 30, awards: claimed(9) });
  expect([model.CheckChapterOpen([5013]), model.GetReddotState(5013)]).toEqual([true, 1]);
  model.SRecShargeGiftAward({ id: 5013, index: 1 });
  expect([model.CheckChapterOpen([5013]), model.GetReddotState(5013)]).toEqual([false, 0]);
  wait(7);
  model.SRechargeGift({ id: 5013, val: 30, awards: claimed(0) });
  expect(model.CheckChapterOpen([5013])).toBe(false);
});
