import type { ArtFile } from "#layout";
import { all, at, fill, oval, picture, solid, stroke } from "./draw/pen";
import { coin, star } from "./draw/things";
import { type Color, colors, glow, plain, tones } from "./palette";

/** Soft light, bright in its middle. */
const light = (name: string, color: string) =>
  all(
    `<radialGradient id="${name}"><stop offset="0" stop-color="${glow}" stop-opacity="0.85"/><stop offset="0.25" stop-color="${glow}" stop-opacity="0.5"/><stop offset="0.55" stop-color="${color}" stop-opacity="0.22"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>`,
    fill(oval(0, 0, 46), `url(#${name})`),
  );

const puff = (color: Color, weight = 3.5) =>
  solid(
    "M-30 8C-44-6-30-28-14-24C-8-42 20-40 24-22C42-24 46 4 30 12C28 32 2 36-6 26C-20 34-34 24-30 8Z",
    color,
    { weight, shade: 9, rim: 5 },
  );

const leaf = (color: Color) =>
  all(
    solid("M0-36C26-20 26 16 0 36C-26 16-26-20 0-36Z", color, { weight: 5, shade: 9, rim: 5 }),
    stroke("M0-20V24", tones(color).deep, 4, 0.6),
  );

const crumb = (color: Color) =>
  solid("M-26-8L-6-26L22-18L28 8L8 26L-20 18Z", color, { weight: 6, shade: 9, rim: 5 });

const ring = (color: Color) =>
  all(stroke(oval(0, 0, 38), plain(color), 12, 0.5), stroke(oval(0, 0, 38), glow, 5));

/** Points to the right, its tail runs out to the left. */
const streak = (color: string) =>
  all(
    `<linearGradient id="streak"><stop offset="0" stop-color="${color}" stop-opacity="0"/><stop offset="0.8" stop-color="${color}"/><stop offset="1" stop-color="${glow}"/></linearGradient>`,
    fill("M-46 0C-10-6 20-13 34-12A12 12 0 0 1 34 12C20 13-10 6-46 0Z", "url(#streak)"),
  );

const glitter = all(fill("M0-46L9-9L46 0L9 9L0 46L-9 9L-46 0L-9-9Z", glow), fill(oval(0, 0, 13), "#ffffff"));

/** One cell each, about its middle. */
const cells = {
  star: at(-42, -42, star(84, "honey", 5)),
  glitter,
  flare: light("warm", colors.honey),
  ring: ring("honey"),
  dust: puff("husk"),
  smoke: puff("stone"),
  leaf: leaf("leaf"),
  petal: leaf("berry"),
  earth: crumb("wood"),
  stone: crumb("stone"),
  drop: solid("M0-38C14-14 24-4 20 12C15 32-15 32-20 12C-24-4-14-14 0-38Z", "sky", {
    weight: 5,
    shade: 9,
    rim: 5,
  }),
  streak: streak(colors.honey),
  coin: at(-38, -38, coin, 0.76),
  flame: solid("M4-40C24-18 28 2 20 18C12 36-14 36-22 18C-30-2-10-8-12-26C-2-22 4-30 4-40Z", "tomato", {
    weight: 5,
    shade: 9,
    rim: 5,
    pattern: fill("M2-8C14 4 12 24 0 26C-12 24-12 8 2-8Z", colors.honey),
  }),
  cold: light("cold", colors.sky),
  green: light("green", colors.leaf),
};
export type Spark = keyof typeof cells;

/** Names of the cells, from left to right, then down. */
export const sparks = Object.keys(cells) as Spark[];
export const sparkColumns = 4;
const cell = 96;

export default [
  {
    package: "resources/UI/Image/Effect",
    images: {
      /** Everything that flies about in a battle, on one page so that all of it is drawn together. */
      sparks: picture(
        sparkColumns * cell,
        (sparks.length / sparkColumns) * cell,
        ...sparks.map((name, index) =>
          at(
            ((index % sparkColumns) + 0.5) * cell,
            (Math.floor(index / sparkColumns) + 0.5) * cell,
            cells[name],
            cell / 100,
          ),
        ),
      ),
    },
  },
] satisfies ArtFile;
