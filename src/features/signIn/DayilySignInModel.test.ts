import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { ports } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { AwardState } from "../../shared/awardState";
import { startItems } from "../common/fixture";
import { waitForNews } from "../home/fixture";
import { stateOf } from "./DayCard";
import { DayilySignInModel } from "./DayilySignInModel";

const model = DayilySignInModel.Ins;
const sent = vi.fn();
const open = vi.fn();

beforeAll(startItems);
beforeEach(() => {
  vi.spyOn(MainSocket.Ins, "sendMsg").mockImplementation(sent);
  vi.spyOn(ports.windows, "OpenWin").mockImplementation(open);
  sent.mockClear();
  open.mockClear();
});
afterEach(() => void vi.restoreAllMocks());

const info = (day: number, today: number, awardDays = day, ...award: number[]) =>
  model.SDailySigninInfo({ id: 1, day, today, awardbegDay: 0, awardDays, award });
const cards = () => [1, 2, 3, 4, 5, 6, 7].map(stateOf);
const { Claimed, Claimable, Open } = AwardState;

it.each([
  ["begins", 0, 0, [Claimable, Open, Open, Open, Open, Open, Open]],
  ["goes on", 2, 0, [Claimed, Claimed, Claimable, Open, Open, Open, Open]],
  ["rests until tomorrow", 3, 1, [Claimed, Claimed, Claimed, Open, Open, Open, Open]],
  ["ends", 7, 1, Array(7).fill(Claimed)],
])("%s with one card a day", async (_when, day, today, states) => {
  info(day, today);
  await waitForNews();
  expect([cards(), open.mock.calls.length]).toEqual([states, today === 0 ? 1 : 0]);
});

it("signs only the card of today, and counts what the server answers", () => {
  info(2, 0);
  for (const card of [2, 4, 3]) model.DailySignin(card);
  expect(sent.mock.calls.map(([id]) => id)).toEqual([MsgId.dailySignSign]);
  sent.mock.lastCall![2]({ day: 3 });
  model.DailySignin(4);
  expect([sent.mock.calls.length, cards()[2], model.GetRewardDayNums()]).toEqual([1, Claimed, 3]);
});

it("has a red dot for today and for each gift that is reached", () => {
  info(5, 0, 5, 1);
  expect(model.GetRedDotNums()).toBe(2);
  model.GetDailyAward(4);
  sent.mock.lastCall![2]({ days: 4 });
  expect([model.GetRedDotNums(), model.GetRewardItemStatus(1), model.GetRewardItemStatus(5)]).toEqual([
    1,
    true,
    false,
  ]);
});
