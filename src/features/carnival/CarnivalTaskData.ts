import { CFG } from "../../base";
import { AwardState } from "../../shared/awardState";
import { Deed } from "../../shared/deeds";
import type { AwardRecord } from "../../shared/tables";
import { format } from "../../shared/text";

/** Something to be done on one of the days. */
export class CarnivalTaskData {
  taskTargetCount = 0;
  taskCurCount = 0;
  taskStatus = AwardState.Open;
  taskAward: readonly AwardRecord[] = [];
  /** Points that it brings. */
  taskCodeAward = 0;
  /** Place in its day, and the day, both from 1. */
  taskId = 0;
  dayIndex = 0;
  taskContent = "";

  constructor(readonly id: number) {}

  /** What no table knows stays as it was. */
  Set(dayIndex: number, taskId: number, progress: number, status: number): void {
    const row = CFG.carnivalTaskConfig[this.id];
    if (!row) return;
    const { taskTargetCount, taskAward, taskCodeAward, taskType, taskCondition, taskContent } = row;
    Object.assign(this, { dayIndex, taskId, taskTargetCount, taskAward, taskCodeAward });
    this.taskCurCount = progress;
    this.taskStatus = status;
    const more = taskType === Deed.HeroesOfLevel ? [taskCondition] : [];
    this.taskContent = format(taskContent, taskTargetCount, ...more);
  }
}
