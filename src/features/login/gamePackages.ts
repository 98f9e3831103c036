import { CfgMgr, CLanguage, EventSystem, GameEvent, LoadType, ResMgr } from "../../base";
import { helpingFonts, loader, offerFont } from "../../engine";
import { isFilmNewHere, LoadFilm } from "../film/filmAssets";
import { homePictures } from "../home/homeAssets";

/** The home screen's files, asked for once. What did not come is loaded by the windows that need it. */
let home: Promise<void> | null = null;
let isHomeReady = false;
/** From then on the line is free for what follows the film. */
let isFilmThere = false;
let loadFirst: (() => Promise<void>) | null = null;
/** Share of the bar that a new player's film takes. */
const FilmShare = 0.4;

/** What the player may read meanwhile: one of them at each start. */
const tips = ["c437", "c438", "c439"] as const;
const tip = tips[Math.floor(Math.random() * tips.length)];

/** Moves the bar of the loading screens, a share from 0 to 1. */
const TellLoaded = (value: number): void =>
  EventSystem.DispatchEvent(GameEvent.Event_Loading_UpdateProgress, [value, CLanguage.GetText(tip)]);

/** Moves it on from where the film has left it. */
export const TellAfterFilm = (share: number): void => TellLoaded(FilmShare + (1 - FilmShare) * share);

/**
 * Loads what the home screen shows while the player looks at the login, and resolves when it can open. The bar of the
 * loading screens hears how far it is. A new player's film comes first: the rest has time while it plays.
 */
export function LoadGamePackages(): Promise<void> {
  const files = CfgMgr.Ins.Find("proloadConfig");
  if (!files) return Promise.resolve();
  const start = isFilmNewHere() ? FilmShare : 0;
  home ??= LoadFilm((share) => TellLoaded(share * start))
    // The tables name the pictures.
    .then(() => CfgMgr.Ins.LoadLaterTables())
    .then(() => {
      isFilmThere = true;
      return loadFirst?.();
    })
    .then(
      () =>
        loadHome(start, [
          [[...files.gameAssetsEngine, ...homePictures()], LoadType.EngineLoad],
          [files.gameAssetsFui, LoadType.PackageLoad],
        ]),
      () => {
        home = null;
      },
    );
  return home;
}

/** For a player who sees something else before the home screen: that comes first, unless home is on its way already. */
export function LoadBeforeHome(load: () => Promise<void>): void {
  if (isFilmThere) load();
  else loadFirst = load;
}

/** Goes on when the home screen can open: at once, but for a player who is faster than the line. */
export function WithGamePackages(goOn: () => void): void {
  if (isHomeReady || !CfgMgr.Ins.Find("proloadConfig")) goOn();
  else LoadGamePackages().then(goOn);
}

async function loadHome(
  start: number,
  parts: readonly (readonly [readonly string[], LoadType])[],
): Promise<void> {
  const count = parts.reduce((sum, [urls]) => sum + urls.length, 0);
  const shares = parts.map(() => 0);
  const loads = parts.map(([urls, type], part) => {
    const told = (share: number) => {
      shares[part] = (share * urls.length) / count;
      TellLoaded(start + (1 - start) * shares.reduce((sum, each) => sum + each));
    };
    return new Promise<void>((done) => ResMgr.LoadAsset(urls, type, () => done(), told, false, done));
  });
  await Promise.all(loads);
  isHomeReady = true;
  // Nobody else would ask for it again.
  const [gameFont] = helpingFonts;
  if (gameFont && !loader.getRes(gameFont)) offerFont(gameFont, true);
  // Only players write what the game's own font lacks. Sooner any text would bring this one, the largest of all files.
  offerFont(helpingFonts[1]);
}
