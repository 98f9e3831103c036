import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Challenge modes by play type, 1 to 3. */
    dungeonConfig: Rows<DungeonRow>;
    /** Floors of the golden temple. */
    skyTowerconfig: Rows<TempleFloorRow>;
    /** What it gives once, for so many floors. */
    skyTowerStageConfig: Rows<TempleStageRow>;
    skyTowerGlobalConfig: TempleSettings;
  }
}

/** Battle tuning, the same for the main line and the challenge modes. */
export interface BattleTuning {
  /** Moves left from which the boss alert shows; without one as soon as the day begins. */
  bossStepCD?: number;
  /** Battle experience by battle level; the last entry serves higher levels. */
  exp?: number[];
  /** Skills granted after the fight of a day, and those for holders of privilege 21. */
  passAwardSkill: Record<number, number[]>;
  passAwardSkillVip: Record<number, number[]>;
  /** The most moves that combos add. */
  rewardStepMax: number;
  /** One attack rate for every stage. */
  scaleNum?: number;
  /** Days whose fight is followed by the roulette. */
  turntableDay: number[];
  /** Share of coins among new pieces. */
  weightCoin: number;
}

export interface FloorRow {
  /** Also shown in the battle. */
  name: string;
}

export interface TempleFloorRow extends FloorRow {
  /** Its own key. */
  selfId: number;
  animationScale?: { x: number; y: number };
  /** The job that does least to the boss, and how much less. */
  bossAttrRes?: [job: number, share: number];
  bossAttrDesc: string;
  /** For the first win. */
  fristReward: AwardRecord[];
  /** Of a sweep while no higher floor was won. */
  reward: AwardRecord[];
}

export interface TempleStageRow {
  /** From 1. */
  id: number;
  /** The floor that it asks for. */
  count: number;
  awards: AwardRecord[];
}

export interface TempleSettings {
  /** Free challenges of a day, and what each further one costs; the last price stays. */
  dailyChallengeCount: number;
  exCountConsume: AwardRecord[];
  /** Sweeps of a day, and the ad that doubles one. */
  dailyPastCount: number;
  doubleSweepCons: AwardRecord;
}

export interface DungeonRow extends BattleTuning {
  title: string;
  desc: string;
  /** Banner "boss_img_banner_{0}". */
  bg: string | number;
  EffectId: number;
  /** Position on the challenge hub. */
  index: number;
  ruletextId: number;
  showAwards: AwardRecord[];
  /** Jump of the hub's card and after a battle. */
  viewJumpId?: number;
}

export const references: References = {
  dungeonConfig: { bg: "image boss_img_banner_{0}", viewJumpId: "winJumpConfig" },
};
