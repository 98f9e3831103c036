/*
 * Lays out the money drawing window: a mask over the whole 750 by 1334 screen and a 650 by 880
 * panel. Later elements lie above earlier ones, so the frame comes first and the close button
 * last. `FreeBtn` covers x 210 to 440, while the pair in `EarnNode` starts at 76 and 344 in the
 * same row, so they would overlap if shown together.
 */
import { inPackage } from "#layout";
import type { ButtonProps } from "../../shared/layout/format";
import {
  Bright,
  Button,
  CloseButton,
  Holder,
  Mask,
  Middle,
  RedDot,
  TitlePlate,
  TwoLineButton,
} from "../../ui/layout";

const width = 650;
const height = 880;
/**
 * Shared by the three draw buttons to keep them in one row.
 */
const buttons = { y: 734 };

/**
 * `flip` is taken out for the image; the other props go to the button after the defaults, so a
 * caller can replace even `y`.
 */
const Arrow = ({ flip, ...props }: ButtonProps & { flip?: "horizontal" }) => (
  <button width={68} height={72} y={300} {...props}>
    <image src="btn_arrow" width={68} height={72} flip={flip ?? "none"} />
    <RedDot name="RedNode" x={42} y={-8} />
  </button>
);

export default inPackage("MoneyDrawing", {
  MoneyDrawingView: (
    <component width={750} height={1334}>
      <Mask />
      <Middle width={width} height={height}>
        <image src="frame_window" left={0} right={0} top={0} bottom={0} />
        <loader name="bg" x={26} y={26} fit="none" touchable={false} />
        <TitlePlate name="bigTitleTxt" width={width} y={-50} />
        <Holder name="eff" x={width / 2} y={330} />
        <loader name="descBg" x={40} y={566} width={width - 80} height={142} fit="free" touchable={false} />
        <Bright name="LessAwardTxt" x={50} y={580} width={width - 100} height={50} align="center" />
        <Bright name="UsedTxt" size={25} x={70} y={640} width={250} height={44} align="center" />
        <Bright name="RefTxt" size={25} x={330} y={640} width={250} height={44} align="center" />
        <TwoLineButton name="FreeBtn" kind="go" x={(width - 230) / 2} {...buttons} />
        <component name="EarnNode" width={width} height={height} touchThrough>
          <TwoLineButton name="OneBtn" kind="no" x={76} {...buttons} />
          <TwoLineButton name="MoreBtn" kind="go" x={width - 230 - 76} {...buttons} />
        </component>
        <Button name="ADBtn" kind="smallExtra" x={width - 176} y={480} />
        <Arrow name="leftBtn" x={18} />
        <Arrow name="rightBtn" x={width - 86} flip="horizontal" />
        <CloseButton x={width - 66} y={-14} />
      </Middle>
    </component>
  ),
});
