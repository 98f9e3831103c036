import { textColors } from "../../../../content/art/palette";
import type { ContainerProps, TransitionProps } from "../../../shared/layout/format";
import type { Child } from "../../../shared/layout/jsx-runtime";
import { Bar, Bright, Button, type ButtonKind, Holder, RedDot } from "../../../ui/layout";

export const cardSize = { width: 168, height: 258 };

/** Where a hero stands on the ground of a card, and how large. */
export interface Stand {
  width: number;
  height: number;
  /** Edge of the hero's picture, and where its feet are. */
  figure: number;
  feet: number;
  /** Of the strip with level or fragments. */
  foot: { x: number; y: number; width: number };
  starsY: number;
  /** Between the stars; below 0 they overlap. */
  starGap?: number;
  /** Alone on its meadow; the window tells the job. */
  isAlone?: boolean;
}

export const small: Stand = {
  ...cardSize,
  figure: 162,
  feet: 178,
  foot: { x: 17, y: 200, width: 134 },
  starsY: 172,
};

/** A stage of its own, for one hero alone. */
export const large: Stand = {
  width: 628,
  height: 376,
  figure: 292,
  feet: 306,
  foot: { x: 26, y: 318, width: 170 },
  starsY: 322,
  isAlone: true,
};

/** The hero breathes. */
const idle: TransitionProps = {
  name: "idle",
  steps: [
    { target: "IconImg", prop: "scaleY", from: 1, to: 1.04, duration: 1.3, ease: "quadInOut" },
    { target: "IconImg", prop: "scaleY", to: 1, start: 1.3, duration: 1.3, ease: "quadInOut" },
  ],
};

/** A new look comes with a jump and a flash of light. */
const won: TransitionProps = {
  name: "SummonAnim",
  steps: [
    { target: "AnimNode", prop: "scale", from: 0.4, to: 1.12, duration: 0.35, ease: "backOut" },
    {
      target: "AnimNode",
      prop: "rotation",
      from: -5,
      to: 5,
      start: 0.35,
      duration: 0.14,
      repeat: 3,
      yoyo: true,
    },
    { target: "AnimNode", prop: "rotation", to: 0, start: 0.91, duration: 0.08 },
    { target: "AnimNode", prop: "scale", to: 1, start: 0.91, duration: 0.16, ease: "backOut" },
  ],
};

const choiceScale = 0.76;
const choice = { width: 190, height: 64 };

/** One of the things to do with a hero, below the strip of its opened card. */
const Choice = ({
  name,
  kind,
  label,
  line,
}: {
  name: string;
  kind: ButtonKind;
  label: string;
  line: number;
}) => (
  <Button
    name={name}
    kind={kind}
    label={label}
    width={choice.width}
    x={(cardSize.width - choice.width) / 2}
    y={227 + line * 50}
    scaleX={choiceScale}
    scaleY={choiceScale}
    visible={false}
  />
);

const choices = ["SummonBtn", "RemoveBtn", "UpLevelBtn", "UseBtn", "InfoBtn"];

/** The card of a hero; `HeroCard` fills it. Children stand in front of all but the red dot. */
export const HeroCardBody = ({
  stand = small,
  children,
  ...props
}: ContainerProps & { stand?: Stand; children?: Child }) => {
  const { width, height, figure, feet, foot, starsY, starGap = 0, isAlone = false } = stand;
  const box = { width, height };
  const [badge, rim] = isAlone ? [62, 10] : [46, 1];
  return (
    <component {...box} transitions={[won]} {...props}>
      <component name="AnimNode" {...box} pivotX={0.5} pivotY={0.5} touchThrough>
        <component name="SubLayer" {...box} transitions={[idle]}>
          <loader name="Bg" {...box} fit="free" />
          {isAlone && <image src="hero_meadow" x={14} y={height - 172} />}
          <image src="hero_halo" x={(width - figure) / 2} y={feet - figure} width={figure} height={figure} />
          <image
            src="home_shade"
            x={(width - figure * 0.66) / 2}
            y={feet - figure * 0.1}
            width={figure * 0.66}
            height={figure * 0.16}
          />
          <loader
            name="IconImg"
            x={width / 2}
            y={feet}
            width={figure}
            height={figure}
            pivotX={0.5}
            pivotY={1}
            anchor
          />
          <loader name="JobImg" x={4} y={4} width={46} height={46} visible={!isAlone} />
          <component name="NoLockNode" x={foot.x} y={foot.y - 8} width={foot.width} height={52} touchThrough>
            <image src="glass" left={0} right={0} top={0} bottom={0} />
            <Bright name="UnLockTips" size={18} x={4} width={foot.width - 8} height={52} align="center" />
          </component>
          {isAlone && <image src="glass_round" {...foot} height={40} />}
          <component name="ExpNode" x={foot.x} y={foot.y} width={foot.width} height={30} touchThrough>
            <Bar name="bar" color="honey" width={foot.width} />
          </component>
        </component>
        <component name="UpperLayer" {...box} touchThrough>
          <loader
            name="CardLevelImg"
            x={width - badge - 2 * rim}
            y={rim}
            width={badge}
            height={badge}
            touchable={false}
          />
          <list
            name="StarList"
            item="MainHero/HeroStar"
            x={0}
            y={starsY}
            width={width}
            height={30}
            flow="row"
            columnGap={starGap}
            align="center"
            scroll="none"
            touchable={false}
          />
          <Bright
            name="LevelTxt"
            size={isAlone ? 32 : 24}
            {...foot}
            height={36}
            align="center"
            touchable={false}
          />
          <Bright
            name="SumTxt"
            size={22}
            x={4}
            y={foot.y - 34}
            width={width - 8}
            height={32}
            align="center"
            color={textColors.bright}
            touchable={false}
          />
          <Bright name="BarTex" size={20} {...foot} height={30} align="center" touchable={false} />
          <loader
            name="ExpTypeImg"
            url="ui://Comm/fragment"
            x={foot.x - 14}
            y={foot.y - 6}
            width={40}
            height={40}
            touchable={false}
          />
          <Choice name="SummonBtn" kind="smallYes" label="召 唤" line={0} />
          <Choice name="RemoveBtn" kind="smallNo" label="下 阵" line={0} />
          <Choice name="UseBtn" kind="smallYes" label="上 阵" line={0} />
          <Choice name="UpLevelBtn" kind="smallYes" label="升 级" line={1} />
          <Choice name="InfoBtn" kind="smallNo" label="详 情" line={1} />
          <group name="BtnS" members={choices} />
          <Bright
            name="HeroCount"
            size={24}
            x={width - 74}
            y={foot.y - 30}
            width={64}
            height={30}
            align="right"
            touchable={false}
            visible={false}
          />
          {children}
          <RedDot name="RedNode" x={width - 26} y={-8} />
          <Holder name="Better" visible={false} />
        </component>
        <Holder name="PrgAnimParent" x={width / 2} y={height / 2} />
        <Holder name="UpLevelAnimParent" x={width / 2} y={height / 2} />
      </component>
    </component>
  );
};
