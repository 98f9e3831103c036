import type { Samples } from "../samples";

const coin = { type: 2, id: 0, count: 1, prop: [] };

export default {
  LotteryShowView: () => [{ id: 9998, lotteryAwardList: { award: coin, awardType: 1 } }],
  BlessingWishView: () => 2,
  ToySkillEffView: () => [1, 0],
} satisfies Samples;
