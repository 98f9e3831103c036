/*
 * Lays out the bag window, top to bottom: tabs, a sunken panel with the item grid and a note for
 * an empty tab, and the count below. `BagView` looks up `Table`, `ItemList`, `Empty` and `NumTex`
 * by name.
 */
import { inPackage } from "#layout";
import { Empty, Note, PopUp, TabList, tabSize, Well } from "../../ui/layout";

const width = 700;
const edge = 26;
/**
 * The panel starts 4 above the lower edge of the tabs.
 */
const top = 64 + tabSize[1] - 4;
const panel = { width: width - 2 * edge, height: 700 };
/**
 * The list is shrunk by this, so its size is divided by it first: (648 - 12) / 0.94 is about 677,
 * which appears as 636 again.
 */
const scale = 0.94;

export default inPackage("Bag", {
  BagView: (
    <PopUp width={width} height={top + panel.height + 84}>
      <TabList name="Table" item="Comm/NarrowTab" x={edge + 16} y={64} width={panel.width - 32} />
      <Well x={edge} y={top} {...panel} />
      <list
        name="ItemList"
        item="Comm/ItemIcon"
        x={edge + 10}
        y={top + 4}
        width={(panel.width - 12) / scale}
        height={(panel.height - 8) / scale}
        scaleX={scale}
        scaleY={scale}
        flow="flowRow"
        perLine={5}
        columnGap={12}
        lineGap={14}
        margin={[14, 0, 14, 0]}
      />
      <component name="Empty" x={(width - 500) / 2} y={340} width={500} height={230} touchThrough>
        <Empty picture="home_icon_24" text="这里还空着" hint="战斗、任务和商店都会往里装" />
      </component>
      <Note
        name="NumTex"
        size={24}
        x={edge}
        y={top + panel.height + 6}
        width={panel.width}
        height={36}
        align="center"
      />
    </PopUp>
  ),
});
