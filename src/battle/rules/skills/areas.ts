import { run } from "../attacks/masks";
import type { Battle, Entity, Hero, Monster } from "../types";

/** A search for heroes or bugs around somebody, as its area's parameters make it. */
export interface Search {
  /** Sizes by shape; see `sizesOf`. */
  p1: number;
  p2: number;
  /** The one in the middle may be found too. */
  includeSelf: boolean;
  /** No more than so many. */
  limitNum: number;
  passes(target: Entity): boolean;
}

/** By what `rangeType` says. */
export enum Shape {
  Circle,
  List,
  All,
  Rectangle,
  Cross,
}

/** Finds targets into `found`. `centre`: null for skills that nobody casts. */
type Find = (battle: Battle, search: Search, centre: Entity | null, found: Entity[]) => void;

const isFull = (search: Search, found: Entity[]) => found.length >= search.limitNum;
const skipped = (search: Search, centre: Entity | null) => (search.includeSelf ? null : centre);

// Bugs ---------------------------------------------------------------------------------------------------------------

type Reach = (bug: Monster) => boolean;

/** Bugs are looked at from the newest to the oldest. */
const bugs =
  (reach: (battle: Battle, search: Search, centre: Entity) => Reach): Find =>
  (battle, search, centre, found) => {
    if (!centre) return;
    const reaches = reach(battle, search, centre);
    const { List } = battle.monsters;
    for (let i = List.length - 1; i >= 0 && !isFull(search, found); i--)
      if (List[i].alive && List[i] !== skipped(search, centre) && reaches(List[i]) && search.passes(List[i]))
        found.push(List[i]);
  };

const allBugs: Find = (battle, search, centre, found) => {
  const { List } = battle.monsters;
  for (let i = List.length - 1; i >= 0 && !isFull(search, found); i--)
    if (List[i].alive && List[i] !== skipped(search, centre) && search.passes(List[i])) found.push(List[i]);
};

/** Half cells tell most of them apart; only between the outer and the inner square is the distance measured. */
const inCircle = ({ attacks, grid }: Battle, { p1: radius, p2 }: Search, { x, y }: Entity): Reach => {
  const half = grid.size / 2;
  const column = (attacks.OffsetX + x) / half;
  const row = (attacks.OffsetY - y) / half;
  const square = (at: number, size: number) => run(Math.trunc(at - size), 2 * size + 2);
  const outer = p2 >> 16;
  const inner = (p2 & 65535) >> 1;
  const outerX = square(column, outer);
  const outerY = square(row, outer);
  const innerX = inner > 0 ? square(column, inner) : 0;
  const innerY = inner > 0 ? square(row, inner) : 0;
  return ({ maskX, maskY, x: bugX, y: bugY, halfSize }) => {
    if (!(maskX & outerX) || !(maskY & outerY)) return false;
    if (maskX & innerX && maskY & innerY) return true;
    const dx = Math.max(0, Math.abs(bugX - x) - halfSize.x);
    const dy = Math.max(0, Math.abs(bugY - y) - halfSize.y);
    return dx * dx + dy * dy <= radius * radius;
  };
};

const overlaps = (at: number, size: number, centre: number, reach: number) =>
  at < centre ? centre - reach <= at + size : at - size <= centre + reach;

const inRectangle = (_: Battle, { p1, p2 }: Search, { x, y }: Entity): Reach => {
  return (bug) => overlaps(bug.x, bug.halfSize.x, x, p1) && overlaps(bug.y, bug.halfSize.y, y, p2);
};

const inCross = ({ grid }: Battle, { p1, p2 }: Search, centre: Entity): Reach => {
  const { x, y } = centre;
  const own = (centre as Partial<Monster>).halfSize ?? { x: grid.size / 2, y: grid.size / 2 };
  return ({ x: bugX, y: bugY, halfSize }) =>
    overlaps(bugY, halfSize.y, y, p2) &&
    (overlaps(bugX, halfSize.x, x, own.x) ||
      (overlaps(bugX, halfSize.x, x, p1) && overlaps(bugY, halfSize.y, y, own.y)));
};

// Heroes -------------------------------------------------------------------------------------------------------------

