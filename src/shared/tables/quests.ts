import type { Deed } from "../deeds";
import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    missionConfig: Rows<QuestRow>;
    /** Chests for points, by quest type and then from 1 on. */
    missionLiveConfig: Rows<Rows<QuestChestRow>>;
  }
}

export enum TaskType {
  day = 1,
  week = 2,
  /** Achievements: without points and chests. */
  chengjiu = 3,
  /** Quests that lead a new player on, one after the other. */
  new = 4,
}

/** Quests that only a bought battle pass opens; all others are ordinary. */
export enum TaskGroup {
  dayGate = 4,
  weekGate = 5,
}

export enum TaskState {
  Open = 0,
  Claimed = 1,
  Claimable = 2,
  /** Done, but its battle pass is not bought. Shown like an open one, behind all others. */
  Waiting = 3,
}

/** As the progress of a quest: the page drops it. */
export const QuestGone = -1;

export interface QuestRow {
  id: number;
  missionType: Deed;
  /** {0} is `count`, {1} tells the condition. */
  missionContent: string;
  count: number;
  missionCondition?: number;
  awards: AwardRecord[];
  /** Place in its list. */
  order: number;
  group: number;
  /** Where it is done: a row of `winJumpConfig`. */
  jump?: number;
  /** The quest window does not come back after the jump. */
  back?: 1;
  /** Left out in a review build without recharge. */
  shield: 0 | 1;
  /** Left out while the platform closes ads. */
  shieldAdAndRecharge: 0 | 1;
}

export interface QuestChestRow {
  /** Points that open it. */
  live: number;
  awards: AwardRecord[];
}

export const references: References = {
  missionConfig: { jump: "winJumpConfig" },
};
