import { CLanguage } from "../../base";
import { UiButton, type UiComponent, UiList, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import type { AwardRecord } from "../../shared/tables";
import { format } from "../../shared/text";
import { LoopItemBase, type LoopList } from "../../ui";
import { ShowAwards } from "../common/awardList";
import { ItemIconLoop } from "../common/ItemIconLoop";
import type { ItemIconData } from "../goods/ItemIconData";
import { type Price, ShowPrice } from "./price";

/** Goods as a row or a cell shows them: shops and events make them from their own records. */
export interface Offer {
  name: string;
  awards: readonly AwardRecord[];
  price: Price;
  isSoldOut: boolean;
  /** How often they can be had. */
  limit?: string;
  /** Tenths of the usual price. */
  discount?: number;
  /** What the contents of a paid pack would cost one by one, in yuan. */
  oldPrice?: number;
  /** The player taps the price. Sold out goods take no taps. */
  buy(): void;
}

/** Goods, over an `OfferRow` or a `GoodsCell` of the layout. */
export class OfferItem<Data extends Offer = Offer> extends LoopItemBase<Data> {
  private offer!: Offer;
  private awards!: LoopList<ItemIconData>;
  protected buyBtn!: UiButton;

  override Init(com: UiComponent): void {
    super.Init(com);
    this.awards = this.MakeList(com.child("AwardList", UiList), ItemIconLoop);
    this.buyBtn = com.child("BuyBtn", UiButton);
    this.buyBtn.onClick(this, () => this.offer.buy());
  }

  override RefreshDataInfo(index: number, offer: Data): void {
    super.RefreshDataInfo(index, offer);
    this.offer = offer;
    const { name, awards, price, isSoldOut, limit = "", discount, oldPrice } = offer;
    const part = (name: string) => this.com.child(name, UiObject);
    part("Name").text = name;
    part("CountTxt").text = limit;
    part("DoneBg").visible = isSoldOut;
    ShowAwards(this.awards, awards, isSoldOut ? AwardState.Claimed : AwardState.Open);
    ShowPrice(this.buyBtn, price, isSoldOut);
    const old = this.com.getChild("OldTxt");
    if (old) old.text = oldPrice && !isSoldOut ? format(CLanguage.GetText("c420"), oldPrice) : "";
    const off = this.com.getChild("OffNode") as UiComponent | null;
    if (!off) return;
    off.visible = discount !== undefined && !isSoldOut;
    off.child("OffTxt", UiObject).text = format(CLanguage.GetText("c218"), discount ?? "");
  }
}
