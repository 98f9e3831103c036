import type { Art, ArtFile } from "#layout";
import { all, at, box, fill, numbered, oval, picture, stroke, within } from "./draw/pen";
import { hill, rays } from "./draw/scenery";
import { gift, invitation, key } from "./draw/things";
import { type Color, colors, glow, ink, tones } from "./palette";

export const posterSize = { width: 630, height: 250 };
/** Where the feet stand of what a gear is about. */
export const posterStand = { x: 484, y: 226 };

/** The sky over a gear of the first recharge. Words stand on its left, and on its right what the gear is about. */
function poster(color: Color): Art {
  const { width, height } = posterSize;
  const { x, y } = posterStand;
  const tone = tones(color);
  const shape = box(4, 4, width - 8, height - 8, 28);
  return picture(
    width,
    height,
    `<linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${tone.dark}"/><stop offset="1" stop-color="${tone.light}"/></linearGradient>`,
    within(
      shape,
      all(
        fill(shape, "url(#sky)"),
        rays(x, 130, 460, 16, 0.24),
        hill(width, height, colors.leaf, 226, 212, 204, 206, 214),
        fill(oval(x, y, 88, 11), ink, 0.2),
        fill(oval(352, 46, 4) + oval(606, 116, 4) + oval(372, 110, 3), glow, 0.9),
      ),
    ),
    stroke(shape, ink, 6),
  );
}

/** Goods that come on the later days, as large as a hero and standing where he would; `foot` is their lower edge. */
const goods = ([thing, foot]: readonly [string, foot: number]) =>
  picture(230, 230, at(33, 214 - 1.64 * foot, thing, 1.64));

export default [
  {
    package: "FirstRecharge",
    images: numbered("shouchong_banner_", ["sky", "grape", "tomato"], poster, 1),
  },
  {
    package: "NewTopupOperative",
    images: {
      ...numbered("topup_event_", ["berry", "teal", "grape"], poster, 1),
      ...numbered(
        "topup_goods_",
        [
          [invitation, 86],
          [key("honey"), 91],
          [gift("tomato", "honey"), 92],
        ] as const,
        goods,
        1,
      ),
    },
  },
] satisfies ArtFile;
