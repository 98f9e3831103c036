import { CommanderAnim, ID, Period } from "../../../shared/battle";
import { Entry } from "../log/entries";
import type { Hero, HeroCtrl } from "../types";
import type { MixParam } from "./runs";

/** Bits of `TodayMixState` and `ComboMixState`; above them counts what the name says, in sixteens. */
export const MixState = {
  /** Today: a try for an extra hero was counted since the last refill. Combo: the next merge is a further cascade. */
  Counted: 1,
  /** Something has merged since the board last settled. */
  Merged: 2,
  One: 16,
} as const;

type Place = readonly [column: number, row: number];

/** Turns one match into boxes or risen heroes, in the records only; `isDrag`: a finger made it. */
export function doMix(board: HeroCtrl, match: MixParam, isDrag: boolean): void {
  const { countX: a, countY: b } = match;
  if (a === 0 && b === 0) return;
  const five = a >= 5 || b >= 5;
  const isCoin = board.Get(match.column, match.row)!.data.type === 0;
  const length = five ? 5 : Math.max(a, b);
  if (isCoin) {
    mixCoins(board, match, isDrag);
    if (five) board.periods.ask(Period.P_Mix5Coin, true);
  } else {
    const shift = shiftOf(match, isDrag);
    mixHeroes(board, match, shift);
    if (five) {
      raiseMore(board, match, shift);
      leaveCoins(board, match, shift);
      board.periods.ask(Period.P_Mix5Hero, true);
    }
    keepHero(board, match, shift);
  }
  const combo = countCombo(board, match);
  board.view?.merged(match, length, isCoin, combo);
  if (five || combo > 0) board.battle.playCommander.send(CommanderAnim.Cheer);
  logMerge(board, match);
  board.MixCount.send((a << 4) | b);
}

// Coins ---------------------------------------------------------------------------------------------------------------

/** Where the runs of coins leave their boxes. Two boxes never share a cell. */
function boxPlaces(match: MixParam, isDrag: boolean): { acrossBox: Place; downBox: Place } {
  const { column, row, left, right, top, bottom, countX: a, countY: b } = match;
  const here: Place = [column, row];
  const middleX = (left + right) >> 1;
  const middleY = (top + bottom) >> 1;
  const across: Place = [middleX, row];
  const down: Place = [column, middleY];
  if (a === 0 || b === 0)
    return isDrag ? { acrossBox: here, downBox: here } : { acrossBox: across, downBox: down };
  const besideX: Place = [column > middleX ? column - 1 : column + 1, row];
  const besideY: Place = [column, row > middleY ? row - 1 : row + 1];
  const crossedX = column === middleX;
  const crossedY = row === middleY;
  if (a % 2 === b % 2) {
    if (b < a) return crossedX ? { acrossBox: here, downBox: besideY } : { acrossBox: across, downBox: here };
    return crossedY ? { acrossBox: besideX, downBox: here } : { acrossBox: here, downBox: down };
  }
  if (a % 2 === 1) return { acrossBox: across, downBox: besideY };
  return { acrossBox: besideX, downBox: crossedY ? here : down };
}

function mixCoins(board: HeroCtrl, match: MixParam, isDrag: boolean): void {
  const { column, row, left, right, top, bottom, countX: a, countY: b } = match;
  const { acrossBox, downBox } = boxPlaces(match, isDrag);
  const settle = (x: number, y: number, [boxX, boxY]: Place, length: number) => {
    const { data } = board.Get(x, y)!;
    data.removed = x !== boxX || y !== boxY;
    if (!data.removed) data.stage = length - 1;
    board.recordMix(x, y);
  };
  if (a > 0) for (let x = left; x <= right; x++) settle(x, row, acrossBox, a);
  if (b > 0)
    for (let y = top; y <= bottom; y++)
      if (a === 0 || y !== row || downBox[1] === row) settle(column, y, downBox, b);
  moreBoxes(board, match);
}

/** The attribute `Mix5ExtBox`: coins of a five-run that become boxes beside its own. */
function moreBoxes(
  board: HeroCtrl,
  { column, row, left, right, top, bottom, countX: a, countY: b }: MixParam,
): void {
  let wanted = board.battle.attr.Mix5ExtBox;
  if (wanted <= 0) return;
  const { InitStage, MaxStage } = board.battle.info;
  const place = ({ data }: Hero) => {
    if (!data.removed) return;
    const lowest = InitStage[0] + 1;
    const stage = lowest + Math.floor(board.battle.random() * (MaxStage[0] - lowest + 1));
    data.reset(0, stage);
    wanted--;
  };
  if (a >= 5) {
    const skip = Math.max(0, (a - 1 - wanted) >> 1);
    for (let x = left + skip; x <= right && wanted > 0; x++) place(board.Get(x, row)!);
  }
  if (b >= 5) {
    const skip = Math.max(0, (b - 1 - wanted) >> 1);
    for (let y = bottom; y >= top + skip && wanted > 0; y--) place(board.Get(column, y)!);
  }
}

// Heroes --------------------------------------------------------------------------------------------------------------

