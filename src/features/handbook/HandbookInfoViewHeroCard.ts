/*
 * Lets the base card set its picture, then replaces it with the one for the hero's stage.
 */
import type { HeroStarRow } from "../../shared/tables/heroes";
import { GetHeroHeadImage } from "../common/itemImages";
import { InfoViewHeroCard } from "../hero/page/InfoViewHeroCard";
import { HandbookModel } from "./HandbookModel";

/** Shows a hero at the highest stage whose award was taken. */
export class HandbookInfoViewHeroCard extends InfoViewHeroCard {
  override SetIconImg(star?: HeroStarRow): void {
    super.SetIconImg(star);
    const { id } = this.row;
    const stages = HandbookModel.Ins.GetHeroMapData(id)?.GetInfoValue() ?? [];
    // Searches from the end, in the order the stages were added; 0 stands for none taken.
    const highest = stages.findLast(({ isGetAward }) => isGetAward)?.stage ?? 0;
    this.parts.IconImg.url = GetHeroHeadImage(id, highest);
  }
}
