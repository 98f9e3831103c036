import { counting, differs, Entry, isSame, MergedPieces, refuse } from "./entries";
import type { Replay } from "./Replay";

const isBox = (key: number) => key >= 2 && key <= 4;

/** What the log tells, beside what the own battle has written by itself: both must say the same. */
export class Told {
  /** Written by the own battle, not yet by the log. */
  readonly own: number[][] = [];
  /** How many entries the own battle has written of which no log need tell, as refills that drew nothing. */
  uncounted = 0;
  /** The board is dealt. Skills of the start have run on both sides; what they have written counts no more. */
  isDealt = false;
  /** Keys of the heroes that a promotion has kept. */
  promoted: readonly number[] = [];
  readonly #countsOwn = counting();
  readonly #countsTold = counting();
  #log: number[][] = [];
  #at = 0;

  constructor(readonly replay: Replay) {}

  write(entry: number[]): void {
    if (this.#countsOwn(entry)) this.own.push(entry);
    else this.uncounted++;
  }

  add(entries: readonly number[][]): void {
    this.#log.push(...entries.filter(this.#countsTold));
  }

  /** The log has told of the deal long ago. */
  skipDeal(): void {
    this.add(this.own.slice(0, 1));
    this.match();
  }

  /** The entry that is to be dealt with, and the one before it. */
  get next(): readonly number[] | undefined {
    return this.#log[this.#at];
  }
  get last(): readonly number[] | undefined {
    return this.#log[this.#at - 1];
  }

  /** Kinds of the entries that follow. */
  get later(): Entry[] {
    return this.#log.slice(this.#at + 1).map(([kind]) => kind);
  }

  pass(): void {
    this.#at++;
  }

  /** Forgets the log: all of it is dealt with. */
  end(): void {
    this.#log = [];
    this.#at = 0;
  }

  /** The own battle stands where the log ends. */
  get isAll(): boolean {
    const left = this.#log.slice(this.#at);
    return this.own.length === left.length && left.every((told, i) => isSame(this.own[i], told));
  }

  /** What the own battle has written next stands next in the log. */
  match(): void {
    const own = this.own.shift()!;
    const told = this.next!;
    if (!isSame(own, told) && !this.#takeBoxes(own, told)) refuse(told, own);
    this.pass();
    this.isDealt = true;
    if (told[0] === Entry.Merge) this.replay.tally.merged(told);
    if (told[0] === Entry.Promotion) this.promoted = told.filter((_, index) => index > 0 && index % 2 === 0);
  }

  /** A card brings further boxes to a merge, whose size is chance. */
  #takeBoxes(own: readonly number[], told: readonly number[]): boolean {
    const { board, attr } = this.replay.battle;
    if (attr.Mix5ExtBox === 0 || own[0] !== Entry.Merge || told.length !== own.length) return false;
    for (let i = 1; i < own.length; i++) {
      if (!differs(own, told, i)) continue;
      if (i < MergedPieces || !isBox(own[i]) || !isBox(told[i])) return false;
      board.List[own[i - 1]].data.stage = told[i];
    }
    return true;
  }

  /** Runs what the log tells first, although the own battle has gone ahead of it. */
  before(run: () => void): void {
    const later = this.own.splice(0);
    run();
    this.own.push(...later);
  }
}
