/*
 * Turns pack rows into offers for the list entries and decides on a press how a pack is paid for.
 * A subclass gives `ToOffer` its rows; the offer's `buy` checks that the event still runs and then
 * calls `Buy`. From there money and ad prices go to `Pay`, while a price in goods has to pass
 * `CheckConsume` before `Exchange` is called.
 */
import { Language } from "../../base";
import type { PackRow } from "../../shared/tables/hubEvents";
import { AddNotify_C } from "../../ui";
import { ActivityListPage } from "../activity/ActivityListPage";
import { CheckConsume } from "../common/MoneyHelp";
import { type Offer, OfferItem } from "../shop/OfferItem";
import { Pay, type Price } from "../shop/price";

/** The packs of an event. */
export abstract class PacksView<Pack> extends ActivityListPage<Pack, Offer> {
  protected readonly itemClass = OfferItem;

  /** `limit` tells how often it can be had. */
  protected ToOffer(pack: PackRow, isSoldOut: boolean, limit: string): Offer {
    const { name, oldPrice, freeAwards: awards } = pack;
    // The event is checked at the press, not when the offer is made, because it can end while the
    // page is open.
    const buy = () => {
      if (this.CheckOnGoing()) this.Buy(pack);
    };
    return { name, oldPrice, awards, price: priceOf(pack), isSoldOut, limit, buy };
  }

  protected Buy(pack: PackRow): void {
    const price = priceOf(pack);
    if (!("cost" in price)) Pay(price);
    else if (CheckConsume(price.cost)) this.Exchange(pack);
    else AddNotify_C(Language.GetStr("l191"));
  }

  /** Asks the server for what the player's own goods pay. */
  protected Exchange(_pack: PackRow): void {}
}

/**
 * The order ranks the means of payment: a row with both `chargeId` and `adConsume` sells for
 * money. `Comsume` is asserted, so a row without the other two has to carry it.
 */
function priceOf({ chargeId, adConsume, Comsume }: PackRow): Price {
  if (chargeId) return { rechargeId: chargeId };
  return adConsume ? { ad: adConsume } : { cost: Comsume! };
}
