import { GElement, type WindowName } from "../../base";
import { UIMgr } from "../manager/UIMgr";

/** Windows that are the pages of another one: at most one of them shows. */
export class UIChildView extends GElement {
  /** By page. */
  readonly childViews: string[] = [];
  private curIndex = 0;

  /** The page's number is that of the windows added before it. */
  AddView(childName: string, parentName: string): void {
    this.childViews.push(childName);
    this.SetParentView(parentName);
  }

  SetParentView(parentName: string): void {
    UIMgr.Instance.AddTabChildView(parentName, this);
  }

  /** A page that is left while it loads is closed; the others stay ready behind. */
  ShowChildIndex(index: number, arg?: unknown): void {
    const chosen = this.childViews[index];
    if (!chosen) return;
    this.curIndex = index;
    const windows = UIMgr.Instance;
    for (const [page, name] of this.childViews.entries()) {
      if (page === index) windows.OpenWin(name as WindowName, arg);
      // Pages may share a window.
      else if (name === chosen) continue;
      else if (windows.CheckViewOnLoad(name)) windows.CloseWin(name);
      else windows.ShowView(name, false);
    }
  }

  InitShow(active: boolean): void {
    if (!active) this.ClossAll();
  }

  HideWin(): void {
    for (const name of this.childViews) UIMgr.Instance.ShowView(name, false);
  }

  ShowWin(): void {
    this.ShowChildIndex(this.curIndex);
  }

  ClossAll(): void {
    for (const name of this.childViews) UIMgr.Instance.CloseWin(name);
  }

  override OnDispose(): void {
    this.ClossAll();
    this.childViews.length = 0;
    this.curIndex = 0;
  }
}
