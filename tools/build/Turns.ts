/** Lets so many jobs run at a time, in the order in which they came. */
export class Turns {
  /** How many jobs there have been, and how many of them are done. */
  asked = 0;
  done = 0;
  readonly #waiting: (() => void)[] = [];

  constructor(private free: number) {}

  async take<T>(job: () => Promise<T> | T): Promise<T> {
    this.asked++;
    if (this.free > 0) this.free--;
    else await new Promise<void>((begin) => this.#waiting.push(begin));
    try {
      return await job();
    } finally {
      this.done++;
      const next = this.#waiting.shift();
      if (next) next();
      else this.free++;
    }
  }
}
