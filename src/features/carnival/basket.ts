import { CLanguage, Language } from "../../base";
import { format } from "../../shared/text";
import { AddNotify_C } from "../../ui";
import { CheckOneConsume, ShowBuyBox } from "../common/MoneyHelp";
import { GSdk } from "../platform/GSdk";
import { BuyType } from "../shop/BuyData";
import type { Offer } from "../shop/OfferItem";
import type { Price } from "../shop/price";
import type { CarnivalGiftData } from "./CarnivalGiftData";
import { CarnivalModel } from "./CarnivalModel";

/** A basket as its row shows it. */
export function toOffer(gift: CarnivalGiftData): Offer {
  const { name, freeAwards, buyCount, price: oldPrice } = gift.GetCons;
  return {
    ...{ name, awards: freeAwards, oldPrice, price: priceOf(gift), isSoldOut: gift.GetIsBuyOver },
    limit: gift.GetIsBuyOver ? "" : format(CLanguage.GetText("c113"), buyCount - gift.buyTimes),
    buy: () => buy(gift),
  };
}

function priceOf({ GetCons: { comsume, chargeId } }: CarnivalGiftData): Price {
  return comsume ? { cost: comsume } : { rechargeId: chargeId ?? 0 };
}

/** What costs nothing comes without a question. */
function buy({ id, GetCons: { name, comsume, chargeId } }: CarnivalGiftData): void {
  const order = () => CarnivalModel.Ins.CJiaNianHuaBuy(id);
  if (chargeId) GSdk.GSDKPay(chargeId);
  else if (!comsume) order();
  else if (CheckOneConsume(comsume))
    ShowBuyBox(BuyType.MinBuy, Language.GetStr("l21"), null, comsume, order, name);
  else AddNotify_C(Language.GetStr("l191"));
}
