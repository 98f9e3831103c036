import { CFG, GameEvent, GameModelBase, LocalCache, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import { QuestGone, TaskState, TaskType } from "../../shared/tables/quests";
import { IsShield, IsShieldAd, IsShieldAdAndRecharge } from "../common/unlocks";
import { GSdk } from "../platform/GSdk";
import { isKnownTask, TaskData, TaskPointData } from "./TaskData";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** The quests of a type have changed. */
    Event_TaskRef: [type: number];
    /** Its points or chests have. */
    Event_TaskPointRef: [type: number];
  }
}

/** Types with a tab in the quest window. */
const tabs = [TaskType.day, TaskType.week, TaskType.chengjiu];
const chests = [1, 2, 3, 4, 5];
/** Kept for the device: a claim has been reported. */
const reportKey = "PostTask";

/** Place of a quest in its list by its state. */
const ranks: Readonly<Record<TaskState, number>> = {
  [TaskState.Claimable]: 0,
  [TaskState.Open]: 1,
  [TaskState.Claimed]: 3,
  [TaskState.Waiting]: 4,
};
/** Behind the open ones. */
const lockedRank = 2;

/** Quests that the platform leaves nothing to do for. */
function isShielded(id: number): boolean {
  const { shield, shieldAdAndRecharge } = CFG.missionConfig[id];
  return (
    IsShield(shield) ||
    IsShieldAdAndRecharge(shieldAdAndRecharge) ||
    (shieldAdAndRecharge === 1 && IsShieldAd())
  );
}

/** The player's quests. The server counts, and says what is done. */
export class TaskModel extends GameModelBase {
  /** By type, then by id in the order in which they came. */
  private readonly tasks = new Map<TaskType, Map<number, TaskData>>();
  /** The latest record of each, also of those that are gone. */
  private readonly records = new Map<number, TaskData>();
  private readonly points = new Map<TaskType, TaskPointData[]>();

  static get Ins(): TaskModel {
    return Singleton(TaskModel);
  }

  override OnInit(): void {
    MainSocket.Ins.listen(MsgId.questDailyInfo, this.C_questDailyInfo, this);
    MainSocket.Ins.listen(MsgId.questDailyUpdate, this.C_questDailyUpdate, this);
    MainSocket.Ins.listen(MsgId.questQuestLive, this.C_questQuestLive, this);
    MainSocket.Ins.listen(MsgId.questLiveAward, this.C_questLiveAward, this);
    this.AddEvent(GameEvent.Event_UpdateGatePassInfo, this, this.PushGateState);
  }

  override OnPlayerInit(): void {
    for (const type of [TaskType.day, TaskType.week, TaskType.new])
      this.points.set(
        type,
        chests.map((index) => new TaskPointData(type, index)),
      );
  }

  /** Does not call the base, which would drop the listeners of `OnInit`. */
  override Clear(): void {
    this.tasks.clear();
    this.records.clear();
    this.points.clear();
  }

  // The server's news

  C_questDailyInfo({ list, qType, live, liveAward }: other.SDailyInfo): void {
    this.tasks.set(qType, new Map());
    for (const quest of list) if (isKnownTask(quest.id) && !isShielded(quest.id)) this.store(quest, qType);
    for (const chest of this.GetPointMapValue(qType) ?? [])
      Object.assign(chest, { curCount: live, awardState: liveAward[chest.index - 1] ?? 0 });
    this.DispatchEvent(GameEvent.Event_TaskRef, qType);
    this.DispatchEvent(GameEvent.Event_TaskPointRef, qType);
    this.DispatchEvent(RedDotEvent.Reddot_Task);
  }

  C_questDailyUpdate(quest: other.Quest): void {
    const { id, progress, qType } = quest;
    if (progress === QuestGone) this.tasks.get(qType)?.delete(id);
    else if (isKnownTask(id)) this.store(quest, qType);
    this.DispatchEvent(RedDotEvent.Reddot_Task);
    this.DispatchEvent(GameEvent.Event_TaskRef, qType);
  }

