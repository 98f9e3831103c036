import { uptime } from "node:os";

/** Milliseconds by which the machine's clock may be set right without a doubt. */
const Slack = 30_000;
/** Milliseconds for which another time has to be shown before it is believed. */
const Patience = 5 * 60_000;

/** What a machine tells of time, in milliseconds. */
interface Machine {
  /** Since 1970; somebody may set it. */
  time(): number;
  /** Goes on evenly, but stands still while the machine sleeps. */
  steady(): number;
  /** Since the machine's start, its sleep included. */
  up(): number;
}

const here: Machine = {
  time: () => Date.now(),
  steady: () => performance.now(),
  up: () => uptime() * 1000,
};

/**
 * A clock that goes on by itself. When the machine's is turned it follows some minutes later: one that is wrong for a
 * moment ends no event, pays no ranking and begins no day.
 */
export class SteadyClock {
  /** From `steady` to the time that this clock shows. */
  #offset: number;
  #slept: number;
  /** The offset that the machine shows instead, and since when; null while both agree. */
  #other: { offset: number; since: number } | null = null;

  constructor(private readonly machine = here) {
    this.#offset = machine.time() - machine.steady();
    this.#slept = machine.up() - machine.steady();
  }

  readonly now = (): number => this.machine.steady() + this.#offset;

  /** To be called about once a second. */
  look(): void {
    const { machine } = this;
    const steady = machine.steady();
    const slept = machine.up() - steady;
    this.#offset += slept - this.#slept;
    this.#slept = slept;
    const offset = machine.time() - steady;
    if (Math.abs(offset - this.#offset) > Slack && !this.#isBelieved(offset, machine.up())) return;
    this.#offset = offset;
    this.#other = null;
  }

  #isBelieved(offset: number, now: number): boolean {
    if (!this.#other || Math.abs(offset - this.#other.offset) > Slack) this.#other = { offset, since: now };
    return now - this.#other.since >= Patience;
  }
}
