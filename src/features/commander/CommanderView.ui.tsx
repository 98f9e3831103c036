import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import {
  Body,
  Bright,
  Button,
  Card,
  Heading,
  HelpButton,
  Holder,
  On,
  page,
  RedDot,
  TabList,
  tabSize,
} from "../../ui/layout";

const top = 108;
const slot = 108;
const gap = 16;
const column = 3 * slot + 2 * gap;
const head = 520;
/** The commander stands between his skills. */
const stage = { x: page.width / 2, feet: 424 };
/** Keeps to the middle of the space above the paper: a taller screen gives its height to the stage. */
const onStage = (y: number, height: number) => ({ height, centerY: y + height / 2 - page.height / 2 });

/** An advert, between the skills and his hat. */
const advert = page.edge + slot + 8;

/** Top of the line that tells his attack. */
const attack = stage.feet + 40;

const way = { width: 164, height: 136, gap: (page.row - 4 * 164) / 3 };
const ways = head + 28;
const card = { width: 164, height: 206, gap: way.gap };
const cards = ways + way.height + 8;
/** What the tabs take of the lower edge, above the bar of the home screen. */
const tabs = 2 * tabSize[0] + 6;
const foot = page.dock + tabSize[1] + 4;

const Slots = ({
  name,
  x,
  label,
  labelName,
}: {
  name: string;
  x: number;
  label?: string;
  labelName?: string;
}) => (
  <>
    <list
      name={name}
      item="SkillSlot"
      x={x}
      {...onStage(top, column)}
      width={slot}
      lineGap={gap}
      scroll="none"
    />
    <Bright
      name={labelName}
      text={label}
      size={24}
      x={x - 16}
      {...onStage(top + column + 4, 34)}
      width={slot + 32}
      align="center"
      touchable={false}
    />
  </>
);

const Way = ({ index, label }: { index: number; label: string }) => (
  <button
    name={`Way${index}`}
    x={page.edge + index * (way.width + way.gap)}
    bottom={page.height - ways - way.height}
    {...way}
  >
    <loader
      name="Bg"
      x={way.width / 2}
      y={way.height / 2}
      pivotX={0.5}
      pivotY={0.5}
      anchor
      touchable={false}
    />
    <Bright text={label} size={24} y={88} width={way.width} height={36} align="center" touchable={false} />
    <RedDot name="RedNode" x={way.width - 28} y={-6} />
  </button>
);

export default inPackage("CommanderNew", {
  /** Its pages lie under it. */
  CommanderMainView: (
    <component width={page.width} height={page.height} touchThrough>
      <TabList x={page.edge} width={tabs} bottom={page.dock} />
    </component>
  ),

  CommanderView: (
    <component width={page.width} height={page.height}>
      <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
        <component name="FullNode" width={page.width} {...onStage(0, head)} touchThrough>
          <image src="glory" x={stage.x - 250} y={top - 90} width={500} height={500} touchable={false} />
          <image src="equip_stage" x={stage.x - 160} y={stage.feet - 34} touchable={false} />
          <Holder name="FigureNode" x={stage.x} y={stage.feet - 30} />
          <On
            ground="leaf"
            name="NameTxt"
            size={36}
            x={stage.x - 170}
            y={top - 32}
            width={340}
            height={52}
            align="center"
            touchable={false}
          />
        </component>
        <Card name="DescNode" x={stage.x - 200} width={400} {...onStage(top, 222)} visible={false}>
          <Heading name="NameTxt" size={34} x={24} y={20} width={352} height={48} align="center" />
          <Body name="DescTxt" size={26} x={30} y={76} width={340} />
        </Card>
        <HelpButton x={stage.x + 150} {...onStage(top, 64)} />
        <Slots name="SkillList" x={page.edge} labelName="SkillLabel" />
        <Slots name="ToySkillList" x={page.width - page.edge - slot} label="玩具" />

        <image src="glass_round" x={stage.x - 150} width={300} {...onStage(attack, 50)} />
        <Bright name="AtkLabel" size={24} x={stage.x - 130} width={100} {...onStage(attack, 48)} />
        <Bright
          name="AtkTxt"
          size={32}
          color={textColors.bright}
          x={stage.x - 26}
          width={156}
          {...onStage(attack, 48)}
        />
        <component name="AwardTips" x={advert} width={150} {...onStage(top + 96, 44)} touchable={false}>
          <image src="glass_round" width={150} height={44} />
          <loader name="btnIcon" x={12} width={44} height={44} />
          <Bright name="btnTxt" size={24} x={62} width={80} height={44} />
        </component>
        <Button name="ADBtn" kind="smallNo" x={advert} {...onStage(top + 26, 66)} />

        <image
          src="frame_window"
          x={-18}
          width={page.width + 36}
          height={page.height - head - page.dock + 30}
          bottom={page.dock - 30}
        />
        {["玩具技能", "天赋", "玩具", "指挥官技能"].map((label, index) => (
          <Way index={index} label={label} />
        ))}
        <list
          name="CardList"
          item="CommanderItem"
          x={page.edge}
          width={page.row}
          height={page.height - cards - foot}
          bottom={foot}
          flow="flowRow"
          perLine={4}
          columnGap={card.gap}
          lineGap={10}
          margin={[10, 0, 8, 0]}
        />
      </component>
    </component>
  ),

  SkillSlot: (
    <button width={slot} height={slot}>
      <image name="Bg" src="skill_slot" width={slot} height={slot} />
      <loader
        name="AddImg"
        x={(slot - 56) / 2}
        y={(slot - 60) / 2}
        width={56}
        height={60}
        touchable={false}
      />
      <component name="Skill" src="ToyResource/CommonSkillItem" x={2} y={2} touchable={false} />
      <Holder name="EffectNode" x={slot / 2} y={slot / 2} />
    </button>
  ),

  CommanderItem: (
    <button {...card}>
      <loader name="Bg" width={card.width} height={card.height} fit="free" touchable={false} />
      <Holder name="FigureNode" x={card.width / 2} y={142} />
      <loader name="Quality" x={6} y={4} width={50} height={42} touchable={false} />
      <Bright
        name="Name"
        size={24}
        x={4}
        y={138}
        width={card.width - 8}
        height={34}
        align="center"
        touchable={false}
      />
      <Bright
        name="LevelTxt"
        size={21}
        x={4}
        y={166}
        width={card.width - 8}
        height={28}
        align="center"
        touchable={false}
      />
      <component name="FightNode" x={card.width - 48} y={98} width={40} height={40} touchable={false}>
        <image src="worn" width={40} height={40} />
      </component>
      <RedDot name="RedNode" x={card.width - 34} y={-6} />
    </button>
  ),
});
