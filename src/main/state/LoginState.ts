import { AppInfo, EventSystem, GameEvent, ports, StateType, TimeMgr } from "../../base";
import { Events, page, stage } from "../../engine";
import { HomeNews } from "../../features/home/HomeNews";
import { LoginModel } from "../../features/login/LoginModel";
import { GSdk } from "../../features/platform/GSdk";
import { IsTestPlatform, type LoginKind } from "../../features/platform/Q7Platform";
import { RedDotMgr } from "../../features/reddot/RedDotMgr";
import { GuideLogic } from "../../features/tutorial/GuideLogic";
import { soundNumbers } from "../../shared/soundNumbers";
import { SoundMgr, UIMgr, ViewCell } from "../../ui";
import { loadWindows } from "../loadWindows";
import { GmMsgTest } from "./GmMsgTest";
import { State } from "./StateMachine";

/** Milliseconds in which the first tap is answered at once, before more scripts take their time. */
const FirstLook = 300;

/** How the login is entered again: the platform's "yes" asks for a new login there. */
type LoginArg = [kind: LoginKind | undefined, needRelogin: string];

export class LoginState extends State<LoginArg> {
  readonly stateType = StateType.Login;

  enter(): void {
    GuideLogic.Instance.clear();
    LoginModel.Ins.RestData();
    RedDotMgr.Ins.Clear();
    ports.windows.CloseAllWin();
    // Good news outlast a battle, but not the player whom they are for.
    HomeNews.Clear();
    for (const layer of [ViewCell.UIActivePop, ViewCell.UIBottomPop]) {
      const { viewList } = UIMgr.Instance.GetViewGroup(layer);
      for (const { winName } of [...viewList]) ports.windows.CloseWin(winName);
    }
    this.isChangeOver = false;
    this.openFirst("LoginWin", () => this.opened());
    if (AppInfo.IsEditor() || (IsTestPlatform() && page.query("openGm")))
      ports.WithWindows(() => ports.windows.OpenWin("GmWin"));
    ports.windows.OpenWin("WaitTipView");
    EventSystem.DispatchEvent(GameEvent.Event_HideWaitView);
    if (AppInfo.IsEditor()) GmMsgTest.Init();
  }

  /** On the way into the game the garden stays until the home screen stands before it. */
  exit(nextState: State): void {
    stage.offOwner(this);
    if (nextState.stateType === StateType.Game) SoundMgr.PlaySound(soundNumbers.signedIn);
    else ports.windows.CloseWin("LoginWin");
  }

  private opened(): void {
    this.isChangeOver = true;
    // The first touch may sound; until then nothing is loaded for it.
    stage.once(Events.Down, this, () => SoundMgr.PlayMusic(soundNumbers.gardenMusic));
    ports.windows.CloseWin("LoadingWin");
    page.global<() => void>("onLoginOpen")?.();
    // One that fails now is tried again when the player is in.
    TimeMgr.once(FirstLook, null, () => loadWindows().catch(() => {}));
    this.changeCallFun?.();
    // Test accounts are typed into the window.
    if (IsTestPlatform()) return;
    const [kind, needRelogin] = this.arg ?? [];
    // After a change of account the platform has logged the new one in already.
    if (needRelogin === "yes" || !kind) GSdk.Login();
  }
}
