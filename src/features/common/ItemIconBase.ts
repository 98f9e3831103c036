import { GElement } from "../../base";
import { Callback, UiComponent, UiLoader, type UiObject, UiText } from "../../engine";
import { MoneyType } from "../../shared/money";
import type { CurrencyRow } from "../../shared/tables/items";
import { AnimHelper, UIMgr } from "../../ui";
import { GetHbConfig } from "../goods/awards";
import { ItemClickType, type ItemIconData } from "../goods/ItemIconData";
import { GetItemMainType, ItemMainType } from "../goods/itemNames";
import { GetItemIconUrl } from "./itemImages";
import { ClickItemFunc_New } from "./itemTips";
import { NumTOKMA } from "./MoneyHelp";

/** Taps that always open the window of equipment. */
const equipClicks: readonly (ItemClickType | undefined)[] = [
  ItemClickType.BagEquipInfo,
  ItemClickType.EquipInfo,
  ItemClickType.PreviewEquipInfo,
];

/** An icon over a component of a window: picture, count and tap. By itself it shows a currency. */
export class ItemIconBase extends GElement {
  /** The component. */
  itemIns: UiComponent = null!;
  /** What is shown. */
  itemIconData: ItemIconData | null = null;
  /** Holds the picture and the marks. */
  protected batchingNode: UiComponent = null!;
  /** Row of `hbconfig`; items of the bag have none. */
  protected row: CurrencyRow | undefined;
  private icon: UiLoader = null!;
  protected countTxt: UiText | null = null;
  /** The component's size, as the layout has it. */
  private scale = 0;
  private clickFun: (() => void) | null = null;
  private isPressShown = false;

  /** The icon goes with its component. */
  InitItem(item: UiComponent): void {
    this.bind(item, item.child("BatchingNode", UiComponent));
    this.countTxt = this.batchingNode.child("Count", UiText);
    this.batchingNode.getChild("ClickBtn")?.onClick(this, this.OnClick);
    item.destoryBack = new Callback(this, this.Destory);
  }

  protected bind(item: UiComponent, batchingNode: UiComponent): void {
    this.itemIns = item;
    this.batchingNode = batchingNode;
    this.icon = batchingNode.child("Icon", UiLoader);
    this.scale ||= item.scaleX;
  }

  SetItemData(record: ItemIconData): void {
    this.row = GetHbConfig(record.id ?? 0);
    this.itemIconData = record;
    this.SetIcon();
    this.SetCount();
  }

  SetIcon(): void {
    if (this.itemIconData) this.icon.url = GetItemIconUrl(this.itemIconData) ?? "";
  }

  /** A single thing needs no count, unless the count has a colour or is asked for. */
  SetCount(force = false): void {
    const { itemIconData: record, countTxt } = this;
    if (!record || !countTxt) return;
    const { count = 0, color, MaxCount, isShowCount, autoAign } = record;
    countTxt.visible = force || (isShowCount && (count > 1 || color !== undefined));
    if (!countTxt.visible) return;
    const num = NumTOKMA(count);
    countTxt.text = MaxCount ? `[color=${color ?? "#ffffff"}]${num}[/color]/${MaxCount}` : num;
    if (autoAign) countTxt.width = Math.max(countTxt.width, countTxt.textWidth);
  }

  /** In place of what a tap opens by itself. With `isPressShown` the icon gives way under the finger. */
  SetClickFun<Arg>(clickFun: ((arg: Arg) => void) | null, arg?: Arg, isPressShown = false): void {
    this.clickFun = clickFun && (() => clickFun(arg as Arg));
    this.isPressShown = isPressShown;
  }

  OnClick(): void {
    const record = this.itemIconData;
    if (!record) return;
    const { itemClickType } = record;
    if (equipClicks.includes(itemClickType)) {
      this.EquipInfo();
      return;
    }
    if (itemClickType === ItemClickType.BagView_On) {
      ClickItemFunc_New(record);
      return;
    }
    if (this.clickFun) {
      this.clickFun();
    } else if (itemClickType !== ItemClickType.NoInfo && isEquipment(record)) {
      this.EquipInfo(ItemClickType.PreviewEquipInfo);
      return;
    } else if (!itemClickType) {
      ClickItemFunc_New(record);
    }
    if (this.isPressShown) AnimHelper.PlayItemAnim(this.itemIns, this.scale);
  }

  EquipInfo(clickType = this.itemIconData?.itemClickType): void {
    UIMgr.Instance.OpenWin("EquipInfoView", [this.itemIconData?.itemInfo, clickType]);
  }

  SetActive(show: boolean): void {
    this.itemIns.visible = show;
  }

  SetScale(scale: number): void {
    this.itemIns.setScale(scale, scale);
  }

  SetPos(x: number, y: number): void {
    this.itemIns.setXY(x, y);
  }

  GetPoX(): number {
    return this.itemIns.x;
  }

  GetPoY(): number {
    return this.itemIns.y;
  }

  Destory(): void {
    this.Dispose();
  }

  override OnDispose(): void {
    // Else the component would take the icon away when it serves another one.
    if (this.itemIns?.destoryBack?.owner === this) this.itemIns.destoryBack = null;
    this.itemIns = null!;
    this.itemIconData = null;
    this.batchingNode = null!;
    this.row = undefined;
    this.icon = null!;
    this.countTxt = null;
    this.scale = 0;
    this.clickFun = null;
    this.isPressShown = false;
  }
}

export const isEquipment = ({ moneyType, itemInfo }: ItemIconData) =>
  moneyType === MoneyType.AWARD_ITEM && GetItemMainType(itemInfo?.config?.type ?? 0) === ItemMainType.Equip;

const grey = "#808080";
const white = "#FFFFFF";

/** Darkens the objects, or lights them again. */
export function tint(objects: readonly UiObject[], dark: boolean): void {
  for (const object of objects) object.color = dark ? grey : white;
}
