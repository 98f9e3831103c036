/*
 * Plays the hub events as one guest of level 30 and compares what each request is refused with, so
 * `undefined` in an expected list means that it went through. Time moves by `later`, whose number
 * is counted from the start of a test and not from the last call: 13 is a Thursday and 17 the
 * Monday after it. Claims are tried twice or too early on purpose, to show that the same refusal
 * covers both.
 */
import { expect, it } from "vitest";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { Deed } from "../../src/shared/deeds";
import { did } from "../deeds";
import { guest } from "../test/guest";

const { player, diamonds, later, ask } = guest({ level: 30 });
/**
 * Gives the awards of the first letter with this title, or `undefined` when no such letter came.
 */
const letter = (title: string) => player().state.letters.find((one) => one.title === title)?.awards;
const recharge = (id: number) => ask(MsgId.commGM, { msg: `@recharge ${id}` });
const no = "领取条件不足";

it("gives something for each day on which the player comes, more with the pack, and the rest by letter", async () => {
  const claim = (index: number) => ask(MsgId.operActLoginWelfareAward, { id: 4001, index });
  expect([await claim(1), await claim(1), await claim(2), diamonds()]).toEqual([undefined, no, no, 20]);
  // Row 1 was claimed without the pack, so buying the pack opens its paid part and the same claim
  // succeeds once more.
  expect([await recharge(500), await recharge(500), await claim(1)]).toEqual([
    undefined,
    "已购买",
    undefined,
  ]);
  // The second visit opens row 2, which stays unclaimed until the event is over on day 7. Row 1
  // was taken in full, so the letter holds only row 2, with the paid part.
  later(1);
  later(7);
  expect(await claim(2)).toBe("活动已结束");
  // Two days were visited.
  expect(letter("野餐会结束了")).toEqual([
    { type: 3, id: 0, count: 20 },
    { type: 6, id: 10004, count: 10 },
    { type: 7, id: 2, count: 1 },
  ]);
});

it("gives awards for the stars of its guests, and sells a pack with each goal", async () => {
  const claim = (index: number) => ask(MsgId.operActHeroStarAward, { id: 4002, index });
  later(2);
  expect(await claim(1)).toBe(no);
  // A copy of hero 1 under another id, so the stars of hero 1 itself stay as they are.
  player().state.heroes[7] = { ...player().state.heroes[1]!, star: 2 };
  expect([await claim(1), await claim(1), await claim(2)]).toEqual([undefined, no, no]);
  expect([await recharge(501), await recharge(501), diamonds()]).toEqual([undefined, "已购买", 60]);
});

it("counts days with a recharge that is large enough", async () => {
  const claim = (index: number) => ask(MsgId.operActRechargeGiftAward, { id: 4003, index });
  later(2);
  expect(await claim(1)).toBe(no);
  // Two recharges on one day count as one day: the second row stays closed until the recharge on
  // day 3.
  await recharge(2);
  await recharge(2);
  expect([await claim(1), await claim(1), await claim(2)]).toEqual([undefined, no, no]);
  later(3);
  await recharge(2);
  expect(await claim(2)).toBeUndefined();
});

it("counts from the beginning of an event what it asks for", async () => {
  const claim = (index: number) => ask(MsgId.operActGoalAward, { id: 5006, index });
  const summon = (count: number) => player().run(() => did(player(), Deed.Summon, count));
  // These come before the event begins and must not count, or the first claim on day 9 would
  // succeed.
  summon(100);
  later(9);
  expect(await claim(1)).toBe(no);
  summon(12);
  // Twelve summons reach the first two goals but not the third; the second claim of goal 2 fails
  // because it is taken.
  expect([await claim(1), await claim(2), await claim(2), await claim(3)]).toEqual([
    undefined,
    undefined,
    no,
    no,
  ]);
  expect(diamonds()).toBe(15);
});

it("sells shelves that fill up each day, week or month, and exchanges stamps", async () => {
  const tries = async () => [await recharge(521), await recharge(523), await recharge(525)];
  const sold = "已达购买上限";
  // A Thursday, on which all of them stand there.
  later(13);
  expect([await tries(), await tries()]).toEqual([
    [undefined, undefined, undefined],
    [sold, sold, sold],
  ]);
  // Monday, then the first of June.
  later(17);
  // A new week has begun but not a new month, so only the third pack is still sold out.
  expect(await tries()).toEqual([undefined, undefined, sold]);
  later(31);
  expect(await tries()).toEqual([undefined, undefined, undefined]);

  const exchange = (index: number) => ask(MsgId.operActExchangeItem, { id: 5012, index });
  expect([await exchange(9), await exchange(5)]).toEqual(["商品不存在", "丰收邮票不足"]);
  const buy = (index: number) => ask(MsgId.operActSpecialBuy, { id: 4004, index });
  expect(await buy(2)).toBe("活动已结束");
});
