import type { ArtFile } from "#layout";
import { all, at, box, fill, glint, oval, picture, sliced, solid, stroke } from "./draw/pen";
import { plate, sign } from "./draw/plate";
import * as things from "./draw/things";
import { type Color, colors, downward, round as halo, ink, mix, tones } from "./palette";

/** A round wooden button with a white sign on it. */
const round = (color: Color, content: string) =>
  picture(84, 88, plate(84, 88, { color, radius: 42, lip: 8, shiny: false }), at(42, 40, content));

const bars = (color: Color) => sign("M-15 14V2M0 14V-14M15 14V-5", color, 10);

/** How many times as fast: "×1" to "×3". */
const pace = (digit: string) => sign(`M-21-3L-7 11M-7-3L-21 11${digit}`, "honey", 7);

/** The badge that counts the moves: a hand that slides a bean. */
const moves = (): string => {
  const tone = tones("honey");
  return all(
    fill(oval(84, 88, 80), ink, 0.3),
    solid(oval(84, 82, 78), "wood", { weight: 6, shade: 12, rim: 6 }),
    solid(oval(84, 80, 62), { ...tone, base: colors.paper }, { weight: 4, shade: 0, rim: 0 }),
    glint(38, 36, 13, 6, -45),
    fill("M34 62a54 54 0 0 1 100 0z", mix(colors.honey, colors.paper, 0.55)),
  );
};

const bricks = all(
  solid(box(8, 30, 84, 62, 8), "tomato", {
    weight: 5,
    pattern: all(
      stroke(
        "M0 50H100M0 71H100M36 30V50M68 30V50M22 50V71M54 50V71M82 50V71M36 71V92M68 71V92",
        tones("tomato").deep,
        4,
        0.8,
      ),
    ),
  }),
  solid("M4 14H24V24H38V14H62V24H76V14H96V36H4Z", "wood", { weight: 5, shade: 5 }),
);

/** A red ribbon with a frowning bug: a boss is coming. */
const alert = (): string => {
  const tone = tones("tomato");
  return all(
    fill(box(0, 0, 240, 84, 26), ink),
    fill(box(4, 4, 232, 76, 22), tone.deep),
    fill(box(4, 4, 232, 70, 22), tone.base),
    stroke("M28 12H212", tone.shine, 4, 0.7),
  );
};

const horned = all(
  stroke("M28 26C14 22 10 10 14 4M72 26C86 22 90 10 86 4", ink, 13),
  stroke("M28 26C14 22 10 10 14 4M72 26C86 22 90 10 86 4", colors.honey, 5),
  solid(oval(50, 56, 38, 36), "dusk", { weight: 5, shade: 10, rim: 5 }),
  fill(oval(35, 56, 10, 11), "#fff") + fill(oval(65, 56, 10, 11), "#fff"),
  fill(oval(38, 59, 5, 6), ink) + fill(oval(62, 59, 5, 6), ink),
  stroke("M20 40L44 49M80 40L56 49", ink, 7),
  stroke("M38 78Q50 70 62 78", ink, 5),
);

export default [
  {
    package: "Battle",
    images: {
      hud_moves: picture(168, 172, moves()),
      hud_sign: sliced(
        picture(160, 76, plate(160, 76, { color: "wood", radius: 26, lip: 8, shiny: false })),
        30,
        34,
        36,
        34,
      ),
      hud_wall: picture(64, 64, at(0, 0, bricks, 0.64)),
      hud_shield: picture(48, 48, at(0, 0, things.shield("sky"), 0.48)),
      hud_spark: picture(
        40,
        40,
        halo("spark", ["#ffffff", 0], ["#ffe9a0", 0.4, 0.8], ["#ffc93a", 1, 0]),
        fill(oval(20, 20, 20), "url(#spark)"),
      ),
      hud_alert: sliced(picture(240, 84, alert()), 0, 60, 0, 60),
      hud_boss: picture(92, 92, at(0, 3, horned, 0.92)),
      /** A boss is presented on it. */
      hud_band: picture(
        750,
        190,
        fill("M0 8L750 0V182L0 190Z", ink, 0.94),
        fill("M0 20L750 12V19L0 27ZM0 170L750 162V169L0 177Z", colors.tomato),
        fill("M0 27L330 23.500L290 166.500L0 170Z", colors.tomato, 0.35),
      ),
      /** The columns on which a boss will stand. */
      hud_zone: picture(
        60,
        120,
        downward("zone", ["#f5523d", 0, 0.62], ["#f5523d", 0.7, 0.28], ["#f5523d", 1, 0.05]),
        fill(box(2, 0, 56, 120, 6), "url(#zone)"),
      ),
      btn_pause: round("sky", sign("M-9-13V13M9-13V13", "sky", 10)),
      btn_stats: round("grape", bars("grape")),
      btn_stats_on: round("honey", bars("honey")),
      btn_speed_0: round("honey", pace("M5-8L13-15V14")),
      btn_speed_1: round("honey", pace("M4-7C4-18 20-18 20-7C20 0 9 6 4 14H21")),
      btn_speed_2: round("honey", pace("M4-15H19L11-4C23-4 23 14 11 14Q6 14 3 10")),
      btn_help_0: round("stone", at(-30, -32, things.gift("stone", "stone"), 0.6)),
      btn_help_1: round("leaf", at(-30, -32, things.gift("tomato", "honey"), 0.6)),
    },
  },
] satisfies ArtFile;
