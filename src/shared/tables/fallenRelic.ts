import type { FloorRow } from "./challenge";
import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Rounds of the lost relic, each with a boss of its own. */
    lostRelicconfig: Rows<RelicRoundRow>;
    /** Chests of a round, rising. */
    lostRelicChestAwardsconfig: Rows<Rows<RelicChestRow>>;
    lostRelicGlobalConfig: RelicSettings;
  }
}

/** Places in the relic's team. */
export const RelicPlaces = 4;

/** What an ad pays for. */
export enum RelicAd {
  None = 0,
  Fight = 1,
  Sweep = 2,
}

export interface RelicRoundRow extends FloorRow {
  effectId: number;
  animationScale: { x: number; y: number };
}

export interface RelicChestRow {
  /** Damage of the whole round that opens it, before the round's factor. */
  point: number;
  awards: AwardRecord[];
}

export interface RelicSettings {
  /** Seconds of the timed fight. */
  fightTime: number;
  /** Tries of a day. */
  playCount: number;
  /** A try each, in their order: what has no id is free, the others name an ad. */
  playConsume: { id?: number }[];
  /** One aid blessing each: its skill joins the battle. */
  helpSkill: number[];
  /** The ad that sets each of them. */
  helpSkillConsume: AwardRecord[];
  /** Seconds for which the boss's words stand. */
  continueTime: number;
  ruletextId: number;
}

export const references: References = {
  lostRelicconfig: { effectId: "effectConfig" },
  lostRelicGlobalConfig: { helpSkill: "skillCnf", ruletextId: "ruleTextConfig" },
};
