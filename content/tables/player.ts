import { CondType } from "../../src/shared/conditions";
import { MoneyType } from "../../src/shared/money";
import type { Condition, Tables } from "../../src/shared/tables";
import type { SystemRow } from "../../src/shared/tables/player";

const { AWARD_AD, AWARD_DIAMOND, AWARD_ENERGY } = MoneyType;

const maxLevel = 100;
const levels = Array.from({ length: maxLevel }, (_, index) => index + 1);

/** Experience from a level to the next: quick at first, then steadily slower. */
const experience = (level: number) => Math.round(8 * level ** 1.5) * 10;

/** The ad that pays for stamina. */
const staminaAd = 1;

const chapter = (number: number): Condition => [CondType.Chapter, number, 0];
const level = (number: number): Condition => [CondType.Level, number, 0];

const system = (name: string, icon: number, door: Condition, sysDesc = ""): SystemRow => ({
  name,
  icon,
  sysDesc,
  // One without a text opens in silence: nobody should be sent to screens that do not exist yet.
  isShowTips: sysDesc ? 1 : 0,
  shield: 0,
  unlockCond: [door],
});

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
  sysUnlockConfig: {
    1: system("英雄", 32, chapter(1), "英雄训练场开门啦！\n金币和碎片能让豆子们升级，练壮了再出发。"),
    11: system("装备", 32, level(5)),
    14: system("今日祝福", 31, chapter(7)),
    15: system("黄金殿", 9, chapter(6)),
    16: system("天赋", 31, level(12)),
    17: system("皇室特权", 15, level(18)),
    18: system("祈愿", 31, level(19)),
    20: system("共鸣之泉", 31, level(14)),
  },
};

export default tables;
