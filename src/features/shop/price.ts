import { CLanguage, Language } from "../../base";
import { type UiComponent, UiObject } from "../../engine";
import { MoneyType } from "../../shared/money";
import type { AwardRecord } from "../../shared/tables";
import type { PackRow } from "../../shared/tables/packs";
import { format } from "../../shared/text";
import { CommonBtn } from "../../ui";
import { GetItemIconUrl } from "../common/itemImages";
import { CheckConsume, GetPriceTxt, GetPriceValue, NumTOKMA } from "../common/MoneyHelp";
import { GetItemData } from "../goods/awards";
import { GSdk } from "../platform/GSdk";

/** The three ways to pay; a row of goods has one of them. */
export type Price =
  /** Real money, by recharge id; 0: nothing. */
  | { rechargeId: number }
  /** A watched ad: its `id` is the ad's. */
  | { ad: AwardRecord }
  /** Something that the player has. */
  | { cost: AwardRecord };

/** Small picture of what a price is paid with, for buttons. All ads have one. */
export function GetPriceIcon(price: AwardRecord): string {
  const id = price.type === MoneyType.AWARD_AD ? 0 : price.id;
  return GetItemIconUrl(GetItemData({ ...price, id }), true) ?? "";
}

/** Shows the price on a button. Free things have a red dot; what is sold out is grey. */
export function ShowPrice(btn: UiComponent, price: Price, isSoldOut = false): void {
  CommonBtn.SetBtnState(btn, !isSoldOut);
  CommonBtn.HideBtnIcon(btn, isSoldOut || "rechargeId" in price);
  // Bought, or gone.
  if (isSoldOut) CommonBtn.SetBtn(btn, "", CLanguage.GetText("cost" in price ? "c15" : "c213"));
  else if ("rechargeId" in price && !price.rechargeId)
    CommonBtn.SetBtn(btn, "", Language.GetStr("l130"), "", true);
  else if ("rechargeId" in price) CommonBtn.SetBtn(btn, "", GetPriceTxt(price.rechargeId));
  else if ("ad" in price) CommonBtn.SetBtn(btn, "", Language.GetStr("l130"), GetPriceIcon(price.ad), true);
  else CommonBtn.SetBtn(btn, "", NumTOKMA(price.cost.count), GetPriceIcon(price.cost));
}

/** The price of a pack, over a `PriceButton` of the layout, with what its goods would cost one by one. */
export function ShowPackPrice(btn: UiComponent, { rechargeId = 0, oldPrice }: PackRow): void {
  const price = GetPriceValue(rechargeId);
  btn.child("NumTxt", UiObject).text = format(CLanguage.GetText("c421"), price);
  btn.child("OldTxt", UiObject).text =
    oldPrice > price ? format(CLanguage.GetText("c420"), oldPrice) : "只要";
}

/**
 * The player wants it. Money and ads take the platform's road, and the goods come from the server; `buy` sends the
 * request for what is paid with goods, once there is enough of them.
 */
export function Pay(price: Price, buy?: () => void): void {
  if ("rechargeId" in price) GSdk.GSDKPay(price.rechargeId);
  else if ("ad" in price) GSdk.GSDKAd(price.ad.id);
  else if (CheckConsume(price.cost, true)) buy?.();
}
