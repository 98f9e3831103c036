import { ObjectFactory } from "../../base";
import { UiComponent } from "../../engine";
import { BaseView, BottomNode, UITabCustom } from "../../ui";
import { UIChildView } from "../../ui/view/UIChildView";
import { ToyModel, toyTabs } from "./ToyModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** 0 skills, 1 toys, 2 bags to open; in a list with what the page is opened with. */
    ToyTabView: number | readonly [tab: number, arg?: number] | undefined;
  }
}

/** The bar with the tabs of the toys. Its pages lie under it. */
export class ToyTabView extends BaseView {
  private tab = 0;
  /** For the pages. */
  private arg: unknown;
  private bar!: UITabCustom;
  private pageViews!: UIChildView;

  override OnInitData(): void {
    this.Take(this.GetViewData());
  }

  /** A bare tab leaves the rest as it is. */
  private Take(arg: unknown): void {
    if (Array.isArray(arg)) [this.tab, this.arg] = arg;
    else this.tab = (arg as number | null | undefined) ?? 0;
  }

  override InitCell(): void {
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns);
    bottom.CellRefresh(this.winName);
    const list = bottom.GetTabList();
    list.scrollItemToViewOnClick = false;
    this.pageViews = ObjectFactory.Pop(UIChildView);
    for (const page of toyTabs) this.pageViews.AddView(page, this.winName);
    this.bar = this.MakeCell(UITabCustom, list, this._viewIns, ToyModel.Ins.GetTabDataList());
    this.bar.SetItemClickFun((index) => this.Show(index));
    this.bar.SetActive();
    if (this.Active) this.bar.ItemSelect(this.tab);
    else this.pageViews.ClossAll();
  }

  private Show(index: number): void {
    this.tab = index;
    this.pageViews.ShowChildIndex(index, this.arg);
    // The page knows it now. Whoever comes back by its tab finds it as it was left.
    this.arg = undefined;
  }

  override OnEnable(arg?: unknown): void {
    this.Take(arg);
    this.bar.ItemSelect(this.tab, null, true);
  }

  override OnHide(): void {
    this.pageViews.HideWin();
  }

  override OnReleaseUI(): void {
    this.pageViews?.Dispose();
    this.tab = 0;
    this.arg = undefined;
  }
}
