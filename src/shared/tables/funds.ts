import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Rows of all gears of the growth fund, from 1 without gaps. */
    growthFundConfig: Rows<GrowthFundRow>;
    growthFundGlobalConfig: {
      /** By gear: products of the basic and of the advanced column. */
      chargeId: [basic: number, advanced: number][];
    };
    /** Hero funds by activity id. */
    heroActConfig: Rows<HeroFundRow>;
  }
}

export interface GrowthFundRow {
  /** From 1. A gear opens at the last level of the one before. */
  gear: number;
  /** Of the player, from which on the awards can be claimed. */
  level: number;
  freeAwards: AwardRecord[];
  awards: AwardRecord[];
  exAwards: AwardRecord[];
}

/** Its lists stand in the order of the steps. */
export interface HeroFundRow {
  /** The guest whose fragments it brings. */
  heroId: AwardRecord;
  /** Days to be won since it began. */
  unlockValue: number[];
  freeAwards: AwardRecord[];
  awards: AwardRecord[];
  exAwards: AwardRecord[];
  /** Products of the basic and of the advanced column. */
  chargeId: number;
  goldChargeId: number;
  /** Numbers of its pictures: what it counts, the head of its page, its menu. */
  ValueType: number;
  heroImg: number;
  actIcon: number;
  languageId: string;
}

export const references: References = {
  growthFundGlobalConfig: { chargeId: "zhigouRechargeConfig" },
  heroActConfig: {
    chargeId: "zhigouRechargeConfig",
    goldChargeId: "zhigouRechargeConfig",
    heroImg: "image resources/UI/Image/BigTexture/ztyx_img_banner_{0}.png",
    ValueType: "image ztyx_icon_cond_{0}",
    actIcon: "image ztyx_icon_actIcon_{0}",
    languageId: "languageConfig",
  },
};
