/*
 * Builds garden scenery as strings of SVG, which a caller joins from back to front, since later
 * pieces cover earlier ones. Most plants and things are drawn about a local 0, 0 and moved and
 * scaled by `at`, while sky, hills, wall, stars, dusk and moon compute their places directly in
 * the coordinates of the picture. Toy-like pieces go through the local `solid`, which fixes the
 * line at 6; the island and the lantern call `painted` for weights of their own. Scattered things
 * take their places from index arithmetic instead of chance, so the same arguments give the same
 * picture.
 */
import { type Color, colors, glow, ink, mix, tones } from "../palette";
import { all, at, box, fill, oval, solid as painted, stroke } from "./pen";

/** Pieces of the garden. Far things have no line and lean to the colour of the air; near ones are drawn like toys. */

const solid = (d: string, color: Color, shade = 12, rim = 7, pattern = "") =>
  painted(d, color, { weight: 6, shade, rim, pattern });

/** Hours of the day: colours of the air from the zenith down to the horizon, and what the land takes on from them. */
export const hours = {
  morning: { sky: ["#3fb0ea", "#8fdaf0", "#fff0c4"], air: "#c9efe6", shade: 0 },
  night: { sky: ["#2a2260", "#5a4a9c", "#c98bb8"], air: "#57509a", shade: 0.55 },
} as const;
/**
 * Follows the keys of the table, so a new hour there is accepted here without a second list.
 */
export type Hour = keyof typeof hours;

export const sky = (hour: Hour, width: number, height: number) => {
  // `as const` keeps the colours a tuple of three, which this unpacking relies on. The gradient is
  // measured by the box of the rectangle, so the middle colour sits at 55% of whatever height is
  // given: at 550 for a height of 1000.
  const [top, middle, low] = hours[hour].sky;
  return all(
    `<linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="0.55" stop-color="${middle}"/><stop offset="1" stop-color="${low}"/></linearGradient>`,
    `<rect width="${width}" height="${height}" fill="url(#sky)"/>`,
  );
};

/** A fan of soft light from x, y. */
export const rays = (x: number, y: number, reach: number, count = 14, opacity = 0.16) => {
  // A triangle with its tip at 0, 0, pointing up and opening to 0.22 of the reach, which is about
  // 12.6 degrees. The default 14 beams stand 25.7 degrees apart, so the gaps are about as wide as
  // the light; many more beams would overlap and brighten each other.
  const beam = (turn: number) =>
    `<path d="M0 0L${-reach * 0.11} ${-reach}H${reach * 0.11}Z" transform="rotate(${turn.toFixed(1)})" fill="url(#ray)"/>`;
  // User space units hold the centre of the gradient at the tip that the beams share; by default
  // it would sit in the middle of each beam's own box. Light starts at twice `opacity`, 0.32 by
  // default, and is gone at `reach`.
  return at(
    x,
    y,
    all(
      `<radialGradient id="ray" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${reach}"><stop offset="0" stop-color="${glow}" stop-opacity="${opacity * 2}"/><stop offset="1" stop-color="${glow}" stop-opacity="0"/></radialGradient>`,
      ...Array.from({ length: count }, (_, index) => beam((index * 360) / count + 6)),
    ),
  );
};

/**
 * `color` changes the body alone. The bluish belly keeps its tint, but its strength follows the
 * opacity, 0.28 * 0.95 = 0.27 by default, so a faint cloud has a faint shadow too.
 */
export const cloud = (x: number, y: number, scale: number, opacity = 0.95, color: string = glow) =>
  at(
    x,
    y,
    all(
      fill(
        "M-120 30C-150 30-156-8-122-14C-124-50-72-62-52-36C-36-76 34-74 44-34C66-56 112-44 108-10C146-10 146 30 112 30Z",
        color,
        opacity,
      ),
      fill(
        "M-120 30C-144 30-150 6-134-6C-130 16-96 14-80 8C-56 26-20 20-4 6C20 26 64 22 78 6C98 14 122 8 130-4C142 10 134 30 112 30Z",
        "#9fd6ea",
        0.28 * opacity,
      ),
    ),
    scale,
  );

