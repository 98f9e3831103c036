import type { Art, ArtFile } from "#layout";
import { all, at, fill, numbered, oval, picture, sliced, stroke } from "./draw/pen";
import { plate, sheet } from "./draw/plate";
import { hero } from "./draw/roster";
import * as scenery from "./draw/scenery";
import { gift } from "./draw/things";
import { type Color, glow, ink, mix, tones } from "./palette";

/** The two editions: lanterns by night, and the harvest. */
const editions: { air: Color; light: Color; guests: [number, number]; thing: string }[] = [
  { air: "grape", light: "tomato", guests: [6, 17], thing: gift("berry", "honey") },
  { air: "tomato", light: "honey", guests: [14, 13], thing: scenery.pumpkin(50, 94, 0.6) },
];

const width = 750;
const height = 620;

const lantern = (x: number, y: number, color: Color, scale = 1) =>
  at(x, y, all(`<circle cy="46" r="62" fill="${glow}" fill-opacity="0.16"/>`, scenery.lantern(color)), scale);

/** A square at dusk, with lanterns on a line. */
const square = ({ air, light, guests, thing }: (typeof editions)[number]): Art => {
  const tone = tones(air);
  return picture(
    width,
    height,
    `<linearGradient id="dusk" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${mix(tone.deep, ink, 0.35)}"/><stop offset="0.5" stop-color="${tone.base}"/><stop offset="0.8" stop-color="${tone.shine}"/></linearGradient>`,
    fill(`M0 0H${width}V${height}H0Z`, "url(#dusk)"),
    scenery.stars(width, 260),
    scenery.rays(560, 230, 560, 16, 0.18),
    scenery.hill(width, height, mix(tone.base, "#3f9a62", 0.5), 270, 240, 266, 236, 260),
    scenery.hill(width, height, "#5fae57", 312, 290, 300, 288, 306),
    stroke("M-10 16Q190 96 380 30T770 10", ink, 6),
    lantern(84, 66, light, 0.8),
    lantern(236, 82, "honey", 0.66),
    lantern(500, 46, light, 0.76),
    lantern(676, 44, "honey", 0.86),
    fill(oval(590, 300, 120, 14), ink, 0.25),
    at(520, 164, thing, 1.2),
    at(612, 170, hero(guests[0]), 0.52),
    at(420, 178, hero(guests[1]), 0.48),
  );
};

const dayTab = (color: Color) => picture(92, 78, plate(92, 78, { color, radius: 26 }));
const pageTab = (color: Color) =>
  sliced(picture(120, 78, plate(120, 78, { color, radius: 24 })), 34, 44, 34, 44);
const strip = (color: Color) =>
  sliced(
    picture(
      60,
      60,
      sheet(60, 60, {
        color: mix(tones(color).deep, ink, 0.3),
        radius: 22,
        rim: tones(color).dark,
        outline: ink,
      }),
    ),
    24,
    24,
    24,
    24,
  );
const colors = editions.map(({ air }) => air);

export default [
  {
    package: "SevenDayCarnival",
    images: {
      qtjnh_btn_xuanzhong: dayTab("honey"),
      ...numbered("qtjnh_btn_weixuanzhong_0", colors, dayTab, 1),
      ...numbered("qtjnh_img_teb_h_0", ["honey", "honey"] as Color[], pageTab, 1),
      ...numbered("qtjnh_img_teb_di_0", colors, strip, 1),
      ...numbered("qtjnh_img_tittle_0", colors, strip, 1),
      ...numbered(
        "qtjnh_img_jingdu_03_0",
        colors,
        (color) => picture(20, 14, fill("M0 0H20V14H0Z", ink), fill("M0 4H20V10H0Z", tones(color).light)),
        1,
      ),
    },
  },
  { package: "resources/UI/Image/BigTexture", images: numbered("qtjnh_img_bg_0", editions, square, 1) },
] satisfies ArtFile;
