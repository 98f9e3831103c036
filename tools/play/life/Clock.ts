/** Turns the clocks of this process by hand: two months pass in two minutes. */
export class Clock {
  readonly #date = Date.now;
  readonly #steady = performance.now;
  #time: number;

  constructor(start: Date) {
    this.#time = start.getTime();
    Date.now = () => this.#time;
    performance.now = () => this.#time - performance.timeOrigin;
  }

  /** Milliseconds. */
  pass(time: number): void {
    this.#time += time;
  }

  /** Goes on to an hour of the day, if that is not over. */
  until(hour: number): void {
    this.#time = Math.max(this.#time, new Date(this.#time).setHours(hour, 0, 0, 0));
  }

  toNextDay(hour: number): void {
    const today = new Date(this.#time);
    this.#time = new Date(today.getFullYear(), today.getMonth(), today.getDate() + 1, hour).getTime();
  }

  stop(): void {
    Date.now = this.#date;
    performance.now = this.#steady;
  }
}
