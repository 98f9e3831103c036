import { IconName } from "../../src/shared/icons";
import { packageAddress, subPackages } from "../../src/shared/packages";
import type { PreloadConfig } from "../../src/shared/tables/files";
import { format } from "../../src/shared/text";
import heroes from "../tables/heroes";
import itemEffects from "../tables/itemEffects";

/** The packages whose images and pieces all windows show, and those of windows that may open at any time. */
const shared = ["Comm", "Icon", "CheckBox", "CommGetAwards", "Main"];

/** The lights of awards, and the heroes among them. */
const awards = [
  ...Object.values(itemEffects.effectConfig).map(({ route }) => route),
  ...Object.values(heroes.heroConfig).map(({ id, defaultImg }) => format(IconName.HeroHead, id, defaultImg)),
];

const preload: PreloadConfig = {
  // The sign that the game is waiting. What stands here delays the login screen.
  preloadAssetsFui: [packageAddress("WaitTip")],
  preloadAssetsEngine: [],
  gameAssetsFui: shared.map(packageAddress),
  gameAssetsEngine: ["resources/fonts/WebFont/HYlinLiangHei.ttf", "resources/config/modnar.json"],
  playerAssetsEngine: [...awards, "resources/prefab/ui/LoadingMask.skel"],
  SubPackage: [...subPackages],
};

export default preload;
