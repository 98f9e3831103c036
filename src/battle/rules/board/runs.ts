import type { Hero, HeroCtrl } from "../types";

/** Coins merge in runs of at most five. */
const coinMax = 5;

/** The runs of equal pieces through one cell; a length is 0 where fewer than three stand together. */
export class MixParam {
  column = 0;
  row = 0;
  top = 0;
  bottom = 0;
  countY = 0;
  left = 0;
  right = 0;
  countX = 0;

  get found(): boolean {
    return this.countX > 0 || this.countY > 0;
  }
}

/** Cells that a match of this check has taken already neither start nor join another. */
type Taken = ReadonlySet<number>;

/** Equal pieces beside a cell in one direction, without the cell itself. */
function equalBeside(board: HeroCtrl, hero: Hero, dx: number, dy: number, taken: Taken): number {
  let count = 0;
  for (;;) {
    const next = board.Get(hero.column + dx * (count + 1), hero.row + dy * (count + 1));
    if (!next || next.data.removed || next.data.key !== hero.data.key || taken.has(next.uid)) return count;
    count++;
  }
}

/** Cells of a run before and after the one that it is measured from, cut to what may merge at once. */
function cut(before: number, after: number, isCoin: boolean): [before: number, after: number] {
  const extra = before + 1 + after - coinMax;
  if (!isCoin || extra <= 0) return [before, after];
  if (before > after) {
    const less = Math.min(extra, before);
    return [before - less, after - (extra - less)];
  }
  const less = Math.min(extra, after);
  return [before - (extra - less), after - less];
}

/** Measures the runs through one cell. */
export function checkMix(board: HeroCtrl, hero: Hero, taken: Taken, result: MixParam): MixParam {
  const { column, row, data } = hero;
  result.column = result.left = result.right = column;
  result.row = result.top = result.bottom = row;
  result.countX = result.countY = 0;
  if (data.isMax || data.removed) return result;
  const isCoin = data.type === 0;
  const up = equalBeside(board, hero, 0, -1, taken);
  const down = equalBeside(board, hero, 0, 1, taken);
  if (up + down >= 2) {
    const [above, below] = cut(up, down, isCoin);
    result.top = row - above;
    result.bottom = row + below;
    result.countY = above + 1 + below;
  }
  const before = equalBeside(board, hero, -1, 0, taken);
  const after = equalBeside(board, hero, 1, 0, taken);
  if (before + after >= 2) {
    const [left, right] = cut(before, after, isCoin);
    result.left = column - left;
    result.right = column + right;
    result.countX = left + 1 + right;
  }
  return result;
}

const first = new MixParam();
const crossing = new MixParam();

/** The match that a cell belongs to: its runs, or those of the first cell where its only run is crossed. */
function matchAt(board: HeroCtrl, hero: Hero, taken: Taken): MixParam | null {
  checkMix(board, hero, taken, first);
  if (!first.found) return null;
  if (first.countX > 0 && first.countY > 0) return first;
  const { column, row } = first;
  if (first.countY > 0) {
    for (let other = first.top; other <= first.bottom; other++)
      if (other !== row && checkMix(board, board.Get(column, other)!, taken, crossing).countX > 0)
        return crossing;
  } else
    for (let other = first.left; other <= first.right; other++)
      if (other !== column && checkMix(board, board.Get(other, row)!, taken, crossing).countY > 0)
        return crossing;
  return first;
}

/**
 * Walks the changed columns from left to right, each from its topmost changed row downwards, and hands on each match
 * before it looks further. `changed`: column -> row, with holes.
 */
export function eachMatch(
  board: HeroCtrl,
  changed: readonly number[],
  apply: (match: MixParam) => void,
): void {
  const taken = new Set<number>();
  const { column: columns, row: rows } = board.battle.grid;
  changed.forEach((from, column) => {
    for (let row = from; row < rows; row++) {
      const hero = board.Get(column, row)!;
      if (taken.has(hero.uid)) continue;
      const match = matchAt(board, hero, taken);
      if (!match) continue;
      if (match.countY > 0) {
        for (let y = match.top; y <= match.bottom; y++) taken.add(match.column + columns * y);
        // What this leaves out of the column stands recorded for the next check.
        row = match.bottom;
      }
      if (match.countX > 0)
        for (let x = match.left; x <= match.right; x++) taken.add(x + columns * match.row);
      apply(match);
    }
  });
}

const nobody: Taken = new Set();
const after = new MixParam();

/** The runs that a piece would complete if it changed places with another. Holds until the next call. */
export function runsAfter(board: HeroCtrl, from: Hero, to: Hero): MixParam {
  [from.data, to.data] = [to.data, from.data];
  checkMix(board, to, nobody, after);
  [from.data, to.data] = [to.data, from.data];
  return after;
}
