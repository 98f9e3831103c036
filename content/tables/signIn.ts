import { MoneyType } from "../../src/shared/money";
import type { AwardRecord, Tables } from "../../src/shared/tables";
import { type Good, goods, some } from "./goods/worth";

const silverChest: AwardRecord = { type: MoneyType.AWARD_HERO_BOX, id: 2, count: 1 };
const diamonds = some(goods.diamond, 30);

/** Seven days; sets differ by what the fifth brings. */
const week = (fifth: Good, count = 1) => {
  const days = [
    [diamonds],
    [some(goods.potion, 60)],
    [some(goods.notes, 15)],
    [diamonds],
    [some(fifth, count)],
    [diamonds],
  ];
  return {
    ...Object.fromEntries(days.map((awards, index) => [index + 1, { awards }])),
    7: { awards: [silverChest, diamonds], adImg: 2 },
  };
};

export default {
  dailySignAwardConfig: {
    1: week(goods.woodenKey, 2),
    2: week(goods.fineGift),
    3: week(goods.seedBook, 3),
    4: week(goods.silverKey),
  },
  dailySignRewardConfig: [
    some(goods.woodenKey, 2),
    some(goods.notes, 20),
    some(goods.fineGift, 1),
    some(goods.diamond, 60),
    some(goods.invitation, 1),
  ].map((award, index) => ({ day: 2 * (index + 1), awards: [award] })),
} satisfies Partial<Tables>;
