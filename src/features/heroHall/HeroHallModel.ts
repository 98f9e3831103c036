import { GameModelBase, Singleton } from "../../base";

/** The resonance spring: heroes in it fight with its level. */
export class HeroHallModel extends GameModelBase {
  minLevel = 0;

  static get Ins(): HeroHallModel {
    return Singleton(HeroHallModel);
  }

  CheckHeroBattleHall(_heroId: number): boolean {
    return false;
  }

  /** 1 while a hero could step into it. */
  CheckRed(): number {
    return 0;
  }

  /** The heroes have changed. */
  UpdateHeroInfo(): void {}
}
