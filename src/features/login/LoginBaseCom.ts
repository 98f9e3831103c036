import { GameConfig } from "../../base";
import { Events, KitTween, stage, UiComponent, UiText } from "../../engine";
import { BaseView, UIMgr } from "../../ui";

/** Height of the backdrop's art. */
const ArtHeight = 1624;
/** Seconds in which the painted garden comes to life. */
const WakeTime = 0.4;

/** The base of the windows before the game: backdrop with its effect, logo, version and age rating. */
export class LoginBaseCom extends BaseView {
  /** Number of the backdrop's effect. */
  protected _effId = 82;
  private backdrop!: UiComponent;
  private isAwake = false;

  override OnInitUI(): void {
    super.OnInitUI();
    const view = this._viewIns.child("LoginBaseCom", UiComponent);
    this.backdrop = view.child("Backdrop", UiComponent);
    this.LoadAnim();
    this.FitBackdrop();
    stage.on(Events.Resize, this, this.FitBackdrop);
    view.child("VersionText", UiText).text = GameConfig.GetVersionStr();
    view.getChild("ShiLingBtn")?.onClick(this, this.ShiLingBtnClick);
  }

  /** The effect shows the same scene as the picture behind it. */
  protected LoadAnim(): void {
    const parent = this.backdrop.child("EffectParent", UiComponent);
    if (!this.isAwake) parent.alpha = 0;
    this.CreateSp(this._effId, parent.node, () => {
      if (!this.isAwake) KitTween.to(0, 1, WakeTime).setTarget(parent, "alpha");
      this.isAwake = true;
    });
  }

  override OnReleaseUI(): void {
    stage.off(Events.Resize, this);
  }

  ShiLingBtnClick(): void {
    UIMgr.Instance.OpenWin("ShiLingView");
  }

  /** Grows on screens that are taller than its art. */
  private FitBackdrop(): void {
    const scale = Math.max(1, stage.height / ArtHeight);
    this.backdrop.setScale(scale, scale);
  }
}
