import { CLanguage, ObjectFactory } from "../../base";
import { Ease, KitTween, UiComponent, UiLoader, UiObject, UiText } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { IconName } from "../../shared/icons";
import { inFragments, MoneyType } from "../../shared/money";
import type { CurrencyRow } from "../../shared/tables/items";
import { format } from "../../shared/text";
import { SpineAnimMgr } from "../../ui";
import { ItemAnimationType, type ItemIconData, ItemLockType } from "../goods/ItemIconData";
import { ItemMainType } from "../goods/itemNames";
import { EquipMarks } from "./EquipMarks";
import { ItemIconBase, tint } from "./ItemIconBase";
import { GetQua, GetQualityColorIndex } from "./itemImages";

/** Idle icons that are kept: lists of awards come and go. */
export const idleIcons = 100;

const flashEffect = effectNumbers.itemFlash;
const circleEffect = effectNumbers.itemCircle;
/** Has not been started. */
const none = -1;

const findMarks = (item: UiComponent, node: UiComponent) => ({
  Quality: item.child("Quality", UiLoader),
  EffectParent: item.child("EffectParent", UiComponent),
  Animation_Flash: item.child("Animation_Flash", UiComponent),
  Animation_Circle: item.child("Animation_Circle", UiComponent),
  Frag: node.child("Frag", UiLoader),
  RightImg: node.child("RightImg", UiLoader),
  Lock: node.child("Lock", UiLoader),
  MidLock: node.child("MidLock", UiComponent),
  SelectNode: node.child("SelectNode", UiComponent),
  Dress: node.child("Dress", UiComponent),
  Red: node.child("Red", UiComponent),
  criticalNode: node.child("criticalNode", UiComponent),
  criticalTxt: node.child("criticalTxt", UiText),
  equip: new EquipMarks(
    node,
    (number) => format(IconName.common_img_daojukEx, GetQualityColorIndex(number)),
    [ItemMainType.Equip, ItemMainType.CommEquipMat],
  ),
});

const taken = (mark: UiObject) => (mark.visible ? mark.height : 0);

/** The square icon of anything that the player owns, receives or pays, with all its marks. */
export class ItemIcon extends ItemIconBase {
  private marks: ReturnType<typeof findMarks> = null!;
  private flashId = none;
  private circleId = none;

  static Create(): ItemIcon {
    return ObjectFactory.Pop(ItemIcon, idleIcons);
  }

  override InitItem(item: UiComponent): void {
    super.InitItem(item);
    this.marks = findMarks(item, this.batchingNode);
  }

  override SetItemData(record: ItemIconData): void {
    super.SetItemData(record);
    this.SetQua(this.row);
    this.SetRightImg();
    this.marks.equip.SetLevelTxt(record);
    this.marks.equip.SetEquipImg(record);
    this.SetLockVisible();
    this.SetSelectVisible();
    this.SetCritical();
    this.SetArrows();
    this.SetDress();
    this.SetRed();
    this.SetPlaces();
    this.SetAnimation(record.AnimationType);
  }

  // One mark each, from the present record

  SetQua(row?: CurrencyRow): void {
    this.marks.Quality.url = (this.itemIconData && GetQua(row, this.itemIconData)) ?? "";
  }

  /** A ticked icon keeps only what tells what it is. */
  SetLevel(): void {
    if (!this.itemIconData) return;
    this.marks.equip.SetLevel(this.itemIconData);
    if (this.itemIconData.isShowSelNode) this.marks.equip.Level.visible = false;
  }

  /** The corner is the lock's before it is the fragment's. */
  SetFrag(): void {
    const { isShowFag = false, isShowSelNode, moneyType } = this.itemIconData ?? {};
    const isFragment = isShowFag && inFragments.includes(moneyType);
    this.marks.Frag.visible = isFragment && !isShowSelNode && !this.marks.Lock.visible;
  }

  /** The corner tag of gift packs. */
  SetRightImg(): void {
    const isGift = this.itemIconData?.moneyType === MoneyType.AWARD_GIFT;
    this.marks.RightImg.visible = isGift && this.row?.isHaveTag === 1;
  }

