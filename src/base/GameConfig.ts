import { page } from "../engine";
import { session } from "./session";

export interface FileEntry<Key extends string = string> {
  /** Name under which the content is registered. */
  key: Key;
  path: string;
}

const file = <Key extends string>(key: Key, path: string): FileEntry<Key> => ({ key, path });

/** Fixed data files and the version text. */
export class GameConfig {
  static readonly appConfigData = file("appConfig", "resources/GameConfig/AppConfig.json");
  static readonly CLanguagePath = file("CLanguage", "resources/GameConfig/CLanguage.json");
  static readonly proloadConfigData = file("proloadConfig", "resources/GameConfig/PreloadConfig.json");
  static readonly serverConfigData = file("serverConfig", "resources/GameConfig/ServerList.json");
  static readonly shaderVerJsonPath = file("shaderVerJson", "resources/GameConfig/ShaderVarJsonPath.json");
  static readonly FguiIcon2JsonPath = file("FguiJson", "resources/UI/FguiIcon.json");

  /** Folder of the UI packages, and of those kept outside sub-packages. */
  static readonly fuiRootPath = "resources/UI/fui/";
  static readonly NofuiSubPackRootPath = "NoSubPackage/UI/";

  /** The packaging step writes the build's number in place of the 0. */
  static CodeVersion = "xxCode=0";

  static GetCodeVersion(): string {
    return this.CodeVersion.split("=")[1];
  }

  /** Version of the app that the game runs in. */
  static GetLocalBaseVersion(): string | number {
    return page.global<string | number>("localBaseVersion") || 0;
  }

  static GetAssetVersion(): string {
    const data = session.platformData;
    return data?.entryURL ? this.GetVersion(data.entryURL, data.cdnVersion) : "0";
  }

  /** An entry file named by a number is its own version; any other has the content version given beside it. */
  static GetVersion(url: string, cdnVersion: string | number = ""): string {
    const name = url.split("/").at(-1)!.split(".")[0];
    return Number.isNaN(Number.parseInt(name, 10)) ? String(cdnVersion) : name;
  }

  static GetVersionStr(): string {
    return `v1.${this.GetLocalBaseVersion()}.${this.GetCodeVersion()}.${this.GetAssetVersion()}`;
  }
}
