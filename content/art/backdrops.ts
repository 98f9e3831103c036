import type { ArtFile } from "#layout";
import { stillOf } from "../../tools/skeleton";
import { gate } from "../skeletons/login";
import { logo } from "./draw/logo";
import { at, picture } from "./draw/pen";
import * as scenery from "./draw/scenery";
import { crystal } from "./draw/things";

const width = 750;
/** Backdrops fill the tallest phones; lower screens show their middle. */
const height = 1624;

/** What the chapters' islands carry, by the number of their pictures. */
const islands = [
  // The vegetable patch
  scenery.island(
    { grass: "#84cf52", earth: "#b9774a" },
    scenery.tree(150, 196, 0.95),
    scenery.house(440, 190, 1),
    scenery.carrot(286, 206, 0.6, -6),
    scenery.carrot(346, 226, 0.66, 5),
    scenery.flower(226, 214, "berry"),
    scenery.flower(540, 206, "honey"),
  ),
  // The mushroom wood
  scenery.island(
    { grass: "#5fb46a", earth: "#8a6250" },
    scenery.tree(120, 190, 0.8, "#3b9c5c"),
    scenery.tree(520, 190, 1, "#3b9c5c"),
    scenery.mushroom(250, 214, 1.7),
    scenery.mushroom(366, 226, 1.2),
    scenery.mushroom(430, 214, 0.7),
    scenery.rock(176, 226, 0.4),
  ),
  // The lily pond
  scenery.island(
    { grass: "#8ad36a", earth: "#b58a55" },
    scenery.tree(128, 184, 0.75),
    scenery.bush(520, 190, 0.55),
    scenery.pond(320, 208, 1.1),
    scenery.flower(180, 206, "sky"),
    scenery.flower(486, 214, "berry"),
  ),
  // The pumpkin field
  scenery.island(
    { grass: "#c9bf4e", earth: "#a56440" },
    scenery.house(150, 184, 0.85, "grape"),
    scenery.pumpkin(320, 216, 1.3),
    scenery.pumpkin(458, 206, 0.85, "#ffae3b"),
    scenery.pumpkin(230, 226, 0.6, "#ffae3b"),
    scenery.tuft(540, 210, 1.2, "#8f9a33"),
  ),
  // The old quarry
  scenery.island(
    { grass: "#b8c39a", earth: "#857a8c" },
    scenery.rock(160, 200, 1.1, "stone"),
    scenery.rock(470, 200, 1.2),
    at(226, 92, crystal("sky"), 1.25),
    at(356, 132, crystal("grape"), 0.8),
    scenery.rock(300, 230, 0.5),
    scenery.bush(556, 212, 0.32, "#7fae6a"),
    scenery.flower(214, 222, "honey"),
  ),
  // The winter bed
  scenery.island(
    { grass: "#e8f6ff", earth: "#7f93b8" },
    scenery.tree(140, 192, 0.9, "#bfe3f2", "#d9c7b0"),
    scenery.house(430, 190, 1, "sky"),
    scenery.tree(300, 214, 0.6, "#bfe3f2", "#d9c7b0"),
    scenery.rock(532, 214, 0.4, "steel"),
  ),
];

export default [
  {
    package: "resources/UI/Image/BigTexture",
    images: {
      // The page shows it before the game can draw, and the moving scene takes over where it stands.
      login_bg: stillOf(gate, width, height),
      logo: picture(560, 540, at(30, 40, logo)),
      ...Object.fromEntries(
        islands.map((island, index) => [`home_img_chaptImg_${index + 1}`, picture(640, 460, island)]),
      ),
    },
  },
] satisfies ArtFile;
