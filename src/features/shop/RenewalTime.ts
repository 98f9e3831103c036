import { Language, TimeMgr, TimeUtil } from "../../base";
import { UiObject } from "../../engine";
import { format } from "../../shared/text";
import { CellNode } from "../../ui";

/** Tells every second when goods are new, over a `TimeChip` of the layout. */
export class RenewalTime extends CellNode {
  private weekday = -1;

  /** Without a weekday it is every day. */
  Show(weekday = -1): void {
    this.weekday = weekday;
    TimeMgr.loop(1000, this, this.Tick);
    this.Tick();
  }

  private Tick(): void {
    const left =
      this.weekday < 0
        ? TimeUtil.GetNextDayRemTime()
        : TimeUtil.GetNextWeekTime(this.weekday) - TimeUtil.GetServerTime();
    const text = format(Language.GetStr("l49"), TimeUtil.GetDownTime(Math.max(0, left)));
    this._cellRoot.child("Time", UiObject).text = text;
  }

  override OnEnable(): void {
    this.Show(this.weekday);
  }

  override OnHide(): void {
    TimeMgr.clear(this, this.Tick);
  }
}
