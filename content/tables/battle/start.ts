import type { ID } from "../../../src/shared/battle";
import { AllBattle } from "../skills/ids";

type Start = Partial<Record<keyof typeof ID, number>>;

/** What a battle of the main line begins with: moves, wall, board, odds. What is not named is 0. */
export const mainLine: Start = {
  Action: AllBattle,
  /** Moves on the first day, and those that each morning adds. */
  Step: 10,
  StepDaily: 8,
  /** The wall, and how often it can be built up again. */
  HP: 100,
  HPMax: 100,
  Revive: 1,
  Column: 7,
  Row: 6,
  DragSlant: 1,
  /** Heroes who come along on a moving day. */
  Elevate: 6,
  /** Merges and beaten bugs until a skill of the commander or of a toy is charged. */
  MixSkillExpMax: 80,
  ToySkillExpMax: 150,
  /** Critical hits: how often, and how hard. */
  CritChance: 500,
  CritRate: 15000,
  AtkSpeed: 10000,
  AtkRate: 10000,
  DamageRate: 10000,
  ExpRate: 10000,
  MonsterSpeed: 10000,
  MonsterPower: 10000,
  MixSkillExpRate: 10000,
  ToySkillExpRate: 10000,
};

/** How the other modes differ, in the order of `PlayType`. */
export const challenges: readonly Start[] = [
  // Its one day leaves no time to find cards, so the first comes before the first move.
  { Step: 20, StartWithSkillOption: 1 },
  // Heroes who stay as they stand: whoever fell would fall again.
  { Step: 0, StepDaily: 0, Column: 3, Row: 6, MixSkillExpMax: 0, Revive: 0 },
  { Revive: 0 },
];

/** How often a card of each colour is offered: fine, epic, legend. */
export const cardOdds: Record<number, number> = { 2: 60, 3: 30, 6: 10 };
