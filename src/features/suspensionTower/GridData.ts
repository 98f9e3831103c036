import type { Condition } from "../../shared/tables";
import { IsUnlock } from "../common/unlocks";

/** A cell of the tower's line-up. */
export class GridData {
  /** 0: nobody. */
  heroId = 0;

  constructor(readonly con: { id: number; cond: Condition[] }) {}

  SetHeroId(id: number): void {
    this.heroId = id;
  }

  IsBattleHero(): boolean {
    return this.heroId !== 0;
  }

  /** Opens without a word: whoever wants to know asks again. */
  IsUnlock(): boolean {
    return IsUnlock(this.con.cond);
  }
}
