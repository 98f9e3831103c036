import { award } from "../../../src/shared/award";
import { Deed } from "../../../src/shared/deeds";
import { MoneyType } from "../../../src/shared/money";
import { starters } from "../../../src/shared/starters";
import type { AwardRecord } from "../../../src/shared/tables";
import { did } from "../../deeds";
import { isDoorOpen } from "../../doors";
import { piecesOf } from "../../ores";
import type { Player } from "../../player";
import { draw } from "../../random";
import { cleared, idleGold, winDays } from "../chapters";
import { noteClear } from "../recentClears";
import type { Mode } from "./mode";

declare module "../../player" {
  interface PlayerState {
    /** The day on which a won battle last brought fine equipment, see `dayOf`. */
    lastWin: number;
  }
}

/** Minutes of rest whose gold a day won is worth, in a battle that was won or lost; and what it brings besides. */
const day = { won: 20, lost: 15, heroExp: 5, exp: 50 };
/** For the first time that a chapter is cleared; the first one pays for the first levels of those who fought it. */
const clear = { exp: 100, gold: (chapter: number) => (chapter === 1 ? 5000 : 500 + 300 * chapter) };
/** Beside these, by chapter. The second opens the summons: ten letters lie ready. The third the commanders: a level. */
const clearGifts: Readonly<Record<number, AwardRecord[]>> = {
  1: starters.map((hero) => award(MoneyType.AWARD_HERO, 15, hero)),
  2: [award(MoneyType.AWARD_ITEM, 10, 10002)],
  3: [award(MoneyType.AWARD_ITEM, 10, 40101)],
};
/** Who can wear equipment gets a plain piece for each battle won: nine of a part make a fine one. */
const plain = piecesOf(1);
/** The first battle won on a day brings a fine one besides, and ores from a chapter on. */
const first = { pieces: piecesOf(2), chapter: 13, ores: award(MoneyType.AWARD_ITEM, 10, 60002) };

/** What the days won in a chapter's battle bring. */
export function awardsOf(player: Player, id: number, days: number, isWon: boolean): AwardRecord[] {
  if (days === 0) return [];
  const isFirst = isWon && cleared(player) < id;
  const gold = Math.floor(days * idleGold(player, id) * (isWon ? day.won : day.lost));
  return [
    award(MoneyType.AWARD_GOLD, gold + (isFirst ? clear.gold(id) : 0)),
    award(MoneyType.AWARD_HeroExp, days * day.heroExp),
    ...(isFirst ? (clearGifts[id] ?? []) : []),
    ...(isWon && isDoorOpen(player, "EquipMainView") ? equipment(player) : []),
    award(MoneyType.AWARD_EXP, days * day.exp + (isFirst ? clear.exp : 0)),
  ];
}

function equipment(player: Player): AwardRecord[] {
  const { state } = player;
  const piece = (pieces: readonly number[]) => award(MoneyType.AWARD_ITEM, 1, draw(pieces));
  if (state.lastWin === state.day) return [piece(plain)];
  state.lastWin = state.day;
  return [piece(plain), piece(first.pieces), ...(cleared(player) >= first.chapter ? [first.ores] : [])];
}

export const mainline: Mode = {
  settle(player, id, { days, isWon }) {
    const awards = awardsOf(player, id, days, isWon);
    winDays(player, id, days);
    if (isWon) noteClear(player, id);
    did(player, Deed.DayWon, days);
    return { awards };
  },
};
