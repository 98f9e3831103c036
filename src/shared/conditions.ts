import type { Condition } from "./tables";

/** What an unlock condition asks for. */
export enum CondType {
  /** The chapter has been cleared. */
  Chapter = 1,
  Level = 2,
  /** The hero is owned. */
  Hero = 10,
  System = 32,
  OpenServerDay = 50,
  CreateDay = 51,
  /** The hero has so many stars. */
  HeroStar = 52,
  /** The last battle was lost to a boss, in this chapter or a later one. */
  LostToBoss = 60,
}

/** Stands in a condition that nobody meets. */
export const Never = 9999;

/** Whether all conditions hold. What is no `CondType` always does. */
export function allHold(
  conditions: readonly Condition[],
  holds: (type: CondType, a: number, b: number) => boolean,
): boolean {
  return conditions.every(([type, a, b]) => !(type in CondType) || (a !== Never && holds(type, a, b)));
}
