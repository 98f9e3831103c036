import { GameEvent } from "../../base";
import { ActivityListPage } from "../activity/ActivityListPage";
import { ActExchangeShopItem, type ExchangeOffer } from "./ActExchangeShopItem";
import { ActExchangeShopModel, type Exchange } from "./ActExchangeShopModel";
import { isSoldOut } from "./PacksModel";

/** What events have brought, for gifts. */
export class ActExchangeShopView extends ActivityListPage<ExchangeOffer> {
  protected readonly itemClass = ActExchangeShopItem;
  protected readonly news = GameEvent.Event_ActExchangeShop_RefList;

  override InitCell(): void {
    ActExchangeShopModel.Ins.SetSeen(this.actId);
    super.InitCell();
  }

  protected override GetRows(): ExchangeOffer[] {
    return ActExchangeShopModel.Ins.GetActData(this.actId).map((exchange) => ({
      exchange,
      take: () => this.Take(exchange),
    }));
  }

  protected override Rank({ exchange }: ExchangeOffer): number {
    return Number(isSoldOut(exchange));
  }

  private Take({ con }: Exchange): void {
    if (this.CheckOnGoing()) ActExchangeShopModel.Ins.CExchangeItem(this.actId, con.id);
  }
}
