import { CLanguage, Language } from "../../base";
import { format } from "../../shared/text";
import { AddNotify_C } from "../../ui";
import { CheckOneConsume } from "../common/MoneyHelp";
import { GSdk } from "../platform/GSdk";
import type { Offer } from "../shop/OfferItem";
import type { Price } from "../shop/price";
import type { CarnivalGiftData } from "./CarnivalGiftData";
import { CarnivalModel } from "./CarnivalModel";

/** A basket as its row shows it. */
export function toOffer(gift: CarnivalGiftData): Offer {
  const { name, freeAwards, buyCount, price: oldPrice } = gift.GetCons;
  return {
    name,
    awards: freeAwards,
    oldPrice,
    price: priceOf(gift),
    isSoldOut: gift.GetIsBuyOver,
    limit: gift.GetIsBuyOver ? "" : format(CLanguage.GetText("c113"), buyCount - gift.buyTimes),
    buy: () => buy(gift),
  };
}

function priceOf({ GetCons: { comsume, chargeId } }: CarnivalGiftData): Price {
  return comsume ? { cost: comsume } : { rechargeId: chargeId ?? 0 };
}

/** Without a question: the price stands on the button. */
function buy({ id, GetCons: { comsume, chargeId } }: CarnivalGiftData): void {
  if (chargeId) GSdk.GSDKPay(chargeId);
  else if (!comsume || CheckOneConsume(comsume)) CarnivalModel.Ins.CJiaNianHuaBuy(id);
  else AddNotify_C(Language.GetStr("l191"));
}
