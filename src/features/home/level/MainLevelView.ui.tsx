import { inPackage } from "#layout";
import { textColors } from "../../../../content/art/palette";
import type { ContainerProps, TransitionProps, TransitionStep } from "../../../shared/layout/format";
import { Bar, Bright, Button, Heading, Holder, ItemIcon, On, RedDot } from "../../../ui/layout";

/** Of the design; taller screens leave more room between the parts. */
const height = 1334;
/** The middle of a part that lies between these heights, counted from the middle of the screen. */
const middle = (top: number, bottom: number) => (top + bottom - height) / 2;

const cell = { width: 88, height: 104 };

/** A menu button: what it looks like stands in its row of the menu table. */
const MenuButton = (props: ContainerProps) => (
  <button {...cell} {...props}>
    <Holder name="EffectAnim" x={44} y={38} />
    <loader name="IconImg" x={6} width={76} height={76} touchable={false} />
    <Bright name="Name" size={20} y={60} width={cell.width} height={28} align="center" touchable={false} />
    <Bright
      name="Time"
      size={18}
      y={82}
      width={cell.width}
      height={24}
      align="center"
      color={textColors.bright}
      touchable={false}
    />
    <component name="SubIcon" y={82} width={cell.width} height={26} touchable={false} visible={false}>
      <image name="SubIconBg" src="glass_round" x={14} width={60} height={24} />
      <loader name="iconImg" x={4} y={-1} width={26} height={26} touchable={false} />
      <Bright name="SubIconText" size={18} x={14} y={-4} width={60} height={32} align="center" />
    </component>
    <RedDot name="RedDot" x={53} y={0} />
  </button>
);

/** A column of menu buttons; further ones come up beside it. */
const Area = ({ name, isRight = false }: { name: string; isRight?: boolean }) => (
  <component
    name={name}
    x={isRight ? 746 : 4}
    centerY={middle(262, 262 + cell.height * 5 + 20)}
    width={cell.width}
    height={cell.height * 5 + 20}
    pivotX={isRight ? 1 : 0}
    anchor
    touchThrough
  >
    <loader
      name="Bg"
      url="ui://MainLevel/home_shelf"
      {...(isRight ? { left: 0, right: 0 } : { width: cell.width })}
      fit="free"
      touchable={false}
    />
    <list
      name="List"
      item="MainLevel/MenuCell"
      left={0}
      right={0}
      y={4}
      height={cell.height * 5 + 20}
      flow="flowColumn"
      perLine={5}
      bounce={false}
    />
    <button
      name="ListBtn"
      mode="check"
      {...(isRight ? { left: -48 } : { right: -48 })}
      y={cell.height * 2}
      width={44}
      height={64}
    >
      <image src="home_more" flip={isRight ? "none" : "horizontal"} states={["up"]} />
      <image src="home_more" flip={isRight ? "horizontal" : "none"} states={["selected"]} />
      <RedDot name="Reddot" x={isRight ? -12 : 22} y={-10} />
    </button>
  </component>
);

const breathe = (seconds: number): TransitionProps => ({
  name: "idle",
  steps: [
    { target: "IconImg", prop: "scaleY", from: 1, to: 1.045, duration: seconds, ease: "quadInOut" },
    { target: "IconImg", prop: "scaleY", to: 1, start: seconds, duration: seconds, ease: "quadInOut" },
  ],
});

const hero = { width: 176, height: 214 };
const figure = 184;

const Hero = ({ slot }: { slot: number }) => (
  <button name={`battle${slot}`} x={slot * hero.width} y={slot % 3 ? 0 : -12} {...hero} downEffect={0}>
    <image src="home_shade" x={hero.width / 2 - 66} y={156} width={132} height={34} />
    <component
      name="AnimNode"
      y={-8}
      {...hero}
      pivotX={0.5}
      pivotY={0.85}
      touchable={false}
      transitions={[breathe(1.3 + slot * 0.17)]}
    >
      <loader
        name="IconImg"
        x={hero.width / 2}
        y={figure}
        width={figure}
        height={figure}
        pivotX={0.5}
        pivotY={1}
        anchor
      />
    </component>
    <image src="home_peg" x={22} y={174} width={132} height={38} />
    <loader name="JobImg" x={10} y={168} width={44} height={44} touchable={false} />
    <Heading
      name="LevelTxt"
      size={23}
      x={54}
      y={175}
      width={96}
      height={32}
      align="center"
      touchable={false}
    />
    <image name="UpMark" src="home_rise" x={136} y={152} visible={false} />
  </button>
);

