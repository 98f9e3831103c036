import type { ContainerProps } from "../../shared/layout/format";
import { Bright } from "./text";

const entry = { width: 84, height: 76, gap: 8, perLine: 4 };
const panel = {
  width: entry.perLine * (entry.width + entry.gap) + 28,
  height: 2 * (entry.height + entry.gap) + 28,
};
const head = { width: 168, height: 64 };

/** An entry of a filter, for `FitleItem` in code: a job, a part, or all. */
export const FilterItem = () => (
  <button width={entry.width} height={entry.height}>
    <loader name="Bg" width={entry.width} height={entry.height} fit="free" touchable={false} />
    <loader
      name="Icon"
      x={entry.width / 2}
      y={entry.height / 2 - 3}
      pivotX={0.5}
      pivotY={0.5}
      anchor
      touchable={false}
    />
    <Bright
      name="AllTxt"
      text="全部"
      size={24}
      width={entry.width}
      height={entry.height - 8}
      align="center"
    />
  </button>
);

/** What a list shows, for `FilterBGDownNode` in code: a button, and the choice that opens below it. */
export const Filter = ({ toLeft = false, ...props }: ContainerProps & { toLeft?: boolean }) => (
  <component name="FilterNode" width={head.width} height={head.height} touchThrough {...props}>
    <button name="Head" width={head.width} height={head.height}>
      <image src="common_btn_mini_lan" width={head.width} height={head.height} />
      <Bright name="AllTxt" text="全部" size={26} x={22} width={84} height={head.height - 8} align="center" />
      <loader name="Icon" x={40} y={8} width={44} height={44} touchable={false} />
      <image
        name="Arrow"
        src="arrow_up"
        x={head.width - 42}
        y={head.height / 2 - 4}
        width={30}
        height={25}
        pivotX={0.5}
        pivotY={0.5}
        anchor
      />
    </button>
    <component
      name="DownNode"
      x={toLeft ? head.width - panel.width : 0}
      y={head.height + 6}
      {...panel}
      visible={false}
    >
      <image src="card" left={0} right={0} top={0} bottom={0} />
      <list
        name="List"
        item="Comm/FilterItem"
        x={18}
        y={16}
        width={panel.width - 28}
        height={panel.height - 28}
        flow="flowRow"
        perLine={entry.perLine}
        columnGap={entry.gap}
        lineGap={entry.gap}
        scroll="none"
      />
    </component>
  </component>
);
