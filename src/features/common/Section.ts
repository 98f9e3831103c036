import { type Class, TimeMgr } from "../../base";
import { Events, type UiComponent, UiList } from "../../engine";
import { CellNode, type LoopItemBase, type LoopList } from "../../ui";

/**
 * A part of a page that scrolls as a whole, over a `SectionBody` of the layout: as high as its rows. Without any it
 * shows its `Empty`, or goes.
 *
 * However many rows there are, its list is no longer than the page's view: it goes along with the view and scrolls by
 * as much, so only rows that can be seen exist.
 */
export class Section<Row> extends CellNode {
  private loop!: LoopList<Row>;
  private list!: UiList;
  /** Scrolls, with the section as one of its children. */
  private page!: UiList;
  /** Where the layout has put the section's list. */
  private top = 0;

  override InitCell(root: UiComponent, page: UiComponent, itemClass?: Class<LoopItemBase<Row>>): void {
    super.InitCell(root, page);
    this.page = page as UiList;
    this.list = root.child("List", UiList);
    this.list.scrollItemToViewOnClick = false;
    this.list.scrollEnabled = false;
    // A window from the cache has moved it already.
    this.top ||= this.list.y;
    this.loop = this.MakeList(this.list, itemClass!);
    this.loop.SetData([]);
    this.loop.StartCreate();
    this.page.on(Events.Scroll, this, this.Follow);
    // Sections above may grow or shrink.
    TimeMgr.frameLoop(1, this, this.Follow);
  }

  /** Gives the rows their place; the page moves up what stands below. */
  Show(rows: readonly Row[]): void {
    this.loop.SetData(rows);
    this.loop.RefreshVirtualList();
    const empty = this._cellRoot.getChild("EmptyNode");
    if (empty) empty.visible = rows.length === 0;
    this._cellRoot.visible = rows.length > 0 || empty !== null;
    // A list keeps the place of what is hidden in it, but not of what has no height.
    const rest = empty ? empty.y + empty.height : 0;
    this._cellRoot.height = rows.length > 0 ? this.top + this.list.contentHeight : rest;
    this.Follow();
  }

  private Follow(): void {
    const { list, page, top } = this;
    const length = list.contentHeight;
    const height = Math.min(length, page.height);
    const passed = page.scrollY - page.topMargin - this._cellRoot.y - top;
    const hidden = Math.max(0, Math.min(passed, length - height));
    if (list.height !== height) list.height = height;
    if (list.y === top + hidden) return;
    list.y = top + hidden;
    list.scrollY = hidden;
  }

  get items(): readonly LoopItemBase<Row>[] {
    return this.loop.GetItemList();
  }

  override OnReleaseUI(): void {
    this.page.off(Events.Scroll, this);
    this.top = 0;
  }
}
