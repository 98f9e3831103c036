import { UiObject } from "../../engine";
import { type Goal, GoalItem } from "../common/GoalItem";
import { CarnivalModel } from "./CarnivalModel";
import type { CarnivalTaskData } from "./CarnivalTaskData";

export interface CarnivalGoal extends Goal {
  points: number;
}

/** A task, with the points that it brings. */
export class CarnivalTaskItem extends GoalItem<CarnivalGoal> {
  override RefreshDataInfo(index: number, goal: CarnivalGoal): void {
    super.RefreshDataInfo(index, goal);
    this.com.child("pointTxt", UiObject).text = `+${goal.points}`;
  }
}

export const toGoal = (task: CarnivalTaskData): CarnivalGoal => ({
  id: task.id,
  name: task.taskContent,
  awards: task.taskAward,
  state: task.taskStatus,
  progress: [task.taskCurCount, task.taskTargetCount],
  points: task.taskCodeAward,
  claim: () => CarnivalModel.Ins.CjNHTaskAward(task.dayIndex, task.taskId),
});
