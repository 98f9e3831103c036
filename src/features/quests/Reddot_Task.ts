import { RedDotEvent } from "../../base";
import { TaskType } from "../../shared/tables/quests";
import { RedDotHand } from "../reddot/RedDotHand";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { redDotNode } from "../reddot/redDotNode";
import { TaskModel } from "./TaskModel";

/** Quests and chests to claim, by tab. */
export class Reddot_Task extends RedDotHand {
  override redDotName = "TaskView";

  override Init(): void {
    const main = new redDotNode(this.redDotName, RedDotMgr.Ins.root);
    for (const type of [TaskType.day, TaskType.week, TaskType.chengjiu])
      new redDotNode(this.GetChildRedName(type), main, () => TaskModel.Ins.CheckRed(type));
    this.checkOn([RedDotEvent.Reddot_Task]);
  }

  GetChildRedName(type: TaskType): string {
    return `RedDotTask${type}`;
  }
}
