import { Language } from "../../base";
import type { PackRow } from "../../shared/tables/hubEvents";
import { AddNotify_C } from "../../ui";
import { ActivityListPage } from "../activity/ActivityListPage";
import type { ActivityRow } from "../activity/ActivityRowsModel";
import { CheckConsume } from "../common/MoneyHelp";
import { type Offer, OfferItem } from "../shop/OfferItem";
import { Pay, type Price } from "../shop/price";
import { isSoldOut, type PacksModel } from "./PacksModel";

/** The packs of an event: what can still be had stands above. */
export abstract class PacksView<Row extends PackRow> extends ActivityListPage<Offer> {
  protected readonly itemClass = OfferItem;
  protected abstract readonly model: PacksModel<Row>;

  /** How often a pack can be had. */
  protected abstract Limit(pack: ActivityRow<Row>): string;

  protected override GetRows(): Offer[] {
    return this.model.GetActData(this.actId).map((pack) => this.ToOffer(pack));
  }

  protected override Rank({ isSoldOut }: Offer): number {
    return Number(isSoldOut);
  }

  private ToOffer(pack: ActivityRow<Row>): Offer {
    const { name, freeAwards, oldPrice } = pack.con;
    return {
      ...{ name, oldPrice, awards: freeAwards, price: priceOf(pack.con) },
      isSoldOut: isSoldOut(pack),
      limit: this.Limit(pack),
      buy: () => this.Buy(pack),
    };
  }

  private Buy({ con }: ActivityRow<Row>): void {
    if (!this.CheckOnGoing()) return;
    const price = priceOf(con);
    if (!("cost" in price)) Pay(price);
    else if (CheckConsume(price.cost)) this.Exchange(con);
    else AddNotify_C(Language.GetStr("l191"));
  }

  /** Asks the server for what the player's own goods pay. */
  protected Exchange(_con: Row): void {}
}

function priceOf({ chargeId, adConsume, Comsume }: PackRow): Price {
  if (chargeId) return { rechargeId: chargeId };
  return adConsume ? { ad: adConsume } : { cost: Comsume! };
}
