import type { ButtonProps, ContainerProps } from "../../shared/layout/format";
import type { Child } from "../../shared/layout/jsx-runtime";
import { Holder, On, RedDot } from "../../ui/layout";
import { type ButtonKind, grounds } from "../../ui/layout/button";
import { drawCard } from "./cardPlaces";

const centred = { pivotX: 0.5, pivotY: 0.5, anchor: true } as const;

/** What was drawn, held at its middle; `size` makes it larger. `LotteryShowItem` fills it. */
export const DrawCard = ({ size = 1, ...props }: ContainerProps & { size?: number }) => {
  const [width, height] = [drawCard.width * size, drawCard.height * size];
  const picture = 250 * size;
  const plate = { width: width - 24 * size, height: 56 * size };
  return (
    <component width={width} height={height} {...centred} touchable={false} {...props}>
      <Holder name="effDown" x={width / 2} y={height / 2} scaleX={size} scaleY={size} />
      <loader name="bg" width={width} height={height} fit="free" />
      <loader name="icon" x={width / 2} y={height * 0.375} width={picture} height={picture} {...centred} />
      <loader name="Level" x={-8 * size} y={-10 * size} width={60 * size} height={52 * size} />
      <component name="hide" x={(width - plate.width) / 2} y={height - 81 * size} {...plate}>
        <image src="draw_plate" width={plate.width} height={plate.height} />
        <On
          ground="dusk"
          name="name"
          size={Math.round(21 * size)}
          width={plate.width}
          y={2 * size}
          height={28 * size}
          align="center"
        />
        <On
          ground="dusk"
          name="numTxt"
          size={Math.round(22 * size)}
          y={27 * size}
          width={plate.width}
          height={28 * size}
          align="center"
        />
      </component>
      <loader
        name="Frag"
        url="ui://Lottery/draw_fragment"
        x={width - 42 * size}
        y={-8 * size}
        width={48 * size}
        height={48 * size}
        visible={false}
      />
      <component
        name="New"
        x={width - 47 * size}
        y={-17 * size}
        width={62 * size}
        height={62 * size}
        visible={false}
      >
        <image src="draw_new" width={62 * size} height={62 * size} />
        <On
          ground="tomato"
          text="新"
          size={Math.round(27 * size)}
          width={62 * size}
          height={60 * size}
          align="center"
        />
      </component>
      <Holder name="effUp" x={width / 2} y={height / 2} scaleX={size} scaleY={size} />
    </component>
  );
};

type DrawButtonProps = ButtonProps & { kind: ButtonKind; dot?: string; children?: Child };

/** Draws once or ten times: what it does, and below the keys that it takes. */
export const DrawButton = ({ kind, dot = "RedNode", children, ...props }: DrawButtonProps) => {
  const [image, width, , color] = grounds[kind];
  const [wide, height] = [props.width ?? width, props.height ?? 104];
  return (
    <button width={wide} height={height} {...props}>
      <loader name="btnBg" url={`ui://Comm/${image}`} width={wide} height={height} fit="free" />
      <On
        ground={color}
        name="btnTxt"
        size={30}
        x={12}
        y={height * 0.1}
        width={wide - 24}
        height={40}
        align="center"
      />
      <loader name="btnIcon" x={wide / 2 - 62} y={height * 0.46} width={42} height={38} />
      <On
        ground={color}
        name="btnNumTxt"
        size={25}
        x={wide / 2 - 14}
        y={height * 0.46}
        width={90}
        height={38}
      />
      <group name="EarnNode" members={["btnIcon", "btnNumTxt"]} />
      {children}
      <RedDot name={dot} x={wide - 26} y={-8} />
    </button>
  );
};
