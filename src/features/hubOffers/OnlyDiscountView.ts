/*
 * Shows the goods of an event as offers, the ones still to be had first. GetDatas hands SetSort a
 * fresh array on each call, ToRow turns the goods into offers, and Exchange asks the server for
 * one by its id.
 */
import { CLanguage, GameEvent } from "../../base";
import type { PackRow } from "../../shared/tables/hubEvents";
import { format } from "../../shared/text";
import type { Offer } from "../shop/OfferItem";
import type { OnlyDiscountData } from "./OnlyDiscountData";
import { OnlyDiscountModel } from "./OnlyDiscountModel";
import { PacksView } from "./PacksView";

/** The goods of the week. */
export class OnlyDiscountView extends PacksView<OnlyDiscountData> {
  protected readonly news = GameEvent.Event_OnlyDiscount_List;

  protected GetDatas(): readonly OnlyDiscountData[] {
    const goods: OnlyDiscountData[] = [];
    OnlyDiscountModel.Ins.SetSort(goods, this.actId);
    return goods;
  }

  protected ToRow({ GetCons, GetIsBuyOver, buyTimes }: OnlyDiscountData): Offer {
    // A BuyCount of 3 with 1 had leaves 2.
    const limit = format(CLanguage.GetText("c113"), GetCons.BuyCount - buyTimes);
    return this.ToOffer(GetCons, GetIsBuyOver, limit);
  }

  protected override Exchange({ id }: PackRow): void {
    OnlyDiscountModel.Ins.S_operActSpecialBuy(this.actId, id);
  }
}
