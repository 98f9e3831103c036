import type { UIChildView } from "../view/UIChildView";
import type { WinRow } from "../windows";
import { ViewCell } from "./layers";

/** Windows that a tutorial step never closes. */
const alwaysShown = ["GmWin", "GuideView", "MoneyView", "ResourcesAnimeView", "PowerChangeView"];

/** What the tutorial's present step lets the player open; without a step everything. */
export class GuideFilter {
  private readonly _guideCanOpenViews = new Set<string>();
  /** The pages of tabbed windows, by the window that holds them. */
  private readonly _tabChildDic = new Map<string, UIChildView>();

  /** The first pages that a window names stay. */
  AddTabChildView(parent: string, pages: UIChildView): void {
    if (!this._tabChildDic.has(parent)) this._tabChildDic.set(parent, pages);
  }

  RemoveTabParent(parent: string): void {
    this._tabChildDic.delete(parent);
  }

  OnGuideCanOpenView({ ViewCell: layer, WinName }: WinRow): boolean {
    if (this._guideCanOpenViews.size === 0) return true;
    if (layer < ViewCell.FullBottom || layer > ViewCell.UITop) return true;
    return this._guideCanOpenViews.has(WinName);
  }

  /** The step's window with its pages; of a page the window that holds it, with all pages. */
  SetGuideCannotCloseView(name: string): void {
    this._guideCanOpenViews.add(name);
    const isParent = this._tabChildDic.has(name);
    for (const [parent, { childViews }] of this._tabChildDic) {
      if (isParent ? parent !== name : !childViews.some((child) => child === name)) continue;
      for (const view of [parent, ...childViews]) this._guideCanOpenViews.add(view);
    }
  }

  Keeps(name: string): boolean {
    return this._guideCanOpenViews.has(name) || alwaysShown.includes(name);
  }

  ClearGuide(): void {
    this._guideCanOpenViews.clear();
  }

  Clear(): void {
    this.ClearGuide();
    this._tabChildDic.clear();
  }
}
