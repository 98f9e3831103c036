import type { Color } from "../../../content/art/palette";
import type { ButtonProps, TextProps } from "../../shared/layout/format";
import type { Child } from "../../shared/layout/jsx-runtime";
import { RedDot } from "./marks";
import { On } from "./text";

/** The grounds that buttons have, with their sizes and colours. */
export const grounds = {
  /** The one thing to do on a screen. */
  main: ["common_btn_huang_max", 300, 104, "honey", 40],
  /** The answers of a pop-up. */
  yes: ["common_btn_tc_lv", 230, 92, "leaf", 34],
  go: ["common_btn_tc_huang", 230, 92, "honey", 34],
  no: ["common_btn_lan_plus", 230, 92, "sky", 34],
  stop: ["btn_red", 230, 92, "tomato", 34],
  /** Prices in shops. */
  buy: ["shangdian_btn_huang_max", 196, 78, "honey", 30],
  buyBlue: ["shangdian_btn_lan_max", 196, 78, "sky", 30],
  /** In the rows of lists. */
  rowYes: ["common_btn_mini_lv_175_71", 175, 71, "leaf", 28],
  rowGo: ["common_btn_mini_huang_175_71", 175, 71, "honey", 28],
  rowNo: ["common_btn_mini_175_71", 175, 71, "sky", 28],
  /** Beside other things. */
  smallYes: ["shangdian_btn_mini_lv", 150, 64, "leaf", 26],
  smallGo: ["common_btn_mini_huang", 150, 64, "honey", 26],
  smallNo: ["common_btn_mini_lan", 150, 64, "sky", 26],
  smallExtra: ["hero_btn_make", 150, 64, "grape", 26],
} as const satisfies Record<
  string,
  readonly [image: string, width: number, height: number, Color, size: number]
>;

export type ButtonKind = keyof typeof grounds;

type Props = Omit<ButtonProps, "title" | "icon"> & {
  kind: ButtonKind;
  /** Caption; code may change it later. */
  label?: string;
  /** Address of a picture left of the caption. */
  sign?: string;
  children?: Child;
};

/** Held at its centre, so that another picture or a longer text stays in its place. */
const centred = { pivotX: 0.5, pivotY: 0.5, anchor: true, touchable: false } as const;

/** Middle of the lit face: the lip below does not count. */
const middle = (height: number) => Math.round(height * 0.45);

/** What all buttons have: "Bg", "Icon" and "RedNode", with the captions between them. */
function Ground({
  kind,
  sign = "",
  signLine = 1,
  children,
  ...props
}: Omit<Props, "label"> & { signLine?: number }) {
  const [image, width, height] = grounds[kind];
  const wide = props.width ?? width;
  const signSize = Math.round(height * (signLine > 1 ? 0.4 : 0.5));
  return (
    <button width={width} height={height} {...props}>
      <loader
        name="Bg"
        url={`ui://Comm/${image}`}
        x={wide / 2}
        y={height / 2}
        width={wide}
        height={height}
        fit="free"
        {...centred}
      />
      {children}
      <loader
        name="Icon"
        url={sign}
        x={wide * 0.25}
        y={middle(height) * signLine}
        width={signSize}
        height={signSize}
        {...centred}
      />
      <RedDot name="RedNode" x={wide - 26} y={-8} />
    </button>
  );
}

/** A text on the face of a button; `scale` and `line` are shares of a lone caption's size and height. */
function Caption({
  kind,
  scale = 1,
  line = 1,
  ...props
}: TextProps & { kind: ButtonKind; scale?: number; line?: number }) {
  const [, width, height, color, size] = grounds[kind];
  return (
    <On
      ground={color}
      size={Math.max(18, Math.round(size * scale))}
      x={width / 2}
      y={middle(height) * line}
      align="center"
      {...centred}
      {...props}
    />
  );
}

/** A button with one caption, "Txt". */
export function Button({ label = "", children, ...props }: Props) {
  const { kind, sign, width = grounds[kind][1] } = props;
  return (
    <Ground {...props}>
      <Caption kind={kind} name="Txt" text={label} x={width * (sign ? 0.6 : 0.5)} />
      {children}
    </Ground>
  );
}

/** A button that shows a price, "NumTxt", and above it the price that it had before, "OldTxt". */
export const PriceButton = ({
  label,
  old,
  ...props
}: Omit<Props, "children" | "width"> & { old?: string }) => (
  <Ground {...props}>
    <Caption kind={props.kind} name="OldTxt" text={old} scale={0.62} line={0.52} />
    <Caption kind={props.kind} name="NumTxt" text={label} scale={0.92} line={1.3} />
  </Ground>
);

/** A button with two lines: what it does, "btnTxt1", and beside the icon what it costs, "btnTxt2". */
export const TwoLineButton = ({
  label,
  cost,
  ...props
}: Omit<Props, "children" | "width"> & { cost?: string }) => (
  <Ground signLine={1.4} {...props}>
    <Caption kind={props.kind} name="btnTxt1" text={label} scale={0.8} line={0.6} />
    <Caption kind={props.kind} name="btnTxt2" text={cost} scale={0.72} line={1.4} />
  </Ground>
);
