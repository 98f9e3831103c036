import { GameEvent } from "../../base";
import { UiComponent, UiList } from "../../engine";
import type { MoneyType } from "../../shared/money";
import { BaseView, type LoopList } from "../../ui";
import { Balances } from "../common/Balances";
import type { GoodsData } from "./GoodsData";
import { type Offer, OfferItem } from "./OfferItem";
import { ToOffer } from "./offers";
import { RenewalTime } from "./RenewalTime";
import type { ShopBase } from "./ShopBase";
import { ShopModel } from "./ShopModel";

/** A shop that takes one coin: its goods in a grid, what the player has of the coin, and when the goods are new. */
export abstract class CommShop extends BaseView {
  private goods!: LoopList<Offer>;

  protected abstract shopType: number;
  protected abstract coin: MoneyType;

  override InitCell(): void {
    const node = this._node!;
    this.goods = this.MakeList(node.child("GoodsList", UiList), OfferItem);
    this.MakeCell(Balances, node.child("Balances", UiComponent), this._viewIns).Show({
      type: this.coin,
      id: 0,
    });
    this.MakeCell(RenewalTime, node.child("TimeNode", UiComponent), this._viewIns).Show(
      this.shop?.shopRefreshDay,
    );
    this.goods.SetData([]);
    this.goods.StartCreate();
    this.UpdateView();
    this.goods.PlayIn();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Shop_Update, this, (shopType) => {
      if (shopType === this.shopType) this.UpdateView();
    });
  }

  protected get shop(): ShopBase | undefined {
    return ShopModel.Ins.GetShop(this.shopType);
  }

  /** What stands in the grid. */
  protected get shownGoods(): readonly GoodsData[] {
    return this.shop?.goodsList ?? [];
  }

  protected UpdateView(): void {
    const open = this.shownGoods.filter((goods) => goods.GetIsUnlock());
    this.goods.SetData(open.map(ToOffer));
    this.goods.RefreshVirtualList();
  }
}
