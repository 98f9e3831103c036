import { CFG, GameEvent, GameModelBase, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import type { DailyDealRow } from "../../shared/tables/dailyDeal";
import { GetPriceValue } from "../common/MoneyHelp";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_DailyDealUpdate: [actId: number];
  }
}

/** A pack, and how often it has been bought today. */
export interface DailyDeal {
  readonly con: DailyDealRow;
  buyCount: number;
}

export const isSoldOut = ({ con, buyCount }: DailyDeal): boolean => buyCount >= con.BuyCount;

/** Packs with a limit a day, and all paid ones together for less. */
export class DailyDealModel extends GameModelBase {
  private readonly deals = new Map<number, DailyDeal[]>();

  static get Ins(): DailyDealModel {
    return Singleton(DailyDealModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.operActDailyBuyInfo, this.SGiftStoreActInfo, this);
    MainSocket.Ins.listen(MsgId.operActDailyBuy, this.SGiftStoreActBuy, this);
  }

  override Clear(): void {
    super.Clear();
    this.deals.clear();
  }

  SGiftStoreActInfo({ id, list }: operact.SGiftStoreActInfo): void {
    const rows = Object.values(CFG.daydiscountActConfig?.[id] ?? {});
    this.deals.set(
      id,
      rows.map((con, index) => ({ con, buyCount: list[index] ?? 0 })),
    );
    this.DispatchEvent(GameEvent.Event_DailyDealUpdate, id);
  }

  SGiftStoreActBuy({ id, index, buy }: operact.SGiftStoreActBuy): void {
    const deal = this.deals.get(id)?.[index - 1];
    if (deal) deal.buyCount = buy;
    this.DispatchEvent(GameEvent.Event_DailyDealUpdate, id);
  }

  /** Empty before the server has told them. */
  GetActData(actId: number): readonly DailyDeal[] {
    return this.deals.get(actId) ?? [];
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
      discount: Math.trunc((GetPriceValue(chargeId) / sum) * 10),
      isOpen: paid.every(({ buyCount }) => buyCount === 0),
    };
  }
}
