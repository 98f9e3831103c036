import type { Samples } from "../samples";

/** A sword that nobody wears: the player's first, else one that only the page knows. */
const sword = () => {
  const bag = models.BagModel!.Ins;
  const series = "0x000000001";
  if (!bag.GetItemInfoData(series))
    bag.SBagItemList({ bagType: 2, items: [{ series, id: 20207, count: 1, prop: [] }] });
  return bag.GetItemInfoData(series);
};

export default {
  EquipInfoView: () => [sword(), 1],
  EquipDemotionView: () => sword().series,
  EquipCompAnimView: () => [sword().GetItemIconData()],
  EquipSuccessView: () => [sword().GetItemIconData()],
} satisfies Samples;
