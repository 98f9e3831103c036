import type { ArtFile } from "#layout";
import { landOf } from "../tables/battle/lands";
import { landmarks } from "./draw/landmarks";
import { all, at, box, fill, oval, picture, sliced, solid, stroke } from "./draw/pen";
import * as scenery from "./draw/scenery";
import { type Color, colors, glow, ink, mix, tones } from "./palette";

// The grounds of the battles, seen from above: the path on which the bugs come, the bed with the board, the wall, and
// behind it home. All have the same places, so that rules know them too.

const width = 1200;
const height = 2400;
/** Upper edge of the wall's picture, and its height. */
export const wallY = 1716;
const wallHeight = 190;

interface Ground {
  grass: Color;
  path: Color;
  wall: Color;
  /** Along both edges of the path, from the far end to the wall. */
  things: ((x: number, y: number, index: number) => string)[];
  /** On the whole of it, at last. */
  light?: string;
}

const places = Array.from({ length: 13 }, (_, index) => {
  const y = 140 + index * 127;
  const inset = 70 + ((index * 53) % 70);
  return [inset, y, width - 60 - ((index * 37) % 74), y + 46] as const;
});

/** The way winds a little and lies broad around the board. */
const path = (grow: number) => {
  const left = 214 - grow;
  const right = width - left;
  return `M${left + 40}-20C${left - 30} 300 ${left + 60} 520 ${left} 800S${left - 24} 1300 ${left + 6} 1760H${right - 6}C${right + 24} 1400 ${right - 40} 1100 ${right} 800S${right - 70} 300 ${right - 30}-20Z`;
};

/** Two rows of seedlings in dug earth. */
const bed = (x: number, y: number) => {
  const soil = tones("#b07a4c");
  const place = (index: number) => [46 + (index % 4) * 68, 44 + Math.floor(index / 4) * 46] as const;
  return at(
    x,
    y,
    all(
      solid(box(0, 0, 296, 122, 34), soil, { weight: 6, shade: 10, rim: 6 }),
      stroke("M28 56H268M28 102H268", soil.deep, 7, 0.35),
      ...Array.from({ length: 8 }, (_, index) => {
        const [left, top] = place(index);
        return scenery.tuft(left, top, 0.62, index % 3 === 1 ? "#8fd25c" : "#6cc43f");
      }),
    ),
  );
};

function ground({ grass, path: earth, things, light }: Ground): string {
  const tone = tones(grass);
  const soil = tones(earth);
  const dots = (count: number, color: string, opacity: number, x0: number, x1: number) =>
    Array.from({ length: count }, (_, index) => {
      const x = x0 + ((index * 389) % (x1 - x0));
      const y = 40 + ((index * 617) % 1660);
      return fill(oval(x, y, 9 + (index % 4) * 4, 5 + (index % 3) * 2), color, opacity);
    });
  return all(
    fill(`M0 0H${width}V${height}H0Z`, grass),
    ...Array.from({ length: 12 }, (_, index) =>
      fill(oval((index * 433) % width, 100 + index * 200, 190, 70), index % 2 ? tone.light : tone.base, 0.35),
    ),
    fill(path(16), tone.deep, 0.35),
    fill(path(6), soil.deep, 0.5),
    fill(path(0), earth),
    ...dots(34, soil.light, 0.55, 260, 940),
    ...dots(22, soil.deep, 0.22, 250, 950),
    ...places.flatMap(([left, y, right, y2], index) => [
      scenery.tuft(left + 90, y + 40, 0.9, tone.dark),
      things[index % things.length](left, y, index),
      things[(index * 3 + 1) % things.length](right, y2, index + 1),
    ]),
    // Home, behind the wall
    fill(`M0 ${wallY + 130}H${width}V${height}H0Z`, mix(grass, glow, 0.12)),
    fill(
      `M430 ${height}C440 2200 470 2020 480 ${wallY + 130}H720C730 2020 760 2200 770 ${height}Z`,
      soil.light,
    ),
    bed(96, 1900),
    bed(808, 1912),
    ...[70, 404, 800, 1144].map((x, index) =>
      scenery.tuft(x, 2200 - (index % 2) * 30, 1.1, mix(grass, tone.dark, 0.6)),
    ),
    scenery.house(220, 2330, 1.7),
    scenery.house(1000, 2360, 1.5, "sky"),
    ...[380, 820].map((x, index) => scenery.flower(x, 2150 + index * 60, index ? "berry" : "honey", 1.3)),
    light,
  );
}

