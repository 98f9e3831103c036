import { CFG } from "../../base";
import type { AwardRecord } from "../../shared/tables";
import type { HeroData } from "../hero/HeroData";
import type { HandbookHeroData } from "./HandbookHeroData";

/** A stage that a hero can be merged to, with an award for the first time. */
export class HandbookInfoData {
  /** It was taken, or there is none. */
  isGetAward = false;

  constructor(
    private readonly page: HandbookHeroData,
    readonly stage = 1,
  ) {}

  get heroData(): HeroData | undefined {
    return this.page.GetHeroData();
  }

  /** The awards of all stages. */
  GetCnf(): readonly AwardRecord[] {
    return CFG.dexConfig[this.page.quality]?.imgAwards ?? [];
  }

  /** The award lies ready behind the lock. */
  GetIsLock(): boolean {
    return this.page.mixStage >= this.stage && !this.isGetAward;
  }

  GetRed(): boolean {
    return this.GetIsLock();
  }
}
