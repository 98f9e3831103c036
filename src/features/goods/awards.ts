import { CfgHelp } from "../../base";
import type { comm } from "../../net/schema/schema.js";
import { awardKey } from "../../shared/award";
import { ConversionId, MoneyType } from "../../shared/money";
import type { AwardRecord } from "../../shared/tables";
import type { CurrencyRow } from "../../shared/tables/items";
import { ItemClickType, ItemDataType, ItemIconData } from "./ItemIconData";
import { ItemInfo } from "./ItemInfo";

export { GetItemInfoToItemData, GetItemInfoToItemDatas } from "./bagItems";

/** Key of an award's row in `hbconfig`; -1 for items of the bag. `hbId` replaces it where a type has rows of its own. */
export function GetHbConfigId(type: MoneyType, childId: number, hbId = 0): number {
  return type === MoneyType.AWARD_ITEM ? -1 : GetNewHbConfigId(type, childId, hbId);
}

/** The same, with a key for items of the bag. */
export function GetNewHbConfigId(type: MoneyType, childId: number, hbId = 0): number {
  const hasOwnRows = hbId !== 0 && type !== MoneyType.AWARD_ITEM && !ConversionId.has(type);
  return hasOwnRows ? hbId : awardKey(type, childId);
}

/** By key, or by the bare type of a plain currency. */
export function GetHbConfig(id: number): CurrencyRow | undefined {
  return CfgHelp.GetItemConfig(ConversionId.has(id) ? awardKey(id) : id);
}

// Awards of the server

export function SetSToCItemData(award: comm.Award, record = new ItemIconData()): ItemIconData {
  return fill(
    record,
    award,
    award.prop.map(({ type, value }) => [type, value]),
  );
}

/** Fills the list anew. */
export function SetSToCItemDatas(awards: readonly comm.Award[], list: ItemIconData[] = []): ItemIconData[] {
  list.length = 0;
  for (const award of awards) list.push(SetSToCItemData(award));
  return list;
}

// Awards of the game tables

export function GetItemData(
  award: AwardRecord,
  itemDataType = ItemDataType.onLine,
  isShowCount = true,
  itemClickType?: ItemClickType,
  record = new ItemIconData(),
): ItemIconData {
  fill(
    record,
    award,
    Object.entries(award.attr ?? {}).map(([type, value]) => [Number(type), value]),
  );
  record.itemDataType = itemDataType;
  record.isShowCount = isShowCount;
  record.itemClickType = itemClickType;
  return record;
}

export function GetItemDatas(
  awards: readonly AwardRecord[],
  itemDataType?: ItemDataType,
  isShowCount?: boolean,
  itemClickType?: ItemClickType,
): ItemIconData[] {
  return awards.map((award) => GetItemData(award, itemDataType, isShowCount, itemClickType));
}

/** A hero as the player has it, not a fragment. */
export function GetHeroItemData(heroId: number): ItemIconData {
  const record = GetItemData({ type: MoneyType.AWARD_HERO, id: heroId, count: 1 });
  record.isShowFag = false;
  return record;
}

/** What a hero chest holds at its level. */
export function GetChestAwardItemData(id: number, level = 1): ItemIconData[] {
  const awards = CfgHelp.GetChestConfig_Id(id)?.chestAward[level - 1] ?? [];
  return GetItemDatas(awards, ItemDataType.offfLine, false, ItemClickType.NoClick);
}

/** What the award doesn't tell stays as the record had it. */
function fill(
  record: ItemIconData,
  { type, id, count }: AwardRecord,
  properties: readonly (readonly [type: number, value: number])[],
): ItemIconData {
  if (type === MoneyType.AWARD_ITEM) {
    record.itemInfo = new ItemInfo(null, id, count);
    for (const [property, value] of properties) record.itemInfo.SetItemProp(property, value);
  } else {
    record.id = GetHbConfigId(type, id);
  }
  record.childId = id;
  record.moneyType = type;
  record.count = count;
  return record;
}
