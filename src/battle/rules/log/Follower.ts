import { FightState } from "../../../shared/battle";
import { Breach, Entry, isOfFight } from "./entries";
import type { Replay } from "./Replay";
import type { Rest } from "./rests";
import { Incomplete } from "./ToldChance";
import { checkUpload } from "./upload";

/** Takes a battle up at a rest, before its board is dealt. */
export type GoOn = (rest: Rest) => Replay;

/** Numbers that are kept at most from one rest to the next: a fight of an hour has seven thousand. */
const MostKept = 20_000;

/** Follows a battle by the uploads of its log, also when the player's side has gone back to its save. */
export class Follower {
  replay: Replay;
  /** The last rest from which anybody can go on. */
  rest: Rest;
  /** Entries since the replay's last rest. */
  #since: number[][] = [];
  /** How many numbers these entries hold. */
  #size = 0;
  /** The last entries are not understood without those that follow. */
  #isWaiting = false;

  /** `isDealt`: the player's board lies since long. */
  constructor(
    readonly goOn: GoOn,
    rest: Rest,
    private isDealt: boolean,
  ) {
    this.rest = rest;
    this.replay = this.#start(rest);
  }

  #start(rest: Rest): Replay {
    const replay = this.goOn(rest);
    if (this.isDealt) replay.course.skipDeal();
    return replay;
  }

  /** Throws a `Breach` for what cannot have happened. */
  take(entries: readonly number[][]): void {
    const { answers, battle } = this.replay;
    if (answers.over) return;
    checkUpload(entries, battle);
    const [first, ...others] = entries;
    if (first[0] === Entry.Resumed) {
      this.#goBack(first);
      this.#follow(others);
    } else this.#follow(entries);
  }

  /** The player's device has dealt its board anew. */
  #goBack(told: readonly number[]): void {
    this.isDealt = this.#isWaiting = false;
    this.#since = [];
    this.replay = this.#start(this.replay.savedAs(told));
  }

  #follow(entries: readonly number[][]): void {
    const { rest, battle } = this.replay;
    // What follows from a fight is not read again.
    const kept =
      battle.data.state === FightState.Ing ? entries.filter(([kind]) => !isOfFight(kind)) : entries;
    for (const entry of kept) this.#size += entry.length;
    if (this.#size > MostKept) throw new Breach("A battle that never rests");
    this.#since.push(...kept);
    try {
      if (this.#isWaiting) {
        this.#isWaiting = false;
        this.replay = this.#start(rest);
        this.replay.apply(this.#since);
      } else this.replay.apply(entries);
    } catch (error) {
      if (!(error instanceof Incomplete)) throw error;
      this.#isWaiting = true;
    }
    const last = this.replay.rest;
    if (last === rest) return;
    this.rest = last;
    this.isDealt = true;
    this.#since = [];
    this.#size = 0;
  }
}
