import { GameEvent, Language } from "../../base";
import { UiList } from "../../engine";
import { AwardState } from "../../shared/awardState";
import type { TempleStageRow } from "../../shared/tables/challenge";
import { format } from "../../shared/text";
import { type LoopList, TcBaseView } from "../../ui";
import { type Goal, GoalItem, ShowGoals } from "../common/GoalItem";
import { ChallengeModel } from "./ChallengeModel";

/** What the temple gives once, for so many floors. */
export class ChallengeCommAwardView extends TcBaseView {
  private stages!: LoopList<Goal>;

  override InitCell(): void {
    this.stages = this.MakeList(this._animNode!.child("List", UiList), GoalItem);
    this.stages.SetData(this.GetGoals());
    this.stages.StartCreate();
  }

  override OnEvent(): void {
    for (const event of [
      GameEvent.Event_ChallengeCommAward_RefreshList,
      GameEvent.Event_ChallengeDetail_RefreshList,
    ] as const)
      this.AddEvent(event, this, () => ShowGoals(this.stages, this.GetGoals()));
  }

  /** Those that were taken come last. */
  private GetGoals(): Goal[] {
    const model = ChallengeModel.Ins;
    const isTaken = ({ id }: TempleStageRow) => Number(model.GetCommAwardCurState()[id - 1] === 1);
    const stages = model.GetChallengeCommAwardList();
    return stages.sort((a, b) => isTaken(a) - isTaken(b) || a.id - b.id).map((stage) => this.toGoal(stage));
  }

  private toGoal({ id, count, awards }: TempleStageRow): Goal {
    const model = ChallengeModel.Ins;
    const floor = model.GetCurPassedFloor();
    const isTaken = model.GetCommAwardCurState()[id - 1] === 1;
    return {
      id,
      name: format(Language.GetStr("l193"), count),
      awards,
      state: isTaken ? AwardState.Claimed : floor >= count ? AwardState.Claimable : AwardState.Open,
      progress: [floor, count],
      claim: () => model.GetCommAward(id),
      // Back to the floors
      go: () => this.CloseWin(),
    };
  }
}
