import { Signal } from "./types";

/** The board's measures, in scene units. */
export class Grid {
  column = 0;
  row = 0;
  /** The board's bottom edge. A board as battles begin with stands in the middle; rows that join it grow upwards. */
  readonly bottomY: number;
  /** The counts changed. */
  readonly GridCount = new Signal();

  /** `size`: edge of a cell; `firstRows`: of the mode's first board. */
  constructor(
    readonly size: number,
    firstRows: number,
  ) {
    this.bottomY = (-size * firstRows) / 2;
  }

  get width(): number {
    return this.column * this.size;
  }

  get height(): number {
    return this.row * this.size;
  }

  /** Height of the board's middle. */
  get offsetY(): number {
    return this.bottomY + this.height / 2;
  }

  /** The bottom edge for heroes, bugs and shots, who count from the board's middle. */
  get floorY(): number {
    return -this.height / 2;
  }

  setSize(column: number, row: number): void {
    if (column === this.column && row === this.row) return;
    this.column = column;
    this.row = row;
    this.GridCount.send();
  }
}
