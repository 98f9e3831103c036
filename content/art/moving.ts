import type { ArtFile } from "#layout";
import { all, at, fill, oval, picture } from "./draw/pen";
import { beanMark, starShape } from "./draw/things";
import { type Color, colors, glow, mix, plain } from "./palette";

const leaf = fill("M0-26C20-14 20 12 0 26C-20 12-20-14 0-26Z", glow);

/** Moving grounds behind windows: the colours from top to bottom, and what drifts over them. */
export const grounds = {
  ShopBg: { top: colors.honey, bottom: colors.tomato, sign: fill(oval(0, 0, 20), glow) },
  CommanderBg: { top: colors.sky, bottom: colors.teal, sign: fill(starShape(28), glow) },
  /** A night sky: whoever is drawn arrives in light. */
  CommLotteryBg: { top: "#20124d", bottom: "#8a46b8", sign: beanMark(glow, 0.5), isDark: true },
  ChapterBg: { top: colors.leaf, bottom: colors.teal, sign: leaf },
} as const;

interface Backdrop {
  top: Color;
  bottom: Color;
  sign: string;
  /** Its upper edge lies in no light. */
  isDark?: boolean;
}

const list: [name: string, Backdrop][] = Object.entries(grounds);
const tile = 200;

export default [
  {
    package: "resources/UI/Image/Backdrop",
    images: {
      ...Object.fromEntries(
        list.map(([name, { top, bottom, isDark }]) => [
          `${name}_ground`,
          picture(
            64,
            256,
            `<linearGradient id="g" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${mix(plain(top), glow, isDark ? 0 : 0.35)}"/><stop offset="1" stop-color="${plain(bottom)}"/></linearGradient>`,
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
