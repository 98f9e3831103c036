import type { UiComponent } from "../../engine";
import { LoopItemBase } from "../../ui";
import type { HeroData } from "../hero/HeroData";
import { InfoViewHeroCard } from "../hero/page/InfoViewHeroCard";

/** Fragments of a hero, as a won chest shows them. */
export interface HeroAward {
  heroData: HeroData;
  Count: number;
}

/** In place of the level it has the name: whom the fragments are for may not be here yet. */
class NamedCard extends InfoViewHeroCard {
  protected override SetLevel(): void {
    this.parts.LevelTxt.visible = true;
    this.parts.LevelTxt.text = this.row.name;
  }
}

/** The card of a hero, with the number of fragments. */
export class HeroCardGoods extends LoopItemBase<HeroAward> {
  private readonly card = new NamedCard();

  override Init(com: UiComponent): void {
    super.Init(com);
    this.card.Init(com);
  }

  override RefreshDataInfo(index: number, { heroData, Count }: HeroAward): void {
    super.RefreshDataInfo(index, { heroData, Count });
    this.card.RefreshDataInfo(index, heroData);
    this.card.SetStarVisible(false);
    this.card.SetHeroCount(Count);
  }

  override OnReleaseUI(): void {
    this.card.dispose();
  }
}
