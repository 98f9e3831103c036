import { CLanguage, GameEvent, type GameStates, glog, LogTag, ports, StateType, TimeMgr } from "../../base";
import { Events, UiButton, UiComponent, UiInput, UiLoader, UiText } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { AddNotify_C, CommonBtn, CommonBtnBg, GetImageUrl, UIMgr } from "../../ui";
import { NoticeModel } from "../notice/NoticeModel";
import { GSdk } from "../platform/GSdk";
import { IsTestPlatform, Q7Platform } from "../platform/Q7Platform";
import { LoadGamePackages } from "./gamePackages";
import { ShowLoadBar } from "./LoadBar";
import { LoginBaseCom } from "./LoginBaseCom";
import { LoginModel } from "./LoginModel";
import { ServerState, ServerStateImgName } from "./ServerState";

/** Milliseconds in which the window comes up, before other loads may take its time. */
const FirstLook = 300;
/** Seconds between two taps on the enter button. */
const EnterPause = 3;
/** Milliseconds that the home screen may take before the player wants to know how far it is. */
const BarPause = 250;
/** The light that passes over the button. */
const ShineEffect = effectNumbers.buttonShine;

/** First the account, then the server that it goes to, and in. It stays until the home screen stands. */
export class LoginWin2 extends LoginBaseCom {
  private LoginButton!: UiButton;
  private LoginTestNode!: UiComponent;
  private AccinputLabel!: UiInput;
  private EnterGame!: UiButton;
  private serverNode!: UiComponent;
  private _canClickEnterBtn = true;

  override OnInitUI(): void {
    super.OnInitUI();
    const view = this._viewIns;
    this.LoginButton = view.child("LoginButton", UiButton);
    this.LoginTestNode = view.child("LoginTestNode", UiComponent);
    this.AccinputLabel = this.LoginTestNode.child("AccinputLabel", UiInput);
    this.EnterGame = view.child("EnterGame", UiButton);
    this.serverNode = view.child("ServerNode", UiComponent);
    CommonBtn.SetBtn(this.LoginButton, CommonBtnBg.maxY, CLanguage.GetText("c10"));
    CommonBtn.SetBtn(this.EnterGame, CommonBtnBg.maxY, CLanguage.GetText("c13"));
    this.AccinputLabel.text = LoginModel.Ins.userData.userAccount;
    this.UpdateView();
    view.getTransition("Size")?.play(null, -1);
  }

  override OnBtnClick(): void {
    this.LoginButton.onClick(this, this.OnStatrLogin);
    this.AccinputLabel.on(Events.Submit, this, this.OnStatrLogin);
    this.EnterGame.onClick(this, this.EnterGameClick);
    const select = this.serverNode.child("SelectBtn", UiButton);
    select.onClick(this, () => ports.WithWindows(() => this.SelectServer()));
    const notice = this._viewIns.child("NoticeBtn", UiButton);
    notice.visible = NoticeModel.Ins.isOffered;
    notice.onClick(this, () => ports.WithWindows(() => NoticeModel.Ins.OpenNotice()));
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Login_RefLastServer, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_Login_LoginBtnShow, this, this.SetLoginBtnShow);
    this.AddEvent(GameEvent.Event_Loading_UpdateProgress, this, this.UpdateProgress);
    this.AddEvent(GameEvent.Event_Game_GameStateChange, this, this.StateChanged);
    TimeMgr.once(FirstLook, null, LoadGamePackages);
    TimeMgr.once(FirstLook, this, this.LoadShine);
  }

  private LoadShine(): void {
    for (const button of [this.LoginButton, this.EnterGame]) {
      this.CreateSp(ShineEffect, button.child("Shine", UiComponent).node);
    }
  }

  override OnHide(): void {
    this._viewIns.getTransition("Size")?.stop(true);
    this.UpEnterBtnState();
  }

  UpdateView(): void {
    const isChosen = LoginModel.Ins.CheckIsPhpLoginState();
    this.SetLoginBtnShow(!isChosen);
    this.LoginTestNode.visible = !isChosen && IsTestPlatform();
    this.EnterGame.visible = isChosen;
    this.serverNode.visible = isChosen && Q7Platform.platformData.GetIsSelectServer();
    if (this.serverNode.visible) this.ServerNode();
    this._viewIns.child("LoadBar", UiComponent).visible = false;
  }

  UpdateProgress(value: number, tip: string): void {
    ShowLoadBar(this._viewIns, value, tip);
  }

  /** The player is in: there is nothing to choose any more. */
  private StateChanged(states: GameStates): void {
    if (states.GetCurState() === StateType.Login) return;
    TimeMgr.clear(this, this.LoadAnim);
    for (const part of [this.EnterGame, this.serverNode, this.LoginButton, this.LoginTestNode]) {
      part.visible = false;
    }
    TimeMgr.once(BarPause, this, () => {
      this._viewIns.child("LoadBar", UiComponent).visible = true;
    });
  }

  SetLoginBtnShow(isShown: boolean): void {
    this.LoginButton.visible = isShown;
  }

  /** Shows the chosen server. */
  ServerNode(): void {
    const { serverName = "", serverState = "" } = LoginModel.Ins.userData.serverData;
    this.serverNode.child("ServerName", UiText).text = serverName;
    const state = this.serverNode.child("ServerStateImg", UiLoader);
    state.url = GetImageUrl(ServerStateImgName[serverState]) ?? "";
    state.greyed = serverState === ServerState.OmmServer;
  }

  OnStatrLogin(): void {
    if (IsTestPlatform()) {
      const account = this.AccinputLabel.text.trim();
      if (account === "") AddNotify_C("请输入账号再进");
      else GSdk.Login(account);
    } else if (!Q7Platform.isSDKLogin) {
      GSdk.Login();
    } else if (LoginModel.Ins.CheckIsPhpLoginState()) {
      glog.Warn(LogTag.Debug, "SDK已登录");
    } else {
      // Also while later tries go on unseen: his own shows that it is under way.
      Q7Platform.StartGetPhpServerLiset();
    }
  }

  EnterGameClick(): void {
    if (!this._canClickEnterBtn) {
      AddNotify_C(CLanguage.GetText("c259"));
      return;
    }
    const { serverId = 0, serverName = "" } = LoginModel.Ins.userData.serverData;
    LoginModel.Ins.PhpLogin(serverId, serverName);
    this._canClickEnterBtn = false;
    TimeMgr.onceSec(EnterPause, this, this.UpEnterBtnState);
  }

  UpEnterBtnState(): void {
    this._canClickEnterBtn = true;
  }

  SelectServer(): void {
    UIMgr.Instance.OpenWin("SelectServerWin", undefined, null, () => this.ServerNode());
  }
}
