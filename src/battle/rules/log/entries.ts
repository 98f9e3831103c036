/** What a battle's log tells: the first number of its entries. */
export enum Entry {
  Swap = 1,
  Merge = 2,
  Remove = 3,
  Refill = 4,
  Card = 5,
  /** New cells of a larger board. */
  Growth = 6,
  /** A skill that nobody has called. */
  Skill = 10,
  MixCharge = 11,
  MixSkill = 12,
  ToyCharge = 13,
  ToySkill = 14,
  HelpSkill = 15,
  Spawn = 21,
  SkillHit = 22,
  BuffHit = 23,
  Death = 24,
  WallHit = 25,
  Phase = 41,
  Promotion = 51,
  /** In a fight: so many ticks have passed; whatever follows happens then. */
  Ticks = 61,
  /** The player taps a toy; the battle clock has another pace, 0 in a pause; a helper comes. */
  Toy = 62,
  Pace = 63,
  Helper = 64,
  /** Between fights: the commander plays a skill, which may change nothing; below 0 the player has asked for it. */
  Commander = 65,
  /** The page goes on from its device's save, where the battle's state and what its merges have counted stood so. */
  Resumed = 66,
}

export enum FightPhase {
  Start = 0,
  Won = 1,
  Lost = 2,
  /** A boss day begins again. */
  Revived = 3,
  NewDay = 4,
}

type Told = readonly number[];

/** Where the pieces of a merge begin in its entry. */
export const MergedPieces = 5;

/** So many ticks are told at once at most, but for those of a pause: about a second. */
export const TicksAtOnce = 64;

/** What follows by itself in a fight: the log tells it, but whoever repeats the fight need not look. */
export const isOfFight = (kind: Entry): boolean =>
  kind === Entry.Skill || (kind >= Entry.ToyCharge && kind <= Entry.WallHit);

/**
 * Which entries of a log count. A refill that drew nothing does so only when it deals a whole board, at the start or after a
 * promotion: else the board has just looked at itself, and how often it does so is a matter of moments.
 */
export function counting(): (entry: Told) => boolean {
  let isDeal = true;
  return ([kind, , cell]) => {
    if (kind === Entry.Promotion) isDeal = true;
    if (kind !== Entry.Refill) return true;
    const counts = isDeal || cell !== undefined;
    isDeal = false;
    return counts;
  };
}

// Entries of skills: [kind, chain, depth, source ..., skill, result ...]

export const isOfSkill = ([kind]: Told) =>
  kind === Entry.Skill || kind === Entry.MixSkill || kind === Entry.ToySkill || kind === Entry.HelpSkill;

/** The skill and its result. */
export const tailOf = (entry: Told) => entry.slice(2 + entry[2]);
/** The skill that began it all. */
export const rootOf = (entry: Told) => entry[3];

/** Whether both sides tell the same. Chains are counted in full by the player's side alone. */
export function isSame(own: Told, told: Told): boolean {
  const from = isOfSkill(own) ? 2 : 1;
  if (own.length !== told.length || own[0] !== told[0]) return false;
  for (let i = from; i < own.length; i++) if (differs(own, told, i)) return false;
  return true;
}

/** A merge names a place for a run that it doesn't have, too: any of the other run's cells. */
export const differs = (own: Told, told: Told, i: number): boolean =>
  own[i] !== told[i] && !(own[0] === Entry.Merge && (i === 1 || i === 3) && own[i + 1] === 0);

/** The log tells what cannot have happened. */
export class Breach extends Error {}

export function refuse(told: Told, own?: Told): never {
  throw new Breach(`${short(told)}${own ? ` in place of ${short(own)}` : ""}`);
}

/** An entry can be as long as its upload: nobody reads all of it. */
const short = (entry: Told) =>
  entry.length > 20 ? `${entry.slice(0, 20)} ... (${entry.length})` : `${entry}`;
