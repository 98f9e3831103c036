import { GameEvent } from "../../base";
import { UiProgressBar, UiText } from "../../engine";
import { LoginBaseCom } from "./LoginBaseCom";

/** Shows how far the start has come. */
export class LoadingWin extends LoginBaseCom {
  private bar!: UiProgressBar;
  private tip!: UiText;

  override OnInitUI(): void {
    super.OnInitUI();
    this.bar = this._viewIns.child("ProgressBar", UiProgressBar);
    this.tip = this._viewIns.child("TipLabel", UiText);
    this.bar.value = 0;
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Loading_UpdateProgress, this, this.UpdateProgress);
  }

  UpdateProgress(value: number, tip: string): void {
    this.bar.tweenValue(value, 0.5);
    this.tip.text = tip;
  }
}
