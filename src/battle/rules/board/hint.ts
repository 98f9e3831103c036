import type { Hero, HeroCtrl } from "../types";

/** One piece to move, and where it completes a run. */
interface Move {
  gap: Hero;
  mover: Hero;
  moves: number;
}

/** Equal pieces with one gap between or behind them; `length` counts both. */
interface Best {
  move: Move | null;
  moves: number;
  length: number;
}

/** A plain coin: of two moves that are as good, the coin's is shown. */
const Coin = 1;

/** Which way a search looks along its line. */
type Line = "row" | "column";

/** A piece of this key near the gap that needs fewer moves than the best one; `preferred`: or as many. */
function hintNear(
  board: HeroCtrl,
  {
    key,
    gap,
    line,
    side,
    moves,
    preferred,
  }: {
    key: number;
    gap: Hero;
    line: Line;
    /** On the line itself only what lies beyond the gap: -1 further on, 1 before it, 0 nothing. */
    side: -1 | 0 | 1;
    moves: number;
    preferred: boolean;
  },
): Move | null {
  const { env, attr } = board.battle;
  const { hintRange } = env.tables.heroGlobalConfig;
  let found: Move | null = null;
  let best = moves;
  let equalServes = preferred;
  for (let index = 0; index < hintRange.length; index += 2) {
    const [dx, dy] = [hintRange[index], hintRange[index + 1]];
    const [along, across] = line === "row" ? [dx, dy] : [dy, dx];
    const mover = board.Get(gap.column + dx, gap.row + dy);
    if (!mover || mover.key !== key || (across === 0 && along * side >= 0)) continue;
    const [x, y] = [Math.abs(dx), Math.abs(dy)];
    const needed = attr.DragSlant > 0 && x > 0 && y > 0 ? Math.max(x, y) : x + y;
    if (needed > best || (needed === best && !equalServes)) continue;
    found = { gap, mover, moves: needed };
    best = needed;
    equalServes = false;
    if (needed === 1) break;
  }
  return found;
}

/** The stretch that begins at a cell, with its gap: what would complete it better than the best so far. */
function hintSearch(board: HeroCtrl, start: Hero, line: Line, best: Best): Best {
  const at = (step: number) =>
    line === "row" ? board.Get(start.column + step, start.row) : board.Get(start.column, start.row + step);
  const { key } = start;
  const isCoin = key === Coin;
  let gapAt = 0;
  let length = 1;
  for (let cell = at(1); cell; cell = at(++length)) {
    if (cell.key === key) continue;
    if (gapAt > 0) break;
    gapAt = length;
  }
  const before = at(-1);
  const nearBefore = (moves: number) =>
    before && hintNear(board, { key, gap: before, line, side: 1, moves, preferred: isCoin });
  const better = (move: Move | null | undefined, run: number): Best =>
    move ? { move, moves: move.moves, length: run } : best;

  if (gapAt === 0 || length < 3) {
    // A pair that ends the line.
    const isPair = gapAt === 0 && length === 2 && best.moves > 1;
    return isPair ? better(nearBefore(best.moves), 3) : best;
  }
  const isTrailing = gapAt === 2;
  let move: Move | null = null;
  if (length >= best.length || best.moves > 1) {
    const side = isTrailing && length === 3 ? -1 : 0;
    const preferred = length > best.length || isCoin;
    move = hintNear(board, { key, gap: at(gapAt)!, line, side, moves: best.moves, preferred });
  }
  const moves = move?.moves ?? best.moves;
  if (isTrailing && (moves > 1 || (isCoin && best.length === 3))) {
    // The piece beyond the gap slides into it.
    if (length > 3)
      return { move: { gap: at(gapAt)!, mover: at(gapAt + 1)!, moves: 1 }, moves: 1, length: 3 };
    move = nearBefore(moves) ?? move;
  }
  return better(move, length);
}

/** The piece to nudge, and the way it should go; y up. */
export interface Hint {
  mover: Hero;
  x: number;
  y: number;
}

/** The easiest run to complete. */
export function hint(board: HeroCtrl): Hint | null {
  let best: Best = { move: null, moves: board.List.length, length: 3 };
  for (const hero of board.List) {
    if (hero.data.isMax) continue;
    best = hintSearch(board, hero, "row", best);
    best = hintSearch(board, hero, "column", best);
  }
  if (!best.move) return null;
  const { gap, mover } = best.move;
  let x = Math.sign(gap.column - mover.column);
  let y = Math.sign(mover.row - gap.row);
  if (x !== 0 && y !== 0 && board.battle.attr.DragSlant === 0) {
    const far = Math.abs(gap.column - mover.column) - Math.abs(gap.row - mover.row);
    const isNear = Math.abs(gap.column - mover.column) === 1;
    const showsY =
      far > 0 || (far === 0 && isNear && board.Get(mover.column + x, mover.row)?.key === mover.key);
    if (showsY) x = 0;
    else y = 0;
  }
  return { mover, x, y };
}
