import { CLanguage, GameEvent } from "../../base";
import { UiComponent, UiList, UiObject } from "../../engine";
import { format } from "../../shared/text";
import { AddNotify_C, CommonBtn, type LoopList } from "../../ui";
import { ActivityPage } from "../activity/ActivityPage";
import { GetPriceTxt } from "../common/MoneyHelp";
import { GSdk } from "../platform/GSdk";
import { type Offer, OfferItem } from "../shop/OfferItem";
import { Pay, type Price } from "../shop/price";
import { type DailyDeal, DailyDealModel, isSoldOut } from "./DailyDealModel";

/** Packs for today. */
export class DailyDealView extends ActivityPage {
  private deals!: LoopList<Offer>;
  private bundle!: UiComponent;

  override InitCell(): void {
    this.deals = this.MakeList(this._node!.child("DailyDealItemList", UiList), OfferItem);
    this.bundle = this._node!.child("BundleNode", UiComponent);
    this.bundle.child("BuyBtn", UiObject).onClick(this, this.BuyAll);
    super.InitCell();
    this.deals.PlayIn();
  }

  override OnEvent(): void {
    this.Follow(GameEvent.Event_DailyDealUpdate);
  }

  protected override ShowActivity(): void {
    this.deals.SetData(DailyDealModel.Ins.GetActData(this.actId).map((deal) => this.ToOffer(deal)));
    this.deals.RefreshVirtualList();
    const bundle = DailyDealModel.Ins.GetBundle(this.actId);
    this.bundle.visible = bundle !== undefined;
    if (!bundle) return;
    const button = this.bundle.child("BuyBtn", UiComponent);
    CommonBtn.SetBtn(button, "", GetPriceTxt(bundle.chargeId));
    CommonBtn.SetBtnState(button, bundle.isOpen, true);
    this.bundle.child("DiscountTxt", UiObject).text = format(CLanguage.GetText("c218"), bundle.discount);
  }

  private ToOffer(deal: DailyDeal): Offer {
    const { name, freeAwards, chargeId, adConsume, BuyCount } = deal.con;
    const price: Price = chargeId ? { rechargeId: chargeId } : { ad: adConsume! };
    return {
      name,
      awards: freeAwards,
      price,
      isSoldOut: isSoldOut(deal),
      limit: format(CLanguage.GetText("c217"), BuyCount, deal.buyCount, BuyCount),
      buy: () => {
        if (this.CheckOnGoing()) Pay(price);
      },
    };
  }

  private BuyAll(): void {
    const bundle = DailyDealModel.Ins.GetBundle(this.actId);
    if (!bundle || !this.CheckOnGoing()) return;
    if (bundle.isOpen) GSdk.GSDKPay(bundle.chargeId);
    else if (!DailyDealModel.Ins.GetActData(this.actId).every(isSoldOut))
      AddNotify_C(CLanguage.GetText("c219"));
  }
}
