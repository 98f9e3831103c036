import type { AwardRecord } from "../../shared/tables";

export enum TaskState {
  Open = 0,
  Claimed = 1,
  Claimable = 2,
  Waiting = 3,
}

/** One quest, as views see it. */
export interface TaskData {
  readonly id: number;
  readonly taskType: number;
  readonly taskState: TaskState;
  GetTaskProgress(): { curProgress: number; targetProgress: number };
  GetTaskDesc(): string;
  /** `jump` leads to where it can be done. */
  GetCons(): { awards: readonly AwardRecord[]; jump?: number };
}
