import type { TableText } from "../texts";
import type { AwardRecord } from "./index";

declare module "./index" {
  interface Tables {
    /** Rankings among all players, by tier, the best first. */
    rankingConfig: RankingRow[];
    rankingGlobalConfig: RankingGlobalRow;
  }
}

/** What a ranking goes by. */
export enum RankingType {
  Power = 1,
  Chapter = 2,
  /** Draws since it began. */
  Summons = 3,
}

export interface RankingRow {
  actid: number;
  type: RankingType;
  /** First and last place of the tier. */
  rankPoint: [first: number, last: number];
  awards: AwardRecord[];
  /** What a place of it asks for. */
  count: [least: number];
}

export interface RankingGlobalRow {
  /** By type: texts of a free place, and of what its holder has. */
  rankingText: [free: TableText, held: TableText][];
}
