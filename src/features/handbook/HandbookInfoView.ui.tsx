/*
 * Lays out the handbook window for one hero, and the stage card that its bottom row repeats. From
 * top to bottom come the hero's card, his text, properties, skills and stages, placed by a few
 * shared constants. The element names are what the view code looks up as children, so a rename
 * here has to be made there too.
 */
import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Body, Heading, Holder, Note, PopUp, RedDot } from "../../ui/layout";
import { HeroCardBody, large } from "../hero/roster/card";
import { skill } from "../hero/skills/skillIcon";

const size = { width: 700, height: 1090 };
const edge = 36;
/**
 * 700 - 2 * 36 = 628, the width that the panels and most rows are measured from.
 */
const inner = size.width - 2 * edge;
/**
 * Six cards with five gaps of 5 take 6 * 98 + 25 = 613 of the 628 units in their row, which does
 * not scroll; a seventh would not fit.
 */
const stage = { width: 98, height: 182 };
/**
 * Top of the skill icons. Their panel starts 42 higher, at 598, just below the property list,
 * which ends at 520 + 70 = 590.
 */
const skillsTop = 640;
/**
 * The panel behind the stages starts at 832 - 46 = 786 and is 182 + 64 = 246 high, so it ends at
 * 1032, inside the window's 1090.
 */
const stagesTop = 832;

const Caption = ({ text, y }: { text: string; y: number }) => (
  <Note text={text} color={textColors.body} size={22} x={edge + 20} y={y} width={500} height={34} />
);

/**
 * `CardList` names `StageCard` as its item. Inside that card the order matters: `effDown` comes
 * before the icon and lies behind it, `effUp` comes after and lies in front.
 */
export default inPackage("Handbook", {
  HandbookInfoView: (
    <PopUp {...size}>
      <HeroCardBody name="HeroCardNode" stand={large} x={edge} y={66} />
      <Body
        name="SkillDes"
        size={22}
        x={edge + 6}
        y={450}
        width={inner - 12}
        height={60}
        align="center"
        autoSize="shrink"
      />
      <list
        name="PropertyList"
        item="Property/PropertyItem"
        x={edge}
        y={520}
        width={inner}
        height={70}
        flow="flowRow"
        perLine={2}
        columnGap={12}
        lineGap={8}
        scroll="none"
      />
      <image src="well" x={edge} y={skillsTop - 42} width={inner} height={166} />
      <Caption text="长大以后的本领" y={skillsTop - 38} />
      <list
        name="BuffList"
        item="MainHero/SkillItem"
        x={edge + 30}
        y={skillsTop}
        width={inner - 60}
        height={skill + 6}
        flow="row"
        columnGap={26}
      />
      <image src="well" x={edge} y={stagesTop - 46} width={inner} height={stage.height + 64} />
      <Caption text="在战斗里合成新的样子，第一次有奖" y={stagesTop - 40} />
      <list
        name="CardList"
        item="StageCard"
        x={edge}
        y={stagesTop}
        width={inner}
        height={stage.height + 10}
        flow="row"
        columnGap={5}
        align="center"
        scroll="none"
      />
    </PopUp>
  ),

  StageCard: (
    <component {...stage} touchThrough>
      <button name="CardBtn" {...stage}>
        <image src="card" {...stage} />
        <Holder name="effDown" x={stage.width / 2} y={60} />
        <loader name="HeroIcon" x={1} y={10} width={96} height={96} touchable={false} />
        <loader name="HeroIconMask" x={1} y={10} width={96} height={96} color="#5b4668" touchable={false} />
        <image name="LockImage" src="lock" x={31} y={38} width={36} height={43} touchable={false} />
        <Heading name="RankTxt" size={22} x={4} y={122} width={stage.width - 8} height={40} align="center" />
        <component name="ItemNode" y={108} width={stage.width} height={64} touchable={false}>
          <component name="ItemIcon" x={8} y={6} width={44} height={44} touchThrough>
            <Holder name="Glow" x={22} y={22} scaleX={0.42} scaleY={0.42} />
            <loader name="Icon" width={44} height={44} />
          </component>
          <Heading name="ItemNum" size={22} x={50} y={8} width={46} height={40} />
        </component>
        <Holder name="effUp" x={stage.width / 2} y={60} />
        <RedDot name="RedNode" x={stage.width - 28} y={-8} />
      </button>
    </component>
  ),
});
