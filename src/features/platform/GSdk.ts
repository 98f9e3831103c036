import { AppInfo } from "../../base";
import { page } from "../../engine";
import { HotUpdate } from "./HotUpdate";
import { PlatformType, Q7Platform, startPlatform } from "./Q7Platform";

/** The game's one door to its platform. The test platform, the only one so far, takes no reports. */
export class GSdk {
  static Init(): void {
    AppInfo.sdkType = page.global<number>("sdkType") ?? null;
    startPlatform();
  }

  static Login(): void {
    if (Q7Platform?.platformType !== PlatformType.Test) HotUpdate.checkUpdate();
  }

  static EnterGame(): void {}
  static StartLoadown(): void {}
  static EndLoadown(): void {}
  static InitFinish(): void {}
  static EnterGameView(): void {}
  static FirstEnterFightScene(): void {}
}
