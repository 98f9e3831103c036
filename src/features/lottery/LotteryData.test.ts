import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CFG, CfgMgr, ports, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import type { other } from "../../net/schema/schema.js";
import type { Tables } from "../../shared/tables";
import type { PoolRow } from "../../shared/tables/lottery";
import { ActivityModel } from "../activity/ActivityModel";
import { CommModel } from "../common/CommModel";
import { startItems } from "../common/fixture";
import { PlayerModel } from "../player/PlayerModel";
import type { LotteryCheckData } from "../shop/LotteryCheckData";
import { LotteryBtn } from "./LotteryData";
import { LotteryModel } from "./LotteryModel";

const { left, right } = LotteryBtn;
const model = LotteryModel.Ins;
const diamonds = (count: number) => ({ type: 3, id: 0, count });
const keys = (count: number, id = 10002) => ({ type: 6, id, count });

const single: PoolRow = {
  group: 1,
  sequence: 1,
  back: 1,
  rule: 101,
  awardDec: "",
  adComsume: { type: 10, id: 21, count: 1 },
  itemOneComsume: keys(1),
  diamondOneComsume: diamonds(30),
};
const ten: PoolRow = {
  ...single,
  sequence: 2,
  limit: 1,
  awardDec: "{0}, {1}",
  upAwardTimes: 10,
  superAwardTimes: 60,
  itemTenComsume: keys(10),
  diamondTenComsume: diamonds(155),
};
const pools = { 1: ten, 2: single, 3: { ...ten, group: 2, openId: 4005 }, 4: { ...ten, group: 0 } };

const sent = vi.fn();
const opened = vi.fn();
const pool = (id: number) => model.GetLotteryData(id)!;
const hold = (count: number) => model.S_SLotteryKeyUpdate({ key: 10002, count });
const info = (type: number, more: Partial<other.LotteryInfo> = {}): other.LotteryInfo => ({
  type,
  adTimes: 0,
  adCd: 0,
  typeTimes: [13, 3, 13],
  bless: 0,
  select: 0,
  ...more,
});

beforeAll(() => {
  startItems();
  CfgMgr.Ins.SetTables({ ...CFG, lotterytypeConfig: pools } as unknown as Tables);
});
beforeEach(() => {
  vi.spyOn(MainSocket.Ins, "sendMsg").mockImplementation((_id, message) => void sent(message));
  vi.spyOn(MainSocket.Ins, "whenDone").mockImplementation((done) => done());
  vi.spyOn(ports.windows, "OpenWin").mockImplementation((...window) => void opened(...window));
  model.Clear();
  model.OnPlayerInit();
});
afterEach(() => {
  vi.restoreAllMocks();
  CommModel.Ins.Clear();
  sent.mockClear();
  opened.mockClear();
});

it.each([
  ["a ten-draw with three keys", 1, right, 3, 10, 7, 112],
  ["a ten-draw without keys", 1, right, 0, 10, 10, 160],
  ["the only button of a pool without ten-draws", 2, right, 0, 1, 1, 30],
])("asks for the price of the missing keys: %s", (_what, id, button, held, times, missing, price) => {
  const balance = vi.spyOn(PlayerModel.Ins, "GetMoney_Id").mockReturnValue(price);
  hold(held);
  expect(pool(id).Draw(button)).toBe(false);
  const [window, question] = opened.mock.lastCall as [string, LotteryCheckData];
  expect([window, question]).toMatchObject([
    "BuyBoxView",
    { times, useAward: diamonds(price), useAwardKey: { count: missing }, haveAwardKey: { count: held } },
  ]);
  question.clickFun();
  expect(sent.mock.calls).toEqual([[{ type: id, times, isDiamond: 0 }]]);
  // Who wants no more questions is not asked until the next login; who has too little sends nothing.
  model.isUnasked = true;
  pool(id).Draw(button);
  balance.mockReturnValue(price - 1);
  pool(id).Draw(button);
  expect([sent.mock.calls.length, opened.mock.calls.length]).toEqual([2, 1]);
  CommModel.Ins.Clear();
  pool(id).Draw(button);
  expect(opened).toHaveBeenCalledTimes(2);
});

it("lists the open pools in their order, and calls as soon as one has a key or a draw for an ad", () => {
  const running = vi.spyOn(ActivityModel.Ins, "GetCOpenActiveData").mockReturnValue(undefined);
  const ids = () => [1, 2, 3].map((group) => model.GetShowList(group).map(({ Id }) => Id));
  expect([ids(), model.GetOpenList()]).toEqual([[[2, 1], [], []], [1]]);
  running.mockReturnValue({} as never);
  expect([ids(), model.GetOpenList()]).toEqual([
    [[2, 1], [3], []],
    [1, 2],
  ]);
  const time = vi.spyOn(TimeUtil, "GetServerTime").mockReturnValue(100);
  const calls = (adCd: number, held: number) => {
    model.S_SLotteryInfo({ list: [1, 2, 3, 4].map((type) => info(type, { adCd })) });
    hold(held);
    return model.GetRedNum();
  };
  expect([calls(-1, 0), calls(100, 0), calls(-1, 1)]).toEqual([0, 0, 1]);
  time.mockReturnValue(101);
  expect(calls(100, 0)).toBe(1);
});

it("tells how many draws are left to the sure heroes; a mere update leaves the counts", () => {
  expect(pool(1).GetAwardDec()).toBe("10, 60");
  model.S_SLotteryInfo({ list: [info(1), info(99)] });
  model.S_LotteryInfo(info(1, { typeTimes: [], bless: 5 }));
  expect([pool(1).GetAwardDec(), pool(1).bless]).toEqual(["7, 47", 5]);
  const award = { type: 2, id: 0, count: 1, prop: [] };
  const list = [1, 2].map((awardtype) => ({ awardtype, award }));
  model.S_CLottery({ type: 1, times: 10, list, flag: 1, typeTimes: [14, 4, 14] });
  expect(pool(1).GetAwardDec()).toBe("6, 46");
  expect(opened.mock.lastCall).toMatchObject([
    "LotteryShowView",
    [1, 2].map((awardType) => ({ id: 1, lotteryType: 10, ad: 1, lotteryAwardList: { awardType } })),
  ]);
  expect(pool(1).HaveKey(left)).toBe(false);
});
