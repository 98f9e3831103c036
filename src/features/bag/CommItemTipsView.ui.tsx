import { inPackage } from "#layout";
import { Body, Button, CloseButton, Heading, ItemIcon, itemSize, Mask, PopUp, Well } from "../../ui/layout";

const width = 580;
const edge = 40;
const inner = width - 2 * edge;

const use = { width: 560, height: 560 };

export default inPackage("CommItemTips", {
  CommItemTipsView: (
    <component width={750} height={1334}>
      <Mask />
      <component name="AnimNode" width={width} height={420} pivotX={0.5} pivotY={0.5} centerX={0} centerY={0}>
        <image src="frame_window" left={0} right={0} top={0} bottom={0} />
        <image src="glory" x={width / 2 - 150} y={-94} width={300} height={300} touchable={false} />
        <ItemIcon
          name="ItemIcon"
          x={(width - itemSize) / 2}
          y={-4}
          scaleX={1.25}
          scaleY={1.25}
          touchable={false}
        />
        <CloseButton name="Close" x={width - 62} y={-16} />
        <Heading name="Name" size={36} x={edge} y={146} width={inner} height={52} align="center" />
        <Body name="Des" size={26} x={edge} y={206} width={inner} />
        <loader name="ListBg" url="ui://Comm/well" x={edge - 8} width={inner + 16} fit="free" />
        <list
          name="List"
          item="Comm/ItemIcon"
          x={edge}
          width={inner}
          flow="flowRow"
          perLine={4}
          columnGap={6}
          lineGap={8}
        />
        <Button name="UseBtn" kind="no" x={(width - 230) / 2} bottom={46} />
        <Button name="GmBtn" kind="yes" x={(width - 230) / 2} bottom={46} />
      </component>
    </component>
  ),

  ComMatUseView: (
    <PopUp {...use}>
      <Well x={edge} y={76} width={use.width - 2 * edge} height={180} />
      <ItemIcon name="ItemIcon" x={edge + 28} y={106} />
      <Heading name="Name" size={32} x={edge + 172} y={110} width={280} height={52} />
      <Body name="Count" size={26} x={edge + 172} y={172} width={280} />
      <Button name="SubBtn" kind="smallNo" label="－" x={edge} y={296} width={80} />
      <Well x={edge + 90} y={292} width={130} height={68} />
      <Heading name="UseCount" size={36} x={edge + 90} y={292} width={130} height={68} align="center" />
      <Button name="AddBtn" kind="smallNo" label="＋" x={edge + 230} y={296} width={80} />
      <Button name="MaxBtn" kind="smallExtra" x={edge + 330} y={296} />
      <Button name="UseBtn" kind="yes" x={(use.width - 230) / 2} y={410} />
    </PopUp>
  ),
});
