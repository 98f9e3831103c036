import { engineTimer } from "../../engine";
import { BaseView } from "./BaseView";

/** Milliseconds for which good news take no tap: the second one of a quick pair would end them unseen. */
const calmTime = 600;

/** A window that celebrates: a tap shows how it ends, the next one closes it. */
export class CelebrationView extends BaseView {
  private calmUntil = 0;

  override OnInitUI(): void {
    super.OnInitUI();
    this.Calm();
    for (const name of ["CloseBtn", "Mask"]) this._viewIns.getChild(name)?.onClick(this, this.Tap);
  }

  /** Begins the time without taps: anew when the picture comes later than the window. */
  protected Calm(): void {
    this.calmUntil = engineTimer.currTimer + calmTime;
  }

  private get isCalm(): boolean {
    return engineTimer.currTimer < this.calmUntil;
  }

  /** Whatever closes the window calls it. */
  protected Tap(): void {
    if (!this.isCalm && !this.ShowEnd()) this.CloseWin();
  }

  /** Shows at once what is still to come. Tells whether there was anything. */
  protected ShowEnd(): boolean {
    return false;
  }
}
