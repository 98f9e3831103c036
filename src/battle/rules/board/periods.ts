import { BackupType, HeroToggle, Period } from "../../../shared/battle";
import type { HeroCtrl } from "../types";

/**
 * Moments at which skills change the board between two fills, and the commander who plays some of them. Meanwhile the
 * board takes no input; it looks at itself again when the commander has ended.
 */
export class BoardPeriods {
  /** Moments that wait for the running fill, in the order in which they were asked for. */
  readonly #waiting: Period[] = [];
  /** The board waits for the commander. */
  #waits = false;
  /** The board is to be examined when the commander has ended. */
  #examine = false;
  /** Skills of a moment run: fills are not followed by a check. */
  isRunning = false;

  constructor(readonly board: HeroCtrl) {}

  /** A moment waits for a fill: until then skills change pieces without showing it. */
  get isWaiting(): boolean {
    return this.#waiting.length > 0;
  }

  /** Skills run now: cells show at once what they become. */
  get isPlaying(): boolean {
    return this.#waits || this.#examine;
  }

  /** Asks for the skills of a moment, now or after the running fill. False: there are none. */
  ask(period: Period, afterFill: boolean): boolean {
    const { board } = this;
    if (period !== Period.P_Start && !board.battle.periods.has(period)) return false;
    this.#waiting.push(period);
    board.toggle(HeroToggle.Commander);
    if (!afterFill) this.run();
    return true;
  }

  /** Runs the first waiting moment. */
  run(): void {
    const { battle } = this.board;
    const period = this.#waiting.shift()!;
    this.#waits = this.#examine = this.isRunning = true;
    battle.periods.Execute(null, period);
    const isQueued = battle.actions.CommanderSkill.length > 0;
    if (period === Period.P_Start) {
      battle.periods.Remove(period);
      this.board.save(BackupType.ActionPeriod);
      if (isQueued) battle.actions.UseByCommander(0);
    }
    if (!isQueued) this.onCommanderAction(null);
  }

  /** The board has settled while the commander still plays: it is examined when he has ended. */
  examineLater(): void {
    this.#examine = true;
  }

  /** A skill that the player has charged by merging. */
  useMixSkill(id: number, isBusy: boolean): void {
    this.#waits = true;
    this.#examine ||= isBusy;
    this.board.battle.actions.UseByCommander(-id);
    this.board.save(BackupType.ActionPeriod);
  }

  /** After each skill of the commander; null: the last one is played. */
  onCommanderAction(id: number | null): void {
    const { board } = this;
    if (this.isPlaying) board.save();
    if (id !== null) return;
    if (this.#waits && this.isWaiting) {
      this.run();
      return;
    }
    board.toggle(HeroToggle.None, HeroToggle.Commander);
    const examine = this.#examine;
    if (!this.#waits && !examine) return;
    this.#waits = this.#examine = this.isRunning = false;
    if (examine) board.examine();
  }
}
