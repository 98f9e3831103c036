import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import type { ButtonProps } from "../../shared/layout/format";
import {
  Body,
  Bright,
  Button,
  Card,
  cardsWidth,
  Filter,
  Heading,
  HelpButton,
  Holder,
  ItemIcon,
  Note,
  PopUp,
  trayRows,
  Well,
} from "../../ui/layout";
import { ToyPage } from "./toyPage";

const toy = { width: 160, height: 230 };
const small = 0.9;
const setToy = { width: toy.width * small, height: toy.height * small };

const width = 640;
const edge = 36;
const inner = width - 2 * edge;
const right = { x: edge + toy.width + 22, width: inner - toy.width - 22 };
/** What it gives: two lines, each with what the next level adds. */
const line = { y: 118, height: 54 };
const next = { x: right.x + 6, y: line.y + 2 * line.height + 10, width: right.width - 12, height: 70 };
const costTop = next.y + next.height + 12;
const skillTop = costTop + 150;

/** Turns to the skill before, or to the next one. */
const Turn = (props: ButtonProps) => (
  <button width={64} height={64} {...props}>
    <image src="btn_arrow" width={64} height={64} flip={props.name === "RightBtn" ? "horizontal" : "none"} />
  </button>
);

const star = { width: inner - 24, height: 150 };

export default inPackage("Toy", {
  ToyView: (
    <ToyPage title="玩具">
      <list
        name="ToyList"
        item="ToyResource/CommonItem"
        {...trayRows}
        width={cardsWidth}
        flow="flowRow"
        perLine={4}
        columnGap={19}
        lineGap={14}
        margin={[12, 0, 20, 0]}
      />
      <Filter x={30} y={186} />
      <HelpButton x={214} y={186} />
    </ToyPage>
  ),

  ToyDetailView: (
    <PopUp width={width} height={skillTop + 530}>
      <component name="Toy" src="ToyResource/CommonItem" x={edge} y={72} touchable={false} />
      <Heading name="NameTxt" size={36} {...right} y={64} height={52} />
      <list
        name="AttrList"
        item="PropertyContentLoop"
        {...right}
        y={line.y}
        height={2 * line.height}
        scroll="none"
      />
      <image src="well_dark" {...right} y={next.y} height={next.height} touchable={false} />
      <Bright name="NextTxt" size={21} {...next} leading={2} />
      <Bright name="MaxTips" text="已经是最棒的玩具啦" size={22} {...next} />
      <ItemIcon name="CostIcon" x={right.x - 6} y={costTop + 10} />
      <Heading
        name="CostTxt"
        size={28}
        x={width - edge - 178}
        y={costTop + 12}
        width={175}
        height={40}
        align="center"
      />
      <Button name="ActBtn" kind="rowYes" x={width - edge - 178} y={costTop + 58} />
      <component
        name="SpareNode"
        x={right.x}
        y={costTop + 30}
        width={right.width}
        height={60}
        touchable={false}
      >
        <image src="fragment" y={8} />
        <Note text="多出来的碎片" size={24} color={textColors.body} x={50} width={170} height={56} />
        <Heading name="SpareTxt" size={30} x={226} width={120} height={56} />
      </component>

      <Well x={edge} y={skillTop} width={inner} height={484} />
      <loader name="SkillBg" x={edge + 66} y={skillTop + 14} width={inner - 132} height={60} fit="free" />
      <Heading
        name="SkillName"
        size={30}
        x={edge + 80}
        y={skillTop + 12}
        width={inner - 160}
        height={54}
        align="center"
      />
      <Turn name="LeftBtn" x={edge + 4} y={skillTop + 12} />
      <Turn name="RightBtn" x={width - edge - 64} y={skillTop + 12} />
      <component
        name="SkillCard"
        src="ToyResource/CommonSkillItem"
        x={edge + 20}
        y={skillTop + 92}
        touchable={false}
      />
      <button name="ShowSkillBtn" x={edge + 20} y={skillTop + 92} width={104} height={140} downEffect={0} />
      <Body
        name="SkillDesc"
        size={24}
        x={edge + 142}
        y={skillTop + 88}
        width={inner - 162}
        height={100}
        autoSize="shrink"
      />
      <Note
        name="StarTxt"
        size={22}
        color={textColors.body}
        x={edge + 142}
        y={skillTop + 194}
        width={inner - 162}
        height={36}
      />
      <list
        name="SetList"
        item="ToyCommItem"
        x={edge}
        y={skillTop + 256}
        width={inner}
        height={setToy.height}
        flow="row"
        columnGap={28}
        align="center"
        scroll="none"
      />
    </PopUp>
  ),

  PropertyContentLoop: (
    <component width={right.width} height={52}>
      <image src="card" left={0} right={0} top={0} bottom={0} />
      <Note name="NameTxt" size={24} color={textColors.body} x={16} width={210} height={48} />
      <Heading name="AddTxt" size={26} x={232} width={right.width - 244} height={48} align="right" />
    </component>
  ),

  ToyCommItem: (
    <button {...setToy} downEffect={0}>
      <component name="Toy" src="ToyResource/CommonItem" scaleX={small} scaleY={small} touchable={false} />
      <Bright name="LevelTxt" size={22} x={46} y={6} width={90} height={32} align="right" touchable={false} />
    </button>
  ),

  ToySkillDetailView: (
    <PopUp width={width} height={1080} title="玩具组合">
      <component name="SkillCard" src="ToyResource/CommonSkillItem" x={edge + 90} y={74} touchable={false} />
      <Heading name="NameTxt" size={36} x={edge + 212} y={92} width={260} height={60} />
      <Turn name="LeftBtn" x={edge + 4} y={96} />
      <Turn name="RightBtn" x={width - edge - 64} y={96} />
      <Well x={edge} y={224} width={inner} height={258} />
      <list
        name="SetList"
        item="ToyResource/CommonItem"
        x={edge}
        y={238}
        width={inner}
        height={toy.height}
        flow="row"
        columnGap={40}
        align="center"
        scroll="none"
        touchable={false}
      />
      <Holder name="IdleNode" x={width / 2} y={350} />
      <Holder name="EffectNode" x={width / 2} y={350} />
      <list
        name="StarRows"
        item="ToySkillUpContent"
        x={edge + 12}
        y={498}
        width={star.width}
        height={530}
        lineGap={8}
      />
    </PopUp>
  ),

  ToySkillUpContent: (
    <Card {...star}>
      <image src="hero_img_star0" x={14} y={14} width={56} height={56} />
      <Bright name="StarTxt" size={26} x={14} y={18} width={56} height={48} align="center" />
      <Body
        name="DescTxt"
        size={22}
        x={84}
        y={12}
        width={star.width - 104}
        height={62}
        autoSize="shrink"
        leading={4}
      />
      <Note
        name="CondTxt"
        size={21}
        color={textColors.body}
        x={22}
        y={92}
        width={star.width - 214}
        height={36}
      />
      <Button name="GetBtn" kind="rowYes" x={star.width - 185} y={72} />
      <image name="Done" src="tick" x={star.width - 130} y={76} />
    </Card>
  ),
});
