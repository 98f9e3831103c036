import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Bar, Body, Bright, Button, Heading, Holder, itemSize, Note, PopUp, Well } from "../../ui/layout";

const width = 640;
const edge = 40;
const inner = width - 2 * edge;
const skill = { width: 112, height: 140, gap: 24 };
const skills = 4 * skill.width + 3 * skill.gap;
const middle = { pivotX: 0.5, pivotY: 0.5 } as const;

const result = { width: 600, skill: 170 };

export default inPackage("CommanderNew", {
  CommUpStarView: (
    <PopUp width={width} height={1034}>
      <Well x={edge} y={64} width={inner} height={300}>
        <image src="glory" x={inner / 2 - 190} y={-34} width={380} height={380} alpha={0.8} />
      </Well>
      <image src="equip_stage" x={width / 2 - 130} y={292} width={260} height={58} />
      <Holder name="FigureNode" x={width / 2} y={322} />
      <Holder name="EffectNode" x={width / 2} y={230} />
      <component name="LevelNode" x={edge + 8} y={384} width={78} height={78} {...middle} touchable={false}>
        <image src="step_on" y={8} />
      </component>
      <Bright name="LevelTxt" size={32} x={edge + 8} y={390} width={78} height={56} align="center" />
      <Bar name="Bar" color="honey" width={inner - 110} x={edge + 100} y={404} {...middle} />

      <component name="AttrItem" x={edge} y={464} width={inner} height={64} {...middle} touchable={false}>
        <loader name="Bg" width={inner} height={64} fit="free" />
        <loader name="Icon" x={16} y={8} width={48} height={48} />
        <Note name="NameTxt" size={26} color={textColors.body} x={78} width={160} height={62} />
        <Heading name="CurTxt" size={32} x={250} width={130} height={62} />
        <image name="Arrow" src="gain" x={394} y={14} width={32} height={36} />
        <Heading name="NextTxt" size={30} color={textColors.good} x={434} width={120} height={62} />
      </component>

      <Note
        text="他学会的本领"
        color={textColors.body}
        size={24}
        x={edge}
        y={540}
        width={inner}
        height={36}
        align="center"
      />
      <list
        name="GiftedList"
        item="CommanderGiftedItem"
        x={(width - skills) / 2}
        y={582}
        width={skills}
        height={skill.height}
        flow="row"
        columnGap={skill.gap}
        scroll="none"
      />
      <list
        name="CostList"
        item="Comm/CostItem"
        x={edge}
        y={736}
        width={inner}
        height={itemSize + 40}
        scaleX={0.9}
        scaleY={0.9}
        pivotX={0.5}
        flow="row"
        columnGap={24}
        align="center"
        scroll="none"
      />
      <Heading
        name="MaxTips"
        text="本领都学全啦"
        size={30}
        x={edge}
        y={790}
        width={inner}
        height={60}
        align="center"
      />
      <Button name="BattleBtn" kind="no" x={edge + 24} y={896} />
      <Button name="UpBtn" kind="yes" x={width - edge - 254} y={896} />
    </PopUp>
  ),

  CommanderGiftedItem: (
    <button width={skill.width} height={skill.height}>
      <loader name="Bg" width={112} height={112} touchable={false} />
      <loader name="Icon" x={14} y={10} width={84} height={84} touchable={false} />
      <Note
        name="LevelTxt"
        size={22}
        y={112}
        width={skill.width}
        height={30}
        align="center"
        touchable={false}
      />
    </button>
  ),

  CommUpSuccessView: (
    <component width={750} height={1334}>
      <component left={0} right={0} top={0} bottom={0}>
        <graph left={0} right={0} top={0} bottom={0} fillColor="#e62a1530" />
      </component>
      <component name="Node" width={750} height={1334} top={0} bottom={0} touchable={false}>
        <Holder name="BackNode" x={375} y={440} />
        <loader name="HeadImg" x={309} y={70} width={132} height={132} />
        <Holder name="FigureNode" x={375} y={560} />
        <Holder name="FrontNode" x={375} y={440} />
        <image src="ribbon" x={95} y={590} width={560} height={104} />
        <Bright
          name="TitleTxt"
          size={50}
          color={textColors.bright}
          x={215}
          y={596}
          width={320}
          height={76}
          align="center"
        />
        <component name="Bg" x={(750 - result.width) / 2} y={718} width={result.width} height={404}>
          <image src="frame_window" left={0} right={0} top={0} bottom={0} />
        </component>
        <Heading name="NameTxt" size={34} x={75} y={744} width={600} height={50} align="center" />
        <Note text="等级上限" size={26} color={textColors.body} x={115} y={806} width={160} height={48} />
        <Heading name="OldLevelTxt" size={30} x={290} y={806} width={110} height={48} align="center" />
        <image name="Arrow" src="arrow_up" x={410} y={818} width={30} height={25} rotation={90} {...middle} />
        <Heading
          name="LevelTxt"
          size={32}
          color={textColors.good}
          x={460}
          y={806}
          width={150}
          height={48}
          align="center"
        />
        <Heading
          name="AtkTxt"
          size={30}
          color={textColors.good}
          x={75}
          y={862}
          width={600}
          height={48}
          align="center"
        />
        <component name="SkillNode" x={75} y={922} width={600} height={result.skill}>
          <Well x={34} y={0} width={532} height={144} />
          <loader name="Quality" x={50} y={16} width={112} height={112} />
          <loader name="Icon" x={64} y={26} width={84} height={84} />
          <Body
            name="DescTxt"
            size={25}
            x={180}
            y={12}
            width={370}
            height={120}
            vAlign="middle"
            autoSize="shrink"
          />
        </component>
      </component>
      <Button name="CloseBtn" kind="main" centerX={0} bottom={90} />
    </component>
  ),
});
