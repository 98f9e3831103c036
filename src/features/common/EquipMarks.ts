import { CFG, Language } from "../../base";
import { type UiComponent, UiLoader, UiText } from "../../engine";
import { IconName } from "../../shared/icons";
import { ItemPropType } from "../../shared/items";
import { MoneyType } from "../../shared/money";
import { format } from "../../shared/text";
import { GetImageUrl } from "../../ui";
import type { ItemIconData } from "../goods/ItemIconData";
import { GetEquipPartType, GetItemMainType, GetItemQuality, ItemMainType } from "../goods/itemNames";
import { HeroModel } from "../hero/HeroModel";

const none = { qualitySortBg: 0, qualityValue: 0 };

/** What an icon tells of a piece of equipment: its level, its part and its step of quality. */
export class EquipMarks {
  readonly Level: UiLoader;
  readonly LevelTxt: UiText;
  private readonly EquipBgImg: UiLoader;
  private readonly EquipTypeImg: UiLoader;
  readonly QuaExt: UiLoader;
  private readonly QuaTxt: UiText;

  constructor(
    node: UiComponent,
    /** Image of the badge behind the step, by the number of the quality's colour. */
    private readonly badge: (colorNumber: number) => string,
    /** Kinds of items that have a part. */
    private readonly kinds: readonly ItemMainType[],
  ) {
    this.Level = node.child("Level", UiLoader);
    this.LevelTxt = node.child("LevelTxt", UiText);
    this.EquipBgImg = node.child("EquipBgImg", UiLoader);
    this.EquipTypeImg = node.child("EquipTypeImg", UiLoader);
    this.QuaExt = node.child("QuaExt", UiLoader);
    this.QuaTxt = node.child("QuaTxt", UiText);
  }

  /** The medal of the S class, which heroes have too. */
  SetLevel({ moneyType, childId = 0 }: ItemIconData): void {
    const hero = moneyType === MoneyType.AWARD_HERO ? HeroModel.Ins.GetHeroData(childId) : undefined;
    const item = moneyType === MoneyType.AWARD_ITEM ? CFG.itemConfig[childId] : undefined;
    const level = hero?.heroCon.cardLevel ?? item?.sLevel ?? 0;
    this.Level.visible = level > 0;
    if (level > 0) this.Level.url = GetImageUrl(format(IconName.hero_icon_slevel, level)) ?? "";
  }

  SetLevelTxt(record: ItemIconData): void {
    const isEquipment = GetItemMainType(itemType(record)) === ItemMainType.Equip;
    const level = isEquipment ? record.itemInfo?.GetItemProp(ItemPropType.ipEquipLevel) : 0;
    this.LevelTxt.visible = Boolean(level);
    if (level) this.LevelTxt.text = format(Language.GetStr("l218"), level);
  }

  SetEquipImg(record: ItemIconData): void {
    const type = itemType(record);
    const kind = GetItemMainType(type);
    const hasPart = kind !== undefined && this.kinds.includes(kind);
    const { qualitySortBg, qualityValue } = CFG.equipQualityConfig[GetItemQuality(record) ?? 0] ?? none;
    const hasStep = hasPart && qualityValue > 0;
    this.EquipBgImg.visible = hasPart;
    this.EquipTypeImg.visible = hasPart;
    this.QuaExt.visible = hasStep;
    this.QuaTxt.visible = hasStep;
    if (hasPart) {
      this.EquipBgImg.url = GetImageUrl(format(IconName.equip_itemSortBg, qualitySortBg)) ?? "";
      this.EquipTypeImg.url = GetImageUrl(format(IconName.equip_itemSort, GetEquipPartType(type))) ?? "";
    }
    if (hasStep) {
      this.QuaExt.url = GetImageUrl(this.badge(qualitySortBg)) ?? "";
      this.QuaTxt.text = String(qualityValue);
    }
  }
}

/** 0 for what is no item. */
const itemType = ({ moneyType, childId = 0 }: ItemIconData) =>
  (moneyType === MoneyType.AWARD_ITEM && CFG.itemConfig[childId]?.type) || 0;
