import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Bright, Button, Card, Heading, ItemIcon, ListPanel, Note, PopUp, Well } from "../../ui/layout";

const width = 660;
const edge = 30;
const panel = width - 2 * edge;
const row = panel - 20;
const listHeight = 660;

export default inPackage("GiftSel", {
  GiftSelView: (
    <PopUp width={width} height={listHeight + 272}>
      <ListPanel name="GiftItemList" item="GiftItemItem" x={edge} y={72} width={panel} height={listHeight} />
      <image src="well_dark" x={(width - 300) / 2} y={listHeight + 82} width={300} height={44} />
      <Bright name="NumTxt" size={24} x={edge} y={listHeight + 82} width={panel} height={44} align="center" />
      <Button name="UseBtn" kind="yes" x={(width - 230) / 2} y={listHeight + 134} />
    </PopUp>
  ),

  GiftItemItem: (
    <Card width={row} height={144}>
      <ItemIcon name="Item" x={12} y={12} />
      <Heading name="NameTxt" size={28} x={146} y={26} width={178} height={44} />
      <Note name="CountTxt" size={24} color={textColors.body} x={146} y={76} width={178} height={36} />
      <Button name="SubBtn" kind="smallNo" label="－" x={row - 248} y={40} width={72} />
      <Well x={row - 172} y={42} width={84} height={58} />
      <Heading name="UseCount" size={30} x={row - 172} y={42} width={84} height={58} align="center" />
      <Button name="AddBtn" kind="smallNo" label="＋" x={row - 84} y={40} width={72} />
    </Card>
  ),
});
