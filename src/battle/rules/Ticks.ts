import { FightState } from "../../shared/battle";
import { TicksAtOnce } from "./log/entries";
import type { Battle } from "./types";

/** Milliseconds. */
const Tick = 16;
/** After a longer frame the page was away: it does not count. */
const LongestFrame = 500;

/** How a battle's time passes. Fights advance by whole ticks, so that page and server come to the same. */
export class Ticks {
  /** Ticks of the running fight. */
  count = 0;
  /** Milliseconds that the battle has run. */
  elapsed = 0;
  /** Time that has passed and makes no whole tick yet. */
  #owed = 0;
  readonly #later = new Map<object, Set<() => void>>();

  constructor(readonly battle: Battle) {}

  /** The fight's own time begins. */
  start(): void {
    this.count = this.#owed = 0;
    this.battle.real.restart();
    this.battle.speed.restart();
  }

  /** While the wall is down nothing happens. */
  step(ms: number): void {
    if (!this.#isFight) {
      this.#go(ms);
      return;
    }
    const { log } = this.battle;
    if (ms <= LongestFrame) this.#owed += ms;
    while (this.#owed >= Tick && this.#canTick) {
      log.tellPace();
      this.#owed -= Tick;
      this.#tick();
    }
    if (this.#canTick || !this.#isFight) return;
    this.#owed = 0;
    // The log goes up all the same.
    const calls = this.#later.get(log);
    this.#later.delete(log);
    for (const call of calls ?? []) call.call(log);
  }

  /** A pause may last all night, or a forged one for years: once nobody waits in it, it passes at once. */
  runTo(count: number): void {
    const { speed, real } = this.battle;
    while (this.count < count && this.#canTick) {
      const isIdle = speed.scale === 0 && real.count === 0;
      this.#tick(isIdle ? count - this.count : 1);
    }
  }

  /** The part of a tick that has passed since the last one, for who draws what moves; 1 while none is to come. */
  get part(): number {
    return this.#canTick ? this.#owed / Tick : 1;
  }

  /** Calls once, at the end of the step. */
  later(owner: object, fn: () => void): void {
    const calls = this.#later.get(owner) ?? new Set();
    this.#later.set(owner, calls.add(fn));
  }

  get #isFight(): boolean {
    return this.battle.data.state === FightState.Ing;
  }

  get #canTick(): boolean {
    return this.#isFight && this.battle.attr.HP > 0;
  }

  #tick(count = 1): void {
    const { speed, log } = this.battle;
    this.count += count;
    this.#go(count * Tick);
    if (speed.scale > 0 && this.count % TicksAtOnce === 0) log.tellTicks();
  }

  #go(ms: number): void {
    const { real, speed, attacks } = this.battle;
    const wasFight = this.#isFight;
    this.elapsed += ms;
    real.step(ms);
    // The battle clock of a fight that has just begun stands at 0.
    if (wasFight || !this.#isFight) speed.step(ms);
    attacks.shots.settle();
    const asked = [...this.#later];
    this.#later.clear();
    for (const [owner, calls] of asked) for (const call of calls) call.call(owner);
  }
}
