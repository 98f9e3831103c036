import { TimeUtil } from "../../base";
import { AwardState } from "../../shared/awardState";
import type { RechargeDayRow } from "../../shared/tables/hubEvents";
import { ActivityModel } from "../activity/ActivityModel";
import { rowsOf } from "../activity/ActivityRowsModel";

export class ContinuousRechargeItemData {
  /** 1: claimed. */
  serverState = 0;

  constructor(
    readonly con: RechargeDayRow,
    private readonly event: ContinuousRechargeData,
  ) {}

  /** Locked: its day has yet to come. */
  get awardState(): AwardState {
    const { condition } = this.con;
    if (this.event.loginDay < condition) return AwardState.Locked;
    if (this.serverState === 1) return AwardState.Claimed;
    return condition <= this.event.recharegCompleteDay ? AwardState.Claimable : AwardState.Open;
  }

  /** Yuan that count for the day. */
  GetRechargeValue(): number {
    const { condition, count } = this.con;
    const { recharegCompleteDay, rechargeNum } = this.event;
    if (condition <= recharegCompleteDay) return count;
    return condition === recharegCompleteDay + 1 ? rechargeNum : 0;
  }
}

export class ContinuousRechargeData {
  /** Days with a recharge that is large enough. */
  recharegCompleteDay = 0;
  /** Yuan of today. */
  rechargeNum = 0;
  readonly rechargeDatas: readonly ContinuousRechargeItemData[];

  constructor(readonly actId: number) {
    this.rechargeDatas = rowsOf("rechargeActConfig", actId).map(
      (con) => new ContinuousRechargeItemData(con, this),
    );
  }

  /** Day of the event, from 1 on. */
  get loginDay(): number {
    const begin = ActivityModel.Ins.GetActiveData(this.actId)?.begTime;
    return begin === undefined ? 0 : TimeUtil.CountDayValue(TimeUtil.GetServerTime(), begin);
  }
}
