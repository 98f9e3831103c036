/*
 * Counts down once a second and stops itself when nothing is left to wait for.
 */
import { EventSystem, GameEvent, Language, TimeMgr, TimeUtil } from "../../base";
import { type UiComponent, UiObject } from "../../engine";
import { format } from "../../shared/text";
import { ActivityModel } from "../activity/ActivityModel";
import type { LotteryData } from "./LotteryData";

/**
 * The countdowns of a pool, in the texts "timeTxt" and "endTimeTxt": to its next draw for an ad, and to the end of its
 * event. Each announces its own end, once.
 */
export class PoolClock {
  private pool!: LotteryData;
  private waitsForAd = false;
  private waitsForEnd = false;

  constructor(private readonly com: UiComponent) {}

  Show(pool: LotteryData): void {
    this.pool = pool;
    // No value counts as -1, nothing to wait for; 0 still waits.
    this.waitsForAd = (pool.GetADRemain() ?? -1) >= 0;
    this.waitsForEnd = pool.GetCons().openId !== undefined;
    this.com.child("timeTxt", UiObject).visible = this.waitsForAd;
    this.com.child("endTimeTxt", UiObject).visible = this.waitsForEnd;
    // The loop must exist before the first tick, which stops it again if there is nothing to
    // count.
    TimeMgr.loop(1000, this, this.Tick);
    this.Tick();
  }

  Stop(): void {
    TimeMgr.clearAll(this);
  }

  private Tick(): void {
    let hasEnded = false;
    if (this.waitsForAd) {
      const left = this.pool.GetADRemain() ?? -1;
      this.Write("timeTxt", "l171", left);
      // The ad countdown ends only below 0, the event's already at 0.
      this.waitsForAd = left >= 0;
      hasEnded ||= !this.waitsForAd;
    }
    if (this.waitsForEnd) {
      const left = ActivityModel.Ins.GetRemainTime(this.pool.GetCons().openId!);
      this.Write("endTimeTxt", "l64", left);
      this.waitsForEnd = left > 0;
      hasEnded ||= !this.waitsForEnd;
    }
    // Stops before it announces: if a listener calls Show again, a later stop would clear the new
    // loop too. Two ends in the same tick make one announcement.
    if (!this.waitsForAd && !this.waitsForEnd) this.Stop();
    if (hasEnded) EventSystem.DispatchEvent(GameEvent.Event_Lottery_TimeEend);
  }

  private Write(name: string, text: "l64" | "l171", left: number): void {
    // The last tick of an ad countdown brings -1, which is written as 0.
    const time = TimeUtil.GetDownTime(Math.max(0, left));
    this.com.child(name, UiObject).text = format(Language.GetStr(text), time);
  }
}
