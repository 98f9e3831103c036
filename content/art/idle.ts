/*
 * Draws the sleeping scene, the cut-open mine and the mine's loose props as vector pictures, and
 * exports them grouped by package. Helpers return pieces of drawing as strings, which are stacked
 * from back to front, so whatever comes later covers what came before. The constants of the mine
 * share one coordinate system whose zero lies 80 below the picture's upper edge. Drawings are
 * built while the module loads, so the constants they use must be declared above them.
 */
import type { Art, ArtFile } from "#layout";
import { all, at, box, fill, glint, oval, picture, solid, stroke, within } from "./draw/pen";
import { plate } from "./draw/plate";
import { hero } from "./draw/roster";
import * as scenery from "./draw/scenery";
import { coin, coins, pickaxe, sprout } from "./draw/things";
import { type Color, colors, glow, ink, mix, tones } from "./palette";

// Idle time

const nap = { width: 580, height: 236 };

/** Somebody dreams beside what has gathered. */
const dream = (() => {
  // These local names are needed: the module's own width and height are declared further down and
  // can't be read yet when this function runs.
  const { width, height } = nap;
  const frame = box(0, 0, width, height, 24);
  const letter = (x: number, y: number, size: number) =>
    stroke(`M${x} ${y}h${size}l${-size} ${size * 1.2}h${size}`, glow, size / 4, 0.9);
  // The outline comes after the clipped scene, so that no hill or coin paints over it.
  return picture(
    width,
    height,
    within(
      frame,
      all(
        scenery.sky("night", width, height),
        scenery.stars(width, 150),
        scenery.moon(70, 62, 34),
        scenery.hill(width, height, "#3f7f78", 170, 140, 168, 136, 160),
        scenery.farTree(500, 156, 0.6, "#2f6a70"),
        scenery.hill(width, height, "#4f9a62", 206, 190, 198, 186, 204),
        fill(oval(300, 214, 90, 12), ink, 0.25),
        at(216, 54, hero(18), 0.66),
        at(350, 128, coins, 0.92),
        at(436, 158, coin, 0.5),
        at(500, 178, coin, 0.42),
        letter(372, 98, 16) + letter(400, 74, 22),
      ),
    ),
    stroke(box(2, 2, width - 4, height - 4, 22), ink, 5),
  );
})();

/** Ground of what a minute yields. */
const yieldPlate = (color: Color) => picture(282, 66, plate(282, 66, { color, radius: 26 }));

// The mine, cut open below the garden

const width = 750;
/** The picture reaches over the upper edge, and far below the design for tall phones. */
const above = 80;
/**
 * Counts the 80 above as well, so in the mine's shifted coordinates the picture ends at 1640.
 */
const height = 1720;
/** Where the garden ends and the mine begins. */
const ground = 318;
const soil = "#8a5a41";
const deep = "#4b2f38";

/**
 * Centred at 190 and 560, the chambers span 37 to 343 and 407 to 713, so each overlaps the
 * ladder's shaft (337 to 413) by 6. A wider pit would creep over the rungs.
 */
const pit = { width: 306, height: 160 };

/**
 * Every lamp repeats the same gradient under the same id, which works only while the definition
 * doesn't depend on x or y.
 */
const lamp = (x: number, y: number) =>
  all(
    `<radialGradient id="lamp"><stop offset="0" stop-color="#ffe9a0" stop-opacity="0.75"/><stop offset="1" stop-color="#ffb84a" stop-opacity="0"/></radialGradient>`,
    `<circle cx="${x}" cy="${y + 12}" r="96" fill="url(#lamp)"/>`,
    stroke(`M${x} ${y - 20}V${y - 4}`, ink, 4),
    solid(box(x - 11, y - 4, 22, 28, 7), "honey", { weight: 4, shade: 5, rim: 3 }),
  );

