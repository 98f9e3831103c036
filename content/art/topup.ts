import type { Art, ArtFile } from "#layout";
import { all, at, box, fill, numbered, oval, picture, stroke, within } from "./draw/pen";
import { hero } from "./draw/roster";
import { hill, rays } from "./draw/scenery";
import { gem, gift, invitation, key } from "./draw/things";
import { type Color, colors, glow, ink, tones } from "./palette";

const size = { width: 630, height: 250 };

/** What a gear of the first recharge is about, under its own sky; words stand on the left. */
function poster(color: Color, who: string, things: string): Art {
  const { width, height } = size;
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
        rays(470, 130, 460, 16, 0.24),
        hill(width, height, colors.leaf, 226, 212, 204, 206, 214),
        fill(oval(470, 222, 90, 11), ink, 0.2),
        who,
        things,
        fill(oval(352, 46, 4) + oval(606, 116, 4) + oval(392, 110, 3), glow, 0.9),
      ),
    ),
    stroke(shape, ink, 6),
  );
}

/** A hero with the diamonds that come along. */
const welcome = (color: Color, id: number) =>
  poster(color, at(376, 32, hero(id), 0.96), at(316, 156, gem("sky"), 0.66, -8));

/** Goods that come on the later days. */
const goods = (color: Color, thing: string) =>
  poster(color, at(396, 56, thing, 1.6), at(532, 134, gem("sky"), 0.84, 8));

export default [
  {
    package: "FirstRecharge",
    images: numbered(
      "shouchong_banner_",
      [welcome("sky", 16), welcome("grape", 11), welcome("tomato", 18)],
      (art) => art,
      1,
    ),
  },
  {
    package: "NewTopupOperative",
    images: numbered(
      "topup_event_",
      [goods("berry", invitation), goods("teal", key("honey")), goods("grape", gift("tomato", "honey"))],
      (art) => art,
      1,
    ),
  },
] satisfies ArtFile;
