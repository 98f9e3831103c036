import { setTimeout as sleep } from "node:timers/promises";

/** Milliseconds of work after which the server looks at who else has come. */
const Turn = 10;
/** Milliseconds after which little more than a third of what a line has cost still counts. */
const Memory = 10_000;

/** Somebody whose requests wait. */
export interface Waiting {
  /** Serves the next one; false: none is left. */
  serve(): boolean;
}

interface Cost {
  time: number;
  /** When it was counted. */
  at: number;
}

/**
 * Requests are served as they come. When there are too many for that, those go first who have cost the server least of
 * late: whoever sends without a pause waits for all others, and shares what time they leave.
 */
export class Turns {
  /** Turned up where how long the work takes must not change what happens. */
  length = Turn;
  readonly #waiting = new Set<Waiting>();
  readonly #costs = new WeakMap<Waiting, Cost>();
  /** When the present turn ends; 0: none has begun. */
  #end = 0;

  /** To be called for each request that has come. */
  take(one: Waiting): void {
    this.#waiting.add(one);
    if (this.#end === 0) {
      this.#end = performance.now() + this.length;
      setImmediate(() => this.#next());
    }
    this.#work();
  }

  /** All that came meanwhile has its chance. */
  #next(): void {
    this.#end = 0;
    if (this.#waiting.size === 0) return;
    this.#end = performance.now() + this.length;
    setImmediate(() => this.#next());
    this.#work();
  }

  #work(): void {
    for (let now = performance.now(); this.#waiting.size > 0 && now < this.#end; ) {
      const one = this.#cheapest(now);
      const time = this.#costOf(one, now);
      if (!one.serve()) this.#waiting.delete(one);
      const at = performance.now();
      this.#costs.set(one, { time: time + at - now, at });
      now = at;
    }
  }

  #cheapest(now: number): Waiting {
    let [best] = this.#waiting;
    if (this.#waiting.size === 1) return best;
    let least = Number.POSITIVE_INFINITY;
    for (const one of this.#waiting) {
      const cost = this.#costOf(one, now);
      if (cost >= least) continue;
      least = cost;
      best = one;
    }
    return best;
  }

  #costOf(one: Waiting, now: number): number {
    const cost = this.#costs.get(one);
    return cost ? cost.time * Math.exp((cost.at - now) / Memory) : 0;
  }

  /**
   * Does something for many, some at a time: most of the time is left to those who ask for something meanwhile, and to
   * the disk. No fault stops it.
   */
  async forAll<One>(all: Iterable<One>, work: (one: One) => void): Promise<void> {
    let end = performance.now() + this.length;
    for (const one of all) {
      if (performance.now() > end) {
        await sleep(3 * this.length);
        end = performance.now() + this.length;
      }
      try {
        work(one);
      } catch (error) {
        console.error("for many:", error);
      }
    }
  }
}
