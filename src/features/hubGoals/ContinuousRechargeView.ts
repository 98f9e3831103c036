import { CLanguage, GameEvent } from "../../base";
import { AwardState } from "../../shared/awardState";
import { format } from "../../shared/text";
import { ActivityListPage } from "../activity/ActivityListPage";
import { type Goal, GoalItem } from "../common/GoalItem";
import { ContinuousRechargeModel, type RechargeDay } from "./ContinuousRechargeModel";

/** A row for each day with a recharge. */
export class ContinuousRechargeView extends ActivityListPage<Goal> {
  protected readonly itemClass = GoalItem;
  protected readonly news = GameEvent.Event_ContinuousRecharge_List;

  protected override GetRows(): Goal[] {
    return ContinuousRechargeModel.Ins.GetActData(this.actId).map((day) => this.ToGoal(day));
  }

  private ToGoal(day: RechargeDay): Goal {
    const model = ContinuousRechargeModel.Ins;
    const { id, count, condition, desc, Awards, jump } = day.con;
    const state = model.GetAwardState(this.actId, day);
    const isForToday = state === AwardState.Open && !model.IsDoneToday(this.actId, day);
    return {
      name: format(desc, count, condition),
      awards: Awards,
      // Its day comes: it is no more closed than the others.
      state: state === AwardState.Locked ? AwardState.Open : state,
      progress: isForToday ? [model.GetRechargeValue(this.actId, day), count] : undefined,
      claim: () => {
        if (this.CheckOnGoing()) model.RechargeGiftAward(this.actId, id);
      },
      go: isForToday ? () => this.Go(jump) : undefined,
      goText: CLanguage.GetText("c206"),
    };
  }
}
