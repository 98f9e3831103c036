import { inPackage } from "#layout";
import { Bar, Body, Heading, ItemIcon, itemSize, Note, PopUp, Well } from "../../ui/layout";

const width = 640;
const cell = { width: 172, height: 168 };

export default inPackage("BlessingWish", {
  BlessingWishView: (
    <PopUp title="许个愿" width={width} height={804}>
      <ItemIcon name="SelectingItem" x={(width - itemSize) / 2} y={72} />
      <Body name="DesTxt" x={40} y={204} width={width - 80} align="center" />
      <Bar name="Progress" color="grape" width={440} x={(width - 440) / 2} y={250} />
      <Heading name="ProgressTxt" size={24} y={284} width={width} height={34} align="center" />
      <Note text="选好了，点击空白处" x={0} y={716} width={width} height={34} align="center" />
      <Well x={36} y={330} width={width - 72} height={2 * cell.height + 44}>
        {null}
      </Well>
      <list
        name="List"
        item="BlessingWishItem"
        x={50}
        y={352}
        width={width - 100}
        height={2 * cell.height}
        flow="flowRow"
        perLine={3}
        columnGap={12}
        scroll="none"
      />
    </PopUp>
  ),
  BlessingWishItem: (
    <component {...cell}>
      <ItemIcon name="ItemIcon" x={(cell.width - itemSize) / 2} />
      <Heading name="NameTxt" size={23} y={124} width={cell.width} height={34} align="center" />
    </component>
  ),
});
