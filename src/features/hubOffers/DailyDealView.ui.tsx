/*
 * Lays out the daily packs as a list, with a footer for buying all paid ones together;
 * DailyDealView looks up BundleNode and, inside it, DiscountTxt and BuyBtn by name, so a part
 * renamed here has to be renamed there too.
 */
import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Button, Footer, Heading, Note, OfferRow, rowsAboveFooter } from "../../ui/layout";
import { ListPage } from "../activity/pieces";

export default inPackage("DailyDeal", {
  DailyDealView: (
    <ListPage item="DailyDealItem" rows={rowsAboveFooter}>
      <Footer name="BundleNode">
        <image src="home_icon_16" x={20} y={12} width={92} height={92} />
        <Heading text="一次全带走" size={34} x={128} y={16} width={200} height={48} />
        <Note text="上面的礼包各来一份" color={textColors.body} x={128} y={66} width={220} height={34} />
        <Heading
          name="DiscountTxt"
          size={44}
          color={textColors.bad}
          x={350}
          y={24}
          width={120}
          height={70}
          align="center"
        />
        <Button name="BuyBtn" kind="buy" x={484} y={18} />
      </Footer>
    </ListPage>
  ),
  DailyDealItem: <OfferRow />,
});
