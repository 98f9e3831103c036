import { inPackage } from "#layout";
import {
  BalanceBar,
  Button,
  Footer,
  GoodsCell,
  Heading,
  Note,
  Page,
  PageTitle,
  rowsAboveFooter,
  TimeChip,
} from "../../ui/layout";

export default inPackage("SystemShop", {
  SystemShopView: (
    <Page color="honey" picture="banner_coins">
      <BalanceBar count={1} />
      <PageTitle />
      <TimeChip x={28} y={176} />
      <list
        name="GoodsList"
        item="GoodsCell"
        {...rowsAboveFooter}
        flow="flowRow"
        perLine={3}
        columnGap={16}
        lineGap={14}
      />
      <Footer name="AdNode">
        <component name="CommAwardTips" x={22} y={12} width={200} height={96} touchable={false}>
          <loader name="btnIcon" width={96} height={96} />
          <Heading name="btnTxt" size={36} x={108} y={20} width={92} height={56} />
        </component>
        <Note text="每天送你一点零花钱" size={24} x={232} y={36} width={240} height={44} />
        <Button name="AdBtn" kind="buy" x={484} y={18} />
      </Footer>
    </Page>
  ),
  GoodsCell: <GoodsCell />,
});
