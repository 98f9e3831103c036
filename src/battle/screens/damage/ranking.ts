/**
 * The heroes with most damage, for a list with fewer rows than heroes. Who has fallen out is looked at again when it has
 * done more than the last one shown.
 */
export class Ranking {
  /** In the order of the rows. */
  readonly rows: number[] = [];
  readonly #candidates: Set<number>;
  #threshold = 0;

  constructor(
    heroes: readonly number[],
    private readonly size: number,
    private readonly damageOf: (hero: number) => number,
  ) {
    this.#candidates = new Set(heroes);
  }

  hit(hero: number): void {
    if (this.damageOf(hero) > this.#threshold) this.#candidates.add(hero);
  }

  update(): void {
    const { rows, size, damageOf } = this;
    rows.length = 0;
    rows.push(...this.#candidates);
    rows.sort((a, b) => damageOf(b) - damageOf(a) || a - b);
    for (const hero of rows.splice(size)) this.#candidates.delete(hero);
    this.#threshold = damageOf(rows[rows.length - 1]);
  }
}
