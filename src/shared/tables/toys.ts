import type { AwardRecord, Rows } from "./index";

declare module "./index" {
  interface Tables {
    toyConfig: Rows<ToyRow>;
    /** By toy, then level; what the next level costs. */
    toyUpConfig: Rows<Rows<ToyLevelRow>>;
    /** By skill, then star. */
    toySkillStarConfig: Rows<Rows<ToySkillStarRow>>;
    /** Texts of the conditions of skills, by the condition's type. */
    skillDescConfig: Rows<{ desc: string }>;
  }
}

export interface ToyRow {
  id: number;
  name: string;
  job: number;
  quality: number;
  /** Fragments that activate it. */
  actConsume: AwardRecord;
}

export interface ToyLevelRow {
  /** Missing at the top level. */
  comsume?: AwardRecord;
  levelUpAttr: [attribute: number, value: number][];
}

export interface ToySkillStarRow {
  /** Every toy of the set has to have it. */
  actLevel: number;
  starUpSkillId: number;
}
