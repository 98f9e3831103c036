import { Language } from "../../base";
import type { UiComponent } from "../../engine";
import { DiamondsOfYuan } from "../../shared/money";
import { PassKind } from "../../shared/tables/gatePass";
import { format } from "../../shared/text";
import { AddNotify_C } from "../../ui";
import { ActivityModel } from "../activity/ActivityModel";
import { GetPriceValue } from "../common/MoneyHelp";
import { GSdk } from "../platform/GSdk";
import { ShowPrice } from "../shop/price";
import type { GatePassActivityData } from "./GatePassActivityData";

/** Recharge id under which a kind of pass is sold now; nothing for what the player has. */
export function passPrice(pass: GatePassActivityData, kind: PassKind): number | undefined {
  const { chargeId, goldChargeId, priceGap } = pass.passCheckCon;
  if (pass.GetBuyState(PassKind.Gold)) return undefined;
  if (pass.GetBuyState(PassKind.Ordinary)) return kind === PassKind.Gold ? priceGap : undefined;
  return kind === PassKind.Gold ? goldChargeId : chargeId;
}

/** Puts the price on the button, or that the player has the pass. */
export function ShowPassPrice(button: UiComponent, pass: GatePassActivityData, kind: PassKind): void {
  const price = passPrice(pass, kind);
  ShowPrice(button, { rechargeId: price ?? pass.passCheckCon.chargeId }, price === undefined);
}

/** What a kind of pass brings at once: its price in diamonds, whether it is the whole one or only what is missing. */
export function aboutPass(pass: GatePassActivityData, kind: PassKind): string {
  const { chargeId, goldChargeId, goldGotoLevel } = pass.passCheckCon;
  const isGold = kind === PassKind.Gold;
  const price = GetPriceValue(passPrice(pass, kind) ?? (isGold ? goldChargeId : chargeId));
  return format(Language.GetStr(isGold ? "l63" : "l62"), DiamondsOfYuan * price, goldGotoLevel);
}

/** The server grants it, and tells the new state. */
export function buyPass(pass: GatePassActivityData, kind: PassKind): void {
  const price = passPrice(pass, kind);
  if (!ActivityModel.Ins.GetCOpenActiveData(pass.actId)) AddNotify_C(Language.GetStr("l58"));
  else if (price) GSdk.GSDKPay(price);
}
