import { MoneyType } from "../../shared/money";
import { type ItemClickType, ItemIconData } from "./ItemIconData";
import type { ItemInfo } from "./ItemInfo";

/** How an item of the bag is shown, with the count of this moment. */
export function GetItemInfoToItemData(
  itemInfo: ItemInfo,
  itemClickType?: ItemClickType,
  isShowCount = true,
): ItemIconData {
  const record = new ItemIconData();
  record.moneyType = MoneyType.AWARD_ITEM;
  record.childId = itemInfo.id;
  record.count = itemInfo.count;
  record.itemInfo = itemInfo;
  record.series = itemInfo.series;
  record.itemClickType = itemClickType;
  record.isShowCount = isShowCount;
  return record;
}

export function GetItemInfoToItemDatas(
  itemInfos: readonly ItemInfo[],
  itemClickType?: ItemClickType,
  isShowCount?: boolean,
): ItemIconData[] {
  return itemInfos.map((itemInfo) => GetItemInfoToItemData(itemInfo, itemClickType, isShowCount));
}
