import { AwardState } from "../../shared/awardState";
import type { GoalGiftRow } from "../../shared/tables/hubEvents";
import { rowsOf } from "../activity/ActivityRowsModel";

export class RechargeGiftItemData {
  awardState = AwardState.Open;

  constructor(
    readonly con: GoalGiftRow,
    private readonly event: RechargeGiftData,
  ) {}

  /** How far the player is with it. */
  GetRechargeValue(): number {
    return Math.min(this.event.rechargeNum, this.con.count);
  }
}

export class RechargeGiftData {
  /** What the player has reached: draws, chapters, days or diamonds. */
  rechargeNum = 0;
  readonly rechargeDatas: readonly RechargeGiftItemData[];

  constructor(readonly actId: number) {
    this.rechargeDatas = rowsOf("contentActConfig", actId).map((con) => new RechargeGiftItemData(con, this));
  }

  /** Rows count from 1. What is claimed stays so, whatever the server tells of it later. */
  SetAwardState(index: number, state = AwardState.Open): void {
    const goal = this.rechargeDatas[index - 1];
    if (!goal || goal.awardState === AwardState.Claimed) return;
    const isReached = this.rechargeNum >= goal.con.count;
    const unclaimed = isReached ? AwardState.Claimable : AwardState.Open;
    goal.awardState = state === AwardState.Claimed ? state : unclaimed;
  }
}
