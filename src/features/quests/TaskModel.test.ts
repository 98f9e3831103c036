import { beforeEach, expect, it, vi } from "vitest";
import quests from "../../../content/tables/quests";
import { CfgMgr, EventSystem, GameEvent } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { other } from "../../net/schema/schema.js";
import type { Tables } from "../../shared/tables";
import { TaskState, TaskType } from "../../shared/tables/quests";
import { GatePassActivityData } from "../gatePass/GatePassActivityData";
import { GatePassModel } from "../gatePass/GatePassModel";
import { GSdk } from "../platform/GSdk";
import type { TaskData, TaskPointData } from "./TaskData";
import { TaskModel } from "./TaskModel";

const { Open, Claimed, Claimable, Waiting } = TaskState;
const model = TaskModel.Ins;
const list = (
  qType: TaskType,
  tasks: [id: number, progress: number, stat: number][],
  live = 0,
  liveAward: number[] = [],
) =>
  model.C_questDailyInfo(
    new other.SDailyInfo({
      qType,
      live,
      liveAward,
      list: tasks.map(([id, progress, stat]) => ({ id, progress, stat, qType })),
    }),
  );
const update = (id: number, progress: number, stat = 0, qType = TaskType.day) =>
  model.C_questDailyUpdate(new other.Quest({ id, progress, stat, qType }));
const shown = (type: TaskType) => {
  const tasks: TaskData[] = [];
  model.SetSort(tasks, type);
  return tasks.map(({ id }) => id);
};

/** The pass that runs, with what was bought of it. */
function runPass(buyState: number): void {
  const pass = Object.assign(new GatePassActivityData(1001), { buyState });
  vi.spyOn(GatePassModel.Ins, "activity", "get").mockReturnValue({ actId: 1001 } as never);
  vi.spyOn(GatePassModel.Ins, "GetGatePassData").mockReturnValue(pass);
}

beforeEach(() => {
  CfgMgr.Ins.SetTables({ ...quests, passCheckConfig: { 1001: {} } } as unknown as Tables);
  model.Clear();
  model.OnPlayerInit();
});

it("shows what can be claimed first, then what is open, what waits for a pass, and what is done", () => {
  list(TaskType.day, [
    [101, 1, Claimed],
    [102, 3, Open],
    [103, 5, Open],
    [104, 0, Waiting],
    [105, 0, Open],
    [111, 99, Waiting],
    [999, 1, Open],
  ]);
  expect(shown(TaskType.day)).toEqual([102, 103, 105, 111, 101, 104]);
  expect(model.GetTaskData(TaskType.day, 102)).toMatchObject({ taskState: Claimable, curProgress: 3 });
  expect(model.GetTaskData(TaskType.day, 111)).toMatchObject({ gateLock: false, curProgress: 12 });
  expect([model.CheckRed(TaskType.day), model.CheckRed(TaskType.week), model.GetFirstSel()]).toEqual([
    1, 0, 0,
  ]);
});

it("opens the quests of a pass with either pass, also those that came before it or alone", () => {
  runPass(0);
  list(TaskType.week, [[211, 0, Open]]);
  const isOpen = () =>
    [model.GetTaskData(TaskType.week, 211), model.GetTaskData(TaskType.day, 111)].map(
      (task) => task?.gateLock,
    );
  update(111, 0);
  expect(isOpen()).toEqual([false, false]);
  runPass(2);
  model.PushGateState();
  expect(isOpen()).toEqual([true, true]);
});

it("follows the server quest by quest, and remembers those that are gone", () => {
  const changed = vi.fn();
  EventSystem.AddEvent(GameEvent.Event_TaskRef, changed, changed);
  list(TaskType.new, [[401, 0, Open]]);
  update(401, 1, Claimed, TaskType.new);
  update(401, -1, Claimed, TaskType.new);
  update(402, 1, Open, TaskType.new);
  EventSystem.RemoveCallerEvent(changed);
  expect(model.GetTaskValue(TaskType.new)?.map((task) => task.GetTaskDesc())).toEqual(["4位英雄达到6级"]);
  expect([model.GetTaskData_New(401)?.taskState, changed.mock.calls.length]).toEqual([Claimed, 4]);
});

it("opens chests by points, and reports the first claim of the device alone", () => {
  list(TaskType.day, [], 40, [1]);
  const states = () => model.GetPointMapValue(TaskType.day)!.map((chest) => chest.IsGet());
  expect([states(), model.CheckRed(TaskType.day)]).toEqual([[Claimed, Claimable, Open, Open, Open], 1]);
  const chests: TaskPointData[] = [];
  model.SetPoint(chests, TaskType.day);
  const progress = chests.slice(1, 4).map((chest) => Object.values(chest.GetTaskProgress()));
  expect(progress).toEqual([
    [100, 100],
    [0, 20],
    [-20, 20],
  ]);
  model.C_questLiveAward(new other.QuestLiveAward({ qType: TaskType.day, index: 2 }));
  expect([states()[1], model.CheckRed(TaskType.day)]).toEqual([Claimed, 0]);

  const report = vi.spyOn(GSdk, "TaskFinsh").mockReturnValue();
  const send = vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue(undefined as never);
  for (const id of [101, 102]) model.S_questDailyAward(id, TaskType.day);
  expect([report.mock.calls.length, send.mock.calls.length]).toEqual([1, 2]);
});
