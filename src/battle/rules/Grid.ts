import { Signal } from "./types";

/** The board's measures, in scene units. */
export class Grid {
  column = 0;
  row = 0;
  /** The board's bottom edge. The first board stands in the middle. */
  bottomY = 0;
  /** The counts changed. */
  readonly GridCount = new Signal();

  /** `size`: edge of a cell. */
  constructor(readonly size = 100) {}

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

  setSize(column: number, row: number): void {
    if (column === this.column && row === this.row) return;
    const first = this.row === 0;
    this.column = column;
    this.row = row;
    if (first) this.bottomY = -this.height / 2;
    this.GridCount.send();
  }
}
