import { inPackage } from "#layout";
import {
  BalanceBar,
  Button,
  GoodsCell,
  HelpButton,
  HubPage,
  page,
  TimeChip,
  trayRows,
} from "../../ui/layout";

const bar = trayRows.top + 4;

export default inPackage("ExchangeShop", {
  ExchangeShopView: (
    <HubPage>
      <BalanceBar count={1} x={page.edge} y={bar} />
      <TimeChip x={214} y={bar + 8} width={270} />
      <Button name="ResolveBtn" kind="smallNo" label="分 解" x={494} y={bar} />
      <HelpButton x={660} y={bar} />
      <list
        name="GoodsList"
        item="GoodsCell"
        {...trayRows}
        top={bar + 78}
        flow="flowRow"
        perLine={3}
        columnGap={16}
        lineGap={14}
        margin={[0, 0, 30, 0]}
      />
    </HubPage>
  ),
  GoodsCell: <GoodsCell />,
});
