import type { Art, ArtFile } from "#layout";
import { solid as paint, shapes, small } from "./draw/bean";
import { all, at, box, fill, numbered, oval, picture, solid, stroke, thing } from "./draw/pen";
import { upperRim } from "./draw/plate";
import * as things from "./draw/things";
import { type Color, downward, glow, ink, qualityPaint, tones } from "./palette";

/** The tile under an item: its colour tells the quality, and the better ones sparkle. */
export function qualityTile(color: Color, rank: number, size = 120): Art {
  const tone = tones(color);
  const face = box(5, 5, size - 10, size - 16, 19);
  const spark = (x: number, y: number, scale: number) =>
    at(x, y, fill("M0-9Q1.5-1.5 9 0Q1.5 1.5 0 9Q-1.5 1.5-9 0Q-1.5-1.5 0-9Z", glow, 0.9), scale);
  return picture(
    size,
    size,
    fill(box(0, 0, size, size, 24), ink),
    fill(box(5, 11, size - 10, size - 16, 19), tone.deep),
    downward("tile", [tone.dark, 0], [tone.base, 0.45], [tone.light, 1]),
    fill(face, "url(#tile)"),
    upperRim(face, tone.shine, 4, 0.8),
    rank >= 3 && spark(20, 24, 0.9),
    rank >= 4 && spark(100, 40, 0.7),
    rank >= 5 && spark(24, 92, 0.7),
  );
}

/** The ring around a worn piece, where the slot itself is the ground. */
function qualityRing(color: Color, size = 120): Art {
  const tone = tones(color);
  const outer = box(0, 0, size, size, 24);
  return picture(
    size,
    size,
    `<path fill-rule="evenodd" fill="${ink}" d="${outer}${box(12, 12, size - 24, size - 24, 13)}"/>`,
    `<path fill-rule="evenodd" fill="${tone.base}" d="${box(4, 4, size - 8, size - 8, 20)}${box(9, 9, size - 18, size - 18, 15)}"/>`,
  );
}

/** A small shield behind the number of a quality step such as "+2". */
const stepBadge = (color: Color) =>
  picture(38, 38, solid("M19 3L34 10V22C34 30 26 34 19 36C12 34 4 30 4 22V10Z", color, { shade: 6, rim: 3 }));

const partGround = (color: Color) =>
  picture(40, 40, solid(oval(20, 20, 17), tones(color).dark as Color, { shade: 5, rim: 3 }));

/** Weapon, helmet, armour, boots, ring, magic stone: the part types 7 to 12. */
const parts = [
  things.sword(),
  things.helmet(),
  things.armour(),
  things.boots(),
  things.ring(),
  things.crystal("grape"),
];

/** A medal with as many rays as its level: marks the heroes and items of the S class. */
const classMark = (level: number) => {
  const color = (["honey", "berry", "tomato", "grape"] as const)[level - 1] ?? "grape";
  const letter = "M13-15C8-22-14-21-13-9C-12 3 13-2 13 11C13 22-10 22-15 13";
  return picture(
    64,
    56,
    at(
      32,
      28,
      all(
        stroke(things.starShape(23, 0.72), ink, 11),
        stroke(things.starShape(23, 0.72), tones(color).base, 4),
        fill(things.starShape(23, 0.72), tones(color).base),
      ),
    ),
    at(32, 28, all(stroke(letter, ink, 14), stroke(letter, glow, 6.5)), 0.82),
    level > 1 && at(54, 40, all(stroke("M-6 0H6M0-6V6", ink, 10), stroke("M-6 0H6M0-6V6", glow, 4.5))),
  );
};

/** The sets of equipment, each with the colours of its metal and of its stones. */
const sets = [
  ["wood", "leaf"],
  ["steel", "sky"],
  ["gold", "tomato"],
  ["grape", "berry"],
] as const;

/** The six pieces of each set, by set and part type. */
const pieces = Object.fromEntries(
  sets.flatMap(([metal, stone], index) => {
    const { sword, helmet, armour, boots, ring, crystal } = things;
    const content = [
      sword(metal),
      helmet(metal),
      armour(metal),
      boots(metal),
      ring(metal, stone),
      crystal(stone),
    ];
    return Object.entries(numbered(`zhuangbei_${index + 1}_`, content, (piece) => thing(piece), 7));
  }),
);

/** The first quality of each colour: grounds and badges that go by a piece's quality are numbered by it. */
const firstOfColor = [0, 1, 2, 3, 6, 10];
const byFirst = (prefix: string, draw: (color: Color) => Art) =>
  Object.fromEntries(qualityPaint.map((color, index) => [`${prefix}${firstOfColor[index]}`, draw(color)]));

