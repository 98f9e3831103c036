import { RedDotEvent } from "../../../base";
import { UiButton, type UiComponent, UiList, UiLoader, UiObject } from "../../../engine";
import type { MenuRow } from "../../../shared/tables/menus";
import { CellNode } from "../../../ui";
import { RedDotMgr } from "../../reddot/RedDotMgr";
import { MenuList, type OpenCell } from "./MenuList";

type Area = NonNullable<MenuRow["hl"]>;

/** Buttons in a column, or in the row of the strip. */
const capacity = 5;
/** Of the ground beyond its buttons. */
const margin = 20;

/** Grounds of the right edge: behind its one column, and behind all buttons when they lie over the garden. */
const grounds = { shelf: "ui://MainLevel/home_shelf", drawer: "ui://MainLevel/home_drawer" };

/** The menu buttons along one edge of the level screen: one column, or all when the player wants to see them. */
export class ActiveNode extends CellNode {
  protected area!: Area;
  protected list!: UiList;
  protected bg!: UiLoader;
  /** From one button to the next. */
  protected step = 0;
  protected readonly menus = new MenuList();
  protected cells: OpenCell[] = [];
  /** 1: one column, 2: all */
  protected page = 1;
  private columnWidth = 0;
  private ListBtn: UiButton | null = null;

  override InitCell(cellRoot: UiComponent, viewRoot: UiComponent, area: Area): void {
    this.area = area;
    super.InitCell(cellRoot, viewRoot);
    this.menus.SetCheckCountChage(() => this.CountChanged());
    this.menus.CreateAllCellSort(area, this.list);
    this.CountChanged();
    this.ListBtn?.onClick(this, this.Toggle);
    this.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.ShowColumns);
  }

  override OnInitUI(): void {
    this.list = this._cellRoot.child("List", UiList);
    this.bg = this._cellRoot.child("Bg", UiLoader);
    const button = this._cellRoot.getChild("ListBtn");
    this.ListBtn = button instanceof UiButton ? button : null;
    const item = this.list.getFromPool()!;
    this.columnWidth = item.width;
    this.step = this.StepOf(item);
    this.list.returnToPool(item);
  }

  override OnEnable(): void {
    this.menus.OnEnable();
  }

  override OnHide(): void {
    this.menus.OnHide();
  }

  override OnReleaseUI(): void {
    this.menus.OnReleaseUI();
    this.cells = [];
  }

  protected StepOf(item: UiObject): number {
    return (item.height + this.list.lineGap) * this.list.scaleY;
  }

  /** Length of the ground, for as many buttons as one line holds. */
  protected get length(): number {
    const count = Math.min(capacity, this.cells.length);
    return count > 0 ? count * this.step + margin : 0;
  }

  protected get isFull(): boolean {
    return this.cells.length > capacity;
  }

  /** The left edge shows all at first, the right one a single column. */
  protected CountChanged(): void {
    this.cells = this.menus.GetCurOpenCells();
    this.page = this.isFull && this.area === "left" ? 2 : 1;
    this.bg.height = this.length;
    if (this.length > 0) this.list.viewHeight = this.length;
    this.ShowColumns();
  }

  private Toggle(): void {
    this.page = this.ListBtn!.selected ? 2 : 1;
    this.ShowColumns();
  }

  /** Two, or as many as the open buttons need. */
  private get columns(): number {
    return this.page < 2 ? this.page : Math.max(2, Math.ceil(this.cells.length / capacity));
  }

  /** What is out of sight passes its red dot on to the button that shows it. */
  protected ShowColumns(): void {
    this._cellRoot.width = this.columns * this.columnWidth;
    if (!this.ListBtn) return;
    if (this.area === "right") this.bg.url = this.page === 2 ? grounds.drawer : grounds.shelf;
    this.ListBtn.visible = this.isFull;
    this.ListBtn.selected = this.page === 2;
    const hidden = this.page === 1 ? this.cells.slice(capacity) : [];
    const isWaiting = hidden.some(([, cell]) => RedDotMgr.Ins.GetRedDotNum(cell.con.uiname) > 0);
    this.ListBtn.child("Reddot", UiObject).visible = isWaiting;
  }
}

/** The strip between the chapter and the heroes. */
export class ActiveHorNode extends ActiveNode {
  protected override StepOf(item: UiObject): number {
    return (item.width + this.list.lineGap) * this.list.scaleX;
  }

  protected override CountChanged(): void {
    this.cells = this.menus.GetCurOpenCells();
    this.page = 0;
    this.bg.width = this.length;
    if (this.length > 0) this.list.viewWidth = this.length;
    this.ShowColumns();
  }
}
