import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import type { ContainerProps, TransitionProps } from "../../shared/layout/format";
import {
  Bar,
  Bright,
  Button,
  Frame,
  Heading,
  Holder,
  ItemIcon,
  Mask,
  Note,
  On,
  PageTitle,
  page,
  RedDot,
  Well,
} from "../../ui/layout";

/** Its picture reaches above the page for phones with a notch, and far below it for tall ones. */
const scene = { above: 80, height: 1720 };
const pit = { width: 306, height: 160 };
/** Heroes' pictures, and how large they stand in a pit. */
const canvas = 256;
const size = 0.6;

/** A hero on his heap of stones, with a lamp that finds its place by the hero's hat. */
const Miner = (props: ContainerProps) => (
  <component
    name="MiningHero"
    width={canvas}
    height={canvas}
    pivotX={0.5}
    pivotY={0.5}
    touchThrough
    {...props}
  >
    <image
      name="mask"
      src="mine_shade"
      x={(canvas - pit.width / size) / 2}
      y={(canvas - pit.height / size) / 2 + 10}
      width={pit.width / size}
      height={pit.height / size}
      visible={false}
      touchable={false}
    />
    <image name="dizuo" src="mine_heap" x={10} y={206} touchable={false} />
    <loader name="HeroImg" width={canvas} height={canvas} y={-6} touchable={false} />
    <image
      name="Halmet"
      src="mine_lamp"
      x={canvas / 2}
      y={60}
      pivotX={0.5}
      pivotY={0.5}
      anchor
      touchable={false}
    />
  </component>
);

const panel = { height: 152 };
const cart = { width: 190, height: 130 };
/** Place of the green button in the panel, which takes taps as a whole. */
const collect = { x: page.row - 193, y: 42 };
/** Width of what tells the time. */
const clock = 270;

const pick = { width: 660, height: 900 };
const face = { width: 220, height: 220 };
const places = { left: 64, middle: (pick.width - face.width) / 2, right: pick.width - face.width - 64 };

/** Who digs, and what he adds. */
const Rate = (props: ContainerProps) => (
  <component {...face} touchThrough {...props}>
    <Miner x={(face.width - canvas) / 2} y={-42} scaleX={0.7} scaleY={0.7} />
    <Heading name="AddTxt" size={32} y={174} width={face.width} height={44} align="center" />
  </component>
);

/** Somebody else may take the place: he comes in from the right. */
const change = {
  name: "PlayReplaceAnim",
  steps: [
    { target: "TNode", prop: "scale", from: 0, to: 1, duration: 0.25, ease: "backOut" },
    {
      target: "NewBattleInfo",
      prop: "x",
      from: pick.width - 160,
      to: places.right,
      duration: 0.25,
      ease: "backOut",
    },
    { target: "NewBattleInfo", prop: "alpha", from: 0, to: 1, duration: 0.15 },
  ],
} as const satisfies TransitionProps;

