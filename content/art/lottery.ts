import type { Art, ArtFile } from "#layout";
import { all, at, box, fill, numbered, oval, picture, sliced, solid, stroke, within } from "./draw/pen";
import { upperRim } from "./draw/plate";
import { hero } from "./draw/roster";
import { farTree, hill, rays, stars } from "./draw/scenery";
import * as things from "./draw/things";
import { toys } from "./draw/toys";
import { fragment } from "./marks";
import { type Color, colors, downward, glow, ink, mix, qualityPaint, tones } from "./palette";

/** A drawn card: a lit stage in the colour of the quality, and a plate for the name. */
const card = (color: Color): Art => {
  const tone = tones(color);
  const [width, height] = [316, 412];
  const face = box(9, 9, width - 18, height - 30, 38);
  const room = box(22, 22, width - 44, height - 66, 26);
  return picture(
    width,
    height,
    fill(box(0, 0, width, height, 46), ink),
    fill(box(9, 21, width - 18, height - 30, 38), tone.deep),
    downward("face", [tone.light, 0], [tone.base, 0.5], [tone.dark, 1]),
    fill(face, "url(#face)"),
    upperRim(face, tone.shine, 8, 0.85),
    `<radialGradient id="room" cx="0.5" cy="0.6" r="0.72"><stop offset="0" stop-color="${glow}"/><stop offset="0.55" stop-color="${tone.shine}"/><stop offset="1" stop-color="${tone.light}"/></radialGradient>`,
    fill(box(16, 16, width - 32, height - 54, 32), tone.deep),
    fill(room, "url(#room)"),
  );
};

/** The plate for name and number, in front of who stands there. */
const plate = picture(60, 60, fill(box(0, 0, 60, 60, 18), "#3a1d4f", 0.78));

/** The garden at night, under the sky in which heroes arrive. Somebody is still up. */
const garden = (): Art => {
  const [width, height] = [1000, 420];
  const window = (x: number, y: number) =>
    all(fill(oval(x, y, 34), "#ffd257", 0.16), fill(box(x - 7, y - 9, 14, 18, 5), "#ffd98a"));
  const home = (x: number, y: number, color: string) =>
    all(
      fill(box(x - 34, y - 54, 68, 60, 6), color),
      fill(`M${x - 46} ${y - 50}L${x} ${y - 92}L${x + 46} ${y - 50}Z`, color),
    );
  const [far, middle, near] = ["#6a3698", "#4a2577", "#2f1857"];
  const pickets = Array.from({ length: 26 }, (_, index) =>
    box(index * 40 + 4, 300 - ((index * 7) % 5), 20, 80, 9),
  );
  return picture(
    width,
    height,
    hill(width, height, far, 190, 120, 170, 110, 180),
    farTree(180, 150, 1.1, far),
    farTree(820, 138, 1.3, far),
    home(640, 150, far),
    window(640, 122),
    hill(width, height, middle, 250, 220, 262, 214, 246),
    farTree(330, 250, 1.5, middle),
    home(250, 240, middle),
    window(238, 212),
    window(264, 212),
    farTree(760, 236, 1.2, middle),
    fill(pickets.join(""), near),
    fill(box(-20, 322, width + 40, 14, 6), near),
    hill(width, height, near, 356, 338, 362, 340, 356),
  );
};

/** On the card of a hero who can be called from now on: a seal with points. */
const sealEdge = Array.from({ length: 24 }, (_, index) => {
  const [angle, radius] = [(index * Math.PI) / 12, index % 2 ? 47 : 57];
  return `${(62 + radius * Math.sin(angle)).toFixed(1)} ${(62 - radius * Math.cos(angle)).toFixed(1)}`;
}).join("L");
const isNew = picture(124, 124, solid(`M${sealEdge}Z`, "tomato", { weight: 6, shade: 8, rim: 4 }));

interface Pool {
  color: Color;
  /** From the left; the first is the largest. */
  guests: readonly number[];
  thing?: string;
}

/** Head of a pool's card: who may come, in the light of a lantern. Words and the wish stand on its sides. */
const poolBanner = ({ color, guests, thing }: Pool): Art => {
  const [width, height] = [680, 290];
  const tone = tones(color);
  const land = mix(tone.deep, "#2f1857", 0.45);
  const places = [
    [250, 10, 1.2],
    [92, 74, 0.9],
    [436, 70, 0.92],
  ];
  return picture(
    width,
    height,
    within(
      box(0, 0, width, height, 16),
      all(
        `<linearGradient id="air" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${mix(tone.deep, "#20124d", 0.55)}"/><stop offset="1" stop-color="${tone.light}"/></linearGradient>`,
        fill(box(0, 0, width, height, 0), "url(#air)"),
        stars(width, 150),
        rays(340, 170, 460, 16, 0.3),
        hill(width, height, mix(land, tone.base, 0.4), 246, 212, 234, 206, 240),
        farTree(40, 236, 1, mix(land, tone.base, 0.4)),
        farTree(640, 230, 1.1, mix(land, tone.base, 0.4)),
        thing && at(60, 40, thing, 0.95, -10),
        thing && at(500, 26, thing, 0.7, 12),
        ...guests
          .map((id, index) => at(places[index][0] - 60, places[index][1], hero(id), places[index][2]))
          .reverse(),
        hill(width, height, land, 276, 266, 278, 264, 274),
      ),
    ),
  );
};

