import { AppInfo, Device, GameConfig, TimeMgr } from "../../base";
import { Events, page, stage, UiComponent, UiLoader, UiText } from "../../engine";
import { arrayBufferToBase64Img } from "../../shared/base64";
import { effectNumbers } from "../../shared/effectNumbers";
import { BaseView, UIMgr } from "../../ui";
import { isFilmAwaited } from "../film/filmAssets";

/** Height of the backdrop's art. */
const ArtHeight = 1624;

/** The base of the windows before the game: backdrop with its effect, logo, version and age rating. */
export class LoginBaseCom extends BaseView {
  /** Number of the backdrop's effect. */
  protected _effId: number = effectNumbers.login;
  /** Seconds in which nothing moves yet: the first taps are answered at once. */
  protected readonly stillTime: number = 0.5;
  private backdrop!: UiComponent;

  override OnInitUI(): void {
    super.OnInitUI();
    const view = this._viewIns.child("LoginBaseCom", UiComponent);
    this.backdrop = view.child("Backdrop", UiComponent);
    TimeMgr.onceSec(this.stillTime, this, this.LoadAnim);
    this.FitBackdrop();
    stage.on(Events.Resize, this, this.FitBackdrop);
    if (AppInfo.GetDevType() !== Device.WebAndMinGame) this.ShowAppLogo(view.child("logo", UiLoader));
    view.child("VersionText", UiText).text = GameConfig.GetVersionStr();
    view.getChild("ShiLingBtn")?.onClick(this, this.ShiLingBtnClick);
  }

  /** Each publisher's app has a logo of its own, or none. */
  private ShowAppLogo(logo: UiLoader): void {
    const picture = page.appFile("cache/logo.png");
    logo.visible = picture !== null;
    if (picture) logo.url = arrayBufferToBase64Img(picture);
  }

  /** The effect begins as the picture behind it. A new player may be on his way to the film, which comes first. */
  protected LoadAnim(): void {
    if (isFilmAwaited()) TimeMgr.onceSec(this.stillTime, this, this.LoadAnim);
    else this.CreateSp(this._effId, this.backdrop.child("EffectParent", UiComponent).node);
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
