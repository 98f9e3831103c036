import { inPackage } from "#layout";
import { Bright, Button, Card, Heading, On, RedDot, Well } from "../../../ui/layout";

/** Three chapters are in view. */
const chapter = { width: 250, height: 150 };
const row = { width: 670, height: 178 };
const rows = 3;
const gap = 14;
const panel = { width: row.width + 40, height: rows * (row.height + gap) + 26 };

export default inPackage("ChapterBox", {
  ChapterBoxView: (
    <component width={750} height={1334}>
      <On ground="honey" text="章节宝箱" size={48} centerX={0} centerY={-440} touchable={false} />
      <list
        name="boxList"
        item="ChapterBoxItem"
        width={3 * chapter.width}
        height={chapter.height}
        centerX={0}
        centerY={-316}
        flow="row"
        scroll="horizontal"
      />
      <Well {...panel} centerX={0} centerY={60} />
      <list
        name="taskList"
        item="ChapterTaskItem"
        width={row.width}
        height={panel.height - 40}
        centerX={0}
        centerY={60}
        flow="column"
        lineGap={gap}
        scroll="vertical"
      />
      <button name="CloseBtn" x={20} bottom={40} width={104} height={84}>
        <image src="btn_back" />
      </button>
    </component>
  ),
  ChapterBoxItem: (
    <component {...chapter}>
      <image src="home_img_bx_lan" x={79} y={0} />
      <image src="home_sign" x={15} y={78} width={220} height={66} />
      <Bright name="chapterTxt" size={28} x={35} y={90} width={180} height={46} align="center" />
      <RedDot name="RedDot" x={208} y={72} />
    </component>
  ),
  ChapterTaskItem: (
    <Card {...row}>
      <Heading name="dayTxt" size={32} x={26} y={12} width={200} height={44} />
      <list
        name="itemList"
        item="Comm/ItemIcon"
        x={24}
        y={58}
        width={480}
        height={120}
        scaleX={0.9}
        scaleY={0.9}
        flow="row"
        columnGap={12}
        scroll="none"
      />
      <Button name="getBtn" kind="rowYes" x={row.width - 196} y={68} />
    </Card>
  ),
});
