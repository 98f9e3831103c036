import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CFG, CfgMgr, EventSystem, GameEvent, ports, session, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { hero, store } from "../../net/schema/schema.js";
import { ShopType } from "../../shared/shop";
import type { Tables } from "../../shared/tables";
import { frames } from "../../ui/fixture";
import { CommModel } from "../common/CommModel";
import { startItems } from "../common/fixture";
import { hearNews, waitForNews } from "../home/fixture";
import { News } from "../home/HomeNews";
import { PlayerModel } from "../player/PlayerModel";
import type { BuyData } from "./BuyData";
import { ShopModel } from "./ShopModel";
import type { TeHuiGoodsData } from "./TeHuiGoodsData";
import { TeHuiShopModel } from "./TeHuiShopModel";

const diamonds = (count: number) => ({ type: 3, id: 0, count });
const ad = { type: 10, id: 11, count: 1 };
const goods = (id: number, type: number, price: object[], rest: object = {}) => ({
  id,
  type,
  price,
  goodsName: `goods ${id}`,
  goods: [diamonds(id)],
  unlockCond: [],
  shield: 0,
  shieldAdAndRecharge: 0,
  ...rest,
});
const pack = (id: number, rest: object = {}) => ({
  id,
  arrange: 2,
  EnterName: `Gift${id}`,
  unlockCond: [],
  price: [],
  isNeedpopWin: 0,
  ...rest,
});

const tables = {
  shopGoodsConfig: {
    1: goods(1, ShopType.BoxShop, [diamonds(20), diamonds(30)]),
    301: goods(301, ShopType.DiscountsShop, [ad], { dailyQuota: 1 }),
    302: goods(302, ShopType.DiscountsShop, [diamonds(50), diamonds(60)], { dailyQuota: 2 }),
    701: goods(701, ShopType.ExchangeShop, [diamonds(70)], { quota: 1 }),
  },
  shopGoodsGlobalConfig: { needRefreshShopClass: ShopType.DiscountsShop, refresh: [[7, 1]] },
  directGoodsConfig: { 1: pack(1, { arrange: 1 }), 2: pack(2, { isNeedpopWin: 1 }) },
};

const shop = ShopModel.Ins;
const packs = TeHuiShopModel.Ins;
const now = 1000;
const opened = vi.fn();
const sent = vi.fn();
let money = 0;

const dealOut = (list: number[], dayBuy: store.Item[] = []) =>
  shop.SStoreInfo(new store.SStoreInfo({ storeType: ShopType.DiscountsShop, list, dayBuy }));
const shownPacks = (group: number) => {
  const list: TeHuiGoodsData[] = [];
  packs.SetShowGoodsList(group, list);
  return list;
};
const question = () => opened.mock.lastCall![1] as BuyData;

beforeAll(() => {
  startItems();
  CfgMgr.Ins.SetTables({ ...CFG, ...tables } as unknown as Tables);
  Object.assign(session, { serverTime: now, serverTimeAt: 0 });
});
beforeEach(() => {
  vi.spyOn(TimeUtil, "GetServerTime").mockReturnValue(now);
  vi.spyOn(PlayerModel.Ins, "GetMoney_Type").mockImplementation(() => money);
  vi.spyOn(ports.windows, "OpenWin").mockImplementation(opened);
  vi.spyOn(MainSocket.Ins, "sendOnce").mockImplementation(sent);
  money = 1000;
  shop.OnPlayerInit();
  packs.OnPlayerInit();
});
afterEach(() => {
  shop.Clear();
  packs.Clear();
  vi.restoreAllMocks();
  opened.mockReset();
  sent.mockReset();
});

it("names deals by their places, and asks anew when the price has changed meanwhile", () => {
  dealOut([301, 302, 302]);
  shop.CBuy(ShopType.DiscountsShop, 2, CFG.shopGoodsConfig[302]);
  const first = question();
  expect(first.price.count).toBe(50);
  shop.SBuy(new store.SBuy({ storeType: ShopType.DiscountsShop, id: 3, times: 1, dayTimes: 1 }));
  expect([first.clickFun(), sent.mock.calls.length, question().price.count]).toEqual([false, 0, 60]);
  money = 59;
  expect([question().clickFun(), sent.mock.calls.length]).toEqual([false, 0]);
  money = 60;
  expect(question().clickFun()).toBe(true);
  expect(sent.mock.lastCall).toMatchObject([MsgId.storeBuy, { storeType: 3, id: 3 }]);
});

it("buys nothing when other deals have taken the place of what was asked for", () => {
  dealOut([301, 302]);
  shop.CBuy(ShopType.DiscountsShop, 1, CFG.shopGoodsConfig[302]);
  dealOut([302, 301]);
  expect([question().clickFun(), sent.mock.calls.length]).toEqual([true, 0]);
});

