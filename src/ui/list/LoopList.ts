import { type Class, GNode, TimeMgr } from "../../base";
import {
  Ease,
  Events,
  guard,
  KitTween,
  type Node2D,
  type Point,
  type UiComponent,
  type UiList,
  type UiObject,
} from "../../engine";
import { Adaptive } from "../effects/Adaptive";
import { ItemEffects } from "./ItemEffects";
import type { LoopItemBase } from "./LoopItemBase";

type Callback = (() => void) | null;
type ItemClick = ((index: number, child: UiObject) => void) | null;

/** Seconds in which a row shrinks away. */
const leaveTime = 0.25;

/**
 * Drives a list of the UI: ties each child to an item object, which shows the rows that the child comes to show.
 * Usually made by `MakeList` of a window or panel. The list goes with it.
 */
export class LoopList<Row = unknown> extends GNode {
  private _list: UiList | null = null;
  private itemClass: Class<LoopItemBase<Row>> | null = null;
  private data: readonly Row[] | null = null;
  /** By the child's `insId`. */
  private readonly itemMap = new Map<number, LoopItemBase<Row>>();
  /** By row. Longer than the data after rows have gone. */
  private readonly itemList: LoopItemBase<Row>[] = [];
  /** The row that each child showed last. */
  private readonly rowOf = new Map<UiObject, number>();
  private readonly effects = new ItemEffects();
  private itemClick: ItemClick = null;
  private renderBack: ((index: number) => void) | null = null;
  /** Children that shrink away, with the height that they had. */
  private readonly leaving = new Map<UiObject, number>();
  private gone: Callback = null;

  /** The scrolling list that holds this one: items outside its area are hidden. */
  private parentList: UiList | null = null;
  /** The outer list has its place. */
  private isPlaced = false;
  private isCullDue = true;
  private shortened = 0;

  get list(): UiList {
    return this._list!;
  }

  // Setting up, in this order

  SetList(list: UiList, clickType: string = Events.ClickItem): void {
    this._list = list;
    list.on(clickType, this, this.ItemClick);
    list.itemRenderer = (index, child) => this.RenderListItem(index, child as UiComponent);
  }

  SetClass(itemClass: Class<LoopItemBase<Row>>): void {
    this.itemClass = itemClass;
    this.itemMap.clear();
    this.itemList.length = 0;
  }

  SetItemClick(itemClick: ItemClick): void {
    this.itemClick = itemClick;
  }

  SetRenderBack(renderBack: ((index: number) => void) | null): void {
    this.renderBack = renderBack;
  }

  get Data(): readonly Row[] {
    return this.data ?? [];
  }

  /** Shown from the next `StartCreate` or `RefreshVirtualList` on. */
  SetData(data: readonly Row[] | null): void {
    this.data = data;
  }

  /** For a list within another list that scrolls. Start it with `isVirtual` false. */
  SetOptParentList(parentList: UiList): void {
    this.parentList = parentList;
    TimeMgr.frameOnce(1, this, this.followParentList);
  }

  StartCreate(isVirtual = true): void {
    if (isVirtual) this.list.setVirtual();
    if (this.data) this.list.numItems = this.data.length;
    if (this.parentList) TimeMgr.frameLoop(1, this, this.onListScroll);
  }

  /** Shows the present data. */
  RefreshVirtualList(): void {
    this.StopLeaving();
    this.list.numItems = this.data?.length ?? 0;
    if (this.parentList) this.onListScroll();
  }

  // Rows

  private RenderListItem(index: number, child: UiComponent): void {
    const data = this.data?.[index] as Row;
    const item = this.itemMap.get(child.insId) ?? this.makeItem(child);
    // Rows that a jump has passed over count as this item's, until they are shown.
    for (let row = this.itemList.length; row < index; row++) this.itemList[row] = item;
    this.itemList[index] = item;
    this.rowOf.set(child, index);
    item.RefreshDataInfo(index, data);
    this.renderBack?.(index);
    child.name = `item${index}`;
  }

  private makeItem(child: UiComponent): LoopItemBase<Row> {
    const item = new this.itemClass!();
    item.List = this;
    this.itemMap.set(child.insId, item);
    item.Init(child);
    return item;
  }

  ItemClick(child: UiObject): void {
    const index = this.rowOf.get(child);
    if (index !== undefined) this.itemClick?.(index, child);
  }

  /** The row that a child shows; -1 for none. */
  RowOf(child: UiObject): number {
    return this.rowOf.get(child) ?? -1;
  }

  GetItemList(): readonly LoopItemBase<Row>[] {
    return this.itemList;
  }

  GetFirstChildInView(): number {
    return this.list.firstInView;
  }

  /** As the first row in view, or just far enough to be seen. */
  MoveToIndex(index: number, ani = false, first = false): void {
    this.list.scrollToView(index, ani, first);
  }

