/** Who brings something into a player's battles. A battle uses their skills in this order. */
export enum BroughtBy {
  Privileges,
  Heroes,
  Talents,
  Equipment,
  Commanders,
}

/**
 * What a feature brings into a battle. Page and server must come to the same, or an honest battle is lost: both call
 * one function of the feature, which stands in `src/shared` and reads nothing but tables and plain records.
 */
export interface Brought {
  /** Skills that run as the battle begins, and how often. What is no skill to use is left out by itself. */
  skills?: Iterable<readonly [skill: number, count: number]>;
  /** Skills that merging charges, in the order of their slots. */
  mixSkill?: readonly number[];
  /** Skills that felled bugs charge. */
  toySkill?: readonly number[];
  /** By skill: the one that shows in its place. */
  display?: Readonly<Record<number, number>>;
  /** By skill: the worn piece behind it, quality << 24 | item. */
  refEquip?: Readonly<Record<number, number>>;
}

/** Hero of a battle, as far as features look at him. */
export interface BroughtHero {
  id: number;
  level: number;
  star: number;
}

/** What stands in a map of features, in the order in which a battle takes it. */
export const inOrder = <T>(parts: ReadonlyMap<BroughtBy, T>): T[] =>
  [...parts].sort(([a], [b]) => a - b).map(([, part]) => part);
