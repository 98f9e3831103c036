import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { MsgId, type Response } from "../../src/net/schema/ProtoDict";
import { PlayType } from "../../src/shared/battle";
import { MoneyType } from "../../src/shared/money";
import { ComebackPack } from "../../src/shared/packs";
import { ShopType } from "../../src/shared/shop";
import type { AwardRecord } from "../../src/shared/tables";
import { serverTime } from "../clock";
import { grant } from "../goods";
import { guest } from "../test/guest";

const { AWARD_BOXKEY, AWARD_DIAMOND, AWARD_HERO, AWARD_HeroExChange, AWARD_HeroExp } = MoneyType;
/** A Saturday. */
const saturday = new Date(2026, 4, 2, 12).getTime();

const { player, held, bot, clear, later } = guest({ at: saturday });
const award = (type: MoneyType, count: number, id = 0): AwardRecord => ({ type, id, count });
const give = (...awards: AwardRecord[]) => player().run(() => void grant(player(), awards));
const change = (state: Partial<ReturnType<typeof player>["state"]>) =>
  player().run(() => void Object.assign(player().state, state));

/** What the server sends for it, by message. */
async function after(act: () => void) {
  await bot().ask(MsgId.actorBeatTime);
  bot().received.length = 0;
  act();
  await bot().ask(MsgId.actorBeatTime);
  const all = bot().received.splice(0);
  return <Id extends MsgId>(id: Id) =>
    all.filter((entry) => entry.id === id).map(({ message }) => message as Response<Id>);
}
/** Milliseconds by the steady clock that players have spent looking at goods. */
let looked = 0;
const steady = performance.now.bind(performance);
beforeAll(() => void vi.spyOn(performance, "now").mockImplementation(() => steady() + looked));
afterAll(() => void vi.restoreAllMocks());
function buying(storeType: ShopType, id: number) {
  looked += 2000;
  return after(() => bot().send(MsgId.storeBuy, { storeType, id }));
}
const command = (msg: string) => after(() => bot().send(MsgId.commGM, { msg }));
const watching = (ad: number) => command(`@award ${MoneyType.AWARD_AD} ${ad} 1`);

it("opens a chest for its key, then for its price, and reveals what was in it", async () => {
  give(award(AWARD_DIAMOND, 100), award(AWARD_BOXKEY, 1, 1));
  for (const [left, times] of [
    [100, 1],
    [80, 2],
  ]) {
    const sent = await buying(ShopType.BoxShop, 1);
    expect([held(AWARD_DIAMOND), held(AWARD_BOXKEY, 1)]).toEqual([left, 0]);
    expect(sent(MsgId.storeBuy)).toMatchObject([{ storeType: ShopType.BoxShop, id: 1, times }]);
    expect(sent(MsgId.commShowAward)).toMatchObject([
      { way: 1, id: 1, list: [{ type: AWARD_HERO, count: 5 }] },
    ]);
  }
});

it("lets the player open a chest that was won: fragments of a hero whom they have met", async () => {
  const chest = award(MoneyType.AWARD_HERO_BOX, 1, 2);
  const [epic, fine] = [9, 1].map((id) => ({ ...player().state.heroes[1], id }));
  change({ heroes: { 1: fine, 5: epic }, chestLevel: 2 });
  for (let times = 0; times < 5; times++) {
    const rest: AwardRecord[] = [];
    const sent = await after(() => player().run(() => void rest.push(...grant(player(), [chest]))));
    expect(sent(MsgId.commShowAward)).toMatchObject([
      { way: 4, id: 2, list: [{ type: AWARD_HERO, id: 5, count: 5 }] },
    ]);
    // What else was in it comes with the other awards.
    expect(rest).toMatchObject([{ type: AWARD_HeroExp, count: 6 }]);
  }
});

