import { Unread } from "../Unread";
import { BaseView } from "./BaseView";

/** A window that celebrates: a tap shows how it ends, the next one closes it. */
export class CelebrationView extends BaseView {
  /** Begins anew when the picture comes later than the window. */
  protected readonly unread = new Unread();

  override OnInitUI(): void {
    super.OnInitUI();
    this.unread.begin();
    for (const name of ["CloseBtn", "Mask"]) this._viewIns.getChild(name)?.onClick(this, this.Tap);
  }

  /** Whatever closes the window calls it. */
  protected Tap(): void {
    if (this.unread.isOver && !this.ShowEnd()) this.CloseWin();
  }

  /** Shows at once what is still to come. Tells whether there was anything. */
  protected ShowEnd(): boolean {
    return false;
  }
}
