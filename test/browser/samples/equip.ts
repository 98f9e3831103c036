import type { Samples } from "../samples";

/** A sword that nobody wears. */
const sword = () => {
  const bag = models.BagModel!.Ins;
  bag.SBagItemList({ bagType: 2, items: [{ series: "0x1", id: 20207, count: 1, prop: [] }] });
  return bag.GetItemInfoData("0x1");
};

export default {
  EquipInfoView: () => [sword(), 1],
  EquipDemotionView: () => sword().series,
  EquipCompAnimView: () => [sword().GetItemIconData()],
  EquipSuccessView: () => [sword().GetItemIconData()],
} satisfies Samples;
