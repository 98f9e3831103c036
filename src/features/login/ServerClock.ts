import { GameEvent, GameModelBase, glog, session, TimeMgr, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { actor } from "../../net/schema/schema.js";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_NewDay: [];
  }
}

/** The login model's part that keeps the server's clock and announces each new day, five seconds after midnight. */
export class ServerClock extends GameModelBase {
  private isRunning = false;

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.actorServerTime, this.SServerTime, this);
  }

  /** A day that has begun is announced before the new time starts the wait for the next one. */
  SServerTime({ serverTime }: actor.SServerTime): void {
    session.serverTime = serverTime;
    session.serverTimeAt = TimeUtil.GetLocalTime();
    if (this.isRunning) this.CalNextDayServerTime();
    this.isRunning = true;
    TimeMgr.loop(1000, this, this.CalNextDayServerTime);
    this.SetNextDayTime();
  }

  GetServerTime(): number {
    return TimeUtil.GetServerTime();
  }

  /** In Unix time. */
  GetNextDayTime(): number {
    return session.nextDayTime;
  }

  SetNextDayTime(): void {
    const wait = TimeUtil.GetNextDayTime(0, 0, 5) - TimeUtil.GetCurSecOnlyDHMS();
    // Whole seconds, as the wait has them: a new time could else fall between the two, and the day would be lost.
    session.nextDayTime = Math.floor(TimeUtil.ServerTimeToRealTime(this.GetServerTime())) + wait;
  }

  CalNextDayServerTime(): void {
    if (TimeUtil.GetNextDayRemTime() > 0) return;
    glog.Log("新一天");
    this.SetNextDayTime();
    this.DispatchEvent(GameEvent.Event_NewDay);
  }

  /** Stops the clock: the player has left the game. */
  RemoveTime(): void {
    this.isRunning = false;
    TimeMgr.clear(this, this.CalNextDayServerTime);
  }
}
