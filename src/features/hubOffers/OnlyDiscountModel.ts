/*
 * Tracks how often the player had each of the goods of an event. The data of an event is a bare
 * array in table order, which the messages index and SetSort copies for the page. The list message
 * sets all counts, and a later answer sets one. Beside its count an entry keeps just two ids, and
 * the rest of the row is read from the tables when needed.
 */
import { GameEvent, glog, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import { ActivityRowsModel, rowsOf } from "../activity/ActivityRowsModel";
import { OnlyDiscountData } from "./OnlyDiscountData";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_OnlyDiscount_List: [actId: number];
    Reddot_OnlyDiscount: [actId: number];
  }
}

/** The goods of a week, as long as they last. */
export class OnlyDiscountModel extends ActivityRowsModel<readonly OnlyDiscountData[]> {
  protected readonly news = [GameEvent.Event_OnlyDiscount_List, RedDotEvent.Reddot_OnlyDiscount] as const;

  static get Ins(): OnlyDiscountModel {
    return Singleton(OnlyDiscountModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.operActSpecialBuyInfo, this.C_operActSpecialBuyInfo, this);
    MainSocket.Ins.listen(MsgId.operActSpecialBuy, this.C_operActSpecialBuy, this);
  }

  protected Make(actId: number): readonly OnlyDiscountData[] {
    return rowsOf("goodsActConfig", actId).map(({ id }) => new OnlyDiscountData(actId, id));
  }

  /** Goods that it does not name were not bought. */
  C_operActSpecialBuyInfo({ id, times }: operact.SSpecialBuyInfo): void {
    for (const [row, goods] of this.Take(id).entries()) goods.buyTimes = times[row] ?? 0;
    this.Tell(id);
  }

  C_operActSpecialBuy({ id, index, times }: operact.SSpecialBuy): void {
    // Index 1 is the first entry. No data for the event or an index past the end leads to the
    // error, with no news sent.
    const goods = this.GetTaskValue(id)?.[index - 1];
    if (!goods) {
      glog.Error("goodsActConfig不存在商品", id, index);
      return;
    }
    goods.buyTimes = times;
    this.Tell(id);
  }

  /** Once for what the player's own goods pay. */
  S_operActSpecialBuy(id: number, index: number): void {
    MainSocket.Ins.sendOnce(MsgId.operActSpecialBuy, { id, index });
  }

  GetTaskValue(actId: number): readonly OnlyDiscountData[] | undefined {
    return this.GetActData(actId);
  }

  /** Fills the list anew: what can still be had stands above. */
  SetSort(list: OnlyDiscountData[], actId: number): void {
    // Refills the caller's own array, so sorting it leaves the order of the model alone. An
    // unknown event empties it.
    list.splice(0, list.length, ...(this.GetTaskValue(actId) ?? []));
    const isOver = ({ GetIsBuyOver }: OnlyDiscountData) => Number(GetIsBuyOver);
    // Sold-out goods with order 1 thus come after open ones with order 2.
    list.sort((a, b) => isOver(a) - isOver(b) || a.GetCons.order - b.GetCons.order);
  }

  CheckRed(actId: number): number {
    return this.Red(actId, (goods) => goods.some(({ GetRed }) => GetRed > 0));
  }
}
