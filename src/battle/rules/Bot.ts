import { FightState, View } from "../../shared/battle";
import type { Tables } from "../../shared/tables";
import { Battle } from "./Battle";
import type { Hero } from "./board/Hero";
import { hint } from "./board/hint";
import { runsAfter } from "./board/runs";
import { drawOffer, situationOf } from "./offers/offers";
import { dayAward, grant, pick } from "./progress/Awards";
import type { BattleStart, Env } from "./types";

export interface Game {
  tables: Tables;
  num: readonly number[];
  /** Chance in fights, and that of player and server: so a fight changes nobody's mind. */
  random(): number;
  choose(): number;
  start: BattleStart;
  /** The board of a promotion day. */
  deal(): number[];
  /** Milliseconds of a frame in fights. */
  frame?: number;
  /** Milliseconds before each move and choice. */
  think?: number;
  /** Share of the wall that each revive gives; without it nobody asks for one. */
  revive?: number;
  /** Always takes the longest run. */
  careful?: boolean;
  /** Knows neither slanted swaps nor the hint. */
  straight?: boolean;
}

/** Nothing that a battle waits for takes longer than this, in milliseconds. */
const patience = 300_000;

/** Frames between fights, where nothing runs that could miss another. */
const calmFrame = 50;

/**
 * Plays a whole battle without a page: it answers whatever a player, the server or the curtain would, and swaps as
 * somebody does who sees the runs and often, not always, takes the longest; where nothing merges it follows the hint.
 */
export class Bot implements Env {
  readonly tables: Tables;
  readonly num: readonly number[];
  readonly random: () => number;
  readonly battle: Battle;
  /** Null until the battle is over. */
  won: boolean | null = null;
  /** Milliseconds so far, as a player would have spent them. */
  time = 0;
  /** Length of each fight. */
  readonly fights: number[] = [];
  readonly cards: number[] = [];
  moves = 0;
  /** By day: moves, and those on which no swap merged anything. */
  readonly days: { moves: number; dry: number }[] = [];
  /** Who waits for an answer, and those who wait until the player has looked. */
  #calls: (() => void)[] = [];
  #views: (() => void)[] = [];
  #offer: readonly number[] = [];
  /** Of the last thing that happened. */
  #lastEvent = 0;
  #thinks = 0;

  constructor(readonly game: Game) {
    this.tables = game.tables;
    this.num = game.num;
    this.random = game.random;
    this.battle = new Battle(this, game.start);
    this.battle.offers.ProtoEnable = true;
    this.battle.log.SetSocket((step) => this.#soon(() => this.battle.log.Receive(step, 0)));
    this.battle.days.FightState.on((state) => {
      if (state === FightState.Ing) this.fights.push(0);
    });
  }

  /** To the result. A battle that comes to a stop is an error. */
  play(): this {
    this.battle.begin();
    while (this.won === null) {
      this.step();
      if (this.time - this.#lastEvent > patience) throw new Error(`Dead end: ${this.#situation()}`);
    }
    return this;
  }

  /** An open view lies over the battle: fingers reach nothing else. */
  get isCovered(): boolean {
    return this.#views.length > 0;
  }

  step(): void {
    const { battle, game } = this;
    for (const call of this.#calls.splice(0)) call();
    const isFight = battle.data.state === FightState.Ing;
    const frame = isFight ? (game.frame ?? 16) : calmFrame;
    if (this.#views.length > 0) this.#answer(frame);
    else if (!isFight && battle.board.mouseEnabled) this.#think(frame, () => this.#move());
    this.time += frame;
    if (isFight) this.fights[this.fights.length - 1] += frame;
    battle.step(frame);
  }

  #think(frame: number, act: () => void): void {
    this.#thinks += frame;
    if (this.#thinks < (this.game.think ?? 0)) return;
    this.#thinks = 0;
    this.#lastEvent = this.time;
    act();
  }

  /** A fight stands still as long as a view is open. */
  #answer(frame: number): void {
    this.#think(frame, () => {
      this.#views.shift()!();
      if (this.#views.length === 0) this.battle.speed.resume();
    });
  }

  #move(): void {
    const move = this.#findMove();
    if (!move) return;
    this.moves++;
    this.battle.board.swap(...move);
  }

  /** A swap that merges, else any. */
  #findMove(): [from: number, to: number] | null {
    const { board, grid, attr, data } = this.battle;
    const { careful, straight, choose } = this.game;
    const found: { move: [number, number]; length: number }[] = [];
    const all: [number, number][] = [];
    const slantwise = !straight && attr.DragSlant > 0 ? [grid.column - 1, grid.column + 1] : [];
    for (const { uid } of board.List)
      for (const step of [1, grid.column, ...slantwise]) {
        const other = uid + step;
        if (!board.canSwap(uid, other)) continue;
        all.push([uid, other]);
        const [a, b] = [board.List[uid], board.List[other]];
        const length = Math.max(this.#runAfter(a, b), this.#runAfter(b, a));
        if (length > 0) found.push({ move: [uid, other], length });
      }
    this.days[data.day] ??= { moves: 0, dry: 0 };
    const day = this.days[data.day];
    day.moves++;
    if (found.length === 0) {
      day.dry++;
      return (!straight && this.#hinted()) || (this.#any(all) ?? null);
    }
    const longest = Math.max(...found.map(({ length }) => length));
    const best = found.filter(({ length }) => length === longest);
    return this.#any(careful || choose() < 0.5 ? best : found)!.move;
  }

  #hinted(): [from: number, to: number] | null {
    const { board } = this.battle;
    const shown = hint(board);
    const to = shown && board.Get(shown.mover.column + shown.x, shown.mover.row - shown.y);
    return to ? [shown.mover.uid, to.uid] : null;
  }

  #any<T>(list: readonly T[]): T | undefined {
    return list[Math.floor(this.game.choose() * list.length)];
  }

