import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** By VIP level, from 0. */
    vipConfig: VipRow[];
    vipGlobalConfig: VipSettings;
    /** Privilege cards: 1 weekly, 2 monthly. */
    cardConfig: Rows<CardRow>;
  }
}

export interface VipRow {
  /** The level. */
  id: number;
  /** All VIP experience with which the next level begins. */
  exp: number;
  /** Rows of `privilegeConfig`; those of lower levels do not count. */
  privilege: number[];
  /** Sold once; the first award names and pictures the level's tab. */
  gift: AwardRecord[];
  consume: AwardRecord;
  oldPrice: number;
}

export interface VipSettings {
  /** Levels up to this one always have a tab, the others from the player's level `nextList` on. */
  defaultList: number;
  nextList: number;
}

export interface CardRow {
  /** How long a purchase lasts. */
  day: number;
  chargeId: number;
  /** Rows of `privilegeConfig` while it lasts. */
  privilege: number[];
  /** With the purchase, and each day. */
  awards: AwardRecord[];
  dailyAwards: AwardRecord[];
}

export const references: References = {
  cardConfig: { chargeId: "zhigouRechargeConfig" },
};
