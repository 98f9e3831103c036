/*
 * Lays out the relic's main page, the cells of its lists and the window of blessings. The page has
 * three layers: the scene with boss and bubble, the titles and tools above it, and the lower part
 * with chests, results, team and buttons. Scene and lower part are both fixed to the bottom edge
 * through the same constants, so they stay joined on screens of any height. The views look the
 * nodes up by name and fill in texts, pictures and visibility, so names here and in the code must
 * change together.
 */
import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import {
  Bar,
  Body,
  BottomNode,
  Bright,
  Button,
  Heading,
  HelpButton,
  Holder,
  Note,
  PageTitle,
  PopUp,
  page,
  RedDot,
  RowCard,
} from "../../ui/layout";
import { Tool, WayRow } from "../common/modeDock";
import { SkillIcon, Star } from "../hero/skills/skillIcon";
import { HallPlace, placeSize } from "../heroHall/place";

/** What lies below the boss: the chests on their strip, and the tray with the team. */
const chests = { height: 156, item: 150 };
/**
 * The tray's frame is drawn larger than the tray. It starts 20 above it, at y 136, and is 470
 * high, so it ends at 606, 30 below the lower part's own 576. It also sticks out 18 at either
 * side. The chest strip comes later in the tree and so lies over the frame's top edge.
 */
const tray = { height: 420 };
/**
 * 156 + 420 = 576, the height of "Lower" and also part of the scene's offset. The scene's bottom
 * is page.dock + 576 - 1180 + 1040, or page.dock + 436. Its ground line lies 1180 - 1040 = 140
 * above that edge and so meets the top of "Lower" at page.dock + 576. A higher tray lifts both
 * together.
 */
const lower = chests.height + tray.height;

/** The ruins stand on the strip; they reach far above the screen's edge for tall phones. */
const scene = { height: 1180, ground: 1040 };
/**
 * Shared by the boss and the effect in front of him, 70 above the ground line at 1040. "Boss" has
 * no size of its own, so the button "BossClick" takes the taps: it spans x 195 to 555, with its
 * middle at 375 as well. The bubble's pivot, at 0.7 of its width and on its lower edge, is the
 * point it shrinks towards.
 */
const feet = { x: 375, y: 970 };

/**
 * Used both as the list's columnGap and in `row` below. If the two differed, four places would no
 * longer fit the list's width exactly, and this list doesn't scroll.
 */
const gap = 20;
/**
 * Four places and the three gaps between them, 60 in all. Half of what remains of the page's width
 * goes to the left of HeroList, which centres it.
 */
const row = 4 * placeSize.width + 3 * gap;
/**
 * The list inside is 290 - 116 = 174 high: one row of 150 fits, while two with their gap would
 * need 312. Rows are 640 - 68 = 572 wide, so the button starts at 379, just right of the
 * description, which ends at 360.
 */
const blessings = { width: 640, height: 290 };

/**
 * In a ChestRow the closed and the opened picture lie on the same spot, and code shows one of
 * them. The button's middle, 50 + 48 = 98 across and 26 + 48 = 74 down, is where EffectNode sits,
 * so the opening effect plays exactly where the hidden chest stood. The bar is as wide as its
 * cell, which lets neighbouring pieces read as one way. "ProgressList" starts at 186, right of the
 * total that ends at 176, and runs to the page's edge.
 */
