import { type Battle, type Monster, Signal } from "../types";

/** The waves of a day and the bugs that are on their way. */
export class MonsterCtrl {
  readonly List: Monster[] = [];
  /** By uid. */
  readonly Monster_Entrance = new Signal<number>();
  readonly MonsterKill = new Signal<Monster>();
  /** By uid: the monster is back in its pool already. */
  readonly MonsterDie = new Signal<number>();

  constructor(readonly battle: Battle) {}

  Get(_uid: number): Monster | undefined {
    return undefined;
  }

  start(): void {}

  stop(): void {}

  end(_clear: boolean): void {}
}
