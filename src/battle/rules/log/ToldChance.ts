import { Chance } from "../skills/Chance";
import type { Hero } from "../types";

/**
 * Chance as a log tells it. The skill's own rules do the rest: where no chance leads to what was told, they come to
 * other pieces than the log.
 */
export class ToldChance extends Chance {
  /** By cell, in the order in which they were drawn: what stands there afterwards. */
  keys = new Map<number, number>();

  constructor() {
    super(() => 0.5);
  }

  override draw<T extends Hero | Hero[]>(items: T[], count: number): T[] {
    if (count >= items.length) return items;
    const order = [...this.keys.keys()];
    const at = (item: T) => {
      const places = [item].flat().map(({ uid }) => order.indexOf(uid));
      return Math.min(...places.map((place) => (place < 0 ? order.length : place)));
    };
    return items.sort((a, b) => at(a) - at(b)).slice(0, count);
  }

  override type(types: readonly number[]): number {
    const [key = 0] = this.keys.values();
    const type = Math.floor(key / 100);
    return types.includes(type) ? type : types[0];
  }

  override rise({ uid, data }: Hero, weights: readonly number[]): number {
    const rise = ((this.keys.get(uid) ?? 0) % 100) - data.stage;
    return weights[rise - 1] > 0 ? rise : 1;
  }
}
