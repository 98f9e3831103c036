import { DevType, page } from "../engine";
import type { AppConfig } from "../shared/tables/files";
import { CfgHelp } from "./CfgHelp";
import { CfgMgr } from "./CfgMgr";
import { glog } from "./glog";

export enum Device {
  Android = 0,
  Ios = 1,
  WebAndMinGame = 2,
}

/** Every line is written while the app settings are not there. */
const LogEverything = 3;

/** The device and the app settings. */
export class AppInfo {
  /** Platform that the SDK names; set when the platform layer starts. */
  static sdkType: number | null = null;
  /** Windows are not cached as bitmaps. */
  static readonly isBitMap = false;
  private static logType: number | null = null;
  private static shaderVariants = true;

  static GetDevType(): Device {
    return DevType;
  }

  /** The game runs in the editor's preview. */
  static IsTestDev(): boolean {
    return page.preview;
  }

  static IsEditor(): boolean {
    const isEditor = this.setting("isEditor") ?? false;
    glog.Log("con.isEditor", isEditor);
    return isEditor;
  }

  /** Fixed once read. Every log call asks, so nothing here may write to the log. */
  static LogType(): number {
    if (this.logType === null) {
      const settings = CfgMgr.Ins.Find("appConfig");
      if (!settings) return LogEverything;
      this.logType = settings.LogType ?? LogEverything;
    }
    return this.logType;
  }

  static SSl(): boolean {
    return this.setting("ssl") ?? false;
  }

  static GetPt(): number | null {
    return this.sdkType ?? this.setting("pf");
  }

  static GetShowOpenAnim(): boolean | null {
    return this.setting("showOpenAnim");
  }

  static GetIsGetSdkType(): boolean | null {
    return this.setting("isGetSdkType");
  }

  static GetGmBtnAlpha(): number | null {
    return this.setting("GmBtnAlpha");
  }

  static GetGmCode(): string | null {
    return this.setting("GmCode");
  }

  /** Restarts the game, through the app's own function where there is one. */
  static Reload(): void {
    page.reload();
  }

  /** The start prepares shader variants; only the editor's preview may switch it off. */
  static get openShaderVarietasLoad(): boolean {
    return this.shaderVariants;
  }

  static set openShaderVarietasLoad(open: boolean) {
    if (this.IsTestDev()) this.shaderVariants = open;
  }

  private static setting<Key extends keyof AppConfig>(key: Key): AppConfig[Key] | null {
    return CfgHelp.GetAppConfig()?.[key] ?? null;
  }
}
