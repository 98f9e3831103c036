import { Entry, FightPhase, refuse, TicksAtOnce } from "./entries";
import type { Replay } from "./Replay";

/** The own battle fights by itself, tick by tick; the log tells what the player does meanwhile. */
export class FightReplay {
  /** An older page tells of hits, and of no time. */
  #tellsHits = false;

  constructor(readonly replay: Replay) {}

  take(told: readonly number[]): void {
    const { battle, answers } = this.replay;
    const [kind, value] = told;
    if (answers.offersRevive && this.#fall(told)) return;
    if (kind === Entry.Card) answers.pick(told);
    else if (kind === Entry.Toy && battle.charges.useSkill("toy", value)) return;
    else {
      if (kind === Entry.Ticks) this.#runTo(told);
      else if (kind === Entry.Pace) this.#setPace(told);
      else if (kind === Entry.Helper) answers.help(told, value);
      else if (kind === Entry.Phase && value === FightPhase.Lost) answers.over = "left";
      else if (kind === Entry.Phase && value === FightPhase.Won) this.#endEarly();
      else refuse(told);
      this.replay.told.pass();
    }
  }

  /** What follows from the fight by itself. */
  passOver(): void {
    this.#tellsHits = true;
    this.replay.told.pass();
  }

  /** Refuses ticks that do not move time on: each entry would be kept. */
  #runTo(told: readonly number[]): void {
    const { battle } = this.replay;
    const [, ticks] = told;
    const most = battle.speed.scale > 0 ? TicksAtOnce : Number.POSITIVE_INFINITY;
    if (ticks <= battle.ticks.count || ticks > battle.ticks.count + most) refuse(told);
    battle.ticks.runTo(ticks);
    if (battle.ticks.count !== ticks) refuse(told);
  }

  /** The page tells of one before a tick, and only when it is new. */
  #setPace(entry: readonly number[]): void {
    const { battle, answers, told } = this.replay;
    const [, pace] = entry;
    const isOffered = pace >= 0 && pace <= answers.grants.topPace();
    if (!isOffered || told.last?.[0] === Entry.Pace) refuse(entry);
    // Windows that were left without a choice.
    if (pace > 0 && battle.speed.scale === 0) while (answers.isCovered) answers.close();
    battle.speed.scale = pace;
  }

  /** The wall is down. True: the player gave up, or the fight is over. */
  #fall(told: readonly number[]): boolean {
    const isGivenUp = told[0] === Entry.Phase && told[1] === FightPhase.Lost;
    this.replay.answers.revive(told, isGivenUp);
    return isGivenUp || !this.replay.isFight;
  }

  /** Won, says the page, and bugs are still there: that brings no more than to leave. */
  #endEarly(): void {
    const { battle, answers } = this.replay;
    if (this.#tellsHits && battle.ticks.count === 0) throw new Error("The page is older than the server");
    answers.over = "left";
  }
}
