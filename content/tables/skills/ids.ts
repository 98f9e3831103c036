/** Skills that belong to no hero, and buffs. */
export const AllBattle = 11000;
/** What an offer draws from, by kind. */
export const Offers = { box: 11001, level: 11002, roulette: 11005 };
/** Place of bugs around the one that calls them. */
export const AroundBug = 11900;
/** Skills that hold a bug up, and then spare it for a while. */
export const Stops = { freeze: 12901, stun: 12902, throwBack: 12903 };

/** Of a part of equipment, 7 to 12: its three skills in battle, and the rows behind them. */
export const equipmentSkill = (part: number, step: number) => 15000 + 10 * part + step;
/** The text of a bonus that pieces give, see `AttrID`. */
export const equipmentBonus = (attribute: number) => 15000 + attribute;

/** What a bug of speed 1 needs for a cell, in milliseconds: pushes are counted in it. */
export const CellTime = 1185;

export enum Buff {
  /** Marks of the jobs. */
  Spores = 1,
  Wet,
  Cracked,
  /** Spores that were passed on: stronger, but the same kind. */
  PassedSpores,
  Frozen,
  Stunned,
  ThrownBack,
  /** Cannot be held up again yet. */
  Spared,
  ExtraHit,
  HeroSpeed,
  HeroAttack,
  HeroDamage,
  /** On bosses. */
  HeroBossDamage,
  /** Bugs take more for a while. */
  Dazzled,
  Brittle,
  /** The magic stone's, on bosses. */
  HeroCharm,
  /** Bugs' own. A second one of a kind adds to the first, or undoes it. */
  BugPushed = 20,
  BugTakes,
  BugTakesToo,
  BugSpeed,
  BugSpeedToo,
  BugSpeedThree,
  /** What other bugs give: it stands beside the bug's own, or one would keep the other out. */
  Guarded,
  Hurried,
  HurriedToo,
  Pulled,
}

/** Bugs who call others need skills of their own in each field; all others of a kind share theirs. */
const callers = [6, 21, 24];
export const bugSkill = (bug: { id: number; kind: number }, skill = 0) =>
  100_000 + 10 * (callers.includes(bug.kind) ? bug.id : bug.kind) + skill;
