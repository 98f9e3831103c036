import { inPackage } from "#layout";
import { textColors } from "../../../../content/art/palette";
import type { ContainerProps } from "../../../shared/layout/format";
import type { Child } from "../../../shared/layout/jsx-runtime";
import { Bright, Button, Holder } from "../../../ui/layout";
import { cardSize, HeroCardBody, small } from "../roster/card";

const scale = 1.35;
const middle = { x: 375, pivotX: 0.5, pivotY: 0.5, anchor: true } as const;
const rowWidth = 520;

const Dark = () => (
  <component name="Mask" left={0} right={0} top={0} bottom={0}>
    <graph left={0} right={0} top={0} bottom={0} fillColor="#d92a1530" />
  </component>
);

/** A skill with what it does. */
const NewSkill = (props: ContainerProps) => (
  <component name="BuffNode" width={620} height={142} touchable={false} {...props}>
    <loader name="QualityImg" width={620} height={142} fit="free" />
    <component name="BuffIcon" src="MainHero/SkillItem" x={18} y={18} />
    <Bright name="BuffTxt" size={24} x={140} y={10} width={460} height={122} leading={6} autoSize="shrink" />
  </component>
);

const design = 1334;

/** The hero, what has grown, and what has been learned. For a moment the fight power counts up over the hero's name. */
const Hero = ({ card, children }: { card: string; children?: Child }) => (
  <component name="Node" width={750} height={design} centerY={0} touchThrough>
    {children}
    <HeroCardBody
      name={card}
      x={(750 - cardSize.width) / 2}
      y={270}
      pivotX={0.5}
      pivotY={0.5}
      scaleX={scale}
      scaleY={scale}
      touchable={false}
    >
      <Holder name="StarEff" x={cardSize.width / 2} y={small.starsY + 15} />
    </HeroCardBody>
    <Bright
      name="NameTxt"
      size={36}
      x={125}
      y={600}
      width={500}
      height={50}
      align="center"
      touchable={false}
    />
    <list
      name="PropertyList"
      item="MainHero/ResultRow"
      x={(750 - rowWidth) / 2}
      y={676}
      width={rowWidth}
      height={230}
      lineGap={6}
      scroll="none"
      touchable={false}
    />
    <NewSkill x={65} y={916} />
  </component>
);

export default inPackage("MainHero", {
  ResultRow: (
    <component width={rowWidth} height={50} touchThrough>
      <image src="glass_round" left={0} right={0} top={0} bottom={0} />
      <loader name="IconImg" x={14} y={6} width={38} height={38} />
      <Bright name="NameTxt" size={24} x={60} width={200} height={50} />
      <Bright name="NumTxt" size={26} x={262} width={110} height={50} align="center" />
      <Bright
        name="OtheTxt"
        size={28}
        color={textColors.bright}
        {...middle}
        x={380}
        y={25}
        width={200}
        height={50}
        align="center"
      />
      <component name="Arrow" x={372} width={30} height={50}>
        <image src="arrow_up" x={2} y={14} width={26} height={22} rotation={90} />
      </component>
      <Bright
        name="AddTxt"
        size={28}
        color={textColors.bright}
        {...middle}
        x={446}
        y={25}
        width={90}
        height={50}
        align="center"
      />
      <group name="AddNode" members={["Arrow", "AddTxt"]} />
      <Bright
        name="AddTxt1"
        size={28}
        color="#9dff6a"
        {...middle}
        x={436}
        y={25}
        width={120}
        height={50}
        align="center"
      />
    </component>
  ),

  HeroSummonView: (
    <component width={750} height={design}>
      <Dark />
      <Holder name="Burst" centerX={0} centerY={400 - design / 2} />
      <Holder name="XingXIngRtLoadEff" />
      <Hero card="CardHero">
        <Bright
          name="TitleTxt"
          size={56}
          color={textColors.bright}
          {...middle}
          y={150}
          width={600}
          height={80}
          align="center"
          touchable={false}
        />
      </Hero>
      <Holder name="NewRtLoadEff" />
      <Button name="CloseBtn" kind="main" label="太好了" centerX={0} bottom={130} />
    </component>
  ),

  HeroUpLevelWin: (
    <component width={750} height={design}>
      <Dark />
      <Hero card="HeroCard" />
      <Holder name="RtLoadEff" />
      <Button name="CloseBtn" kind="main" label="继 续" centerX={0} bottom={130} />
    </component>
  ),
});
