import type { Tables } from "../../src/shared/tables";
import { goods, some } from "./goods/worth";

export default {
  gameCircleGlobalConfig: {
    firstCount: 1,
    secondCount: 1,
    firstAwards: some(goods.diamond, 10),
    secondAwards: some(goods.potion, 20),
    point: [10, 30, 60],
    chestAwards: [[some(goods.invitation, 1)], [some(goods.epicGift, 1)], [some(goods.legendGift, 1)]],
    ruletextId: 116,
  },
} satisfies Partial<Tables>;
