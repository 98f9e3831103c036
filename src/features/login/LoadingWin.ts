import { GameEvent, TimeMgr } from "../../base";
import { UiProgressBar, UiText } from "../../engine";
import { LoginBaseCom } from "./LoginBaseCom";

/** Seconds in which the bar catches up. */
const MoveTime = 0.5;
/** A start that takes no longer than this many seconds has no time to lose to the moving backdrop. */
const LongWait = 1.5;

/** Shows how far the start has come. */
export class LoadingWin extends LoginBaseCom {
  protected override _effId = 83;

  protected override LoadAnim(): void {
    TimeMgr.onceSec(LongWait, this, () => super.LoadAnim());
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Loading_UpdateProgress, this, this.UpdateProgress);
  }

  /** The bar takes shares from 0 to 1. */
  UpdateProgress(value: number, tip: string): void {
    this._viewIns.child("ProgressBar", UiProgressBar).tweenValue(value, MoveTime);
    this._viewIns.child("TipLabel", UiText).text = tip;
  }
}
