import { CFG, glog } from "../../base";
import { IconName } from "../../shared/icons";
import { MoneyType } from "../../shared/money";
import type { CurrencyRow } from "../../shared/tables/items";
import { format } from "../../shared/text";
import { GetImageUrl } from "../../ui";
import { GetHbConfig, GetHbConfigId } from "../goods/awards";
import { ItemDataType, type ItemIconData } from "../goods/ItemIconData";
import { GetHeroRow, GetItemQuality } from "../goods/itemNames";
import { HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";

/** Image of what a record shows, or a smaller one for buttons; nothing for what no table knows. */
export function GetItemIconName(record: ItemIconData, small = false): string | undefined {
  const { id = 0, childId = 0, moneyType } = record;
  const row = GetHbConfig(id);
  if (row?.icon) return (small && row.boundaryIcon) || row.icon;
  if (row) return moneyType === MoneyType.AWARD_HERO ? heroImage(record) : undefined;
  const item = moneyType === MoneyType.AWARD_ITEM ? CFG.itemConfig[childId] : undefined;
  return item && `item_icon_${item.icon}`;
}

function heroImage({ childId = 0, itemDataType }: ItemIconData): string | undefined {
  const hero = HeroModel.Ins.GetHeroData(childId);
  const star = hero?.GetCurStarConfig();
  if (!hero || !star) {
    glog.Error(hero ? "英雄没有配置等级消耗" : "不存在英雄", childId);
    return undefined;
  }
  const isOnLine = itemDataType === ItemDataType.onLine;
  return format(IconName.HeroHead, childId, isOnLine ? star.heroImg : hero.heroCon.defaultImg);
}

/** Address of the image of what a record shows. */
export function GetItemIconUrl(record: ItemIconData, small = false): string | undefined {
  const name = GetItemIconName(record, small);
  return name ? GetImageUrl(name) : undefined;
}

/** For cards that fill half of the screen. */
export function GetLargeIconUrl(record: ItemIconData): string | undefined {
  if (record.moneyType !== MoneyType.AWARD_HERO) return GetItemIconUrl(record);
  return GetImageUrl(format(IconName.HeroLarge, record.childId));
}

const itemFrame = "common_img_daojuk";

/** The frame in the colour of a record's quality; "" without one. `name` is another family of frames. */
export function GetQua(
  itemCon: CurrencyRow | null | undefined,
  record: ItemIconData,
  name = itemFrame,
): string | undefined {
  const row = itemCon ?? GetHbConfig(record.id ?? 0);
  const quality = row ? row.quality || heroQuality(record) : ownQuality(record);
  return quality === undefined ? "" : GetQualityIconImage(quality, name);
}

const heroQuality = (record: ItemIconData) => GetHeroRow(record)?.quality;

const ownQuality = (record: ItemIconData) =>
  record.moneyType === MoneyType.AWARD_ITEM ? GetItemQuality(record) : undefined;

export function GetQualityIconImage(quality: number, name = itemFrame): string | undefined {
  return GetImageUrl(`${name}_${GetQualityColorIndex(quality)}`);
}

/** Number of a quality's colour in the names of images. */
export function GetQualityColorIndex(quality: number): number {
  return CFG.heroGlobalConfig.color[quality] ?? 0;
}

export function GetMoneyIcon(id: number): string | undefined {
  return GetImageUrl(GetHbConfig(id)?.icon);
}

/** For buttons; null for what has no small picture. */
export function GetMoneyBtnIcon(id: number): string | null {
  const name = GetHbConfig(id)?.boundaryIcon;
  return (name && GetImageUrl(name)) || null;
}

/** Picture of a hero chest's title. */
export function GetShangDianImgBx(chestId: number): string | undefined {
  return GetImageUrl(GetHbConfig(GetHbConfigId(MoneyType.AWARD_HERO_BOX, chestId))?.boundaryIcon);
}

/** A hero that the player doesn't have looks as it usually does. */
export function GetHeroHeadImage(heroId: number, imageId: number): string {
  const hero = HeroModel.Ins.GetHeroData(heroId);
  const isOwned = !hero || hero.state === HeroState.Lock_4;
  return format(IconName.HeroHead, heroId, isOwned ? imageId : hero.heroCon.defaultImg);
}