/** A chamber with beams on both sides, and a lamp on the side of the ladder. */
function chamber(x: number, y: number): string {
  // The arguments are the centre: 190, 445 puts the left upper corner at 37, 365.
  const [left, top] = [x - pit.width / 2, y - pit.height / 2];
  const hollow = box(left, top, pit.width, pit.height, 34);
  // The parameter is the beam's left edge and hides the imported function of that name in here.
  const beam = (at: number) =>
    solid(box(at, top + 6, 20, pit.height - 14, 5), "wood", { weight: 4, shade: 6, rim: 3 });
  // The clip keeps the lamp's glow and the overlong floor inside the round corners. Beams and
  // lintel follow outside it, to lie over the edge of the hollow.
  return all(
    fill(box(left - 7, top - 7, pit.width + 14, pit.height + 14, 40), mix(soil, glow, 0.16)),
    stroke(hollow, ink, 8),
    within(
      hollow,
      all(
        fill(hollow, deep),
        fill(oval(x, y - 30, 150, 70), mix(deep, "#ffb84a", 0.2), 0.8),
        lamp(x + (x < width / 2 ? 106 : -106), top + 34),
        fill(box(left, top + pit.height - 24, pit.width, 40, 0), mix(soil, ink, 0.3)),
        fill(box(left, top + pit.height - 24, pit.width, 5, 0), mix(soil, glow, 0.25)),
      ),
    ),
    beam(left + 8) + beam(left + pit.width - 28),
    solid(box(left - 4, top - 8, pit.width + 8, 20, 6), "wood", { weight: 4, shade: 6, rim: 3 }),
  );
}

/**
 * Rungs stand 30 apart and the last one stays at least 26 above the bottom: from 304 to 962 there
 * are 21, at 328 to 928. The side poles come last to cover the rungs' ends.
 */
const ladder = (top: number, bottom: number) =>
  all(
    fill(box(337, top, 76, bottom - top, 0), deep),
    stroke(`M337 ${top}V${bottom}M413 ${top}V${bottom}`, ink, 6),
    ...Array.from({ length: Math.floor((bottom - top - 20) / 30) }, (_, index) =>
      stroke(`M352 ${top + 24 + index * 30}H398`, tones("wood").base, 8),
    ),
    stroke(`M352 ${top}V${bottom}M398 ${top}V${bottom}`, tones("wood").dark, 9),
  );

/**
 * Scattered by remainders instead of chance, so every build gives the same picture. The lower
 * bound must be greater than the upper one, or the remainder is no number. Pebble 5 lands at x
 * 115, 485 below the start, with size 19, and is gold like every fifth.
 */
const pebbles = (count: number, from: number, to: number) =>
  all(
    ...Array.from({ length: count }, (_, index) => {
      const x = (index * 173) % width;
      const y = from + ((index * 97) % (to - from));
      const size = 8 + ((index * 31) % 16);
      return index % 5 === 0
        ? all(fill(oval(x, y, size, size * 0.8), colors.gold), glint(x - 4, y - 4, 4, 2))
        : fill(oval(x, y, size, size * 0.7), mix(soil, index % 2 ? ink : glow, 0.18));
    }),
  );

/**
 * The rails run 20 above the tunnel's lower edge, which lies at 932 + 134 = 1066.
 */
const rails = 1046;
const tunnel = { top: 932, height: 134 };

/**
 * The sky is moved back up by the same 80 to fill the strip over the garden. Pebbles come before
 * shaft, chambers and tunnel, which hide those in their way; the tunnel also covers the ladder's
 * last 30.
 */
