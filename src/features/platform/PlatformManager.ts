import { AppInfo } from "../../base";
import { showMessage } from "../../engine";
import { PlatformBase } from "./PlatformBase";
import { PlatformData, platformText } from "./PlatformData";
import { PlatformType, usePlatform } from "./Q7Platform";
import { TestPlatform } from "./TestPlatform";

/** Makes the one platform of the run, by its type. The adapters of phones and hosts are still to be built. */
export const PlatformManager = {
  init(type: number): void {
    if (!(type in PlatformType)) {
      showMessage("游戏平台无法识别，请更新后重试。", "重新加载", () => AppInfo.Reload());
      throw new Error(`no platform of type ${type}`);
    }
    const isTest = type === PlatformType.Test;
    const platform = isTest ? TestPlatform : PlatformBase;
    usePlatform(new platform(type, new PlatformData(platformText(), isTest)));
  },
};
