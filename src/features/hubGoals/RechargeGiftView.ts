/*
 * Turns each goal of the event into a row for GoalItem. Goals come sorted from the model, and a
 * claim goes back to it with the row's id as the index. A goal turns Claimed when the server
 * answers, not at the click.
 */
import { GameEvent } from "../../base";
import { format } from "../../shared/text";
import { AddNotify_C } from "../../ui";
import { type Goal, GoalItem } from "../common/GoalItem";
import { GoalsPage } from "./GoalsPage";
import type { RechargeGiftItemData } from "./RechargeGiftData";
import { RechargeGiftModel } from "./RechargeGiftModel";

/** Ever higher goals. */
export class RechargeGiftView extends GoalsPage<RechargeGiftItemData> {
  protected readonly itemClass = GoalItem;
  protected readonly news = GameEvent.Event_RechargeGift_List;

  protected GetDatas(): readonly RechargeGiftItemData[] {
    return RechargeGiftModel.Ins.GetShowList(this.actId);
  }

  protected ToRow(goal: RechargeGiftItemData): Goal {
    const { id, count, desc, Awards, button, jump, tips } = goal.con;
    return {
      id,
      name: format(desc, count),
      awards: Awards,
      state: goal.awardState,
      progress: [goal.GetRechargeValue(), count],
      // Checked at the click, since the event may end while the row is on screen.
      claim: () => {
        if (this.CheckOnGoing()) RechargeGiftModel.Ins.RechargeGiftAward(this.actId, id);
      },
      go: jump ? () => this.Go(jump) : tips ? () => AddNotify_C(tips) : undefined,
      goText: button,
    };
  }
}
