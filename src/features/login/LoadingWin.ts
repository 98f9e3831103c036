import { GameEvent, TimeMgr } from "../../base";
import { effectNumbers } from "../../shared/effectNumbers";
import { ShowLoadBar } from "./LoadBar";
import { LoginBaseCom } from "./LoginBaseCom";

/** A start that takes no longer than this many seconds has no time to lose to the moving backdrop. */
const LongWait = 1.5;

/** Shows how far the start has come. */
export class LoadingWin extends LoginBaseCom {
  protected override _effId: number = effectNumbers.loading;

  protected override LoadAnim(): void {
    TimeMgr.onceSec(LongWait, this, () => super.LoadAnim());
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Loading_UpdateProgress, this, this.UpdateProgress);
  }

  UpdateProgress(value: number, tip: string): void {
    ShowLoadBar(this._viewIns, value, tip);
  }
}
