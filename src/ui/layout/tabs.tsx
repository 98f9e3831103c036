import type { ContainerProps, ListProps } from "../../shared/layout/format";
import type { Child } from "../../shared/layout/jsx-runtime";
import { RedDot } from "./marks";
import { Bright } from "./text";

/** Size of a tab on the edge of a window. */
export const tabSize = [168, 78] as const;

/** A tab: code picks its pictures, mirrors its grounds, and sets its name and the colours of both states. */
export const Tab = ({ width = tabSize[0], children, ...props }: ContainerProps & { children?: Child }) => {
  const height = tabSize[1];
  const whole = { width, height, touchable: false };
  const ground = { ...whole, fit: "free", pivotX: 0.5 } as const;
  const name = { ...whole, align: "center", vAlign: "middle" } as const;
  return (
    <button width={width} height={height} downEffect={0} {...props}>
      <loader name="BgDim" url="ui://Comm/tab_dim" {...ground} />
      <loader name="BgBright" url="ui://Comm/tab_bright" {...ground} />
      <loader name="NameDim" {...name} />
      <loader name="NameBright" {...name} />
      <Bright name="Name" size={28} x={10} y={12} width={width - 20} height={height - 14} align="center" />
      {children}
      <image name="LockIcon" src="lock" x={width - 40} y={4} width={28} height={33} visible={false} />
      <RedDot name="Tab1RedDot" x={width - 36} y={0} />
    </button>
  );
};

/** A tab with a text of its own, "ItemName". */
export const LockTab = (props: ContainerProps) => (
  <Tab {...props}>
    <Bright
      name="ItemName"
      size={28}
      x={10}
      y={12}
      width={tabSize[0] - 20}
      height={tabSize[1] - 14}
      align="center"
    />
  </Tab>
);

/** The row of tabs above a window's paper. */
export const TabList = (props: ListProps) => (
  <list
    name="TabList"
    item="Comm/Tab"
    flow="row"
    height={tabSize[1]}
    columnGap={6}
    bounce={false}
    {...props}
  />
);

/** A list in a hollow of the paper; the list itself lies beside its ground, where code finds it by name. */
export const ListPanel = ({
  x = 0,
  y = 0,
  width,
  height,
  ...props
}: ListProps & { width: number; height: number }) => (
  <>
    <image src="well" x={x} y={y} width={width} height={height} />
    <list x={x + 10} y={y + 10} width={width - 20} height={height - 20} lineGap={10} {...props} />
  </>
);

/** A `ListPanel` with up to four tabs on its upper edge, for pop-ups; `y` is that of the tabs. */
export const TabPanel = ({
  tabs = "TabList",
  x = 0,
  y = 0,
  width,
  height,
  ...props
}: ListProps & { tabs?: string; width: number; height: number }) => (
  <>
    <TabList name={tabs} item="Comm/NarrowTab" x={x + 16} y={y} width={width - 32} />
    <ListPanel x={x} y={y + tabSize[1] - 4} width={width} height={height - tabSize[1] + 4} {...props} />
  </>
);

/** The bar along the lower edge of full-screen pages: the way back and the tabs, which may look otherwise. */
export const BottomNode = ({ tabs, ...props }: ContainerProps & { tabs?: ListProps }) => (
  <component name="BottomNode" width={750} height={112} {...props}>
    <image src="dock" left={0} right={0} top={0} bottom={0} />
    <TabList x={132} y={20} width={606} {...tabs} />
    <button name="CloseBtn" x={14} y={14} width={104} height={84}>
      <image src="btn_back" />
    </button>
  </component>
);
