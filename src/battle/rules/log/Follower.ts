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

/** A refill that brings no new piece; or a board that is dealt again, because the page has gone back to its save. */
const isDeal = ([first]: readonly number[][]) => first?.[0] === Entry.Refill && first.length === 2;

/** Follows a battle by the uploads of its log, also when the player's side has gone back to its save. */
export class Follower {
  replay: Replay;
  /** The last rest from which anybody can go on. */
  rest: Rest;
  /** Where the replay has begun. */
  #begin!: Rest;
  /** Entries since the last rest. */
  #since: number[][] = [];
  /** How many numbers these entries hold. */
  #size = 0;
  /** The last entries are not understood without those that follow. */
  #isWaiting = false;
  /** Saves that the page may have gone back to, and the entries since then. */
  #saves: Rest[] = [];
  #sinceDeal: number[][] = [];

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
    this.#begin = replay.rest;
    if (this.isDealt) replay.course.skipDeal();
    return replay;
  }

  /** Throws a `Breach` for what cannot have happened. */
  take(entries: readonly number[][]): void {
    const { rest, saves, answers, battle } = this.replay;
    if (answers.over) return;
    checkUpload(entries, battle);
    // Only what follows will tell.
    const mayBeBack = isDeal(entries) && saves.length > 1;
    if (isDeal(entries)) {
      this.#saves = [...saves];
      this.#sinceDeal = [];
    }
    // What follows from a fight is not read again.
    const kept =
      battle.data.state === FightState.Ing ? entries.filter(([kind]) => !isOfFight(kind)) : entries;
    for (const entry of kept) this.#size += entry.length;
    if (this.#size > MostKept) throw new Breach("A battle that never rests");
    this.#since.push(...kept);
    if (this.#saves.length > 0) this.#sinceDeal.push(...kept);
    try {
      if (this.#isWaiting) {
        this.#isWaiting = false;
        this.replay = this.#start(rest);
        this.replay.apply(this.#since);
      } else this.replay.apply(entries);
    } catch (error) {
      if (error instanceof Incomplete) this.#isWaiting = true;
      else if (error instanceof Breach) this.#goBack(error);
      else throw error;
    }
    const last = this.replay.rest;
    if (last !== rest && last !== this.#begin && !mayBeBack) this.rest = last;
    if (last !== rest) {
      this.isDealt = true;
      this.#since = [];
      this.#size = 0;
    } else if (this.replay.battle.data.state !== FightState.Ing) return;
    if (!isDeal(entries)) this.#saves = [];
  }

  /** To the newest save from which all that came since makes sense. */
  #goBack(breach: Breach): void {
    const save = this.#saves.pop();
    if (!save) throw breach;
    this.replay = this.goOn(save);
    this.#begin = this.replay.rest;
    try {
      this.replay.apply(this.#sinceDeal);
    } catch (error) {
      if (!(error instanceof Breach)) throw error;
      this.#goBack(breach);
    }
  }
}
