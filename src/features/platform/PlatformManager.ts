import { AppInfo } from "../../base";
import { showMessage } from "../../engine";
import { NuvPlatform_WX } from "./NuvPlatform_WX";
import { Pelcor_Wx, QQGame } from "./Pelcor_Wx";
import type { PlatformBase } from "./PlatformBase";
import { PlatformData, platformText } from "./PlatformData";
import { NuvPlatform_Android, Pelcor_Android } from "./phones";
import { PlatformType, usePlatform } from "./Q7Platform";
import { TestPlatform } from "./TestPlatform";

const platforms: Record<
  PlatformType,
  new (
    ...args: ConstructorParameters<typeof PlatformBase>
  ) => PlatformBase
> = {
  [PlatformType.Test]: TestPlatform,
  [PlatformType.NuvWx]: NuvPlatform_WX,
  [PlatformType.NuvAndroid]: NuvPlatform_Android,
  [PlatformType.PelcorAndroid]: Pelcor_Android,
  [PlatformType.PelcorAndroid1]: Pelcor_Android,
  [PlatformType.PelcorWx]: Pelcor_Wx,
  [PlatformType.QQGame]: QQGame,
};

/** Makes the one platform of the run, by its type. */
export const PlatformManager = {
  init(type: number): void {
    if (!(type in PlatformType)) {
      showMessage("游戏平台无法识别，请更新后重试。", "重新加载", () => AppInfo.Reload());
      throw new Error(`no platform of type ${type}`);
    }
    const data = new PlatformData(platformText(), type === PlatformType.Test);
    usePlatform(new platforms[type as PlatformType](type, data));
  },
};
