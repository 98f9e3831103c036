import { CFG, GameEvent, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import type { DiscountRow } from "../../shared/tables/hubEvents";
import { PacksModel } from "./PacksModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_OnlyDiscount_List: [actId: number];
    Reddot_OnlyDiscount: [actId: number];
  }
}

/** The goods of a week, as long as they last. */
export class OnlyDiscountModel extends PacksModel<DiscountRow> {
  protected readonly news = [GameEvent.Event_OnlyDiscount_List, RedDotEvent.Reddot_OnlyDiscount] as const;

  static get Ins(): OnlyDiscountModel {
    return Singleton(OnlyDiscountModel);
  }

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.operActSpecialBuyInfo, this.C_operActSpecialBuyInfo, this);
    socket.listen(MsgId.operActSpecialBuy, this.C_operActSpecialBuy, this);
  }

  protected TableRows(actId: number) {
    return CFG.goodsActConfig?.[actId];
  }

  C_operActSpecialBuyInfo(info: operact.SSpecialBuyInfo): void {
    this.SetEvent(info, info.times);
  }

  C_operActSpecialBuy({ id, index, times }: operact.SSpecialBuy): void {
    this.SetRow(id, index, times);
  }

  /** Once for what the player's own goods pay. */
  S_operActSpecialBuy(id: number, index: number): void {
    MainSocket.Ins.sendOnce(MsgId.operActSpecialBuy, { id, index });
  }
}
