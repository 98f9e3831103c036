import {
  AppInfo,
  CfgMgr,
  Device,
  EventSystem,
  GameConfig,
  GameEvent,
  GameModelEntry,
  glog,
  LocalCache,
  LogTag,
  ObjectFactory,
  ports,
  ResMgr,
  ResultCode,
  StateType,
} from "../base";
import { Component, Events, guard, type Node2D, page, stage } from "../engine";
import { LoginModel } from "../features/login/LoginModel";
import { GSdk } from "../features/platform/GSdk";
import { HotUpdate } from "../features/platform/HotUpdate";
import { MinGamePfManager } from "../features/platform/MinGamePf";
import { PlatformManager } from "../features/platform/PlatformManager";
import { PlatformType, Q7Platform } from "../features/platform/Q7Platform";
import { GInput } from "../features/tutorial/GInput";
import { GuideLogic } from "../features/tutorial/GuideLogic";
import { PlayerClickEffect, Scene3DMgr, SoundMgr, SpineAnimMgr } from "../ui";
import { BaseInitLoad } from "./flow/BaseInitLoad";
import { OtherJsonLoadNode } from "./flow/OtherJsonLoadNode";
import { runFlow, step } from "./flow/SequenceRunNode";
import { askForRestart } from "./restart";
import { FsmSystem } from "./state/FsmSystem";

/** What a successful start brings to life, in this order. A name stands for a system that is still to be built. */
const systems: readonly (string | (() => void))[] = [
  () => ports.windows.OpenWin("FlutterTextTipsWin"),
  () => FsmSystem.Ins.OnInit(),
  () => GameModelEntry.Init([LoginModel.Ins]),
  () => FsmSystem.Ins.changeState(StateType.Login),
  () => PlayerClickEffect.Ins.SpawnEffect(),
  () => GSdk.InitFinish(),
  () => Scene3DMgr.Ins.Init(),
];

const keyA = 65;

/** The script of the start scene: it runs the start and then every frame of the game. The scene sets its fields. */
export class Main extends Component {
  /** Test platform: the opening film counts as not seen. */
  ClearGuide?: boolean;
  /** Test platform, in developers' builds: false lets film and guides count as seen. So does the address "?guides=off". */
  isOpenGuide = page.global<boolean>("isOpenGuide") ?? page.query("guides") !== "off";
  /** Only taken in the editor's preview. */
  openShaderVarietasLoad?: boolean;
  /** Switches of the test platform that elsewhere come with the platform's data. */
  TestIsAudit?: boolean;
  TestIsAdAndRecharge?: boolean;
  TestIsAd?: boolean;
  IsSelectServer?: boolean;
  AutoLoginGame?: boolean;
  /** Picture shown until the loading window is up. */
  Splash?: Node2D;

  override onStart(): void {
    this.SetSplashVis(true);
    this.Init();
    runFlow(
      [step(OtherJsonLoadNode, GameConfig.appConfigData), step(OtherJsonLoadNode, GameConfig.CLanguagePath)],
      () => this.SettingsRead(),
    );
    EventSystem.AddEvent(GameEvent.SplashShow, this, this.SetSplashVis);
  }

  /** Texts may be missing, the settings may not: they tell which platform this is. */
  SettingsRead(): void {
    if (!CfgMgr.Ins.Find("appConfig")) {
      this.FlowFinish(ResultCode.Fail);
      return;
    }
    GSdk.Init(PlatformManager.init);
    this.SDKInitOverSet();
    GSdk.EnterGame();
    new BaseInitLoad((code) => this.FlowFinish(code));
  }

  Init(): void {
    MinGamePfManager.Init();
    AppInfo.openShaderVarietasLoad = this.openShaderVarietasLoad ?? false;
    stage.on(Events.Focus, this, this.ChangeGameState);
    SoundMgr.Init();
    GInput.Init();
    SpineAnimMgr.Init();
    if (AppInfo.IsTestDev()) stage.on(Events.KeyDown, this, this.KeyDown);
  }

  SDKInitOverSet(): void {
    if (Q7Platform?.platformType !== PlatformType.Test) return;
    const data = Q7Platform.platformData;
    data.is_audit = this.TestIsAudit ?? false;
    data.adAndRechargeIsClose = this.TestIsAdAndRecharge ?? false;
    data.isSelectServer = this.IsSelectServer ?? false;
    data.adIsClose = this.TestIsAd ?? false;
    LoginModel.AutoLoginGame = this.AutoLoginGame ?? false;
    GuideLogic.Instance.isOpenGuide = this.isOpenGuide;
    if (this.ClearGuide) LocalCache.SetItemNoPlayId("isPlayAnim", "0");
    if (AppInfo.IsEditor() && !this.isOpenGuide) LocalCache.SetItemNoPlayId("isPlayAnim", "1");
  }

  FlowFinish(code: ResultCode): void {
    GSdk.EndLoadown();
    glog.Log(LogTag.Flow, "初始化结束");
    if (code !== ResultCode.Succeed) {
      askForRestart();
      return;
    }
    for (const start of systems) if (typeof start === "function") guard(null, start);
  }

  /** Newer content may have come out while the player was away. */
  ChangeGameState(): void {
    if (stage.isFocused) HotUpdate.checkUpdate();
  }

  override onUpdate(): void {
    GameModelEntry.Update();
    ports.windows.OnUpdate();
  }

  override onDestroy(): void {
    ResMgr.clearUnLoaded();
    ObjectFactory.Clear();
    GameModelEntry.Clear();
  }

  SetSplashVis(bShow: boolean): void {
    if (this.Splash && AppInfo.GetDevType() === Device.WebAndMinGame) this.Splash.visible = bShow;
  }

  /** Drops the connection, to try reconnecting. */
  KeyDown(keyCode: number): void {
    if (keyCode === keyA) page.global<() => void>("Disconnect")?.();
  }
}
