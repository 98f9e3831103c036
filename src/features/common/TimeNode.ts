import { CLanguage, TimeMgr, TimeUtil } from "../../base";
import { UiText } from "../../engine";
import { format } from "../../shared/text";
import { CellNode } from "../../ui";

/** How long something goes on, told anew every second: a panel over a `TimeChip` of the layout. */
export class TimeNode extends CellNode {
  private endTime = 0;

  /** In server time. What has no end any more is over. */
  Show(endTime = 0): void {
    this.endTime = endTime;
    TimeMgr.loop(1000, this, this.Tick);
    this.Tick();
  }

  private Tick(): void {
    const left = this.endTime - TimeUtil.GetServerTime();
    if (left <= 0) TimeMgr.clear(this, this.Tick);
    const text =
      left > 0 ? format(CLanguage.GetText("c201"), TimeUtil.GetDownTime(left)) : CLanguage.GetText("c200");
    this._cellRoot.child("Time", UiText).text = text;
  }

  override OnEnable(): void {
    if (this.endTime) this.Show(this.endTime);
  }

  override OnHide(): void {
    TimeMgr.clear(this, this.Tick);
  }

  override OnReleaseUI(): void {
    this.endTime = 0;
  }
}
