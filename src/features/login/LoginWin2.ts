import { CLanguage, GameEvent, glog, LogTag } from "../../base";
import { UiButton, UiComponent, UiInput } from "../../engine";
import { AddNotify_C, CommonBtn, CommonBtnBg } from "../../ui";
import { GSdk } from "../platform/GSdk";
import { IsTestPlatform, Q7Platform } from "../platform/Q7Platform";
import { LoginBaseCom } from "./LoginBaseCom";
import { LoginModel } from "./LoginModel";

export class LoginWin2 extends LoginBaseCom {
  private AccinputLabel!: UiInput;
  private LoginButton!: UiButton;
  private LoginTestNode!: UiComponent;
  private EnterGame!: UiButton;

  override OnInitUI(): void {
    super.OnInitUI();
    const view = this._viewIns;
    this.LoginTestNode = view.child("LoginTestNode", UiComponent);
    this.AccinputLabel = this.LoginTestNode.child("AccinputLabel", UiInput);
    this.LoginButton = view.child("LoginButton", UiButton);
    this.EnterGame = view.child("EnterGame", UiButton);
    this.AccinputLabel.text = LoginModel.Ins.userData.userAccount;
    CommonBtn.SetBtn(this.LoginButton, CommonBtnBg.maxY, CLanguage.GetText("c10"));
    CommonBtn.SetBtn(this.EnterGame, CommonBtnBg.maxY, CLanguage.GetText("c13"));
    this.UpdateView();
  }

  override OnBtnClick(): void {
    this.LoginButton.onClick(this, this.OnStatrLogin);
    this.EnterGame.onClick(this, this.EnterGameClick);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Login_RefLastServer, this, this.UpdateView);
  }

  UpdateView(): void {
    const isChosen = LoginModel.Ins.CheckIsPhpLoginState();
    this.LoginButton.visible = !isChosen;
    this.LoginTestNode.visible = !isChosen && IsTestPlatform();
    this.EnterGame.visible = isChosen;
  }

  OnStatrLogin(): void {
    const account = this.AccinputLabel.text;
    if (IsTestPlatform() && account === "") AddNotify_C("请输入账号再进");
    else if (IsTestPlatform() || !Q7Platform.isSDKLogin) GSdk.Login(account);
    else glog.Warn(LogTag.Debug, "SDK已登录");
  }

  EnterGameClick(): void {
    const { serverId = 0, serverName = "" } = LoginModel.Ins.userData.serverData;
    LoginModel.Ins.PhpLogin(serverId, serverName);
  }
}
