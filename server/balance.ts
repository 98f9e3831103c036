import { MoneyType } from "../src/shared/money";
import { starters } from "../src/shared/starters";
import type { AwardRecord } from "../src/shared/tables";

const award = (type: MoneyType, count: number, id = 0): AwardRecord => ({ type, id, count });

/** Numbers of the game for which the tables have no column, as no client needs them. */
export const balance = {
  /** Seconds for one point of stamina. */
  staminaInterval: 300,

  /** What each new player level brings. */
  levelAward: [award(MoneyType.AWARD_DIAMOND, 20), award(MoneyType.AWARD_ENERGY, 10)],

  /** What main-line battles bring. */
  battle: {
    /** Gold that a chapter yields in a minute of rest. */
    idleGold: (chapter: number) => 15 * 1.07 ** chapter,
    /** Minutes of it for a day won, in a battle that was won or lost. */
    minutes: { won: 20, lost: 15 },
    /** For a day won. */
    heroExp: 5,
    exp: 50,
    /** For the first time that a chapter is cleared; the first one pays for the first levels of those who fought it. */
    clearExp: 100,
    clearGold: (chapter: number) => (chapter === 1 ? 5000 : 1500 + 500 * chapter),
    firstChapter: starters.map((hero) => award(MoneyType.AWARD_HERO, 15, hero)),
  },
} as const;
