import type { AwardRecord, Condition, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Summon pools. */
    lotterytypeConfig: Rows<PoolRow>;
  }
}

/** The pool that gives fragments of toys. */
export const ToyPool = 7;

export interface PoolRow {
  /** Section of the summon page, 1 to 3; pools of other numbers are not listed there. */
  group: number;
  /** The section's title, taken from its first listed pool. */
  groupName?: string;
  /** Order within the section. */
  sequence: number;
  /** Banner "zhaohuan_img_banner_0{0}". */
  back: number;
  /** Keys of one draw; the id is the pool's key. */
  itemOneComsume: AwardRecord;
  /** Missing: single draws only. */
  itemTenComsume?: AwardRecord;
  /** What stands in for missing keys. */
  diamondOneComsume?: AwardRecord;
  diamondTenComsume?: AwardRecord;
  /** Above 0: there are draws for watched ads. */
  limit?: number;
  /** Its id is the ad's. */
  adComsume: AwardRecord;
  /** Open while that event runs; without one the conditions decide. */
  openId?: number;
  unlockCond?: Condition[];
  /** {0} and {1}: draws left to the first and to the second sure award. */
  awardDec: string;
  upAwardTimes?: number;
  superAwardTimes?: number;
  /** Note of pools that stay for a while. */
  timeDec?: string;
  /** Help text. */
  rule: number;
  /** Wishes to choose from, the progress that fulfils one, and what the window says about it. */
  list?: AwardRecord[];
  wish?: number;
  wishDes?: string;
}

export const references: References = {
  lotterytypeConfig: {
    back: "image resources/UI/Image/BigTexture/zhaohuan_img_banner_0{0}",
    rule: "ruleTextConfig",
    openId: "actOpenConfig",
  },
};
