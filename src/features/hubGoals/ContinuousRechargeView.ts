import { CLanguage, GameEvent } from "../../base";
import { AwardState } from "../../shared/awardState";
import { format } from "../../shared/text";
import { ActivityListPage } from "../activity/ActivityListPage";
import { type Goal, GoalItem } from "../common/GoalItem";
import type { ContinuousRechargeItemData } from "./ContinuousRechargeData";
import { ContinuousRechargeModel } from "./ContinuousRechargeModel";

/** A row for each day with a recharge. */
export class ContinuousRechargeView extends ActivityListPage<ContinuousRechargeItemData, Goal> {
  protected readonly itemClass = GoalItem;
  protected readonly news = GameEvent.Event_ContinuousRecharge_List;

  protected GetDatas(): readonly ContinuousRechargeItemData[] {
    return ContinuousRechargeModel.Ins.GetActData(this.actId)?.rechargeDatas ?? [];
  }

  protected ToRow(day: ContinuousRechargeItemData): Goal {
    const model = ContinuousRechargeModel.Ins;
    const { id, count, condition, desc, Awards, jump } = day.con;
    const { awardState } = day;
    // Whatever else is paid today, the next day counts from tomorrow on.
    const isDoneToday = (model.GetActData(this.actId)?.rechargeNum ?? 0) >= count;
    const isForToday = awardState === AwardState.Open && !isDoneToday;
    return {
      name: format(desc, count, condition),
      awards: Awards,
      // Its day comes: it is no more closed than the others.
      state: awardState === AwardState.Locked ? AwardState.Open : awardState,
      progress: isForToday ? [day.GetRechargeValue(), count] : undefined,
      claim: () => {
        if (this.CheckOnGoing()) model.RechargeGiftAward(this.actId, id);
      },
      go: isForToday ? () => this.Go(jump) : undefined,
      goText: CLanguage.GetText("c206"),
    };
  }
}
