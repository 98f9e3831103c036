import { Language } from "../../../base";
import { UiText } from "../../../engine";
import { AnimHelper } from "../../../ui";
import { HeroState } from "../HeroData";
import { HeroCard } from "../roster/HeroCard";

/** A card that only shows its hero. */
export class InfoViewHeroCard extends HeroCard {
  protected override canShowRise = false;

  protected override InitOnClick(): void {}

  protected override CanUpdate(): boolean {
    return true;
  }

  protected override SetNoLockNode(): void {
    super.SetNoLockNode();
    const isLocked = this.hero.state === HeroState.Lock_1;
    this.parts.NoLockNode.child("UnLockTips", UiText).text = Language.GetStr(isLocked ? "l7" : "l6");
  }
}

/** A card that leads to the screen of its hero. */
export class InfoViewHeroCardClick extends InfoViewHeroCard {
  protected override canShowRise = true;

  protected override InitOnClick(): void {
    this.parts.sub.onClick(this, () => {
      AnimHelper.PlayAnim(this.parts.body);
      this.OpenInfo();
    });
  }

  SetHeroIconShow(show: boolean): void {
    this.parts.IconImg.visible = show;
  }
}
