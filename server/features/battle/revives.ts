import { MsgId } from "../../../src/net/schema/ProtoDict";
import { ReviveAnswer } from "../../../src/shared/battle";
import { MoneyType } from "../../../src/shared/money";
import { pay } from "../../goods";
import { type Player, refuse } from "../../player";
import { replayOf } from "./live";
import { type BattleRecord, running } from "./record";

/** The answer to the revive that was granted last and is not used yet. */
function waiting(player: Player, battle: BattleRecord): { type: number } | null {
  if (battle.revives.length <= replayOf(player, battle).answers.revives) return null;
  const isPaid = battle.revives.at(-1) === player.game.tables.mainlineGlobalConfig.diamondReviveReply;
  return { type: isPaid ? ReviveAnswer.Paid : ReviveAnswer.Free };
}

/**
 * Sold only while the wall is down in the server's own battle. `isAgain`: after a lost line the page asks what has become
 * of it. Without an answer the player keeps the choice.
 */
export function askRevive(player: Player, isAgain: boolean): { type: number } | undefined {
  const battle = running(player);
  const { reviveCons, diamondReviveReply } = player.game.tables.mainlineGlobalConfig;
  const known = waiting(player, battle);
  if (known) return known;
  const { attr } = replayOf(player, battle).battle;
  // Nothing was paid; or the log that tells of the wall's fall is still on its way.
  if (isAgain || attr.HP > 0) return undefined;
  if (attr.Revive <= 0) return { type: ReviveAnswer.Refused };
  pay(player, [{ type: MoneyType.AWARD_DIAMOND, id: 0, count: reviveCons.count }]);
  battle.revives.push(diamondReviveReply);
  return { type: ReviveAnswer.Paid };
}

/** An ad was watched for a revive, maybe while the line was down. */
export function watchedForRevive(player: Player): void {
  const battle = running(player);
  if (!waiting(player, battle) && replayOf(player, battle).battle.attr.Revive <= 0) refuse("现在不能复活");
  battle.isReviveWatched = true;
  giveWatched(player);
}

/** It comes as soon as the log has told that the wall is down. */
export function giveWatched(player: Player): void {
  const battle = running(player);
  const known = waiting(player, battle);
  if (!battle.isReviveWatched || (!known && replayOf(player, battle).battle.attr.HP > 0)) return;
  battle.isReviveWatched = false;
  if (!known) battle.revives.push(player.game.tables.mainlineGlobalConfig.freeReviveReply);
  player.send(MsgId.fubenRelive, known ?? { type: ReviveAnswer.Free });
}