export default inPackage("Mining", {
  MiningView: (
    <component width={page.width} height={page.height}>
      <graph left={0} right={0} top={0} bottom={0} fillColor="#4b2f38" />
      <component name="Node" width={page.width} height={page.height} top={0} bottom={0} touchThrough>
        <loader
          name="Bg"
          url="resources/UI/Image/BigTexture/mine.png"
          y={-scene.above}
          width={page.width}
          height={scene.height}
          fit="none"
          touchable={false}
        />
        <PageTitle text="矿坑" y={76} />
        <image src="glass_round" x={26} y={158} width={270} height={50} touchable={false} />
        <Bright name="AwardTxt" size={26} x={44} y={158} width={116} height={48} />
        <Bright
          name="AddAwardTxt"
          size={26}
          color={textColors.bright}
          x={164}
          y={158}
          width={96}
          height={48}
        />
        <Holder name="AddNode" x={274} y={182} scaleX={0.7} scaleY={0.7} />
        <component name="PitNode" y={15} width={page.width} height={page.height} touchThrough />
        {[0, 1, 2].map((index) => (
          <image
            name={`Car${index}`}
            src="mine_cart"
            x={56 + index * 224}
            y={1054 - cart.height}
            {...cart}
            touchable={false}
          />
        ))}
        <button
          name="EarningsBg"
          x={page.edge}
          width={page.row}
          height={panel.height}
          bottom={page.dock + 12}
          downEffect={0}
        >
          <image src="card" left={0} right={0} top={0} bottom={0} />
          <image src="common_btn_mini_lv_175_71" x={collect.x} y={collect.y} />
          <On
            ground="leaf"
            text="领取"
            size={28}
            x={collect.x}
            y={collect.y}
            width={175}
            height={64}
            align="center"
          />
          <RedDot name="FullDot" x={collect.x + 149} y={collect.y - 8} />
        </button>
        <component
          name="TimeBarNode"
          x={page.edge + 24}
          width={clock}
          height={30}
          bottom={page.dock + 66}
          touchable={false}
        >
          <Bar name="TimeBar" color="honey" width={clock} max={10_000} />
        </component>
        <Heading
          name="TimeTxt"
          size={36}
          x={page.edge + 26}
          width={clock}
          height={46}
          bottom={page.dock + 102}
        />
        <Note
          name="MaxTimeTxt"
          size={22}
          x={page.edge + 26}
          width={clock}
          height={34}
          bottom={page.dock + 28}
        />
        <Button
          name="QuickBtn"
          kind="rowNo"
          label="快速领取"
          x={page.edge + collect.x - 187}
          bottom={page.dock + 12 + panel.height - collect.y - 71}
        />
        <RedDot name="redDot" x={page.edge + collect.x - 38} bottom={page.dock + 102} />
      </component>
      <component name="Dock" left={0} right={0} bottom={0} height={page.dock}>
        <image src="dock" left={0} right={0} top={0} bottom={0} />
      </component>
      <button name="CloseBtn" x={14} bottom={14} width={104} height={84}>
        <image src="btn_back" />
      </button>
    </component>
  ),

  /** A pit, about its middle. */
  HeroImg: (
    <component {...pit} pivotX={0.5} pivotY={0.5} anchor touchThrough>
      <image
        name="NoBattle"
        src="mine_nobody"
        x={pit.width / 2}
        y={pit.height / 2}
        pivotX={0.5}
        pivotY={0.5}
        anchor
        touchable={false}
      />
      <Miner
        x={(pit.width - canvas) / 2}
        y={(pit.height - canvas) / 2 - 6}
        scaleX={size}
        scaleY={size}
      ></Miner>
      <button name="BattleBtn" {...pit} downEffect={0} />
      <button name="AddBtn" {...pit}>
        <image src="btn_plus" x={pit.width / 2 - 32} y={pit.height / 2 - 36} width={64} height={68} />
      </button>
      <button name="LockNode" {...pit}>
        <image src="lock" x={pit.width / 2 - 28} y={pit.height / 2 - 40} />
      </button>
      <component name="Tips" x={pit.width / 2 - 90} y={-6} width={180} height={40} touchable={false}>
        <image src="glass_round" width={180} height={40} />
        <Bright text="换人更快" size={22} color={textColors.bright} width={180} height={38} align="center" />
      </component>
    </component>
  ),

  MiningBattleView: (
    <component width={page.width} height={page.height}>
      <Mask />
      <Frame
        name="AnimNode"
        {...pick}
        pivotX={0.5}
        pivotY={0.5}
        centerX={0}
        centerY={0}
        transitions={[change]}
      >
        <Well x={34} y={80} width={pick.width - 68} height={290} />
        <Rate name="BattleInfo" x={places.middle} y={104} />
        <Rate name="OldBattle" x={places.left} y={104} />
        <component name="TNode" x={290} y={190} width={80} height={60} touchable={false}>
          <image src="arrow_up" x={10} y={10} rotation={90} pivotX={0.5} pivotY={0.5} />
        </component>
        <Rate name="NewBattleInfo" x={places.right} y={104} />
        <Note
          text="整座矿坑"
          size={24}
          x={40}
          y={380}
          width={pick.width / 2 - 60}
          height={50}
          align="right"
        />
        <Heading
          name="AllAddNum"
          size={34}
          x={pick.width / 2}
          y={378}
          width={pick.width / 2 - 40}
          height={50}
        />
        <Well x={34} y={434} width={pick.width - 68} height={320} />
        <list
          name="List"
          item="MingSelectHeroItem"
          x={52}
          y={448}
          width={pick.width - 94}
          height={292}
          flow="flowRow"
          perLine={4}
          columnGap={15}
          lineGap={10}
        />
        <Button name="OkBtn" kind="yes" label="就他了" x={(pick.width - 230) / 2} y={776} />
      </Frame>
    </component>
  ),
  MingSelectHeroItem: (
    <component width={128} height={166}>
      <ItemIcon name="ItemIcon" x={4} y={4} />
      <Heading name="AddTxt" size={24} y={128} width={128} height={34} align="center" />
      <Holder name="AddNode" x={112} y={20} scaleX={0.5} scaleY={0.5} />
    </component>
  ),
});
