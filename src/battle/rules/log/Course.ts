import { FightState } from "../../../shared/battle";
import type { Replay } from "./Replay";

const Tick = 50;
/** Nothing on the board takes longer. */
const MaxTicks = 400;
/** Ticks until a dealt board rests. */
const DealTicks = 60;

/** Lets the own battle go on between fights, where the log tells what happens but not when. */
export class Course {
  #isSkipping = false;

  /** `timeBefore`: what the battle had taken before this replay began. */
  constructor(
    readonly replay: Replay,
    private timeBefore: number,
  ) {}

  /** Milliseconds that the battle has taken its player at least. */
  get time(): number {
    return this.timeBefore + (this.#isSkipping ? 0 : this.replay.battle.ticks.elapsed);
  }

  /** In a fight time passes by the log alone. */
  step(): void {
    const { battle, answers } = this.replay;
    if (battle.data.state === FightState.Ing) return;
    battle.step(Tick);
    answers.give();
  }

  /** Steps until the own battle writes something; true: it has, or `isThere`. */
  runUntil(isThere: () => boolean, ticks = MaxTicks): boolean {
    const { own } = this.replay.told;
    for (let tick = 0; tick < ticks && own.length === 0 && !isThere(); tick++) this.step();
    return own.length > 0 || isThere();
  }

  /** Until the own battle writes something or waits for somebody. What is asked for now happens at the end of a step. */
  advance(): void {
    const { answers, told } = this.replay;
    if (answers.asksBoard) answers.deal();
    if (told.own.length > 0) return;
    this.step();
    this.runUntil(() => this.waits);
  }

  /** Nothing happens until somebody does something. */
  get waits(): boolean {
    const { battle, answers } = this.replay;
    const { board, data } = battle;
    return (
      answers.isAwaited ||
      data.state === FightState.Ing ||
      (answers.isCelebrating && !board.isBusy) ||
      (board.mouseEnabled && !answers.isGiving)
    );
  }

  /**
   * Runs on to what the page asks about. It may lie behind something that the log has not told yet, and then what was
   * spent on the way counts for nobody.
   */
  seek(isThere: () => boolean): void {
    const { battle } = this.replay;
    const { elapsed } = battle.ticks;
    this.advance();
    this.runUntil(isThere);
    if (!isThere()) this.timeBefore -= battle.ticks.elapsed - elapsed;
  }

  /** From a rest of a player whose battle has never stopped: nobody deals the board again, and nobody has waited for it. */
  skipDeal(): void {
    const { told, battle } = this.replay;
    const never = () => false;
    this.#isSkipping = true;
    this.runUntil(never);
    told.skipDeal();
    this.runUntil(never, DealTicks);
    this.timeBefore -= battle.ticks.elapsed;
    this.#isSkipping = false;
  }
}
