import { FightState } from "../../../shared/battle";
import { Incomplete, Redealt, type Replay, type Rest } from "./Replay";

/** Takes a battle up at a rest, before its board is dealt. */
export type GoOn = (rest: Rest) => Replay;

/** Follows a battle by the uploads of its log, also when the player's side has gone back to its save. */
export class Follower {
  replay: Replay;
  /** Entries since the last rest; none are kept in a fight. */
  #since: number[][] = [];
  /** They are not understood without those that follow. */
  #isWaiting = false;

  /** `isDealt`: the player's board lies since long. */
  constructor(
    readonly goOn: GoOn,
    rest: Rest,
    private isDealt: boolean,
  ) {
    this.replay = this.#start(rest);
  }

  #start(rest: Rest): Replay {
    const replay = this.goOn(rest);
    if (this.isDealt) replay.skipDeal();
    return replay;
  }

  /** Throws a `Breach` for what cannot have happened. */
  take(entries: readonly number[][]): void {
    const { rest } = this.replay;
    this.#since.push(...entries);
    try {
      if (this.#isWaiting) {
        this.#isWaiting = false;
        this.replay = this.#start(rest);
        this.replay.apply(this.#since);
      } else this.replay.apply(entries);
    } catch (error) {
      if (error instanceof Incomplete) this.#isWaiting = true;
      else if (error instanceof Redealt) {
        this.replay = this.goOn(rest);
        this.replay.apply(entries);
      } else throw error;
    }
    if (this.replay.rest !== rest) this.isDealt = true;
    if (this.replay.rest !== rest || this.replay.battle.data.state === FightState.Ing) this.#since = [];
  }
}
