import type { ContainerProps } from "../../shared/layout/format";
import type { Child } from "../../shared/layout/jsx-runtime";
import { ItemIcon, itemSize } from "./item";
import { page, trayRows } from "./page";
import { RowCard } from "./rows";
import { Bright } from "./text";

/**
 * A ladder of awards: steps on a line, and beside each the awards that it opens, a column for each kind of player.
 * `LadderItem` shows a step in code.
 */
export const ladder = { height: 152, gap: 8, line: 110 };

/** Place of the line and of the columns, for two columns or three. */
const places = (columns: 2 | 3) => {
  const width = (page.row - ladder.line) / columns;
  const isMiddle = columns === 2;
  return {
    width,
    line: isMiddle ? width : 0,
    column: (index: number) => (isMiddle ? index * (width + ladder.line) : ladder.line + index * width),
  };
};

/** An icon that glows while its award can be claimed. */
export const ReadyIcon = (props: ContainerProps) => (
  <component
    width={itemSize}
    height={itemSize}
    transitions={[
      {
        name: "ready",
        steps: [
          {
            target: "Ready",
            prop: "alpha",
            from: 1,
            to: 0.35,
            duration: 0.7,
            ease: "quadInOut",
            repeat: 1,
            yoyo: true,
          },
        ],
      },
    ]}
    {...props}
  >
    <image name="Ready" src="ready" x={-14} y={-14} touchable={false} />
    <ItemIcon name="ItemIcon" />
  </component>
);

/** One step of a ladder; children stand in front. */
export const LadderStep = ({
  columns = 2,
  children,
  ...props
}: ContainerProps & { columns?: 2 | 3; children?: Child }) => {
  const { width, line, column } = places(columns);
  const middle = line + ladder.line / 2;
  const height = ladder.height + ladder.gap;
  return (
    <component width={page.row} height={height} {...props}>
      {Array.from({ length: columns }, (_, index) => (
        <RowCard
          name={`Card${index}`}
          x={column(index) + 4}
          y={ladder.gap / 2}
          width={width - 8}
          height={ladder.height}
        />
      ))}
      <image src="track" x={middle - 13} width={26} height={height} />
      <image name="LineAbove" src="track_filled" x={middle - 13} width={26} height={height / 2} />
      <image
        name="LineBelow"
        src="track_filled"
        x={middle - 13}
        y={height / 2}
        width={26}
        height={height / 2}
      />
      <image name="StepOff" src="step_off" x={middle - 39} y={height / 2 - 31} />
      <image name="StepOn" src="step_on" x={middle - 39} y={height / 2 - 31} />
      <Bright
        name="LevelTxt"
        size={28}
        x={middle - 36}
        y={height / 2 - 31}
        width={72}
        height={54}
        align="center"
      />
      {Array.from({ length: columns }, (_, index) => (
        <list
          name={`AwardsList${index}`}
          item="Comm/ReadyIcon"
          x={column(index) + 4}
          y={(height - itemSize) / 2 - 2}
          width={width - 8}
          height={itemSize}
          flow="row"
          columnGap={14}
          align="center"
          scroll="none"
        />
      ))}
      {children}
    </component>
  );
};

type HeadProps = ContainerProps & { names: readonly [string, string] | readonly [string, string, string] };

/** What each column is for, above the ladder. */
const LadderHead = ({ names, ...props }: HeadProps) => {
  const { width, column } = places(names.length);
  const flags = names.length === 2 ? ["flag_leaf", "flag_honey"] : ["flag_leaf", "flag_honey", "flag_grape"];
  return (
    <component width={page.row} height={72} touchable={false} {...props}>
      {names.map((name, index) => (
        <component x={column(index) + 14} width={width - 28} height={72}>
          <image src={flags[index]} left={0} right={0} />
          <Bright text={name} size={26} width={width - 28} height={56} align="center" />
        </component>
      ))}
    </component>
  );
};

/** A page's ladder under the names of its columns; `Ladder` in code shows it. */
export const LadderRows = ({
  names,
  item,
  rows = trayRows,
}: HeadProps & { item: string; rows?: { bottom: number } }) => (
  <>
    <list
      name="AwardList"
      item={item}
      {...trayRows}
      top={trayRows.top + 52}
      bottom={rows.bottom}
      margin={[10, 0, 10, 0]}
    />
    <LadderHead names={names} x={page.edge} y={trayRows.top - 14} />
  </>
);
