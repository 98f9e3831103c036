import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Body, Bright, Card, Empty, Heading, Holder, Note, PopUp, TabPanel, tabSize } from "../../ui/layout";
import { HeroCardBody, type Stand } from "../hero/roster/card";

const width = 700;
const edge = 30;
const panel = { x: edge, y: 70, width: width - 2 * edge, height: 960 };
const row = panel.width - 20;

const figure = 150;
const entry = 174;
const land = { width: row, height: 176 };

/** Heroes beside their player. */
const small: Stand = {
  width: 112,
  height: 162,
  figure: 104,
  feet: 112,
  foot: { x: 8, y: 122, width: 96 },
  starsY: 98,
  starGap: -5,
};

const Resistance = (
  <component width={172} height={46}>
    <loader name="PropertyImg" y={2} width={42} height={42} />
    <Note text="伤害" size={22} x={48} width={48} height={46} />
    <Heading name="PropertyTxt" size={24} x={98} width={72} height={46} />
  </component>
);

export default inPackage("ChapterIntro", {
  ChapterIntroView: (
    <PopUp width={width} height={panel.y + panel.height + 44}>
      <TabPanel name="PlayerList" item="ChapterPlayerListItem" {...panel} />
      <list
        name="IntroList"
        item="ChapterIntroItem"
        x={panel.x + 10}
        y={panel.y + tabSize[1] + 6}
        width={row}
        height={panel.height - tabSize[1] - 16}
        lineGap={14}
      />
      <Empty
        name="NonePlayerGroup"
        picture="home_chapter"
        text="这条路还没有人走完"
        hint="第一个名字，也许就是你的"
        centerX={0}
        y={430}
        visible={false}
      />
    </PopUp>
  ),

  ChapterIntroItem: (
    <component width={row} height={240} touchThrough>
      <image name="Bg" src="title_strip" x={row / 2 - 240} y={4} width={480} height={46} />
      <Heading name="NameTxt" size={28} width={row} y={4} height={46} align="center" />
      <list
        name="List"
        item="ChapterIntroListItem"
        y={60}
        width={row}
        height={entry}
        lineGap={10}
        clip={false}
      />
    </component>
  ),

  ChapterIntroListItem: (
    <component width={row} height={land.height}>
      <component name="MapGroup" {...land}>
        <loader name="MapImg" {...land} />
        <Bright name="MapNameTxt" size={34} x={24} y={12} width={300} height={52} />
        <image src="glass" x={14} y={land.height - 56} width={land.width - 28} height={42} />
        <Bright
          name="MapDesTxt"
          size={24}
          x={28}
          y={land.height - 56}
          width={land.width - 56}
          height={42}
          align="center"
        />
      </component>
      <component name="PropertyGroup" width={row} height={land.height}>
        <Card width={row} height={land.height} />
        <image name="EffectBg" src="well" x={12} y={12} width={figure} height={figure} />
        <Holder name="EffectNode" x={12 + figure / 2} y={24 + figure / 2} />
        <Body
          name="DesTxt"
          size={24}
          x={figure + 32}
          y={16}
          width={row - figure - 52}
          height={100}
          autoSize="shrink"
        />
        <list
          name="PropertyList"
          item="Resistance"
          x={figure + 30}
          y={118}
          width={row - figure - 50}
          height={46}
          flow="row"
          columnGap={16}
          scroll="none"
        />
        <Note name="PGroup" text="谁打它都一样疼" size={24} x={figure + 32} y={118} width={300} height={46} />
      </component>
    </component>
  ),

  Resistance,
  HeroCard: <HeroCardBody stand={small} />,

  ChapterPlayerListItem: (
    <Card width={row} height={226}>
      <component name="IconFrame" src="PlayerInfoView/IconFrameItem" x={8} y={52} touchable={false} />
      <Heading
        name="NameTxt"
        rich={false}
        size={26}
        color={textColors.strong}
        x={18}
        y={8}
        width={400}
        height={40}
      />
      <list
        name="HeroList"
        item="HeroCard"
        x={154}
        y={50}
        width={row - 160}
        height={small.height}
        flow="row"
        columnGap={4}
        scroll="none"
      />
    </Card>
  ),
});
