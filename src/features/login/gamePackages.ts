import { CfgMgr, LoadType, ResMgr } from "../../base";
import { homePictures } from "../home/homeAssets";

/** Asked for once; what did not come is loaded by the windows that need it. */
let isAsked = false;

/** Loads the home screen's pictures and what all windows share while the player looks at the login. */
export function LoadGamePackages(): void {
  const files = CfgMgr.Ins.Find("proloadConfig");
  if (isAsked || !files) return;
  isAsked = true;
  ResMgr.LoadAsset(homePictures(), LoadType.EngineLoad, null, null, false);
  ResMgr.LoadAsset(files.gameAssetsFui, LoadType.PackageLoad, null, null, false);
  ResMgr.LoadAsset(files.gameAssetsEngine, LoadType.EngineLoad, null, null, false);
}
