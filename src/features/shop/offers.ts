import { Language } from "../../base";
import { format } from "../../shared/text";
import type { GoodsData } from "./GoodsData";
import type { Offer } from "./OfferItem";
import { Pay, type Price } from "./price";
import { ShopModel } from "./ShopModel";

export function PriceOf(goods: GoodsData): Price {
  const { rechargeId } = goods.goodConfig;
  if (rechargeId) return { rechargeId };
  const cost = goods.price!;
  return goods.isForAd ? { ad: cost } : { cost };
}

/** Goods of a shop as its cells show them. */
export function ToOffer(goods: GoodsData): Offer {
  const { type, goodsName, goods: awards, discount } = goods.goodConfig;
  const price = PriceOf(goods);
  const isCounted = goods.GetDailyQuota() + goods.GetQuota() > 1;
  return {
    name: goodsName,
    awards: awards.slice(0, 1),
    price,
    isSoldOut: goods.isSoldOut,
    limit: isCounted ? format(Language.GetStr("l19"), goods.GetRemNum()) : "",
    discount,
    buy: () => {
      if (!goods.isSoldOut) Pay(price, () => ShopModel.Ins.CBuy(type, goods.id, goods.goodConfig));
    },
  };
}
