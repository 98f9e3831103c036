import { type Battle, type Hero, type Hit, Signal } from "../types";

/** Who attacks now. */
export class SkillCtrl {
  FightHero: Hero[] = [];
  readonly MaxHero: Record<number, Hero> = {};
  OffsetX = 0;
  OffsetY = 0;
  readonly flow = new Signal<Hit>();
  readonly StatsDamage = new Signal<number>();

  constructor(readonly battle: Battle) {}

  setFightHero(): void {}

  end(): void {}

  Preload(_key: number): void {}
}
