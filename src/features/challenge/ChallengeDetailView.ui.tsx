import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import {
  AwardList,
  BalanceBar,
  Body,
  BottomNode,
  Frame,
  GoalRow,
  Heading,
  HelpButton,
  Holder,
  Mask,
  On,
  PageTitle,
  PopUp,
  page,
  TwoLineButton,
  Well,
} from "../../ui/layout";
import { Tool, WayRow } from "../common/modeDock";
import { SweepPanel } from "../common/sweepPanel";

const floor = { width: 698, height: 262 };
/** The floor on which the boss walks, from the hall's upper edge. */
const ground = 212;
const listTop = 200;
const box = { width: 620, height: 806 };
const stages = { width: 690, height: 1000 };

export default inPackage("GoldenTemplate", {
  ChallengeDetailView: (
    <component width={page.width} height={page.height}>
      <image src="temple_ground" left={0} right={0} top={0} bottom={0} />
      <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
        <list
          name="List"
          item="ChallengeDetailItem"
          x={page.edge}
          width={floor.width}
          top={listTop}
          bottom={page.dock}
        />
        <image src="temple_eaves" y={listTop - 46} touchable={false} />
        <PageTitle text="黄金殿" size={56} x={30} y={78} height={70} />
        <BalanceBar count={2} />
        <Tool name="SweepingBtn" picture="xkt_icon_saodang" label="扫荡" x={506} y={18} />
        <HelpButton x={page.width - 94} y={44} />
      </component>
      <BottomNode name="CommTab" bottom={0} />
      <WayRow picture="boss_img_ta_icon_1" label="通关奖励" />
      <component name="ConfirmView" left={0} right={0} top={0} bottom={0} visible={false}>
        <Mask />
        <Frame name="Box" {...box} pivotX={0.5} pivotY={0.5} centerX={0} centerY={0}>
          <Well x={40} y={72} width={box.width - 80} height={262} />
          <image src="glory" x={100} y={66} width={270} height={270} alpha={0.6} />
          <Holder name="BossEffectNode" x={235} y={278} scaleX={0.6} scaleY={0.6} />
          <component name="AtkGroup" x={box.width - 210} y={112} width={150} height={170} touchable={false}>
            <Heading name="JobTxt" size={24} color={textColors.body} width={150} height={36} align="center" />
            <loader name="AtkImg" x={35} y={38} width={80} height={80} />
          </component>
          <Heading
            name="AtkTxt"
            size={36}
            color={textColors.bad}
            x={box.width - 210}
            y={232}
            width={150}
            height={50}
            align="center"
          />
          <Body name="DesTxt" size={24} x={50} y={350} width={box.width - 100} height={76} align="center" />
          <Heading
            text="首次通关"
            size={26}
            x={50}
            y={434}
            width={box.width - 100}
            height={40}
            align="center"
          />
          <AwardList name="List" x={50} y={482} width={(box.width - 100) / 0.9} align="center" />
          <Body name="LeftTxt" size={24} x={50} y={608} width={box.width - 100} height={36} align="center" />
          <TwoLineButton name="StartBtn" kind="main" x={(box.width - 300) / 2} y={650} />
        </Frame>
      </component>
      <SweepPanel />
    </component>
  ),

  ChallengeDetailItem: (
    <button {...floor} downEffect={0}>
      <image src="temple_hall" />
      <Holder name="FireNode1" x={46} y={112} />
      <Holder name="FireNode2" x={floor.width - 46} y={112} />
      <Holder name="BossEffectNode" x={floor.width / 2} y={ground} scaleX={0.5} scaleY={0.5} />
      <image src="title_bar" x={floor.width / 2 - 190} y={2} width={380} height={66} />
      <On
        ground="honey"
        name="TitleTxt"
        size={28}
        x={floor.width / 2}
        y={12}
        width={330}
        height={42}
        align="center"
        pivotX={0.5}
        anchor
      />
      <component
        name="PassedGroup"
        x={(floor.width - 220) / 2}
        y={104}
        width={220}
        height={90}
        touchable={false}
      >
        <image src="temple_won" />
        <Heading text="已通关" size={40} color={textColors.good} width={220} height={88} align="center" />
      </component>
      <TwoLineButton name="StartBtn" kind="go" x={floor.width - 330} y={140} touchable={false} />
      <component name="BgDis" {...floor} touchable={false}>
        <graph {...floor} fillColor="#8c45233f" />
        <image src="temple_closed" x={96} y={50} width={60} height={60} />
      </component>
    </button>
  ),

  ChallengeCommAwardView: (
    <PopUp title="通关奖励" {...stages}>
      <list
        name="List"
        item="ChallengeCommAwardItem"
        x={34}
        y={76}
        width={stages.width - 68}
        height={stages.height - 116}
        lineGap={12}
      />
    </PopUp>
  ),
  ChallengeCommAwardItem: <GoalRow width={stages.width - 68} />,
});