/** The outline of a stamp. */
const perforated = (x: number, y: number, width: number, height: number) => {
  const tooth = 12;
  const edge = (length: number, step: string) => step.repeat(Math.round(length / tooth));
  return [
    `M${x} ${y}`,
    edge(width, "h3a3 3 0 0 0 6 0h3"),
    edge(height, "v3a3 3 0 0 0 0 6v3"),
    edge(width, "h-3a3 3 0 0 0-6 0h-3"),
    edge(height, "v-3a3 3 0 0 0 0-6v-3"),
    "Z",
  ].join("");
};

/** A harvest stamp with its perforated edge. */
export const stamp = all(
  solid(perforated(8, 8, 84, 84), "paper", { weight: 5, shade: 6, rim: 0 }),
  fill(box(19, 19, 62, 62, 4), tones("honey").light),
  at(22, 24, things.sprout, 0.56),
  stroke("M26 76H74", tones("honey").deep, 4, 0.7),
);

/** A sealed paper with a ribbon: who gets it moves in. */
const appointment = all(
  solid(box(16, 6, 68, 84, 7), "paper", { weight: 5, shade: 7, rim: 0 }),
  stroke("M30 24H70M30 37H70M30 50H52", tones("oat").dark, 5),
  solid("M50 68L42 97L56 90L66 98L68 68Z", "tomato", { weight: 4, shade: 4, rim: 2 }),
  at(38, 46, things.token("tomato", things.beanMark(glow, 0.9)), 0.42),
);

const keyColors = ["wood", "steel", "gold"] as const;

/** The three hero chests, from the wooden one up. */
export const heroChests = [
  { color: "wood", metal: "steel" },
  { color: "sky", metal: "gold" },
  { color: "grape", metal: "gold" },
] as const;

/** A hero whom nobody knows before the chest is open. */
const stranger = all(
  small(oval(100, 229, 20, 12) + oval(156, 229, 20, 12), "dusk"),
  paint(shapes.kidney.outline, "dusk", 15, 8),
  at(132, 142, stroke("M-26-22C-24-58 30-56 28-18C26 6 0 4 0 28M0 54V55", glow, 20)),
);

/** Bag items by the word in their image names. */
const bagItems: Record<string, Art> = {
  /** The ticket of the floating tower; code asks for it by this number. */
  145: thing(things.ticket("sky", at(-22, -25, things.tower, 0.48))),
  daijinquan: thing(things.ticket("tomato", stroke("M-13-14L0 0L13-14M0 0V17M-12 3H12M-12 11H12", glow, 6))),
  ...numbered(
    "shu_",
    ["leaf", "sky", "grape", "honey"] as const,
    (color) => thing(things.book(color, things.beanMark(glow, 0.8))),
    1,
  ),
  ...numbered(
    "libao_",
    ["leaf", "sky", "grape", "tomato"] as const,
    (color) => thing(things.gift(color, "honey")),
    1,
  ),
  ...numbered(
    "shuijing_",
    ["leaf", "sky", "grape", "berry"] as const,
    (color) => thing(things.crystal(color)),
    1,
  ),
  ...pieces,
  /** The materials that serve for a part. */
  ...numbered("cailiao_", parts, (part) => thing(all(things.scroll, at(26, 24, part, 0.5))), 1),
  dai: thing(things.bag("berry")),
  youpiao: thing(stamp),
  pinshu: thing(appointment),
  juanzhou: thing(things.invitation),
  shei: thing(at(-2, -4, stranger, 0.41)),
};

export default [
  {
    package: "Comm",
    images: {
      ...numbered("common_img_daojuk_", qualityPaint, (color, rank) => qualityTile(color, rank)),
      ...numbered("common_img_daojukEx_", qualityPaint, stepBadge),
      ...byFirst("equip_img_itemEx_", stepBadge),
      ...numbered("equip_itemExSortBg_", qualityPaint, (color) => qualityRing(color)),
      ...byFirst("equip_itemSortBg_", partGround),
      ...numbered("equip_itemSort_", parts, (part) => thing(part, 32), 7),
      ...numbered("hero_icon_slevel_", [1, 2, 3, 4], classMark, 1),
      ...numbered("common_daoju_yaoshi_", keyColors, (color) => thing(things.key(color)), 1),
      ...numbered("common_huobi_btn_key_", keyColors, (color) => thing(things.key(color), 52), 1),
      ...numbered("common_daoju_baoxiang_", heroChests, (look) => thing(things.chest(look), 160), 1),
      ...numbered(
        "common_daoju_baoxiang_kai_",
        heroChests,
        (look) => thing(things.chest({ ...look, open: true }), 160),
        1,
      ),
      home_img_bx_lan: thing(things.chest({ color: "wood" }), 84),
      home_img_bx_lan2: thing(things.chest({ color: "wood", open: "empty" }), 84),
    },
  },
  {
    package: "Icon",
    images: Object.fromEntries(Object.entries(bagItems).map(([name, art]) => [`item_icon_${name}`, art])),
  },
] satisfies ArtFile;
