import { MsgId } from "../../src/net/schema/ProtoDict";
import { ShowWay, sumAwards } from "../../src/shared/award";
import { Deed } from "../../src/shared/deeds";
import { isAd, priceOf, RefreshAd, refreshPrice, ShopType } from "../../src/shared/shop";
import { PrivilegeType } from "../../src/shared/tables/privileges";
import type { GoodsRow } from "../../src/shared/tables/shop";
import { lastWeekday, steadyTime } from "../clock";
import { did } from "../deeds";
import type { Feature } from "../feature";
import { grant, holds, pay, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { privilege } from "../privileges";
import { shuffled } from "../random";
import { openChests } from "./chests";

/** Beside the free one. */
const DealsOfDay = 5;
/** Milliseconds in which nobody has seen new deals, chosen one and paid. Who buys sooner means the old ones. */
const Glance = 1000;

declare module "../player" {
  interface PlayerState {
    /** Buys of each goods: in all, or in the week where its shop renews, and today. */
    bought: Record<number, number>;
    boughtToday: Record<number, number>;
    /** The day on which the shops last looked whether a week is over. */
    shopDay: number;
    /** Goods of the day, in the order of their places. */
    deals: number[];
    dealDay: number;
    /** How often the player had them changed today, and how often of these for an ad. */
    dealChanges: number;
    dealAds: number;
  }
}

const goodsOf = ({ game }: Player, shop?: number) =>
  Object.values(game.tables.shopGoodsConfig).filter(({ type }) => shop === undefined || type === shop);

// The deals of the day are named by their place, which counts from 1.

/** When each player's deals last changed, by the steady clock. */
const dealtAt = new WeakMap<Player, number>();

const meansOldDeals = (player: Player): boolean => steadyTime() - (dealtAt.get(player) ?? 0) < Glance;

const idOf = ({ state }: Player, { id, type }: GoodsRow) =>
  type === ShopType.DiscountsShop ? state.deals.indexOf(id) + 1 : id;

function find(player: Player, shop: number, id: number): GoodsRow {
  const goodsId = shop === ShopType.DiscountsShop ? player.state.deals[id - 1] : id;
  const row = player.game.tables.shopGoodsConfig[goodsId];
  return row?.type === shop ? row : refuse("商品不存在");
}

const times = (player: Player, row: GoodsRow) => ({
  id: idOf(player, row),
  times: player.state.bought[row.id] ?? 0,
  dayTimes: player.state.boughtToday[row.id] ?? 0,
});

const nextPrice = (player: Player, row: GoodsRow) =>
  priceOf(row, player.state.boughtToday[row.id] ?? 0, privilege(player, PrivilegeType.BlackMarketDiscount));

/** Whether the player may have one more. */
function check(player: Player, { id, unlockCond, dailyQuota, quota }: GoodsRow): void {
  const { bought, boughtToday } = player.state;
  if (!holds(player, unlockCond)) refuse("商品尚未解锁");
  if (dailyQuota && (boughtToday[id] ?? 0) >= dailyQuota) refuse("今天已经卖完了");
  if (quota && (bought[id] ?? 0) >= quota) refuse("已经卖完了");
}

/** Gives what is paid for, and counts it. */
function hand(player: Player, row: GoodsRow): void {
  const { bought, boughtToday } = player.state;
  const { id, goods, extAward, extAwardCount = 0 } = row;
  const isBonus = extAward && (bought[id] ?? 0) < extAwardCount;
  bought[id] = (bought[id] ?? 0) + 1;
  boughtToday[id] = (boughtToday[id] ?? 0) + 1;
  const isChest = row.type === ShopType.BoxShop;
  const awards = isChest
    ? openChests(player, goods[0].id, goods[0].count)
    : grant(player, isBonus ? [goods[0], extAward] : [goods[0]]);
  did(player, Deed.Purchase);
  player.send(MsgId.storeBuy, { storeType: row.type, ...times(player, row) });
  if (isChest) showAwards(player, sumAwards(awards), ShowWay.Summon, goods[0].id);
  else showAwards(player, sumAwards(awards));
}

/** Chests take their keys first. */
function charge(player: Player, row: GoodsRow): void {
  const { keyConsume } = row;
  const keys = keyConsume && player.game.goods.get(keyConsume.type)?.count?.(player, keyConsume.id);
  const price = keys && keys >= keyConsume.count ? keyConsume : nextPrice(player, row);
  if (!price || isAd(price) || row.rechargeId) refuse("无法这样购买");
  pay(player, [price]);
}

/** What can be had for an ad always comes first; the others are new ones, as far as there are any. */
function dealOut(player: Player): void {
  const { state } = player;
  const open = goodsOf(player, ShopType.DiscountsShop).filter(({ unlockCond }) => holds(player, unlockCond));
  const isFree = ({ price }: GoodsRow) => isAd(price[0]);
  const others = shuffled(open.filter((row) => !isFree(row)));
  const fresh = others.filter(({ id }) => !state.deals.includes(id));
  const next = [...new Set([...fresh, ...others])].slice(0, DealsOfDay);
  for (const { id } of next) delete state.boughtToday[id];
  dealtAt.set(player, steadyTime());
  state.dealDay = state.day;
  state.deals = [...open.filter(isFree), ...next].map(({ id }) => id);
  player.push(MsgId.storeInfo);
}

function changeDeals(player: Player, isForAd: boolean): void {
  const { shopGoodsGlobalConfig: settings } = player.game.tables;
  const { dealChanges, dealAds } = player.state;
  // Who pays while ads are left is on a platform without any.
  const hasAds = isForAd || dealAds >= settings.dailyDealADRefresh.length;
  const extra = privilege(player, PrivilegeType.BlackShopRefTimes);
  const price = refreshPrice(settings, dealChanges, hasAds, extra);
  if (!price || isAd(price) !== isForAd) refuse("今天不能再刷新了");
  if (!isForAd) pay(player, [price]);
  player.state.dealChanges += 1;
  player.state.dealAds += Number(isForAd);
  dealOut(player);
}

/** Some shops sell anew on a day of the week; all of them after a clock that was ahead, whose weeks count for nothing. */
function renew(player: Player): void {
  const { state } = player;
  const wasAhead = state.shopDay >= state.day;
  for (const [shop, weekday] of player.game.tables.shopGoodsGlobalConfig.refresh) {
    if (!wasAhead && lastWeekday(state.day, weekday) <= state.shopDay) continue;
    for (const { id } of goodsOf(player, shop)) delete state.bought[id];
  }
  state.shopDay = state.day;
}

export const shop: Feature = {
  start: ({ state }) => ({
    bought: {},
    boughtToday: {},
    shopDay: state.day,
    deals: [],
    dealDay: 0,
    dealChanges: 0,
    dealAds: 0,
  }),

  requests: {
    [MsgId.storeBuy](player, { storeType, id }) {
      if (storeType === ShopType.DiscountsShop && meansOldDeals(player)) {
        // The new ones are told already. Refusing would take them back, if the day has turned with this very request.
        player.tell("特惠刚刚换新，请重新挑选");
        return undefined;
      }
      // Whoever is refused has seen something else than there is.
      player.retellIfRefused(MsgId.storeInfo);
      const row = find(player, storeType, id);
      check(player, row);
      charge(player, row);
      hand(player, row);
      return undefined;
    },

    [MsgId.storeRefresh](player, { storeType }) {
      player.retellIfRefused(MsgId.storeInfo);
      if (storeType !== ShopType.DiscountsShop) refuse("无法刷新");
      changeDeals(player, false);
      return undefined;
    },
  },

  watched(player, ad) {
    if (ad === RefreshAd) {
      changeDeals(player, true);
      return true;
    }
    const row = goodsOf(player).find((goods) => goods.price.some((price) => isAd(price) && price.id === ad));
    if (!row) return false;
    player.retellIfRefused(MsgId.storeInfo);
    check(player, row);
    if (nextPrice(player, row)?.id !== ad || idOf(player, row) === 0) refuse("无法这样购买");
    hand(player, row);
    return true;
  },

  paid(player, recharge) {
    const row = goodsOf(player).find(({ rechargeId }) => rechargeId === recharge);
    if (!row) return false;
    check(player, row);
    hand(player, row);
    return true;
  },

  views: {
    /** Names every goods, also with 0: the client keeps what is not named. */
    [MsgId.storeInfo](player) {
      const { deals, dealChanges } = player.state;
      const shops = new Set(goodsOf(player).map(({ type }) => type));
      return [...shops].map((storeType) => {
        const isDeals = storeType === ShopType.DiscountsShop;
        const rows = isDeals
          ? deals.map((id) => player.game.tables.shopGoodsConfig[id])
          : goodsOf(player, storeType);
        const counts = rows.map((row) => times(player, row));
        return {
          storeType,
          buy: counts.map(({ id, times }) => ({ id, times })),
          dayBuy: counts.map(({ id, dayTimes }) => ({ id, times: dayTimes })),
          ...(isDeals && { list: deals, refresh: dealChanges }),
        };
      });
    },
  },

  settle(player) {
    if (player.state.dealDay !== player.state.day) dealOut(player);
  },

  daily: {
    reset(player) {
      Object.assign(player.state, { boughtToday: {}, dealChanges: 0, dealAds: 0 });
      renew(player);
      dealOut(player);
    },
    views: [MsgId.storeInfo],
  },
};