  C_questQuestLive({ qType, live }: other.SQuestLive): void {
    for (const chest of this.GetPointMapValue(qType) ?? []) chest.curCount = live;
    this.tellPoints(qType);
  }

  C_questLiveAward({ qType, index }: other.QuestLiveAward): void {
    const chest = this.GetPointMap(index, qType);
    if (chest) chest.awardState = 1;
    this.tellPoints(qType);
  }

  private store({ id, progress, stat }: other.Quest, qType: TaskType): void {
    const type = qType || TaskType.day;
    const list = this.tasks.get(type) ?? new Map<number, TaskData>();
    this.tasks.set(type, list);
    const task = list.get(id) ?? new TaskData(id);
    task.Set(progress, stat, type);
    list.set(id, task);
    this.records.set(id, task);
  }

  private tellPoints(type: TaskType): void {
    this.DispatchEvent(RedDotEvent.Reddot_Task);
    this.DispatchEvent(GameEvent.Event_TaskPointRef, type);
  }

  /** The player may have bought the battle pass, or it has ended. */
  PushGateState(): void {
    for (const type of tabs) for (const task of this.GetTaskValue(type) ?? []) task.SetULock();
  }

  // Requests

  /** The first claim of a device is reported. */
  S_questDailyAward(id: number, qType: TaskType): void {
    if (LocalCache.GetItemNoPlayId(reportKey) !== "1") {
      GSdk.TaskFinsh();
      LocalCache.SetItemNoPlayId(reportKey, "1");
    }
    MainSocket.Ins.sendOnce(MsgId.questDailyAward, { id, qType });
  }

  S_QuestLiveAward(index: number, qType: TaskType): void {
    MainSocket.Ins.sendOnce(MsgId.questLiveAward, { index, qType });
  }

  // Questions

  /** In the order in which they came; nothing for a type that the server has not sent. */
  GetTaskValue(type: TaskType): readonly TaskData[] | undefined {
    const tasks = this.tasks.get(type);
    return tasks && [...tasks.values()];
  }

  GetTaskData(type: TaskType, id: number): TaskData | undefined {
    return this.tasks.get(type)?.get(id);
  }

  /** The latest record of a quest, which may be gone. */
  GetTaskData_New(id: number): TaskData | undefined {
    return this.records.get(id);
  }

  GetPointMap(index: number, type: TaskType): TaskPointData | undefined {
    return this.points.get(type)?.[index - 1];
  }

  /** Achievements have none. */
  GetPointMapValue(type: TaskType): readonly TaskPointData[] | undefined {
    return this.points.get(type);
  }

  /** Fills the list anew with the chests of a type, once the server has sent its quests. */
  SetPoint(list: TaskPointData[], type: TaskType): void {
    const chests = this.tasks.has(type) ? this.GetPointMapValue(type) : [];
    list.splice(0, list.length, ...(chests ?? []));
  }

  GetCurPoint(type: TaskType): number {
    return this.GetPointMap(1, type)?.curCount ?? 0;
  }

  /** Fills the list anew, in the order of the window: what can be claimed stands first. */
  SetSort(list: TaskData[], type: TaskType): void {
    list.splice(0, list.length, ...(this.GetTaskValue(type) ?? []));
    list.sort(
      (a, b) => this.GetStateIndex(a) - this.GetStateIndex(b) || a.GetCons().order - b.GetCons().order,
    );
  }

  GetStateIndex({ gateLock, taskState }: TaskData): number {
    return gateLock ? ranks[taskState] : lockedRank;
  }

  /** 1 while something of a type can be claimed. */
  CheckRed(type: TaskType): number {
    const tasks = this.GetTaskValue(type);
    if (!tasks) return 0;
    const isTaskDone = tasks.some(({ taskState }) => taskState === TaskState.Claimable);
    const isChestOpen = this.GetPointMapValue(type)?.some((chest) => chest.IsGet() === TaskState.Claimable);
    return Number(isTaskDone || isChestOpen === true);
  }

  /** The first tab with something to claim. */
  GetFirstSel(): number {
    return Math.max(
      0,
      tabs.findIndex((type) => this.CheckRed(type) === 1),
    );
  }
}
