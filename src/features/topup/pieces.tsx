import { textColors } from "../../../content/art/palette";
import type { ContainerProps, TransitionProps } from "../../shared/layout/format";
import { Bright, Button, Heading, Holder, PopUp, RowCard, TabPanel, TwoLineButton } from "../../ui/layout";

const window = { width: 690, height: 1090 };
const edge = 30;
const row = { width: window.width - 2 * edge - 20, height: 142 };
const poster = { width: window.width - 2 * edge, height: 250 };
/** What a gear is about, on the right of the poster: a hero, or goods. */
const figure = { size: 230, x: 484, feet: 226 };
const tabs = poster.height + 76;
const panel = 3 * row.height + 2 * 10 + 94;
const buttons = tabs + panel + 64;

const breathe: TransitionProps = {
  name: "breathe",
  autoPlay: true,
  times: -1,
  steps: [
    { target: "FigureImg", prop: "scaleY", from: 1, to: 1.035, duration: 1.2, ease: "quadInOut" },
    { target: "FigureImg", prop: "scaleY", to: 1, start: 1.2, duration: 1.2, ease: "quadInOut" },
  ],
};

/** A whole window with gears behind tabs; `TopupView` in code shows it. */
export const TopupWindow = ({ title, item }: { title: string; item: string }) => (
  <PopUp title={title} {...window}>
    <loader name="TipImg" x={edge} y={66} {...poster} touchable={false} />
    {["EffectNode", "EffectNode2", "EffectNode3"].map((name) => (
      <Holder name={name} x={edge + poster.width / 2} y={66 + poster.height / 2} />
    ))}
    <component name="FigureNode" x={edge} y={66} {...poster} touchable={false} transitions={[breathe]}>
      <loader
        name="FigureImg"
        x={figure.x}
        y={figure.feet}
        width={figure.size}
        height={figure.size}
        pivotX={0.5}
        pivotY={0.93}
        anchor
      />
    </component>
    <Bright name="HeroTxt" size={44} x={edge + 26} y={100} width={330} height={64} />
    <Bright name="AboutTxt" size={28} x={edge + 26} y={168} width={330} height={44} />
    <TabPanel
      name="AwardList"
      item={item}
      x={edge}
      y={tabs}
      width={window.width - 2 * edge}
      height={panel}
      scroll="none"
    />
    <Heading
      name="WarningTxt"
      size={24}
      color={textColors.body}
      x={edge}
      y={tabs + panel + 12}
      width={window.width - 2 * edge}
      height={40}
      align="center"
    />
    <Button name="DualBtn1" kind="go" x={edge + 50} y={buttons} />
    <TwoLineButton name="DualBtn2" kind="go" x={window.width - edge - 280} y={buttons} />
    <component
      name="OffNode"
      x={window.width - edge - 92}
      y={buttons - 20}
      width={84}
      height={46}
      rotation={8}
      touchable={false}
    >
      <image src="tag" />
      <Bright name="TipTxt" size={22} width={78} height={42} align="center" />
    </component>
    <Button name="SingleBtn" kind="go" x={(window.width - 230) / 2} y={buttons} />
  </PopUp>
);

/** What a day of a gear brings. */
export const TopupDay = (props: ContainerProps) => (
  <RowCard {...row} {...props}>
    <Holder name="EffectNode" x={row.width / 2} y={row.height / 2} />
    <Heading name="Txt" size={32} x={28} y={40} width={130} height={60} />
    <list
      name="AwardList"
      item="Comm/ReadyIcon"
      x={190}
      y={10}
      width={row.width - 210}
      height={120}
      flow="row"
      columnGap={26}
      scroll="none"
    />
  </RowCard>
);
