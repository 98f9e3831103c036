import { GameEvent } from "../../base";
import { UiComponent, UiList } from "../../engine";
import { ShopType } from "../../shared/shop";
import { AnimHelper, BaseView } from "../../ui";
import { Section } from "../common/Section";
import { BoxShop } from "./BoxShop";
import { DiscountsShop } from "./DiscountsShop";
import type { GoodsData } from "./GoodsData";
import { GoodsItem } from "./GoodsItem";
import { OfferItem } from "./OfferItem";
import { ToOffer } from "./offers";
import { ShopModel } from "./ShopModel";

/** Seconds. */
const fade = { first: 0.2, step: 0.25, duration: 0.25 };

/** Chests, deals of the day, diamonds and gold, one below the other. */
export class MainShopView extends BaseView {
  private page!: UiList;
  private deals!: DiscountsShop;
  private diamonds!: Section<GoodsData>;
  private gold!: Section<GoodsData>;

  override InitCell(): void {
    this.page = this._node!.child("ShopList", UiList);
    this.page.scrollItemToViewOnClick = false;
    const part = (name: string) => this.page.child(name, UiComponent);
    this.MakeCell(BoxShop, part("BoxShop"), this._viewIns);
    this.deals = this.MakeCell(DiscountsShop, part("DiscountsShop"), this.page, OfferItem);
    this.diamonds = this.MakeCell(Section<GoodsData>, part("DiamondShop"), this.page, GoodsItem);
    this.gold = this.MakeCell(Section<GoodsData>, part("GoldShop"), this.page, GoodsItem);
    this.Show();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Shop_Update, this, this.UpdateShop);
  }

  /** Each visit begins at the top, and the parts appear one after the other. */
  private Show(): void {
    for (const shop of [ShopType.DiscountsShop, ShopType.DiamondShop, ShopType.GoldShop])
      this.UpdateShop(shop);
    this.page.scrollToView(0);
    const shown = this.page.children.filter(({ visible }) => visible);
    for (const [index, part] of shown.entries()) {
      part.alpha = 0;
      AnimHelper.PlayAlphaAnim(part, 0, 1, fade.first + index * fade.step, fade.duration);
    }
  }

  private UpdateShop(shopType?: number): void {
    const goods = ShopModel.Ins.GetShop(shopType ?? 0)?.goodsList ?? [];
    const open = goods.filter((entry) => entry.GetIsUnlock());
    if (shopType === ShopType.DiscountsShop) {
      this.deals.Show(open.map(ToOffer));
    } else if (shopType === ShopType.DiamondShop) {
      // What an ad has brought today makes room.
      this.diamonds.Show(open.filter((entry) => !(entry.isForAd && entry.isSoldOut)));
    } else if (shopType === ShopType.GoldShop) {
      this.gold.Show(open);
    }
  }

  override OnEnable(): void {
    this.Show();
  }
}
