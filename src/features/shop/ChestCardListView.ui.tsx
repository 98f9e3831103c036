import { inPackage } from "#layout";
import { Button, Empty, ListPanel, Note, PopUp } from "../../ui/layout";

const width = 620;
const edge = 40;
const inner = width - 2 * edge;

export default inPackage("ChestCardList", {
  ChestCardListView: (
    <PopUp width={width} height={720}>
      <Note
        name="HintTxt"
        text="碎片会是其中一位的"
        size={24}
        x={edge}
        y={70}
        width={inner}
        height={40}
        align="center"
      />
      <ListPanel
        name="AwardList"
        item="Comm/ItemIcon"
        x={edge - 6}
        y={118}
        width={inner + 12}
        height={446}
        flow="flowRow"
        perLine={4}
        columnGap={12}
        lineGap={14}
      />
      <Empty
        picture="item_icon_juanzhou"
        text="一位都还没见过"
        hint="打开宝箱，就认识啦"
        x={(width - 500) / 2}
        y={230}
        touchable={false}
      />
      <Button name="OkBtn" kind="yes" label="确 认" x={(width - 230) / 2} y={578} />
    </PopUp>
  ),
});
