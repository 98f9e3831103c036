import { UnderBoard } from "../../../shared/battle";
import type { ButtonProps, ContainerProps, TransitionProps } from "../../../shared/layout/format";
import { Bar, Bright } from "../../../ui/layout";

/** Height of the board's middle over the screen's lower edge, on any screen. */
const boardHeight = 667;

const Whole = (props: ContainerProps) => (
  <component left={0} right={0} top={0} bottom={0} touchThrough {...props} />
);

/** Says what a round button is for, on its lower rim. */
const Word = ({ text }: { text: string }) => (
  <Bright text={text} size={24} x={-8} y={62} width={100} height={34} align="center" touchable={false} />
);

/** The round buttons at the edges. */
const Round = ({ image, word, ...props }: ButtonProps & { image: string; word?: string }) => (
  <button width={84} height={88} {...props}>
    <loader name="icon" url={`ui://Battle/${image}`} width={84} height={88} pivotX={0.5} pivotY={0.5} />
    {word ? <Word text={word} /> : null}
  </button>
);

/** Asks for attention: a short shake every now and then. */
const call: TransitionProps = {
  name: "call",
  steps: [
    { target: "icon", prop: "rotation", from: -9, to: 9, duration: 0.09, repeat: 5, yoyo: true },
    { target: "icon", prop: "rotation", from: 0, to: 0, start: 0.6, duration: 2.4 },
  ],
};

const pop = (target: string, name: string, from: number): TransitionProps => ({
  name,
  steps: [{ target, prop: "scale", from, to: 1, duration: 0.25, ease: "backOut" }],
});

/** The wall is hurt. */
const hit: TransitionProps = {
  name: "hit",
  steps: [
    { target: "wall", prop: "rotation", from: -12, to: 12, duration: 0.05, repeat: 5, yoyo: true },
    { target: "wall", prop: "scale", from: 1.35, to: 1, duration: 0.3, ease: "backOut" },
    { target: "wall", prop: "rotation", from: 0, to: 0, start: 0.31 },
  ],
};

/** A move that brought nothing: it drops off the badge. */
const waste: TransitionProps = {
  name: "waste",
  steps: [
    { target: "txtWaste", prop: "y", from: 20, to: 110, duration: 0.9, ease: "quadIn" },
    { target: "txtWaste", prop: "alpha", from: 1, to: 0, start: 0.55, duration: 0.35 },
  ],
};

/** The band opens, stands for a second in all, and closes. */
const present: TransitionProps = {
  name: "show",
  steps: [
    { target: "band", prop: "scaleY", from: 0, to: 1, duration: 0.14, ease: "backOut" },
    { target: "face", prop: "x", from: -160, to: 190, duration: 0.22, ease: "backOut" },
    { target: "txtBoss", prop: "x", from: 900, to: 300, duration: 0.22, ease: "backOut" },
    { target: "", prop: "alpha", from: 1, to: 1 },
    { target: "", prop: "alpha", from: 1, to: 0, start: 0.95, duration: 0.15 },
  ],
};

