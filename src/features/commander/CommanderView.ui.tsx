import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import {
  Body,
  Bright,
  Button,
  Card,
  Ground,
  Heading,
  HelpButton,
  Holder,
  On,
  page,
  RedDot,
  TabList,
  Tray,
  tabSize,
} from "../../ui/layout";

const top = 116;
const slot = 118;
const gap = 14;
const column = 3 * slot + 2 * gap;
/** The commander stands between his skills. */
const stage = { x: page.width / 2, feet: top + column - 8 };
const head = 600;
const way = { width: 164, height: 136, gap: (page.row - 4 * 164) / 3 };
const card = { width: 222, height: 272 };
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
      y={top}
      width={slot}
      height={column}
      flow="column"
      lineGap={gap}
      scroll="none"
    />
    <Bright
      name={labelName}
      text={label}
      size={24}
      x={x - 16}
      y={top + column + 4}
      width={slot + 32}
      height={36}
      align="center"
      touchable={false}
    />
  </>
);

const Way = ({ index, label }: { index: number; label: string }) => (
  <button name={`Way${index}`} x={page.edge + index * (way.width + way.gap)} y={head + 32} {...way}>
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
      <Ground color="leaf" />
      <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
        <component name="FullNode" width={page.width} height={head} touchThrough>
          <image src="glory" x={stage.x - 250} y={top - 60} width={500} height={500} touchable={false} />
          <image src="equip_stage" x={stage.x - 160} y={stage.feet - 34} touchable={false} />
          <Holder name="FigureNode" x={stage.x} y={stage.feet - 30} />
          <On
            ground="leaf"
            name="NameTxt"
            size={36}
            x={stage.x - 170}
            y={top - 24}
            width={340}
            height={52}
            align="center"
            touchable={false}
          />
        </component>
        <Card name="DescNode" x={stage.x - 200} y={top + 40} width={400} height={300} visible={false}>
          <Heading name="NameTxt" size={34} x={24} y={20} width={352} height={48} align="center" />
          <Body name="DescTxt" size={26} x={30} y={84} width={340} />
        </Card>
        <HelpButton x={stage.x + 150} y={top + 6} />
        <Slots name="SkillList" x={page.edge} labelName="SkillLabel" />
        <Slots name="ToySkillList" x={page.width - page.edge - slot} label="玩具" />

        <image src="glass_round" x={stage.x - 150} y={stage.feet + 34} width={300} height={54} />
        <Bright name="AtkLabel" size={24} x={stage.x - 130} y={stage.feet + 34} width={100} height={52} />
        <Bright
          name="AtkTxt"
          size={32}
          color={textColors.bright}
          x={stage.x - 26}
          y={stage.feet + 34}
          width={156}
          height={52}
        />
        <component
          name="AwardTips"
          x={stage.x + 40}
          y={stage.feet - 90}
          width={150}
          height={44}
          touchable={false}
        >
          <image src="glass_round" width={150} height={44} />
          <loader name="btnIcon" x={12} width={44} height={44} />
          <Bright name="btnTxt" size={24} x={62} width={80} height={44} />
        </component>
        <Button name="ADBtn" kind="smallNo" x={stage.x + 40} y={stage.feet - 40} />

        <Tray top={head} />
        {["玩具技能", "天赋", "玩具", "指挥技能"].map((label, index) => (
          <Way index={index} label={label} />
        ))}
        <list
          name="CardList"
          item="CommanderItem"
          x={page.edge}
          width={page.row}
          top={head + 32 + way.height + 14}
          bottom={foot}
          flow="flowRow"
          perLine={3}
          columnGap={16}
          lineGap={14}
          margin={[6, 0, 16, 0]}
          scroll="vertical"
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
      <component name="Skill" src="ToyResource/CommonSkillItem" x={7} y={6} touchable={false} />
      <Holder name="EffectNode" x={slot / 2} y={slot / 2} />
    </button>
  ),

  CommanderItem: (
    <button {...card}>
      <loader name="Bg" {...card} fit="free" touchable={false} />
      <Holder name="FigureNode" x={card.width / 2} y={192} />
      <loader name="Quality" x={8} y={4} width={60} height={50} touchable={false} />
      <Bright
        name="Name"
        size={26}
        x={10}
        y={192}
        width={card.width - 20}
        height={36}
        align="center"
        touchable={false}
      />
      <Bright
        name="LevelTxt"
        size={22}
        x={10}
        y={224}
        width={card.width - 20}
        height={32}
        align="center"
        touchable={false}
      />
      <component name="FightNode" x={6} y={6} width={44} height={44} touchable={false}>
        <image src="worn" width={44} height={44} />
      </component>
      <RedDot name="RedNode" x={card.width - 32} y={-4} />
    </button>
  ),
});