  #runAfter(from: Hero, to: Hero): number {
    const { countX, countY } = runsAfter(this.battle.board, from, to);
    return countX + countY;
  }

  #situation(): string {
    const { data, attr, monsters, actions } = this.battle;
    const queue = actions.CommanderSkill.join();
    return JSON.stringify({ ...data, step: attr.Step, hp: attr.HP, monsters: monsters.List.length, queue });
  }

  // What the battle asks for

  /** Later, as page and server answer. */
  #soon(call: () => void): void {
    this.#calls.push(call);
  }

  preload(_address: string): void {}

  open(view: View, closed: () => void = () => {}): void {
    this.#lastEvent = this.time;
    const { battle } = this;
    if (view === View.ResultSuccess || view === View.ResultFail) {
      this.won = view === View.ResultSuccess;
      return;
    }
    if (view >= View.BubbleTip) return;
    if (battle.data.state === FightState.Ing) battle.speed.pause();
    const isOffer = view === View.SkillOptionPanel || view === View.PassRouletteUI;
    const answer = () => {
      // The line is lost: the cards are still to come.
      if (isOffer && !battle.offers.ProtoDataS) {
        this.#views.unshift(answer);
        return;
      }
      if (view === View.SkillOptionPanel) this.#pick();
      if (view === View.PassRouletteUI) grant(battle, this.#offer.slice(0, 2));
      if (view === View.PassAwardUI) grant(battle, dayAward(battle, false) ?? []);
      if (view === View.ReviveUI) this.revive();
      closed();
    };
    // As on a page: what opens last lies above the others.
    this.#views.unshift(answer);
  }

  #pick(): void {
    const card = this.#any(this.#offer);
    if (card === undefined) return;
    this.cards.push(card);
    pick(this.battle, card);
  }

  /** The wall has fallen. */
  revive(): void {
    const { days } = this.battle;
    if (this.game.revive) days.Revive(this.game.revive);
    else days.LackHP(false);
  }

  /** To be called before each step by whoever has skills in the bars: taps one of them now and then. */
  tap(): void {
    const { charges, board, days } = this.battle;
    const bar = days.Fighting ? "toy" : "mix";
    const isFree = (days.Fighting || board.mouseEnabled) && !this.isCovered && this.won === null;
    if (!isFree || this.random() >= 0.02) return;
    charges.useSkill(bar, Math.floor(this.random() * charges.skills(bar).length));
  }

  curtain(opened: () => void): void {
    this.#soon(opened);
  }

  /** What a server would offer. */
  offer(pos: number): readonly number[] {
    return drawOffer(situationOf(this.battle), pos, this.game.choose);
  }

  askOffer(pos: number): void {
    this.#soon(() => {
      this.#offer = this.offer(pos);
      const skill = [...this.#offer];
      this.battle.offers.Receive({ pos, skill, selectSkill: skill.slice(0, 2), curTimes: 0, allTimes: 0 });
    });
  }

  askBoard(): void {
    this.#soon(() => this.battle.days.RecvDay(this.game.deal()));
  }

  nextFloor(): null {
    return null;
  }

  notice(text: string): void {
    throw new Error(text);
  }

  refused(): void {}

  store(_text: string | null): void {}
}
