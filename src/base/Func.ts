/** A function bound to its owner. */
export class Func<Args extends unknown[] = unknown[], Result = void> {
  constructor(
    private readonly owner: unknown,
    private readonly method: (...args: Args) => Result,
  ) {}

  Invoke(...args: Args): Result {
    return this.method.apply(this.owner, args);
  }
}

/** The shared empty text. */
export const StringEmpty = "";
