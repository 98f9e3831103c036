import type { Class } from "../../base";
import type { UiComponent, UiList, UiObject } from "../../engine";
import type { LoopItemBase } from "../list/LoopItemBase";
import type { LoopList } from "../list/LoopList";
import { AddNotify_C } from "../notice/notify";
import { uiPorts } from "../ports";
import { CellNode } from "../view/CellNode";
import type { UITabCustomData } from "./TabData";
import { UITabCustomItem } from "./UITabCustomItem";

const none = -1;

/** A bar of tabs, over a list. */
export class UITabCustom extends CellNode {
  private tabs: readonly UITabCustomData[] = [];
  private loop!: LoopList<UITabCustomData>;
  private lastIndex = none;
  private itemClick: ((index: number) => void) | null = null;

  override InitCell(
    list: UiList,
    viewRoot: UiComponent,
    tabs: readonly UITabCustomData[] = [],
    itemClass: Class<LoopItemBase<UITabCustomData>> = UITabCustomItem,
  ): void {
    super.InitCell(list, viewRoot);
    this.loop = this.MakeList(list, itemClass);
    this.loop.SetItemClick((index, child) => this.ItemSelect(index, child));
    this.tabs = tabs;
    this.loop.SetData(tabs);
    this.loop.StartCreate(false);
    this.loop.SetBouncebackEffect(false);
  }

  /** New tabs, or new states of the present ones. */
  RefShow(tabs: readonly UITabCustomData[]): void {
    this.tabs = tabs;
    this.loop.SetData(tabs);
    this.loop.RefreshVirtualList();
  }

  /** The window is told of each tap that selects a tab, or that only reports. */
  SetItemClickFun(itemClick: (index: number) => void): void {
    this.itemClick = itemClick;
  }

  /** `ref` selects the present tab once more. */
  ItemSelect(index: number, child: UiObject | null = null, ref = false): void {
    if (index === this.lastIndex && !ref) return;
    const tab = this.tabs[index];
    if (!tab) return;
    const isTap = child !== null;
    if (!tab.CanClick) {
      this.itemClick?.(index);
      return;
    }
    const { hideType, tabULock = "", name = "" } = tab.config;
    if (hideType === 0 && !tab.isULock && (isTap || !tab.isShow)) {
      AddNotify_C(uiPorts.GetTabTipStr(uiPorts.GetMenuCon(tabULock)?.unlockCond, name));
      return;
    }
    this.lastIndex = index;
    for (const [place, item] of this.loop.GetItemList().entries()) {
      if (item instanceof UITabCustomItem) item.SetSelect(place === index);
    }
    this.itemClick?.(index);
  }

  /** A single tab needs no bar. Gives the number of open tabs. */
  override SetActive(): number {
    const count = this.tabs.filter(({ isShow, isULock }) => isShow && isULock).length;
    this._cellRoot.visible = count > 1;
    return count;
  }

  SetTableRed(index: number, show: boolean): void {
    const item = this.loop.GetItemList()[index];
    if (item instanceof UITabCustomItem) item.UpdateRedState(show);
  }

  /** Shown again, the first tap selects whatever it hits. */
  override OnHide(): void {
    this.lastIndex = none;
  }

  override OnReleaseUI(): void {
    this.lastIndex = none;
    this.itemClick = null;
  }
}
