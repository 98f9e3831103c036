import type { AwardRecord } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    gameCircleGlobalConfig: GameClubSettings;
  }
}

/** What there is to do in the club each day. */
export enum GameAwardType {
  VisitAward = 1,
  /** For likes. Only the club's host knows what the player liked. */
  ZhanAward = 2,
  Max = 3,
}

export interface GameClubSettings {
  /** Visits and likes that a day's awards ask for. */
  firstCount: number;
  secondCount: number;
  firstAwards: AwardRecord;
  secondAwards: AwardRecord;
  /** Claims of all days that open a chest, rising, and beside them what the chests hold. */
  point: number[];
  chestAwards: AwardRecord[][];
  /** Of the help text. */
  ruletextId: number;
}

export const references: References = {
  gameCircleGlobalConfig: { ruletextId: "ruleTextConfig" },
};
