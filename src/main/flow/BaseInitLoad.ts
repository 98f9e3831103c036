import {
  AppInfo,
  CFG,
  CfgMgr,
  EventSystem,
  GameConfig,
  GameEvent,
  LoadType,
  ports,
  ResultCode,
} from "../../base";
import { page } from "../../engine";
import { GSdk } from "../../features/platform/GSdk";
import { ConfigInitNode } from "./ConfigInitNode";
import { FuiFontInitNode } from "./FuiFontInitNode";
import { IconJsonLoader } from "./IconJsonLoader";
import { LoadSubPackage } from "./LoadSubPackage";
import { LoginAnimNode } from "./LoginAnimNode";
import { OtherJsonLoadNode } from "./OtherJsonLoadNode";
import { PreloadFairyNode } from "./PreloadFairyNode";
import { runFlow, step } from "./SequenceRunNode";
import { ShaderCompile, ShaderLoader } from "./shaders";

declare module "../../base/EventSystem" {
  interface EventArgs {
    SplashShow: [show: boolean];
  }
}

/** The second and third flow of the start: what the loading window needs, then, under it, all the rest. */
export class BaseInitLoad {
  /** `_loadCom` gets the result of the third flow, or a failure without game tables. */
  constructor(private readonly _loadCom: (code: ResultCode) => void) {
    this.LoadInitCon();
  }

  LoadInitCon(): void {
    ports.windows.OnInit();
    this.LoadFont();
  }

  LoadFont(): void {
    GSdk.StartLoadown();
    runFlow(
      [
        step(LoadSubPackage, "gfont"),
        step(FuiFontInitNode, undefined),
        step(ConfigInitNode, undefined),
        step(LoginAnimNode, undefined),
        step(OtherJsonLoadNode, GameConfig.proloadConfigData),
      ],
      () => this.LoadBaseAseet(),
    );
  }

  /** The start goes on without its window too: one that fails is closed at once, one without a class never opens. */
  LoadBaseAseet(): void {
    let isWaiting = true;
    const goOn = () => {
      if (!isWaiting) return;
      isWaiting = false;
      this.LoadingSceneSucceed();
    };
    ports.windows.OpenWin("LoadingWin", undefined, goOn, goOn);
    if (!ports.windows.CheckViewIsOpen("LoadingWin")) goOn();
  }

  LoadingSceneSucceed(): void {
    EventSystem.DispatchEvent(GameEvent.SplashShow, false);
    if (!CFG) {
      this._loadCom(ResultCode.Fail);
      return;
    }
    const isShaderOpen = AppInfo.openShaderVarietasLoad;
    // A plain page has them all at hand: there the steps would only take time.
    const packages = page.miniGameHost ? (CfgMgr.Ins.Find("proloadConfig")?.SubPackage ?? []) : [];
    runFlow(
      [
        ...packages.map((name) => step(LoadSubPackage, name)),
        ...(isShaderOpen ? [step(ShaderLoader, GameConfig.shaderVerJsonPath)] : []),
        step(IconJsonLoader, GameConfig.FguiIcon2JsonPath),
        step(PreloadFairyNode, ["preloadAssetsFui", LoadType.PackageLoad]),
        step(PreloadFairyNode, ["preloadAssetsEngine", LoadType.EngineLoad]),
        step(OtherJsonLoadNode, GameConfig.serverConfigData),
        ...(isShaderOpen ? [step(ShaderCompile, undefined)] : []),
      ],
      this._loadCom,
    );
  }
}