/** Cracks run down from the edge; where they are deep, stones are missing. */
const cracks = (count: number, depth: number) =>
  all(
    ...(depth > 1 ? [96, 372, 740, 1016] : []).map((x) => fill(box(x, 63, 84, 40, 12), ink, 0.66)),
    ...Array.from({ length: count }, (_, index) => {
      const x = 70 + (index * 1090) / count + ((index * 61) % 50);
      const way = index % 2 ? 1 : -1;
      const down = `l${way * 14} 26l${way * -20} 20l${way * 22} 26`;
      const crack = `M${x} 30${down}${depth > 1 ? `l${way * -12} 24l${way * 18} 22` : ""}`;
      return all(
        stroke(crack, ink, 7, 0.85),
        stroke(`M${x + way * 8} 54l${way * 26} 16`, ink, 5, 0.7),
        stroke(`M${x - 5} 34l${way * 12} 22`, glow, 3, 0.5),
      );
    }),
  );

/** Broken: stones lie about where the middle stood. */
const fallen = (color: Color) =>
  all(
    at(0, 0, scenery.wall(26, 330, 100, color)),
    at(870, 0, scenery.wall(26, 340, 100, color)),
    ...Array.from({ length: 14 }, (_, index) =>
      at(
        340 + index * 40,
        120 + ((index * 47) % 50),
        all(
          fill(box(0, 0, 58, 34, 11), tones(color).base),
          stroke(box(0, 0, 58, 34, 11), ink, 5),
          stroke("M12 9H38", tones(color).shine, 4, 0.7),
        ),
        0.8 + (index % 3) * 0.2,
        ((index * 67) % 70) - 35,
      ),
    ),
  );

const grounds: Ground[] = [
  {
    grass: "#8fd25c",
    path: "#ecd29a",
    wall: "#e3b98a",
    things: [
      (x, y) => scenery.tree(x, y, 0.95),
      (x, y) => scenery.carrot(x, y, 0.55, -6),
      (x, y) => scenery.bush(x, y, 0.6),
      (x, y) => scenery.flower(x, y, "honey", 1.2),
      (x, y) => scenery.carrot(x, y, 0.6, 8),
    ],
  },
  {
    grass: "#6fbf6a",
    path: "#d9c08c",
    wall: "#c9a37c",
    things: [
      (x, y) => scenery.tree(x, y, 1, "#3b9c5c"),
      (x, y) => scenery.mushroom(x, y, 1.1),
      (x, y) => scenery.bush(x, y, 0.6, "#3fa45d"),
      (x, y) => scenery.mushroom(x, y, 0.7),
      (x, y) => scenery.rock(x, y, 0.5),
    ],
  },
  {
    grass: "#5fae9a",
    path: "#d3bfe8",
    wall: "#a9b3a0",
    things: [
      (x, y) => scenery.pond(x, y, 0.6),
      (x, y) => scenery.tree(x, y, 0.9, "#3e9a86"),
      (x, y) => scenery.bush(x, y, 0.55, "#48a284"),
      (x, y) => scenery.flower(x, y, "sky", 1.3),
    ],
    light: `<g opacity="0.6">${scenery.dusk(width, -600, height)}</g>`,
  },
  {
    grass: "#d8b54c",
    path: "#efd79a",
    wall: "#d9a06a",
    things: [
      (x, y) => scenery.pumpkin(x, y, 0.9),
      (x, y) => scenery.tree(x, y, 0.95, "#e08a3a"),
      (x, y) => scenery.bush(x, y, 0.6, "#c9932f"),
      (x, y) => scenery.pumpkin(x, y, 0.6, "#ffae3b"),
      (x, y) => scenery.flower(x, y, "tomato", 1.2),
    ],
  },
  {
    grass: "#a9bd86",
    path: "#d6cbb6",
    wall: "#b5a9b0",
    things: [
      (x, y) => scenery.rock(x, y, 0.9, "stone"),
      (x, y) => scenery.bush(x, y, 0.5, "#7fae6a"),
      (x, y) => scenery.rock(x, y, 0.6, "steel"),
      (x, y) => scenery.tree(x, y, 0.8, "#7ca35c"),
    ],
  },
  {
    grass: "#dff1fb",
    path: "#c9d9ec",
    wall: "#a9b9d6",
    things: [
      (x, y) => scenery.tree(x, y, 0.95, "#bfe3f2", "#d9c7b0"),
      (x, y) => scenery.rock(x, y, 0.55, "steel"),
      (x, y) => scenery.bush(x, y, 0.55, "#cfe9f5"),
      (x, y) => scenery.tree(x, y, 0.7, "#d5eef8", "#d9c7b0"),
    ],
  },
];

