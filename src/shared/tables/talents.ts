import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** The ladder by row, from 1 at its foot. */
    talentConfig: Rows<TalentRow>;
  }
}

type Attributes = [attribute: number, value: number][];

/** A row holds a plain node, an extra one, or both: those that have a skill. */
export interface TalentRow {
  /** Level that the player needs for either. */
  level: number;
  name?: string;
  effect?: number;
  attr?: Attributes;
  consume?: AwardRecord;
  desc?: string;
  exName?: string;
  exEffect?: number;
  exAttr?: Attributes;
  exConsume?: AwardRecord;
  exDesc?: string;
}

export const references: References = { talentConfig: { effect: "skillCnf", exEffect: "skillCnf" } };