it.each([
  ["what is sold out", 40_000, ShopType.DiscountsShop, 2, "今天已经卖完了", [2]],
  ["what costs more than there is", 19, ShopType.BoxShop, 1, "钻石不足", []],
  ["what is still locked", 40_000, ShopType.BoxShop, 3, "商品尚未解锁", []],
  ["what takes an ad", 40_000, ShopType.DiscountsShop, 1, "无法这样购买", []],
  ["what takes money", 40_000, ShopType.DiamondShop, 402, "无法这样购买", []],
  ["goods of another shop", 40_000, ShopType.GoldShop, 1, "商品不存在", []],
])(
  "refuses %s, takes nothing, and tells what the shop looks like",
  async (_what, money, shop, id, text, bought) => {
    give(award(AWARD_DIAMOND, money));
    for (const deal of bought) await buying(ShopType.DiscountsShop, deal);
    const before = held(AWARD_DIAMOND);
    const sent = await buying(shop, id);
    expect(sent(MsgId.commTipmsg)).toMatchObject([{ msg: text }]);
    expect([held(AWARD_DIAMOND), sent(MsgId.storeBuy), sent(MsgId.commShowAward)]).toEqual([before, [], []]);
    const deals = sent(MsgId.storeInfo).find(({ storeType }) => storeType === ShopType.DiscountsShop)!;
    expect(deals.dayBuy[1]).toMatchObject({ id: 2, times: bought.length });
  },
);

it("changes the deals for an ad, then for rising prices, as often as a day allows", async () => {
  give(award(AWARD_DIAMOND, 1000));
  await watching(11);
  expect(held(AWARD_HeroExp)).toBe(40);
  expect((await watching(11))(MsgId.commTipmsg)).toHaveLength(1);
  const first = player().state.deals;
  await watching(4);
  expect(player().state.deals).toHaveLength(first.length);
  expect(player().state.deals).not.toEqual(first);
  const spent = [];
  for (const _ of [1, 2, 3, 4]) {
    const before = held(AWARD_DIAMOND);
    await after(() => bot().send(MsgId.storeRefresh, { storeType: ShopType.DiscountsShop }));
    spent.push(before - held(AWARD_DIAMOND));
  }
  expect(spent).toEqual([20, 40, 60, 0]);
  expect((await watching(4))(MsgId.commTipmsg)).toHaveLength(1);
  // New goods can be had, what was free has been.
  expect((await buying(ShopType.DiscountsShop, 2))(MsgId.storeBuy)).toMatchObject([{ id: 2, dayTimes: 1 }]);
  expect((await watching(11))(MsgId.commTipmsg)).toHaveLength(1);
});

it.each([
  ["the new day that the purchase itself begins", () => vi.setSystemTime(new Date(2026, 4, 3, 0, 1))],
  ["a refresh", () => bot().send(MsgId.storeRefresh, { storeType: ShopType.DiscountsShop })],
])("sells no new deal in place of an old one after %s", async (_what, change) => {
  give(award(AWARD_DIAMOND, 5000), award(MoneyType.AWARD_GOLD, 1_000_000));
  looked += 2000;
  const old = player().state.deals;
  const sent = await after(() => {
    change();
    bot().send(MsgId.storeBuy, { storeType: ShopType.DiscountsShop, id: 2 });
  });
  const told = sent(MsgId.storeInfo).findLast(({ storeType }) => storeType === ShopType.DiscountsShop);
  expect([sent(MsgId.storeBuy), sent(MsgId.commTipmsg)]).toMatchObject([
    [],
    [{ msg: "特惠刚刚换新，请重新挑选" }],
  ]);
  expect(told?.list).toEqual(player().state.deals);
  expect(told?.list).not.toEqual(old);
  expect((await buying(ShopType.DiscountsShop, 2))(MsgId.storeBuy)).toMatchObject([{ id: 2, dayTimes: 1 }]);
});

