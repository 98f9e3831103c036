import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Row 1 also stands in for a player without a commander. */
    commanderConfig: Rows<CommanderRow>;
    /** By commander, then level; the highest level has no next row. */
    commanderupConfig: Rows<Rows<CommanderLevelRow>>;
    commanderGlobalConfig: CommanderSettings;
  }
}

export interface CommanderRow {
  id: number;
  name: string;
  commanderDesc: string;
  quality: number;
  /** Number of the mark of his rank, "hero_icon_slevel_{0}". */
  cardLevel?: number;
  /** What it takes to win him. */
  consume: AwardRecord[];
  /** His skeleton in battle, with the animations idle, cheer, cast, defeat and hurt. */
  skel: string;
  /** Factor on its size. */
  size: number;
  /** The same figure on the screens: a row of `effectConfig`. */
  effId: number;
  /** In battle, where he stands and over the whole field, while he casts. */
  castEffect?: string;
  screenEffect?: string;
  /** Gained at a level of his: the skill, and attributes. */
  naturalSkill: [level: number, skill: number, attributes?: [id: number, value: number][]][];
}

export interface CommanderLevelRow {
  /** Attack of the commander at the level, which all heroes get. */
  atkUp: number;
  /** Experience that fills the bar: each level since the last breakthrough counts 1. */
  exp?: number;
  /** Price of the next level; none at the top. */
  upConsume?: AwardRecord[];
  /** The next level is a breakthrough, which opens so many; at level 1: the level up to which he can rise at first. */
  upMaxLevel?: number;
}

export interface CommanderSettings {
  /** The ad that pays `adAward`, so often a day. */
  ad: { id: number };
  adAward: AwardRecord;
  adTimes: number;
}

export const references: References = {
  commanderConfig: {
    skel: "file {0}",
    effId: "effectConfig",
    castEffect: "file {0}",
    screenEffect: "file {0}",
  },
};
