import { Deed } from "../../../src/shared/deeds";
import { did } from "../../deeds";
import { grant, toMessage } from "../../goods";
import type { Player } from "../../player";
import { noteStages } from "../handbook";
import { drop, resultOf } from "./live";
import type { BattleRecord, Settled } from "./record";

/** Pays what the log says was won, once; a battle without an end was given up. */
export function settle(player: Player, battle: BattleRecord): Settled {
  if (battle.result) return battle.result;
  const result = battle.end ?? resultOf(player, battle);
  const { days, isWon, isBeaten = false, merges, bosses, stages = {} } = result;
  const mode = player.game.modes.get(battle.playType);
  const { awards = [], firstAwards = [] } = mode?.settle(player, battle.id, result) ?? {};
  did(player, Deed.Merge, merges);
  did(player, Deed.BossFelled, bosses);
  noteStages(player, stages);
  grant(player, [...firstAwards, ...awards]);
  const day = isWon ? days : days + 1;
  battle.result = { day, isWon, isBeaten, awards, firstAwards };
  // A settled battle does not go on: its save can go.
  Object.assign(battle, { rest: { ...battle.rest, text: "" }, offers: [], boards: {} });
  drop(player);
  return battle.result;
}

/** The reply to the result of any mode. */
export function settleReply(player: Player, battle: BattleRecord) {
  const { day, isWon, awards, firstAwards } = settle(player, battle);
  return {
    id: battle.id,
    lvId: day,
    win: Number(isWon),
    awards: awards.map(toMessage),
    firstAwards: firstAwards.map(toMessage),
  };
}
