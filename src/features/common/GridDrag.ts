import { Ease, Events, KitTween, type Point, type PointerEvent2D, stage, type UiObject } from "../../engine";

export enum GridDragKind {
  /** The icon has begun to move. */
  START = 0,
  /** It was tapped: its place. */
  CLICK = 1,
  /** Let go over another cell that takes it: both places, whose icons are to change pictures at once. */
  EXCHANGE = 2,
  /** It rests after an exchange. */
  END = 3,
  /** Let go where nothing takes it. */
  INVALID = 4,
}

type Delegate = (kind: GridDragKind, argument?: number | readonly [start: number, end: number]) => void;

interface Cell {
  column: number;
  row: number;
}

const none = -1;
/** A press turns into a drag from this squared distance on. */
const firstMove = 2;

/** Lets the icon of a cell follow the finger to another cell of its grid. Each cell has one. */
export abstract class GridDrag {
  /** Shorter drags mean the icon's own cell; what lies further off than the longest pulls no more. */
  minDistance = 55;
  maxDistance = 870;
  /** Milliseconds of the way back to rest. */
  tweenTime = 200;
  /** Place in the grid, from the top left. */
  col = 0;
  row = 0;
  index = 0;
  /** The grid's size in cells, and how far these lie apart. */
  maxColumn = 0;
  maxRow = 0;
  gridSizeX = 0;
  gridSizeY = 0;
  /** The icon. At rest it lies at 0, 0 of what holds it. */
  com!: UiObject;
  startIndex = none;
  endIndex = none;
  #delegate: Delegate | null = null;
  #finger: number | null = null;
  #moved = false;
  readonly #press: Point = { x: 0, y: 0 };
  readonly #way: Point = { x: 0, y: 0 };
  #slide: KitTween | null = null;

  /** Whether the cell takes the icon that is dragged. */
  abstract CanExChange(column: number, row: number): boolean;
  /** The icon of that cell. */
  abstract GetGridGrid(column: number, row: number): GridDrag | undefined;

  Init(com: UiObject): void {
    this.com = com;
    com.on(Events.Down, this, this.OnDown);
    stage.on(Events.Move, this, this.OnMove);
    stage.on(Events.Up, this, this.OnUp);
    stage.on(Events.Leave, this, this.OnUp);
  }

  SetDragDelegate(delegate: Delegate): void {
    this.#delegate = delegate;
  }

  /** Lets the icon of a cell slide to its rest. */
  tweenFrom(column: number, row: number, duration: number, delay: number): void {
    this.GetGridGrid(column, row)?.slideHome(duration, delay);
  }

  Clear(): void {
    this.#slide?.kill();
    this.#slide = null;
    this.#finger = null;
    this.startIndex = this.endIndex = none;
    this.com.offAll(Events.Down);
    stage.offOwner(this);
  }

  private slideHome(duration: number, delay = 0): void {
    this.#slide?.kill();
    this.#slide = KitTween.to2(this.com.x, this.com.y, 0, 0, duration / 1000)
      .setDelay(delay / 1000)
      .setEase(Ease.linear)
      .setTarget(this.com, ["x", "y"])
      .onComplete(null, () => {
        this.#slide = null;
        this.finish();
      });
  }

  /** The last drag is over. */
  private finish(): void {
    if (this.startIndex !== none && this.#moved) this.#delegate?.(GridDragKind.END);
    this.startIndex = this.endIndex = none;
    this.#moved = false;
  }

  private OnDown({ stageX, stageY, touchId }: PointerEvent2D): void {
    if (this.#finger !== null) return;
    if (this.startIndex !== none) this.finish();
    this.#slide?.kill();
    this.#slide = null;
    this.#finger = touchId;
    this.startIndex = this.endIndex = this.index;
    this.#press.x = stageX - this.com.x;
    this.#press.y = stageY - this.com.y;
    this.#way.x = this.com.x;
    this.#way.y = this.com.y;
    // Caught on its way home it is dragged on.
    this.#moved = this.com.x !== 0 || this.com.y !== 0;
    // In front of all others.
    const holder = this.com.parent;
    holder?.parent?.addChild(holder);
  }

  private OnMove({ stageX, stageY, touchId }: PointerEvent2D): void {
    if (touchId !== this.#finger) return;
    const way = this.#way;
    way.x = stageX - this.#press.x;
    way.y = stageY - this.#press.y;
    const length = Math.hypot(way.x, way.y);
    if (!this.#moved) {
      if (length ** 2 < firstMove) return;
      this.#moved = true;
      this.#delegate?.(GridDragKind.START);
    }
    this.follow(Math.min(1, this.maxDistance / length));
  }

  /** Beside the grid the icon only goes along its edge. */
  private follow(share: number): void {
    const { column, row } = this.target;
    const isBeside = column < 0 || column >= this.maxColumn;
    const isBeyond = row < 0 || row >= this.maxRow;
    if (!isBeside) this.com.x = this.#way.x * share;
    if (!isBeyond) this.com.y = this.#way.y * share;
  }

  /** The cell that the icon has been dragged to. Halves go on. */
  private get target(): Cell {
    const { x, y } = this.#way;
    const isFar = Math.hypot(x, y) >= this.minDistance;
    return {
      column: this.col + (isFar ? Math.round(x / this.gridSizeX) : 0),
      row: this.row + (isFar ? Math.round(y / this.gridSizeY) : 0),
    };
  }

  private OnUp(event: PointerEvent2D): void {
    if (event.touchId !== this.#finger) return;
    this.#finger = null;
    if (!this.#moved) {
      this.startIndex = this.endIndex = none;
      this.#delegate?.(GridDragKind.CLICK, this.index);
      return;
    }
    const { column, row } = this.target;
    const isInside = column >= 0 && column < this.maxColumn && row >= 0 && row < this.maxRow;
    const isOther = column !== this.col || row !== this.row;
    const other = isInside && isOther && this.CanExChange(column, row) ? this.GetGridGrid(column, row) : null;
    if (other) this.exchange(other, column, row);
    else {
      this.#moved = false;
      this.startIndex = this.endIndex = none;
      this.#delegate?.(GridDragKind.INVALID);
    }
    this.slideHome(this.tweenTime);
  }

  /** The other cell's icon goes on from under the finger: there the dragged one will be shown. */
  private exchange(other: GridDrag, column: number, row: number): void {
    this.endIndex = other.index;
    const x = (column - this.col) * this.gridSizeX;
    const y = (row - this.row) * this.gridSizeY;
    other.com.setXY(this.com.x - x, this.com.y - y);
    this.com.setXY(x, y);
    this.#delegate?.(GridDragKind.EXCHANGE, [this.startIndex, this.endIndex]);
    this.tweenFrom(column, row, this.tweenTime, 0);
  }
}
