import type { Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Skills of heroes, commanders, toys, equipment, talents, privileges and monsters. */
    skillCnf: Rows<SkillRow>;
    skillBaseCnf: SkillSettings;
    buffCnf: Rows<BuffRow>;
    /** Collider prefabs "resources/prefab/skill/{0}.lh" of casts; above 0 one name for each stage from 2 on. */
    skillPrefabCnf: Rows<string | string[]>;
  }
}

export interface SkillRow {
  id: number;
  name?: string;
  desc: string;
  /** Image "atlas/skill/{0}.png"; below 0: a hero's portrait. */
  icon: number;
  /** Quality; rows without one are created as soon as a list names them. */
  color?: number;
  /** Up to 0: enabled from the start. */
  level?: number;
  /** Allowed uses: 0 unlimited, below 0 not counted. */
  max: number;
  /** Meaning by opcode. */
  param?: number[];
  /** Numbers of the moments at which it runs by itself, joined by commas. */
  period?: string;
  /** Play types that may create it, one bit each. */
  playLimit: number;
  /** Heroes shown in the skill's tip. */
  descHeroIcon?: number[];
}

/** In the id of a hero's skill his number counts a million, the rest counts his skills. */
const HeroBase = 1_000_000;
export const heroSkill = (hero: number, skill: number): number => hero * HeroBase + skill;

/** Whose skill it is; 0: no hero's. */
export const heroOfSkill = (id: number): number => Math.trunc(id / HeroBase);

/** As content has it: the build moves the opcodes into `typeMap`. */
export interface SkillSource extends SkillRow {
  op: number;
}

/** `globalAttr`: the battle-wide attributes as a skill, and their rows less the play type. */
export const Attributes = 10000;

export interface SkillSettings {
  /** Opcode of every skill. The build makes it of the rows' `op`. */
  typeMap: Record<number, number>;
  /** Id of the start values of the battle attributes, less the play type. */
  globalAttr: number;
  /** Skill that runs when a fresh battle starts, by play type. */
  playInit: number[];
  /** What an offer draws from, by play type and kind: 0 box, 1 level, 2 end of a day, 3 start, 4 roulette. */
  playGroupBase: number[][];
  critChanceMax: number;
  /** How often a card is offered, by its colour. */
  cardOdds?: Record<number, number>;
  /** Most heroes in the list of those whose skills were picked. */
  heroCount: number;
  /** Parallel lists: the help skills and the adverts that pay for them. */
  helpSkillId: number[];
  helpSkillCons: { id: number }[];
  /** Uses in one boss cycle. */
  helpSkillCount: number;
  /** Skills that stand behind a skill, for its tip. */
  refEquip: Record<number, number>;
}

export interface BuffRow {
  /**
   * Slot that it changes, 0 none. Heroes: 1 attack speed, 2 damage, 3 attack, 4 crit chance, 5 crit damage,
   * 6 boss damage; monsters: 1 speed, 2 extra damage taken, 3 knock-back.
   */
  attr: number;
  effect?: string;
  /** Shown once at the place, not as long as the buff lasts. */
  effectFix?: 1;
  /** 0 monster, 1 hero. */
  target: 0 | 1;
  /** By which buffs are refreshed and tested. */
  type: number;
}

export const references: References = {
  skillCnf: { icon: "image atlas/skill/{0}" },
};
