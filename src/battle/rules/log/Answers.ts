import { View } from "../../../shared/battle";
import type { Tables } from "../../../shared/tables";
import { dayAward, grant, pick } from "../progress/Awards";
import type { Env } from "../types";
import { Entry, refuse } from "./entries";
import type { Replay } from "./Replay";
import type { Rest } from "./rests";

/** What the server has granted beside the log; nothing where it was never asked. */
export interface Grants {
  /** What may be picked from the n-th offer of the battle; of the roulette, what it brings. */
  offer(index: number): readonly number[] | undefined;
  /** The board of a promotion day. */
  board(day: number): readonly number[] | undefined;
  /** Share of the wall that stands again after the n-th revive. */
  revive(index: number): number | undefined;
  /** The n-th help skill. */
  help(index: number): number | undefined;
  /** The player has the better awards of a day. */
  isPrivileged(): boolean;
  /** The highest pace that the player may choose in a fight. */
  topPace(): number;
}

interface Window {
  view: View;
  closed: (() => void) | undefined;
}

/** Answers what the own battle asks for, as the page and its player have done. */
export class Answers implements Env {
  readonly tables: Tables;
  readonly num: readonly number[];
  /** Offers that were opened in the battle; revives and help skills that were used. */
  offers: number;
  revives: number;
  helps: number;
  /** The cell or kind of the open offer. */
  asked: number | null = null;
  /** The board of a promotion day is waited for. */
  asksBoard = false;
  /** The fight could begin, but a helper may come before. */
  isFightDue = false;
  /** The last day was won, the wall has fallen, or the player has left in a fight. */
  over: "won" | "lost" | "left" | null = null;
  /** Ends the feast before a promotion. */
  #celebrated: (() => void) | null = null;
  readonly #windows: Window[] = [];
  #calls: (() => void)[] = [];

  constructor(
    readonly replay: Replay,
    { tables, num }: Pick<Env, "tables" | "num">,
    readonly grants: Grants,
    before?: Rest,
  ) {
    this.tables = tables;
    this.num = num;
    this.offers = before?.offers ?? 0;
    this.revives = before?.revives ?? 0;
    this.helps = before?.helps ?? 0;
  }

  /** At the end of a step: what was asked for in it happens. */
  give(): void {
    for (const call of this.#calls.splice(0)) call();
    if (!this.#celebrated || this.replay.told.next?.[0] !== Entry.Promotion) return;
    this.#celebrated();
    this.#celebrated = null;
  }

  /** Somebody must come before the battle goes on. */
  get isAwaited(): boolean {
    return this.isCovered || this.asksBoard || this.isFightDue || this.over !== null;
  }
  get isCovered(): boolean {
    return this.#windows.length > 0;
  }
  get isCelebrating(): boolean {
    return this.#celebrated !== null;
  }
  /** Something happens at the end of the step. */
  get isGiving(): boolean {
    return this.#calls.length > 0;
  }

  close(): void {
    this.asked = null;
    this.#windows.shift()?.closed?.();
  }

  /** The player takes a card. */
  pick(told: readonly number[]): void {
    const { replay, grants } = this;
    const skill = told[1];
    const isOffered =
      this.#windows[0]?.view === View.SkillOptionPanel && grants.offer(this.offers)?.includes(skill);
    if (!isOffered) refuse(told);
    replay.told.before(() => pick(replay.battle, skill));
    this.close();
  }

  /** Closes the first window with what it brings; false: there is none that closes by itself. */
  closeNext(): boolean {
    const { battle } = this.replay;
    const view = this.#windows[0]?.view;
    if (view === undefined || view === View.ReviveUI) return false;
    if (view === View.PassAwardUI) grant(battle, dayAward(battle, this.grants.isPrivileged()) ?? []);
    if (view === View.PassRouletteUI) grant(battle, this.grants.offer(this.offers) ?? []);
    this.close();
    return true;
  }

  /** A helper who was called may come first: the fight waits until the log goes on, and begins when it is due again. */
  holdsFight(): boolean {
    this.isFightDue = !this.isFightDue && this.grants.help(this.helps) !== undefined;
    return this.isFightDue;
  }

  help(told: readonly number[], skill: number): void {
    const { actions } = this.replay.battle;
    if (actions.HelpSkillUsed >= this.tables.skillBaseCnf.helpSkillCount) refuse(told);
    // Helpers whose news was lost with the line never come.
    for (let granted: number | undefined; granted !== skill; this.helps++)
      granted = this.grants.help(this.helps) ?? refuse(told);
    actions.HelpSkillUsed++;
    actions.Use(skill, false);
  }

  /** The wall is down and a revive is offered. */
  get offersRevive(): boolean {
    return this.#windows.some(({ view }) => view === View.ReviveUI);
  }

  revive(told: readonly number[], isGivenUp: boolean): void {
    const { days } = this.replay.battle;
    const at = this.#windows.findIndex(({ view }) => view === View.ReviveUI);
    const [{ closed }] = this.#windows.splice(at, 1);
    if (isGivenUp) days.LackHP(false);
    else days.Revive(this.grants.revive(this.revives++) ?? refuse(told));
    closed?.();
  }

  /** The board of a promotion day, as soon as there is one. */
  deal(): void {
    const { days, data } = this.replay.battle;
    const board = this.grants.board(data.day);
    this.asksBoard = !board;
    if (!board) return;
    days.RecvDay([...board]);
    this.replay.noteSave();
  }

  // What the battle asks for

  readonly random = () => 0.5;

  open(view: View, closed?: () => void): void {
    if (view === View.ResultSuccess) this.over = "won";
    else if (view === View.ResultFail) this.over = "lost";
    else if (view === View.CelebrateAnim) this.#celebrated = () => closed?.();
    else this.#windows.push({ view, closed });
  }

  curtain(opened: () => void): void {
    this.#calls.push(opened);
  }

  askOffer(pos: number): void {
    this.asked = pos;
    this.offers++;
  }

  askBoard(): void {
    this.#calls.push(() => this.deal());
  }

  store(text: string | null): void {
    // Before a fight, when all of the log has led here.
    if (text && this.replay.told.isAll) this.replay.keep(text);
  }

  nextFloor(): null {
    return null;
  }
  preload(): void {}
  notice(): void {}
  refused(): void {}
}
