import { ObjectFactory } from "../../base";
import { UiComponent, UiLoader } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { IconName } from "../../shared/icons";
import { MoneyType } from "../../shared/money";
import { format } from "../../shared/text";
import { GetImageUrl, SpineAnimMgr } from "../../ui";
import { ItemAnimationType, type ItemIconData } from "../goods/ItemIconData";
import { GetItemQuality, ItemMainType } from "../goods/itemNames";
import { EquipMarks } from "./EquipMarks";
import { idleIcons } from "./ItemIcon";
import { ItemIconBase, tint } from "./ItemIconBase";
import { GetQualityColorIndex } from "./itemImages";

const loopEffect = effectNumbers.slotCalls;

/** The slot of a worn piece. It goes with its owner, which disposes it. */
export class EquipItemIcon extends ItemIconBase {
  private Quality: UiLoader = null!;
  private Animation_Circle: UiComponent = null!;
  private equip: EquipMarks = null!;
  private effectId: number | undefined;

  static Create(): EquipItemIcon {
    return ObjectFactory.Pop(EquipItemIcon, idleIcons);
  }

  /** The slot's parts lie on the component itself. It takes no taps and has no count. */
  override InitItem(item: UiComponent): void {
    this.bind(item, item);
    this.Quality = item.child("Quality", UiLoader);
    this.Animation_Circle = item.child("Animation_Circle", UiComponent);
    this.equip = new EquipMarks(item, (number) => format(IconName.equip_img_itemEx, number), [
      ItemMainType.Equip,
    ]);
  }

  override SetItemData(record: ItemIconData): void {
    super.SetItemData(record);
    this.SetQua(record);
    this.equip.SetLevel(record);
    this.equip.SetLevelTxt(record);
    this.equip.SetEquipImg(record);
    tint(this.itemIns.children, Boolean(record.isShowSelNode || record.isDimming));
    this.SetAnimation(record.AnimationType);
  }

  private SetQua(record: ItemIconData): void {
    if (record.moneyType !== MoneyType.AWARD_ITEM) return;
    const color = GetQualityColorIndex(GetItemQuality(record) ?? 0);
    this.Quality.url = GetImageUrl(format(IconName.equip_itemExSortBg, color)) ?? "";
  }

  private SetAnimation(type: ItemAnimationType): void {
    SpineAnimMgr.RemoveSp(this.effectId);
    const isLooping = type === ItemAnimationType.loop;
    this.effectId = isLooping ? SpineAnimMgr.PlaySpAnim(loopEffect, this.Animation_Circle.node) : undefined;
  }

  override OnDispose(): void {
    super.OnDispose();
    SpineAnimMgr.RemoveSp(this.effectId);
    this.effectId = undefined;
    this.Quality = null!;
    this.Animation_Circle = null!;
    this.equip = null!;
  }
}
