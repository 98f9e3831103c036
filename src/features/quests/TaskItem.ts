import { type UiComponent, UiObject } from "../../engine";
import { type Goal, GoalItem } from "../common/GoalItem";

export interface TaskGoal extends Goal {
  /** It waits for a battle pass. */
  isLocked: boolean;
}

/** A quest. */
export class TaskItem extends GoalItem<TaskGoal> {
  private lock!: UiObject;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.lock = com.child("gateLock", UiObject);
  }

  override RefreshDataInfo(index: number, goal: TaskGoal): void {
    super.RefreshDataInfo(index, goal);
    this.lock.visible = goal.isLocked;
  }
}
