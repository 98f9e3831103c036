import { AppInfo, EventSystem, GameEvent, ports, StateType } from "../../base";
import { page } from "../../engine";
import { LoginModel } from "../../features/login/LoginModel";
import { GSdk } from "../../features/platform/GSdk";
import { IsTestPlatform, type LoginKind } from "../../features/platform/Q7Platform";
import { RedDotMgr } from "../../features/reddot/RedDotMgr";
import { MainSocket } from "../../net/MainSocket";
import { loadWindows } from "../loadWindows";
import { GmMsgTest } from "./GmMsgTest";
import { State } from "./StateMachine";

/** How the login is entered again: the platform's "yes" asks for a new login there. */
type LoginArg = [kind: LoginKind | undefined, needRelogin: string];

export class LoginState extends State<LoginArg> {
  readonly stateType = StateType.Login;

  enter(): void {
    // The tutorial (GuideLogic) stops here once it is built.
    RedDotMgr.Ins.Clear();
    LoginModel.Ins.RestData();
    MainSocket.Ins.close();
    ports.windows.CloseAllWin();
    this.isChangeOver = false;
    this.openFirst("LoginWin", () => this.opened());
    if (AppInfo.IsEditor() || (IsTestPlatform() && page.query("openGm"))) ports.windows.OpenWin("GmWin");
    ports.windows.OpenWin("WaitTipView");
    EventSystem.DispatchEvent(GameEvent.Event_HideWaitView);
    if (AppInfo.IsEditor()) GmMsgTest.Init();
  }

  /** On the way into the game the garden stays until the home screen stands before it. */
  exit(nextState: State): void {
    if (nextState.stateType !== StateType.Game) ports.windows.CloseWin("LoginWin");
  }

  private opened(): void {
    this.isChangeOver = true;
    ports.windows.CloseWin("LoadingWin");
    page.global<() => void>("onLoginOpen")?.();
    // One that fails now is tried again when the player is in.
    loadWindows().catch(() => {});
    this.changeCallFun?.();
    // Test accounts are typed into the window.
    if (IsTestPlatform()) return;
    const [kind, needRelogin] = this.arg ?? [];
    // After a change of account the platform has logged the new one in already.
    if (needRelogin === "yes" || !kind) GSdk.Login();
  }
}