const maps: ArtFile = grounds.map((look, index) => {
  const name = `map${index + 1}`;
  const whole = ground(look);
  return {
    package: `Map${index + 1}`,
    images: {
      // Two halves, as a page of an atlas holds no whole one.
      [`${name}_far`]: picture(width, height / 2, whole),
      [`${name}_near`]: picture(width, height / 2, at(0, -height / 2, whole)),
      [`${name}_wall`]: picture(width, wallHeight, scenery.wall(26, width, 100, look.wall)),
      [`${name}_fallen`]: picture(width, wallHeight, fallen(look.wall)),
    },
  };
});

/** Small enough to stand between the road and the edge of a phone. */
const signs: ArtFile = grounds.map((_, index) => ({
  package: `Landmarks${index + 1}`,
  images: Object.fromEntries(
    landmarks.flatMap((landmark, place) =>
      landOf(place + 1) === index + 1
        ? [
            [
              `landmark_${place + 1}`,
              picture(260, 230, fill(oval(130, 212, 100, 16), ink, 0.2), at(130, 210, landmark, 0.94)),
            ],
          ]
        : [],
    ),
  ),
}));

/** What happens to a held piece when the finger lets go. */
const words = (text: string) =>
  picture(
    172,
    50,
    fill(box(0, 0, 172, 50, 25), ink, 0.85),
    `<text x="86" y="36" font-size="34" font-weight="900" text-anchor="middle" fill="${glow}">${text}</text>`,
  );

export default [
  ...maps,
  ...signs,
  {
    package: "Garden",
    images: {
      /** Over a piece that is about to be thrown out. */
      board_bin: picture(
        76,
        76,
        fill(oval(38, 38, 37), ink, 0.85),
        fill(oval(38, 38, 32), colors.tomato),
        stroke("M24 29L27.500 56H48.500L52 29Z", glow, 5),
        fill("M24 29L27.500 56H48.500L52 29Z", glow),
        stroke("M20 25H56M32 25V19H44V25", glow, 5.5),
        stroke("M33 35L34 50M43 35L42 50", colors.tomato, 4),
      ),
      /** From the commander's can. */
      board_water: picture(
        44,
        60,
        solid("M22 4C30 20 39 29 37 42C34 58 10 58 7 42C5 29 14 20 22 4Z", "sky", {
          weight: 5,
          shade: 7,
          rim: 4,
        }),
        fill(oval(16, 38, 4, 7), glow, 0.9),
      ),
      board_keep: words("放手取消"),
      board_drop: words("放手丢掉"),
      /** Takes the colours of the map. */
      board_cell: picture(
        100,
        100,
        fill(box(2, 2, 96, 96, 16), "#ffffff"),
        fill(
          "M2 82V82a16 16 0 0 0 16 16H82a16 16 0 0 0 16-16v-8a16 16 0 0 1-16 16H18A16 16 0 0 1 2 74Z",
          ink,
          0.12,
        ),
      ),
      wall_crack1: picture(width, wallHeight, cracks(6, 1)),
      wall_crack2: picture(width, wallHeight, cracks(11, 2)),
      board_mask: sliced(picture(72, 72, fill(box(0, 0, 72, 72, 30), "#ffffff")), 32, 32, 32, 32),
    },
  },
] satisfies ArtFile;
