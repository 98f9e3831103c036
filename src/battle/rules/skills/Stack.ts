/** [chain number, depth, source skills ...] of what runs now, the outermost source first. */
export class Stack extends Array<number> {
  /** Length without a source. */
  readonly base = 2;
  /** Chain numbers given so far. */
  uid = 0;
  /** Saved frames, each followed by its length. */
  readonly #cache: number[] = [];

  /** Begins a new chain. */
  reset(): void {
    this.length = this.base;
    this[0] = ++this.uid;
    this[1] = 0;
  }

  save(): void {
    for (let i = 0; i < this.length; i++) this.#cache.push(this[i]);
    this.#cache.push(this.length);
    this.reset();
  }

  restore(): void {
    const count = this.#cache.pop();
    if (count === undefined) return;
    this.length = count;
    for (let i = count - 1; i >= 0; i--) this[i] = this.#cache.pop()!;
  }

  /** As before the first chain. */
  clear(): void {
    this.length = this.base;
    this[0] = this[1] = this.uid = 0;
    this.#cache.length = 0;
  }
}
