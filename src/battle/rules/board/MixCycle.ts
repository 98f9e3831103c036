import { HeroToggle } from "../../../shared/battle";
import type { HeroCtrl } from "../types";
import { MixState } from "./merges";
import { type FillRule, Random1, refill } from "./refill";

/**
 * The board's round:
 *
 * 1. A finger swaps two pieces (`HeroCtrl.swap`), which takes a move. Runs of three and more merge (`doMix`).
 * 2. Merged pieces shrink, the gaps close, and new ones come in below (`refill`); then all that has changed grows.
 * 3. The board looks at itself again (`checkMixAll`): what stands together now merges too, and step 2 follows. These
 *    merges give moves.
 * 4. When nothing merges a box opens, if there is one: the player takes a card, and step 2 follows.
 * 5. The board settles: it is saved, skills that have waited run, and fingers are free. Without moves left the fight begins.
 *
 * Skills that change pieces join at step 2, and whatever comes in the middle of a round is taken along by it.
 */
export class MixCycle {
  /** The pieces that shrink or grow now, and what follows. */
  #cells = new Set<number>();
  #then: (() => void) | null = null;
  #isScaling = false;
  #endNow = false;
  /** New pieces are coming in; the board will look at itself when they stand. */
  isFilling = false;

  constructor(readonly board: HeroCtrl) {}

  /** Pieces shrink, grow or come in: the board will go on by itself. */
  get isMoving(): boolean {
    return this.#isScaling || this.isFilling;
  }

  tweenMix(): void {
    this.tweenEndNow();
    this.#takeChanged();
    if (this.#cells.size > 0) this.#shrink(true, true);
    else this.#refill(Random1);
  }

  /**
   * For changes that are no merges; begins with the phase that is asked for. Without `hasNext` a shrunk piece stays away.
   */
  tweenMixCustom(toZero: boolean, hasNext = false, rule: FillRule = Random1): void {
    if (this.board.MixIndex.size === 0) return;
    this.tweenEndNow();
    this.#takeChanged();
    if (toZero) this.#shrink(false, hasNext);
    else this.#grow(rule);
  }

  /** New changes never wait for an old animation, and the check that was to follow a fill comes with theirs. */
  tweenEndNow(): void {
    const { board } = this;
    board.battle.real.clear(board, board.filled);
    this.isFilling = false;
    if (!this.#isScaling) return;
    board.battle.real.clear(this, this.#scaled);
    this.#endNow = true;
    this.#scaled();
    this.#endNow = false;
  }

  #takeChanged(): void {
    this.#cells = this.board.MixIndex;
    this.board.MixIndex = new Set();
  }

  #shrink(effect: boolean, hasNext: boolean): void {
    this.board.toggle(HeroToggle.Mix);
    this.board.view?.shrink(this.#cells, effect);
    this.#scale(hasNext ? () => this.#grow(Random1) : null);
  }

  #grow(rule: FillRule): void {
    this.board.toggle(HeroToggle.Mix);
    this.#refill(rule);
    this.board.view?.grow(this.#cells);
    this.#scale(null);
  }

  #scale(then: (() => void) | null): void {
    this.#then = then;
    this.#isScaling = true;
    if (this.#endNow) this.#scaled();
    else this.board.battle.real.once(this.board.times.mixScaleTime, this, this.#scaled);
  }

  #scaled(): void {
    const then = this.#then;
    this.#isScaling = false;
    this.#then = null;
    if (then) then();
    else this.#cells.clear();
  }

  #refill(rule: FillRule): void {
    const { board } = this;
    board.TodayMixState &= ~MixState.Counted;
    if (board.MixColumn.length > 0) this.#fill(rule);
    // Cut short by a new change, whose own course will end here.
    else if (!this.#endNow) board.settle();
  }

  #fill(rule: FillRule): void {
    const { board } = this;
    const cells = this.#cells;
    const { mixFillTime, mixFillDelay, mixScaleTime, nextCheckDelay } = board.times;
    if (board.ComboMixState & MixState.Merged) board.ComboMixState |= MixState.Counted;
    board.toggle(HeroToggle.Mix);
    refill(board, rule, (hero, fromRow, isNew) => {
      if (isNew) cells.add(hero.uid);
      else if (cells.has(hero.uid) !== cells.has(board.indexOf(hero.column, fromRow))) {
        cells.delete(hero.uid);
        board.view?.rest(hero.uid);
      }
      hero.view?.tweenFrom(hero.column, fromRow, mixFillTime, mixFillDelay);
    });
    if (this.#endNow || board.periods.isRunning) return;
    const shown = Math.max(mixFillTime + mixFillDelay, cells.size > 0 ? mixScaleTime : 0);
    this.isFilling = true;
    board.battle.real.once(nextCheckDelay + shown, board, board.filled);
  }
}
