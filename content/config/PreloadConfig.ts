import { IconName } from "../../src/shared/icons";
import { packageAddress, subPackages } from "../../src/shared/packages";
import { starters } from "../../src/shared/starters";
import type { PreloadConfig } from "../../src/shared/tables/files";
import { format } from "../../src/shared/text";
import heroes from "../tables/heroes";
import itemEffects from "../tables/itemEffects";

/** The packages whose images and pieces all windows show, and those of windows that may open at any time. */
const shared = ["Comm", "Icon", "CheckBox", "CommGetAwards"];

/** The home screen stands as soon as the login is gone. */
const home = ["Main", "MainLevel", "MenuIcon", "Money", "PowerChange"];

const picture = ({ id, defaultImg }: { id: number; defaultImg: number }) =>
  format(IconName.HeroHead, id, defaultImg);

/** Those with whom every player begins wait on the home screen. */
const waiting = starters.map((id) => picture(heroes.heroConfig[id]));

/** The lights of awards, and the heroes among them. */
const awards = [
  ...Object.values(itemEffects.effectConfig).map(({ route }) => route),
  ...Object.values(heroes.heroConfig).map(picture),
];

/** What the first battle would wait for. */
const battle = [
  "resources/prefab/ui/LoadingMask.skel",
  "resources/UI/3DBg/ChapterBg.lh",
  "resources/config/modnar.json",
  "resources/Scenes/Game.ls",
  "resources/prefab/map/map_101.lh",
];

const preload: PreloadConfig = {
  // The sign that the game is waiting. What stands here delays the login screen.
  preloadAssetsFui: [packageAddress("WaitTip")],
  preloadAssetsEngine: [],
  gameAssetsFui: [...shared, ...home].map(packageAddress),
  gameAssetsEngine: ["resources/fonts/WebFont/GAME.ttf", ...waiting],
  playerAssetsEngine: [...battle, ...awards],
  SubPackage: [...subPackages],
};

export default preload;
