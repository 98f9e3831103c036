import { AttrID } from "./attributes";
import type { Brought } from "./brought";
import type { HeroLevelRow, HeroRow, HeroStarRow } from "./tables/heroes";

// Page and server come to the same numbers here, so that both know the same battle.

/** A hero by itself, without its player's bonuses. */
export function heroAttack(level?: HeroLevelRow, star?: HeroStarRow): number {
  const base = level?.attr.find(([attribute]) => attribute === AttrID.HeroAtk)?.[1] ?? 0;
  const growth = 1 + (star?.atkGrowthCoef ?? 0) / 10000;
  return Math.ceil(base * growth + (star?.attr[1] ?? 0) + (level?.attrEx?.[0]?.[1] ?? 0));
}

/** What the hero fights with. `sums`: bonuses of all sources by `AttrID`; each share is rounded up by itself. */
export function fightPower(attack: number, job: number, sums: Readonly<Record<number, number>>): number {
  const share = (attribute: AttrID) => Math.ceil(attack * ((sums[attribute] ?? 0) / 10000));
  const extra = sums[AttrID.Atk] ?? 0;
  return Math.ceil(attack + share(AttrID.AtkRate_Job_1 + job - 1) + share(AttrID.AtkRate) + extra);
}

/** The skill that each chain begins with, and the one that the hero's level has put in its place. */
export const levelSkills = (
  { skillId }: Pick<HeroRow, "skillId">,
  level: number,
): [base: number, now: number][] =>
  skillId.flatMap((chain) => {
    const reached = chain.findLast(([from]) => from <= level);
    return reached ? [[chain[0][1], reached[1]]] : [];
  });

/** Skills that a battle begins with. */
export const starSkills = ({ starUpskillId }: Pick<HeroRow, "starUpskillId">, star: number): number[] =>
  starUpskillId.filter(([from]) => from <= star).map(([, skill]) => skill);

/** What heroes bring into a battle. `display`: see `levelSkills`. */
export const heroSkills = (
  display: Readonly<Record<number, number>>,
  ofStars: readonly number[],
): Brought => ({
  display,
  skills: [
    ...Object.entries(display).flatMap(([base, now]) => (now === Number(base) ? [] : [now])),
    ...ofStars,
  ].map((skill) => [skill, 1]),
});
