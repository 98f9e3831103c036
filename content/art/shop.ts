import type { Art, ArtFile } from "#layout";
import { banner } from "./draw/banner";
import { all, at, box, fill, glint, numbered, oval, picture, solid, stroke } from "./draw/pen";
import { cloud, flower, hill, rays, tuft } from "./draw/scenery";
import { bag, chest, coin, coins, crown, gem, gift, stall } from "./draw/things";
import { type Color, colors, ink, mix, plain, tones } from "./palette";

const width = 200;
const height = 150;
const floor = height - 12;

/** What is for sale stands in its own shade. */
const shown = (...parts: string[]): Art =>
  picture(width, height, fill(oval(width / 2, floor, 82, 9), ink, 0.16), ...parts);

/** Things in rows, from the ground up, each row behind the one below. */
function heap(
  thing: string,
  size: number,
  rows: readonly number[],
  ground = floor,
  middle = width / 2,
): string {
  const step = size * 0.62;
  return all(
    ...rows
      .map((count, row) =>
        all(
          ...Array.from({ length: count }, (_, place) =>
            at(
              middle + (place - (count - 1) / 2) * step - size / 2,
              ground - size - row * size * 0.42,
              thing,
              size / 100,
              ((place * 37 + row * 53) % 17) - 8,
            ),
          ),
        ),
      )
      .reverse(),
  );
}

const diamond = gem("sky");

/** A chest that is too full to close. */
const fullChest = (color: Color, thing: string, rows: readonly number[], size = 1.12) =>
  all(
    heap(thing, 44, rows, floor - 46 * size),
    at(width / 2 - 50 * size, floor - 96 * size, chest({ color, open: true }), size),
  );

/** Carries what no chest holds. */
const cart = (thing: string, rows: readonly number[]) =>
  all(
    heap(thing, 46, rows, floor - 44),
    solid("M22 76H178L164 118H36Z", "wood", { shade: 8, rim: 4 }),
    stroke("M34 94H166", tones("wood").deep, 4, 0.6),
    ...[58, 142].map((x) =>
      all(solid(oval(x, floor - 12, 17), "husk", { shade: 5, rim: 3 }), fill(oval(x, floor - 12, 5), ink)),
    ),
  );

const diamonds = [
  shown(heap(diamond, 80, [1], floor + 8)),
  shown(heap(diamond, 70, [2], floor + 6)),
  shown(heap(diamond, 58, [3, 1])),
  shown(heap(diamond, 52, [4, 3, 1])),
  shown(heap(diamond, 40, [3], floor - 64), at(width / 2 - 54, floor - 100, bag("wood"), 1.05)),
  shown(fullChest("grape", diamond, [4, 3])),
  shown(fullChest("honey", diamond, [4, 3, 2], 1.2)),
  shown(cart(diamond, [5, 4, 3]), at(width / 2 - 22, 0, crown(), 0.44)),
];

const gold = [
  shown(heap(coin, 38, [3], floor - 64), at(width / 2 - 54, floor - 100, bag("husk"), 1.05)),
  shown(fullChest("tomato", coin, [4, 3])),
  shown(cart(coin, [5, 4, 3])),
];

/** The ground of a pack: words and goods stand on its left side. */
function packGround(color: Color, thing: string): Art {
  const size = { width: 688, height: 252 };
  const tone = tones(color);
  const land = mix(colors.leaf, plain(color), 0.1);
  const card = box(0, 0, size.width, size.height, 26);
  return picture(
    size.width,
    size.height,
    `<clipPath id="card"><path d="${card}"/></clipPath>`,
    `<linearGradient id="air" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${tone.base}"/><stop offset="1" stop-color="${tone.shine}"/></linearGradient>`,
    `<g clip-path="url(#card)">`,
    fill(card, "url(#air)"),
    rays(590, 92, 520, 14, 0.22),
    cloud(360, 40, 0.4, 0.5),
    hill(size.width, size.height, mix(land, tone.shine, 0.4), 214, 196, 212, 186, 200),
    hill(size.width, size.height, land, 238, 226, 218, 214, 222),
    tuft(452, 226, 0.6, tones(land as Color).dark),
    flower(672, 224, "honey", 0.6),
    `</g>`,
    at(530, 22, thing, 1.25),
    stroke(box(3, 3, size.width - 6, size.height - 6, 23), ink, 6),
    glint(26, 20, 9, 4),
  );
}

export default [
  {
    package: "MainShop",
    images: {
      ...numbered("shangdian_icon_goodsIcon_", diamonds, (art) => art, 1),
      ...numbered("shangdian_icon_goodsIcon_", gold, (art) => art, 11),
    },
  },
  {
    package: "resources/UI/Image/BigTexture",
    images: {
      banner_shop: banner({ color: "honey", thing: stall }),
      banner_coins: banner({ color: "honey", thing: coins, guests: [13] }),
      pack_1: packGround("leaf", bag("tomato")),
      pack_2: packGround("grape", gift("berry", "honey")),
    },
  },
] satisfies ArtFile;
