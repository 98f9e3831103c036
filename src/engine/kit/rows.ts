import type { Align, ListProps, VAlign } from "../../shared/layout/format";
import { shares } from "./hold";
import { LineTable } from "./lines";
import type { UiObject } from "./object";

export const rowSettings = {
  flow: "column" as NonNullable<ListProps["flow"]>,
  columnGap: 0,
  lineGap: 0,
  topMargin: 0,
  rightMargin: 0,
  bottomMargin: 0,
  leftMargin: 0,
  perLine: 0,
  align: "left" as Align,
  vAlign: "top" as VAlign,
};

export type RowSettings = typeof rowSettings;

export interface Size {
  readonly width: number;
  readonly height: number;
}

/**
 * Puts rows into lines. "Along" is the direction in which lines follow one another, "across" that of the rows in a
 * line. What has no size takes neither a gap nor one of its line's places.
 */
export class RowLayout {
  readonly lines = new LineTable();
  /** Line by row, where rows differ in size. */
  #lineOf: number[] | null = [];
  #perLine = 1;

  constructor(
    private readonly settings: RowSettings,
    /** The list's box. */
    private readonly view: Size,
  ) {}

  get upright(): boolean {
    return this.settings.flow === "column" || this.settings.flow === "flowRow";
  }

  along(row: Size): number {
    return this.upright ? row.height : row.width;
  }

  /** Length of all lines with the margins. */
  get length(): number {
    return this.lines.length + this.#margins;
  }

  /** Length of the first lines, so many at most, with the margins. */
  lengthOf(count: number): number {
    const last = Math.min(count, this.lines.count) - 1;
    return this.#margins + (last < 0 ? 0 : this.lines.start(last) + this.lines.size(last));
  }

  /** Where the lines begin. */
  get start(): number {
    return this.upright ? this.settings.topMargin : this.settings.leftMargin;
  }

  /** A row's line: the scroll position that brings it to the front, and where it ends. */
  spanOf(row: number): { start: number; end: number } {
    const line = this.#lineOf ? this.#lineOf[row] : Math.floor(row / this.#perLine);
    const start = this.lines.start(line);
    return { start, end: this.start + start + this.lines.size(line) };
  }

  /** First row of the line at a scroll position. */
  firstRowAt(position: number): number {
    const line = this.lines.at(position - this.start);
    return this.#lineOf ? Math.max(0, this.#lineOf.indexOf(line)) : line * this.#perLine;
  }

  /** Free space before lines that do not fill the view. */
  get offset(): number {
    const { align, vAlign } = this.settings;
    const view = this.upright ? this.view.height : this.view.width;
    return Math.max(0, view - this.length) * shares[this.upright ? vAlign : align];
  }

  /** So many rows, of which most were never shown and count as large as given. Gives the rows a line. */
  expect(count: number, row: Size): number {
    const gap = this.#gapAcross;
    const fitting = Math.floor((this.#room + gap) / (this.#across(row) + gap || 1));
    this.#perLine = this.#fixed || Math.max(1, fitting);
    this.#lineOf = null;
    this.#updateGap();
    this.lines.resize(Math.ceil(count / this.#perLine), this.along(row));
    return this.#perLine;
  }

  /** Puts rows of any size into lines. */
  placeAll(rows: readonly UiObject[]): void {
    const lines = this.#split(rows);
    this.#lineOf = lines.flatMap((line, index) => line.map(() => index));
    this.#updateGap();
    this.lines.resize(lines.length, 0);
    for (const [index, line] of lines.entries()) {
      this.lines.setSize(index, Math.max(...line.map((row) => this.along(row))));
      this.place(index, line);
    }
  }

  #split(rows: readonly UiObject[]): UiObject[][] {
    const lines: UiObject[][] = [];
    let filled = 0;
    let places = 0;
    for (const row of rows) {
      const size = this.#across(row);
      const line = lines.at(-1);
      const fits = line && (this.#fixed ? places < this.#fixed : filled + size <= this.#room);
      if (fits) line.push(row);
      else lines.push([row]);
      filled = (fits ? filled : 0) + (size > 0 ? size + this.#gapAcross : 0);
      places = (fits ? places : 0) + (size > 0 ? 1 : 0);
    }
    return lines;
  }

  #updateGap(): void {
    this.lines.gap = this.upright ? this.settings.lineGap : this.settings.columnGap;
  }

  /** Places the rows of a line. */
  place(line: number, rows: readonly UiObject[]): void {
    const { align, vAlign, leftMargin, topMargin } = this.settings;
    const at = this.start + this.lines.start(line);
    const gap = this.#gapAcross;
    const used = rows.reduce((sum, row) => sum + (this.#across(row) > 0 ? this.#across(row) + gap : 0), -gap);
    const free = Math.max(0, this.#room - used);
    let across = (this.upright ? leftMargin : topMargin) + free * shares[this.upright ? align : vAlign];
    for (const row of rows) {
      const size = this.#across(row);
      const [x, y] = this.upright ? [across, at] : [at, across];
      row.setXY(x + row.node.anchorX * row.width, y + row.node.anchorY * row.height);
      if (size > 0) across += size + gap;
    }
  }

  /** Rows a line where that does not depend on their size; 0 where it does. */
  get #fixed(): number {
    const { perLine, flow } = this.settings;
    return perLine || (flow === "column" || flow === "row" ? 1 : 0);
  }

  get #margins(): number {
    const { topMargin, bottomMargin, leftMargin, rightMargin } = this.settings;
    return this.upright ? topMargin + bottomMargin : leftMargin + rightMargin;
  }

  get #room(): number {
    const { topMargin, bottomMargin, leftMargin, rightMargin } = this.settings;
    return this.upright
      ? this.view.width - leftMargin - rightMargin
      : this.view.height - topMargin - bottomMargin;
  }

  get #gapAcross(): number {
    return this.upright ? this.settings.columnGap : this.settings.lineGap;
  }

  #across(row: Size): number {
    return this.upright ? row.width : row.height;
  }
}
