import { FightState } from "../../../shared/battle";
import { Breach, Incomplete, Redealt, type Replay, type Rest } from "./Replay";

/** Takes a battle up at a rest, before its board is dealt. */
export type GoOn = (rest: Rest) => Replay;

/** Follows a battle by the uploads of its log, also when the player's side has gone back to its save. */
export class Follower {
  replay: Replay;
  /** Entries since the last rest, or since the board was dealt again; none are kept in a fight. */
  #since: number[][] = [];
  /** They are not understood without those that follow. */
  #isWaiting = false;
  /** Saves that the player's side may have gone back to, besides that which is followed. */
  #others: Rest[] = [];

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
        this.#others = [...this.replay.saves];
        this.#since = [...entries];
        this.#goBack(error);
      } else if (error instanceof Breach) this.#goBack(error);
      else throw error;
    }
    if (this.replay.rest !== rest) this.isDealt = true;
    if (this.replay.rest === rest && this.replay.battle.data.state !== FightState.Ing) return;
    this.#since = [];
    this.#others = [];
  }

  /** To the save from which all that came since makes sense. */
  #goBack(breach: Breach): void {
    const save = this.#others.pop();
    if (!save) throw breach;
    this.replay = this.goOn(save);
    try {
      this.replay.apply(this.#since);
    } catch (error) {
      if (!(error instanceof Breach)) throw error;
      this.#goBack(breach);
    }
  }
}
