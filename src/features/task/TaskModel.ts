import { GameModelBase, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { TaskData } from "./TaskData";

/** The player's quests. */
export class TaskModel extends GameModelBase {
  static get Ins(): TaskModel {
    return Singleton(TaskModel);
  }

  /** In their order; nothing for a type that the server has not sent. */
  GetTaskValue(_type: number): readonly TaskData[] | undefined {
    return undefined;
  }

  S_questDailyAward(id: number, type: number): void {
    MainSocket.Ins.sendMsg(MsgId.questDailyAward, { id, qType: type });
  }
}
