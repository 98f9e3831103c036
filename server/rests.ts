/**
 * Keeps the server free for everybody. Whoever has cost it much time rests twice as long, times the number of those who
 * rest: however many they are, half of the time is left to the others.
 */
export class Rests {
  #count = 0;

  /** `time`: the milliseconds of work before it. */
  take(time: number, goOn: () => void): void {
    this.#count += 1;
    setTimeout(
      () => {
        this.#count -= 1;
        goOn();
      },
      2 * time * this.#count,
    );
  }
}
