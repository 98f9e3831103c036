import { GameEvent } from "../../base";
import { format } from "../../shared/text";
import { AddNotify_C } from "../../ui";
import { ActivityListPage } from "../activity/ActivityListPage";
import { type Goal, GoalItem } from "../common/GoalItem";
import { type GoalGift, RechargeGiftModel, stateRanks } from "./RechargeGiftModel";

/** Ever higher goals. */
export class RechargeGiftView extends ActivityListPage<Goal> {
  protected readonly itemClass = GoalItem;
  protected readonly news = GameEvent.Event_RechargeGift_List;

  protected override GetRows(): Goal[] {
    return RechargeGiftModel.Ins.GetActData(this.actId).map((gift) => this.ToGoal(gift));
  }

  protected override Rank({ state }: Goal): number {
    return stateRanks[state];
  }

  private ToGoal(gift: GoalGift): Goal {
    const model = RechargeGiftModel.Ins;
    const { id, count, desc, Awards, button, jump, tips } = gift.con;
    return {
      name: format(desc, count),
      awards: Awards,
      state: model.GetAwardState(this.actId, gift),
      progress: [Math.min(model.GetValue(this.actId), count), count],
      claim: () => {
        if (this.CheckOnGoing()) model.RechargeGiftAward(this.actId, id);
      },
      go: jump ? () => this.Go(jump) : tips ? () => AddNotify_C(tips) : undefined,
      goText: button,
    };
  }
}