const mine = picture(
  width,
  height,
  at(
    0,
    above,
    all(
      at(0, -above, scenery.sky("morning", width, ground + above)),
      scenery.cloud(610, 60, 0.7),
      scenery.cloud(300, 20, 0.4, 0.7),
      scenery.hill(width, ground + 30, "#a5dfb0", 236, 206, 226, 196, 222),
      scenery.farTree(690, 222, 0.7, "#74bf8d"),
      scenery.hill(width, ground + 30, "#7bcb56", 280, 262, 268, 258, 276),
      scenery.bush(60, 300, 0.5),
      at(560, 168, sprout, 1.1),
      at(618, 176, pickaxe, 1.05),
      `<linearGradient id="soil" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${soil}"/><stop offset="0.6" stop-color="${mix(soil, deep, 0.6)}"/><stop offset="1" stop-color="${deep}"/></linearGradient>`,
      fill(`M0 ${ground}Q190 ${ground - 16} 375 ${ground}T750 ${ground}V${height}H0Z`, "url(#soil)"),
      stroke(`M-5 ${ground}Q190 ${ground - 16} 375 ${ground}T755 ${ground}`, ink, 16),
      stroke(`M-5 ${ground - 3}Q190 ${ground - 19} 375 ${ground - 3}T755 ${ground - 3}`, colors.leaf, 9),
      pebbles(70, ground + 20, height - above),
      ladder(ground - 14, tunnel.top + 30),
      ...[430, 620, 810].flatMap((y) => [chamber(190, y + 15), chamber(560, y + 15)]),
      fill(box(-20, tunnel.top, width + 40, tunnel.height, 0), deep),
      stroke(`M-5 ${tunnel.top}H755M-5 ${tunnel.top + tunnel.height}H755`, ink, 7),
      lamp(120, tunnel.top + 22) + lamp(630, tunnel.top + 22),
      ...Array.from({ length: 13 }, (_, index) =>
        fill(box(8 + index * 60, rails - 2, 26, 18, 4), tones("wood").dark),
      ),
      stroke(`M-5 ${rails}H755`, colors.steel, 7),
    ),
  ),
);

/**
 * The coins come first, so that the cart's side and steel edge hide their lower parts and they
 * seem to lie inside.
 */
const cart = picture(
  190,
  130,
  at(30, 0, coins, 0.72),
  at(84, 4, coins, 0.72),
  at(62, -6, coin, 0.5),
  solid("M14 46H176L160 104H30Z", "wood", { weight: 6, shade: 10, rim: 5 }),
  stroke("M24 66H166M28 84H162", tones("wood").deep, 4, 0.5),
  solid(box(8, 40, 174, 16, 7), "steel", { weight: 5, shade: 4, rim: 3 }),
  ...[54, 136].map((x) => solid(oval(x, 108, 17), "steel", { weight: 5, shade: 6, rim: 3 })),
  ...[54, 136].map((x) => fill(oval(x, 108, 5), ink)),
);

/** Sits on a strap before every hat. */
const headlamp = picture(
  84,
  60,
  `<radialGradient id="shine"><stop offset="0" stop-color="${glow}"/><stop offset="0.35" stop-color="#ffe98a" stop-opacity="0.7"/><stop offset="1" stop-color="#ffd54a" stop-opacity="0"/></radialGradient>`,
  stroke("M6 34Q42 46 78 34", ink, 15),
  stroke("M6 34Q42 46 78 34", tones("wood").base, 7),
  solid(oval(42, 34, 19), "steel", { weight: 5, shade: 5, rim: 3 }),
  fill(oval(42, 34, 11), glow),
  `<circle cx="42" cy="34" r="30" fill="url(#shine)"/>`,
);

/** Nobody yet: a helmet waits on the wall. */
const nobody = picture(
  120,
  120,
  `<g opacity="0.5">${at(8, 12, solid("M10 66C8 30 30 12 52 12S96 30 94 66ZM2 66H102V80H2Z", "stone", { weight: 5, shade: 8, rim: 5 }))}</g>`,
);

/**
 * The three gold specks are joined into one path and filled at once.
 */
const heap = picture(
  236,
  60,
  fill(oval(118, 46, 112, 13), ink, 0.3),
  solid("M14 48C40 18 84 26 118 20S196 18 222 48Z", "#9a6a4a", { weight: 5, shade: 9, rim: 5 }),
  fill(oval(60, 38, 9, 7) + oval(172, 36, 11, 8) + oval(120, 32, 7, 5), colors.gold),
);

export default [
  {
    package: "Hang",
    images: {
      guaji_img_shuimian: dream,
      guaji_img_shijian_left: yieldPlate("sky"),
      guaji_img_shijian_right: yieldPlate("honey"),
    },
  },
  {
    package: "Mining",
    images: {
      mine_cart: cart,
      mine_lamp: headlamp,
      mine_nobody: nobody,
      mine_heap: heap,
      mine_shade: picture(40, 40, fill("M0 0H40V40H0Z", ink, 0.45)) satisfies Art,
    },
  },
  { package: "resources/UI/Image/BigTexture", images: { mine } },
] satisfies ArtFile;
