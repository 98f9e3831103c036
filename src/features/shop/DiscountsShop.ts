import { CfgHelp } from "../../base";
import { UiComponent, UiObject } from "../../engine";
import { isAd, refreshPrice, ShopType } from "../../shared/shop";
import { PrivilegeType } from "../../shared/tables/privileges";
import { CommonBtn, UIMgr } from "../../ui";
import { NextStep } from "../../ui/NextStep";
import { Section } from "../common/Section";
import { IsShieldAd, IsShieldAdAndRecharge } from "../common/unlocks";
import { PrivilegeModel } from "../vip/PrivilegeModel";
import type { Offer } from "./OfferItem";
import { Pay, type Price, ShowPrice } from "./price";
import { RenewalTime } from "./RenewalTime";
import { ShopModel } from "./ShopModel";

const help = 2;

/** The deals of the day, which the player may have changed: first for an ad, then for rising prices. */
export class DiscountsShop extends Section<Offer> {
  /** Each change costs more than the one before. */
  private readonly step = new NextStep();

  override OnInitUI(): void {
    this.MakeCell(RenewalTime, this._cellRoot.child("TimeNode", UiComponent), this._viewRoot).Show();
    this._cellRoot
      .child("HelpBtn", UiObject)
      .onClick(this, () => UIMgr.Instance.OpenWin("HelpTipView", help));
  }

  override Show(deals: readonly Offer[]): void {
    super.Show(deals);
    const price = this.refreshPrice;
    const button = this._cellRoot.child("RefreshBtn", UiComponent);
    button.visible = price !== undefined;
    this._cellRoot.child("NoRefTips", UiObject).visible = price === undefined;
    if (!price) return;
    this.step.Show(`${this.changes}`);
    ShowPrice(button, price);
    if ("ad" in price) CommonBtn.SetBtnTxt(button, "刷 新");
    button.onClick(this, () => {
      if (this.step.Accepts()) Pay(price, () => ShopModel.Ins.CRefresh(ShopType.DiscountsShop));
    });
  }

  /** How often the goods have been changed today. */
  private get changes(): number {
    return ShopModel.Ins.GetShop(ShopType.DiscountsShop)?.refNum ?? 0;
  }

  /** Nothing when there is no further change today. */
  private get refreshPrice(): Price | undefined {
    const hasAds = !IsShieldAdAndRecharge(1) && !IsShieldAd();
    const extra = PrivilegeModel.Ins.GetActivatedPgWithType(PrivilegeType.BlackShopRefTimes);
    const price = refreshPrice(CfgHelp.GetShopGoodsGlobalConfig()!, this.changes, hasAds, extra);
    return price && (isAd(price) ? { ad: price } : { cost: price });
  }
}
