import type { AwardRecord, Condition, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Passes of the challenge modes: by their number, then by the number of the award. */
    skyTowerActConfig: Rows<Rows<TowerPassRow>>;
    skyTowerActGlobalConfig: TowerPassSettings;
  }
}

/** The passes of the challenge modes. Their numbers are not those of the modes. */
export enum ModePass {
  Temple = 1,
  Tower = 2,
  Relic = 4,
}

/** In place of an award that is claimed: all that wait. */
export const AllAwards = -2;

export interface TowerPassRow {
  type1: ModePass;
  /** The award, counted over all gears. */
  id1: number;
  gear: number;
  level: number;
  /** All experience with which the level is reached. */
  exp: number;
  freeAwards: AwardRecord[];
  awards: AwardRecord[];
}

/** Each list has the pass of number n at place n - 1. */
export interface TowerPassSettings {
  /** 1: the server tells the experience; 0: it tells the level. */
  type: number[];
  unlockCond: Condition[][];
  /** By gear. */
  chargeId: number[][];
  /** Its head, and the mark of its experience. */
  banner: string[];
  expIcon: string[];
  levelDesc: string[];
  adDesc: string[];
}

export const references: References = {
  skyTowerActGlobalConfig: {
    chargeId: "zhigouRechargeConfig",
    banner: "image resources/UI/Image/BigTexture/{0}.png",
    expIcon: "image {0}",
  },
};
