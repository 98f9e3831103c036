import type { Rows } from "./index";

declare module "./index" {
  interface Tables {
    /** Skills of heroes, commanders, toys, equipment, talents, privileges and monsters. */
    skillCnf: Rows<SkillRow>;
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
