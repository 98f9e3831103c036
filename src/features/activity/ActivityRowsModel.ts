import { CFG, EventSystem, GameEvent, GameModelBase, glog } from "../../base";
import type { Tables } from "../../shared/tables";
import { ActivityModel } from "./ActivityModel";
import type { ActivityEvent } from "./ActivityPage";

/** Tables of events, by event and then by row from 1 on. */
type EventTable =
  | "logActConfig"
  | "starActConfig"
  | "rechargeActConfig"
  | "contentActConfig"
  | "daydiscountActConfig"
  | "goodsActConfig"
  | "redeemActConfig";

/** All rows of an event, in their order. */
export function rowsOf<Name extends EventTable>(table: Name, actId: number): Tables[Name][number][number][] {
  const rows = CFG[table]?.[actId];
  if (!rows) glog.Error(`${table}不存在活动Id`, actId);
  return Object.values(rows ?? {});
}

/**
 * The events of one type, for their page and their red dot. Each has a record: the rows of its table, with what the
 * server tells of them.
 */
export abstract class ActivityRowsModel<Data> extends GameModelBase {
  /** Told with the event's id whenever something has changed. */
  protected abstract readonly news: readonly ActivityEvent[];
  private readonly records = new Map<number, Data>();
  /** What is over stays to be looked at. Should it come again, it begins anew. */
  private readonly ended = new Set<number>();

  protected abstract Make(actId: number): Data;

  override OnPlayerInit(): void {
    this.AddEvent(GameEvent.Event_ActiveEnd, this, (_type, actId) => this.ended.add(actId));
  }

  override Clear(): void {
    super.Clear();
    this.records.clear();
    this.ended.clear();
  }

  /** For the server's messages: the first of an event makes its record. */
  protected Take(actId: number): Data {
    const known = this.ended.delete(actId) ? undefined : this.records.get(actId);
    const record = known ?? this.Make(actId);
    this.records.set(actId, record);
    return record;
  }

  protected Tell(actId: number): void {
    for (const name of this.news) EventSystem.DispatchEvent(name as "Event_DailyDealUpdate", actId);
  }

  /** Nothing before the server has told of the event. */
  GetActData(actId: number): Data | undefined {
    return this.records.get(actId);
  }

  /** Ids of the known events that run. */
  protected get running(): number[] {
    return [...this.records.keys()].filter((actId) => ActivityModel.Ins.GetCOpenActiveData(actId));
  }

  /** 1 while an event runs and has something for the player. */
  protected Red(actId: number, isWaiting: (event: Data) => boolean): number {
    const event = ActivityModel.Ins.GetCOpenActiveData(actId) && this.GetActData(actId);
    return Number(event !== undefined && isWaiting(event));
  }
}
