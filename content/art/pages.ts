import type { Art, ArtFile } from "#layout";
import { all, at, box, fill, numbered, picture, sliced, solid, stroke, thing } from "./draw/pen";
import { plate, upperRim } from "./draw/plate";
import { rays } from "./draw/scenery";
import { beanMark, clock, medal } from "./draw/things";
import { type Color, colors, downward, glow, ink, tones } from "./palette";

/** Beans on the plain colour of a page, as on a wrapping paper. */
const pattern = (size = 180): Art => ({
  ...picture(
    size,
    size,
    at(24, 26, beanMark(glow, 0.62), 1, -18),
    at(112, 112, beanMark(glow, 0.62), 1, 22),
    fill(box(128, 34, 16, 16, 8), glow),
    fill(box(30, 128, 12, 12, 6), glow),
  ),
  tile: true,
});

/** Light that falls from the upper edge. */
const daylight = picture(
  16,
  320,
  downward("day", [glow, 0, 0.75], [glow, 1, 0]),
  fill("M0 0H16V320H0Z", "url(#day)"),
);

/** The line along which rewards are reached, from the top down. */
const track = (width: number, paint: (shape: string) => string): Art =>
  sliced(picture(width, 60, paint(box(0, 0, width, 60, 0))), 10, 0, 10, 0);

const trackGroove = track(26, (shape) =>
  all(fill(shape, ink), fill(box(4, 0, 18, 60, 0), "#5a3a50"), fill(box(4, 0, 4, 60, 0), ink, 0.5)),
);

const trackFilled = track(26, (shape) =>
  all(
    fill(shape, ink),
    fill(box(4, 0, 18, 60, 0), colors.honey),
    fill(box(7, 0, 4, 60, 0), tones("honey").shine),
  ),
);

/** The number of a step on the line. */
const step = (color: Color) => picture(78, 62, plate(78, 62, { color, radius: 24, lip: 6, shiny: false }));

/** The head of a column: a flag that hangs from the upper edge. */
const flag = (color: Color): Art => {
  const tone = tones(color);
  const shape = "M4 0H196V50L100 66L4 50Z";
  return sliced(
    picture(
      200,
      72,
      fill("M0 0H200V53L100 71L0 53Z", ink),
      fill(shape, tone.base),
      upperRim(shape, tone.light, 5),
      stroke("M14 44L100 58L186 44", tone.shine, 2.5, 0.7),
    ),
    10,
    98,
    40,
    98,
  );
};

/** Light behind what is offered. */
const glory = picture(
  300,
  300,
  `<radialGradient id="halo"><stop offset="0" stop-color="${glow}" stop-opacity="0.95"/><stop offset="1" stop-color="${glow}" stop-opacity="0"/></radialGradient>`,
  `<circle cx="150" cy="150" r="150" fill="url(#halo)"/>`,
  rays(150, 150, 150, 12, 0.5),
);

/** A frame of light around what can be taken now. */
const ready = picture(
  148,
  148,
  ...[
    [0, 0.25],
    [4, 0.5],
    [8, 0.85],
  ].map(([inset, opacity]) =>
    stroke(
      box(6 + inset!, 6 + inset!, 136 - 2 * inset!, 136 - 2 * inset!, 34 - inset!),
      colors.honey,
      6,
      opacity,
    ),
  ),
  stroke(box(13, 13, 122, 122, 25), glow, 5),
);

/** Hangs over a corner of goods that cost less than usual. */
const tag = picture(84, 46, solid("M4 4H72L80 21L72 38H4L10 21Z", "tomato", { shade: 6, rim: 3 }));

/** Medals of the first three places. */
const podium: Color[] = ["gold", "steel", "wood"];

export default [
  {
    package: "Page",
    images: {
      page_pattern: pattern(),
      page_light: daylight,
      track: trackGroove,
      track_filled: trackFilled,
      step_on: step("honey"),
      step_off: step("stone"),
      flag_leaf: flag("leaf"),
      flag_honey: flag("honey"),
      flag_grape: flag("grape"),
      ...numbered("rank_", podium, (color) => thing(medal(color, beanMark(glow, 0.9))), 1),
      glory,
      ready,
      tag,
      sign_clock: picture(44, 44, at(0, 0, clock, 0.44)),
    },
  },
] satisfies ArtFile;
