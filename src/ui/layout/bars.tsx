import type { ContainerProps, ProgressProps } from "../../shared/layout/format";
import { RedDot } from "./marks";
import { Bright } from "./text";

type BarColor = "leaf" | "honey" | "sky" | "tomato" | "grape";

/** A progress bar in a dark groove. The thin one has no room for a caption. */
export const Bar = ({
  color = "leaf",
  thin = false,
  width,
  ...props
}: ProgressProps & { width: number; color?: BarColor; thin?: boolean }) => {
  const height = thin ? 20 : 30;
  return (
    <progress width={width} height={height} max={1} caption="none" touchable={false} {...props}>
      <image src={thin ? "bar_thin" : "bar"} left={0} right={0} top={0} bottom={0} />
      <image
        name="bar"
        src={thin ? `bar_thin_${color}` : `bar_${color}`}
        x={4}
        y={4}
        width={width - 8}
        height={thin ? 13 : 22}
      />
      {!thin && (
        <Bright name="title" size={20} left={0} right={0} width={width} height={height} align="center" />
      )}
    </progress>
  );
};

/**
 * One currency of the bar at the top: icon, amount, plus sign.
 * "Time" stands below it for what grows by itself.
 */
export const MoneyChip = ({ width = 176, ...props }: ContainerProps) => (
  <component width={width} height={60} {...props}>
    <component name="BatchingNode" width={width} height={60} touchThrough>
      <image src="glass_round" x={18} y={8} width={width - 22} height={44} />
      <loader name="Icon" x={0} y={2} width={56} height={56} />
      <Bright name="Count" size={24} x={58} y={10} width={width - 96} height={40} align="center" />
      <image name="PlusImg" src="btn_plus" x={width - 42} y={8} />
      <button name="ClickBtn" width={width} height={60} downEffect={0} />
      <RedDot name="RedNode" x={width - 22} y={-4} />
      <Bright
        name="Time"
        size={18}
        x={58}
        y={50}
        width={width - 96}
        height={26}
        align="center"
        visible={false}
      />
    </component>
  </component>
);
