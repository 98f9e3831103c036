import type { Battle, Hero, Monster, Numbers } from "../types";

/** For whom a skill runs; pooled. */
export class Context {
  hero: Hero | null = null;
  monster: Monster | null = null;

  recycle(): void {}
}

/** Runs skills at the moments that their rows name. */
export class ActionPeriod {
  readonly Map: Numbers = {};

  constructor(readonly battle: Battle) {}

  Make(hero: Hero | null, monster: Monster | null): Context {
    return Object.assign(new Context(), { hero, monster });
  }

  has(_period: number): boolean {
    return false;
  }

  Execute(_data: Context | null, _period: number, _from?: number): void {}

  Remove(_period: number): void {}
}
