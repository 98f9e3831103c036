import { GameEvent } from "../../base";
import { UiProgressBar, UiText } from "../../engine";
import { LoginBaseCom } from "./LoginBaseCom";

/** Seconds in which the bar catches up. */
const MoveTime = 0.5;

/** Shows how far the start has come. */
export class LoadingWin extends LoginBaseCom {
  protected override _effId = 83;

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Loading_UpdateProgress, this, this.UpdateProgress);
  }

  /** The bar takes shares from 0 to 1. */
  UpdateProgress(value: number, tip: string): void {
    this._viewIns.child("ProgressBar", UiProgressBar).tweenValue(value, MoveTime);
    this._viewIns.child("TipLabel", UiText).text = tip;
  }
}
