import { CFG } from "../../base";
import { GetImageUrl } from "../../ui";
import { type HeroData, HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { HandbookInfoData } from "./HandbookInfoData";

const starsInRow = 5;

/** A hero's page in the handbook. */
export class HandbookHeroData {
  /** Stars that were registered for points. */
  progress = 0;
  /** The highest stage that he was merged to in battle. */
  mixStage = 1;
  private readonly stages = new Map<number, HandbookInfoData>();

  constructor(readonly heroId: number) {}

  GetHeroData(): HeroData | undefined {
    return HeroModel.Ins.GetHeroData(this.heroId);
  }

  get quality(): number {
    return this.GetHeroData()?.heroCon.quality ?? 0;
  }

  CheckHeroLock(): boolean {
    return this.GetHeroData()?.state !== HeroState.Lock_4;
  }

  /** All stars that he ever reached are registered. */
  CheckMaxProgress(): boolean {
    return this.progress >= (this.GetHeroData()?.maxStar ?? 0);
  }

  /** And there are no more to reach. */
  GetAndStarMax(): boolean {
    return this.CheckMaxProgress() && this.GetHeroData()?.IsHitoryMaxStar() === true;
  }

  /** A star waits to be registered. */
  CanRegister(): boolean {
    return !this.CheckHeroLock() && !this.CheckMaxProgress();
  }

  /** What the next star gives. */
  GetPoint(): number {
    return CFG.dexConfig[this.quality]?.count[this.progress] ?? 0;
  }

  /** All steps that there are have been taken. */
  IsComplete(): boolean {
    return this.progress === CFG.dexConfig[this.quality]?.count.length;
  }

  // Stars come in rows of five, each row in another colour.

  GetStarUrl(): string {
    const isFull = this.GetAndStarMax() && this.progress % starsInRow === 0;
    const tier = Math.floor(this.progress / starsInRow) + (isFull ? 0 : 1);
    return GetImageUrl(`tujian_img_xingxing0${tier}`, false) ?? "";
  }

  /** Place of the last star that is lit; of one that waits to be registered, its own. */
  GetStarNum(): number {
    const lit = this.progress % starsInRow;
    if (!this.CheckMaxProgress()) return lit;
    return lit === 0 && this.GetAndStarMax() ? starsInRow - 1 : lit - 1;
  }

  // Stages

  /** `state` 1: its award was taken. Where there is none, it counts as taken. */
  SetInfoCard(stage: number, state = 0): void {
    const award = CFG.dexConfig[this.quality]?.imgAwards[stage - 1];
    const info = this.stages.get(stage) ?? new HandbookInfoData(this, stage);
    info.isGetAward = state === 1 || !award?.id;
    this.stages.set(stage, info);
  }

  GetInfoValue(): HandbookInfoData[] {
    return [...this.stages.values()];
  }
}
