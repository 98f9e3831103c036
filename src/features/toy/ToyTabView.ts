import { UiComponent } from "../../engine";
import { BottomNode, UITabCustom } from "../../ui";
import { PagedView } from "../../ui/view/PagedView";
import { ToyModel, toyTabs } from "./ToyModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** 0 skills, 1 toys, 2 bags to open; in a list with what the page is opened with. */
    ToyTabView: number | readonly [tab: number, arg?: number] | undefined;
  }
}

/** The bar with the tabs of the toys. Its pages lie under it. */
export class ToyTabView extends PagedView {
  private tab = 0;
  /** For the pages. */
  private arg: unknown;
  private bar!: UITabCustom;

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
    this.AddPages(toyTabs);
    this.bar = this.MakeCell(UITabCustom, list, this._viewIns, ToyModel.Ins.GetTabDataList());
    this.bar.SetItemClickFun((index) => this.Show(index));
    this.bar.SetActive();
    if (this.Active) this.bar.ItemSelect(this.tab);
    else this.pages?.ClossAll();
  }

  private Show(index: number): void {
    this.tab = index;
    this.pages?.ShowChildIndex(index, this.arg);
    // The page knows it now. Whoever comes back by its tab finds it as it was left.
    this.arg = undefined;
  }

  override OnEnable(arg?: unknown): void {
    this.Take(arg);
    this.bar.ItemSelect(this.tab, null, true);
  }

  override OnReleaseUI(): void {
    super.OnReleaseUI();
    this.tab = 0;
    this.arg = undefined;
  }
}