/** Land without a line, from the height y down to the lower edge; `waves` are the heights of its back. */
export function hill(width: number, bottom: number, color: string, ...waves: number[]): string {
  // Needs two heights or more: the first lies on the left edge, the last on the right, the others
  // evenly between. Three heights over a width of 600 give a step of 300.
  const step = width / (waves.length - 1);
  const back = waves
    .slice(1)
    .map((height, index) => {
      // After the slice, `waves[index]` is the height where this piece begins and `height` the one
      // where it ends. The control points lie level with those ends, so the back runs flat through
      // each height and neighbouring pieces join without a kink. With a width of 600 and the
      // heights 100, 60, 90 the first piece is C120 100 180 60 300 60.
      const x = (index + 1) * step;
      return `C${(x - step * 0.6).toFixed(0)} ${waves[index]} ${(x - step * 0.4).toFixed(0)} ${height} ${x.toFixed(0)} ${height}`;
    })
    .join("");
  // From the last height the outline drops to `bottom` and returns along it to the left edge.
  return fill(`M0 ${waves[0]}${back}V${bottom}H0Z`, color);
}

/** Trees of this land are heads of broccoli. */
export const tree = (
  x: number,
  y: number,
  scale: number,
  color: Color = "#4fae4a",
  trunk: Color = "#a9cf6a",
) =>
  at(
    x,
    y,
    all(
      solid("M-14 0C-8-30-12-50-26-70H28C14-50 10-30 18 0Z", trunk, 8, 4),
      solid(
        "M-62-62C-96-74-84-118-54-114C-54-152-6-164 8-136C34-158 74-136 64-108C96-104 92-62 60-62C44-46 18-54 0-58C-20-48-48-48-62-62Z",
        color,
      ),
      fill(
        `${oval(-34, -96, 8, 5)}${oval(-6, -122, 9, 6)}${oval(34, -112, 8, 5)}${oval(10, -90, 8, 5)}${oval(50, -84, 7, 4)}`,
        tones(color).shine,
        0.6,
      ),
    ),
    scale,
  );

/** A tree far away: only its shape. */
export const farTree = (x: number, y: number, scale: number, color: string) =>
  at(
    x,
    y,
    fill(
      "M-10 0V-50C-44-46-62-84-36-100C-36-134 6-142 16-118C44-128 62-96 44-80C48-58 26-48 10-52V0Z",
      color,
    ),
    scale,
  );

/**
 * Rooted at its origin, with blades up to 40 high at scale 1.
 */
export const tuft = (x: number, y: number, scale = 1, color: string = colors.leaf) =>
  at(
    x,
    y,
    fill(
      "M-22 2C-20-12-26-20-30-26C-16-22-12-14-10-6C-10-20-6-32 0-40C4-30 8-18 8-6C12-16 20-24 30-26C24-16 22-8 22 2Z",
      color,
    ),
    scale,
  );

/**
 * x, y is the middle of the blossom, not the foot: the stem hangs 34 below it at scale 1.
 */
export const flower = (x: number, y: number, color: Color, scale = 1) => {
  // Turns about 0, 0, where the inner end of the ellipse nearly touches, so five turns of 72
  // degrees close the ring.
  const petal = (turn: number) => `<ellipse cy="-11" rx="7.5" ry="10" transform="rotate(${turn})"/>`;
  // The petals are painted twice. The second pass has no line and covers the ink where petals
  // overlap, which leaves an outline around the whole blossom.
  return at(
    x,
    y,
    all(
      stroke("M0 34Q-3 16 0 0", tones("leaf").dark, 5),
      `<g fill="${tones(color).base}" stroke="${ink}" stroke-width="3.5">${[0, 72, 144, 216, 288].map(petal).join("")}</g>`,
      `<g fill="${tones(color).base}">${[0, 72, 144, 216, 288].map(petal).join("")}</g>`,
      `<circle r="6.5" fill="${colors.honey}" stroke="${ink}" stroke-width="3"/>`,
    ),
    scale,
  );
};

