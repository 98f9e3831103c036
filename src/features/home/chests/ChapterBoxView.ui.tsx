/*
 * Lays out the page of chapter chests: a strip of three chapters, the list of chests under it, and
 * the item of each list. The names given here are those by which the view and item classes find
 * their children.
 */
import { inPackage } from "#layout";
import { Button, Card, Heading, On, Page, PageTitle, page, RedDot, trayRows } from "../../../ui/layout";

/** Three chapters are in view. */
const chapter = { width: 250, height: 150 };
const row = { width: page.row, height: 178 };
/**
 * The chest list starts below the strip: 150 for its height and a gap of 16 put it at trayRows.top
 * + 162.
 */
const strip = trayRows.top - 4;
/**
 * Within the row; x and width leave 25 free at the right edge. The marks are centred on this
 * width, and both end at y 80: the worn one starts at 36, the lock at 37.
 */
const button = { x: row.width - 200, y: 68, width: 175 };

/** Above the word on a chest without a button: why there is none. */
const Mark = ({ name, src, width, height }: { name: string; src: string; width: number; height: number }) => (
  <image
    name={name}
    src={src}
    x={button.x + (button.width - width) / 2}
    y={button.y - height + 12}
    width={width}
    height={height}
  />
);

/**
 * Closed and Empty lie on the same spot, and ChapterBoxItem shows one of them at a time.
 */
export default inPackage("ChapterBox", {
  ChapterBoxView: (
    <Page color="leaf" picture="banner_chests">
      <PageTitle text="章节宝箱" />
      <list
        name="boxList"
        item="ChapterBoxItem"
        width={3 * chapter.width}
        height={chapter.height}
        y={strip}
        flow="row"
      />
      <list
        name="taskList"
        item="ChapterTaskItem"
        {...trayRows}
        top={strip + chapter.height + 16}
        lineGap={14}
      />
    </Page>
  ),
  ChapterBoxItem: (
    <component {...chapter}>
      <image name="Closed" src="home_img_bx_lan" x={79} y={0} />
      <image name="Empty" src="home_img_bx_lan2" x={79} y={0} />
      <image src="home_sign" x={15} y={78} width={220} height={66} />
      <On ground="wood" name="chapterTxt" size={28} x={35} y={90} width={180} height={46} align="center" />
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
      <Mark name="Claimed" src="worn" width={44} height={44} />
      <Mark name="Locked" src="lock" width={36} height={43} />
      <Button name="getBtn" kind="rowYes" x={button.x} y={button.y} />
    </Card>
  ),
});
