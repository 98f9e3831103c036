import { MoneyType } from "../../src/shared/money";
import type { TablePart } from "../../src/shared/tables";

const gold = (count: number) => ({ type: MoneyType.AWARD_GOLD, id: 0, count });
const diamonds = (count: number) => ({ type: MoneyType.AWARD_DIAMOND, id: 0, count });

const minutes = 60;

export default {
  heroTrainingGlobalConfig: {
    secondComsume: [
      ...[0, 0, 0, 0, 5_000, 10_000, 15_000, 20_000].map(gold),
      ...[50, 100, 150, 200, 250, 300].map(diamonds),
    ],
    cdComsume: diamonds(5),
    minTime: 10 * minutes,
    adComsume: { type: MoneyType.AWARD_AD, id: 35, count: 1 },
    adCount: 0,
    adCd: 10 * minutes,
    ruletextId: 114,
  },
} satisfies TablePart;
