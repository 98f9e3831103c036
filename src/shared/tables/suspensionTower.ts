import type { FloorRow } from "./challenge";
import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Floors of the floating tower; they count on from tower to tower. */
    impendingTowerconfig: Rows<TowerFloorRow>;
    /** By tower. */
    impendingTowerChestAwardsconfig: Rows<{ awards: AwardRecord[] }>;
    /** Cells of its line-up, row by row from the top left. */
    impendingTowerLineupconfig: { id: number; cond: Condition[] }[];
    impendingTowerGlobalConfig: TowerSettings;
  }
}

export interface TowerFloorRow extends FloorRow {
  /** Its own key. */
  selfId: number;
  towerId: number;
  /** What the whole line-up should be worth. */
  power: number;
  effectId: number;
  animationScale: { x: number; y: number };
  /** For the first win. */
  fristReward: AwardRecord[];
  /** Of a sweep while no higher floor was won. */
  reward: AwardRecord[];
}

export interface TowerSettings {
  /** Free tries and sweeps of a day. */
  allCount: number;
  dailyPastCount: number;
  /** Cells in a row of the line-up. */
  columns: number;
  /** Heroes that it must hold, and the most that it can. */
  limitHeroCount: number;
  /** Prices of a try: a ticket, else diamonds. */
  playConsume1: AwardRecord;
  playConsume2: AwardRecord;
  /** The ad that doubles a sweep. */
  doubleSweepCons: AwardRecord;
  ruletextId: number;
}

export const references: References = {
  impendingTowerconfig: { effectId: "effectConfig" },
  impendingTowerGlobalConfig: { ruletextId: "ruleTextConfig" },
};
