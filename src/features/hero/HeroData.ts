import { CFG } from "../../base";
import type { AwardRecord } from "../../shared/tables";
import type { HeroRow, HeroStarRow } from "../../shared/tables/heroes";
import { HeroModel } from "./HeroModel";

export enum HeroState {
  Lock_1 = 0,
  /** Fragments can be collected. */
  Lock_2 = 1,
  /** There are enough of them to summon the hero. */
  Lock_3 = 2,
  /** Summoned. */
  Lock_4 = 3,
}

/** What the player has of one hero. */
export class HeroData {
  state = HeroState.Lock_1;
  level = 1;

  constructor(readonly heroCon: HeroRow) {}

  get star(): number {
    return this.heroCon.defaultLevel;
  }

  GetCurStarConfig(): HeroStarRow | undefined {
    return CFG.heroStarConfig[this.heroCon.id]?.[this.star];
  }

  /** Of the next level; the second entry is fragments of the hero. */
  GetUpLevelConsume(): readonly AwardRecord[] {
    return [];
  }

  GetCurFragCout(): number {
    return HeroModel.Ins.GetHeroFragCount(this.heroCon.id);
  }
}
