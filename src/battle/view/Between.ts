import type { Battle } from "../rules/types";

/** A number that changes by the ticks of a fight, drawn on its way from the last one to the present one. */
export class Between {
  #from = 0;
  #to = 0;
  /** When it came there, and after how many ticks. */
  #tick = 0;
  #ticks = 1;

  /** `leap`: what changes by more in a tick has jumped, and nothing is drawn in between. */
  constructor(private readonly leap = Number.POSITIVE_INFINITY) {}

  /** It begins here. */
  start(value: number, { ticks }: Battle): number {
    this.#from = this.#to = value;
    this.#tick = ticks.count;
    return value;
  }

  at(value: number, battle: Battle): number {
    const ticks = battle.ticks.count - this.#tick;
    if (ticks > 0) {
      this.#from = this.#to;
      this.#ticks = ticks;
      this.#tick = battle.ticks.count;
    }
    if (value !== this.#to) {
      // Between ticks nobody walks.
      if (ticks <= 0 || Math.abs(value - this.#from) > this.leap * ticks) this.#from = value;
      this.#to = value;
    }
    return value - ((value - this.#from) * (1 - battle.ticks.part)) / this.#ticks;
  }
}