/** A garden wall of rounded stones, `width` long and `height` high, its upper edge at y. */
export function wall(y: number, width: number, height: number, color: Color = "#e3b98a"): string {
  const tone = tones(color);
  // Rounds to whole courses of 46: a height of 200 gives 4.
  const rows = Math.round(height / 46);
  const stones: string[] = [];
  for (let row = 0; row < rows; row++)
    for (let column = -1; column < width / 92 + 1; column++) {
      // Odd rows move by half a stone, so that the joints do not line up. The loop starts at
      // column -1 because such a row would otherwise begin with a gap at the left; its first stone
      // now starts at -42.
      const shift = row % 2 ? 46 : 0;
      const narrow = (column * 5 + row * 3) % 4 === 0 ? 6 : 0;
      const stone = box(column * 92 + shift + 4, y + 34 + row * 46 + 3, 84 - narrow, 40, 12);
      // The 35 keeps the index from going below zero in column -1. In row 0 it gives 28 % 3 = 1,
      // the light tone; without it -7 % 3 is -1, which picks no colour.
      const tint = [tone.base, tone.light, mix(tone.base, tone.dark, 0.35)][(column * 7 + row * 5 + 35) % 3];
      stones.push(
        fill(stone, tint),
        stroke(`M${column * 92 + shift + 18} ${y + 34 + row * 46 + 10}h44`, tone.shine, 4, 0.7),
      );
    }
  // The backing shows as mortar between the stones and ends at y + height + 34, because the
  // courses begin 34 below y. The shadow must come before the coping, which covers its upper half
  // and leaves 8 visible. The coping reaches 30 past both sides, so its rounded ends fall outside
  // the width.
  return all(
    fill(`M-10 ${y + 20}H${width + 10}V${y + height + 34}H-10Z`, tone.deep),
    ...stones,
    fill(`M-10 ${y + 30}H${width + 10}v16H-10Z`, ink, 0.28),
    solid(box(-30, y, width + 60, 38, 14), "oat", 9, 6),
  );
}

/**
 * Leaves come first, so that the root covers their lower ends. The tip of the root lies 42 below y
 * at scale 1.
 */
export const carrot = (x: number, y: number, scale: number, turn = 0) =>
  at(
    x,
    y,
    all(
      solid(
        "M-6-96C-30-110-34-150-22-172C-6-160-2-130-2-100ZM6-96C30-110 40-146 30-168C12-158 4-130 2-100Z",
        "leaf",
      ),
      solid("M0-94C-2-130-6-160 2-186C14-160 12-126 8-94Z", "leaf"),
      solid("M-44-72C-46-98-20-106 0-102C22-106 48-98 44-72C40-30 18 24 0 42C-18 24-40-30-44-72Z", "#ff9436"),
      stroke("M-40-56H-16M36-30H14M-28-14H-10", tones("#ff9436").deep, 5, 0.55),
    ),
    scale,
    turn,
  );

export const bush = (x: number, y: number, scale: number, color: Color = "#58b84b") =>
  at(
    x,
    y,
    all(
      solid(
        "M-120 20C-150-10-130-56-92-52C-84-96-26-104-8-72C14-106 76-96 82-56C122-62 144-14 118 20Z",
        color,
        16,
        9,
      ),
      fill(
        `${oval(-76, -20, 10, 6)}${oval(-22, -44, 12, 7)}${oval(48, -36, 11, 7)}${oval(86, -10, 9, 5)}`,
        tones(color).shine,
        0.6,
      ),
    ),
    scale,
  );

/**
 * The cap follows the stem and hides its upper edge.
 */
