import type { Rows } from "./index";

declare module "./index" {
  interface Tables {
    /** Skills for the bars of a battle, by kind: 1 the commander's, 2 the toys'. */
    commanderSkillConfig: Record<1 | 2, Rows<CommanderSkillRow>>;
  }
}

export interface CommanderSkillRow {
  /** The skill's row in `skillCnf` too. */
  id: number;
  type: 1 | 2;
  /** Two of one kind don't fit into the slots together. */
  skillType: number;
  /** Seconds until a toy's skill is ready again; 0: at once. */
  cd: number;
  /** In the slots from the start; others have conditions. */
  defaultUse?: 1;
  /** The threshold stands last: [1, chapter], [2, player level], [44, toy]. */
  unlockCond?: number[][];
}
