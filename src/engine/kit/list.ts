import type { Align, ListProps, VAlign } from "../../shared/layout/format";
import { Events } from "../core/events";
import { guard } from "../core/guard";
import { Node2D, type PointerEvent2D } from "../display/node";
import { UiButton } from "./button";
import { UiComponent } from "./component";
import type { UiObject } from "./object";
import { UiPackage } from "./package";
import { dropRefresh, refreshLater, refreshNow } from "./refresh";
import { RowPool } from "./rowpool";
import { RowLayout, type RowSettings, rowSettings, type Size } from "./rows";
import type { ScrollAxis } from "./scroll";
import { Scroller } from "./scroller";
import { makeProperties } from "./settings";

export type ItemRenderer = (index: number, item: UiObject) => void;

/**
 * Rows that scroll. A plain list has one child a row. A virtual one has children only for the rows in view, which are
 * always consecutive: a row that leaves on one side comes back on the other.
 */
export class UiList extends UiComponent implements RowSettings {
  declare flow: RowSettings["flow"];
  declare columnGap: number;
  declare lineGap: number;
  declare topMargin: number;
  declare rightMargin: number;
  declare bottomMargin: number;
  declare leftMargin: number;
  /** 0: one for a column or row, else as many as fit. */
  declare perLine: number;
  declare align: Align;
  declare vAlign: VAlign;

  itemRenderer: ItemRenderer | null = null;
  /** "Package/Component" by row, when rows differ. */
  itemProvider: ((index: number) => string) | null = null;
  /** "Package/Component" of all other rows. */
  defaultItem = "";
  scrollItemToViewOnClick = true;
  readonly settings: RowSettings = { ...rowSettings };
  readonly #layout = new RowLayout(this.settings, this.node);
  readonly #pool = new RowPool();
  readonly #content = new Node2D();
  readonly #scroller: Scroller;
  #scrolls: ListProps["scroll"];
  #selects: NonNullable<ListProps["selection"]> = "none";
  readonly #selection = new Set<number>();
  #virtual = false;
  #usual: (Size & { url: string }) | null = null;
  #count = 0;
  /** Row of the first child. */
  #first = 0;
  /** The list is placing its rows: what they tell of their new places is no news to it. */
  #arranging = false;

  constructor() {
    super();
    this.#content.hitMode = "children";
    this.node.addChild(this.#content);
    this.node.inner = this.#content;
    this.node.clip = true;
    this.#scroller = new Scroller(
      this.node,
      () => this.#scrolled(),
      () => this.event(Events.ScrollEnd),
    );
  }

  // Rows

  /** Children only for rows in view, reused. Set before `numItems`. */
  setVirtual(): void {
    if (this.#virtual) return;
    this.removeChildrenToPool();
    this.#virtual = true;
  }

  get isVirtual(): boolean {
    return this.#virtual;
  }

  get numItems(): number {
    return this.#virtual ? this.#count : this.numChildren;
  }
  /** Setting it renders the rows again. */
  set numItems(value: number) {
    if (this.disposed || this.#arranging) return;
    dropRefresh(this);
    this.#count = value;
    this.#update(true);
  }

  /** Also for measuring, before any row exists. */
  getFromPool(url = this.defaultItem): UiObject | null {
    return this.#pool.take(url);
  }

  returnToPool(item: UiObject): void {
    this.#pool.give(item);
  }

  addItemFromPool(url?: string): UiObject | null {
    const item = this.getFromPool(url);
    return item && this.addChild(item);
  }

  removeChildrenToPool(): void {
    for (const child of [...this.children]) this.#pool.give(child);
  }

  #urlOf(index: number): string {
    const provided = this.itemProvider && guard(this, this.itemProvider, [index]);
    return (provided as string | null | undefined) ?? this.defaultItem;
  }

  #render(index: number, row: UiObject): void {
    this.#showSelected(index, row);
    if (this.itemRenderer) guard(this, this.itemRenderer, [index, row]);
  }

