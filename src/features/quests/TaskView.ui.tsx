import { inPackage } from "#layout";
import { GoalRow, PointBar, PopUp, TabList, tabSize } from "../../ui/layout";

const window = { width: 716, height: 1070 };
const edge = 26;
const width = window.width - 2 * edge;
const tabs = 72;
const top = tabs + tabSize[1] + 10;
const points = 138;

export default inPackage("Task", {
  TaskView: (
    <PopUp title="任务" {...window}>
      <image src="well" x={edge - 8} y={top - 14} width={width + 16} height={window.height - top - 16} />
      <TabList name="taskTabList" item="Comm/Tab" x={edge + 10} y={tabs} width={width - 20} />
      <component
        name="DayTaskNode"
        x={edge}
        y={top}
        width={width}
        height={window.height - top - 40}
        touchThrough
      >
        <PointBar unit="活跃" x={14} width={width - 28} />
        <list
          name="taskList"
          item="TaskItem"
          y={points}
          width={width}
          height={window.height - top - 44 - points}
          lineGap={10}
        />
      </component>
    </PopUp>
  ),
  TaskItem: (
    <GoalRow width={width}>
      <image name="gateLock" src="lock" x={width - 232} y={16} width={32} height={38} visible={false} />
    </GoalRow>
  ),
});
