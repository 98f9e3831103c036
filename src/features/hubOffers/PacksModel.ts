import type { operact } from "../../net/schema/schema.js";
import type { PackRow } from "../../shared/tables/hubEvents";
import { type ActivityRow, ActivityRowsModel } from "../activity/ActivityRowsModel";

/** A row that can be had so many times, and how often the player had it. */
export const isSoldOut = ({ con, value }: ActivityRow<{ BuyCount: number }>): boolean =>
  value >= con.BuyCount;

/** Events that sell packs: for money, for goods, or for an ad. */
export abstract class PacksModel<Row extends PackRow = PackRow> extends ActivityRowsModel<Row> {
  SGiftStoreActInfo(info: operact.SGiftStoreActInfo): void {
    this.SetEvent(info, info.list);
  }

  SGiftStoreActBuy({ id, index, buy }: operact.SGiftStoreActBuy): void {
    this.SetRow(id, index, buy);
  }

  /** Packs that cost nothing but an ad. */
  CheckRed(actId: number): number {
    return this.Count(actId, (pack) => !pack.con.chargeId && !pack.con.Comsume && !isSoldOut(pack));
  }
}
