import { CfgMgr, LoadType, ResMgr } from "../../base";

let isAsked = false;

/**
 * Loads what all windows of the game share while the player looks at the login, so that neither waits for the other.
 * It stays for the whole run. Windows that open earlier load it themselves.
 */
export function LoadGamePackages(): void {
  const packages = CfgMgr.Ins.Find("proloadConfig")?.gameAssetsFui ?? [];
  if (isAsked || packages.length === 0) return;
  isAsked = true;
  const failed = () => {
    isAsked = false;
  };
  ResMgr.LoadAsset(packages, LoadType.PackageLoad, null, null, false, failed);
}
