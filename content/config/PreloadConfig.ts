import type { PreloadConfig } from "../../src/shared/tables/files";

/** What the first screens need. It is loaded under the loading window and stays for the whole run. */
const preload: PreloadConfig = {
  preloadAssetsFui: [],
  preloadAssetsEngine: [],
  SubPackage: [],
};

export default preload;
