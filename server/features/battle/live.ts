import type { Grants } from "../../../src/battle/rules/log/Answers";
import { Follower } from "../../../src/battle/rules/log/Follower";
import { Replay } from "../../../src/battle/rules/log/Replay";
import type { Rest, Result } from "../../../src/battle/rules/log/rests";
import { resume, type SavedBattle } from "../../../src/battle/rules/log/saved";
import { paces } from "../../../src/shared/battle";
import { PrivilegeType } from "../../../src/shared/tables/privileges";
import { steadyTime } from "../../clock";
import type { Player } from "../../player";
import { privilege } from "../../privileges";
import type { BattleRecord } from "./record";

export const canBeFast = (player: Player): boolean => privilege(player, PrivilegeType.GameSpeed) > 0;

/** A battle in memory, ahead of what is kept of it. */
export interface Live {
  uid: number;
  follower: Follower;
  /** Uploads that it has taken, and those that its last rest holds. */
  step: number;
  restStep: number;
  /** When it was last kept, by `steadyTime`. */
  keptAt: number;
}

const lives = new WeakMap<Player, Live>();

/** Taken up again from what is kept, if need be. */
export function liveOf(player: Player, { uid, rest, step, terms }: BattleRecord): Live {
  const known = lives.get(player);
  if (known?.uid === uid) return known;
  const goOn = (from: Rest) => {
    const { tables, numbers } = player.game;
    const start = { ...resume(JSON.parse(from.text)), ...terms };
    return new Replay({ tables, num: numbers.num }, start, grantsOf(player), from);
  };
  const live = {
    uid,
    follower: new Follower(goOn, rest, step > 0),
    step,
    restStep: step,
    keptAt: steadyTime(),
  };
  lives.set(player, live);
  return live;
}

export const replayOf = (player: Player, battle: BattleRecord): Replay =>
  liveOf(player, battle).follower.replay;

/**
 * What the player has won so far. A battle that this release cannot go on with must not hold up the next one: the days
 * before its last rest count.
 */
export function resultOf(player: Player, battle: BattleRecord): Result {
  try {
    return replayOf(player, battle).result;
  } catch (error) {
    console.error(`player ${player.state.actorId}: battle ${battle.uid} cannot be read:`, error);
    return { days: daysIn(battle.rest), isWon: false, merges: 0, bosses: 0, damage: 0, stages: {} };
  }
}

function daysIn({ text }: Rest): number {
  try {
    const { day }: Partial<SavedBattle> = JSON.parse(text);
    return Math.max(0, (day ?? 1) - 1);
  } catch {
    return 0;
  }
}

/** Goes back to what is kept: the client will send the rest again. */
export function drop(player: Player): void {
  lives.delete(player);
}

/** Reads the record as it stands at each question: a refused request replaces the player's state. */
function grantsOf(player: Player): Grants {
  const battle = () => player.state.battle!;
  return {
    offer(index) {
      const offer = battle().offers[index - 1];
      if (!offer) return undefined;
      return offer.selectSkill.length > 0 ? offer.selectSkill : [...offer.skill, ...offer.earlier];
    },
    board: (day) => battle().boards[day],
    revive: (index) => battle().revives[index],
    help: (index) => battle().helps[index],
    isPrivileged: () => privilege(player, PrivilegeType.PassAward) > 0,
    topPace: () => (battle().isFast || canBeFast(player) ? paces.privileged : paces.ordinary),
  };
}
