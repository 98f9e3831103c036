import { GameEvent } from "../../base";
import { effectNumbers } from "../../shared/effectNumbers";
import { ShowLoadBar } from "./LoadBar";
import { LoginBaseCom } from "./LoginBaseCom";

/** Shows how far the start has come. */
export class LoadingWin extends LoginBaseCom {
  protected override _effId: number = effectNumbers.loading;

  /** A start that takes no longer has no time to lose to the moving backdrop. */
  protected override readonly stillTime = 1.5;

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Loading_UpdateProgress, this, this.UpdateProgress);
  }

  UpdateProgress(value: number, tip: string): void {
    ShowLoadBar(this._viewIns, value, tip);
  }
}