/** The days of the chapter as a way, with a chest behind each part of it. */
const way = { top: 604, chest: 92 };

const Chest = ({ index }: { index: number }) => (
  <button
    name={`Box${index}`}
    x={202 + index * 123}
    centerY={middle(way.top, way.top + way.chest + 14)}
    width={100}
    height={way.chest + 14}
  >
    <Holder name="EffectParent" x={50} y={way.chest / 2} />
    <loader name="BoxImg" x={4} width={way.chest} height={way.chest} touchable={false} />
    <Holder name="EffectParentOpen" x={50} y={way.chest / 2} />
    <Bright text="第" size={19} x={16} y={way.chest - 14} touchable={false} />
    <Bright
      name="LevelTxt"
      size={24}
      x={50}
      y={way.chest - 2}
      pivotX={0.5}
      pivotY={0.5}
      anchor
      color={textColors.bright}
      touchable={false}
    />
    <Bright text="天" size={19} x={64} y={way.chest - 14} touchable={false} />
    <RedDot name="RedNode" x={74} y={-8} />
  </button>
);

const barTop = way.top + 52;

const Mark = ({ index, x }: { index: number; x: number }) => (
  <component
    name={`Point${index}`}
    x={x}
    centerY={middle(barTop - 3, barTop + 23)}
    width={13}
    height={26}
    pivotX={0.5}
    pivotY={0.5}
    touchable={false}
  >
    <image src="home_stone" x={-6} visible={index > 0 && index < 5} />
    <image name="P01" src="home_stone_lit" x={-6} visible={index === 1} />
  </component>
);

/** To the chapter before, or after. */
const Arrow = ({ name, centerX, flip }: { name: string; centerX: number; flip?: "horizontal" }) => (
  <button name={name} centerX={centerX} centerY={middle(176, 248)} width={68} height={72} visible={false}>
    <image src="btn_arrow" flip={flip} />
    <component name="RedNode" visible={false}>
      <component name="RedNum" />
      <component name="RedImgWithNum" />
    </component>
  </button>
);

const island = { top: 236, width: 512, height: 368, foot: 560 };

const Island = ({ name, visible }: { name: string; visible?: boolean }) => (
  <loader
    name={name}
    centerX={0}
    centerY={middle(island.top, island.top + island.height)}
    width={island.width}
    height={island.height}
    pivotX={0.5}
    pivotY={0.5}
    anchor
    touchable={false}
    visible={visible}
  />
);

/** What stands on the way through a chapter, from the left. */
const alongWay = ["Point0", "Point1", "Box0", "Point2", "Box1", "Point3", "Box2", "Point4", "Point5"];
const board = ["ChapterSign", "ChapterName"];

/** One chapter gives way to the next: its way goes, and the board with its name turns away. */
const wayGoes: TransitionProps = {
  name: "wayGoes",
  steps: [
    ...[...alongWay, "RecordCount"].map(
      (target): TransitionStep => ({ target, prop: "scale", from: 1, to: 0, duration: 0.16, ease: "quadIn" }),
    ),
    { target: "ChapterBar", prop: "scaleX", from: 1, to: 0, duration: 0.16, ease: "quadIn" },
    ...board.map(
      (target): TransitionStep => ({
        target,
        prop: "scaleY",
        from: 1,
        to: 0,
        start: 0.34,
        duration: 0.12,
        ease: "quadIn",
      }),
    ),
  ],
};

