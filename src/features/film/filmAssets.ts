import { AppInfo, LoadType, LocalCache, ResMgr } from "../../base";
import { loader } from "../../engine";
import { atlasAddress, packageAddress } from "../../shared/packages";
import { format } from "../../shared/text";

const music = [1, 2, 3, 4, 5, 6, 7].map((part) => format("resources/Music/bgm_kaichang{0}.mp3", part));

export const filmPrefab = "resources/animation/AnimFolder/OpenAnim1/OpenAnim.lh";

/** In their order. */
export const filmStages = [1, 2, 3, 4, 5, 6].map((part) =>
  format("resources/animation/AnimFolder/OpenAnim1/AnimOpenState{0}.lh", part),
);

/** With these the film begins, in a window of its own. */
export const filmOpening: readonly string[] = [
  packageAddress("OpenAnimView"),
  atlasAddress("OpenAnimView", 0),
  filmPrefab,
  filmStages[0]!,
  music[0]!,
];

/** What comes while it plays, stage by stage: each brings what shines over it. */
const further = [...filmStages.slice(1).map((stage, index) => [stage, music[index + 1]!]), [music[6]!]];

/** Everything that the opening film needs. */
export const openAnimAsset: readonly string[] = [...filmOpening, ...further.flat()];

/** This device has not shown the film yet; whether the player has seen it elsewhere is known after the login. */
export const isFilmNewHere = (): boolean =>
  AppInfo.GetShowOpenAnim() === true && !(Number(LocalCache.GetItemNoPlayId("isPlayAnim")) > 0);

/** The film's beginning is still to come: what can wait leaves it the line. */
export const isFilmAwaited = (): boolean =>
  isFilmNewHere() && !filmOpening.every((url) => loader.getRes(url) !== null);

const load = (urls: readonly string[], told: ((share: number) => void) | null = null): Promise<void> =>
  new Promise((done) => ResMgr.LoadAsset(urls, LoadType.EngineLoad, () => done(), told, false, done));

let opening: Promise<void> | null = null;
/** Hears how far it is, even if somebody else has asked for it first. */
let tellOpening: ((share: number) => void) | null = null;

/**
 * What the film begins with, asked for once. Resolves at once where no film can come, and after a failure too: the film's
 * window tries again.
 */
export function LoadFilmOpening(told: ((share: number) => void) | null = null): Promise<void> {
  if (!isFilmNewHere()) return Promise.resolve();
  tellOpening = told ?? tellOpening;
  opening ??= load(filmOpening, (share) => tellOpening?.(share));
  return opening;
}

/** Tells how far the film's beginning is, and resolves when all of it is there. What a player has left is not loaded any more. */
export async function LoadFilm(told: (share: number) => void): Promise<void> {
  await LoadFilmOpening(told);
  for (const stage of further) if (isFilmNewHere()) await load(stage);
  // What was on its way when the player left.
  if (!isFilmNewHere()) ResMgr.ClearUrlAssets(openAnimAsset);
}
