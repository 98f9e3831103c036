import type { Hero } from "../types";

/** What `rangeType` says; by any other nobody is ever met. */
export enum Reach {
  Square = 1,
  Column,
  Row,
  Cross,
}

/** Where in the mask window a range begins and how far it reaches, in half cells. */
export interface Range {
  rangeType: number;
  rangeP1: number;
  rangeP2: number;
  /** Bits: 1 turns round along the row, 2 beyond the hero and not before it, 4 lines run down or right. */
  rangeP3: number;
}

/** `count` bits from bit `start` on, cut to the window of 32. */
export function run(start: number, count: number): number {
  const from = Math.max(0, start);
  const length = Math.min(32, start + count) - from;
  if (length <= 0) return 0;
  return length === 32 ? -1 : ((1 << length) - 1) << from;
}

/** Bit of the window; whatever lies outside counts at its edge. */
export const inWindow = (bit: number): number => (bit < 0 ? 0 : bit > 31 ? 31 : Math.trunc(bit));

/** A line of `P1` half cells beside the hero; all of the window without a length. */
function line({ rangeP1, rangeP2, rangeP3 }: Range, at: number): number {
  if (rangeP1 === 0) return -1;
  return run(rangeP3 & 4 ? at + rangeP2 : at + 2 - rangeP1 - rangeP2, rangeP1);
}

/** What the hero reaches from the half cells (column, row) on, and where it turns round. */
export function setRange(hero: Hero, range: Range, column: number, row: number): void {
  const { rangeType, rangeP1, rangeP2, rangeP3 } = range;
  const around = (at: number, reach: number) => run(at - reach, 2 * reach + 2);
  let x = 0;
  let y = 0;
  if (rangeType === Reach.Square || rangeType === Reach.Cross) {
    x = around(column, rangeP1);
    y = around(row, rangeType === Reach.Square ? rangeP1 : rangeP2);
  } else if (rangeType === Reach.Column) {
    x = run(column, 2);
    y = line(range, row);
  } else if (rangeType === Reach.Row) {
    x = line(range, column);
    y = run(row, 2);
  }
  hero.maskX = x;
  hero.maskY = y;
  hero.maskReverse = 0;
  if ((rangeP3 & 3) === 0) return;
  const alongRow = (rangeP3 & 1) !== 0;
  if (rangeType === (alongRow ? Reach.Column : Reach.Row)) return;
  const at = alongRow ? column : row;
  hero.maskReverse = (alongRow ? x : y) & (rangeP3 & 2 ? run(at + 1, 32) : run(0, at));
}
