/*
 * Lays out a list page whose entries are built from the offer row registered beside it.
 */
import { inPackage } from "#layout";
import { OfferRow } from "../../ui/layout";
import { ListPage } from "../activity/pieces";

export default inPackage("OnlyDiscount", {
  OnlyDiscountView: <ListPage item="OnlyDiscountItem" />,
  OnlyDiscountItem: <OfferRow />,
});
