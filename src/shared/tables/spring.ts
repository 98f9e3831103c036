import type { AwardRecord } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    heroTrainingGlobalConfig: SpringSettings;
  }
}

/** How the rest of a place is ended early. */
export enum HallClear {
  Diamonds = 0,
  Ad = 1,
}

/** The resonance spring. */
export interface SpringSettings {
  /** Price of each place; the first ones are free, and open from the start. */
  secondComsume: AwardRecord[];
  /** Ends a rest early: so much for each `minTime` of it that is left, in seconds. */
  cdComsume: AwardRecord;
  minTime: number;
  /** An ad that shortens a rest by `adCd` seconds, `adCount` times a day. */
  adComsume: AwardRecord;
  adCount: number;
  adCd: number;
  ruletextId: number;
}

export const references: References = { heroTrainingGlobalConfig: { ruletextId: "ruleTextConfig" } };
