import { CLanguage, GameEvent } from "../../base";
import { AwardState } from "../../shared/awardState";
import { format } from "../../shared/text";
import { type Goal, GoalItem } from "../common/GoalItem";
import type { ContinuousRechargeItemData } from "./ContinuousRechargeData";
import { ContinuousRechargeModel } from "./ContinuousRechargeModel";
import { GoalsPage } from "./GoalsPage";

/** A row for each day with a recharge. */
export class ContinuousRechargeView extends GoalsPage<ContinuousRechargeItemData> {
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
      id,
      name: format(desc, count, condition),
      awards: Awards,
      state: awardState,
      progress: isForToday ? [day.GetRechargeValue(), count] : undefined,
      claim: () => {
        if (this.CheckOnGoing()) model.RechargeGiftAward(this.actId, id);
      },
      go: isForToday ? () => this.Go(jump) : undefined,
      goText: CLanguage.GetText("c206"),
    };
  }
}
