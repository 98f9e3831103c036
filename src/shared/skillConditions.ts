import type { Commander } from "./commanders";
import type { Tables } from "./tables";

/** What the skills of commanders and toys wait for. In a condition the number to be reached stands last. */
export enum SkillCond {
  Chapter = 1,
  Level = 2,
  Commanders = 41,
  CommandersOfQuality = 42,
  CommandersOfLevel = 43,
  Toy = 44,
}

/** How far a player is. */
export interface Reached {
  /** Cleared ones. */
  chapters: number;
  level: number;
  commanders: readonly Commander[];
  hasToy(id: number): boolean;
}

type Count = (reached: Reached, value: number, tables: Pick<Tables, "commanderConfig">) => number;

const counts: Readonly<Record<number, Count | undefined>> = {
  [SkillCond.Chapter]: ({ chapters }) => chapters,
  [SkillCond.Level]: ({ level }) => level,
  [SkillCond.Commanders]: ({ commanders }) => commanders.length,
  [SkillCond.CommandersOfQuality]: ({ commanders }, quality, { commanderConfig }) =>
    commanders.filter(({ id }) => commanderConfig[id].quality === quality).length,
  [SkillCond.CommandersOfLevel]: ({ commanders }, level) =>
    commanders.filter((commander) => commander.level >= level).length,
  /** A toy that is there counts as its own number. */
  [SkillCond.Toy]: ({ hasToy }, toy) => (hasToy(toy) ? toy : 0),
};

type Conditions = readonly (readonly number[])[];

export const skillProgress = (
  tables: Pick<Tables, "commanderConfig">,
  conditions: Conditions,
  reached: Reached,
): number[] => conditions.map(([type, value]) => counts[type]?.(reached, value, tables) ?? 0);

/** Which of the conditions hold. */
export const skillConditionsMet = (
  tables: Pick<Tables, "commanderConfig">,
  conditions: Conditions,
  reached: Reached,
): boolean[] => {
  const progress = skillProgress(tables, conditions, reached);
  return conditions.map((condition, index) => progress[index] >= condition.at(-1)!);
};
