import type { Tables } from "./tables";

/** The commander comes along once so many chapters are cleared. */
const FirstChapters = 3;

/** Skills in the slots of a player who has chosen none. */
export const defaultCommanderSkills = (
  { commanderSkillConfig }: Pick<Tables, "commanderSkillConfig">,
  clearedChapters: number,
): number[] =>
  clearedChapters < FirstChapters
    ? []
    : Object.values(commanderSkillConfig[1])
        .filter(({ defaultUse }) => defaultUse)
        .map(({ id }) => id);
