/*
 * Shows the packs of the day as offers and a bar that sells all paid ones at once. The rows go
 * through ToOffer of the base class, while ShowActivity here fills the bar with price and
 * discount. BuyAll asks the data again at the click, since a pack may have been bought after the
 * bar was drawn.
 */
import { CLanguage, GameEvent } from "../../base";
import { UiComponent, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { format } from "../../shared/text";
import { AddNotify_C, CommonBtn } from "../../ui";
import { GetPriceTxt } from "../common/MoneyHelp";
import { GSdk } from "../platform/GSdk";
import type { Offer } from "../shop/OfferItem";
import type { DailyDealActData, DailyDealItemData } from "./DailyDealActData";
import { DailyDealModel } from "./DailyDealModel";
import { PacksView } from "./PacksView";

/** Packs for today, and below them all paid ones together. */
export class DailyDealView extends PacksView<DailyDealItemData> {
  protected readonly news = GameEvent.Event_DailyDealUpdate;
  private bundle!: UiComponent;

  override InitCell(): void {
    // ShowActivity draws on the bundle, so it is looked up before the base set-up runs.
    this.bundle = this._node!.child("BundleNode", UiComponent);
    this.bundle.child("BuyBtn", UiObject).onClick(this, this.BuyAll);
    super.InitCell();
  }

  private get deals(): DailyDealActData | undefined {
    return DailyDealModel.Ins.GetActData(this.actId);
  }

  protected override ShowActivity(): void {
    super.ShowActivity();
    const { deals } = this;
    const chargeId = deals?.GetChangeId();
    this.bundle.visible = chargeId !== undefined;
    if (!deals || !chargeId) return;
    const button = this.bundle.child("BuyBtn", UiComponent);
    CommonBtn.SetBtn(button, "", GetPriceTxt(chargeId));
    CommonBtn.SetBtnState(button, deals.GetBtnState() === AwardState.Open, true);
    // If the packs cost 50 apart and 30 together, the text gets 6.
    this.bundle.child("DiscountTxt", UiObject).text = format(CLanguage.GetText("c218"), deals.GetDiscount());
  }

  /** What can still be had stands above. */
  protected GetDatas(): readonly DailyDealItemData[] {
    // Sorts a copy, because the model finds packs by their place in the table.
    return (this.deals?.itemDatas ?? []).toSorted((a, b) => a.GetState() - b.GetState());
  }

  protected ToRow(deal: DailyDealItemData): Offer {
    const { con, buyCount } = deal;
    const limit = format(CLanguage.GetText("c217"), con.BuyCount, buyCount, con.BuyCount);
    return this.ToOffer(con, deal.GetState() === AwardState.Claimed, limit);
  }

  private BuyAll(): void {
    const { deals } = this;
    // With two paid packs limited to 1, both bought means silence, one bought the notice, and none
    // the payment.
    if (!deals || !this.CheckOnGoing() || deals.GetIsAllBuy()) return;
    if (deals.GetBtnState() === AwardState.Claimed) AddNotify_C(CLanguage.GetText("c219"));
    else GSdk.GSDKPay(deals.GetChangeId()!);
  }
}