export const mushroom = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    all(
      solid("M-16-40H16C14-20 22-8 20 2H-20C-22-8-14-20-16-40Z", "paper", 7, 4),
      solid("M-48-38C-50-72-22-92 0-92S50-72 48-38C30-28-30-28-48-38Z", "tomato", 10, 6),
      fill(`${oval(-20, -62, 8, 7)}${oval(10, -72, 9, 7)}${oval(28, -50, 7, 6)}`, glow),
    ),
    scale,
  );

export const stars = (width: number, height: number) =>
  Array.from({ length: 46 }, (_, index) => {
    // A steady step for x and a squared one for y keep the stars from falling into slanting rows.
    // In 640 x 460, index 3 lands at 591, 333. Both sizes must be above zero, or the remainder is
    // not a number.
    const x = (index * 197) % width;
    const y = (index * index * 37) % height;
    return fill(oval(x, y, index % 5 === 0 ? 4 : 2.2), glow, 0.5 + (index % 4) * 0.14);
  }).join("");

/** Evening over everything that is already there, with fireflies. */
export const dusk = (width: number, top: number, bottom: number) =>
  all(
    `<linearGradient id="dusk" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#3a2a80" stop-opacity="0"/><stop offset="0.25" stop-color="#2c2178" stop-opacity="0.55"/><stop offset="1" stop-color="#0e3570" stop-opacity="0.62"/></linearGradient>`,
    `<rect y="${top}" width="${width}" height="${bottom - top}" fill="url(#dusk)"/>`,
    `<radialGradient id="firefly"><stop offset="0" stop-color="#fff9b0"/><stop offset="0.3" stop-color="#ffe45c" stop-opacity="0.6"/><stop offset="1" stop-color="#ffe45c" stop-opacity="0"/></radialGradient>`,
    ...Array.from({ length: 16 }, (_, index) => {
      const x = (index * 173 + 40) % width;
      // Keeps the centres at least 60 below `top` and more than 40 above `bottom`, so the two must
      // lie more than 100 apart. Between 200 and 600, index 3 gives 260 + 753 % 300 = 413.
      const y = top + 60 + ((index * 251) % (bottom - top - 100));
      return `<circle cx="${x}" cy="${y}" r="${9 + (index % 3) * 4}" fill="url(#firefly)"/>`;
    }),
  );

/**
 * The halo goes beneath the disc, and the craters are fractions of the radius, so the face looks
 * the same at any size.
 */
export const moon = (x: number, y: number, radius: number) =>
  all(
    fill(oval(x, y, radius * 1.5), glow, 0.12),
    fill(oval(x, y, radius), "#fff3c4"),
    fill(
      `${oval(x - radius * 0.3, y - radius * 0.2, radius * 0.2)}${oval(x + radius * 0.35, y + radius * 0.25, radius * 0.15)}${oval(x + radius * 0.1, y - radius * 0.5, radius * 0.1)}`,
      "#ecd49a",
    ),
  );

export const pumpkin = (x: number, y: number, scale: number, color: Color = "#ff8f33") =>
  at(
    x,
    y,
    all(
      solid("M-6-76C-10-96 2-104 16-104L14-90C8-88 8-82 8-74Z", "leaf", 5, 3),
      solid("M0-80C50-92 82-60 80-34C78-4 50 4 0 2C-50 4-78-4-80-34C-82-60-50-92 0-80Z", color, 14, 9),
      stroke("M-22-76C-44-50-44-20-24 0M22-76C44-50 44-20 24 0M0-78V0", tones(color).deep, 5, 0.4),
    ),
    scale,
  );

/**
 * Zero shade and rim leave a flat oval with its line. The lighter water is set 4 right and 6 down,
 * so the darker band is 16 wide at the left and top but 8 at the right and 4 below, which makes
 * the surface look sunken.
 */
