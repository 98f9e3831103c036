import { CondType } from "../../../src/shared/conditions";
import type { Condition } from "../../../src/shared/tables";

// What keeps a menu, a shop or a pack closed.

/** Until the chapter is won. */
export const chapter = (number: number): Condition => [CondType.Chapter, number, 0];
export const level = (number: number): Condition => [CondType.Level, number, 0];
export const system = (number: number): Condition => [CondType.System, number, 0];
/** The player's days since his first one, which is 1. */
export const day = (number: number): Condition => [CondType.CreateDay, number, 0];
