/*
 * Draws what surrounds a hero on the hero pages: cards by quality, bands for learned skills,
 * attribute signs, a halo, a meadow and an empty slot. Colours come from the shared palette, and
 * the quality numbers are translated into places in its list of paints. Pieces that must fit
 * several sizes are sliced, so their corners keep their shape while the middle stretches.
 */
import type { Art, ArtFile } from "#layout";
import {
  all,
  at,
  box,
  fill,
  glint,
  numbered,
  oval,
  picture,
  sliced,
  solid,
  stroke,
  thing,
  within,
} from "./draw/pen";
import { sheet, upperRim } from "./draw/plate";
import { roomCard } from "./draw/roomCard";
import * as things from "./draw/things";
import { type Color, colors, downward, glow, ink, mix, plain, qualityPaint, tones } from "./palette";

/** The band behind a skill that has just been learned. */
const banner = (color: Color): Art => {
  const tone = tones(color);
  // The dark box shows as an edge of 4 around the gradient, whose radius is smaller by the same 4
  // to keep the corners even. The slices of 30 and 40 must stay larger than the corner radius of
  // 24, or the rounding would be stretched too.
  return sliced(
    picture(
      200,
      96,
      fill(box(0, 0, 200, 96, 24), ink),
      downward("band", [tone.light, 0], [tone.dark, 1]),
      fill(box(4, 4, 192, 88, 20), "url(#band)"),
      upperRim(box(4, 4, 192, 88, 20), tone.shine, 3, 0.7),
    ),
    30,
    40,
    30,
    40,
  );
};

/** What an attribute stands for, on a small round plate. */
const sign = (color: Color, drawing: string): Art =>
  picture(
    48,
    48,
    solid(oval(24, 24, 21), color, { weight: 4, shade: 6, rim: 3 }),
    at(24, 24, drawing),
    glint(15, 13, 4, 2.4),
  );

/**
 * The dark stroke goes first and is 6 wider, which leaves a rim of 3 on either side of the light
 * one: a weight of 5 lies on 11.
 */
const line = (d: string, color: Color, weight = 5) =>
  all(stroke(d, tones(color).deep, weight + 6), stroke(d, glow, weight));

/** By the `icon` column of attributes, from 1 on. */
const signs = [
  // Attack
  sign("tomato", at(-17, -17, things.sword(), 0.34)),
  // Attack speed
  sign("sky", line("M-11-8L-2 0L-11 8M1-8L10 0L1 8", "sky")),
  // Damage
  sign("grape", at(-15, -15, things.bolt("honey"), 0.3)),
  // How far a hero can rise
  sign("leaf", line("M-9 3L0-7L9 3M0-6V11", "leaf")),
  // Commanders
  sign("wood", at(-16, -16, things.flag("honey"), 0.32)),
  // Critical hits: how often, and how hard
  sign("honey", all(line("M0-12V12M-12 0H12", "honey", 4), fill(oval(0, 0, 4), colors.tomato))),
  sign("berry", at(0, 1, fill(things.starShape(12), glow))),
];

/** Light on the wall behind a hero who stands on a stage of their own. */
const halo = picture(
  320,
  320,
  `<radialGradient id="halo"><stop offset="0" stop-color="${glow}" stop-opacity="0.95"/><stop offset="0.5" stop-color="${glow}" stop-opacity="0.45"/><stop offset="1" stop-color="${glow}" stop-opacity="0"/></radialGradient>`,
  `<radialGradient id="ray" gradientUnits="userSpaceOnUse" cx="160" cy="160" r="158"><stop offset="0.4" stop-color="${glow}" stop-opacity="0.5"/><stop offset="1" stop-color="${glow}" stop-opacity="0"/></radialGradient>`,
  ...Array.from(
    { length: 12 },
    (_, index) =>
      `<path d="M160 160L138 0H182Z" fill="url(#ray)" transform="rotate(${index * 30} 160 160)"/>`,
  ),
  fill(oval(160, 160, 130), "url(#halo)"),
);

/** The meadow on which a hero stands alone. */
const meadow = (): Art => {
  const [width, height] = [600, 150];
  // Closes an outline down to the lower edge. The path given must begin at x 0 and end at x 600,
  // or the sides would slant.
  const hill = (d: string, color: string) => fill(`${d}V${height}H0Z`, color);
  const grass = tones("leaf");
  // The point given lies near the middle of the blossom, not at the foot: the stalk ends 16 lower.
  // It is drawn first so that the petals hide its upper end.
  const flower = (x: number, y: number, color: Color) =>
    at(
      x,
      y,
      all(
        stroke("M0 0V16", grass.deep, 4),
        fill(oval(-6, -2, 5) + oval(6, -2, 5) + oval(0, -8, 5) + oval(0, 4, 5), plain(color)),
        fill(oval(0, -2, 4), colors.honey),
      ),
    );
  // Starts 40 above the picture, so that the upper round corners fall outside and only the lower
  // two are seen.
  const room = box(0, -40, width, height + 40, 13);
  // Farthest hill first, as each nearer one covers the foot of the last. The shining strip repeats
  // the front hill's curve 8 lower; change both together.
  return picture(
    width,
    height,
    within(
      room,
      all(
        hill("M0 60Q120 6 270 46T600 24", mix(grass.light, glow, 0.45)),
        hill("M0 76Q180 40 330 70T600 58", grass.light),
        hill("M0 104Q300 66 600 104", grass.base),
        fill("M0 104Q300 66 600 104V112Q300 74 0 112Z", grass.shine, 0.7),
        flower(196, 102, "berry"),
        flower(224, 120, "honey"),
        flower(424, 100, "sky"),
        flower(462, 118, "berry"),
      ),
    ),
  );
};

/** Where something can be put in. */
const slot = sliced(
  picture(
    100,
    100,
    sheet(100, 100, {
      color: mix(colors.oat, colors.husk, 0.4),
      radius: 22,
      rim: colors.husk,
      outline: colors.husk,
    }),
  ),
  26,
  26,
  26,
  26,
);

/**
 * Quality number to place in qualityPaint. The numbers have gaps, so quality 6 takes paint 4. The
 * table of qualities in heroes.ts holds the same pairs and should stay in step.
 */
const qualities = { 2: 2, 3: 3, 6: 4 };

/**
 * The band for 6 is set by hand with paint 4, the same as the card of quality 6. Attribute signs
 * count from 1 in the order of their list, so a new one belongs at the end.
 */
export default [
  {
    package: "MainHero",
    images: {
      ...Object.fromEntries(
        Object.entries(qualities).map(([quality, color]) => [
          `hero_img_Quality_${quality}`,
          roomCard(qualityPaint[color]),
        ]),
      ),
      hero_img_unclock: roomCard("stone"),
      ...numbered("hero_img_zhaohuan_", qualityPaint, banner),
      hero_img_zhaohuan_6: banner(qualityPaint[4]),
      hero_halo: halo,
      hero_meadow: meadow(),
      hero_slot: slot,
      hero_change: thing(things.swords, 44),
    },
  },
  { package: "Icon", images: numbered("hero_icon_shuxing_", signs, (art) => art, 1) },
] satisfies ArtFile;
