import { CFG, GameEvent, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import type { ExchangeRow } from "../../shared/tables/hubEvents";
import { actRedDotName } from "../activity/ActivityRedDots";
import { type ActivityRow, ActivityRowsModel } from "../activity/ActivityRowsModel";
import { CommModel } from "../common/CommModel";
import { CheckConsume } from "../common/MoneyHelp";
import { isSoldOut } from "./PacksModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_ActExchangeShop_RefList: [actId: number];
    Reddot_ActExchangeShop: [actId: number];
  }
}

export type Exchange = ActivityRow<ExchangeRow>;

export const canExchange = (exchange: Exchange): boolean =>
  !isSoldOut(exchange) && CheckConsume(exchange.con.compose);

/** Gifts for what events have brought. */
export class ActExchangeShopModel extends ActivityRowsModel<ExchangeRow> {
  protected readonly news = [
    GameEvent.Event_ActExchangeShop_RefList,
    RedDotEvent.Reddot_ActExchangeShop,
  ] as const;

  static get Ins(): ActExchangeShopModel {
    return Singleton(ActExchangeShopModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.operActExchangeInfo, this.SExchangeInfo, this);
    MainSocket.Ins.listen(MsgId.operActExchangeItem, this.SExchangeItem, this);
  }

  SExchangeInfo(info: operact.SExchangeInfo): void {
    this.SetEvent(info, info.list);
  }

  /** The answer tells no number: it is one more. */
  SExchangeItem({ id, index }: operact.ExchangeItem): void {
    const exchange = this.GetActData(id)[index - 1];
    if (exchange) this.SetRow(id, index, exchange.value + 1);
  }

  protected TableRows(actId: number) {
    return CFG.redeemActConfig?.[actId];
  }

  CExchangeItem(id: number, index: number): void {
    MainSocket.Ins.sendOnce(MsgId.operActExchangeItem, { id, index });
  }

  /** Its red dot has done its work until the next login. */
  SetSeen(actId: number): void {
    CommModel.Ins.LocalSetting(actRedDotName(actId), "1");
  }

  GetReddotState(actId: number): number {
    if (CommModel.Ins.GetSetting(actRedDotName(actId))) return 0;
    return Math.min(1, this.Count(actId, canExchange));
  }
}