  /** Shorter by what the screen's notch takes from its window. */
  AdaptiveList(): void {
    const offset = Adaptive.GetAdaptOff();
    this.list.viewHeight -= offset - this.shortened;
    this.shortened = offset;
  }

  /** Lets the rows in view pop in one after the other, for a page that has just opened. */
  PlayIn(): void {
    for (const [index, row] of this.list.children.entries()) {
      const delay = index * 0.04;
      row.setPivot(0.5, 0.5);
      row.setScale(0.85, 0.85);
      row.alpha = 0;
      KitTween.to2(0.85, 0.85, 1, 1, 0.2)
        .setDelay(delay)
        .setEase(Ease.backOut)
        .setTarget(row, ["scaleX", "scaleY"]);
      KitTween.to(0, 1, 0.12).setDelay(delay).setTarget(row, "alpha");
    }
  }

  SetBouncebackEffect(open: boolean): void {
    this.list.bounce = open;
  }

  SetTouchEffect(open: boolean): void {
    this.list.scrollEnabled = open;
  }

  // Rows that go

  /** The rows below are moving up. */
  get IsLeaving(): boolean {
    return this.leaving.size > 0;
  }

  /**
   * Lets rows shrink away. They take no taps, all others do. `gone` is to show the new data: it runs when no row is on
   * its way any more, and only the last one that was given. Returns the children that have begun to go.
   */
  Leave(rows: readonly number[], gone: () => void): UiComponent[] {
    const children = this.list.children.filter(
      (child) => rows.includes(this.RowOf(child)) && !this.leaving.has(child),
    );
    for (const child of children) {
      this.leaving.set(child, child.height);
      child.touchable = false;
      // Without any height it would count as scrolled away.
      KitTween.to2(child.height, 1, 1, 0, leaveTime).setTarget(child, ["height", "alpha"]);
    }
    this.gone = gone;
    if (!this.IsLeaving) this.Left();
    else if (children.length > 0) TimeMgr.onceSec(leaveTime, this, this.Left);
    return children as UiComponent[];
  }

  private Left(): void {
    const { gone } = this;
    this.StopLeaving();
    gone?.();
  }

  private StopLeaving(): void {
    this.gone = null;
    TimeMgr.clear(this, this.Left);
    for (const [child, height] of this.leaving) {
      KitTween.kill(child);
      Object.assign(child, { height, alpha: 1, touchable: true });
    }
    this.leaving.clear();
  }

  // Within another list

  private followParentList(): void {
    this.isPlaced = true;
    this.parentList?.on(Events.Scroll, this, this.cullLater);
  }

  private cullLater(): void {
    this.isCullDue = true;
  }

  /** Hides the items outside the outer list. Without `forceRef` only after it has scrolled. */
  onListScroll(forceRef = false): void {
    if (!forceRef && !this.isCullDue) return;
    const { parentList } = this;
    if (!parentList || !this.isPlaced) return;
    for (const item of this.itemMap.values()) {
      item.onArea = isWithin(parentList, item.com, item.GetWordPos());
      item.SetActive(item.onArea);
    }
    this.isCullDue = false;
  }

  // Effects of items, by the `insId` of their child

  CreateSp(comId: number, effectId: number, parent: Node2D, loaded?: Callback, over?: Callback) {
    return this.effects.CreateSp(comId, effectId, parent, loaded, over);
  }

  CheckIsCreateSp(comId: number): boolean {
    return this.effects.CheckIsCreateSp(comId);
  }

  RemoveComSp(comId: number): void {
    this.effects.RemoveComSp(comId);
  }

  RemoveSingleSp(comId: number, insId: number | undefined): void {
    this.effects.RemoveSingleSp(comId, insId);
  }

  // Life

  override Enable(arg?: unknown): void {
    super.Enable(arg);
    for (const item of this.itemMap.values()) item.Enable(arg);
  }

  override Hide(): void {
    super.Hide();
    for (const item of this.itemMap.values()) item.Hide();
  }

  override OnDispose(): void {
    super.OnDispose();
    this.parentList?.off(Events.Scroll, this);
    this.StopLeaving();
    this._list?.dispose();
    for (const item of this.itemMap.values()) guard(item, item.dispose);
    this.effects.Clear();
    TimeMgr.clearAll(this);
    this._list = null;
    this.itemClass = null;
    this.data = null;
    this.itemMap.clear();
    this.itemList.length = 0;
    this.rowOf.clear();
    this.itemClick = null;
    this.renderBack = null;
    this.parentList = null;
    this.isPlaced = false;
    this.isCullDue = true;
    this.shortened = 0;
  }
}

/** Seen from the list itself: its window may just be springing open. */
function isWithin(list: UiList, { width, height }: UiObject, onStage: Point): boolean {
  const { x, y } = list.globalToLocal(onStage.x, onStage.y);
  return x < list.width && x + width > 0 && y < list.height && y + height > 0;
}
