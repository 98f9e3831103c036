import type { BattleTuning } from "./challenge";
import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    heroConfig: Rows<HeroRow>;
    /** By hero, then star; the last star is the top one. */
    heroStarConfig: Rows<Rows<HeroStarRow>>;
    /** Stars back to the first, by quality, then star; a quality without rows cannot. */
    heroDemoteConfig: Rows<Rows<{ consume?: AwardRecord }>>;
    /** Goods for a surplus fragment, by hero. */
    heroDisassemblyConfig: Rows<{ count: AwardRecord[] }>;
    /** By hero, then level. */
    heroUpConfig: Rows<Rows<HeroLevelRow>>;
    /** The jobs, 1 to 6. */
    heroQualityConfig: Rows<{ name: string; color: string }>;
    heroGlobalConfig: HeroSettings;
  }
}

/** Heroes, the board, and the main line's battle. */
export interface HeroSettings extends BattleTuning {
  /** Edge of a board cell. */
  gridSize: number;
  /** Factor on a hero's power, by stage. */
  stageAtkRate: number[];
  /** Highest stage by quality: at the start of a battle, and ever. */
  stageMaxBase: number[];
  stageMax: number[];
  /** Effects of board heroes by stage, and of one that can't rise further. */
  stageEffect: Record<number, string>;
  stageMaxEffect: string;
  /** Experience of the commander's skills by length of a run less 3; the last entry serves longer ones. */
  mixSkillExp: number[];
  /** Order in which the cells around a gap are tried for the move hint: (column, row) offsets. */
  hintRange: number[];
  /** Rebirths of a day: so many free ones, then the first entry is the price. */
  dailyFreeCount: number;
  rebornConsume: AwardRecord[];
  ruleTextId: number;
  /** Where to go without any hero. */
  jump: number;
  /** Places of the line-up. */
  maxWarNum: number;
  /** Shortcuts of the defeat screen: names of menus. */
  strongRoad: string[];
  /** Number of a quality's colour in the names of frames and badges, by quality. */
  color: number[];
  /** Names of the qualities. */
  heroColor: string[];
}

/** The qualities that heroes have; other goods have more. */
export enum HeroQuality {
  Fine = 2,
  Epic = 3,
  Legend = 6,
}

/** Heroes of this quality who have the top star: their further fragments become other goods. */
export const ResolvedQuality = HeroQuality.Fine;

/** What the server tells of a hero. Of others it tells nothing. */
export enum HeroStatus {
  Summoned = 1,
  /** His fragments can be collected. */
  Unlocked = 2,
}

export interface HeroLevelRow {
  /** 1 the base attack, 2 the attack speed. */
  attr: [attribute: number, value: number][];
  /** The first value is a flat attack bonus. */
  attrEx?: [attribute: number, value: number][];
  /** Further lines shown for the level. */
  attrExt?: [line: number, value: number][];
  /** Of the next level; the second entry is fragments. */
  comsume?: AwardRecord[];
  /** 1: the next level is a breakthrough. */
  evolution: 0 | 1;
}

export interface HeroStarRow {
  /** Ten-thousandths. */
  atkGrowthCoef: number;
  attr: [attribute: number, value: number];
  /** Of the next star. */
  comsume?: AwardRecord[];
  /** Image number of the hero's pictures. */
  heroImg: number;
  /** Highest hero level. */
  lvlimit: number;
}

export interface HeroRow {
  /** 1 to 99: also the hero's type on the board. */
  id: number;
  name: string;
  /** Second name. */
  petname: string;
  heroDec: string;
  /** Element, 1 to 6. */
  job: number;
  /** 2, 3 or 6. */
  quality: number;
  /** Badge "hero_icon_slevel_{0}"; 0 = none. */
  cardLevel: number;
  /** Display order, smaller first. */
  sort: number;
  /** Image number of the portrait while the hero is not summoned. */
  defaultImg: number;
  /** The star that the hero starts with. */
  defaultLevel: number;
  /** Position of the icon in the wish widget. */
  iconOffSet?: [x: number, y: number];
  isOpen: 0 | 1;
  /** Fragments needed to summon the hero. */
  actConsume?: AwardRecord;
  /** Where to get the hero, and the jump there. */
  access: string;
  accessJump?: number;
  /** Chains of [hero level, skill id], levels rising; each chain is one skill. */
  skillId: [level: number, skill: number][][];
  /** Hero level that opens each battle-skill slot. */
  startSkillCond: [number, number];
  /** Skills gained at a star. */
  starUpskillId: [star: number, skill: number][];
  /** Text of a locked hero: 1 = l3 with the value, 2 = l4. */
  sysOpenCond?: [kind: number, value: number][];
}

export const references: References = {
  heroConfig: {
    job: "image hero_icon_job_{0}",
    cardLevel: "image hero_icon_slevel_{0}",
    accessJump: "winJumpConfig",
  },
};
