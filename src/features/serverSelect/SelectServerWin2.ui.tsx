import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import type { ContainerProps } from "../../shared/layout/format";
import type { Child } from "../../shared/layout/jsx-runtime";
import { Heading, Note, PopUp, TabList, tabSize, Well } from "../../ui/layout";

const width = 660;
const edge = 30;
const panel = { x: edge, y: 72 + tabSize[1] - 4, width: width - 2 * edge, height: 560 };
const regions = 190;
const gap = 12;
const row = 84;

const inside = {
  y: gap,
  height: panel.height - 2 * gap,
  flow: "column",
  lineGap: 10,
  scroll: "vertical",
} as const;

/** A row that is lit while it is chosen. */
const Choice = ({ children, ...props }: ContainerProps & { children?: Child }) => (
  <component height={row} {...props}>
    <image name="BgDim" src="card" left={0} right={0} top={0} bottom={0} />
    <image name="BgBright" src="card_chosen" left={0} right={0} top={0} bottom={0} visible={false} />
    {children}
  </component>
);

const wide = panel.width - 2 * gap;
const narrow = wide - regions - gap;

const Server = ({ width }: { width: number }) => (
  <Choice width={width}>
    <loader name="ServerStateImg" x={20} y={24} width={32} height={32} />
    <Heading name="Name" size={26} x={66} width={width - 190} height={row - 6} />
    <Note name="Level" size={22} x={width - 116} width={100} height={row - 6} align="right" />
  </Choice>
);

export default inPackage("SelectServer", {
  SelectServerWin: (
    <PopUp title="选择区服" width={width} height={panel.y + panel.height + 90}>
      <TabList name="Tab" item="Comm/NarrowTab" x={edge + 16} y={72} width={panel.width - 32} />
      <Well {...panel} />
      <list
        name="MaxServerList"
        item="ServerItem"
        {...inside}
        x={edge + gap}
        y={panel.y + gap}
        width={wide}
      />
      <component name="ServerRoot" {...panel} touchThrough visible={false}>
        <list name="RegionList" item="RegionServerItem" {...inside} x={gap} width={regions} />
        <list name="ServerList" item="NarrowServerItem" {...inside} x={2 * gap + regions} width={narrow} />
      </component>
      <list
        name="ServerStateList"
        item="ServerStateItem"
        x={edge}
        y={panel.y + panel.height + 20}
        width={panel.width}
        height={40}
        flow="row"
        align="center"
        columnGap={36}
        scroll="none"
      />
    </PopUp>
  ),

  ServerItem: <Server width={wide} />,
  NarrowServerItem: <Server width={narrow} />,

  RegionServerItem: (
    <Choice width={regions}>
      <Heading name="Name" size={26} x={10} width={regions - 20} height={row - 6} align="center" />
    </Choice>
  ),

  ServerStateItem: (
    <component width={110} height={40}>
      <loader name="StateImage" y={4} width={32} height={32} />
      <Note name="Name" size={24} color={textColors.body} x={42} width={66} height={40} />
    </component>
  ),
});
