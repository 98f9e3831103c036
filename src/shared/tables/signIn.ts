import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Award sets, one after the other, each by day 1 to 7. */
    dailySignAwardConfig: Rows<Rows<SignInRow>>;
    /** For days signed in all; the last five repeat for ever. */
    dailySignRewardConfig: SignInTotalRow[];
  }
}

/** Days of an award set. */
export const setDays = 7;

/** Gifts for all signed days stand in rows of so many, */
export const gifts = 5;
/** so many days apart. */
export const step = 2;

export interface SignInRow {
  awards: AwardRecord[];
  /** Of the seventh day: its chest. */
  adImg?: number;
}

export interface SignInTotalRow {
  day: number;
  awards: AwardRecord[];
}

export const references: References = { dailySignAwardConfig: { adImg: "image qiandao_model_{0}" } };
