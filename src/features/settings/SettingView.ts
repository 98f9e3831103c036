import { AppInfo, CLanguage, Device, GameConfig, Language } from "../../base";
import { page, UiButton, UiComponent, type UiObject, UiText } from "../../engine";
import { CommonBtn, CommonBtnBg, SoundMgr, TcBaseView, UIMgr } from "../../ui";
import { IsShield } from "../common/unlocks";
import { NoticeModel } from "../notice/NoticeModel";
import { GSDKInteraction } from "../platform/GSDKInteraction";
import { GSdk } from "../platform/GSdk";
import { Q7Platform } from "../platform/Q7Platform";
import { PlayerModel } from "../player/PlayerModel";
import { TermOfPlayer } from "./TermOfPlayerView";

/** Of the buttons, two a line. */
const grid = { columns: [40, 290], line: 104 };

/** Music and sounds, who plays which version, the ways to those who make the game, and the way out. */
export class SettingView extends TcBaseView {
  override InitCell(): void {
    this.SetTitleTxt(CLanguage.GetText("c29"));
    this.text("IdText").text = `${Language.GetStr("l229")}:${PlayerModel.Ins.playerData.actorId}`;
    this.text("VersionText").text = CLanguage.GetText("c287") + GameConfig.GetVersionStr();
    this.button("SoundBtn").selected = !SoundMgr.GetSoundMutedState();
    this.button("MusicBtn").selected = !SoundMgr.GetMusicMutedState();
    CommonBtn.SetBtn(this.button("CopyBtn"), "", CLanguage.GetText("c284"));
    CommonBtn.SetBtn(this.button("NoticeBtn"), CommonBtnBg.midG, CLanguage.GetText("c419"));
    CommonBtn.SetBtn(this.button("ContactBtn"), CommonBtnBg.midG, CLanguage.GetText("c286"));
    this.Arrange([
      [this.button("NoticeBtn"), NoticeModel.Ins.isOffered],
      [this.button("GiftBtn"), !IsShield(1)],
      [this.button("ContactBtn"), Q7Platform.hasCustomerService],
      [this.button("DelAccountBtn"), AppInfo.GetDevType() !== Device.WebAndMinGame],
      // There the app's account is the player's own.
      [this._animNode!.child("LoginOutBtn", UiComponent), page.host !== "WeChat"],
    ]);
  }

  override OnBtnClick(): void {
    const open = UIMgr.Instance;
    const actions: Record<string, () => void> = {
      MusicBtn: () => SoundMgr.SteMusicMutedState(!this.button("MusicBtn").selected),
      SoundBtn: () => SoundMgr.SetSoundMutedState(!this.button("SoundBtn").selected),
      CopyBtn: () => this.CopyToClipBoard(this.text("IdText").text),
      LoginOutBtn: () => GSdk.GSDKLoginOut(),
      ContactBtn: () => Q7Platform.OpenCustomerService(),
      // It tells how an account is deleted.
      DelAccountBtn: () => open.OpenWin("TermOfPlayerView", TermOfPlayer.PrivacyPolicy),
      TermBtn: () => open.OpenWin("TermOfPlayerView", TermOfPlayer.TermOfPlayer),
      PrivacyPolicyBtn: () => open.OpenWin("TermOfPlayerView", TermOfPlayer.PrivacyPolicy),
      MinorsBtn: () => open.OpenWin("AntiAddictionView"),
      GiftBtn: () => open.OpenWin("GiftExchangeView"),
      NoticeBtn: () => NoticeModel.Ins.OpenNotice(),
    };
    for (const [name, act] of Object.entries(actions))
      this._animNode!.child(name, UiComponent).onClick(null, act);
  }

  /** The id alone, without its name. */
  CopyToClipBoard(line: string): void {
    const id = line.slice(line.indexOf(":") + 1);
    page.copyText(id, GSDKInteraction.isOpen ? (text) => GSDKInteraction.CopyTxt(text) : null);
  }

  /** What the platform lacks leaves no gap, and a last button without a neighbour stands in the middle. */
  private Arrange(buttons: readonly (readonly [button: UiObject, isThere: boolean])[]): void {
    for (const [button, isThere] of buttons) button.visible = isThere;
    const shown = buttons.filter(([, isThere]) => isThere).map(([button]) => button);
    const top = Math.min(...buttons.map(([button]) => button.y));
    const [left, right] = grid.columns;
    for (const [place, button] of shown.entries()) {
      const isAlone = place === shown.length - 1 && place % 2 === 0;
      button.setXY(
        isAlone ? (left + right) / 2 : grid.columns[place % 2],
        top + Math.floor(place / 2) * grid.line,
      );
    }
    const lines = (count: number) => Math.ceil(count / 2);
    this._animNode!.height -= (lines(buttons.length) - lines(shown.length)) * grid.line;
  }

  private text(name: string): UiText {
    return this._animNode!.child(name, UiText);
  }

  private button(name: string): UiButton {
    return this._animNode!.child(name, UiButton);
  }
}
