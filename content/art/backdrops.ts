import type { ArtFile } from "#layout";
import { stillOf } from "../../tools/skeleton";
import { gate } from "../skeletons/login";
import { landmarks, lands } from "./draw/landmarks";
import { logo } from "./draw/logo";
import { at, picture } from "./draw/pen";
import * as scenery from "./draw/scenery";

const width = 750;
/** Backdrops fill the tallest phones; lower screens show their middle. */
const height = 1624;

/** What the chapters' islands carry, by the number of their pictures. */
const islands = landmarks.map((landmark, index) => {
  const { grass, earth, about } = lands[Math.floor(index / (landmarks.length / lands.length))];
  return scenery.island(
    { grass, earth },
    ...about,
    scenery.flower(212, 214, index % 2 ? "sky" : "berry"),
    scenery.flower(444, 212, index % 2 ? "berry" : "honey"),
    at(322, 224, landmark, 0.94),
  );
});

export default [
  {
    package: "resources/UI/Image/BigTexture",
    images: {
      // The page shows it before the game can draw, and the moving scene takes over where it stands.
      login_bg: { ...stillOf(gate, width, height), quality: 58 },
      logo: picture(560, 540, at(30, 40, logo)),
      ...Object.fromEntries(
        islands.map((island, index) => [`home_img_chaptImg_${index + 1}`, picture(640, 460, island)]),
      ),
    },
  },
] satisfies ArtFile;
