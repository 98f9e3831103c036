import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import {
  BottomNode,
  Bright,
  GoalRow,
  OfferRow,
  PointBar,
  page,
  RedDot,
  TabList,
  Tray,
  tabSize,
} from "../../ui/layout";

const day = { width: 92, height: 78, gap: 9 };
const places = { title: 82, days: 322, tray: 408, points: 434, pages: 560 };
/** Eight chests need more than the page's width. */
const points = 0.9;
const rows = {
  x: page.edge,
  width: page.row,
  top: places.pages + tabSize[1] + 10,
  bottom: page.dock + 6,
  flow: "column",
  lineGap: 12,
  scroll: "vertical",
} as const;

export default inPackage("SevenDayCarnival", {
  SevenDayCarnivalView: (
    <component width={page.width} height={page.height}>
      <graph left={0} right={0} top={0} bottom={0} fillColor="#5fae57" />
      <loader name="bg" width={page.width} height={620} fit="none" touchable={false} />
      <component
        name="Node"
        width={page.width}
        height={page.height}
        top={0}
        bottom={0}
        touchThrough
        transitions={[
          {
            name: "CarnivalAni",
            steps: [
              { target: "title", prop: "scale", from: 0.6, to: 1, duration: 0.3, ease: "backOut" },
              { target: "tabList", prop: "x", from: 140, to: 26, duration: 0.3, ease: "quadOut" },
            ],
          },
        ]}
      >
        <Bright
          name="title"
          size={60}
          x={30}
          y={places.title + 76}
          width={380}
          height={80}
          pivotX={0.2}
          pivotY={0.5}
        />
        <loader
          name="titleBg"
          x={28}
          y={places.title + 160}
          width={300}
          height={46}
          fit="free"
          touchable={false}
        />
        <Bright name="timeTxt" size={22} x={46} y={places.title + 160} width={270} height={44} />
        <list
          name="tabList"
          item="CarnivalTabItem"
          x={page.edge}
          y={places.days}
          width={page.row}
          height={day.height + 6}
          flow="row"
          columnGap={day.gap}
          scroll="none"
        />
        <Tray top={places.tray} />
        <PointBar
          unit="积分"
          x={page.edge}
          y={places.points}
          width={page.row / points}
          scaleX={points}
          scaleY={points}
        />
        <loader
          name="childTabBg"
          x={page.edge}
          y={places.pages - 6}
          width={page.row}
          height={tabSize[1] + 8}
          fit="free"
          touchable={false}
        />
        <TabList
          name="childTabList"
          item="PageTab"
          x={page.edge + 4}
          y={places.pages - 2}
          width={page.row - 8}
        />
        <list name="taskList" item="CarnivalTaskItem" {...rows} />
        <list name="giftList" item="CarnivalGiftItem" {...rows} visible={false} />
      </component>
      <BottomNode name="CommTab" bottom={0} />
    </component>
  ),
  CarnivalTabItem: (
    <button width={day.width} height={day.height}>
      <loader
        name="sliderImg"
        x={-day.gap - 4}
        y={30}
        width={day.gap + 8}
        height={14}
        fit="free"
        touchable={false}
      />
      <loader name="normalImg" width={day.width} height={day.height} fit="free" touchable={false} />
      <Bright name="tabNumTxt" size={34} width={day.width} height={day.height - 8} align="center" />
      <image name="lockImg" src="lock" x={56} y={36} width={30} height={36} touchable={false} />
      <RedDot name="red" x={day.width - 30} y={-6} />
    </button>
  ),
  PageTab: (
    <button width={342} height={tabSize[1]} downEffect={0}>
      <loader name="BgDim" width={342} height={tabSize[1]} fit="free" touchable={false} />
      <loader name="BgBright" width={342} height={tabSize[1]} fit="free" touchable={false} />
      <loader name="NameDim" touchable={false} />
      <loader name="NameBright" touchable={false} />
      <Bright name="Name" size={30} width={342} height={tabSize[1] - 8} align="center" />
      <RedDot name="Tab1RedDot" x={304} y={-2} />
    </button>
  ),
  CarnivalTaskItem: (
    <GoalRow>
      <image src="step_on" x={page.row - 268} y={90} width={60} height={54} touchable={false} />
      <Bright
        name="pointTxt"
        size={24}
        color={textColors.light}
        x={page.row - 268}
        y={88}
        width={60}
        height={50}
        align="center"
      />
    </GoalRow>
  ),
  CarnivalGiftItem: <OfferRow />,
});