export const pond = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    all(
      solid(oval(0, 0, 150, 46), "#4fc3ea", 0, 0),
      fill(oval(4, 6, 138, 36), "#7fdcf4"),
      stroke("M-90-6H-50M20 16H80M-30 22H-4", glow, 6, 0.8),
      solid("M60-12L96-20A34 13 0 1 1 62-24Z", "leaf", 5, 3),
      at(
        86,
        -24,
        fill("M-14 0C-16-14-6-18 0-24C6-18 16-14 14 0Z", colors.berry) +
          stroke("M-14 0C-16-14-6-18 0-24C6-18 16-14 14 0Z", ink, 4),
      ),
    ),
    scale,
  );

export const rock = (x: number, y: number, scale: number, color: Color = "steel") =>
  at(x, y, solid("M-70 6C-84-30-46-66-14-70C30-76 74-40 70 6Z", color, 14, 8), scale);

/**
 * The roof is painted after the walls to cover their upper edge.
 */
export const house = (x: number, y: number, scale: number, roof: Color = "tomato") =>
  at(
    x,
    y,
    all(
      solid("M-58 4V-70H58V4Z", "paper", 8, 0),
      solid("M-18 4V-32a18 18 0 0 1 36 0V4Z", "wood", 5, 3),
      solid(oval(38, -42, 11), "sky", 4, 3),
      solid("M-84-62C-60-128-22-150 0-152C22-150 60-128 84-62C50-74-50-74-84-62Z", roof, 12, 8),
      fill(`${oval(-28, -100, 9, 7)}${oval(18, -118, 10, 8)}${oval(44, -86, 8, 6)}`, glow),
    ),
    scale,
  );

interface Ground {
  grass: Color;
  earth: Color;
}

/** A piece of garden that floats in the air, 640 x 460; things stand on it around y 190. */
export const island = ({ grass, earth }: Ground, ...things: string[]) => {
  const tone = tones(earth);
  // Grass comes after the earth because its scalloped fringe hides the straight upper edge at 226.
  // `things` are placed by the caller and painted last in the order given, so those standing
  // further back must come first.
  return all(
    fill(oval(320, 436, 170, 16), ink, 0.16),
    painted(
      "M64 226C70 300 150 330 190 372C220 410 280 424 322 424C372 424 410 404 440 372C484 332 570 300 576 226Z",
      earth,
      { weight: 7, shade: 22, rim: 0 },
    ),
    stroke("M150 290L176 318M250 340L262 382M390 330L372 372M486 282L462 310", tone.deep, 8, 0.4),
    fill(
      `${oval(220, 300, 20, 12)}${oval(350, 310, 26, 14)}${oval(450, 262, 16, 10)}${oval(300, 372, 15, 9)}`,
      tone.light,
      0.7,
    ),
    painted(
      "M40 214C40 160 170 134 320 134S600 160 600 214C600 240 578 248 560 240C546 262 512 262 500 246C482 270 440 270 424 250C404 276 356 276 338 254C316 278 270 276 254 252C234 272 196 270 180 248C162 264 130 262 118 242C96 252 40 246 40 214Z",
      grass,
      { weight: 7, shade: 16, rim: 10 },
    ),
    fill(oval(320, 196, 220, 40), tones(grass).light, 0.55),
    ...things,
  );
};

/** A paper lantern on its string; 0, 0 is a little above its body. */
export const lantern = (color: Color) =>
  all(
    stroke("M0-30V10", ink, 4),
    painted("M0 12C30 12 36 30 36 46S30 80 0 80-36 62-36 46-30 12 0 12Z", color, {
      weight: 5,
      shade: 9,
      rim: 5,
    }),
    stroke("M-14 16Q-26 46-14 76M14 16Q26 46 14 76", tones(color).deep, 3, 0.4),
    painted(box(-18, 6, 36, 10, 4), "honey", { weight: 4, shade: 3, rim: 2 }),
    painted(box(-18, 76, 36, 10, 4), "honey", { weight: 4, shade: 3, rim: 2 }),
  );
