import { OfferKind } from "../../../shared/battle";
import { Entry, refuse, rootOf } from "./entries";
import type { Replay } from "./Replay";

/** Ticks by which two things that happen at once may come apart. */
const SameMoment = 2;
/** Ticks until a battle that nobody moves has done its next thing. */
const RunOnTicks = 60;

/** Between two fights: the player moves, and the commander plays what he has planned. */
export class BoardReplay {
  /** The commander waits until the log tells that he plays his next skill. */
  #isCommanderDue = false;

  constructor(readonly replay: Replay) {
    const { actions } = replay.battle;
    const play = actions.UseCommanderDelay;
    actions.UseCommanderDelay = () => {
      const [head] = actions.CommanderSkill;
      this.#isCommanderDue = !this.#isCommanderDue && head > 0 && !replay.isFight;
      if (!this.#isCommanderDue) play.call(actions);
    };
  }

  take(told: readonly number[]): void {
    const { battle, course, answers } = this.replay;
    const { own } = this.replay.told;
    const { board } = battle;
    const [op, first = 0, second = 0] = told;
    if (op === Entry.Card) {
      if (!answers.isCovered) course.advance();
      this.#think();
      answers.pick(told);
      return;
    }
    this.#runOn(told);
    if (op === Entry.HelpSkill) this.#help(told);
    else if (answers.isFightDue) board.settle();
    do course.advance();
    while (own.length === 0 && answers.closeNext());
    if (own.length > 0) return;
    if (op === Entry.Swap && board.canSwap(first, second)) board.swap(first, second);
    else if (op === Entry.Remove) board.remove(first);
    else if (op === Entry.Commander) this.#useCharge(told);
    // A skill may have read its part of the log already.
    if (this.replay.told.next !== told) return;
    course.advance();
    if (own.length === 0) refuse(told);
  }

  /**
   * The log does not tell how long the player has looked at his cards, while the commander's pause went on. It was as good as
   * over, unless the board came to rest before he did: that ends an upload.
   */
  #think(): void {
    const { battle, course, told } = this.replay;
    const { actions, board } = battle;
    const { later } = told;
    if (later.includes(Entry.Refill) && !later.includes(Entry.Commander)) return;
    course.runUntil(() => this.#isCommanderDue || actions.isCommanderIdle || board.cycle.isMoving);
  }

  /**
   * What happens while cards lie open: the commander plays on, and the pieces that he has moved merge; and when the last
   * bug has brought a level, the fight ends and the next day begins.
   */
  #runOn([op]: readonly number[]): void {
    const { battle, answers, course } = this.replay;
    if (answers.asked === null || op === Entry.Swap || op === Entry.Remove) return;
    const { actions, board } = battle;
    const goesOn = () =>
      answers.asked === OfferKind.Level || !actions.isCommanderIdle || board.cycle.isMoving;
    course.runUntil(() => !goesOn(), RunOnTicks);
  }

  /** He waits until the board rests, and comes before whatever follows then. */
  #help(told: readonly number[]): void {
    const { answers, battle, course } = this.replay;
    const { board } = battle;
    let isHere = false;
    const come = () => {
      isHere = true;
      try {
        answers.help(told, rootOf(told));
      } catch (error) {
        // The board's timer would swallow it.
        this.replay.failure = error as Error;
      }
    };
    board.IdleCall(come, board.mustWait || answers.isFightDue);
    if (answers.isFightDue) {
      answers.isFightDue = false;
      board.settle();
    }
    course.runUntil(() => isHere);
  }

  /** The player has charged the skill by merging. */
  #useCharge(told: readonly number[]): void {
    const { charges } = this.replay.battle;
    const slot = charges.skills("mix").indexOf(-told[1]);
    if (!charges.useSkill("mix", slot)) refuse(told);
  }

  /** Until he is about to go on, the board writes something or somebody else must come. */
  awaitCommander(): void {
    const { course } = this.replay;
    course.runUntil(() => this.#isCommanderDue || course.waits);
  }

  /** The commander plays the next skill of his queue. What the board does in the same moment may come first here. */
  command(told: readonly number[]): void {
    const { course, battle } = this.replay;
    const { own } = this.replay.told;
    course.runUntil(() => this.#isCommanderDue);
    for (let tick = 0; tick < SameMoment && !this.#isCommanderDue; tick++) course.step();
    if (!this.#isCommanderDue) refuse(told, own[0]);
    this.replay.told.before(() => battle.actions.UseCommanderDelay());
  }
}
