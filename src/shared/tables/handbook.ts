import type { AwardRecord, Rows } from "./index";

declare module "./index" {
  interface Tables {
    /** By the quality of heroes. */
    dexConfig: Rows<HandbookRow>;
    /** Milestones of the handbook's points, from the first. */
    pointsConfig: MilestoneRow[];
    /** Its tabs. */
    dextabsConfig: { count: number; name: string }[];
  }
}

export interface HandbookRow {
  /** Points for each star that a hero has reached, from the first. */
  count: number[];
  /** For each stage that he was merged to, from the first; without an `id` there is none. */
  imgAwards: AwardRecord[];
}

export interface MilestoneRow {
  /** Place in the list, from 1. */
  id: number;
  /** Points in all. */
  count: number;
  awards: AwardRecord[];
}
