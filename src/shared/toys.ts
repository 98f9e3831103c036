import type { AttrID } from "./attributes";
import { SkillCond } from "./skillConditions";
import type { Tables } from "./tables";
import type { CommanderSkillRow } from "./tables/commanderSkills";

/** What the player's toys give to the heroes: each the whole of its level. */
export function toyBonuses(
  { toyUpConfig }: Pick<Tables, "toyUpConfig">,
  toys: Iterable<readonly [id: number, level: number]>,
): Map<AttrID, number> {
  const sums = new Map<AttrID, number>();
  for (const [id, level] of toys)
    for (const [attribute, value] of toyUpConfig[id]?.[level]?.levelUpAttr ?? [])
      sums.set(attribute, (sums.get(attribute) ?? 0) + value);
  return sums;
}

/** Whether the toys of a skill's set are far enough for its next star. A skill that waits for anything else has none. */
export function canSkillRise(
  { toySkillStarConfig }: Pick<Tables, "toySkillStarConfig">,
  { id, unlockCond = [] }: CommanderSkillRow,
  stars: number,
  levelOf: (toy: number) => number,
): boolean {
  const next = toySkillStarConfig[id]?.[stars + 1];
  return (
    next !== undefined &&
    unlockCond.length > 0 &&
    unlockCond.every(([type, toy]) => type === SkillCond.Toy && levelOf(toy) >= next.actLevel)
  );
}
