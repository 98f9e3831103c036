import { PlayType } from "../../../src/shared/battle";
import { MoneyType } from "../../../src/shared/money";
import type { AwardRecord } from "../../../src/shared/tables";
import { balance } from "../../balance";
import type { Player } from "../../player";
import { cleared } from "../chapters";
import type { BattleRecord } from "./record";

const award = (type: MoneyType, count: number): AwardRecord => ({ type, id: 0, count: Math.floor(count) });

/** What the days won in a battle bring. */
export function awardsOf(player: Player, { playType, id }: BattleRecord, days: number, isWon: boolean) {
  if (playType !== PlayType.Mainline || days === 0) return [];
  const isFirst = isWon && cleared(player) < id;
  const { idleGold, minutes, heroExp, exp, clearExp, clearGold, firstChapter } = balance.battle;
  const gold = days * idleGold(id) * (isWon ? minutes.won : minutes.lost);
  return [
    award(MoneyType.AWARD_GOLD, gold + (isFirst ? clearGold(id) : 0)),
    award(MoneyType.AWARD_HeroExp, days * heroExp),
    ...(isFirst && id === 1 ? firstChapter : []),
    award(MoneyType.AWARD_EXP, days * exp + (isFirst ? clearExp : 0)),
  ];
}
