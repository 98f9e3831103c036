import { GameModelBase, Singleton } from "../../base";
import type { HeroRow } from "../../shared/tables/heroes";

/** What the hero screens show of records and tables. */
export class HeroInfoModel extends GameModelBase {
  static get Ins(): HeroInfoModel {
    return Singleton(HeroInfoModel);
  }

  /** The skill that opens at exactly that level, or -1. */
  GetCurLevelBuff(level: number, chains: HeroRow["skillId"]): number {
    return chains.flat().find(([from]) => from === level)?.[1] ?? -1;
  }
}
