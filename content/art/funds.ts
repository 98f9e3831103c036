/*
 * Puts together the banners and icons of the funds: a sprout hung with coins for growth, and hero
 * 14 for the hero fund.
 */
import type { ArtFile } from "#layout";
import { banner } from "./draw/banner";
import { all, at, thing } from "./draw/pen";
import { hero } from "./draw/roster";
import { coin, flag, sprout } from "./draw/things";

/** A coin's bush: what is planted now bears later. */
const coinBush = all(
  at(4, 6, sprout, 0.92),
  at(-6, 56, coin, 0.4),
  at(62, 52, coin, 0.46),
  at(30, 66, coin, 0.4),
);

/**
 * Hero 14 appears twice, on the banner and in the menu icon, so a change of guest has to be made
 * in both places.
 */
export default [
  {
    package: "resources/UI/Image/BigTexture",
    images: {
      banner_growth: banner({ color: "leaf", thing: coinBush, guests: [2, 13] }),
      // The guest of each hero fund.
      ztyx_img_banner_1: banner({ color: "sky", thing: at(0, 0, hero(14), 0.5) }),
    },
  },
  { package: "NewBeeHero", images: { ztyx_icon_cond_1: thing(flag("tomato"), 92) } },
  { package: "MenuIcon", images: { ztyx_icon_actIcon_1: thing(at(4, 4, hero(14), 0.46), 92) } },
] satisfies ArtFile;
