import type { Rows } from "./index";

declare module "./index" {
  interface Tables {
    /** Skills for the bars of a battle. */
    commanderSkillConfig: Record<SkillType, Rows<CommanderSkillRow>>;
  }
}

/** Whose skills they are. */
export enum SkillType {
  CommanderSkill = 1,
  ToySkill = 2,
}

export interface CommanderSkillRow {
  /** The skill's row in `skillCnf` too. */
  id: number;
  type: SkillType;
  /** Two of one kind don't fit into the slots together. */
  skillType: number;
  /** Seconds until a toy's skill is ready again; 0: at once. */
  cd: number;
  /** In the slots from the start; others have conditions. */
  defaultUse?: 1;
  /** The threshold stands last: [1, chapter], [2, player level], [44, toy]. */
  unlockCond?: number[][];
}