it("still buys what was asked for when the line was lost meanwhile", () => {
  dealOut([301, 302]);
  shop.CBuy(ShopType.DiscountsShop, 1, CFG.shopGoodsConfig[302]);
  shop.Clear();
  shop.OnPlayerInit();
  dealOut([301, 302]);
  expect([question().clickFun(), sent.mock.lastCall]).toMatchObject([true, [MsgId.storeBuy, { id: 2 }]]);
});

it("opens a chest for the price in force, and without money while there is a key", () => {
  money = 25;
  const buy = () => {
    sent.mockClear();
    shop.CBuyBox(ShopType.BoxShop, 1);
    return sent.mock.calls.length;
  };
  expect(buy()).toBe(1);
  shop.SBuy(new store.SBuy({ storeType: ShopType.BoxShop, id: 1, times: 1, dayTimes: 1 }));
  expect(buy()).toBe(0);
  const key = new hero.BoxKey({ id: 1, count: 1 });
  shop.SHeroBoxKeyUpdate(key);
  expect(buy()).toBe(0);
  shop.SHeroBoxKey(new hero.SBoxKey({ list: [] }));
  shop.SHeroBoxKeyUpdate(key);
  expect(buy()).toBe(1);
});

it("celebrates a chest level that the player has risen to, not the one they come with", async () => {
  for (const level of [3, 3, 4]) shop.SHeroBox(new hero.SHeroBox({ level, exp: 0 }));
  await waitForNews();
  expect(opened.mock.calls).toEqual([["ChestUpLevelView"]]);
});

it("marks each deal that an ad brings, and the exchange until the player has looked", () => {
  dealOut([302, 301, 301], [new store.Item({ id: 2, times: 1 })]);
  expect([shop.GetReddotNums(), shop.GetExchangeShopCanBuy()]).toEqual([1, 1]);
  shop.SetFirstRed();
  expect(shop.GetExchangeShopCanBuy()).toBe(0);
});

const gift = (id: number, endTime: number) => new store.GiftStore({ id, endTime });

it("lists the packs of the server until their time is over, and skips those that no table knows", () => {
  const listener = vi.fn();
  EventSystem.AddEvent(GameEvent.Event_TeHuiShop_Update, listener, listener);
  const list = [gift(99, -1), gift(1, -1), gift(2, now + 60)];
  packs.SStoreInfo(new store.SGiftInfo({ list, flag: 1 }));
  EventSystem.RemoveCallerEvent(listener);
  expect(listener).toHaveBeenCalledOnce();
  const shown = () => [1, 2].map((group) => shownPacks(group).map(({ goodConfig }) => goodConfig.id));
  expect([shown(), packs.GetOpenLimitGifts(), packs.GetRemainTimeLimitGifts()]).toEqual([
    [[1], [2]],
    true,
    60,
  ]);
  expect(["Gift1", "Gift2", "Gift3"].map((name) => packs.GetRemainTime(name))).toEqual([-1, 60, 0]);
  vi.spyOn(TimeUtil, "GetServerTime").mockReturnValue(now + 60);
  expect([shown(), packs.GetOpenLimitGift("Gift2"), packs.GetOpenLimitGifts()]).toEqual([
    [[1], []],
    false,
    false,
  ]);
});

it("tells of a new pack once, and forgets one that the server closes", () => {
  const set = vi.spyOn(CommModel.Ins, "CSetting").mockReturnValue();
  packs.SGiftUpdate(gift(2, -1));
  packs.SGiftUpdate(gift(2, now + 60));
  expect(set.mock.calls).toEqual([["GiftShop", "1"]]);
  packs.SGiftUpdate(gift(2, 0));
  expect(shownPacks(2)).toEqual([]);
});

it("shows a new pack at home when nothing else speaks, and not to who has won meanwhile", async () => {
  vi.spyOn(CommModel.Ins, "CSetting").mockReturnValue();
  hearNews(News.Doors);
  packs.SGiftUpdate(gift(2, now + 60));
  await frames(50);
  expect(opened).not.toHaveBeenCalled();
  // A lost line brings a new login, whose list tells of nothing new.
  packs.Clear();
  packs.OnPlayerInit();
  packs.SStoreInfo(new store.SGiftInfo({ list: [gift(2, now + 60)] }));
  await waitForNews();
  await waitForNews();
  expect(opened.mock.calls).toEqual([["LimitGiftView", 2, expect.any(Function)]]);
  packs.SGiftUpdate(gift(2, now + 60));
  EventSystem.DispatchEvent(GameEvent.Event_Fuben_Pass, { win: 1 });
  await waitForNews();
  expect(opened).toHaveBeenCalledOnce();
});
