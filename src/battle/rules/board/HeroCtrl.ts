import { HeroToggle } from "../../../shared/battle";
import { type Battle, type Hero, Signal } from "../types";

/** The merge board: swaps, merges, refills, until nothing moves any more. */
export class HeroCtrl {
  readonly List: Hero[] = [];
  LayoutKey: number[] = [];
  /** For fingers and bots. */
  mouseEnabled = false;
  canStartFight = false;
  ComboMixState = 0;
  TodayMixState = 0;
  Random0Param: number[] | null = null;
  readonly MixCount = new Signal<number>();

  constructor(readonly battle: Battle) {}

  Get(_column: number, _row: number): Hero | undefined {
    return undefined;
  }

  swap(_start: number, _end: number): void {}

  remove(_cell: number): void {}

  /** For skills. */
  change(_hero: Hero, _stage: number, _type: number, _log: number[]): void {}

  tweenLater(): void {}

  toggle(_disable: HeroToggle, _enable: HeroToggle = HeroToggle.None): void {}

  IdleCall(_call: () => void): void {}

  StartFight(): void {}

  onMixSkill(_id: number): void {}
}
