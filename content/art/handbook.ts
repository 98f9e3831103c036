import type { ArtFile } from "#layout";
import { banner } from "./draw/banner";
import { at, fill, numbered, picture, thing } from "./draw/pen";
import { plate, sign } from "./draw/plate";
import { book, gift, medal, star, starShape } from "./draw/things";
import { tab } from "./frames";
import { type Color, colors, glow, ink, mix } from "./palette";

/** A point of the handbook: a star in a medal. */
const point = (color: Color) => thing(medal(color, fill(starShape(30), glow)), 76);

/** Stars of the first five, the next five, and the last. */
const starColors: readonly Color[] = ["honey", "berry", "grape"];

/** Where the next milestone lies. */
const way = (isUp: boolean) =>
  picture(
    84,
    84,
    plate(84, 84, { color: "sky", radius: 42, lip: 6, shiny: false }),
    at(42, 39, sign(isUp ? "M-16 8L0-10L16 8" : "M-16-8L0 10L16-8", "sky", 9)),
  );

export default [
  {
    package: "Handbook",
    images: {
      tujian_img_jifeng: point("honey"),
      tujian_img_jifeng02: point("stone"),
      tujian_img_list: thing(gift("sky", "honey"), 64),
      ...numbered("tujian_img_xingxing0", starColors, (color) => picture(40, 40, star(40, color)), 1),
      /** Dark, as the names on it are blue. */
      tujian_btn_teb: tab(false, mix(colors.dusk, ink, 0.5)),
      tujian_btn_teb_02: tab(true),
      tujian_btn_teb_03: tab(true),
      tujian_btn_teb_06: tab(true),
      tujian_btn_top: way(false),
      tujian_btn_top02: way(true),
    },
  },
  {
    package: "resources/UI/Image/BigTexture",
    images: {
      banner_handbook: banner({
        color: "leaf",
        thing: book("tomato", at(-22, -22, star(44, "honey"))),
        guests: [9],
      }),
    },
  },
] satisfies ArtFile;
