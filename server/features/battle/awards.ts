import { PlayType } from "../../../src/shared/battle";
import { MoneyType } from "../../../src/shared/money";
import type { AwardRecord } from "../../../src/shared/tables";
import type { Player } from "../../player";
import { cleared } from "../chapters";
import type { BattleRecord } from "./record";

const award = (type: MoneyType, count: number, id = 0): AwardRecord => ({
  type,
  id,
  count: Math.floor(count),
});

/** Gold that a chapter yields in a minute of rest. */
const idleGold = (chapter: number) => 15 * 1.07 ** chapter;

/** Minutes of it for a day won, in a battle that was won or lost. */
const Minutes = { won: 20, lost: 15 };

/** The first chapter pays for the first levels of those who fought it. */
const firstPrize = [1, 8, 4, 10].map((hero) => award(MoneyType.AWARD_HERO, 15, hero));
const FirstGold = 5000;

/** What the days won in a battle bring. */
export function awardsOf(player: Player, { playType, id }: BattleRecord, days: number, isWon: boolean) {
  if (playType !== PlayType.Mainline || days === 0) return [];
  const isFirst = isWon && cleared(player) < id;
  const gold = days * idleGold(id) * (isWon ? Minutes.won : Minutes.lost);
  const clearGold = id === 1 ? FirstGold : 1500 + 500 * id;
  return [
    award(MoneyType.AWARD_GOLD, gold + (isFirst ? clearGold : 0)),
    award(MoneyType.AWARD_HeroExp, days * 5),
    ...(isFirst && id === 1 ? firstPrize : []),
    award(MoneyType.AWARD_EXP, days * 50 + (isFirst ? 100 : 0)),
  ];
}
