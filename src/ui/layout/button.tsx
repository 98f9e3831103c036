import type { Color } from "../../../content/art/palette";
import type { ButtonProps } from "../../shared/layout/format";
import { RedDot } from "./marks";
import { On } from "./text";

/** The grounds that buttons have, with their sizes and colours. */
const grounds = {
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
  children?: unknown;
};

/** Held at its centre, so that another picture or a longer text stays in its place. */
const centred = { pivotX: 0.5, pivotY: 0.5, anchor: true, touchable: false } as const;

/** What all buttons have: "Bg", "Icon" and "RedNode", with the captions between them. */
function Ground({ kind, sign = "", signY, children, ...props }: Omit<Props, "label"> & { signY?: number }) {
  const [image, width, height] = grounds[kind];
  const wide = props.width ?? width;
  const signSize = Math.round(height * (signY ? 0.4 : 0.5));
  return (
    <button width={width} height={height} pivotX={0.5} pivotY={0.5} {...props}>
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
      {children as never}
      <loader
        name="Icon"
        url={sign}
        x={wide * 0.25}
        y={signY ?? middle(height)}
        width={signSize}
        height={signSize}
        fit="scale"
        {...centred}
      />
      <RedDot name="RedNode" x={wide - 26} y={-8} />
    </button>
  );
}

/** Middle of the lit face: the lip below does not count. */
const middle = (height: number) => Math.round(height * 0.45);

/** A button with one caption, "Txt". */
export function Button({ label = "", children, ...props }: Props) {
  const [, width, height, color, size] = grounds[props.kind];
  const x = (props.width ?? width) * (props.sign ? 0.6 : 0.5);
  return (
    <Ground {...props}>
      <On
        ground={color}
        name="Txt"
        text={label}
        size={size}
        x={x}
        y={middle(height)}
        align="center"
        {...centred}
      />
      {children as never}
    </Ground>
  );
}

/** A button that shows a price, "NumTxt", and above it the price that it had before, "OldTxt". */
export function PriceButton({ label = "", old = "", ...props }: Omit<Props, "children"> & { old?: string }) {
  const [, width, height, color, size] = grounds[props.kind];
  const x = (props.width ?? width) / 2;
  const y = middle(height);
  return (
    <Ground {...props}>
      <On
        ground={color}
        name="OldTxt"
        text={old}
        size={size * 0.62}
        x={x}
        y={y * 0.42}
        align="center"
        {...centred}
      />
      <On
        ground={color}
        name="NumTxt"
        text={label}
        size={size}
        x={x}
        y={y * 1.22}
        align="center"
        {...centred}
      />
    </Ground>
  );
}

/** A button with two lines: what it does, "btnTxt1", and beside the icon what it costs, "btnTxt2". */
export function TwoLineButton({
  label = "",
  cost = "",
  ...props
}: Omit<Props, "children"> & { cost?: string }) {
  const [, width, height, color, size] = grounds[props.kind];
  const x = (props.width ?? width) / 2;
  const y = middle(height);
  return (
    <Ground {...props}>
      <On
        ground={color}
        name="btnTxt1"
        text={label}
        size={size * 0.8}
        x={x}
        y={y * 0.56}
        align="center"
        {...centred}
      />
      <On
        ground={color}
        name="btnTxt2"
        text={cost}
        size={size * 0.72}
        x={x}
        y={y * 1.4}
        align="center"
        {...centred}
      />
    </Ground>
  );
}
