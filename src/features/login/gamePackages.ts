import { CfgMgr, LoadType, ResMgr } from "../../base";

/** Asked for once; what did not come is loaded by the windows that need it. */
let isAsked = false;

/** Loads what all windows of the game share while the player looks at the login, so that neither waits for the other. */
export function LoadGamePackages(): void {
  const files = CfgMgr.Ins.Find("proloadConfig");
  if (isAsked || !files) return;
  isAsked = true;
  ResMgr.LoadAsset(files.gameAssetsFui, LoadType.PackageLoad, null, null, false);
  ResMgr.LoadAsset(files.gameAssetsEngine, LoadType.EngineLoad, null, null, false);
}
