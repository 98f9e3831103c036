import { MoneyType } from "../../src/shared/money";
import type { Tables } from "../../src/shared/tables";

const { AWARD_AD, AWARD_DIAMOND, AWARD_ENERGY } = MoneyType;

const maxLevel = 100;
const levels = Array.from({ length: maxLevel }, (_, index) => index + 1);

/** Experience from a level to the next: quick at first, then steadily slower. */
const experience = (level: number) => Math.round(8 * level ** 1.5) * 10;

/** The ad that pays for stamina. */
const staminaAd = 1;

const tables: Partial<Tables> = {
  levelConfig: Object.fromEntries(levels.map((level) => [level, { exp: experience(level) }])),
  hpReturnConfig: { hpMaxNum: 60 },
  hpGetConfig: {
    1: {
      consume: [50, 50, 100, 100, 200].map((count) => ({ type: AWARD_DIAMOND, id: 0, count })),
      goods: [{ type: AWARD_ENERGY, id: 0, count: 60 }],
    },
    2: {
      consume: Array(3).fill({ type: AWARD_AD, id: staminaAd, count: 1 }),
      goods: [{ type: AWARD_ENERGY, id: 0, count: 20 }],
    },
  },
  nameGlobalConfig: { changeConsume: { type: AWARD_DIAMOND, id: 0, count: 200 } },
};

export default tables;
