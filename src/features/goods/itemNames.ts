import { CFG, glog } from "../../base";
import { ItemPropType, ItemType } from "../../shared/items";
import { MoneyType } from "../../shared/money";
import type { HeroRow } from "../../shared/tables/heroes";
import { GetHbConfig, GetNewHbConfigId } from "./awards";
import type { ItemIconData } from "./ItemIconData";

export enum ItemMainType {
  Equip = 1,
  CommEquipMat = 2,
}

export enum NameOrQuaType {
  name = 0,
  qua = 1,
}

const parts = ItemType.CommMagicStoneMat;

/** Nothing for items that are neither equipment nor its common materials. */
export function GetItemMainType(itemType: number): ItemMainType | undefined {
  if (itemType >= ItemType.Weapon && itemType <= ItemType.MagicStone) return ItemMainType.Equip;
  return itemType >= ItemType.CommWeaponMat && itemType <= parts ? ItemMainType.CommEquipMat : undefined;
}

/** The part that a common material serves for; a piece's own. */
export function GetEquipPartType(itemType: number): number {
  return GetItemMainType(itemType) === ItemMainType.CommEquipMat ? itemType + parts : itemType;
}

/** By the row as the record names it. */
export function GetItemName(record: ItemIconData): string | undefined {
  return record.GetName();
}

export function GetEquipName(type: MoneyType, id: number): string {
  return GetHbConfig(GetNewHbConfigId(type, id))?.name ?? "";
}

/** Nothing for what no table knows. */
export function GetItemNameOrQua(record: ItemIconData, which: NameOrQuaType.name): string | undefined;
export function GetItemNameOrQua(record: ItemIconData, which: NameOrQuaType.qua): number | undefined;
export function GetItemNameOrQua(record: ItemIconData, which: NameOrQuaType): string | number | undefined {
  const row = GetHbConfig(record.id ?? 0);
  const isItem = !row && record.moneyType === MoneyType.AWARD_ITEM;
  if (isItem && which === NameOrQuaType.qua) return GetItemQuality(record);
  const shown = isItem ? CFG.itemConfig[record.childId ?? 0] : row?.icon ? row : row && GetHeroRow(record);
  return which === NameOrQuaType.name ? shown?.name : shown?.quality;
}

/** An item's own quality, else that of its kind. */
export function GetItemQuality({ childId = 0, itemInfo }: ItemIconData): number | undefined {
  const row = CFG.itemConfig[childId];
  return row && (itemInfo?.GetItemProp(ItemPropType.ipEquipQuality) ?? row.quality);
}

/** Of hero awards. */
export function GetHeroRow({ moneyType, childId = 0 }: ItemIconData): HeroRow | undefined {
  if (moneyType !== MoneyType.AWARD_HERO) return undefined;
  const hero = CFG.heroConfig[childId];
  if (!hero) glog.Error("不存在英雄", childId);
  return hero;
}
