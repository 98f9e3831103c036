import { FightState, HeroToggle } from "../../../shared/battle";
import { Entry } from "../log/entries";
import type { Hero, HeroCtrl } from "../types";

/**
 * Moving day: the best heroes gather in the first cells, all others leave, and the board is dealt anew around them on
 * the day's own ground.
 */
export class Promotion {
  /** A promotion is to come or runs: fingers wait until the new board is dealt. */
  isDue = false;
  /** The old board is on its way out: whatever was to change it waits for the new one. */
  isRunning = false;
  /** Cells of the heroes that may stay, the best first. */
  #list: Hero[] = [];
  #next = 0;
  #isBack = false;

  constructor(readonly board: HeroCtrl) {}

  start(): void {
    const { board } = this;
    const { battle, times } = board;
    // The player has gone home during the feast.
    if (battle.data.state === FightState.Settle) return;
    board.toggle(HeroToggle.Reset);
    this.isRunning = true;
    this.#next = 0;
    this.#isBack = false;
    const kept = this.#gather();
    board.cycle.tweenMixCustom(true);
    const { elevateMoveTime, elevateMoveDelay, elevateEffectDelay, elevateEffectInterval } = times;
    const wait = elevateMoveTime + elevateMoveDelay + elevateEffectDelay - elevateEffectInterval;
    battle.real.once(wait, this, this.#repeat);
    battle.log.Cache(Entry.Promotion, ...kept.slice(0, battle.attr.Elevate).flat());
    battle.log.Upload();
  }

  /** Moves the heroes to their first places and marks whoever leaves. Returns the cell and key of each hero before. */
  #gather(): [cell: number, key: number][] {
    const { board } = this;
    const { elevateMoveTime, elevateMoveDelay } = board.times;
    const slots = this.#slots();
    const stood: [number, number][] = [];
    this.#list = [];
    for (const hero of board.List) if (hero.data.stage < 2) board.MixIndex.add(hero.uid);
    for (const { start, data, slot } of slots) {
      const here = board.List.find((hero) => hero.data === data)!;
      if (!slot) {
        board.MixIndex.add(here.uid);
        continue;
      }
      if (here !== slot) {
        board.exchange(slot, here);
        board.MixIndex.add(here.uid);
        // Whoever makes room shrinks where it stood.
        here.view?.tweenFrom(slot.column, slot.row, elevateMoveTime, elevateMoveDelay);
      }
      board.MixIndex.delete(slot.uid);
      if (start !== slot) slot.view?.tweenFrom(start.column, start.row, elevateMoveTime, elevateMoveDelay);
      this.#list.push(slot);
      stood.push([start.uid, data.key]);
    }
    return stood;
  }

  /** Places for the heroes, row by row from the top, each stage in a new row. Heroes beyond the last row get none. */
  #slots() {
    const { board } = this;
    const { column: columns, row: rows } = board.battle.grid;
    const heroes = board.List.filter(({ data }) => data.stage >= 2).sort(
      (a, b) => b.data.stage - a.data.stage || a.uid - b.uid,
    );
    let [column, row, stage] = [0, 0, 0];
    return heroes.map((start) => {
      const { data } = start;
      if (data.stage !== stage && column !== 0) row++;
      stage = data.stage;
      const slot = row < rows ? board.Get(column, row) : undefined;
      if (++column === columns) {
        column = 0;
        row++;
      }
      return { start, data, slot };
    });
  }

  #repeat(): void {
    this.board.battle.real.loop(this.board.times.elevateEffectInterval, this, this.playElevateEffect);
  }

  #stop(): void {
    this.board.battle.real.clear(this, this.playElevateEffect);
  }

  /** One hero after the other leaves, then returns on the new ground. Whatever is still going on on the old board ends first. */
  playElevateEffect(): void {
    // The player has gone home meanwhile: nobody deals a new board.
    if (this.board.battle.data.state === FightState.Settle) this.#stop();
    else if (this.#isBack) this.#bringBack();
    else this.#takeAway();
  }

  #takeAway(): void {
    const { board } = this;
    const { battle } = board;
    if (board.isBusy) return;
    const stay = Math.min(battle.attr.Elevate, this.#list.length);
    if (this.#next < stay) {
      const hero = this.#list[this.#next++];
      board.view?.elevate(hero, false);
      return;
    }
    if (!board.Random0Param) {
      battle.days.SendDay();
      return;
    }
    this.#stop();
    for (const hero of this.#list.splice(stay)) board.MixIndex.add(hero.uid);
    board.cycle.tweenMixCustom(true);
    this.#next = 0;
    this.#isBack = true;
    battle.env.curtain(() => this.#repeat(), battle.days.map);
  }

  #bringBack(): void {
    const { board } = this;
    const index = this.#next++;
    const hero = this.#list[index];
    if (hero) {
      const place = board.List[index];
      if (place !== hero) board.exchange(place, hero);
      board.view?.elevate(place, true);
      return;
    }
    if (board.isBusy) return;
    this.#stop();
    board.dealAround(this.#list.length);
  }
}
