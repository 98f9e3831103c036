import { MoneyType } from "./money";
import type { AwardRecord } from "./tables";
import type { GoodsRow, ShopSettings } from "./tables/shop";

/** Kinds of shops: `type` of the goods. */
export enum ShopType {
  PassCardShop = 1,
  /** Hero chests. */
  BoxShop = 2,
  /** Deals of the day, which the server picks. */
  DiscountsShop = 3,
  DiamondShop = 4,
  GoldShop = 5,
  /** Golden temple. */
  BossFightShop = 6,
  /** Heroes for badges. */
  ExchangeShop = 7,
  /** Floating tower. */
  ImpendingTowerShop = 8,
  /** Lost relic. */
  FallenRelicShop = 9,
}

/** The ad that brings other deals. */
export const RefreshAd = 4;

export const isAd = (price?: AwardRecord): boolean => price?.type === MoneyType.AWARD_AD;

const Whole = 10_000;

/**
 * What the next buy costs: by the buys of the day, the last price repeats. `off` is the player's reduction of the daily
 * deals in ten-thousandths. Nothing for what is sold for money alone.
 */
export function priceOf(
  { type, price }: GoodsRow,
  boughtToday: number,
  off: number,
): AwardRecord | undefined {
  const entry = price[Math.min(boughtToday, price.length - 1)];
  if (!entry || type !== ShopType.DiscountsShop || isAd(entry)) return entry;
  return { ...entry, count: Math.floor((entry.count * (Whole - off)) / Whole) };
}

/** An ad, as long as there are some left today. */
const refreshAd: AwardRecord = { type: MoneyType.AWARD_AD, id: RefreshAd, count: 1 };

/**
 * What the next change of the daily deals takes: first ads, then rising prices, of which the last repeats. `extra` is
 * how many more the player's privileges allow. Nothing when there is none left today.
 */
export function refreshPrice(
  { dailyDealADRefresh, dailyDealRefreshConsume: prices }: ShopSettings,
  changes: number,
  hasAds: boolean,
  extra: number,
): AwardRecord | undefined {
  const ads = hasAds ? dailyDealADRefresh.length : 0;
  if (changes < ads) return refreshAd;
  if (changes >= ads + prices.length + extra) return undefined;
  return prices[Math.min(changes - ads, prices.length - 1)];
}
