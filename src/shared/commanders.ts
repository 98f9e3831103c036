import { AttrID, SystemAttrType } from "./attributes";
import type { Brought } from "./brought";
import type { Tables } from "./tables";
import type { CommanderRow } from "./tables/commanders";

/** Who serves every player from the start. */
export const FirstCommander = 1;

/** A commander who serves the player. */
export interface Commander {
  id: number;
  level: number;
}

/** What the player takes along: the ids in the slots, 0 for an empty one, and the stars of the toys' skills. */
export interface SkillSlots {
  commander: readonly number[];
  toys: readonly number[];
  starsOf(skill: number): number;
}

const { Equip, Talent, Head, TodayBless } = SystemAttrType;
/** Sources whose attack rate lifts the commanders' own attack. */
export const commanderRateSources = Equip | Talent | Head | TodayBless;

/** Natural skills that a commander has reached. */
const learned = ({ naturalSkill }: CommanderRow, level: number) =>
  naturalSkill.filter(([needed]) => level >= needed);

/** What all commanders together give to the heroes. `otherRate` comes from the sources above, in ten-thousandths. */
export function commanderBonuses(
  { commanderConfig, commanderupConfig }: Pick<Tables, "commanderConfig" | "commanderupConfig">,
  commanders: readonly Commander[],
  otherRate: number,
): Map<AttrID, number> {
  const sums = new Map<AttrID, number>();
  let attack = 0;
  for (const { id, level } of commanders) {
    attack += commanderupConfig[id]?.[level]?.atkUp ?? 0;
    for (const [, , attributes = []] of learned(commanderConfig[id], level))
      for (const [attribute, value] of attributes) sums.set(attribute, (sums.get(attribute) ?? 0) + value);
  }
  const rate = 10_000 + otherRate + (sums.get(AttrID.CommanderAtkRate) ?? 0);
  return sums.set(AttrID.Atk, (sums.get(AttrID.Atk) ?? 0) + Math.ceil((attack * rate) / 10_000));
}

/** The skills in the slots, and what the commanders have learned. */
export function commanderSkills(
  { commanderConfig, toySkillStarConfig }: Pick<Tables, "commanderConfig" | "toySkillStarConfig">,
  commanders: readonly Commander[],
  { commander, toys, starsOf }: SkillSlots,
): Brought {
  const toySkill = toys.filter((id) => id > 0);
  const grown = toySkill.flatMap((id): [number, number][] => {
    const skill = toySkillStarConfig[id]?.[starsOf(id)]?.starUpSkillId ?? id;
    return skill === id ? [] : [[id, skill]];
  });
  const natural = commanders.flatMap(({ id, level }) =>
    learned(commanderConfig[id], level).map(([, skill]) => skill),
  );
  return {
    mixSkill: commander.filter((id) => id > 0),
    toySkill,
    display: Object.fromEntries(grown),
    skills: [...grown.map(([, skill]) => skill), ...natural].map((skill) => [skill, 1]),
  };
}
