/*
 * Keeps the exchange counts of each event from what the server sends. The list message sets them
 * all, and the answer to an exchange raises one. A request changes nothing by itself. The red dot
 * depends on these counts, on whether a cost can be paid and on a setting that marks the event as
 * seen.
 */
import { GameEvent, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import { GetActRedName } from "../activity/ActivityRedDots";
import { ActivityRowsModel } from "../activity/ActivityRowsModel";
import { CommModel } from "../common/CommModel";
import { ActExchangeShopData } from "./ActExchangeShopData";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_ActExchangeShop_RefList: [actId: number];
    Reddot_ActExchangeShop: [actId: number];
  }
}

/** Gifts for what events have brought. */
export class ActExchangeShopModel extends ActivityRowsModel<ActExchangeShopData> {
  protected readonly news = [
    GameEvent.Event_ActExchangeShop_RefList,
    RedDotEvent.Reddot_ActExchangeShop,
  ] as const;

  static get Ins(): ActExchangeShopModel {
    return Singleton(ActExchangeShopModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.operActExchangeInfo, this.SRechargeGift, this);
    MainSocket.Ins.listen(MsgId.operActExchangeItem, this.SRechargeGiftUpdate, this);
  }

  protected Make(actId: number): ActExchangeShopData {
    return new ActExchangeShopData(actId);
  }

  SRechargeGift({ id, list }: operact.SExchangeInfo): void {
    const event = this.Take(id);
    // A row missing from the list gets 0. Without that fallback SetBuyTimes would take the missing
    // number for one more exchange and add 1.
    for (const row of event.rechargeDatas.keys()) event.SetBuyTimes(row + 1, list[row] ?? 0);
    this.Tell(id);
  }

  /** The answer tells no number: it is one more. */
  SRechargeGiftUpdate({ id, index }: operact.ExchangeItem): void {
    // An index outside the rows changes nothing.
    this.GetActData(id)?.SetBuyTimes(index);
    this.Tell(id);
  }

  RechargeGiftAward(id: number, index: number): void {
    MainSocket.Ins.sendOnce(MsgId.operActExchangeItem, { id, index });
  }

  /** Its red dot has done its work until the next login. */
  SetSeen(actId: number): void {
    CommModel.Ins.LocalSetting(GetActRedName(actId), "1");
  }

  GetReddotState(actId: number): number {
    // Looked at first: a seen event shows no dot even while an exchange is possible.
    if (CommModel.Ins.GetSetting(GetActRedName(actId))) return 0;
    return this.Red(actId, ({ rechargeDatas }) => rechargeDatas.some((row) => row.CanExchange()));
  }
}