export default inPackage("FallenRelicMain", {
  FallenRelicMainView: (
    <component width={page.width} height={page.height}>
      <graph left={0} right={0} top={0} bottom={0} fillColor="#3a2a66" />
      <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
        <component
          name="Scene"
          width={page.width}
          height={scene.height}
          bottom={page.dock + lower - scene.height + scene.ground}
          touchThrough
        >
          <loader
            url="resources/UI/Image/BigTexture/relic_scene.png"
            width={page.width}
            height={scene.height}
            fit="none"
            touchable={false}
          />
          <Holder name="EffectNode" x={375} y={800} />
          <Holder name="DoorEffectNode" x={375} y={800} />
          {/* Bosses are drawn larger than the door. */}
          <component name="Boss" {...feet} width={0} height={0} scaleX={0.62} scaleY={0.62} touchThrough>
            <Holder name="BossEffectNode" />
          </component>
          <Holder name="ProtoEffectNode" {...feet} />
          <button name="BossClick" x={195} y={660} width={360} height={340} downEffect={0} />
          <component
            name="DesBubble"
            x={40}
            y={600}
            width={330}
            height={130}
            pivotX={0.7}
            pivotY={1}
            touchable={false}
          >
            <image src="common_img_homeTips" left={0} right={0} top={0} bottom={0} />
            <Body
              name="BubbleTxt"
              size={22}
              leading={4}
              x={20}
              y={16}
              width={290}
              height={100}
              autoSize="shrink"
            />
          </component>
        </component>

        <PageTitle size={46} x={28} y={18} width={540} height={62} />
        <image src="glass_round" x={22} y={82} width={500} height={42} touchable={false} />
        <Bright name="CountDownTimerTxt" size={22} x={42} y={82} width={464} height={42} />
        <image name="TopSubBg" src="glass_round" x={22} y={132} width={390} height={50} touchable={false} />
        <list
          name="PropertyList"
          item="Resistance"
          x={36}
          y={134}
          width={600}
          height={46}
          flow="row"
          columnGap={12}
          scroll="none"
          touchable={false}
        />
        <HelpButton x={page.width - 78} y={18} />
        <Tool
          name="RankRewardBtn"
          picture="bossgc_icon_jiangli"
          label="每日奖励"
          x={page.width - 136}
          y={92}
        />
        <Tool name="AssistBlessBtn" picture="bossgc_icon_bless" label="祝福" x={page.width - 136} y={226} />

        <component name="Lower" width={page.width} height={lower} bottom={page.dock} touchThrough>
          <image
            src="frame_window"
            x={-18}
            y={chests.height - 20}
            width={page.width + 36}
            height={tray.height + 50}
          />
          <graph width={page.width} height={chests.height} fillColor="#b345233f" />
          <component name="Total" x={26} y={22} width={150} height={120} touchable={false}>
            <Bright text="本轮总伤害" size={24} width={150} height={34} align="center" />
            <Bright
              name="TotalDamageTxt"
              size={38}
              color={textColors.bright}
              y={38}
              width={150}
              height={56}
              align="center"
            />
          </component>
          <list
            name="ProgressList"
            item="ChestRow"
            x={186}
            y={2}
            width={page.width - 186}
            height={chests.height}
            flow="row"
          />
          <Heading name="RankTxt" size={26} x={56} y={174} width={300} height={40} />
          <Heading name="DailyDamageTxt" size={26} x={374} y={174} width={320} height={40} align="right" />
          <list
            name="HeroList"
            item="HallPlace"
            x={(page.width - row) / 2}
            y={226}
            width={row}
            height={placeSize.height + 6}
            flow="row"
            columnGap={gap}
            scroll="none"
          />
          <image src="glass_round" x={175} y={402} width={400} height={42} touchable={false} />
          <Bright name="TimeTxt" size={24} x={185} y={402} width={380} height={42} align="center" />
          <Button name="FormationBtn" kind="buy" x={375 - 196 - 24} y={456} />
          <Button name="BattleBtn" kind="buyBlue" x={375 + 24} y={456} />
        </component>
      </component>
      <BottomNode name="Bottom" bottom={0} />
      <WayRow picture="bossgc_icon_paihangbang" label="排行" />
    </component>
  ),

  HallPlace: <HallPlace />,
  HeroStar: <Star />,

  /** What heroes of a job do to the boss, more or less than others. */
  Resistance: (
    <component width={174} height={46}>
      <loader name="PropertyImg" y={2} width={42} height={42} />
      <Bright text="伤害" size={22} x={48} width={50} height={46} />
      <Bright name="PropertyTxt" size={24} x={102} width={72} height={46} />
    </component>
  ),

  /** A chest at the end of its piece of the way. */
  ChestRow: (
    <component width={chests.item} height={chests.height} touchThrough>
      <Bar name="ProgressBar" color="honey" width={chests.item} y={66} />
      <button name="BoxBtn" x={50} y={26} width={96} height={96}>
        <image name="Closed" src="common_img_zhandou_baoxiang_zi04" width={96} height={96} />
        <image name="Opened" src="common_img_zhandou_baoxiang_zi05" width={96} height={96} />
      </button>
      <Holder name="EffectNode" x={98} y={74} />
      <Bright
        name="Damage"
        size={22}
        x={46}
        y={116}
        width={104}
        height={34}
        align="center"
        touchable={false}
      />
      <RedDot name="RedNode" x={118} y={20} />
    </component>
  ),

  FallenRelicAidBlessView: (
    <PopUp {...blessings}>
      <list
        name="List"
        item="BlessRow"
        x={34}
        y={76}
        width={blessings.width - 68}
        height={blessings.height - 116}
        lineGap={12}
      />
    </PopUp>
  ),
  BlessRow: (
    <RowCard width={blessings.width - 68} height={150}>
      <SkillIcon name="SkillItem" x={20} y={22} />
      <Note
        name="DescTxt"
        size={24}
        color={textColors.body}
        autoSize="height"
        leading={6}
        x={140}
        y={26}
        width={220}
      />
      <Button name="Btn" kind="rowNo" x={blessings.width - 68 - 193} y={40} />
    </RowCard>
  ),
});
