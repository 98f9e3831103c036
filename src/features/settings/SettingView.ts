import { CLanguage, GameConfig, Language } from "../../base";
import { UiButton, UiObject, UiText } from "../../engine";
import { SoundMgr, TcBaseView } from "../../ui";
import { GSdk } from "../platform/GSdk";
import { PlayerModel } from "../player/PlayerModel";

/** Music and sounds, who plays which version, and the way out. */
export class SettingView extends TcBaseView {
  override OnInitUI(): void {
    super.OnInitUI();
    const panel = this._animNode!;
    this.SetTitleTxt(CLanguage.GetText("c29"));
    panel.child("IdText", UiText).text = Language.GetStr("l229") + PlayerModel.Ins.playerData.actorId;
    panel.child("VersionText", UiText).text = CLanguage.GetText("c287") + GameConfig.GetVersionStr();
    panel.child("LoginOutBtn", UiObject).onClick(null, () => GSdk.GSDKLoginOut());

    const music = panel.child("MusicBtn", UiButton);
    music.selected = !SoundMgr.GetMusicMutedState();
    music.onClick(null, () => SoundMgr.SteMusicMutedState(!music.selected));
    const sound = panel.child("SoundBtn", UiButton);
    sound.selected = !SoundMgr.GetSoundMutedState();
    sound.onClick(null, () => SoundMgr.SetSoundMutedState(!sound.selected));
  }
}
