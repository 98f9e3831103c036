import type { Battle, Hero, Monster } from "../types";

/** One hit of a hero, or of what it left behind. */
export function Damage(
  _battle: Battle,
  _monster: Monster,
  _hero: Hero,
  _power: number,
  _rate: number,
  _skillOrBuff: number,
  _verifyUid: number,
  _effect?: string,
  _fix?: boolean,
  _scale?: number,
): void {}