it("sells for the week again on Monday, and tells pages that are open", async () => {
  give(award(AWARD_HeroExChange, 1000));
  const legend = 707;
  await buying(ShopType.ExchangeShop, legend);
  const nextDay = (days: number) =>
    after(() => {
      vi.setSystemTime(new Date(2026, 4, 2 + days, 0, 1));
      player().game.tick();
    });
  const timesOn = async (days: number) => {
    const shops = (await nextDay(days))(MsgId.storeInfo);
    const { buy, dayBuy } = shops.findLast(({ storeType }) => storeType === ShopType.ExchangeShop)!;
    return [buy, dayBuy].map((list) => list.find(({ id }) => id === legend)?.times);
  };
  expect(await timesOn(1)).toEqual([1, 0]);
  expect((await buying(ShopType.ExchangeShop, legend))(MsgId.commTipmsg)).toMatchObject([
    { msg: "已经卖完了" },
  ]);
  expect(await timesOn(2)).toEqual([0, 0]);
  expect((await buying(ShopType.ExchangeShop, legend))(MsgId.storeBuy)).toMatchObject([{ times: 1 }]);
  // A clock that was far ahead takes no week away.
  change({ shopDay: player().state.day + 100 });
  expect(await timesOn(3)).toEqual([0, 0]);
});

it("gives twice the diamonds for the first payment of each amount", async () => {
  await command("@recharge 4");
  expect(held(AWARD_DIAMOND)).toBe(600);
  await command("@recharge 4");
  expect(held(AWARD_DIAMOND)).toBe(900);
});

it("opens packs by their conditions and closes them with their last buy", async () => {
  const open = () => player().state.packs;
  const news = await after(() => change({ chapter: 3, chapterDays: 99 }));
  expect([open(), news(MsgId.storeGiftUpdate)]).toMatchObject([[1], [{ id: 1, endTime: -1 }]]);
  const before = held(AWARD_DIAMOND);
  const paid = await command("@recharge 101");
  expect([open(), paid(MsgId.storeGiftUpdate)]).toMatchObject([[], [{ id: 1, endTime: 0, status: 1 }]]);
  expect((await command("@recharge 101"))(MsgId.commTipmsg)).toMatchObject([
    { msg: "礼包已经买过了" },
    { msg: "你付的6元换成了60钻石，在信箱里" },
  ]);
  expect(held(AWARD_DIAMOND) - before).toBe(60);
});

it("offers comfort for a day after the first defeat at a boss, and never again", async () => {
  const boss = (chapter: number) => {
    const days = player().game.tables.chapterCnf[chapter];
    return Number(Object.keys(days).find((day) => days[Number(day)].bossCD === 0));
  };
  const lose = (id: number, day: number, isBeaten = true) => {
    const result = { day, isWon: false, isBeaten, awards: [], firstAwards: [] };
    change({ battle: { uid: 1, playType: PlayType.Mainline, id, result } as never });
  };
  const isOpen = () => player().state.packs.includes(ComebackPack);
  clear(6);
  // On an easy day, too early in the game, given up.
  for (const [chapter, day, isBeaten] of [
    [6, boss(6) - 1, true],
    [5, boss(5), true],
    [6, boss(6), false],
  ] as const) {
    lose(chapter, day, isBeaten);
    expect(isOpen()).toBe(false);
  }
  const news = await after(() => lose(7, boss(7)));
  expect(news(MsgId.storeGiftUpdate)).toMatchObject([
    { id: ComebackPack, endTime: serverTime() + 86_400, status: 0 },
  ]);
  change({ battle: null });
  expect(isOpen()).toBe(true);
  later(1);
  expect(isOpen()).toBe(false);
  lose(7, boss(7));
  expect(isOpen()).toBe(false);
});

it("takes diamonds at once from who has no ads, in the order that his page shows", async () => {
  give(award(AWARD_DIAMOND, 1000));
  const paid = [];
  for (let change = 0; change < 4; change++) {
    const before = held(AWARD_DIAMOND);
    await after(() => bot().send(MsgId.storeRefresh, { storeType: ShopType.DiscountsShop }));
    paid.push(before - held(AWARD_DIAMOND));
  }
  expect(paid).toEqual([20, 40, 60, 0]);
});

it("gives the awards of ads without them to owners of the pack alone", async () => {
  change({ level: 13 });
  const use = () => after(() => bot().send(MsgId.storeUseNoAd, { id: 11 }));
  expect((await use())(MsgId.commTipmsg)).toHaveLength(1);
  expect((await command("@recharge 100"))(MsgId.storeNoAdInfo)).toMatchObject([{ buy: 1 }]);
  await use();
  expect(held(AWARD_HeroExp)).toBe(40);
});
