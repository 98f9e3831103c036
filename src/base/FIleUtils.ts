import { GameConfig } from "./GameConfig";

/** Addresses of UI packages. */
export class FIleUtils {
  /** The key by which the UI kit loads and removes the package. */
  static GetFuiResKey(packageName: string, isNoSubPackage = false): string {
    return (isNoSubPackage ? GameConfig.NofuiSubPackRootPath : GameConfig.fuiRootPath) + packageName;
  }

  static GetFuiPath(packageName: string, isNoSubPackage = false): string {
    return `${this.GetFuiResKey(packageName, isNoSubPackage)}.fui`;
  }
}
