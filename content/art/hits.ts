import type { Art, ArtFile } from "#layout";
import { all, at, box, fill, glint, picture, sliced, solid, stroke } from "./draw/pen";
import { type Color, glow, ink, mix, tones } from "./palette";

/** Round strokes in 30 x 44, like the letters of the game's name. */
export const strokes = [
  "M15 6C7 6 5 14 5 22S7 38 15 38S25 30 25 22S23 6 15 6Z",
  "M8 12L17 6V38",
  "M6 14C6 3 24 3 24 14C24 22 9 29 6 38H25",
  "M6 7H23L14 19C22 19 25 24 25 29C25 40 9 41 5 33",
  "M20 38V6L4 28H27",
  "M23 6H9L7 20C14 16 25 18 25 28C25 40 9 41 5 33",
  "M21 6C10 9 5 19 5 28C5 41 25 41 25 28C25 17 9 17 5 27",
  "M5 6H25L12 38",
  "M15 21C5 19 5 6 15 6S25 19 15 21C3 24 3 38 15 38S27 24 15 21Z",
  "M25 16C21 27 5 26 5 16C5 3 25 3 25 16C25 26 20 36 9 38",
];

/** Thousands and millions, like the digits. */
const units = { K: "M7 6V38M25 7L8 24L26 38", M: "M4 38V6L15 25L26 6V38" };

/** A sign of that height, all equally wide, standing on the lower edge. */
function digit(d: string, height: number, paint: string, definition = ""): Art {
  const drawn = stroke(d, ink, 17) + at(0, 1.5, stroke(d, ink, 17)) + stroke(d, paint, 8.5);
  const scale = height / 56;
  return picture(Math.round(42 * scale), height, definition, at(6 * scale, 6 * scale, drawn, scale));
}

/** Takes the colour of who struck. */
const plainDigit = (d: string) => digit(d, 34, "#ffffff");

const paint =
  '<linearGradient id="hot" gradientUnits="userSpaceOnUse" x1="0" y1="4" x2="0" y2="42"><stop offset="0" stop-color="#fff59a"/><stop offset="0.55" stop-color="#ffbe2b"/><stop offset="1" stop-color="#ff6a26"/></linearGradient>';

const hotDigit = (d: string) => digit(d, 50, "url(#hot)", paint);

/** Goes before a hit that counts double. */
const burst = picture(
  50,
  50,
  solid("M25 1L31 13L44 7L40 20L50 27L38 32L40 46L28 39L18 49L16 36L2 36L10 25L1 14L16 14Z", "tomato", {
    weight: 4,
    shade: 5,
    rim: 4,
  }),
  stroke("M25 15V27M25 35V35.4", glow, 7),
);

/** Large digits have letters for names: "A" is the 1, "J" the 0. */
const letters = [..."JABCDEFGHI"];

/** What fills a boss's bar, layer by layer; 0 is the last one. */
const layers: Color[] = ["tomato", "honey", "leaf", "sky", "grape"];

const filling = (color: Color): Art => {
  const tone = tones(color);
  return sliced(
    picture(
      24,
      20,
      fill(box(0, 0, 24, 20, 7), tone.dark),
      fill(box(0, 0, 24, 16, 7), tone.base),
      fill(box(3, 3, 18, 4, 2), tone.shine, 0.8),
    ),
    8,
    8,
    8,
    8,
  );
};

const trough = sliced(
  picture(
    60,
    40,
    fill(box(0, 0, 60, 40, 16), ink),
    fill(box(4, 4, 52, 32, 13), mix(ink, "#ffffff", 0.18)),
    fill(box(7, 7, 46, 25, 10), mix(ink, "#000000", 0.25)),
  ),
  17,
  18,
  17,
  18,
);

const crest = picture(
  54,
  50,
  at(
    27,
    26,
    all(
      solid("M-23 16L-26-14L-12-3L0-22L12-3L26-14L23 16Q0 22-23 16Z", "gold", {
        weight: 5,
        shade: 6,
        rim: 4,
      }),
      glint(-12, 4, 4, 2.5),
    ),
  ),
);

/** Bars of the damage list, by job from 1. */
const jobs: Color[] = ["tomato", "sky", "leaf", "grape", "wood", "honey"];

export default [
  {
    package: "Battle",
    images: {
      ...Object.fromEntries(strokes.map((d, value) => [`flow_${value}`, plainDigit(d)])),
      ...Object.fromEntries(letters.map((letter, value) => [`flow_${letter}`, hotDigit(strokes[value])])),
      flow_K: plainDigit(units.K),
      flow_M: plainDigit(units.M),
      flow_k: hotDigit(units.K),
      flow_m: hotDigit(units.M),
      "flow_@": burst,
      ...Object.fromEntries(layers.map((color, index) => [`boss_hp_${index}`, filling(color)])),
      ...Object.fromEntries(jobs.map((color, index) => [`stats_job_${index + 1}`, filling(color)])),
      boss_hp: trough,
      boss_hp_tail: sliced(picture(24, 20, fill(box(0, 0, 24, 20, 7), glow)), 8, 8, 8, 8),
      boss_crest: crest,
    },
  },
] satisfies ArtFile;
