import { ItemPropType, ItemType } from "../../shared/items";
import { MoneyType } from "../../shared/money";
import type { ItemIconData } from "../goods/ItemIconData";
import type { ItemInfo } from "../goods/ItemInfo";
import { HeroModel } from "../hero/HeroModel";

/** The list itself, with one type first and the others from the highest type down. */
export function ItemSort(itemDatas: ItemIconData[], sortType: MoneyType): ItemIconData[] {
  const rank = ({ moneyType }: ItemIconData) =>
    moneyType === sortType ? Number.POSITIVE_INFINITY : (moneyType ?? 0);
  return itemDatas.sort((a, b) => {
    if (a.moneyType !== b.moneyType) return rank(b) - rank(a);
    if (a.itemInfo && b.itemInfo) return byItem(a.itemInfo, b.itemInfo);
    return a.moneyType === MoneyType.AWARD_HERO ? byHero(a.childId, b.childId) : 0;
  });
}

/** Better ones first, materials behind the pieces of their quality. */
function byItem(a: ItemInfo, b: ItemInfo): number {
  const higher = (value: (item: ItemInfo) => number) => value(b) - value(a);
  return (
    higher((item) => item.GetItemProp(ItemPropType.ipEquipQuality) ?? 0) ||
    higher((item) => (isMaterial(item) ? 0 : 1)) ||
    (isMaterial(a)
      ? higher((item) => item.config?.type ?? 0)
      : higher((item) => item.GetItemProp(ItemPropType.ipEquipLevel) ?? 0))
  );
}

const isMaterial = ({ config }: ItemInfo) => (config?.type ?? 0) <= ItemType.CommMagicStoneMat;

function byHero(a = 0, b = 0): number {
  const [first, second] = [a, b].map((id) => HeroModel.Ins.GetHeroData(id));
  return (second?.star ?? 0) - (first?.star ?? 0) || (second?.level ?? 0) - (first?.level ?? 0);
}
