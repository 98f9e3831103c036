import { CFG, GameEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { DailyDealRow } from "../../shared/tables/hubEvents";
import { GetDiscount, GetPriceValue } from "../common/MoneyHelp";
import { PacksModel } from "./PacksModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_DailyDealUpdate: [actId: number];
  }
}

/** Packs with a limit a day, and all paid ones together for less. */
export class DailyDealModel extends PacksModel<DailyDealRow> {
  protected readonly news = [GameEvent.Event_DailyDealUpdate] as const;

  static get Ins(): DailyDealModel {
    return Singleton(DailyDealModel);
  }

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.operActDailyBuyInfo, this.SGiftStoreActInfo, this);
    socket.listen(MsgId.operActDailyBuy, this.SGiftStoreActBuy, this);
  }

  protected TableRows(actId: number) {
    return CFG.daydiscountActConfig?.[actId];
  }

  /** All paid packs together: recharge id, tenths of their separate prices, and whether it still holds today. */
  GetBundle(actId: number): { chargeId: number; discount: number; isOpen: boolean } | undefined {
    const deals = this.GetActData(actId);
    const chargeId = deals[0]?.con.allInID;
    if (!chargeId) return undefined;
    const paid = deals.filter(({ con }) => con.chargeId);
    const sum = paid.reduce((total, { con }) => total + GetPriceValue(con.chargeId!), 0);
    return {
      chargeId,
      discount: GetDiscount(GetPriceValue(chargeId), sum),
      isOpen: paid.every(({ value }) => value === 0),
    };
  }
}
