import type { AwardRecord, Condition, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    shopGoodsConfig: Rows<GoodsRow>;
    shopGoodsGlobalConfig: ShopSettings;
    /** Everything sold for real money, by recharge id. */
    zhigouRechargeConfig: Rows<RechargeRow>;
    /** Hero chests. */
    chestConfig: Rows<ChestRow>;
    chestGlobalConfig: ChestSettings;
    /** Contents of gift packs and hero lists of chests. */
    giftAwardConfig: Rows<GiftAwardRow>;
  }
}

export interface GoodsRow {
  id: number;
  /** 1 pass card, 2 chests, 3 daily deals, 4 diamonds, 5 gold, 6 golden temple, 7 heroes, 8 floating tower, 9 lost relic. */
  type: number;
  goodsName: string;
  /** Image "shangdian_icon_goodsIcon_{0}". */
  goodsIcon?: string | number;
  /** The first entry is what is sold. */
  goods: AwardRecord[];
  /** By buys of the day; the last entry repeats. */
  price: AwardRecord[];
  oldPrice?: number;
  /** In tenths of the full price. */
  discount?: number;
  dailyQuota?: number;
  /** For the whole life of the account; never beside a daily one. */
  quota?: number;
  extAward?: AwardRecord;
  /** So many first buys carry the bonus award. */
  extAwardCount?: number;
  /** Chests: key and number of keys that one takes. */
  keyConsume?: AwardRecord;
  /** Sold for real money. */
  rechargeId?: number;
  /** Locked in a review build without recharge. */
  shield: 0 | 1;
  /** Left out while the platform closes ads and recharge. */
  shieldAdAndRecharge: 0 | 1;
  unlockCond: Condition[];
}

export interface ShopSettings {
  /** As many entries as the daily deals may be refreshed by ad. */
  dailyDealADRefresh: unknown[];
  dailyDealRefreshConsume: AwardRecord[];
  /** The shop whose goods the server picks. */
  needRefreshShopClass: number;
  /** Weekday (0 = Sunday) of the weekly renewal by shop. */
  refresh: [shop: number, weekday: number][];
  /** By shop type, the first for type 1. */
  title: string[];
}

export interface RechargeRow {
  productName: string;
  describe: string;
  /** Yuan. */
  money: number;
}

export interface ChestRow {
  /** By chest level, the first for level 1. */
  chestAward: AwardRecord[][];
  chestExtAward: (AwardRecord[] | null)[];
  effectId: number;
  standEffectId?: number;
}

export interface ChestSettings {
  /** Experience that each chest level needs; its length is the highest level. */
  chestLevelUpExp: number[];
}

export interface GiftAwardRow {
  awards: AwardRecord[];
}

export const references: References = {
  shopGoodsConfig: { goodsIcon: "image shangdian_icon_goodsIcon_{0}", rechargeId: "zhigouRechargeConfig" },
};
