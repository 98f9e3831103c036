import type { Samples } from "../samples";

export default {
  BagView: () => 1,
  GiftSelView: () => 50001,
  ComMatUseView: () => ({ moneyType: 6, childId: 60001, GetName: () => "ore" }),
  CommItemTipsView: () => [
    { moneyType: 6, childId: 60001, GetName: () => "ore", itemClickType: 7 },
    "ore",
    "about ore",
    [],
  ],
} satisfies Samples;
