import type { Art, ArtFile } from "#layout";
import { all, at, box, fill, glint, numbered, oval, picture, sliced, solid, stroke, thing } from "./draw/pen";
import { sheet, upperRim } from "./draw/plate";
import * as things from "./draw/things";
import { type Color, colors, downward, glow, ink, mix, qualityPaint, tones } from "./palette";

const width = 168;
const height = 258;
/** Of the lit room in which the hero stands; its name and buttons follow below. */
const room = 190;

/** A card of painted wood with a lit room. It grows in the part below. */
const card = (color: Color): Art => {
  const tone = tones(color);
  const face = box(5, 5, width - 10, height - 17, 20);
  const inside = box(13, 13, width - 26, room - 16, 14);
  return sliced(
    picture(
      width,
      height,
      fill(box(0, 0, width, height, 25), ink),
      fill(box(5, 12, width - 10, height - 17, 20), tone.deep),
      fill(face, tone.base),
      upperRim(face, tone.shine, 4, 0.8),
      downward("room", [mix(tone.light, glow, 0.1), 0], [mix(tone.shine, glow, 0.35), 1]),
      fill(box(9, 9, width - 18, room - 8, 17), tone.dark),
      fill(inside, "url(#room)"),
    ),
    room + 4,
    40,
    34,
    40,
  );
};

/** The band behind a skill that has just been learned. */
const banner = (color: Color): Art => {
  const tone = tones(color);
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
  `<radialGradient id="halo"><stop offset="0" stop-color="${glow}" stop-opacity="0.95"/><stop offset="0.55" stop-color="${glow}" stop-opacity="0.4"/><stop offset="1" stop-color="${glow}" stop-opacity="0"/></radialGradient>`,
  ...Array.from(
    { length: 12 },
    (_, index) =>
      `<path d="M160 160L142 6H178Z" fill="${glow}" fill-opacity="0.22" transform="rotate(${index * 30} 160 160)"/>`,
  ),
  fill(oval(160, 160, 150), "url(#halo)"),
);

/** Where something can be put in. */
const slot = sliced(
  picture(
    100,
    100,
    sheet(100, 100, { color: mix(colors.oat, colors.husk, 0.4), radius: 22, rim: colors.husk, outline: colors.husk }),
  ),
  26,
  26,
  26,
  26,
);

const qualities = { 2: 2, 3: 3, 6: 4 };

export default [
  {
    package: "MainHero",
    images: {
      ...Object.fromEntries(
        Object.entries(qualities).map(([quality, color]) => [
          `hero_img_Quality_${quality}`,
          card(qualityPaint[color]!),
        ]),
      ),
      hero_img_unclock: card("stone"),
      ...numbered("hero_img_zhaohuan_", qualityPaint, banner),
      hero_img_zhaohuan_6: banner(qualityPaint[4]),
      hero_halo: halo,
      hero_slot: slot,
      hero_change: thing(things.swords, 44),
    },
  },
  { package: "Icon", images: numbered("hero_icon_shuxing_", signs, (art) => art, 1) },
] satisfies ArtFile;