/** What lies over the battle: moves, day, wall and experience, the buttons, and the views that open. */
export const Hud = () => (
  <component name="GameUI" width={750} height={1334} top={0} bottom={0} centerX={0} touchThrough>
    <Whole name="bossAlert" touchable={false} />
    <Whole name="info" />
    <component name="bottomArea" width={750} height={0} centerX={0} bottom={boardHeight} touchThrough>
      <component
        name="areaHP"
        x={252}
        y={UnderBoard}
        width={474}
        height={64}
        touchable={false}
        transitions={[hit]}
      >
        <Bar name="progressHP" color="leaf" x={44} y={17} width={424} />
        <Bright name="txtHP" size={24} x={44} y={14} width={424} height={36} align="center" />
        <image name="wall" src="hud_wall" y={-2} pivotX={0.5} pivotY={0.5} />
        <component name="barShield" x={60} y={-14} width={394} height={34}>
          <Bar name="progressShield" thin color="sky" x={0} y={8} width={364} />
          <image src="hud_shield" x={348} y={-8} />
          <Bright name="txtShield" size={22} x={60} y={2} width={300} height={32} align="center" />
        </component>
      </component>
      <component name="expBar" x={252} y={UnderBoard + 56} width={474} height={40} touchable={false}>
        <Bar name="expProgress" thin color="grape" x={50} y={10} width={416} />
        <image name="expHead" src="hud_spark" x={50} y={0} width={40} height={40} pivotX={0.5} anchor />
        <Bright name="txtLevel" size={24} x={-6} y={0} width={60} height={40} align="center" />
      </component>
    </component>
    <component name="topArea" width={750} height={200} touchThrough>
      <Round name="btnPause" image="btn_pause" x={16} y={16} />
      <component
        name="areaDay"
        x={108}
        y={22}
        width={166}
        height={76}
        touchable={false}
        transitions={[pop("txtDay", "dawn", 1.8)]}
      >
        <image src="hud_sign" width={166} height={76} />
        <Bright text="第" size={22} x={14} y={8} width={26} height={54} />
        <Bright
          name="txtDay"
          size={32}
          x={38}
          y={8}
          width={90}
          height={54}
          align="center"
          pivotX={0.5}
          pivotY={0.5}
        />
        <Bright text="天" size={22} x={128} y={8} width={26} height={54} />
      </component>
      <component
        name="areaStep"
        x={291}
        y={8}
        width={168}
        height={172}
        pivotX={0.5}
        touchable={false}
        transitions={[pop("txtStep", "tick", 1.35), waste]}
      >
        <image src="hud_moves" />
        <Bright
          name="txtStep"
          size={72}
          x={14}
          y={20}
          width={140}
          height={84}
          align="center"
          pivotX={0.5}
          pivotY={0.5}
        />
        <Bright text="步" size={36} x={14} y={93} width={140} height={46} align="center" />
        <Bright
          name="txtWaste"
          text="-1"
          size={54}
          color="#ff6a55"
          x={130}
          y={20}
          width={90}
          height={66}
          alpha={0}
        />
      </component>
      <component
        name="hintStep0"
        width={750}
        height={84}
        y={172}
        touchable={false}
        visible={false}
        transitions={[
          {
            name: "show",
            steps: [
              { target: "hintStep1", prop: "scale", from: 2.4, to: 1, duration: 0.35, ease: "backOut" },
              { target: "hintStep1", prop: "alpha", from: 1, to: 0, start: 0.9, duration: 0.5 },
              { target: "hintStep2", prop: "alpha", from: 1, to: 0, start: 0.9, duration: 0.5 },
            ],
          },
        ]}
      >
        <Bright
          name="hintStep1"
          size={62}
          color="#ffe45c"
          x={246}
          width={70}
          height={84}
          align="center"
          pivotX={0.5}
          pivotY={0.5}
        />
        <Bright name="hintStep2" text="步后开战" size={42} x={316} width={180} height={84} />
      </component>
      <Round name="btnSpeed" image="btn_speed_0" x={650} y={16} />
      <button name="btnStats" mode="check" x={558} y={16} width={84} height={88}>
        <image src="btn_stats" states={["up", "down", "over", "disabled"]} />
        <image src="btn_stats_on" states={["selected", "selectedOver", "selectedDisabled"]} />
        <Word text="伤害" />
      </button>
      <list
        name="heroList"
        item="Battle/HeroHeadItem"
        x={108}
        y={26}
        width={290}
        height={64}
        flow="row"
        columnGap={6}
        scroll="none"
      />
    </component>
    <Round name="btnHelpSkill" image="btn_help_1" word="帮手" x={650} bottom={24} transitions={[call]} />
    <component
      name="bossBanner"
      width={750}
      height={190}
      centerX={0}
      centerY={60}
      touchable={false}
      visible={false}
      transitions={[present]}
    >
      <image name="band" src="hud_band" width={750} height={190} pivotX={0.5} pivotY={0.5} />
      <component name="face" x={190} y={105} width={1} height={1} />
      <Bright name="txtBoss" size={66} x={300} y={50} width={420} height={90} />
    </component>
    <Whole name="viewRoot" />
    <Whole name="waitingMask" touchThrough={false} visible={false} />
    <script id="GameUI" />
  </component>
);
