import { inPackage } from "#layout";
import { OfferRow } from "../../ui/layout";
import { ListPage } from "../activity/pieces";

export default inPackage("PeriodicGift", {
  PeriodicGiftView: <ListPage item="PeriodicGiftListItem" />,
  PeriodicGiftListItem: <OfferRow />,
});
