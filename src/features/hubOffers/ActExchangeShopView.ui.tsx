/*
 * Lays out the exchange page and its row, with the gift at the left, the cost in the middle and
 * the button at the right; ActExchangeShopItem finds the parts by their names, so the names have
 * to match.
 */
import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { AwardList, Button, Heading, Note, page, RowCard } from "../../ui/layout";
import { ListPage } from "../activity/pieces";

/**
 * Shared by the parts at the right: 193 less 175 leaves 18 to the edge of the row.
 */
const button = { x: page.row - 193, width: 175 };

export default inPackage("ActExchangeShopView", {
  ActExchangeShopView: <ListPage item="ActExchangeShopItem" />,
  ActExchangeShopItem: (
    <RowCard width={page.row} height={178}>
      <AwardList x={34} y={18} width={130} />
      <Note
        name="Name"
        size={22}
        color={textColors.body}
        x={8}
        y={129}
        width={160}
        height={34}
        align="center"
      />
      <image src="btn_arrow" x={172} y={46} width={52} height={52} />
      <list
        name="CostList"
        item="Comm/CostItem"
        x={244}
        y={18}
        width={260}
        height={160}
        scaleX={0.9}
        scaleY={0.9}
        flow="row"
        columnGap={14}
        scroll="none"
      />
      <Note name="CountTxt" size={22} {...button} y={26} height={34} align="center" />
      <Button name="GetBtn" kind="rowYes" label="兑换" x={button.x} y={74} />
      <Heading name="StateTxt" text="换完了" {...button} y={74} height={71} align="center" />
    </RowCard>
  ),
});
