import { inPackage } from "#layout";
import { textColors } from "../../../../content/art/palette";
import type { ContainerProps } from "../../../shared/layout/format";
import {
  Body,
  Bright,
  Button,
  Card,
  CostItem,
  Heading,
  Holder,
  ItemIcon,
  Note,
  PopUp,
  TabList,
  TitleNode,
} from "../../../ui/layout";
import { HeroCardBody, large } from "../roster/card";
import { SkillIcon, skill } from "../skills/skillIcon";
import { Costs, HeroPage, page } from "./page";

const { width, height, edge, inner } = page;

/** A place for a skill that the hero is proud of. All of them count in battle, whatever stands here. */
const BattleSlot = (props: ContainerProps) => (
  <component width={skill} height={skill + 6} {...props}>
    <image src="hero_slot" width={skill} height={skill} />
    <button name="BattleBtn" width={skill} height={skill}>
      <image src="equip_img_add" x={24} y={24} />
    </button>
    <component name="LockNode" width={skill} height={skill} touchThrough>
      <image src="lock" x={34} y={14} width={36} height={44} />
      <Note
        name="Locktxt"
        color={textColors.body}
        size={20}
        y={64}
        width={skill}
        height={32}
        align="center"
      />
    </component>
    <SkillIcon name="SkillItem" />
  </component>
);

const skillsTop = 640;
const costTop = 800;
const buttonsTop = height - 136;
/** The way that a hero needs before he can rise, below what the step costs. */
const [wayTop, wayHeight] = [960, 112];
/** Below the skills, for heroes who cannot rise yet: what is missing. */
const room = { x: edge, y: 804, width: inner, height: 232 };

export default inPackage("MainHero", {
  MainHeroTabView: (
    <component width={750} height={1334} touchThrough>
      <component name="AnimNode1" width={750} height={96} bottom={0} touchThrough>
        <image src="dock" left={0} right={0} top={0} bottom={0} />
        <TabList x={203} y={18} width={344} visible={false} />
      </component>
    </component>
  ),

  HeroInfoView: (
    <HeroPage>
      <component name="BatchingAnim" width={width} height={height} touchThrough>
        <Body
          name="SkillDes"
          size={22}
          x={edge + 6}
          y={452}
          width={inner - 12}
          height={56}
          align="center"
          vAlign="middle"
          autoSize="shrink"
        />
        <list
          name="PropertyList"
          item="Property/PropertyItem"
          x={edge}
          y={520}
          width={inner}
          height={110}
          flow="flowRow"
          perLine={2}
          columnGap={12}
          lineGap={8}
          scroll="none"
        />
        <image src="well" x={edge} y={skillsTop - 42} width={inner / 2 - 6} height={166} />
        <image src="well" x={edge + inner / 2 + 6} y={skillsTop - 42} width={inner / 2 - 6} height={166} />
        <Note
          text="本领"
          color={textColors.body}
          size={22}
          x={edge + 20}
          y={skillsTop - 38}
          width={200}
          height={34}
        />
        <Note
          text="拿手本领"
          color={textColors.body}
          size={22}
          x={edge + inner / 2 + 26}
          y={skillsTop - 38}
          width={200}
          height={34}
        />
        <list
          name="BuffList"
          item="MainHero/SkillItem"
          x={edge + 30}
          y={skillsTop}
          width={inner / 2 - 60}
          height={skill + 6}
          flow="row"
          columnGap={26}
        />
        <BattleSlot name="SkillItem0" x={edge + inner / 2 + 38} y={skillsTop} />
        <BattleSlot name="SkillItem1" x={edge + inner / 2 + 168} y={skillsTop} />

        <Costs name="consumeList" />
        <Card name="WayNode" {...room} y={wayTop} height={wayHeight} visible={false} touchThrough>
          <Heading name="WayText" size={30} x={24} width={inner - 290} height={wayHeight - 8} />
          <Button name="WayBtn" kind="go" label="前 往" x={inner - 244} y={(wayHeight - 98) / 2} />
        </Card>
        <Heading
          name="MaxTips"
          text="已经是最高等级啦"
          size={30}
          x={edge}
          y={costTop + 40}
          width={inner}
          height={60}
          align="center"
          visible={false}
        />
        <Heading
          name="SpringTips"
          text="住在共鸣之泉里，等级跟着泉水走"
          size={28}
          x={edge}
          y={costTop + 40}
          width={inner}
          height={60}
          align="center"
          visible={false}
        />
        <group name="BottomNode" members={["ComsumeTips", "consumeList", "WayNode", "MaxTips"]} />
        <Card name="UnLockNode" {...room} visible={false} touchThrough>
          <image src="lock" x={inner / 2 - 40} y={46} width={80} height={96} />
          <Heading name="UnLockTxt" size={30} x={20} y={152} width={inner - 40} height={48} align="center" />
        </Card>
        <Button
          name="EasyUpLevelBtn"
          kind="buyBlue"
          x={edge + 70}
          y={buttonsTop}
          scaleX={1.16}
          scaleY={1.16}
        />
        <Button
          name="UpLevelBtn"
          kind="buy"
          x={edge + inner - 70 - 196}
          y={buttonsTop}
          scaleX={1.16}
          scaleY={1.16}
        />
        <Button
          name="BreakBtn"
          kind="yes"
          x={(width - 230) / 2}
          y={buttonsTop - 8}
          scaleX={1.1}
          scaleY={1.1}
        />

        <Button
          name="reMakeBtnLvMid"
          kind="smallExtra"
          label="重生"
          x={(width - 150) / 2}
          y={buttonsTop + 8}
          visible={false}
        />
        <TitleNode width={width} y={-50} />
      </component>
      <HeroCardBody name="HeroCardNode" stand={large} x={edge} y={66} />
      <component name="JobNode" x={edge + 20} y={84} width={112} height={52} touchable={false}>
        <image src="glass_round" x={14} y={4} width={98} height={44} />
        <loader name="JobImg" width={52} height={52} />
        <Bright name="JobName" size={26} x={54} y={4} width={48} height={44} align="center" />
      </component>
      <Holder name="UpLevelEff" x={width / 2} y={66 + large.feet} />
      <Button
        name="reMakeBtnLv"
        kind="smallExtra"
        label="重生"
        x={edge + inner - 206}
        y={66 + large.height - 80}
        scaleX={0.82}
        scaleY={0.82}
        visible={false}
      />
      <button name="HelpBtn" x={edge + inner - 72} y={66 + large.height - 84} width={60} height={64}>
        <image src="common_btn_xiangqing_lan" />
      </button>
    </HeroPage>
  ),

  SkillItem: <SkillIcon />,
  CostItem: <CostItem />,
  ItemIcon: <ItemIcon />,

  HeroSelectSkillWin: (
    <PopUp title="拿手本领" width={600} height={400}>
      <list
        name="SkillNode"
        item="MainHero/SkillItem"
        x={50}
        y={120}
        width={500}
        height={skill + 6}
        flow="row"
        columnGap={40}
        align="center"
      />
      <Note text="本领都会上场，这里亮出最拿手的" x={40} y={270} width={520} height={40} align="center" />
    </PopUp>
  ),
});
