import type { AwardRecord, Condition, Rows } from "./index";

declare module "./index" {
  interface Tables {
    hookGlobalConfig: IdleRules;
    /** By the last cleared chapter; 0 before the first. */
    hookChaptUpConfig: Rows<IdleRow>;
    miningGlobalConfig: MineRules;
    /** By the number of the pit. */
    miningPitConfig: Rows<PitRow>;
    /** By hero. */
    heroMiningUpConfig: Rows<MinerRow>;
    /** By the last cleared chapter. */
    chaptMiningUpConfig: Rows<{ goldMiningSpeedUp: number }>;
  }
}

export interface IdleRules {
  /** Hours that add up at most. */
  maxTime: number;
  /** Seconds after which the claim has a red dot. */
  tipTime: number;
  /** Ads that bring a quick claim, one after the other each day. */
  adBtn: { id: number }[];
  /** Price of a quick claim. */
  fastConsume: AwardRecord;
}

export interface IdleRow {
  /** What a minute brings. */
  defaultItem: [experience: AwardRecord, gold: AwardRecord];
  /** Paid quick claims of a day. */
  timeLimit: number;
}

export interface MineRules {
  /** Gold of a minute, before heroes and chapters. */
  defaultMiningSpeed: number;
  /** Hours that add up at most. */
  maxMiningTime: number;
  fastAwardAdBtn: { id: number }[];
  /** Price of each further quick gain of a day. */
  fastAwardConsumeBtn: AwardRecord[];
  /** How full the mine is when the next cart shows, in ten-thousandths. */
  showMineCar: number[];
  /** Picture of whoever is missing in an empty pit. */
  defaultModel?: string;
}

export interface PitRow {
  unlockCond: Condition[];
  /** The first is its price. */
  unlockConsume: AwardRecord[];
  /** Place of the pit's middle in the mine. */
  heroPos: [x: number, y: number];
}

export interface MinerRow {
  /** By level, in ten-thousandths. */
  miningSpeedUp: number[];
  /** Where the lamp sits on the hero's pictures, from the second on. */
  halmetPos: [x: number, y: number][];
}
