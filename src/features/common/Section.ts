import type { Class } from "../../base";
import { type UiComponent, UiList } from "../../engine";
import { CellNode, type LoopItemBase, type LoopList } from "../../ui";

/**
 * A part of a page that scrolls as a whole, over a `SectionBody` of the layout: as high as its rows. Without any it
 * shows its `Empty`, or goes.
 */
export class Section<Row> extends CellNode {
  private loop!: LoopList<Row>;
  private list!: UiList;

  /** `page` is the list that scrolls, with the section as one of its children. */
  override InitCell(root: UiComponent, page: UiComponent, itemClass?: Class<LoopItemBase<Row>>): void {
    super.InitCell(root, page);
    this.list = root.child("List", UiList);
    this.list.scrollItemToViewOnClick = false;
    this.loop = this.MakeList(this.list, itemClass!);
    this.loop.SetOptParentList(page as UiList);
    this.loop.SetData([]);
    this.loop.StartCreate(false);
  }

  /** Gives the rows their place; the page moves up what stands below. */
  Show(rows: readonly Row[]): void {
    this.loop.SetData(rows);
    this.loop.RefreshVirtualList();
    this.list.resizeToFit();
    const empty = this._cellRoot.getChild("EmptyNode");
    if (empty) empty.visible = rows.length === 0;
    const last = rows.length > 0 ? this.list : empty;
    this._cellRoot.visible = last !== null;
    // A list keeps the place of what is hidden in it, but not of what has no height.
    this._cellRoot.height = last ? last.y + last.height : 0;
  }

  get items(): readonly LoopItemBase<Row>[] {
    return this.loop.GetItemList();
  }
}
