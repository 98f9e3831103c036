import type { AwardRecord, Condition, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Packs for real money. */
    directGoodsConfig: Rows<PackRow>;
  }
}

export interface PackRow {
  id: number;
  /** The part of the page that lists it, see `PackGroup`. */
  arrange: number;
  /** Entry of the home screen that stands for it. */
  EnterName: string;
  goodsName: string;
  /** Picture "{0}.png" among the big textures. */
  goodsBgName: string;
  awards: AwardRecord[];
  /** Only its second entry shows. */
  label?: [string, string];
  /** Struck out beside the price, in yuan. */
  oldPrice: number;
  rechargeId?: number;
  /** An ad as first price leaves it out while the platform closes ads. */
  price: AwardRecord[];
  /** At most one of the two limits. */
  dailyBuyCount?: number;
  lifeBuyCount?: number;
  unlockCond: Condition[];
  /** Seconds for which it stays once it has opened. Such a pack comes only once. */
  lasts?: number;
  /** A window pops up when it opens. */
  isNeedpopWin: 0 | 1;
  /** The window that pops up, if it is not "LimitGiftView". */
  openGoodsUIName?: string;
  /** Left out while the platform closes ads. */
  shieldAdAndRecharge: 0 | 1;
  animationId?: number;
}

export const references: References = {
  directGoodsConfig: { rechargeId: "zhigouRechargeConfig" },
};
