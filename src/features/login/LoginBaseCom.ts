import { GameConfig } from "../../base";
import { UiComponent, UiText } from "../../engine";
import { BaseView, UIMgr } from "../../ui";

/** The base of the windows before the game: backdrop, logo, version and age rating. */
export class LoginBaseCom extends BaseView {
  override OnInitUI(): void {
    super.OnInitUI();
    const backdrop = this._viewIns.child("LoginBaseCom", UiComponent);
    backdrop.getChild("ShiLingBtn")?.onClick(this, this.ShiLingBtnClick);
    backdrop.child("VersionText", UiText).text = GameConfig.GetVersionStr();
  }

  ShiLingBtnClick(): void {
    UIMgr.Instance.OpenWin("ShiLingView");
  }
}
