import type { Samples } from "../samples";

/** The pack is there for good, and the player has seen it. */
const offer = (id: number) => {
  models.TeHuiShopModel!.Ins.SGiftUpdate({ id, endTime: -1, status: 1 });
  return id;
};

export default {
  BuyBoxView: () => ({ buyType: 2, title: "level", price: { type: 3, id: 0, count: 1 } }),
  ShopView: () => 2,
  SystemShopView: () => ({ shopType: 6, moneyTyp: 14 }),
  ChestBuyView: () => 1,
  ChestCardListView: () => 1,
  ChestOpenView: () => [2, [], 4],
  ChestAwardsGetShowView: () => [],
  LimitGiftView: () => offer(1),
  FreeADGiftView: () => offer(200),
} satisfies Samples;
