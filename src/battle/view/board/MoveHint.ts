/*
 * Waits until nothing has kept the player from moving for a while, then lets one piece beckon
 * again and again. Reasons against a hint gather in a bit mask through set(); once it is empty a
 * timer leads to hint(), which picks the piece and starts the repetition. A new reason ends the
 * wait and sends the piece home. The timers belong to GameCtrl.battle, so a battle must be there
 * before set() or destroy() is called.
 */
import { Events, type PointerEvent2D, stage } from "../../../engine";
import { GameCtrl } from "../../GameCtrl";
import { hint } from "../../rules/board/hint";
import { DragHero } from "./DragHero";
import type { HeroView } from "./HeroView";

/** Why no hint may show. */
export enum HintOff {
  /**
   * Bits, as several may hold at once: Finger and Guide make 5, and lifting the finger leaves 4.
   */
  Finger = 1,
  Blocked = 2,
  Guide = 4,
}

/** Milliseconds, and scene units for the way. */
export const hintDefaults = { hintDelay: 4000, hintOffset: 35, hintTime: 400, hintInterval: 1000 };

/** Whoever hesitates sees a piece beckon towards its best place. */
export class MoveHint {
  #off = 0;
  #shown: HeroView | null = null;
  #way = { x: 0, y: 0 };

  constructor(
    private readonly times: typeof hintDefaults,
    private readonly shown: () => void,
  ) {
    for (const type of [Events.Down, Events.Up, Events.Leave]) stage.on(type, this, this.checkTouchState);
  }

  destroy(): void {
    for (const type of [Events.Down, Events.Up, Events.Leave]) stage.off(type, this, this.checkTouchState);
    this.hintClear();
  }

  get isShown(): boolean {
    return this.#shown !== null;
  }

  checkTouchState({ type }: PointerEvent2D): void {
    this.set(HintOff.Finger, type === Events.Down);
  }

  /** Every change starts the wait anew. */
  set(reason: HintOff, off: boolean): void {
    const { real } = GameCtrl.battle;
    this.#off = off ? this.#off | reason : this.#off & ~reason;
    if (off) this.hintClear();
    // A hintDelay of 0 or less turns hints off.
    if (this.#off === 0 && this.times.hintDelay > 0) real.once(this.times.hintDelay, this, this.hint);
    else real.clear(this, this.hint);
  }

  hintClear(): void {
    GameCtrl.battle.real.clear(this, this.#beckon);
    this.#shown?.motion.home();
    this.#shown = null;
  }

  hint(): void {
    const { battle } = GameCtrl;
    this.hintClear();
    const found = hint(battle.board);
    // With no move found nothing is shown, and the next call of set() starts another wait.
    if (!found) return;
    const { hintOffset, hintTime, hintInterval } = this.times;
    this.#shown = found.mover.view as HeroView;
    this.#way = { x: found.x * hintOffset, y: found.y * hintOffset };
    // By default 400 + 1000: the piece moves for 400 ms and rests for 1000.
    battle.real.loop(hintTime + hintInterval, this, this.#beckon);
    this.#beckon();
    this.shown();
  }

  #beckon(): void {
    // A lesson leads its own swap, and no other can be made.
    if (DragHero.CheckGuide) return;
    // This only sets the course; move() then reports that the view is in motion.
    this.#shown?.motion.beckon(this.#way.x, this.#way.y, this.times.hintTime);
    this.#shown?.move();
  }
}
