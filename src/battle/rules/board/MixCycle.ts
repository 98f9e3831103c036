import { HeroToggle } from "../../../shared/battle";
import type { HeroCtrl } from "../types";
import { MixState } from "./merges";
import { type FillRule, Random1, refill } from "./refill";

/**
 * How a change of the board takes its course: the changed pieces shrink, gaps close, all grows in its new form, and the
 * board looks at itself again. With nothing changed it settles.
 */
export class MixCycle {
  /** The pieces that shrink or grow now, and what follows. */
  #cells = new Set<number>();
  #then: (() => void) | null = null;
  #isScaling = false;
  #endNow = false;

  constructor(readonly board: HeroCtrl) {}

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
    board.battle.real.once(nextCheckDelay + shown, board, board.filled);
  }
}
