import { Singleton, Statck } from "../../base";
import { UIMgr } from "../manager/UIMgr";

const window = "CommItemTipsView";

/** Item details open one out of another in a single window; closing goes back to the one before. */
export class CommItemTipsMgr {
  private readonly _OpenArgList = new Statck<unknown>();

  static get Ins(): CommItemTipsMgr {
    return Singleton(CommItemTipsMgr);
  }

  OpenWin(arg: unknown): void {
    this._OpenArgList.Push(arg);
    this.showTop();
  }

  /** One step back, or all. */
  CloseView(all = false): void {
    this._OpenArgList.Pop();
    if (all || this._OpenArgList.Length === 0) this.Clear();
    else this.showTop();
  }

  Clear(): void {
    this._OpenArgList.Clear();
    UIMgr.Instance.CloseWin(window);
  }

  private get top(): unknown {
    return this._OpenArgList.Get(this._OpenArgList.Length - 1);
  }

  /** A window that loads takes no other argument until it is there. */
  private showTop(): void {
    const shown = this.top;
    UIMgr.Instance.OpenWin(window, shown, () => {
      if (this.top !== shown) this.showTop();
    });
  }
}
