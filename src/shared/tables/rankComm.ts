import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Rankings of the challenge modes, by type. */
    commonRankingConfig: Rows<ModeRankingRow>;
    /** What the places of a day bring, by type, the best first. */
    commonRankingShowConfig: Rows<Rows<RankAwardRow>>;
  }
}

export enum RankCommType {
  ImpendingTower = 1,
  FallenRelic = 3,
}

/** Seconds before midnight in which the relic's ranking stands still. */
export const RelicRest = 1800;

/** The messages' values end here. In a ranking by one value the second one counts how often it was full. */
export const fullValue = 2 ** 31;

export interface ModeRankingRow {
  id: RankCommType;
  /** What its holder has, of one or two values. */
  desc: string;
  /** Places that are shown. */
  rankPoint: number;
  /** The last place that counts, from 0. */
  realRankPoint: number;
  ruleText?: number;
  /** Images: the ground, the head, the line under it, and who is missing on an empty stand. */
  bg: string;
  topbg: string;
  linebg: string;
  characterbg: string;
}

export interface RankAwardRow {
  rankRange: [first: number, last: number];
  awards: AwardRecord[];
}

export const references: References = {
  commonRankingConfig: { ruleText: "ruleTextConfig" },
};
