import { expect, it, vi } from "vitest";
import { type MsgId as Id, MsgId } from "../../src/net/schema/ProtoDict";
import { AttrID, SystemAttrType } from "../../src/shared/attributes";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import { bonuses } from "../bonuses";
import { guest, noon } from "../test/guest";
import { deedsInAll } from "./quests";

const Minute = 60_000;
const Hour = 60 * Minute;
const Day = 24 * Hour;

const { player, give, clear, ask, last, bot } = guest();
const gold = () => player().state.money[MoneyType.AWARD_GOLD] ?? 0;
const later = (time: number) => {
  vi.setSystemTime(Date.now() + time);
  player().run(() => {});
};
/** What a request brings in gold; nothing when it is refused. */
async function gain(msg: Id, message = {}): Promise<number | undefined> {
  const before = gold();
  const refusal = await ask(msg, message as never);
  return refusal === undefined ? gold() - before : undefined;
}
const done = undefined;

it("gathers gold by the whole minute, up to eight hours, at the pace of the last cleared chapter", async () => {
  later(90_000);
  expect(await ask(MsgId.hangupTimeAward)).toBe("尚未开放");
  clear(10);
  const minute = Math.round(10 * 1.07 ** 10);
  expect(await gain(MsgId.hangupTimeAward)).toBe(minute);
  // Half a minute was left over.
  later(30_000);
  expect(await gain(MsgId.hangupTimeAward)).toBe(minute);
  expect(await ask(MsgId.hangupTimeAward)).toBe("才刚收过，过一分钟再来");
  later(3 * Day);
  expect(await gain(MsgId.hangupTimeAward)).toBe(480 * minute);
  // A clock that goes back takes nothing, and holds nothing up.
  later(noon - Date.now());
  expect(await ask(MsgId.hangupTimeAward)).toBe("才刚收过，过一分钟再来");
  later(Minute);
  expect(await gain(MsgId.hangupTimeAward)).toBe(minute);
  expect(deedsInAll(player(), Deed.IdleClaim)).toBe(4);
});

it.each([
  ["idle time", MsgId.hangupQuickAward, 30, [20, 20], 20, 120 * 18],
  ["the mine", MsgId.miningQuickAward, 32, [10, 20, 20], 10, 240 * 5 * 1.27],
] as const)(
  "sells some hours of %s at once, a few times a day, and one for an ad",
  async (_of, request, ad, prices, first, most) => {
    clear(9);
    expect(await gain(request)).toBeUndefined();
    const sum = prices.reduce<number>((all, price) => all + price, 0);
    give(MoneyType.AWARD_DIAMOND, sum + first);
    for (const _price of prices) expect(await gain(request)).toBe(Math.floor(most));
    expect(deedsInAll(player(), Deed.DiamondsSpent)).toBe(sum);
    expect(await ask(request)).toBe("今日次数已用完");
    const watch = { msg: `@award 10 ${ad} 1` };
    expect([await gain(MsgId.commGM, watch), await ask(MsgId.commGM, watch)]).toEqual([
      Math.floor(most),
      "今日次数已用完",
    ]);
    later(Day);
    expect([await gain(request), await gain(MsgId.commGM, watch)]).toEqual([
      Math.floor(most),
      Math.floor(most),
    ]);
  },
);