  SetLockVisible(): void {
    const { isShowLock = false, lockType } = this.itemIconData ?? {};
    const isRight = lockType === ItemLockType.RightLock;
    this.marks.Lock.visible = isShowLock && isRight;
    this.SetMidLockVisible(isShowLock && !isRight);
    this.SetFrag();
    this.SetPlaces();
  }

  SetMidLockVisible(show: boolean): void {
    this.marks.MidLock.visible = show;
  }

  SetSelectVisible(): void {
    this.marks.SelectNode.visible = this.itemIconData?.isShowSelNode ?? false;
    this.SetLevel();
    this.SetFrag();
    this.SetDimming();
  }

  /** Ticked icons are dark too. */
  SetDimming(): void {
    const { isShowSelNode = false, isDimming = false } = this.itemIconData ?? {};
    tint(this.itemIns.children, isShowSelNode || isDimming);
    tint(this.batchingNode.children, isShowSelNode || isDimming);
  }

  SetCritical(): void {
    const critical = this.itemIconData?.critical;
    this.marks.criticalNode.visible = critical !== undefined;
    this.marks.criticalTxt.visible = critical !== undefined;
    if (critical !== undefined) {
      this.marks.criticalTxt.text = format(CLanguage.GetText("c123"), critical / 10000);
    }
  }

  /** It springs out where the icon is news. */
  PopCritical(): void {
    const { criticalNode, criticalTxt } = this.marks;
    if (!criticalNode.visible) return;
    for (const mark of [criticalNode, criticalTxt]) {
      mark.setPivot(0.5, 0.5);
      KitTween.to2(0, 0, 1, 1, 0.45).setEase(Ease.backOut).setTarget(mark, ["scaleX", "scaleY"]);
    }
  }

  SetArrows(): void {
    this.marks.EffectParent.setXY(135, -60);
    this.marks.EffectParent.visible = false;
  }

  SetDress(isDress = this.itemIconData?.isDress ?? false): void {
    this.marks.Dress.visible = isDress;
    this.SetPlaces();
  }

  /** Marks that share a corner stand one below the other. */
  SetPlaces(): void {
    const { Lock, Dress, equip } = this.marks;
    Lock.y = equip.QuaExt.y + taken(equip.QuaExt);
    Dress.y = equip.Level.y + taken(equip.Level);
    const { x, y, width, visible } = this.countTxt!;
    const { LevelTxt } = equip;
    const right = visible && Lock.visible ? Lock.x : x + width;
    LevelTxt.setXY(right - LevelTxt.width, visible ? y - LevelTxt.height : y);
  }

  SetRed(): void {
    this.marks.Red.child("RedImgWithNum", UiObject).visible = false;
    this.marks.Red.child("RedNum", UiObject).visible = false;
    this.marks.Red.visible = this.itemIconData?.isShowRed ?? false;
  }

  DisableBg(show: boolean): void {
    this.marks.Quality.visible = show;
  }

  /** Effects that run go on until the icon goes. */
  SetAnimation(type: ItemAnimationType): void {
    const isAll = type === ItemAnimationType.all;
    if ((isAll || type === ItemAnimationType.flash) && this.flashId === none) {
      this.flashId = SpineAnimMgr.PlaySpAnim(flashEffect, this.marks.Animation_Flash.node) ?? 0;
    }
    if (!isAll && type !== ItemAnimationType.circle) return;
    if (this.circleId !== none) SpineAnimMgr.Replay(this.circleId);
    else this.circleId = SpineAnimMgr.PlaySpAnim(circleEffect, this.marks.Animation_Circle.node) ?? 0;
  }

  override OnDispose(): void {
    super.OnDispose();
    SpineAnimMgr.RemoveSp(this.flashId);
    SpineAnimMgr.RemoveSp(this.circleId);
    this.flashId = none;
    this.circleId = none;
    this.marks = null!;
  }
}
