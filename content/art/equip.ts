import type { ArtFile } from "#layout";
import { hammer } from "./draw/gear";
import { all, at, box, fill, numbered, picture, sliced, solid, stroke, within } from "./draw/pen";
import { plate, upperRim } from "./draw/plate";
import { armour, boots, crystal, helmet, ring, sword } from "./draw/things";
import { type Color, colors, downward, glow, ink, mix, qualityPaint, tones } from "./palette";

/** A place for a piece of equipment, with the shade of what belongs there. */
const slot = (thing: string) => {
  const hollow = box(5, 5, 118, 118, 20);
  return picture(
    128,
    128,
    fill(box(0, 0, 128, 128, 25), ink),
    fill(hollow, mix(colors.dusk, colors.sky, 0.35)),
    upperRim(hollow, ink, 6, 0.5),
    `<g opacity="0.28">${at(19, 18, thing, 0.9)}</g>`,
  );
};

/** Behind a piece in its window: cloth in the colour of its quality, with light from where the piece lies. */
const banner = (color: (typeof qualityPaint)[number]) => {
  const [width, height] = [580, 172];
  const tone = tones(color);
  const face = box(5, 5, width - 10, height - 10, 24);
  const beam = (turn: number) =>
    `<path d="M0 0L-46 -620H46Z" transform="translate(94 86) rotate(${turn})" fill="${tone.shine}" fill-opacity="0.3"/>`;
  return picture(
    width,
    height,
    fill(box(0, 0, width, height, 28), ink),
    downward("cloth", [tone.light, 0], [tone.base, 0.55], [tone.dark, 1]),
    fill(face, "url(#cloth)"),
    within(face, all(...Array.from({ length: 12 }, (_, index) => beam(index * 30 + 10)))),
    upperRim(face, tone.shine, 5, 0.8),
  );
};

/** Places for pieces, under their icons; as wide as two whatever their number. */
const places = (count: 1 | 2, width = 292) => {
  const [height, step] = [144, 148];
  const hollow = (index: number) => box(6 + index * step, 6, 132, 132, 24);
  return picture(
    width,
    height,
    ...Array.from({ length: count }, (_, index) =>
      all(
        fill(hollow(index), ink, 0.35),
        `<path d="${hollow(index)}" fill="none" stroke="${glow}" stroke-opacity="0.75" stroke-width="4" stroke-dasharray="14 12" stroke-linecap="round"/>`,
      ),
    ),
  );
};

/** On which pieces are joined, with the hammer for it. Its foot stands behind the paper. */
const anvil = all(
  solid(
    "M168 120H288C288 152 308 172 348 184V240H108V184C148 172 168 152 168 120Z",
    mix(colors.steel, ink, 0.45) as Color,
    {
      weight: 7,
      shade: 12,
      rim: 6,
    },
  ),
  solid(
    "M92 58H366V106C344 110 312 114 296 128H158C138 114 112 110 92 110C54 108 22 90 4 66C34 72 66 68 92 58Z",
    "steel",
    {
      weight: 7,
      shade: 14,
      rim: 8,
    },
  ),
  at(276, 52, hammer(), 0.95, 78),
);

/** The shade of what lies in a place for pieces, and of what it becomes. */
const ghost = (thing: string) => picture(120, 120, `<g opacity="0.4">${at(10, 10, thing)}</g>`);

const filterSize = 92;

export default [
  {
    package: "EquipInfo",
    images: {
      ...numbered("equip_qualityBg_", qualityPaint, banner),
      /** Attack: the only thing that pieces have by themselves. */
      equip_attrIcon_1: picture(60, 60, at(2, 2, sword(), 0.56)),
    },
  },
  {
    package: "EquipComp",
    images: {
      equip_img_fangkuai_02: places(2),
      equip_img_fangkuai_04: places(1),
      comp_place: places(1, 144),
      comp_anvil: picture(380, 240, anvil),
      comp_before: ghost(sword()),
      comp_after: ghost(sword("gold")),
      /** What a chosen and another entry of the filter stand on. */
      equip_img_shaixuan_title: sliced(
        picture(filterSize, 76, plate(filterSize, 76, { color: "honey", radius: 20, shiny: false })),
        30,
        30,
        30,
        30,
      ),
      equip_img_shaixuan_k: sliced(
        picture(filterSize, 76, plate(filterSize, 76, { color: "steel", radius: 20, shiny: false })),
        30,
        30,
        30,
        30,
      ),
      /** What becomes of a piece stands on its other side. */
      comp_arrow: picture(
        84,
        76,
        stroke("M12 38H66M44 12L70 38L44 64", ink, 24),
        stroke("M12 38H66M44 12L70 38L44 64", colors.honey, 12),
      ),
      /** Around the two while one is chosen. */
      comp_frame: sliced(
        picture(
          120,
          120,
          `<path d="${box(6, 6, 108, 108, 30)}" fill="none" stroke="${colors.honey}" stroke-opacity="0.9" stroke-width="6"/>`,
          `<path d="${box(12, 12, 96, 96, 25)}" fill="none" stroke="${glow}" stroke-opacity="0.8" stroke-width="3"/>`,
        ),
        44,
        44,
        44,
        44,
      ),
    },
  },
  {
    package: "Equip",
    images: {
      ...numbered(
        "equip_sort_",
        [sword(), helmet(), armour(), boots(), ring(), crystal("grape")],
        (thing) => slot(thing),
        1,
      ),
      equip_stage: picture(
        320,
        70,
        all(
          `<ellipse cx="160" cy="40" rx="156" ry="28" fill="${ink}" fill-opacity="0.25"/>`,
          `<ellipse cx="160" cy="32" rx="150" ry="26" fill="${colors.honey}" stroke="${ink}" stroke-width="5"/>`,
          `<ellipse cx="160" cy="27" rx="126" ry="18" fill="${mix(colors.honey, "#ffffff", 0.5)}"/>`,
        ),
      ),
    },
  },
] satisfies ArtFile;
