import { EventSystem, GameEvent, GameModelBase } from "../../base";
import type { Rows } from "../../shared/tables";
import { ActivityModel } from "./ActivityModel";
import type { ActivityEvent } from "./ActivityPage";

/** A row of an event's table, and the number that the server keeps for it: how often it was bought, or what is claimed. */
export interface ActivityRow<Row> {
  readonly con: Row;
  value: number;
}

/**
 * The events of one type, for their page and their red dot: each has the rows of its table, and the message that told
 * of it last.
 */
export abstract class ActivityRowsModel<
  Row,
  Info extends { id: number } = { id: number },
> extends GameModelBase {
  /** Told with the event's id whenever something has changed. */
  protected abstract readonly news: readonly ActivityEvent[];
  private readonly events = new Map<number, { info: Info; rows: ActivityRow<Row>[] }>();

  protected abstract TableRows(actId: number): Rows<Row> | undefined;

  /** An event that comes again begins anew. What is over stays to be looked at. */
  override OnPlayerInit(): void {
    this.AddEvent(GameEvent.Event_ActiveOpen, this, (_type, actId) => this.events.delete(actId));
  }

  override Clear(): void {
    super.Clear();
    this.events.clear();
  }

  /** The whole event, with the number of each row in their order. */
  protected SetEvent(info: Info, values: readonly number[]): void {
    const rows = Object.values(this.TableRows(info.id) ?? {});
    this.events.set(info.id, {
      info,
      rows: rows.map((con, index) => ({ con, value: values[index] ?? 0 })),
    });
    this.Tell(info.id);
  }

  /** One row, from 1 on. */
  protected SetRow(actId: number, index: number, value: number): void {
    const row = this.events.get(actId)?.rows[index - 1];
    if (row) row.value = value;
    this.Tell(actId);
  }

  protected Tell(actId: number): void {
    for (const name of this.news) EventSystem.DispatchEvent(name as "Event_DailyDealUpdate", actId);
  }

  /** Empty before the server has told them. */
  GetActData(actId: number): readonly ActivityRow<Row>[] {
    return this.events.get(actId)?.rows ?? [];
  }

  GetInfo(actId: number): Info | undefined {
    return this.events.get(actId)?.info;
  }

  /** So many rows of an event have something for the player, as long as it runs. */
  protected Count(actId: number, isWaiting: (row: ActivityRow<Row>) => boolean): number {
    return ActivityModel.Ins.GetCOpenActiveData(actId) ? this.GetActData(actId).filter(isWaiting).length : 0;
  }
}
