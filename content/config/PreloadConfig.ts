import { packageAddress, subPackages } from "../../src/shared/packages";
import type { PreloadConfig } from "../../src/shared/tables/files";

/** The packages whose images and pieces all windows of the game show, its dialogs and its home screen. */
const shared = ["Comm", "Icon", "CheckBox", "Main"];

const preload: PreloadConfig = {
  // The sign that the game is waiting. What stands here delays the login screen.
  preloadAssetsFui: [packageAddress("WaitTip")],
  gameAssetsFui: shared.map(packageAddress),
  preloadAssetsEngine: [],
  SubPackage: [...subPackages],
};

export default preload;
