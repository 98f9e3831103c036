import { CFG, GameModelBase, Singleton } from "../../base";
import { HeroData } from "./HeroData";

/** The player's heroes. The server tells nothing of them yet: all are still to be found. */
export class HeroModel extends GameModelBase {
  private readonly heroes = new Map<number, HeroData>();

  static get Ins(): HeroModel {
    return Singleton(HeroModel);
  }

  /** Of every hero that there is. */
  GetHeroData(heroId: number): HeroData | undefined {
    const known = this.heroes.get(heroId);
    const row = CFG.heroConfig[heroId];
    if (known || !row) return known;
    const hero = new HeroData(row);
    this.heroes.set(heroId, hero);
    return hero;
  }

  GetHeroFragCount(_heroId: number): number {
    return 0;
  }

  override Clear(): void {
    super.Clear();
    this.heroes.clear();
  }
}
