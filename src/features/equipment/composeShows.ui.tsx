import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Bright, Holder, ItemIcon, itemSize, Mask } from "../../ui/layout";
import { PropertyRows } from "./pieces";

const stage = { width: 750, height: 800 };
const middle = { x: 375, y: 300 };
const half = itemSize / 2;

/** A piece that flies into the one that stays. */
const Flying = ({ index, x, y }: { index: number; x: number; y: number }) => (
  <component
    name={`Item${index}`}
    x={x - half}
    y={y - half}
    width={itemSize}
    height={itemSize}
    pivotX={0.5}
    pivotY={0.5}
  >
    <ItemIcon name="ItemIcon" />
    <Holder name="Effect" x={half} y={half} />
  </component>
);

/** From its place into the middle, where it vanishes. */
const join = (index: number, x: number, y: number) => [
  {
    target: `Stage.Item${index}`,
    prop: "x",
    from: x - half,
    to: middle.x - half,
    start: 0.25,
    duration: 0.7,
    ease: "cubicIn",
  } as const,
  {
    target: `Stage.Item${index}`,
    prop: "y",
    from: y - half,
    to: middle.y - half,
    start: 0.25,
    duration: 0.7,
    ease: "backIn",
  } as const,
  { target: `Stage.Item${index}`, prop: "scale", from: 1, to: 0.4, start: 0.6, duration: 0.35 } as const,
  { target: `Stage.Item${index}`, prop: "alpha", from: 1, to: 0, start: 0.9, duration: 0.05 } as const,
];
/** The show goes on until the light has burst. */
const rest = { target: "Stage.TipsNode", prop: "alpha", from: 0, to: 0, start: 1.3, duration: 0.1 } as const;

const [left, right] = [
  { x: 180, y: 560 },
  { x: 570, y: 560 },
];

export default inPackage("EquipComp", {
  EquipCompAnimView: (
    <component
      width={750}
      height={1334}
      transitions={[
        { name: "OneCompAnim", steps: [...join(1, left.x, left.y), rest] },
        { name: "CompAnim", steps: [...join(1, left.x, left.y), ...join(2, right.x, right.y), rest] },
        {
          name: "PropertyAnim",
          steps: [
            { target: "Stage.SuccessTxt", prop: "scale", from: 1.8, to: 1, duration: 0.3, ease: "backOut" },
            { target: "Stage.PropertyNode", prop: "alpha", from: 0, to: 1, start: 0.2, duration: 0.25 },
            { target: "Stage.TipsNode", prop: "alpha", from: 0, to: 1, start: 0.5, duration: 0.25 },
          ],
        },
      ]}
    >
      <Mask />
      <component name="Stage" {...stage} centerX={0} centerY={-60} touchThrough>
        <Holder name="Bottom" {...middle} />
        <Flying index={1} {...left} />
        <Flying index={2} {...right} />
        <Holder name="Text" {...middle} />
        <Bright
          name="SuccessTxt"
          text="合成成功"
          size={60}
          color={textColors.bright}
          x={175}
          y={20}
          width={400}
          height={90}
          align="center"
          pivotX={0.5}
          pivotY={0.5}
          visible={false}
        />
        <PropertyRows x={75} y={500} />
        <component name="TipsNode" y={690} width={750} height={44} touchable={false} visible={false}>
          <Bright text="点一下，继续" size={28} width={750} height={44} align="center" />
        </component>
      </component>
      <component name="Item0" width={itemSize} height={itemSize} touchable={false} visible={false}>
        <ItemIcon name="ItemIcon" />
      </component>
    </component>
  ),

  OneCompAnimView: (
    <component width={750} height={1334}>
      <Mask />
      <component name="Stage" {...stage} centerX={0} centerY={-60} touchable={false}>
        <Holder name="Bottom" {...middle} />
        {Array.from({ length: 10 }, (_, index) => (
          <component
            name={`Item${index}`}
            x={middle.x}
            y={middle.y - 150}
            width={itemSize}
            height={itemSize}
            pivotX={0.5}
            pivotY={0.5}
            anchor
            visible={false}
          >
            <ItemIcon name="ItemIcon" />
            <Holder name="Effect" x={half} y={half} />
          </component>
        ))}
        <Holder name="Center" {...middle} />
        <Holder name="Text" {...middle} />
      </component>
    </component>
  ),
});
