import type { Hero } from "../types";
import { draw } from "./draw";

/** What is left to chance where skills change pieces of the board. */
export class Chance {
  constructor(readonly random: () => number) {}

  /** `count` pieces, or groups of them; all, as they stand, when there are no more. */
  draw<T extends Hero | Hero[]>(items: T[], count: number): T[] {
    return draw(items, count, this.random);
  }

  /** The type that all become. */
  type(types: readonly number[]): number {
    return types[Math.floor(this.random() * types.length)];
  }

  /** Stages that the piece rises by, from weights for 1, 2, 3 ... */
  rise(_hero: Hero, weights: readonly number[]): number {
    let rest = this.random() * weights.reduce((sum, weight) => sum + weight, 0);
    const index = weights.findIndex((weight) => {
      rest -= weight;
      return rest <= 0;
    });
    return 1 + Math.max(0, index);
  }
}
