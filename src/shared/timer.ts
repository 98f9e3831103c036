import { isDestroyed } from "./destroyed";
import { type Fn, guard, type Owner } from "./guard";
import { type Walked, WalkList } from "./walk";

interface Entry extends Walked {
  owner: Owner;
  fn: Fn;
  args: readonly unknown[] | undefined;
  /** Counts frames, not milliseconds. */
  byFrame: boolean;
  due: number;
  /** Between two runs; null: runs once. */
  period: number | null;
}

/** `coverBefore` false: beside a timer that waits already for the same owner and function, not in its place. */
type TimedCall = [owner: Owner, fn: Fn, args?: readonly unknown[] | null, coverBefore?: boolean];

/** Timers of one clock, identified by owner and function. */
export class Timer {
  scale = 1;
  #time = 0;
  #frame = 0;
  #delta = 0;
  readonly #entries = new WalkList<Entry>();

  /** One frame, told from outside. */
  step(realDelta: number): void {
    this.#delta = 0;
    this.update(realDelta);
  }

  get currTimer(): number {
    return this.#time;
  }

  get currFrame(): number {
    return this.#frame;
  }

  /** Milliseconds of this frame, scaled. */
  get delta(): number {
    return this.#delta;
  }

  /** Where a wait that is asked for now begins. */
  get exactTime(): number {
    return this.#time;
  }

  /** Begins at 0 again; who waits waits as long as before. */
  restart(): void {
    for (const entry of this.#entries.items) if (!entry.byFrame) entry.due -= this.#time;
    this.#time = 0;
  }

  /** For leak checks. */
  get count(): number {
    return this.#entries.items.length;
  }

  pause(): void {
    this.scale = 0;
  }

  resume(): void {
    this.scale = 1;
  }

  /** Delays are milliseconds. */
  once(delay: number, ...call: TimedCall): void {
    this.#add(false, delay, false, ...call);
  }

  loop(delay: number, ...call: TimedCall): void {
    this.#add(false, delay, true, ...call);
  }

  frameOnce(frames: number, ...call: TimedCall): void {
    this.#add(true, frames, false, ...call);
  }

  frameLoop(frames: number, ...call: TimedCall): void {
    this.#add(true, frames, true, ...call);
  }

  clear(owner: Owner, fn: Fn): void {
    this.#drop(owner, fn);
  }

  clearAll(owner: Owner): void {
    this.#drop(owner);
  }

  /** One frame of this clock. In one that a subclass leaves out no time passes and nothing runs. */
  protected update(realDelta: number): void {
    if (this.scale === 0) return;
    this.#delta = realDelta * this.scale;
    this.#time += this.#delta;
    this.#frame++;
    this.#entries.walk(this.#fire, undefined);
  }

  /** All timers dropped. */
  destroy(): void {
    this.#entries.clear();
  }

  #add(
    byFrame: boolean,
    wait: number,
    repeats: boolean,
    ...[owner, fn, args, coverBefore = true]: TimedCall
  ): void {
    if (coverBefore) this.#drop(owner, fn);
    const period = byFrame ? Math.max(1, wait) : Math.max(0, wait);
    this.#entries.add({
      owner,
      fn,
      args: args ?? undefined,
      byFrame,
      due: period + (byFrame ? this.#frame : this.exactTime),
      period: repeats ? period : null,
      gone: false,
    });
  }

  #drop(owner: Owner, fn?: Fn): void {
    const { items } = this.#entries;
    for (let i = items.length - 1; i >= 0; i--) {
      if (items[i].owner === owner && (!fn || items[i].fn === fn)) this.#entries.removeAt(i);
    }
  }

  readonly #fire = (entry: Entry): void => {
    const at = entry.byFrame ? this.#frame : this.#time;
    if (at < entry.due) return;
    if (isDestroyed(entry.owner)) {
      this.#entries.remove(entry);
      return;
    }
    if (entry.period === null) this.#entries.remove(entry);
    // Missed periods are skipped; the schedule keeps its grid.
    else if (entry.period > 0) entry.due += entry.period * (1 + Math.floor((at - entry.due) / entry.period));
    guard(entry.owner, entry.fn, entry.args);
  };
}
