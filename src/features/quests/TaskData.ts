import { CFG, glog } from "../../base";
import { Deed } from "../../shared/deeds";
import {
  type QuestChestRow,
  type QuestRow,
  TaskGroup,
  TaskState,
  TaskType,
} from "../../shared/tables/quests";
import { format } from "../../shared/text";
import { GatePassModel } from "../gatePass/GatePassModel";

export interface Progress {
  curProgress: number;
  targetProgress: number;
}

/** What {1} of a quest's text stands for, by the kind of quest. */
const conditions: Readonly<Record<number, ((condition: number) => string | undefined) | undefined>> = {
  [Deed.HeroesOfLevel]: (level) => `${level}`,
  36: (quality) => CFG.heroGlobalConfig.heroColor[quality],
  44: (toy) => CFG.toyConfig?.[toy]?.name,
};

/** One quest, as the server tells it. */
export class TaskData {
  taskType = TaskType.day;
  taskState = TaskState.Open;
  curProgress = 0;
  /** true: open. false: a quest of the battle pass that the player has yet to buy. */
  gateLock = true;

  constructor(readonly id: number) {}

  GetCons(): QuestRow {
    return CFG.missionConfig[this.id];
  }

  GetTaskProgress(): Progress {
    return { curProgress: this.curProgress, targetProgress: this.GetCons().count };
  }

  GetTaskDesc(): string {
    const { missionContent, missionType, missionCondition, count } = this.GetCons();
    if (!missionCondition) return format(missionContent, count);
    return format(missionContent, count, conditions[missionType]?.(missionCondition) ?? "");
  }

  IsGateTask(): boolean {
    return this.GetCons().group in TaskGroup;
  }

  /** Either pass opens its quests. Until the server has told of the pass they stay as they were. */
  SetULock(): void {
    const { activity } = GatePassModel.Ins;
    const pass = activity && GatePassModel.Ins.GetGatePassData(activity.actId);
    if (!this.IsGateTask()) this.gateLock = true;
    else if (!activity) this.gateLock = false;
    else if (pass) this.gateLock = pass.GetBuyState(0) || pass.GetBuyState(1);
  }

  /** From the server; what is reached can be claimed, though the message may not say so. */
  Set(progress: number, stat: number, type: TaskType): void {
    const { count } = this.GetCons();
    this.curProgress = Math.min(progress, count);
    this.taskState = stat === TaskState.Open && progress >= count ? TaskState.Claimable : stat;
    this.taskType = type || TaskType.day;
    this.SetULock();
  }
}

/** A chest that opens at so many points. */
export class TaskPointData {
  curCount = 0;
  /** 1: claimed. */
  awardState = 0;

  constructor(
    readonly type: TaskType,
    /** From 1 on. */
    readonly index: number,
  ) {}

  GetPointCon(): QuestChestRow {
    return CFG.missionLiveConfig[this.type][this.index];
  }

  /** From the chest before it to this one; once that is reached, all of it. */
  GetTaskProgress(): Progress {
    const { live } = this.GetPointCon();
    if (this.curCount >= live) return { curProgress: 100, targetProgress: 100 };
    const from = CFG.missionLiveConfig[this.type][this.index - 1]?.live ?? 0;
    return { curProgress: this.curCount - from, targetProgress: live - from };
  }

  IsGet(): TaskState {
    if (this.awardState !== 0) return TaskState.Claimed;
    return this.curCount >= this.GetPointCon().live ? TaskState.Claimable : TaskState.Open;
  }
}

/** Quests of old players may be gone from the tables. */
export function isKnownTask(id: number): boolean {
  if (CFG.missionConfig[id]) return true;
  glog.Error("任务表缺少任务id:", id, "应该是老号问题");
  return false;
}