/** A hero dragged to the end of a row stays: then both that leave stand at the other end. */
function shiftOf(
  { column, row, left, right, top, bottom, countX, countY }: MixParam,
  isDrag: boolean,
): -1 | 0 | 1 {
  if (countX === 0 || (row > top && row < bottom) || (countY === 0 && !isDrag)) return 0;
  return column === left ? 1 : column === right ? -1 : 0;
}

/** Two heroes leave each run, three a cross; the others rise. */
function mixHeroes(board: HeroCtrl, match: MixParam, shift: number): void {
  const { column, row, left, right, top, bottom, countX: a, countY: b } = match;
  const rise = ({ data }: Hero) => {
    data.removed = false;
    data.stage++;
  };
  let sharedRow = -1;
  if (a > 0)
    for (let x = left; x <= right; x++) {
      const hero = board.Get(x, row)!;
      if (left < x + shift && x + shift < right) {
        rise(hero);
        if (x === column) sharedRow = row;
      } else hero.data.removed = true;
      board.recordMix(x, row);
    }
  if (b === 0) return;
  for (const end of [top, bottom]) if (end !== sharedRow) board.Get(column, end)!.data.removed = true;
  for (let y = top + 1; y < bottom; y++) rise(board.Get(column, y === sharedRow ? bottom : y)!);
  for (let y = top; y <= bottom; y++) board.recordMix(column, y);
}

/** `Mix5ExtNumStage`, as 100 x heroes + stages: so many of a five-run rise further. */
function raiseMore(board: HeroCtrl, match: MixParam, shift: number): void {
  const { attr } = board.battle;
  const value = attr.Mix5ExtNumStage;
  if (value < 101 || attr.Mix5ExtNumStageRemain <= 0) return;
  const stages = value % 100;
  const wanted = Math.floor(value / 100);
  if (stages > 0) {
    const { column, row, left, top, countX: a, countY: b } = match;
    const length = a >= 5 ? a : b;
    const heroes = Math.min(wanted, length - 2);
    const skip = (length - 2 - heroes) >> 1;
    for (let step = 1; step <= heroes; step++) {
      const hero = a >= 5 ? board.Get(left - shift + skip + step, row) : board.Get(column, top + skip + step);
      if (hero && !hero.data.removed) hero.data.stage += stages;
    }
  }
  board.battle.later(board, board.spendExtraStage);
}

/** Cells that a run's heroes have left, in the order in which extras take them. */
function leftCells({ column, row, left, right, top, bottom }: MixParam, shift: number) {
  const across: Place[] = [
    [shift === 1 ? right - 1 : left, row],
    [shift === -1 ? left + 1 : right, row],
  ];
  const down: Place[] = [
    [column, bottom],
    [column, top],
  ];
  return { across, down };
}

/** `Mix5ExtCoin`: so many coins stay where heroes of a five-run have left. */
function leaveCoins(board: HeroCtrl, match: MixParam, shift: number): void {
  let wanted = board.hasCoins ? board.battle.attr.Mix5ExtCoin : 0;
  const { across, down } = leftCells(match, shift);
  for (const [x, y] of [...(match.countX >= 5 ? across : []), ...(match.countY >= 5 ? down : [])]) {
    if (wanted <= 0) return;
    const { data } = board.Get(x, y)!;
    if (!data.removed) continue;
    data.reset(0);
    wanted--;
  }
}

/** `MixExtHero`: in so many merges of a day one hero comes back, risen. */
function keepHero(board: HeroCtrl, match: MixParam, shift: number): void {
  if (!(board.TodayMixState & MixState.Counted)) board.TodayMixState += MixState.Counted + MixState.One;
  else return;
  if (board.battle.attr.MixExtHero < board.TodayMixState >>> 4) return;
  const { across, down } = leftCells(match, shift);
  for (const [x, y] of [...down, ...across]) if (board.upgrade(board.Get(x, y)!, true)) return;
}

// Both ----------------------------------------------------------------------------------------------------------------

/** Merges that follow a move by themselves give moves: the further the cascade, the more. */
function countCombo(board: HeroCtrl, match: MixParam): number {
  board.ComboMixState |= MixState.Merged;
  if (board.ComboMixState & MixState.Counted) board.ComboMixState += MixState.One - MixState.Counted;
  const moves = Math.min(board.ComboMixState >> 4, board.battle.play.PlayTypeCfg.rewardStepMax);
  if (moves <= 0) return 0;
  board.battle.attr.updateParam(ID.Step, 1, moves);
  board.view?.combo(board.Get(match.column, match.row)!, moves);
  return moves;
}

/** Logs both runs, then cell and key of what they leave on the board. */
function logMerge(board: HeroCtrl, match: MixParam): void {
  const { column, row, left, right, top, bottom, countX, countY } = match;
  const entry = [board.indexOf(left, row), countX, board.indexOf(column, top), countY];
  const add = ({ uid, data }: Hero) => {
    if (!data.removed) entry.push(uid, data.key);
  };
  for (let x = left; x <= right; x++) add(board.Get(x, row)!);
  for (let y = top; y <= bottom; y++) if (y !== row) add(board.Get(column, y)!);
  board.battle.log.Cache(Entry.Merge, ...entry);
}
