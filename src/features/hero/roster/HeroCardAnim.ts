import { Callback, Ease, KitTween, type UiComponent } from "../../../engine";
import type { HeroStarRow } from "../../../shared/tables/heroes";
import { HeroCard } from "./HeroCard";

const countSeconds = 0.6;

/** A card that jumps into view and shows how its hero changes. */
abstract class PlayedCard extends HeroCard {
  /** It celebrates, and asks for nothing. */
  protected override canShowRise = false;
  /** While it plays, the card shows the hero as it was. */
  protected isPlaying = true;
  private played: (() => void) | null = null;
  private counting: KitTween | null = null;

  override Init(com: UiComponent): void {
    super.Init(com);
    com.getTransition("SummonAnim")?.play(new Callback(this, this.PlayOver));
  }

  protected override InitOnClick(): void {}

  protected override CanUpdate(): boolean {
    return true;
  }

  override SetPlayComplete(callback: () => void): void {
    this.played = callback;
  }

  private PlayOver(): void {
    this.isPlaying = false;
    if (this.hero) this.ShowResult();
    this.played?.();
  }

  protected ShowResult(): void {}

  /** The fragments that it took go out of the bar. */
  protected CountFragments(cost: number): void {
    const held = this.hero.GetCurFragCout();
    this.counting?.kill();
    this.counting = KitTween.to2(1, held + cost, 0, held, countSeconds)
      .setEase(Ease.linear)
      .onUpdate(null, ({ x, y }) => {
        this.SetExpBarValue(x);
        this.SetExpTextValue(`${Math.floor(y)}/${cost}`);
      });
  }

  override OnReleaseUI(): void {
    super.OnReleaseUI();
    this.com.getTransition("SummonAnim")?.stop();
    this.counting?.kill();
    this.counting = null;
    this.played = null;
  }
}

/** A level has been won. */
export class HeroCardAnim extends PlayedCard {
  protected override SetIconGrayed(): void {
    super.SetIconGrayed(false);
  }

  protected override SetLevel(level: number): void {
    super.SetLevel(this.isPlaying ? level - 1 : level);
  }

  protected override SetExpBar(): void {
    super.SetExpBar();
    if (this.isPlaying) this.CountFragments(this.hero.GetLastLevelConsume()?.[1]?.count ?? 0);
  }

  protected override ShowResult(): void {
    this.SetExpBar();
    this.SetLevel(this.hero.level);
  }
}

/** A hero has joined. */
export class HeroCardSummonAnim extends PlayedCard {
  protected override SetLevel(): void {
    this.parts.LevelTxt.visible = false;
  }

  protected override SetNoLockNode(): void {
    this.parts.NoLockNode.visible = false;
  }

  protected override SetExpBar(): void {
    this.parts.ExpNode.visible = true;
    this.parts.BarTex.visible = true;
    this.CountFragments(this.row.actConsume?.count ?? 0);
  }
}

/** A star has been won. */
export class HeroCardUpStarAnim extends PlayedCard {
  protected override SetIconGrayed(): void {
    super.SetIconGrayed(false);
  }

  override SetIconImg(star?: HeroStarRow): void {
    super.SetIconImg(star ?? (this.isPlaying ? this.hero.GetLastStarConfig() : undefined));
  }

  protected override SetStarList(star: number): void {
    super.SetStarList(this.isPlaying ? star - 1 : star);
  }

  protected override ShowResult(): void {
    this.SetStarList(this.hero.star);
    this.SetIconImg();
  }
}
