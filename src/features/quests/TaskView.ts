import { CLanguage, GameEvent, Language } from "../../base";
import { UiComponent, UiList, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { MoneyType } from "../../shared/money";
import { TaskState, TaskType } from "../../shared/tables/quests";
import { AddNotify_C, type LoopList, TcBaseView, UIMgr, UITabCustom, UITabCustomData } from "../../ui";
import { ShowGoals } from "../common/GoalItem";
import { PointBar, type PointGift } from "../common/PointBar";
import { GatePassModel } from "../gatePass/GatePassModel";
import { RedDotMgr } from "../reddot/RedDotMgr";
import type { Reddot_Task } from "./Reddot_Task";
import type { TaskData, TaskPointData } from "./TaskData";
import { type TaskGoal, TaskItem } from "./TaskItem";
import { TaskModel } from "./TaskModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The tab to begin with, from 0; without one the first with something to claim. */
    TaskView: readonly [tab: number] | undefined;
  }
}

/** Quests of the day and of the week with their chests, and achievements. */
export class TaskView extends TcBaseView {
  private type = TaskType.day;
  private readonly tasks: TaskData[] = [];
  private readonly chests: TaskPointData[] = [];
  private loop!: LoopList<TaskGoal>;
  private list!: UiList;
  private points!: PointBar;
  /** What the points take of the list's place. */
  private room = 0;

  override InitCell(): void {
    const node = this._animNode!.child("DayTaskNode", UiComponent);
    const bar = node.child("PointBar", UiComponent);
    this.list = node.child("taskList", UiList);
    this.room ||= this.list.y;
    this.points = this.MakeCell(PointBar, bar, node);
    this.loop = this.MakeList(this.list, TaskItem);
    this.loop.SetData([]);
    this.loop.StartCreate(false);
    const tabs = this.MakeCell(
      UITabCustom,
      this._animNode!.child("taskTabList", UiList),
      this._viewIns,
      tabDatas(),
    );
    tabs.SetItemClickFun((index) => this.SelTab(index + 1));
    tabs.ItemSelect(this.GetViewData<[number] | undefined>()?.[0] ?? TaskModel.Ins.GetFirstSel(), null, true);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_TaskRef, this, (type) => type === this.type && this.UpdateTasks());
    this.AddEvent(
      GameEvent.Event_TaskPointRef,
      this,
      (type) => type === this.type && this.RefPointList(true),
    );
  }

  private SelTab(type: TaskType): void {
    this.type = type;
    this.RefPointList();
    this.RefTaskList();
    this.list.scrollTop();
    this.loop.PlayIn();
  }

  private RefTaskList(): void {
    this.loop.SetData(this.Goals());
    this.loop.RefreshVirtualList();
  }

  private Goals(): TaskGoal[] {
    TaskModel.Ins.SetSort(this.tasks, this.type);
    return this.tasks.map((task) => this.ToGoal(task));
  }

  /** Claimed quests go, and their points fly to the others. Those of the pass and achievements bring none. */
  private UpdateTasks(): void {
    ShowGoals(this.loop, this.Goals(), ({ awards }, row) => {
      const points = awards.find(({ type }) => pointTypes.includes(type));
      if (points) this.points.Collect(row.child("AwardList", UiObject), points);
    });
  }

  /** Achievements have no points: their list takes the place. */
  private RefPointList(isWon = false): void {
    const hasPoints = this.type !== TaskType.chengjiu;
    this.points.SetActive(hasPoints);
    const y = hasPoints ? this.room : 0;
    this.list.height += this.list.y - y;
    this.list.y = y;
    if (!hasPoints) return;
    TaskModel.Ins.SetPoint(this.chests, this.type);
    this.points.Show(TaskModel.Ins.GetCurPoint(this.type), this.chests.map(toGift), isWon);
  }

  private ToGoal(task: TaskData): TaskGoal {
    const { curProgress, targetProgress } = task.GetTaskProgress();
    return {
      id: task.id,
      name: task.GetTaskDesc(),
      awards: task.GetCons().awards,
      state: goalStates[task.taskState],
      progress: [curProgress, targetProgress],
      isLocked: !task.gateLock,
      claim: () => this.Claim(task),
      go: () => this.Go(task),
    };
  }

  private Claim(task: TaskData): void {
    if (task.gateLock) TaskModel.Ins.S_questDailyAward(task.id, task.taskType);
    else this.BuyPass();
  }

  /** Leads to where it is done; the player comes back here. */
  private Go(task: TaskData): void {
    const { jump, back } = task.GetCons();
    if (!task.gateLock) {
      this.BuyPass();
    } else if (jump) {
      UIMgr.Instance.JumpView(jump, null, back ? null : comeBack);
      this.CloseWin();
    } else {
      AddNotify_C(Language.GetStr("l179"));
    }
  }

  private BuyPass(): void {
    const { activity } = GatePassModel.Ins;
    if (!activity) {
      AddNotify_C(CLanguage.GetText("c200"));
      return;
    }
    UIMgr.Instance.OpenWin("GatePassBuyView", activity, null, comeBack);
    this.CloseWin();
  }
}

const pointTypes = [MoneyType.AWARD_DAILY_LIVE, MoneyType.AWARD_WEEK_LIVE];

const comeBack = () => UIMgr.Instance.OpenWin("TaskView");

const goalStates: Readonly<Record<TaskState, AwardState>> = {
  [TaskState.Open]: AwardState.Open,
  [TaskState.Claimed]: AwardState.Claimed,
  [TaskState.Claimable]: AwardState.Claimable,
  [TaskState.Waiting]: AwardState.Open,
};

function tabDatas(): UITabCustomData[] {
  const redDots = RedDotMgr.Ins.GetReddotClassIns<Reddot_Task>("Reddot_Task");
  const names = [Language.GetStr("l167"), Language.GetStr("l168"), CLanguage.GetText("c119")];
  return names.map((name, index) => {
    const tab = new UITabCustomData();
    tab.config = { nameText: [name] };
    tab.tab1RedDotName = redDots?.GetChildRedName(index + 1);
    return tab;
  });
}

const toGift = (chest: TaskPointData): PointGift => ({
  need: chest.GetPointCon().live,
  awards: chest.GetPointCon().awards,
  state: goalStates[chest.IsGet()],
  claim() {
    if (chest.IsGet() === TaskState.Claimable) TaskModel.Ins.S_QuestLiveAward(chest.index, chest.type);
  },
});
