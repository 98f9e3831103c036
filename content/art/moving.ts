import type { ArtFile } from "#layout";
import { all, at, fill, oval, picture } from "./draw/pen";
import { beanMark, starShape } from "./draw/things";
import { colors, glow, mix, plain } from "./palette";

const leaf = fill("M0-26C20-14 20 12 0 26C-20 12-20-14 0-26Z", glow);

/** Moving grounds behind windows: the colours from top to bottom, and what drifts over them. */
export const grounds = {
  ShopBg: { top: colors.honey, bottom: colors.tomato, sign: fill(oval(0, 0, 20), glow) },
  CommanderBg: { top: colors.sky, bottom: colors.teal, sign: fill(starShape(28), glow) },
  CommLotteryBg: { top: colors.berry, bottom: colors.grape, sign: beanMark(glow, 0.8) },
  ChapterBg: { top: colors.leaf, bottom: colors.teal, sign: leaf },
} as const;

const list = Object.entries(grounds);
const tile = 200;

export default [
  {
    package: "resources/UI/Image/Backdrop",
    images: {
      ...Object.fromEntries(
        list.map(([name, { top, bottom }]) => [
          `${name}_ground`,
          picture(
            64,
            256,
            `<linearGradient id="g" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${mix(plain(top), glow, 0.35)}"/><stop offset="1" stop-color="${plain(bottom)}"/></linearGradient>`,
            fill("M0 0H64V256H0Z", "url(#g)"),
          ),
        ]),
      ),
      ...Object.fromEntries(
        list.map(([name, { sign }]) => [
          `${name}_tile`,
          picture(
            tile,
            tile,
            `<g opacity="0.16">${all(at(50, 50, sign, 1, 18), at(150, 150, sign, 1, -18))}</g>`,
          ),
        ]),
      ),
    },
  },
] satisfies ArtFile;
