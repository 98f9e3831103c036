import { AppInfo, LoadType, LocalCache, ResMgr } from "../../base";
import { format } from "../../shared/text";

const music = [1, 2, 3, 4, 5, 6, 7].map((part) => format("resources/Music/bgm_kaichang{0}.mp3", part));

export const filmPrefab = "resources/animation/AnimFolder/OpenAnim1/OpenAnim.lh";

/** Everything that the opening film needs: the film with its stages, the closing bubble, the white flash, the sounds. */
export const openAnimAsset: readonly string[] = [
  filmPrefab,
  "resources/animation/085-heji3-dabao/085-heji3_QiPao.lh",
  "resources/animation/083-heji1-dabao/083-heji_White.lh",
  ...music,
];

/** This device has not shown the film yet; whether the player has seen it elsewhere is known after the login. */
export const isFilmNewHere = (): boolean =>
  AppInfo.GetShowOpenAnim() === true && !(Number(LocalCache.GetItemNoPlayId("isPlayAnim")) > 0);

/** Resolves at once where no film can come, and after a failure too: its window tries again. */
export const LoadFilm = (told: (share: number) => void): Promise<void> =>
  new Promise((done) => {
    if (!isFilmNewHere()) done();
    else ResMgr.LoadAsset(openAnimAsset, LoadType.EngineLoad, () => done(), told, false, done);
  });
