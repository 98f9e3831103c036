import { GElement, type WindowName } from "../../base";
import { UIMgr } from "../manager/UIMgr";

/** Windows that are the pages of another one: at most one of them shows. */
export class UIChildView extends GElement {
  /** By page. */
  readonly childViews: WindowName[] = [];
  private curIndex = 0;

  /** The page's number is that of the windows added before it. */
  AddView(childName: string, parentName: string): void {
    this.childViews.push(childName as WindowName);
    this.SetParentView(parentName);
  }

  SetParentView(parentName: string): void {
    UIMgr.Instance.AddTabChildView(parentName, this);
  }

  /** A page that is left while it loads is closed. The one before goes when the new one can be seen, and stays ready. */
  ShowChildIndex(index: number, arg?: unknown): void {
    const chosen = this.childViews[index];
    if (!chosen) return;
    this.curIndex = index;
    const windows = UIMgr.Instance;
    // Pages may share a window.
    const others = this.childViews.filter((name) => name !== chosen);
    const hideOthers = () => {
      if (this.childViews[this.curIndex] === chosen) for (const name of others) windows.ShowView(name, false);
    };
    for (const name of others) if (windows.CheckViewOnLoad(name)) windows.CloseWin(name);
    if (windows.CheckViewIsOpenAndLoadOver(chosen)) hideOthers();
    windows.OpenWin(chosen, arg, hideOthers);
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
