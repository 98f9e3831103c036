import { Breach } from "../../../src/battle/rules/log/entries";
import type { Result } from "../../../src/battle/rules/log/rests";
import { MsgId, type Request } from "../../../src/net/schema/ProtoDict";
import { steadyTime } from "../../clock";
import type { Player } from "../../player";
import { drop, type Live, liveOf, resultOf } from "./live";
import { type BattleRecord, digestOf } from "./record";
import { giveWatched } from "./revives";

/** Milliseconds between two times that a battle is kept while nothing else calls for it. */
const KeepEvery = 5000;
/** Answer to an upload that cannot be true. */
const Forged = 1;
const nothing: Result = { days: 0, isWon: false, merges: 0, bosses: 0, damage: 0, stages: {} };
/** A battle may be faster than its own clock by this share, and by so many milliseconds. */
const Haste = { share: 0.2, start: 3000 };

/**
 * Takes an upload of the log. It is acknowledged when the battle is kept with it, which happens less often: until then
 * the client would send it again.
 */
export function takeStep(player: Player, { step, action }: Request<typeof MsgId.fubenStep>): void {
  const { battle } = player.state;
  if (!battle) return;
  if (battle.result || battle.end || step <= battle.step) {
    player.run(() => player.send(MsgId.fubenStep, { step, ecode: 0 }));
    return;
  }
  let live: Live;
  try {
    live = liveOf(player, battle);
  } catch (error) {
    end(player, step, error);
    return;
  }
  // Taken already, and not kept yet.
  if (step <= live.step) return;
  if (step > live.step + 1) {
    // What lies between was lost with our memory: the client sends all of it after a new login.
    drop(player);
    player.game.connectionOf(player)?.socket.terminate();
    return;
  }
  const { follower } = live;
  const { rest } = follower;
  try {
    follower.take(action.map(({ value }) => value));
    // Developers' pages can run faster than time.
    if (!player.game.isForDevelopers) checkPace(battle, follower.replay.course.time);
  } catch (error) {
    end(player, step, error);
    return;
  }
  live.step = step;
  if (follower.rest !== rest) live.restStep = step;
  if (isWorthKeeping(battle, live)) player.run(() => keep(player));
  if (battle.isReviveWatched) player.run(() => giveWatched(player));
}

function checkPace({ begun }: BattleRecord, least: number): void {
  const passed = steadyTime() - begun;
  // The machine's clock was set back and the server started anew: nobody knows how long it was.
  if (passed < 0) return;
  if (least * (1 - Haste.share) > passed + Haste.start) throw new Breach(`${least} ms in ${passed}`);
}

function isWorthKeeping(battle: BattleRecord, { follower, restStep, keptAt }: Live): boolean {
  if (follower.replay.answers.over) return true;
  if (restStep === battle.step) return false;
  return (
    follower.replay.battle.days.Fighting ||
    follower.rest.days > battle.rest.days ||
    steadyTime() - keptAt > KeepEvery
  );
}

/** Brings the record up to the last rest and tells the client which uploads it need not keep any more. */
export function keep(player: Player): void {
  const battle = player.state.battle!;
  if (battle.end) return;
  const live = liveOf(player, battle);
  const { replay, rest } = live.follower;
  if (replay.answers.over) battle.end = replay.result;
  const last = battle.end ? live.step : live.restStep;
  battle.rest = rest;
  for (let step = battle.step + 1; step <= last; step++) player.send(MsgId.fubenStep, { step, ecode: 0 });
  battle.step = last;
  live.keptAt = steadyTime();
}

/**
 * A log that tells what cannot have happened ends the battle as if its player had gone home at the last rest: the days
 * won until then we have seen ourselves. One that we fail to follow is no fault of the player's, nor is one by the numbers
 * of an older release or from a save that we don't know: then all that was won so far counts.
 */
function end(player: Player, step: number, error: unknown): void {
  const { content, isResumed } = player.state.battle!;
  const isForged = error instanceof Breach && !isResumed && content === digestOf(player.game);
  console.warn(
    `player ${player.state.actorId}, battle log ${step}:`,
    error instanceof Breach ? error.message : error,
  );
  player.run(() => {
    const battle = player.state.battle!;
    const result = isForged ? { ...nothing, days: battle.rest.days } : resultOf(player, battle);
    battle.end = { ...result, isWon: false, isForged };
    battle.step = step;
    player.send(MsgId.fubenStep, { step, ecode: Forged });
  });
  drop(player);
}
