import type { Art, ArtFile } from "#layout";
import { all, at, box, fill, oval, picture, solid, stroke, thing, within } from "./draw/pen";
import { upperRim } from "./draw/plate";
import * as scenery from "./draw/scenery";
import { beanMark, gift, lock, temple, tower } from "./draw/things";
import { type Color, colors, downward, glow, ink, mix, tones } from "./palette";

/** Cards of the hub: a view of the mode, words on its left. */
const card = { width: 706, height: 348 };

function view(air: Color, land: Color, ...things: string[]): Art {
  const { width, height } = card;
  const tone = tones(air);
  const inside = box(6, 6, width - 12, height - 18, 30);
  return picture(
    width,
    height,
    downward("air", [tone.dark, 0], [tone.base, 0.5], [tone.shine, 1]),
    fill(box(0, 0, width, height, 36), ink),
    fill(box(6, 14, width - 12, height - 20, 30), tone.deep),
    within(
      inside,
      all(
        fill(inside, "url(#air)"),
        scenery.rays(540, 170, 560, 16, 0.24),
        scenery.cloud(330, 70, 0.5, 0.5),
        scenery.cloud(680, 60, 0.45, 0.6),
        scenery.hill(width, height, mix(tones(land).base, tone.shine, 0.45), 250, 218, 240, 208, 236),
        ...things,
        scenery.hill(width, height, tones(land).base, 296, 268, 282, 262, 276),
        fill(oval(540, 290, 120, 16), ink, 0.2),
        scenery.tuft(330, 300, 0.8, tones(land).dark),
        scenery.tuft(680, 300, 0.9, tones(land).dark),
        // A quiet ground for the words
        `<linearGradient id="words"><stop offset="0" stop-color="${ink}" stop-opacity="0.42"/><stop offset="1" stop-color="${ink}" stop-opacity="0"/></linearGradient>`,
        fill(`M0 0H430V${height}H0Z`, "url(#words)"),
      ),
    ),
    upperRim(inside, tone.shine, 6),
  );
}

const column = (x: number, y: number, height: number, broken = false) =>
  at(
    x,
    y,
    all(
      solid(
        broken
          ? `M-22 0V${-height}L-6 ${12 - height}L8 ${-8 - height}L22 ${6 - height}V0Z`
          : `M-22 0V${-height}H22V0Z`,
        "steel",
        {
          weight: 6,
          shade: 10,
          rim: 6,
          pattern: stroke(`M-8 -6V${20 - height}M8 -6V${20 - height}`, "#8d9ab4", 4, 0.6),
        },
      ),
      solid(box(-30, -14, 60, 18, 6), "steel", { weight: 6, shade: 7, rim: 5 }),
    ),
  );

const ruins = all(
  column(430, 276, 120, true),
  column(500, 268, 170),
  column(620, 268, 176),
  solid(box(466, 78, 190, 30, 8), "steel", { weight: 6, shade: 9, rim: 6 }),
  column(684, 280, 90, true),
);

// The hall of the temple

const width = 698;
const height = 262;
const plaster = tones("#f7dfa6");

/** A pillar with its bracket for a torch. */
const pillar = (x: number) =>
  at(
    x,
    0,
    all(
      solid(box(-30, 20, 60, 200, 6), "paper", {
        weight: 6,
        shade: 11,
        rim: 6,
        pattern: stroke("M-12 30V210M2 30V210M16 30V210", "#d9b97f", 5, 0.55),
      }),
      solid(box(-42, 4, 84, 26, 8), "gold", { weight: 6, shade: 9, rim: 6 }),
      solid(box(-42, 204, 84, 22, 8), "gold", { weight: 6, shade: 8, rim: 6 }),
      solid("M-20 128H20L12 148H-12Z", "steel", { weight: 5, shade: 6, rim: 4 }),
    ),
  );

const hall = picture(
  width,
  height,
  fill(`M0 0H${width}V${height}H0Z`, ink),
  fill(`M0 6H${width}V216H0Z`, plaster.base),
  ...[0, 1, 2, 3, 4, 5, 6].map((index) =>
    at(110 + index * 80, 96 + (index % 2) * 46, beanMark(plaster.light, 0.5)),
  ),
  fill(`M0 6H${width}V40H0Z`, plaster.deep, 0.16),
  // The way of the boss
  fill(`M0 196H${width}V${height - 14}H0Z`, "#e0913a"),
  fill(`M0 196H${width}V206H0Z`, "#f6b95a"),
  stroke(`M60 222H${width - 60}`, "#b96a22", 4, 0.4),
  fill(`M0 ${height - 16}H${width}V${height}H0Z`, "#8d4a1c"),
  pillar(46),
  pillar(width - 46),
);

/** Under its eaves the floors end. */
const eaves = picture(
  750,
  66,
  solid(box(-20, 26, 790, 34, 6), "paper", {
    weight: 6,
    shade: 8,
    rim: 5,
    pattern: stroke(
      Array.from({ length: 20 }, (_, index) => `M${18 + index * 38} 38V50`).join(""),
      "#d9b97f",
      14,
      0.6,
    ),
  }),
  solid(box(-20, 4, 790, 28, 8), "gold", { weight: 6, shade: 9, rim: 6 }),
);

const stampShape = box(6, 6, 208, 78, 18);
const won = picture(
  220,
  90,
  stroke(stampShape, glow, 16),
  stroke(stampShape, colors.leaf, 8),
  fill(stampShape, glow, 0.9),
);

const hallGround = picture(
  64,
  512,
  downward("hall", ["#ffe9a8", 0], ["#f3b24c", 0.45], ["#c9702c", 1]),
  fill("M0 0H64V512H0Z", "url(#hall)"),
);

export default [
  {
    package: "Challenge",
    images: {
      boss_img_banner_1: view("honey", "leaf", at(432, 34, temple, 2.3)),
      boss_img_banner_2: view("sky", "#a5dfb0", at(424, 6, tower, 2.5)),
      boss_img_banner_3: view("dusk", "#5f8f6a", ruins),
      challenge_veil: picture(
        card.width,
        card.height,
        fill(box(0, 0, card.width, card.height, 36), ink, 0.62),
      ),
    },
  },
  {
    package: "GoldenTemplate",
    images: {
      temple_ground: hallGround,
      temple_hall: hall,
      temple_eaves: eaves,
      temple_won: won,
      temple_closed: thing(lock(), 84),
      boss_img_ta_icon_1: thing(gift("honey", "tomato"), 76),
    },
  },
] satisfies ArtFile;
