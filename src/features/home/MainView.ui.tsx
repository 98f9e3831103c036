import { inPackage } from "#layout";
import type { TransitionProps, TransitionStep } from "../../shared/layout/format";
import { Bright, RedDot } from "../../ui/layout";
import { barOrder, buttonWidth, extraWidth, leftOf } from "./tabs";

const height = 134;
/** Of the chosen button; what stands on it keeps its shape by being as much narrower. */
const stretch = (buttonWidth + extraWidth) / buttonWidth;
const middle = { x: buttonWidth / 2, pivotX: 0.5, pivotY: 0.5, anchor: true } as const;

/** Seconds. */
const duration = 0.1;
const low = { icon: { size: 0.84, y: 62 }, name: { size: 0.86, y: 112 } };
const high = { icon: { size: 1.12, y: 42 }, name: { size: 1.1, y: 108 } };

/** Everything on the button goes to its place; the button itself grows or shrinks to the right. */
function change(name: string, { icon, name: text }: typeof low, width: number): TransitionProps {
  const place = (target: string, { size, y }: typeof icon): TransitionStep[] => [
    { target, prop: "y", to: y, duration, ease: "linear" },
    { target, prop: "scaleX", to: size / width, duration, ease: "linear" },
    { target, prop: "scaleY", to: size, duration, ease: "linear" },
  ];
  return {
    name,
    steps: [
      { prop: "scaleX", to: width, duration, ease: "linear" },
      ...place("Icon", icon),
      ...place("Name", text),
    ],
  };
}

const nod: TransitionProps = {
  name: "AnimClick",
  steps: [
    { target: "Icon", prop: "y", from: high.icon.y - 14, to: high.icon.y, duration: 0.3, ease: "backOut" },
  ],
};

const Tab = ({ index, place }: { index: number; place: number }) => (
  <button
    name={`MainBtn${index}`}
    x={leftOf(place, barOrder.indexOf(0))}
    bottom={0}
    width={buttonWidth}
    height={height}
    pivotX={0}
    pivotY={1}
    downEffect={0}
    transitions={[change("AnimBig", high, stretch), change("AnimMin", low, 1), nod]}
  >
    <image
      src="dock_chosen"
      width={buttonWidth * stretch}
      height={height}
      scaleX={1 / stretch}
      states={["selected"]}
    />
    <image src="lock" states={["up"]} visible={false} name="Lock" />
    <component
      name="Icon"
      {...middle}
      y={low.icon.y}
      width={92}
      height={92}
      scaleX={low.icon.size}
      scaleY={low.icon.size}
      touchable={false}
    >
      <loader name="Icon" width={92} height={92} />
      <RedDot name="RedDot" x={66} y={-4} />
    </component>
    <Bright
      name="Name"
      size={26}
      {...middle}
      y={low.name.y}
      width={120}
      height={36}
      scaleX={low.name.size}
      scaleY={low.name.size}
      align="center"
      touchable={false}
    />
    <button name="LockBtn" y={14} width={buttonWidth} height={height - 14} downEffect={0}>
      <image src="lock" x={82} y={24} width={34} height={41} />
    </button>
  </button>
);

export default inPackage("Main", {
  MainView: (
    <component width={750} height={1334} touchThrough>
      <image src="dock" left={0} right={0} bottom={0} height={112} />
      {barOrder.map((index, place) => (
        <Tab index={index} place={place} />
      ))}
    </component>
  ),
});
