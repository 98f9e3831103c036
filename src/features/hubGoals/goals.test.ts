/*
 * Runs the goal models against the event tables with a mocked server clock and hand-made messages.
 * Each test sets the time with wait or sends the opening and closing events itself, feeds the
 * model as the socket would, and reads back states. The models are singletons, so what one test
 * leaves behind is there for the next unless Clear is called.
 */
import { afterEach, beforeAll, expect, it, vi } from "vitest";
import rows from "../../../content/tables/hubEvents";
import { CFG, CfgMgr, EventSystem, GameEvent, TimeUtil } from "../../base";
import { operact } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import type { Tables } from "../../shared/tables";
import { ActivityModel } from "../activity/ActivityModel";
import { startItems } from "../common/fixture";
import { ContinuousRechargeModel } from "./ContinuousRechargeModel";
import { DayState } from "./LoginGiftData";
import { LoginGiftModel } from "./LoginGiftModel";
import { RechargeGiftModel } from "./RechargeGiftModel";

const day = 86_400;
const begin = 100 * day;

beforeAll(() => {
  startItems();
  const open = (openId: number) => ({ openId, actType: 1, duration: 7 * day });
  const actOpenConfig = { 4001: open(4001), 4003: open(4003), 5013: open(5013) };
  CfgMgr.Ins.SetTables({ ...CFG, ...rows, actOpenConfig } as unknown as Tables);
});
// Puts the real clock back, so no test inherits the day of another.
afterEach(() => vi.restoreAllMocks());

/** So many days after the events have begun. */
function wait(days: number): void {
  vi.spyOn(TimeUtil, "GetServerTime").mockReturnValue(begin + days * day);
  // The acts are sent anew with each change of day, with the same seven-day window.
  for (const id of [4001, 4003, 5013])
    ActivityModel.Ins.SOperActUpdate(new operact.Act({ id, begTime: begin, endTime: begin + 7 * day }));
}

const { Claimable, HalfClaimed, Claimed, Open } = DayState;

// Award 1 leaves a day HalfClaimed with or without the pack, but the dot lights for it only with
// pack 1, as the second and third rows show.
it.each<[buy: number, awards: number[], states: DayState[], dot: number]>([
  [0, [], [Claimable, Claimable, Open], 1],
  [0, [1, 1], [HalfClaimed, HalfClaimed, Open], 0],
  [1, [1, 3], [HalfClaimed, Claimed, Open], 1],
  [1, [2, 3], [Claimed, Claimed, Open], 0],
])("login gifts on day 2, pack %i, claimed %j", (buy, awards, states, dot) => {
  wait(1);
  const model = LoginGiftModel.Ins;
  model.SLoginWelfareInfo({ id: 4001, day: 2, buy, awards });
  const days = model.GetActData(4001)!.awardDatas.slice(0, 3);
  expect([days.map((row) => row.GetAwardState()), model.GetRedDotNode(4001)]).toEqual([states, dot]);
});

it("opens the days of a recharge one after the other, and the next one at midnight", () => {
  const model = ContinuousRechargeModel.Ins;
  const states = () => model.GetActData(4003)!.rechargeDatas.map(({ awardState }) => awardState);
  wait(2);
  // Two days are done at 6, the third stands at 4, and day 1 is claimed. The fourth opens further
  // down without another message about recharges.
  model.SRechargeGift({ id: 4003, index: 2, recharge: 4, award: [1] });
  const { Claimed, Claimable, Open, Locked } = AwardState;
  expect(states()).toEqual([Claimed, Claimable, Open, Locked, Locked]);
  expect(model.GetActData(4003)!.rechargeDatas.map((row) => row.GetRechargeValue())).toEqual([6, 6, 4, 0, 0]);
  wait(3);
  expect(states()).toEqual([Claimed, Claimable, Open, Open, Locked]);
});

it("shows the menu of the chapter awards as long as one is left", () => {
  const model = RechargeGiftModel.Ins;
  // Ones fill the end: claimed(9) is a 0 and nine 1s, so the first goal alone is left and claiming
  // index 1 closes the menu.
  const claimed = (count: number) => Array.from({ length: 10 }, (_, index) => Number(index >= 10 - count));
  wait(1);
  expect(model.CheckChapterOpen([5013])).toBe(false);
  // The last one is claimed, others are not.
  model.SRechargeGift({ id: 5013, val: 30, awards: claimed(9) });
  expect([model.CheckChapterOpen([5013]), model.GetReddotState(5013)]).toEqual([true, 1]);
  model.SRecShargeGiftAward({ id: 5013, index: 1 });
  expect([model.CheckChapterOpen([5013]), model.GetReddotState(5013)]).toEqual([false, 0]);
  wait(7);
  // Claimed goals outlive later messages, so without Clear the false could come from them and not
  // from the event having ended.
  model.Clear();
  model.SRechargeGift({ id: 5013, val: 30, awards: claimed(0) });
  expect(model.CheckChapterOpen([5013])).toBe(false);
});

it("keeps what it hears before an event opens, and claims until the event ends", () => {
  const model = RechargeGiftModel.Ins;
  model.Clear();
  model.OnPlayerInit();
  const state = () => model.GetActData(5013)?.rechargeDatas[0].awardState;
  const hear = (award: number) => model.SRechargeGift({ id: 5013, val: 3, awards: [award] });
  hear(1);
  const told = [state()];
  EventSystem.DispatchEvent(GameEvent.Event_ActiveOpen, [11, 5013]);
  hear(0);
  told.push(state());
  EventSystem.DispatchEvent(GameEvent.Event_ActiveEnd, [11, 5013]);
  told.push(state());
  // After the end the old claim is still readable; the next message starts afresh, and value 3
  // makes the first goal Claimable.
  hear(0);
  const { Claimed, Claimable } = AwardState;
  expect([...told, state()]).toEqual([Claimed, Claimed, Claimed, Claimable]);
});
