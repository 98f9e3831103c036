import { CfgMgr, CLanguage, EventSystem, GameEvent, LoadType, ResMgr } from "../../base";
import { homePictures } from "../home/homeAssets";

/** The home screen's files, asked for once. What did not come is loaded by the windows that need it. */
let home: Promise<void> | null = null;
let isHomeReady = false;

/**
 * Loads what the home screen shows while the player looks at the login, and resolves when it can open. The bar of the
 * loading screens hears how far it is.
 */
export function LoadGamePackages(): Promise<void> {
  const files = CfgMgr.Ins.Find("proloadConfig");
  if (!files) return Promise.resolve();
  home ??= loadHome([
    [[...files.gameAssetsEngine, ...homePictures()], LoadType.EngineLoad],
    [files.gameAssetsFui, LoadType.PackageLoad],
  ]);
  return home;
}

/** Goes on when the home screen can open: at once, but for a player who is faster than the line. */
export function WithGamePackages(goOn: () => void): void {
  if (isHomeReady || !CfgMgr.Ins.Find("proloadConfig")) goOn();
  else LoadGamePackages().then(goOn);
}

async function loadHome(parts: readonly (readonly [readonly string[], LoadType])[]): Promise<void> {
  const count = parts.reduce((sum, [urls]) => sum + urls.length, 0);
  const shares = parts.map(() => 0);
  const loads = parts.map(([urls, type], part) => {
    const told = (share: number) => {
      shares[part] = (share * urls.length) / count;
      const value = shares.reduce((sum, each) => sum + each);
      EventSystem.DispatchEvent(GameEvent.Event_Loading_UpdateProgress, [value, CLanguage.GetText("c288")]);
    };
    return new Promise<void>((done) => ResMgr.LoadAsset(urls, type, () => done(), told, false, done));
  });
  await Promise.all(loads);
  isHomeReady = true;
}
