import { inPackage } from "#layout";
import { Body, Button, Heading, itemSize, Mask, Middle, Note, PopUp, Well } from "../../../ui/layout";

const width = 620;
const inner = width - 80;

interface Place {
  name: string;
  y: number;
  height: number;
  item?: string;
}

const Items = ({ name, y, height, item = "MainHero/ItemIcon" }: Place) => (
  <list
    name={name}
    item={item}
    x={56}
    y={y}
    width={inner - 32}
    height={height}
    flow="flowRow"
    perLine={4}
    columnGap={8}
    lineGap={12}
    align="center"
    vAlign="middle"
  />
);

/** What heroes turn back into, and what skills say. */
export default inPackage("MainHero", {
  ReMakeView: (
    <PopUp width={width} height={676}>
      <Body name="DesTxt" size={26} x={40} y={80} width={inner} height={84} align="center" vAlign="middle" />
      <Well x={40} y={172} width={inner} height={2 * itemSize + 52} />
      <Items name="consumeList" y={188} height={2 * itemSize + 20} />
      <Note
        name="freeNode"
        text="这次免费"
        size={26}
        x={40}
        y={478}
        width={inner}
        height={40}
        align="center"
      />
      <component name="eranNode" x={width / 2 - 80} y={474} width={160} height={48} touchable={false}>
        <loader name="btnIcon" x={10} width={48} height={48} />
        <Heading name="btnNumTxt" size={30} x={68} width={90} height={48} />
      </component>
      <Button name="OkBtn" kind="yes" x={(width - 230) / 2} y={526} />
    </PopUp>
  ),

  HeroDemotionView: (
    <PopUp width={width} height={760}>
      <Note text="多出来的碎片" size={24} x={40} y={70} width={inner} height={40} align="center" />
      <Well x={40} y={114} width={inner} height={2 * itemSize + 52} />
      <Items name="FragList" item="EquipDemotion/Goods" y={130} height={2 * itemSize + 20} />
      <Note text="换成" size={24} x={40} y={418} width={inner} height={40} align="center" />
      <Items name="List" item="EquipDemotion/Goods" y={464} height={itemSize} />
      <Button name="Btn" kind="yes" x={(width - 230) / 2} y={630} />
    </PopUp>
  ),

  HeroSkillInfoView: (
    <component width={750} height={1334}>
      <Mask />
      <Middle width={width} height={260} anchor>
        <image name="Bg" src="frame_window" left={0} right={0} top={0} bottom={0} />
        <component name="SkillItem" src="MainHero/SkillItem" x={44} y={46} />
        <Heading name="NameTxt" size={34} x={170} y={46} width={400} height={104} />
        <image name="SubBg" src="card" left={40} right={40} top={166} bottom={48} />
        <list
          name="List"
          item="CommItemTips/TextLine"
          x={56}
          y={180}
          width={inner - 32}
          height={20}
          scroll="none"
        />
      </Middle>
    </component>
  ),
});