/** The cell of a hero, or the one under a bug. */
function cellOf({ grid }: Battle, centre: Entity): { column: number; row: number } {
  const { column, row } = centre as Partial<Hero>;
  if (column !== undefined && row !== undefined) return { column, row };
  return {
    column: Math.floor(centre.x / grid.size + grid.column / 2),
    row: Math.floor(grid.row / 2 - centre.y / grid.size),
  };
}

/** Heroes of these cells; those off the board have none. */
const heroes =
  (cells: (search: Search, column: number, row: number) => Iterable<[column: number, row: number]>): Find =>
  (battle, search, centre, found) => {
    if (!centre) return;
    const { column, row } = cellOf(battle, centre);
    for (const [x, y] of cells(search, column, row)) {
      if (isFull(search, found)) return;
      const hero = battle.board.Get(x, y);
      if (hero && hero !== skipped(search, centre) && search.passes(hero)) found.push(hero);
    }
  };

function* rectangle({ p1, p2 }: Search, column: number, row: number): Generator<[number, number]> {
  for (let y = row - p2; y <= row + p2; y++) for (let x = column - p1; x <= column + p1; x++) yield [x, y];
}

function* cross({ p1, p2 }: Search, column: number, row: number): Generator<[number, number]> {
  yield [column, row];
  for (let x = column - p1; x <= column + p1; x++) if (x !== column) yield [x, row];
  for (let y = row - p2; y <= row + p2; y++) if (y !== row) yield [column, y];
}

/** The fighters; without a caster whoever stands on the board. */
const allHeroes: Find = ({ attacks, board }, search, centre, found) => {
  for (const hero of centre ? attacks.FightHero : board.List) {
    if (isFull(search, found)) return;
    if (hero.type > 0 && hero !== skipped(search, centre) && search.passes(hero)) found.push(hero);
  }
};

/** A list skill: [width, cell, ...], cells counted in a block of that width around the board's first cell. */
const listedHeroes: Find = ({ board, env }, search, centre, found) => {
  const [width = 1, ...cells] = env.tables.skillCnf[search.p1]?.param ?? [];
  const offX = Math.trunc(width / 2);
  const offY = Math.trunc(Math.trunc(cells.length / width) / 2);
  const skip = skipped(search, centre);
  // The number of a bug names no cell.
  const ownCell = skip && board.List[skip.uid] === skip ? skip.uid : -1;
  for (const cell of cells) {
    if (isFull(search, found)) return;
    const hero = board.Get(Math.trunc(cell / width) - offX, (cell % width) - offY);
    if (cell !== ownCell && hero && hero !== skip && search.passes(hero)) found.push(hero);
  }
};

/** Circles of heroes and lists of bugs find nobody. */
export const Searches: { bugs: Partial<Record<Shape, Find>>; heroes: Partial<Record<Shape, Find>> } = {
  bugs: {
    [Shape.Circle]: bugs(inCircle),
    [Shape.All]: allBugs,
    [Shape.Rectangle]: bugs(inRectangle),
    [Shape.Cross]: bugs(inCross),
  },
  heroes: {
    [Shape.List]: listedHeroes,
    [Shape.All]: allHeroes,
    [Shape.Rectangle]: heroes(rectangle),
    [Shape.Cross]: heroes(cross),
  },
};

/** What `rangeParam` says, in the units of the search. `size`: edge of a cell. */
export function sizesOf(shape: Shape, findsHeroes: boolean, param: number, size: number): [number, number] {
  if (shape === Shape.List) return [param, 0];
  if (shape === Shape.Circle) {
    const half = size / 2;
    const inside = Math.SQRT1_2 * param - half;
    const min = inside > half ? Math.trunc(inside / half) : 0;
    return [param, (Math.ceil(param / half) << 16) | (min * 2 + (min > 0 ? 1 : 0))];
  }
  if (shape === Shape.All) return [0, 0];
  // Columns and rows of heroes; for bugs tenths of a cell. Both count from edge to edge.
  return findsHeroes
    ? [Math.trunc(param / 10) >> 1, (param % 10) >> 1]
    : [(size * Math.trunc(param / 100)) / 20, (size * (param % 100)) / 20];
}