/** The board shows the next name, and the new way grows from the left. */
const wayComes: TransitionProps = {
  name: "wayComes",
  steps: [
    ...board.map(
      (target): TransitionStep => ({
        target,
        prop: "scaleY",
        from: 0,
        to: 1,
        duration: 0.3,
        ease: "backOut",
      }),
    ),
    { target: "ChapterBar", prop: "scaleX", from: 0, to: 1, start: 0.1, duration: 0.4, ease: "quadOut" },
    ...[...alongWay, "RecordCount"].map(
      (target, index): TransitionStep => ({
        target,
        prop: "scale",
        from: 0,
        to: 1,
        start: 0.12 + index * 0.04,
        duration: 0.28,
        ease: "backOut",
      }),
    ),
  ],
};

export default inPackage("MainLevel", {
  MainLevelView: (
    <component width={750} height={height} transitions={[wayGoes, wayComes]}>
      <loader name="Bg" left={0} right={0} top={0} bottom={0} fit="cover" touchable={false} />
      <graph name="CloudsEffectNode" width={0} height={0} centerX={0} centerY={0} />
      <graph name="BirdsEffectNode" width={0} height={0} centerX={0} centerY={0} />
      <graph name="StarsFallEffectNode" width={0} height={0} centerX={0} centerY={0} />

      <Holder name="ArrivalBack" centerX={0} centerY={middle(island.foot, island.foot)} />
      <Island name="LastChapterImg" visible={false} />
      <Island name="ChapterBgImg" />
      <Holder name="AnimeNode" centerX={0} centerY={middle(island.top, island.top + island.height)} />
      <Holder name="ArrivalFront" centerX={0} centerY={middle(island.foot, island.foot)} />
      <component
        name="ChapterSign"
        width={340}
        height={74}
        centerX={0}
        centerY={middle(172, 246)}
        pivotX={0.5}
        pivotY={0.5}
        touchable={false}
      >
        <image src="home_sign" width={340} height={74} />
      </component>
      <On
        ground="wood"
        name="ChapterName"
        size={30}
        width={290}
        height={50}
        centerX={0}
        centerY={middle(182, 236)}
        pivotX={0.5}
        pivotY={0.5}
        align="center"
        touchable={false}
      />
      <Arrow name="LeftBtn" centerX={-208} />
      <Arrow name="RightBtn" centerX={208} flip="horizontal" />
      <Bright
        name="RecordCount"
        size={22}
        width={240}
        height={30}
        centerX={0}
        centerY={middle(246, 276)}
        pivotX={0.5}
        pivotY={0.5}
        align="center"
        touchable={false}
      />
      <button name="IntroBtn" centerX={196} centerY={middle(258, 334)} width={76} height={80}>
        <image src="home_intro" />
        <Bright text="介绍" size={20} y={60} width={76} height={28} align="center" touchable={false} />
      </button>
      <Holder name="EffectParent" centerX={196} centerY={middle(256, 332)} scaleX={0.72} scaleY={0.72} />

      <Bar
        name="ChapterBar"
        thin
        color="honey"
        width={460}
        centerX={0}
        centerY={middle(barTop, barTop + 20)}
      />
      {[147, 187, 308, 429, 550, 590].map((x, index) => (
        <Mark index={index} x={x} />
      ))}
      {[0, 1, 2].map((index) => (
        <Chest index={index} />
      ))}
      <group name="ChapterImgGroup" members={["ChapterBgImg", "Box0"]} />

      <component
        name="BattleNode"
        width={4 * hero.width}
        height={hero.height}
        centerX={0}
        bottom={306}
        pivotX={0.5}
        pivotY={0.5}
        anchor
        touchThrough
      >
        {[0, 1, 2, 3].map((slot) => (
          <Hero slot={slot} />
        ))}
      </component>
      <component
        name="MidNode"
        x={375}
        y={760}
        width={0}
        height={cell.height}
        pivotX={0.5}
        pivotY={0.5}
        anchor
        touchThrough
      >
        <loader
          name="Bg"
          url="ui://MainLevel/home_shelf"
          centerX={0}
          width={0}
          height={cell.height}
          fit="free"
          touchable={false}
        />
        <list
          name="List"
          item="MainLevel/MenuCell"
          centerX={0}
          width={0}
          height={cell.height}
          flow="row"
          align="center"
          scroll="none"
        />
      </component>
      <Area name="Left" />
      <Area name="Right" isRight />
      <group name="SideNode" members={["Left", "Right"]} />

      <component name="taskObjNode" width={470} height={60} centerX={0} bottom={244} visible={false}>
        <image name="bg" src="glass_round" left={0} right={0} top={0} bottom={0} />
        <Holder name="eff" x={235} y={30} />
        <ItemIcon name="itemIcon" x={-24} y={-30} scaleX={0.46} scaleY={0.46} />
        <image name="baoxiangImg" src="home_img_bx_lan" x={6} width={56} height={56} />
        <Bright name="descTxt" size={22} x={72} y={10} width={280} height={40} />
        <Bright name="proTxt" size={24} x={356} y={10} width={104} height={40} align="right" />
        <RedDot name="RedDot" x={446} y={-12} />
      </component>

      <Button name="StartBtn" kind="main" width={340} centerX={0} bottom={142}>
        <On
          ground="honey"
          name="StartTxt"
          text="出 发"
          size={44}
          x={170}
          y={34}
          pivotX={0.5}
          pivotY={0.5}
          anchor
          touchable={false}
        />
        <image src="common_huobi_btn_tili" x={122} y={54} width={36} height={36} />
        <On ground="honey" name="ConsumeTxt" size={28} x={166} y={54} height={36} touchable={false} />
        <Holder name="Shine" x={170} y={52} />
      </Button>
      <button name="DayChallBtn" x={12} bottom={148} width={92} height={92} visible={false}>
        <loader name="JobImg" x={13} y={2} width={66} height={66} touchable={false} />
        <Bright text="今日祝福" size={20} y={66} width={92} height={28} align="center" touchable={false} />
        <RedDot name="RedDot" x={66} y={-4} />
      </button>
      <button name="ChapterBtn" x={622} bottom={148} width={92} height={92} visible={false}>
        <image src="home_chapter" />
        <Bright text="章节介绍" size={20} y={66} width={92} height={28} align="center" touchable={false} />
        <RedDot name="RedDot" x={66} y={-4} />
      </button>
      <MenuButton name="GameMomentView" x={104} bottom={142} visible={false} />

      <component name="Node" width={750} height={170} touchThrough>
        <image src="glass" x={76} y={98} width={430} height={66} />
        <Bright name="NameTxt" size={25} x={156} y={100} width={186} height={36} ellipsis />
        <Bar name="LevelProgressBar" thin color="sky" x={154} y={138} width={188} />
        <image src="home_power" x={350} y={108} />
        <Bright
          name="BpTxt"
          size={28}
          x={396}
          y={108}
          width={104}
          height={44}
          color={textColors.bright}
          touchable={false}
        />
        <component name="IconFrame" x={8} y={18} width={140} height={140} touchable={false}>
          <loader name="Icon" x={18} y={18} width={104} height={104} />
          <loader name="IconFrame" width={140} height={140} />
          <RedDot name="RedNode" x={110} y={0} />
        </component>
        <Bright
          name="LvTxt"
          size={26}
          x={28}
          y={126}
          width={100}
          height={36}
          align="center"
          touchable={false}
        />
        <button name="ClickBtn" x={8} y={18} width={340} height={146} downEffect={0} />
        <button name="VipBg" x={514} y={102} width={92} height={58} visible={false}>
          <image src="common_daoju_vip" width={58} height={58} />
        </button>
        <Bright
          name="VipTxt"
          size={24}
          x={568}
          y={112}
          width={60}
          height={36}
          touchable={false}
          visible={false}
        />
      </component>
      <component
        name="TabNode"
        x={694}
        y={150}
        width={84}
        height={84}
        pivotX={0.5}
        pivotY={0.5}
        anchor
        touchThrough
      >
        <button name="SettingBtn" width={84} height={84}>
          <image src="main_btn_set" />
          <RedDot name="RedDot" x={58} y={-4} />
        </button>
      </component>
    </component>
  ),
  MenuCell: <MenuButton />,
});
