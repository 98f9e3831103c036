import { CFG, GameEvent, GameModelBase, glog, LocalCache, Singleton, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import type { ActOpenRow, ActType } from "../../shared/tables/activities";
import { HomeNews, News } from "../home/HomeNews";
import { ActivityData } from "./ActivityData";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_ActiveOpen: [actType: number, actId: number];
    Event_ActiveEnd: [actType: number, actId: number];
  }
}

/** `type` of a pop-up that comes at each login. */
const EachLogin = 2;
/** Seconds before midnight from which a pop-up may come again. */
const Early = 5;

/** The events that run, as the server opens and closes them. */
export class ActivityModel extends GameModelBase {
  /** In the order in which they came. */
  private readonly activities = new Map<number, ActivityData>();
  /** Ids of the pop-ups still to show, the next one first. */
  private popUps: number[] = [];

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
    this.SetPopList(list.map(({ id }) => id));
    HomeNews.Speak(this, News.Event, this.PopActADWin);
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

  /** One that is known gets its new times in silence. */
  private add({ id, begTime, endTime }: operact.Act): void {
    const known = this.activities.get(id);
    const activity = Object.assign(known ?? new ActivityData(id), { begTime, endTime });
    if (known) return;
    this.activities.set(id, activity);
    if (activity.config) this.DispatchEvent(GameEvent.Event_ActiveOpen, [activity.config.actType, id]);
  }

  // What runs

  GetActiveData(actId: number): ActivityData | undefined {
    return this.activities.get(actId);
  }

  /** Only while it runs. */
  GetCOpenActiveData(actId: number): ActivityData | undefined {
    const activity = this.GetActiveData(actId);
    return activity?.isOnGoing ? activity : undefined;
  }

  /** The first that runs of a type, and behind a menu when one is given. */
  GetSomeTypeActivityOpenData(actType: ActType, enterSysName?: string): ActivityData | undefined {
    return this.running.find(
      ({ config }) => config?.actType === actType && (!enterSysName || config.enterSysName === enterSysName),
    );
  }

  /** All that run behind a menu; nothing when none runs anywhere. */
  GetViewActivityOpenData(enterSysName: string): ActivityData[] | undefined {
    const { running } = this;
    if (running.length === 0) return undefined;
    return running.filter(({ config }) => config?.enterSysName === enterSysName);
  }

  /** Seconds; 0 for what does not run. */
  GetRemainTime(actId: number): number {
    const activity = this.GetCOpenActiveData(actId);
    return activity ? activity.endTime - TimeUtil.GetServerTime() : 0;
  }

  private get running(): ActivityData[] {
    return [...this.activities.values()].filter((activity) => activity.isOnGoing);
  }

  // What there is, whether it runs or not; nothing without a row

  GetSomeTypeConDatas(actType: ActType): ActOpenRow[] | undefined {
    return rows((row) => row.actType === actType);
  }

  GetSomeTypeAndEnterConDatas(actType: ActType, enterSysName: string): ActOpenRow[] | undefined {
    return rows((row) => row.actType === actType && row.enterSysName === enterSysName);
  }

  GetEnterSysNameTypeConDatas(enterSysName: string): ActOpenRow[] | undefined {
    return rows((row) => row.enterSysName === enterSysName);
  }

  // Pop-ups

  /** The queue itself: whoever shows its first one takes it out. */
  GetActPopList(): number[] {
    return this.popUps;
  }

  PopActADWin(): void {
    const [actId] = this.popUps;
    if (actId) HomeNews.Open("ActADView", actId);
  }

  /** Keeps the running events whose pop-up is due. */
  private SetPopList(ids: readonly number[]): void {
    this.popUps = ids.filter((id) => {
      const row = CFG.actDisplayConfig?.[id];
      return row && this.GetCOpenActiveData(id) && (row.type === EachLogin || isFirstToday(id));
    });
  }
}

/** Remembers that it was asked. */
function isFirstToday(actId: number): boolean {
  const key = `ActIDCache${actId}`;
  const time = TimeUtil.GetServerTime();
  if (time <= (LocalCache.GetCache<number>(key) ?? 0)) return false;
  LocalCache.SetCache(key, time + TimeUtil.GetNextDayRemTime() - Early);
  return true;
}

/** By rising id. */
function rows(isAsked: (row: ActOpenRow) => boolean): ActOpenRow[] | undefined {
  const found = Object.values(CFG.actOpenConfig ?? {}).filter(isAsked);
  return found.length > 0 ? found : undefined;
}
