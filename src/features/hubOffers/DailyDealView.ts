import { CLanguage, GameEvent } from "../../base";
import { UiComponent, UiObject } from "../../engine";
import type { DailyDealRow } from "../../shared/tables/hubEvents";
import { format } from "../../shared/text";
import { AddNotify_C, CommonBtn } from "../../ui";
import type { ActivityRow } from "../activity/ActivityRowsModel";
import { GetPriceTxt } from "../common/MoneyHelp";
import { GSdk } from "../platform/GSdk";
import { DailyDealModel } from "./DailyDealModel";
import { isSoldOut } from "./PacksModel";
import { PacksView } from "./PacksView";

/** Packs for today, and below them all paid ones together. */
export class DailyDealView extends PacksView<DailyDealRow> {
  protected readonly model = DailyDealModel.Ins;
  protected readonly news = GameEvent.Event_DailyDealUpdate;
  private bundle!: UiComponent;

  override InitCell(): void {
    this.bundle = this._node!.child("BundleNode", UiComponent);
    this.bundle.child("BuyBtn", UiObject).onClick(this, this.BuyAll);
    super.InitCell();
  }

  protected override ShowActivity(): void {
    super.ShowActivity();
    const bundle = this.model.GetBundle(this.actId);
    this.bundle.visible = bundle !== undefined;
    if (!bundle) return;
    const button = this.bundle.child("BuyBtn", UiComponent);
    CommonBtn.SetBtn(button, "", GetPriceTxt(bundle.chargeId));
    CommonBtn.SetBtnState(button, bundle.isOpen, true);
    this.bundle.child("DiscountTxt", UiObject).text = format(CLanguage.GetText("c218"), bundle.discount);
  }

  protected Limit({ con, value }: ActivityRow<DailyDealRow>): string {
    return format(CLanguage.GetText("c217"), con.BuyCount, value, con.BuyCount);
  }

  private BuyAll(): void {
    const bundle = this.model.GetBundle(this.actId);
    if (!bundle || !this.CheckOnGoing()) return;
    if (bundle.isOpen) GSdk.GSDKPay(bundle.chargeId);
    else if (!this.model.GetActData(this.actId).every(isSoldOut)) AddNotify_C(CLanguage.GetText("c219"));
  }
}
