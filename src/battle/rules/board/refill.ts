import { Entry } from "../log/entries";
import type { Battle, Hero, HeroCtrl } from "../types";
import { KeyBase } from "./HeroInfo";

/** Gives an empty cell its new piece. */
export type FillRule = (hero: Hero, board: HeroCtrl) => void;

/** A seeded number's slot of the line-up: 0 the coin with its share, the others with equal parts of the rest. */
function drawSlot(battle: Battle): number {
  const { weightCoin } = battle.play.PlayTypeCfg;
  const number = battle.Random();
  if (number < weightCoin) return 0;
  const perShare = (battle.info.Pos.size - 1) / (1 - weightCoin);
  return 1 + Math.floor((number - weightCoin) * perShare);
}

/** Fills from the server's board; with a coin where that says nothing. */
export const Random0: FillRule = (hero, board) => {
  const key = board.Random0Param?.[hero.uid] ?? 0;
  const stage = key % KeyBase;
  hero.data.reset((key - stage) / KeyBase, stage);
};

/** Fills with any piece. */
export const Random1: FillRule = (hero, { battle }) => {
  hero.data.reset(battle.info.Pos[drawSlot(battle)]);
};

/** Fills with neither the type on the left nor the one above, as long as another is free. */
export const Random2: FillRule = (hero, board) => {
  const { info, play } = board.battle;
  const { Pos } = info;
  const slotAt = (column: number, row: number) => {
    const near = board.Get(column, row);
    return near && (near.data.type === 0 ? 0 : Pos[-near.data.type]);
  };
  const left = slotAt(hero.column - 1, hero.row);
  const above = slotAt(hero.column, hero.row - 1);
  const forbidden = (slot: number) =>
    slot === left || slot === above || (slot === 0 && play.PlayTypeCfg.weightCoin === 0);
  let slot = drawSlot(board.battle);
  for (let tries = 0; tries < Pos.size && forbidden(slot); tries++) slot = (slot + 1) % Pos.size;
  hero.data.reset(Pos[slot]);
};

/** How a cell came to its piece: from a row further down; beyond the last one for a new piece. */
type Arrival = (hero: Hero, fromRow: number, isNew: boolean) => void;

/**
 * Pieces move up over the gaps of the changed columns, and new ones enter below. Writes how, so that the server can
 * repeat it.
 */
export function refill(board: HeroCtrl, rule: FillRule, arrived: Arrival): void {
  const { battle } = board;
  const rows = battle.grid.row;
  const entry = [battle.data.randomIndex];
  board.MixColumn.forEach((topmost, column) => {
    let row = topmost;
    for (let from = topmost; row < rows; row++) {
      const hero = board.Get(column, row)!;
      if (hero.data.removed) {
        from = Math.max(from, row);
        while (from < rows && board.Get(column, from)!.data.removed) from++;
        if (from === rows) break;
        board.exchange(hero, board.Get(column, from)!);
        arrived(hero, from, false);
      } else hero.refresh();
    }
    const gap = rows - row;
    for (; row < rows; row++) {
      const hero = board.Get(column, row)!;
      rule(hero, board);
      hero.refresh();
      arrived(hero, row + gap, true);
      if (rule !== Random0) entry.push(hero.uid, hero.data.key);
    }
  });
  if (rule === Random0) board.Random0Param = null;
  battle.log.Cache(rule === Random2 ? Entry.Growth : Entry.Refill, ...entry);
}
