import { CFG } from "../../base";
import { MoneyType } from "../../shared/money";
import type { CurrencyRow, ItemRow } from "../../shared/tables/items";
import type { ItemInfo } from "./ItemInfo";

/** What a tap on an icon opens. Without one: the details of what it shows. */
export enum ItemClickType {
  /** Equipment of the bag, that can be put on. */
  BagEquipInfo = 1,
  /** Worn equipment. */
  EquipInfo = 2,
  NoClick = 4,
  NoInfo = 5,
  /** Equipment that is only looked at. */
  PreviewEquipInfo = 6,
  BagView_On = 7,
}

export enum ItemDataType {
  /** A hero as it usually looks. */
  offfLine = 0,
  /** A hero as the player has it. */
  onLine = 1,
}

export enum ItemLockType {
  RightLock = 1,
  MidLock = 2,
}

/** Effects on an icon. */
export enum ItemAnimationType {
  none = 0,
  flash = 1,
  circle = 2,
  all = 3,
  /** Of equipment slots. */
  loop = 4,
}

/** Anything that an item icon can show: an award, a currency, an item, a hero. */
export class ItemIconData {
  /** Row of `hbconfig`, or the bare type of a plain currency; items of the bag have none. */
  id: number | undefined;
  childId: number | undefined;
  moneyType: MoneyType | undefined;
  count: number | undefined;
  /** Stands behind an item of the bag. */
  itemInfo: ItemInfo | undefined;
  /** The server's id of an item that is in the bag. */
  series: string | null | undefined;
  itemClickType: ItemClickType | undefined;
  itemDataType = ItemDataType.onLine;

  /** Counts show from 2 on, or with a colour. */
  isShowCount = true;
  /** Colour of the count. */
  color: string | undefined;
  /** Stands behind the count and a slash. */
  MaxCount: number | undefined;
  /** A long count widens its field. */
  autoAign = false;

  /** Heroes and toys show the mark of fragments. */
  isShowFag = true;
  isDress = false;
  isShowLock = false;
  lockType = ItemLockType.RightLock;
  /** Ticked off: claimed or chosen. */
  isShowSelNode: boolean | undefined;
  isDimming: boolean | undefined;
  isShowRed: boolean | undefined;
  /** So many ten-thousandths of the usual amount. */
  critical: number | undefined;
  AnimationType = ItemAnimationType.none;

  GetItemConfig(): ItemRow | CurrencyRow | undefined {
    return this.moneyType === MoneyType.AWARD_ITEM
      ? CFG.itemConfig[this.childId ?? 0]
      : CFG.hbconfig[this.id ?? 0];
  }

  GetName(): string | undefined {
    return this.GetItemConfig()?.name;
  }
}
