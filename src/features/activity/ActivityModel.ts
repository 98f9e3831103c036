import { CFG, GameEvent, GameModelBase, glog, Singleton, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import { ActivityData } from "./ActivityData";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_ActiveOpen: [actType: number, actId: number];
    Event_ActiveEnd: [actType: number, actId: number];
  }
}

/** The events that run, as the server opens and closes them. */
export class ActivityModel extends GameModelBase {
  /** In the order in which they came. */
  private readonly activities = new Map<number, ActivityData>();

  static get Ins(): ActivityModel {
    return Singleton(ActivityModel);
  }

  override OnInit(): void {
    MainSocket.Ins.listen(MsgId.operActInfo, this.SOpenList, this);
    MainSocket.Ins.listen(MsgId.operActUpdate, this.SOperActUpdate, this);
  }

  override Clear(): void {
    super.Clear();
    this.activities.clear();
  }

  SOpenList({ list }: operact.SOpenList): void {
    for (const act of list) this.add(act);
  }

  SOperActUpdate(act: operact.Act): void {
    const row = CFG.actOpenConfig?.[act.id];
    if (!row) {
      glog.Error("actOpenConfig不存在运营活动", act.id);
    } else if (act.begTime > 0) {
      this.add(act);
    } else {
      this.activities.delete(act.id);
      this.DispatchEvent(GameEvent.Event_ActiveEnd, [row.actType, act.id]);
    }
  }

  /** Its times stay those of the first message. */
  private add({ id, begTime, endTime }: operact.Act): void {
    if (this.activities.has(id)) return;
    const activity = new ActivityData(id, begTime, endTime);
    this.activities.set(id, activity);
    if (activity.config) this.DispatchEvent(GameEvent.Event_ActiveOpen, [activity.config.actType, id]);
  }

  GetActiveData(actId: number): ActivityData | undefined {
    return this.activities.get(actId);
  }

  /** Only while it runs. */
  GetCOpenActiveData(actId: number): ActivityData | undefined {
    const activity = this.GetActiveData(actId);
    return activity?.isOnGoing ? activity : undefined;
  }

  /** The first that runs of a type, and behind a menu when one is given. */
  GetSomeTypeActivityOpenData(actType: number, enterSysName?: string): ActivityData | undefined {
    return this.running.find(
      ({ config }) => config?.actType === actType && (!enterSysName || config.enterSysName === enterSysName),
    );
  }

  /** All that run behind a menu. */
  GetViewActivityOpenData(enterSysName: string): ActivityData[] {
    return this.running.filter(({ config }) => config?.enterSysName === enterSysName);
  }

  /** Seconds; 0 for what does not run. */
  GetRemainTime(actId: number): number {
    const activity = this.GetCOpenActiveData(actId);
    return activity ? activity.endTime - TimeUtil.GetServerTime() : 0;
  }

  private get running(): ActivityData[] {
    return [...this.activities.values()].filter((activity) => activity.isOnGoing);
  }
}
