import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Battle passes by activity id. */
    passCheckConfig: Rows<PassRow>;
  }
}

/** Awards that everybody has, and those for who has bought a pass. */
export enum PassColumn {
  Free = 0,
  Pass = 1,
}

/** The two passes that can be bought, by the number of the bit that says so. */
export enum PassKind {
  Ordinary = 0,
  Gold = 1,
}

/** In place of a level, where awards are claimed: the chest after the last one. */
export const ChestAfterLast = -1;

export interface PassRow {
  /** Experience from each level to the next. */
  levelUpExp: number[];
  /** By level: free awards, and those of the pass. */
  awards: AwardRecord[][];
  exAwards: AwardRecord[][];
  /** Price of the level after each. */
  unlockConsume: AwardRecord[];
  /** Levels whose awards are shown ahead. */
  jumpLevel: number[];
  cycleAward?: AwardRecord[];
  /** Experience for each chest after the last level. */
  cycleAwardCode: number;
  chargeId: number;
  goldChargeId: number;
  /** From the pass to the gold pass. */
  priceGap: number;
  /** Levels that the gold pass brings at once. */
  goldGotoLevel: number;
  /** Lines that tell what the passes bring: numbers of their pictures and of their texts. */
  passDetailIcon: number[];
  passDetailLanguageid: number[];
}

export const references: References = {
  passCheckConfig: {
    chargeId: "zhigouRechargeConfig",
    goldChargeId: "zhigouRechargeConfig",
    priceGap: "zhigouRechargeConfig",
    passDetailIcon: "image passDetailIcon_icon_{0}",
  },
};
