import { AppInfo, GameEvent, LocalCache, ports } from "../../../base";
import { FrameLoop } from "../../../engine";
import { CommModel } from "../../common/CommModel";
import { GSdk } from "../../platform/GSdk";
import { TaskModel } from "../../quests/TaskModel";
import { GInput } from "../GInput";
import { GuideModel } from "../GuideModel";
import { readCondition } from "../GuideViewLogic";
import { CommConditionalLogic, GuideStep } from "./GuideStep";

/** The game is in a state, and has got there. */
export class ChangeConditional extends CommConditionalLogic {
  static override readonly key = "FsmStateName";

  protected override isDone(): boolean {
    const { states } = ports;
    return states.isInitState && states.GetCurState() === this.number && states.IsChangerOver();
  }
}

/** The opening film is over, or there is none. */
export class WaitOpenAnimPlayOverCond extends GuideStep<string> {
  static override readonly key = "waitOpenAnimPlayOver";

  protected override isDone(): boolean {
    const seen = AppInfo.GetShowOpenAnim() ? CommModel.Ins.GetSetting("OpenAnim") : "1";
    return seen === this.param || LocalCache.GetItemNoPlayId("isPlayAnim") === "1";
  }
}

/** Milliseconds, in which nobody can tap anything. */
export class WaitTime extends GuideStep<number> {
  static override readonly key = "WaitTimeName";
  private time = 0;

  protected override start(): void {
    this.time = 0;
    GInput.SetDisableClick(true);
  }

  protected override isDone(): boolean {
    this.time += FrameLoop.interval;
    return this.time >= (this.param ?? 0);
  }

  protected override end(): void {
    GInput.SetDisableClick(false);
  }
}

/** "quest.state": the quest is there, and in another state. */
export class TaskOpenConditional extends CommConditionalLogic {
  static override readonly key = "TaskOpenConditional";

  protected override isDone(): boolean {
    const [id, state] = readCondition(this.row.commArg);
    const quest = TaskModel.Ins.GetTaskData_New(id);
    return quest !== undefined && quest.taskState !== state;
  }
}

/** The player has tapped a quest on the home screen's strip; the last tap counts. */
export class WaitClickMainTask extends CommConditionalLogic {
  static override readonly key = "WaitClickMainTask";
  private last: number | undefined;

  protected override start(): void {
    this.last = undefined;
    this.listen(GameEvent.Event_ClickMainTask, (quest) => {
      this.last = quest;
    });
  }

  protected override isDone(): boolean {
    return this.last === this.number;
  }
}

export class CheckGuideCond extends GuideStep<string> {
  static override readonly key = "CheckGuideCond";

  protected override asks(): string | undefined {
    return this.param;
  }
}

export class WaitGuideFinish extends GuideStep<string> {
  static override readonly key = "WaitGuideFinish";

  protected override isDone(): boolean {
    return GuideModel.Instance.GetGuideOver(Number(this.param));
  }
}

/** From here on the guide is not shown again. */
export class GuideFinish extends GuideStep<number> {
  static override readonly key = "GuideId";

  protected override start(): void {
    const guide = this.param!;
    GuideModel.Instance.SendFinish(guide);
    if (guide === 1) GSdk.FirstFinishFightGuide();
  }
}