it("lets summoned heroes dig, each in one pit that is open", async () => {
  const pits = () => (player().game.views.get(MsgId.miningInfo)!(player()) as { pos: number[] }).pos;
  const dig = (pos: number, id: number) => ask(MsgId.miningHero, { pos, id });
  expect(await ask(MsgId.miningActHero, { pos: 2 })).toBe("解锁条件未满足");
  clear(9);
  expect(pits()).toEqual([-1, 0, 0, 0, 0, 0]);
  expect([await dig(2, 1), await dig(1, 5), await dig(9, 1)]).toEqual([
    "矿坑未解锁",
    "尚未召唤该英雄",
    "矿坑不存在",
  ]);
  player().run(() => {
    player().state.money[MoneyType.AWARD_GOLD] = 4999;
  });
  expect(await ask(MsgId.miningActHero, { pos: 2 })).toBe("金币不足");
  give(MoneyType.AWARD_GOLD, 1);
  expect([await ask(MsgId.miningActHero, { pos: 2 }), gold()]).toEqual([done, 0]);
  expect([await dig(1, 1), await dig(2, 1), await dig(2, 4)]).toEqual([done, "该英雄已在矿坑中", done]);
  expect(pits()).toEqual([1, 4, 0, 0, 0, 0]);
  later(Hour);
  // 27 % of the chapter, 0.2 % of each hero.
  expect(await gain(MsgId.miningTimeAward)).toBe(Math.floor(60 * 5 * 1.274));
  expect([await dig(1, 0), pits()[0]]).toEqual([done, -1]);
});

it("signs a day once, goes on after days away, and begins the next set after seven", async () => {
  expect(await ask(MsgId.dailySignSign)).toBe("尚未开放");
  const info = () => player().state.signIn;
  for (let day = 1; day <= 7; day++) {
    later(day === 4 ? 3 * Day : Day);
    expect([await ask(MsgId.dailySignSign), last(MsgId.dailySignSign)]).toMatchObject([done, { day }]);
    expect(await ask(MsgId.dailySignSign)).toBe("今天已经签到过了");
  }
  later(Day);
  expect(info()).toMatchObject({ set: 2, day: 0, isToday: false, total: 7 });
});

it("gives a chest for every other day, and a new row of them after the fifth", async () => {
  const claim = (days: number) => ask(MsgId.dailySignAward, { days });
  const no = "领取条件不足";
  player().run(() => {
    player().state.signIn.total = 11;
  });
  expect([await claim(12), await claim(3), await claim(0), await claim(-2)]).toEqual([no, no, no, no]);
  for (const days of [2, 4, 8, 10]) expect(await claim(days)).toBe(done);
  expect([await claim(2), await claim(6)]).toEqual([no, done]);
  // The page ticks off the sixth day before it hears of the next row.
  const { received } = bot();
  const order = received
    .map(({ id }) => id)
    .filter((id) => id === MsgId.dailySignAward || id === MsgId.dailySignInfo);
  expect(order).toEqual([MsgId.dailySignAward, MsgId.dailySignInfo]);
  expect(last(MsgId.dailySignInfo)).toMatchObject({ awardbegDay: 10, award: [0, 0, 0, 0, 0] });
  expect(await claim(12)).toBe(no);
});

it("blesses another job each day, in battle too once its system is open", async () => {
  const blessed = () => bonuses(player(), SystemAttrType.TodayBless);
  expect(blessed()).toEqual({});
  player().run(() => void player().state.systems.push(14));
  const [first] = Object.keys(blessed()).map(Number);
  expect(blessed()).toEqual({ [first]: 1000 });
  // The page knows of it before the first battle of the day, though the player only stands there.
  vi.setSystemTime(noon + Day);
  player().game.tick();
  await ask(MsgId.actorBeatTime);
  const next = first === AttrID.AtkRate_Job_6 ? AttrID.AtkRate_Job_1 : first + 1;
  expect([last(MsgId.dailyBlessInfo), blessed()]).toMatchObject([{ attrType: next }, { [next]: 1000 }]);
});

it("asks each survey from a level on, and thanks once", async () => {
  const answer = (id: number) => ask(MsgId.commQuestion, { id });
  const flags = () => player().state.surveys;
  const no = "没有待回答的问卷";
  expect([await answer(1), flags()]).toEqual([no, [1, 1, 1]]);
  player().run(() => {
    player().state.level = 30;
  });
  expect([flags(), await answer(3), await answer(9)]).toEqual([[0, 0, 1], no, no]);
  expect([await answer(1), last(MsgId.commQuestion), await answer(1)]).toMatchObject([
    done,
    { status: [1, 0, 1] },
    no,
  ]);
});
