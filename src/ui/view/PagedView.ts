import { ObjectFactory } from "../../base";
import { BaseView } from "./BaseView";
import { UIChildView } from "./UIChildView";

/** A window whose pages are windows as well: they go with it. */
export class PagedView extends BaseView {
  /** From `AddPages` on. */
  protected pages: UIChildView | undefined;

  protected AddPages(names: readonly string[]): void {
    this.pages = ObjectFactory.Pop(UIChildView);
    for (const name of names) this.pages.AddView(name, this.winName);
  }

  override OnHide(): void {
    this.pages?.HideWin();
  }

  override OnReleaseUI(): void {
    this.pages?.Dispose();
    this.pages = undefined;
  }
}
