import type { Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** What VIP levels and privilege cards grant. */
    privilegeConfig: Rows<PrivilegeRow>;
  }
}

/** What a privilege changes; the values of all active ones of a type add up. */
export enum PrivilegeType {
  /** Not 0: a third speed in battle. */
  GameSpeed = 3,
  /** Not 0: adverts count as watched. */
  NoAd = 4,
  /** Rate of all idle gains. */
  Hang = 7,
  EnergyBuyTimes = 8,
  EnergyMax = 9,
  /** Rate of idle gold. */
  HangGold = 10,
  /** Hours that idle gains gather. */
  HangMaxTime = 12,
  BlackShopRefTimes = 13,
  FortuneDraws = 15,
  AlchemyDraws = 16,
  /** Not 0: quick idle gains have no daily limit. */
  UnlimitedHangBuyTimes = 19,
  /** Rate off the daily deals. */
  BlackMarketDiscount = 20,
  /** Not 0: the better skills after a day's fight. */
  PassAward = 21,
}

export interface PrivilegeRow {
  priType: PrivilegeType;
  /** 1: the value counts in ten-thousandths, 2: as it is. */
  paramsType: 1 | 2;
  priParams?: number;
  /** {0} is the value. */
  priResult: string;
  /** A highlight of its card. */
  isImportPri: 0 | 1;
  /** Battle skill while it is active. */
  skillId?: number;
}

export const references: References = {
  privilegeConfig: { skillId: "skillCnf" },
};
