import { inPackage } from "#layout";
import { Body, Button, Heading, ItemIcon, itemSize, PopUp, TabList, tabSize, Well } from "../../ui/layout";

const width = 640;
const edge = 30;
const inner = width - 2 * edge;
const top = 70 + tabSize[1] - 4;
const goods = { y: top + 206, height: 2 * itemSize + 60 };

export default inPackage("EquipDemotion", {
  EquipDemotionView: (
    <PopUp width={width} height={goods.y + goods.height + 164}>
      <TabList name="TabList" item="Comm/Tab" x={edge + 16} y={70} width={inner - 32} />
      <Well x={edge} y={top} width={inner} height={goods.y + goods.height - top + 10} />
      <ItemIcon name="EquipIcon" x={edge + 26} y={top + 26} touchable={false} />
      <Body name="ContentTxt" size={26} x={edge + 174} y={top + 36} width={inner - 200} />
      <Heading text="退回" size={26} x={edge} y={goods.y - 46} width={inner} height={40} align="center" />
      <list
        name="GoodsList"
        item="Comm/ItemIcon"
        x={edge + 14}
        y={goods.y}
        width={inner - 28}
        height={goods.height}
        flow="flowRow"
        perLine={4}
        columnGap={20}
        lineGap={16}
        margin={[8, 0, 8, 6]}
      />
      <Heading
        name="WarnTxt"
        size={28}
        x={edge + 20}
        y={goods.y + 70}
        width={inner - 40}
        height={90}
        align="center"
      />
      <Button name="OkBtn" kind="go" x={(width - 230) / 2} y={goods.y + goods.height + 30} />
    </PopUp>
  ),
});
