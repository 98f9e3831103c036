import { CFG } from "../../base";
import type { PitRow } from "../../shared/tables/idle";
import { IsUnlock } from "../common/unlocks";
import { HeroModel } from "../hero/HeroModel";

/** Heroes' pictures are counted from here. */
export const firstImage = 2;

/** One pit of the mine. */
export class MinMingPosData {
  /** It has been bought. */
  isActive = false;
  /** Who digs here; below 0 for an open pit without anybody. */
  heroId = 0;

  constructor(
    readonly posId: number,
    readonly minmingConfig: PitRow,
  ) {}

  CanUnLock(): boolean {
    return IsUnlock(this.minmingConfig.unlockCond);
  }

  /** Where the lamp sits on the hero's picture. */
  GetPos(): readonly [x: number, y: number] | undefined {
    if (this.heroId <= 0) return undefined;
    return lampPlace(this.heroId);
  }
}

/** Nothing for a hero or a picture without one. */
export function lampPlace(heroId: number): readonly [x: number, y: number] | undefined {
  const image = HeroModel.Ins.GetHeroData(heroId)?.GetCurStarConfig()?.heroImg ?? firstImage;
  return CFG.heroMiningUpConfig[heroId]?.halmetPos[image - firstImage];
}
