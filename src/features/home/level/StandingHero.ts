import { Language } from "../../../base";
import { UiComponent, UiLoader, UiObject, UiText } from "../../../engine";
import { IconName } from "../../../shared/icons";
import { format } from "../../../shared/text";
import { AnimHelper, GetJobImage, UIMgr } from "../../../ui";
import type { HeroData } from "../../hero/HeroData";

/** A hero of the line-up, who stands in the garden and waits for the next battle. */
export class StandingHero {
  private hero: HeroData | null = null;
  private readonly body: UiComponent;

  constructor(private readonly component: UiComponent) {
    this.body = component.child("AnimNode", UiComponent);
    component.onClick(this, this.OnClick);
  }

  RefreshDataInfo(hero: HeroData | undefined): void {
    this.hero = hero ?? null;
    this.component.visible = hero !== undefined;
    if (!hero) return;
    const { id, job } = hero.heroCon;
    this.body.child("IconImg", UiLoader).url = format(IconName.HeroHead, id, hero.GetIcon());
    this.component.child("JobImg", UiLoader).url = GetJobImage(job) ?? "";
    this.component.child("LevelTxt", UiText).text = format(Language.GetStr("l1"), hero.level);
    this.component.child("UpMark", UiObject).visible = hero.CheckBattCanUpLevel() || hero.CanUpStar();
  }

  /** Breathes, or stands still while nobody looks. */
  SetIdle(isIdle: boolean): void {
    const breath = this.body.getTransition("idle");
    if (isIdle) breath?.play(null, -1);
    else breath?.stop(true);
  }

  SetHeroIconShow(show: boolean): void {
    this.body.child("IconImg", UiLoader).visible = show;
  }

  private OnClick(): void {
    AnimHelper.PlayAnim(this.body);
    UIMgr.Instance.OpenWin("MainHeroTabView", [this.hero!, 0]);
  }
}
