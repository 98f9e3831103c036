import { UiComponent, UiProgressBar, UiText } from "../../engine";

/** Seconds in which the bar catches up. */
const MoveTime = 0.5;

/** Moves the bar of a loading screen to a share from 0 to 1. */
export function ShowLoadBar(window: UiComponent, share: number, tip: string): void {
  const bar = window.child("LoadBar", UiComponent);
  bar.child("ProgressBar", UiProgressBar).tweenValue(share, MoveTime);
  bar.child("TipLabel", UiText).text = tip;
}