  /** Brings rows, their places and the scroll limits up to date. */
  #update(renderAll: boolean): void {
    this.#arranging = true;
    if (this.#virtual) {
      this.#showRowsInView(renderAll);
    } else {
      if (renderAll) this.#setPlainRows(this.#count);
      this.#layout.placeAll(this.children);
    }
    this.#arranging = false;
    this.#resizeScroll();
    this.#moveContent();
  }

  #setPlainRows(count: number): void {
    while (this.numChildren > count) this.#pool.give(this.children[this.numChildren - 1]);
    for (let i = 0; i < count; i++) {
      const present = this.getChildAt(i);
      if (present && this.#fits(present, i)) continue;
      if (present) this.#pool.give(present);
      const row = this.#pool.take(this.#urlOf(i));
      if (!row) break;
      this.addChildAt(row, i);
    }
    for (const [index, row] of [...this.children].entries()) this.#render(index, row);
  }

  // Rows in view

  /**
   * Gives the children to the rows in view. Whatever the position, they reach one line further than the view is long,
   * so that scrolling needs no more of them.
   */
  #showRowsInView(renderAll: boolean): void {
    const usual = this.#usualSize();
    if (!usual) return;
    const layout = this.#layout;
    const { lines } = layout;
    const perLine = layout.expect(this.#count, usual);
    this.#resizeScroll();

    const axis = this.#axis;
    const lineInFront = () => lines.at(axis.inside(axis.position) - layout.start);
    const firstLine = lineInFront();
    const reached = (line: number) =>
      line >= lines.count || lines.start(line) >= lines.start(firstLine + 1) + axis.view;
    let end = firstLine;
    while (!reached(end)) end++;
    const firstBefore = this.#first;
    this.#first = firstLine * perLine;
    const { kept, free } = this.#sortChildren(firstBefore, Math.min(this.#count, end * perLine));

    let place = 0;
    for (end = firstLine; !reached(end); end++) {
      let size = 0;
      for (let row = end * perLine; row < Math.min(this.#count, (end + 1) * perLine); row++) {
        const present = kept.get(row);
        const child = present ?? this.#childFor(row, free);
        if (!child) return;
        if (this.getChildAt(place) !== child) this.addChildAt(child, place);
        if (!present || renderAll) this.#render(row, child);
        size = Math.max(size, layout.along(child));
        place++;
      }
      const grown = lines.setSize(end, size);
      // A line that comes in above those that stay does not push them down.
      if (kept.size > 0 && !renderAll && (end + 1) * perLine <= firstBefore) axis.shift(grown);
    }
    while (this.numChildren > place) this.#pool.give(this.children[this.numChildren - 1]);
    for (let line = firstLine; line < end; line++) {
      const from = (line - firstLine) * perLine;
      layout.place(line, this.children.slice(from, from + perLine));
    }
    // Rows that turned out larger or smaller than they were taken for bring others into view.
    this.#resizeScroll();
    if (lineInFront() !== firstLine) refreshLater(this);
  }

  /** The size that rows have before they are shown. */
  #usualSize(): Size | null {
    if (this.#count === 0) return noSize;
    const url = this.#urlOf(0);
    if (this.#usual?.url === url) return this.#usual;
    const row = this.#pool.take(url);
    if (!row) return null;
    this.#usual = { url, width: row.width, height: row.height };
    this.#pool.give(row);
    return this.#usual;
  }

  /** Children by the row that they go on showing, and those that become others; these wait behind the rest. */
  #sortChildren(firstBefore: number, end: number): { kept: Map<number, UiObject>; free: UiObject[] } {
    const kept = new Map<number, UiObject>();
    const free: UiObject[] = [];
    for (const [index, child] of this.children.entries()) {
      const row = firstBefore + index;
      if (row >= this.#first && row < end && this.#fits(child, row)) kept.set(row, child);
      else free.push(child);
    }
    if (kept.size > 0) for (const child of free) this.addChild(child);
    return { kept, free };
  }

  #childFor(row: number, free: UiObject[]): UiObject | null {
    const index = free.findIndex((child) => this.#fits(child, row));
    return index >= 0 ? free.splice(index, 1)[0] : this.#pool.take(this.#urlOf(row));
  }

  #fits(child: UiObject, row: number): boolean {
    return !this.itemProvider || this.#pool.isOf(child, this.#urlOf(row));
  }

  // Layout

  get contentWidth(): number {
    refreshNow(this);
    return this.#layout.upright ? this.width : this.#layout.length;
  }

  get contentHeight(): number {
    refreshNow(this);
    return this.#layout.upright ? this.#layout.length : this.height;
  }

  /** As long as its lines, at most so many of them. */
  resizeToFit(count = Number.POSITIVE_INFINITY, minSize = 0): void {
    refreshNow(this);
    const size = Math.max(minSize, this.#layout.lengthOf(count));
    if (this.#layout.upright) this.height = size;
    else this.width = size;
  }

  refresh(): void {
    if (!this.disposed && !this.#arranging) this.#update(false);
  }

  override resized(): void {
    super.resized();
    refreshLater(this);
  }

  override childChanged(_child: UiObject): void {
    if (!this.#arranging) refreshLater(this);
  }

  protected override childrenChanged(): void {
    if (!this.#arranging) refreshLater(this);
  }

  // Scrolling

  get bounce(): boolean {
    return this.#scroller.bounce;
  }
  set bounce(value: boolean) {
    this.#scroller.bounce = value;
  }

  /** By drag. */
  get scrollEnabled(): boolean {
    return this.#scroller.enabled;
  }
  set scrollEnabled(value: boolean) {
    this.#scroller.enabled = value;
  }

  /** 0 at the start, within the limits. */
  get scrollX(): number {
    return this.#position(this.#scroller.x);
  }
  set scrollX(value: number) {
    this.#scrollTo(value, this.scrollY, false);
  }

  get scrollY(): number {
    return this.#position(this.#scroller.y);
  }
  set scrollY(value: number) {
    this.#scrollTo(this.scrollX, value, false);
  }

  /** Negative scroll position; above 0 when pulled past the start. */
  get contentY(): number {
    refreshNow(this);
    return 0 - this.#scroller.y.position;
  }

  /** How much of the way is scrolled, 0 to 1. */
  get percent(): number {
    const position = this.#position(this.#axis);
    return this.#axis.max > 0 ? position / this.#axis.max : 0;
  }

  get atTop(): boolean {
    return this.#position(this.#axis) <= 0;
  }

  /** Index of the first row in view. */
  get firstInView(): number {
    return this.#layout.firstRowAt(this.#position(this.#axis));
  }

  scrollTop(animated = false): void {
    this.scrollAlong(0, animated);
  }

  /** Just far enough to show the row, or until it comes first. */
  scrollToView(index: number, animated = false, asFirst = false): void {
    refreshNow(this);
    if (index < 0 || index >= this.numItems) return;
    // Rows on the way may turn out larger or smaller than they were taken for.
    for (let attempt = 0; attempt < (animated ? 1 : 3); attempt++) {
      const { start, end } = this.#layout.spanOf(index);
      const { position, view } = this.#axis;
      if (asFirst || start < position) this.scrollAlong(start, animated);
      else if (end > position + view) this.scrollAlong(end - view, animated);
    }
  }

  get #axis(): ScrollAxis {
    return this.#layout.upright ? this.#scroller.y : this.#scroller.x;
  }

  #position(axis: ScrollAxis): number {
    refreshNow(this);
    return axis.inside(axis.position);
  }

  /** To a position along the rows, within the limits. */
  scrollAlong(position: number, animated = false): void {
    if (this.#layout.upright) this.#scrollTo(this.scrollX, position, animated);
    else this.#scrollTo(position, this.scrollY, animated);
  }

  #scrollTo(x: number, y: number, animated: boolean): void {
    refreshNow(this);
    if (animated) this.#scroller.glideTo(x, y);
    else this.#scroller.jumpTo(x, y);
  }

  #resizeScroll(): void {
    const { upright, length } = this.#layout;
    const { x, y } = this.#scroller;
    const across = upright ? "horizontal" : "vertical";
    const scrolled = this.#scrolls === "none" || this.#scrolls === across ? 0 : length;
    x.resize(this.width, upright ? 0 : scrolled);
    y.resize(this.height, upright ? scrolled : 0);
  }

  #moveContent(): void {
    const { upright, offset } = this.#layout;
    const { x, y } = this.#scroller;
    this.#content.pos((upright ? 0 : offset) - x.position, (upright ? offset : 0) - y.position);
  }

  #scrolled(): void {
    if (this.disposed) return;
    if (this.#virtual) this.refresh();
    else this.#moveContent();
    this.event(Events.Scroll);
  }

  // Taps

  /** -1: none */
  get selectedIndex(): number {
    return this.#selection.values().next().value ?? -1;
  }
  set selectedIndex(value: number) {
    this.#selection.clear();
    if (value >= 0) this.#selection.add(value);
    this.#showSelection();
  }

  override react(type: string, data: unknown): void {
    super.react(type, data);
    if (type === Events.Down) this.#scroller.press(data as PointerEvent2D);
    if (type === Events.Click && data) this.#tapped((data as PointerEvent2D).target);
    if (type === Events.Undisplayed) {
      this.#scroller.stop();
      refreshLater(this);
    }
  }

  #tapped(target: Node2D): void {
    let node: Node2D | null = target;
    while (node && node.parent !== this.#content) node = node.parent;
    const child = this.children.find((one) => one.node === node);
    if (!child) return;
    const index = this.#first + this.getChildIndex(child);
    if (this.#selects === "single") this.selectedIndex = index;
    if (this.#selects === "multiple") this.#toggle(index);
    if (this.scrollItemToViewOnClick) this.scrollToView(index, true);
    this.event(Events.ClickItem, child);
  }

  #toggle(index: number): void {
    if (!this.#selection.delete(index)) this.#selection.add(index);
    this.#showSelection();
  }

  #showSelection(): void {
    for (const [index, child] of this.children.entries()) this.#showSelected(this.#first + index, child);
  }

  #showSelected(index: number, row: UiObject): void {
    if (this.#selects === "none" || !(row instanceof UiButton) || row.mode === "common") return;
    row.selected = this.#selection.has(index);
  }

  override setup(props: ListProps, home: UiPackage | null): void {
    super.setup(props, home);
    for (const key of ["flow", "columnGap", "lineGap", "perLine", "align", "vAlign"] as const) {
      if (props[key] !== undefined) this[key] = props[key] as never;
    }
    if (props.margin) [this.topMargin, this.rightMargin, this.bottomMargin, this.leftMargin] = props.margin;
    if (props.item) this.defaultItem = UiPackage.urlOf(props.item, home);
    if (props.bounce !== undefined) this.bounce = props.bounce;
    if (props.selection) this.#selects = props.selection;
    if (!props.scroll) return;
    this.#scrolls = props.scroll;
    // What does not scroll may reach over its edges.
    if (props.clip === undefined) this.node.clip = props.scroll !== "none";
  }

  protected override released(): void {
    dropRefresh(this);
    this.#scroller.stop();
    super.released();
    this.#pool.dispose();
  }
}

makeProperties(UiList, rowSettings);

const noSize: Size = { width: 0, height: 0 };
