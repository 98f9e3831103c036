/*
 * Lists the exchanges of one event and sends off the one the player picks. Entering the page marks
 * the event as seen in the model. Each row carries the exchange itself, so its limit and cost are
 * judged at the click and not when the row was made.
 */
import { CLanguage, GameEvent } from "../../base";
import { AddNotify_C } from "../../ui";
import { ActivityListPage } from "../activity/ActivityListPage";
import type { ActExchangeShopItemData } from "./ActExchangeShopData";
import { ActExchangeShopItem, type ExchangeOffer } from "./ActExchangeShopItem";
import { ActExchangeShopModel } from "./ActExchangeShopModel";

/** What events have brought, for gifts. */
export class ActExchangeShopView extends ActivityListPage<ActExchangeShopItemData, ExchangeOffer> {
  protected readonly itemClass = ActExchangeShopItem;
  protected readonly news = GameEvent.Event_ActExchangeShop_RefList;

  override InitCell(): void {
    ActExchangeShopModel.Ins.SetSeen(this.actId);
    super.InitCell();
  }

  /** What can still be had stands above. */
  protected GetDatas(): readonly ActExchangeShopItemData[] {
    const exchanges = ActExchangeShopModel.Ins.GetActData(this.actId)?.rechargeDatas ?? [];
    // False counts 0 and true 1; within both groups the table order stays.
    return exchanges.toSorted((a, b) => Number(a.IsBuyOver()) - Number(b.IsBuyOver()));
  }

  protected ToRow(exchange: ActExchangeShopItemData): ExchangeOffer {
    const take = () => {
      if (!this.CheckOnGoing()) return;
      if (exchange.CanExchange()) ActExchangeShopModel.Ins.RechargeGiftAward(this.actId, exchange.con.id);
      else AddNotify_C(CLanguage.GetText("c130"));
    };
    return { exchange, take };
  }
}