/**
 * The toy shop: what a bag may hold stands on the shelves, and the bag on the counter before them. The middle is always
 * seen; a taller screen shows more of wall and counter.
 */
const toyShop = (): Art => {
  const [width, height] = [680, 880];
  const middle = height / 2;
  const wood = tones("wood");
  const shelf = (x: number, y: number, length: number) =>
    all(
      fill(box(x + 6, y + 16, length - 12, 18, 6), ink, 0.22),
      solid(box(x, y, length, 18, 7), "wood", { weight: 5, shade: 5, rim: 3 }),
    );
  /** Toys stand with their feet on the board. */
  const row = (first: number, count: number, x: number, step: number, y: number) =>
    toys.slice(first, first + count).map((toy, index) => at(x + index * step, y - 84, toy, 0.88));
  const counter = middle + 166;
  const pennants = Array.from({ length: 10 }, (_, index) => {
    const color = (["tomato", "honey", "leaf", "sky", "berry"] as const)[index % 5];
    const sag = 26 * Math.sin((Math.PI * (index + 0.5)) / 10);
    return solid(`M${index * 68 + 8} ${48 + sag}h52l-26 46Z`, color, { weight: 5, shade: 5, rim: 3 });
  });
  return picture(
    width,
    height,
    `<linearGradient id="room" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#ffb84d"/><stop offset="0.75" stop-color="#ffe3a1"/></linearGradient>`,
    fill(box(0, 0, width, height, 0), "url(#room)"),
    ...Array.from({ length: 9 }, (_, index) => fill(box(index * 80 - 10, 0, 40, height, 0), glow, 0.16)),
    rays(width / 2, middle + 20, 620, 16, 0.3),
    ...pennants,
    shelf(20, middle - 146, width - 40),
    ...row(0, 6, 38, 103, middle - 146),
    shelf(20, middle + 12, 180),
    ...row(6, 2, 24, 86, middle + 12),
    shelf(width - 200, middle + 12, 180),
    ...row(8, 2, width - 196, 86, middle + 12),
    ...row(10, 1, 62, 0, counter + 4),
    ...row(11, 1, width - 150, 0, counter + 4),
    fill(box(-10, counter, width + 20, height, 0), wood.dark),
    ...Array.from({ length: 8 }, (_, index) =>
      fill(box(index * 90 - 6, counter, 5, height, 0), wood.deep, 0.5),
    ),
    solid(box(-20, counter, width + 40, 40, 10), "wood", { weight: 6, shade: 9, rim: 5 }),
  );
};

const pools: Readonly<Record<number, Pool>> = {
  1: { color: "sky", guests: [7, 1, 16], thing: things.letter },
  2: { color: "grape", guests: [6, 9, 18] },
  3: { color: "tomato", guests: [3] },
  4: { color: "leaf", guests: [9] },
  5: { color: "wood", guests: [14] },
};

/** Behind a wish, and the light that runs round it. */
const wish = picture(124, 124, solid(oval(62, 62, 56), "dusk", { weight: 5, shade: 8, rim: 4 }));
const wishRing = picture(
  124,
  124,
  stroke(oval(62, 62, 54), colors.honey, 12),
  stroke(oval(62, 62, 56), "#fff1a8", 4),
);

/** The note of who visits. */
const guest = sliced(
  picture(96, 48, solid("M3 3H92L78 24L92 45H3Z", "berry", { weight: 5, shade: 5, rim: 3 })),
  4,
  30,
  4,
  10,
);

export default [
  {
    package: "Lottery",
    images: {
      ...numbered("zhaohuan_img_kapai_", qualityPaint, card),
      draw_plate: sliced(plate, 20, 20, 20, 20),
      draw_garden: garden(),
      draw_wish: wish,
      draw_wish_ring: wishRing,
      draw_guest: guest,
      draw_new: isNew,
      draw_fragment: picture(110, 110, at(0, 0, fragment, 2.75)),
    },
  },
  {
    package: "resources/UI/Image/BigTexture",
    images: {
      ...Object.fromEntries(
        Object.entries(pools).map(([back, pool]) => [`zhaohuan_img_banner_0${back}`, poolBanner(pool)]),
      ),
      zhaohuan_img_banner_07: toyShop(),
    },
  },
] satisfies ArtFile;
