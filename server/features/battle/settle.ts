import { PlayType } from "../../../src/shared/battle";
import { grant, toMessage } from "../../goods";
import type { Player } from "../../player";
import { winDays } from "../chapters";
import { awardsOf } from "./awards";
import { drop, replayOf } from "./live";
import type { BattleRecord, Settled } from "./record";

/** Pays what the log says was won, once; a battle without an end was given up. */
export function settle(player: Player, battle: BattleRecord): Settled {
  if (battle.result) return battle.result;
  const { days, isWon } = battle.end ?? replayOf(player, battle).result;
  const awards = awardsOf(player, battle, days, isWon);
  if (battle.playType === PlayType.Mainline) winDays(player, battle.id, days);
  grant(player, awards);
  battle.result = { day: isWon ? days : days + 1, isWon, awards, firstAwards: [] };
  // A settled battle does not go on: its save can go.
  Object.assign(battle, { rest: { text: "", offers: 0, revives: 0, helps: 0 }, offers: [], boards: {} });
  drop(player);
  return battle.result;
}

/** The reply to the result of any mode. */
export function settleReply(player: Player, battle: BattleRecord) {
  const { day, isWon, awards, firstAwards } = settle(player, battle);
  return {
    ...{ id: battle.id, lvId: day, win: Number(isWon) },
    ...{ awards: awards.map(toMessage), firstAwards: firstAwards.map(toMessage) },
  };
}
