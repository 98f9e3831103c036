import { CFG, GameEvent, RedDotEvent, Singleton, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import type { RechargeDayRow } from "../../shared/tables/hubEvents";
import { ActivityModel } from "../activity/ActivityModel";
import { type ActivityRow, ActivityRowsModel } from "../activity/ActivityRowsModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_ContinuousRecharge_List: [actId: number];
    Reddot_ContinuousRechargeRedDot: [actId: number];
  }
}

export type RechargeDay = ActivityRow<RechargeDayRow>;

/** Awards for days with a recharge that is large enough. */
export class ContinuousRechargeModel extends ActivityRowsModel<RechargeDayRow, operact.SRechargeGift> {
  protected readonly news = [
    GameEvent.Event_ContinuousRecharge_List,
    RedDotEvent.Reddot_ContinuousRechargeRedDot,
  ] as const;

  static get Ins(): ContinuousRechargeModel {
    return Singleton(ContinuousRechargeModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.operActRechargeGift, this.SRechargeGift, this);
    MainSocket.Ins.listen(MsgId.operActRechargeGiftAward, this.SRecShargeGiftAward, this);
  }

  protected TableRows(actId: number) {
    return CFG.rechargeActConfig?.[actId];
  }

  SRechargeGift(info: operact.SRechargeGift): void {
    this.SetEvent(info, info.award);
  }

  RechargeGiftAward(id: number, index: number): void {
    MainSocket.Ins.sendOnce(MsgId.operActRechargeGiftAward, { id, index });
  }

  SRecShargeGiftAward({ id, index }: operact.RechargeGiftAward): void {
    this.SetRow(id, index, 1);
  }

  /** Locked: its day has yet to come. */
  GetAwardState(actId: number, { con, value }: RechargeDay): AwardState {
    const begin = ActivityModel.Ins.GetActiveData(actId)?.begTime;
    const today = begin ? TimeUtil.CountDayValue(TimeUtil.GetServerTime(), begin) : 0;
    if (value === 1) return AwardState.Claimed;
    if (con.condition <= (this.GetInfo(actId)?.index ?? 0)) return AwardState.Claimable;
    return con.condition <= today ? AwardState.Open : AwardState.Locked;
  }

  /** Yuan of a day, as far as they count. */
  GetRechargeValue(actId: number, { con }: RechargeDay): number {
    const { index: done = 0, recharge = 0 } = this.GetInfo(actId) ?? {};
    if (con.condition <= done) return con.count;
    return con.condition === done + 1 ? Math.min(recharge, con.count) : 0;
  }

  /** Whatever else is paid today, the next day counts from tomorrow on. */
  IsDoneToday(actId: number, { con }: RechargeDay): boolean {
    return (this.GetInfo(actId)?.recharge ?? 0) >= con.count;
  }

  GetReddotState(actId: number): number {
    const isClaimable = (day: RechargeDay) => this.GetAwardState(actId, day) === AwardState.Claimable;
    return Math.min(1, this.Count(actId, isClaimable));
  }
}
