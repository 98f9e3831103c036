import { GElement, type WindowName } from "../../base";
import { UIMgr } from "../manager/UIMgr";

/** Windows that are the pages of another one: at most one of them shows. */
export class UIChildView extends GElement {
  /** By page. */
  readonly childViews: WindowName[] = [];
  private curIndex = 0;
  /** What the present page was chosen with last. */
  private arg: unknown;
  /** The present page was chosen once more while it loaded: for another event, or as its parent came back. */
  private isChosenAgain = false;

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
    const windows = UIMgr.Instance;
    this.curIndex = index;
    this.isChosenAgain = windows.CheckViewOnLoad(chosen);
    if (!this.isChosenAgain || arg !== undefined) this.arg = arg;
    // Pages may share a window.
    const others = this.childViews.filter((name) => name !== chosen);
    const hideOthers = () => {
      if (this.childViews[this.curIndex] === chosen) for (const name of others) windows.ShowView(name, false);
    };
    for (const name of others) if (windows.CheckViewOnLoad(name)) windows.CloseWin(name);
    if (windows.CheckViewIsOpenAndLoadOver(chosen)) hideOthers();
    // One that loads takes no other argument until it is there.
    windows.OpenWin(chosen, arg, () => {
      hideOthers();
      if (this.isChosenAgain) windows.OpenWin(chosen, this.arg);
    });
  }

  InitShow(active: boolean): void {
    if (!active) this.ClossAll();
  }

  HideWin(): void {
    this.isChosenAgain = false;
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
    this.isChosenAgain = false;
  }
}
