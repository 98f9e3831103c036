/*
 * Draws what a bean holds, wears or has behind it, as SVG markup. Held things have the middle of
 * the hand at 0, 0, with negative y pointing up, and many pass through turned, which tilts the
 * finished drawing about that point. Capes, light, wings, scarfs and belts use the coordinates of
 * the bean's 256 square instead, so they must not be placed at a hand. Parts are listed from back
 * to front. The brushes come from bean, so outlines match those of the body, and gilded wraps a
 * drawing that is already complete.
 */
import { type Color, colors, glow, ink, mix, tones } from "../palette";
import { small, solid } from "./bean";
import { all, at, box, fill, glint, oval, stroke } from "./pen";

/** Tools and weapons, held at 0, 0 and pointing up. */

const turned = (turn: number, ...parts: string[]) => at(0, 0, all(...parts), 1, turn);
/**
 * Runs from top to bottom along the hand's axis, so top is negative: shaft(-76) is 116 long, 76
 * above the hand and 40 below it. The bottom must be greater than top, or the box gets a negative
 * height.
 */
const shaft = (top: number, bottom = 40) => small(box(-5, top, 10, bottom - top, 5), "wood", 3, 2);

/**
 * The guard spans y -22 to -9 and is painted after the blade, whose lower end at -18 it hides. The
 * grip follows and starts at -10, just under the guard's edge.
 */
export const sword = (metal: Color = "steel", turn = 14) =>
  turned(
    turn,
    small("M-9-18V-88L0-104L9-88V-18Z", metal, 4, 3),
    stroke("M0-86V-24", tones(metal).deep, 3, 0.5),
    small(box(-22, -22, 44, 13, 6), "gold", 4, 3),
    small(box(-6, -10, 12, 30, 5), "wood", 3, 2),
  );

/**
 * The same build as the sword, but shorter and without a separate grip: the guard ends at y -8,
 * and below that the bean's hand, painted later, takes over.
 */
export const dagger = (turn = 20) =>
  turned(
    turn,
    small("M-8-14V-52L0-66L8-52V-14Z", "steel", 4, 3),
    small(box(-16, -18, 32, 10, 5), "dusk", 3, 2),
  );

/**
 * The claw is one path stroked twice, 12 wide in ink and 5 in wood, which leaves an edge of 3.5 on
 * either side; both copies must stay alike. The stone comes later and reaches down to y -73, over
 * the shaft's top at -76.
 */
export const staff = (stone: Color) =>
  turned(
    8,
    shaft(-76),
    stroke("M-17-80C-22-98-10-110 2-108M17-82C20-92 18-98 12-102", ink, 12),
    stroke("M-17-80C-22-98-10-110 2-108M17-82C20-92 18-98 12-102", colors.wood, 5),
    small(oval(0, -88, 15), stone, 7, 4),
    glint(-5, -93, 4, 2.5),
  );

/**
 * The string goes first so that the ends of the wood cover its ends. The arrow lies across at y -6
 * and points right, its head overlapping the last 4 units of the stick.
 */
export const bow = () =>
  turned(
    10,
    stroke("M-8-74L-8 62", glow, 3.5),
    stroke("M-8-76C34-52 34 40-8 64", ink, 15),
    stroke("M-8-76C34-52 34 40-8 64", colors.wood, 7),
    stroke("M-44-6H44", ink, 9),
    stroke("M-44-6H44", colors.oat, 3.5),
    small("M40-18L62-6L40 6Z", "steel", 3, 2),
  );

/**
 * The mark is drawn around its own 0, 0 and placed inside turned, so it tilts together with the
 * shield.
 */
export const shield = (color: Color, mark: string) =>
  turned(
    -6,
    solid("M0-46C14-36 26-34 40-34C42 8 28 32 0 46C-28 32-42 8-40-34C-26-34-14-36 0-46Z", color, 9, 6),
    at(0, -2, mark),
  );

/**
 * The disc is painted after the handle and reaches down to y -26, hiding the handle's top at -30.
 */
export const pan = () =>
  turned(
    16,
    small(box(-6, -30, 12, 60, 6), "wood", 3, 2),
    solid(oval(0, -58, 32), "dusk", 8, 6),
    fill(oval(0, -60, 20), glow),
    fill(oval(3, -59, 9, 8), colors.honey),
  );

/**
 * The shaft ends at -60 and the fork's lower edge lies at -50, so the fork, painted second, covers
 * the joint by 10.
 */
export const trident = () =>
  turned(
    8,
    shaft(-60, 52),
    solid(
      "M-26-100L-32-84L-26-82V-66C-26-54-14-50 0-50S26-54 26-66V-82L32-84L26-100L16-84L12-82V-66H6V-92L10-94L0-112L-10-94L-6-92V-66H-12V-82L-16-84Z",
      "sky",
      5,
      3,
    ),
  );

/**
 * The head spans y -96 to -54 and hides the top 10 units of the shaft.
 */
export const hammer = () =>
  turned(
    14,
    shaft(-64, 36),
    solid(box(-38, -96, 76, 42, 9), "steel", 9, 6),
    stroke("M-18-92V-58M18-92V-58", tones("steel").deep, 4, 0.5),
  );

/**
 * Both blades begin at x 4 and -4, one unit inside the shaft's edges at 5 and -5. They are painted
 * after it, so no gap opens between wood and steel.
 */
export const axe = () =>
  turned(
    14,
    shaft(-92, 40),
    solid("M4-92C34-104 48-84 46-62C44-42 24-36 4-46C12-58 12-78 4-92Z", "steel", 7, 5),
    solid("M-4-88C-24-94-34-80-32-66C-30-52-18-48-4-52Z", "steel", 5, 4),
  );

/**
 * Not tilted, merely lifted by 30: the ball has a radius of 29, so its lowest point rests just
 * above the middle of the hand. The spark is centred near the end of the fuse, and the two must
 * move together.
 */
export const bomb = () =>
  at(
    0,
    -30,
    all(
      stroke("M6-30C8-44 20-48 28-42", ink, 11),
      stroke("M6-30C8-44 20-48 28-42", colors.oat, 4.5),
      solid(oval(0, 0, 29), "dusk", 9, 6),
      small(box(-8, -36, 16, 12, 3), "steel", 3, 2),
      at(
        32,
        -44,
        fill("M0-16L4-5L15-7L7 2L13 12L2 7L-6 16L-6 5L-17 2L-7-4Z", colors.honey) + fill(oval(0, 0, 4), glow),
      ),
      glint(-10, -10, 6, 3.5),
    ),
  );

/**
 * The honey-coloured core comes last and stays within the red flame.
 */
export const torch = () =>
  turned(
    10,
    small("M-7 34L-11-46H11L7 34Z", "wood", 3, 2),
    solid("M0-112C26-90 26-76 20-62C14-50-14-50-20-62C-28-78-12-84-8-98C-4-92 0-92 0-112Z", "tomato", 6, 4),
    fill("M2-84C12-74 12-66 8-60C4-55-6-55-9-60C-12-70-2-72 2-84Z", colors.honey),
  );

/**
 * The strings are painted last because they run over neck, body and sound hole alike, from y -80
 * to 30.
 */
export const lute = () =>
  turned(
    26,
    small(box(-6, -86, 12, 66, 4), "wood", 3, 2),
    small(box(-11, -102, 22, 20, 5), "dusk", 3, 2),
    solid("M0-34C22-34 34-14 34 8C34 30 18 42 0 42S-34 30-34 8C-34-14-22-34 0-34Z", "honey", 8, 6),
    fill(oval(0, 4, 10), ink),
    stroke("M-3-80V30M3-80V30", glow, 2, 0.9),
  );

/**
 * The gradient is written with the id lamp at each call. Its stops depend on no argument, so
 * several lanterns in one document still find the same light. If the light ever takes a colour,
 * the id has to vary with it.
 */
export const lantern = () =>
  at(
    0,
    18,
    all(
      stroke("M-12-8C-12-24 12-24 12-8", ink, 7),
      `<radialGradient id="lamp"><stop offset="0" stop-color="#fff3a6" stop-opacity="0.9"/><stop offset="1" stop-color="#ffd54a" stop-opacity="0"/></radialGradient>`,
      `<circle cy="14" r="44" fill="url(#lamp)"/>`,
      small("M-18-4H18L22 30H-22Z", "honey", 4, 3),
      fill("M-10 4H10L12 24H-12Z", glow),
      small(box(-22, -12, 44, 11, 5), "dusk", 3, 2),
      small(box(-25, 27, 50, 11, 5), "dusk", 3, 2),
    ),
  );

/**
 * Handle and spout come before the can, whose body covers the places where they join.
 */
export const wateringCan = () =>
  at(
    -2,
    10,
    all(
      stroke("M-18-10C-30-44 20-44 18-12", ink, 13),
      stroke("M-18-10C-30-44 20-44 18-12", colors.steel, 5),
      solid("M16 16L34-16L44-10L28 32Z", "steel", 4, 3),
      small("M26-20L38-30L52-18L44-6Z", "steel", 3, 2),
      solid("M-22-10H22L26 34H-26Z", "steel", 7, 5),
      at(0, 14, fill("M0-12C8-2 10 2 8 7C5 13-5 13-8 7C-10 2-8-2 0-12Z", colors.sky)),
    ),
  );

/**
 * The red tassel is last: it covers the joint where the head, ending at -74, overlaps the shaft's
 * top at -84.
 */
export const spear = () =>
  turned(
    8,
    shaft(-84, 56),
    small("M0-122L16-92L0-74L-16-92Z", "steel", 5, 3),
    small("M-14-76H14L8-60L0-66L-8-60Z", "tomato", 3, 2),
  );

/**
 * The pages are a smaller copy of the cover, from x -32 to 32 instead of -38 to 38, and set
 * higher, so the cover shows at the sides and below.
 */
export const book = (color: Color) =>
  at(
    0,
    -14,
    all(
      small("M-38-22C-22-30-8-26 0-18C8-26 22-30 38-22V24C22 16 8 20 0 28C-8 20-22 16-38 24Z", color, 4, 0),
      small("M-32-26C-18-32-6-28 0-20C6-28 18-32 32-26V16C18 10 6 14 0 22C-6 14-18 10-32 16Z", "paper", 4, 2),
      stroke("M0-18V20M-24-14L-10-10M-24-4L-10 0M24-14L10-10M24-4L10 0", colors.husk, 3.5),
    ),
  );

/**
 * The longest parts reach y -112, and the star is painted over the top of the shaft.
 */
export const scepter = () =>
  turned(
    10,
    shaft(-60, 40),
    solid("M0-112L10-92L32-90L16-74L20-52L0-62L-20-52L-16-74L-32-90L-10-92Z", "gold", 6, 5),
  );

/** A cloak seen behind the body, with a golden hem. */
export const cape = (color: Color) => {
  // Outline in the bean's square, not around a hand. Its lower edge, from 2 226 to 254 226, is
  // repeated in hem.
  const cloth =
    "M88 108C50 124 16 176 2 226C16 240 40 230 54 238C70 246 92 234 128 236S186 246 202 238C216 230 240 240 254 226C240 176 206 124 168 108Z";
  // The lower edge of cloth, left open so that no line runs across the top. Both strings must
  // change together, or the gold leaves the edge.
  const hem = "M2 226C16 240 40 230 54 238C70 246 92 234 128 236S186 246 202 238C216 230 240 240 254 226";
  // The hem is centred on the edge, so about 13 of its 26 units fall inside the cloth. The ink
  // outline is stroked once more at the end to lie over the gold.
  return all(
    solid(
      cloth,
      // Darker than the beans of its colour, or it would not be seen behind them.
      mix(tones(color).deep, ink, 0.25) as Color,
      0,
      9,
      all(
        fill("M64 110L34 260H62L86 110ZM192 110L222 260H194L170 110Z", tones(color).deep, 0.4),
        stroke(hem, colors.gold, 26),
        stroke(hem, tones("gold").shine, 8),
      ),
    ),
    stroke(cloth, ink, 7),
  );
};

/** Light around a hero. */
export const halo = all(
  `<radialGradient id="halo"><stop offset="0.35" stop-color="#fffbd0"/><stop offset="0.72" stop-color="#ffe36a" stop-opacity="0.95"/><stop offset="1" stop-color="#ffc93a" stop-opacity="0"/></radialGradient>`,
  `<circle cx="128" cy="132" r="140" fill="url(#halo)"/>`,
  fill(
    Array.from({ length: 12 }, (_, index) => {
      // Twelve rays stand 30 degrees apart and are 12 wide, which leaves gaps of 18. Index 0 runs
      // from -6 to 6 degrees, index 1 from 24 to 36; the result is in radians for Math.sin and
      // Math.cos.
      const [from, to] = [(index - 0.2) * 30, (index + 0.2) * 30].map((turn) => (turn * Math.PI) / 180);
      // Angle 0 points straight up and grows clockwise, hence sine for x and minus cosine for y.
      // At 6 degrees the result is "142.4 -5.2".
      const end = (turn: number) =>
        `${(128 + 138 * Math.sin(turn)).toFixed(1)} ${(132 - 138 * Math.cos(turn)).toFixed(1)}`;
      // A thin triangle from the centre of the light. The twelve subpaths are joined into one
      // fill, so they share a single opacity.
      return `M128 132L${end(from!)}L${end(to!)}Z`;
    }).join(""),
    glow,
    0.55,
  ),
);

/** A pair of wings behind the shoulders. */
export const wings = (() => {
  // The left wing; its feathers' lines are part of it and get mirrored too.
  const wing = solid(
    "M96 150C70 150 44 138 22 108C6 84-6 54-8 22C8 34 20 40 34 42C28 30 26 20 26 8C46 34 70 50 88 74C104 96 112 124 96 150Z",
    "paper",
    12,
    7,
    stroke("M8 66C30 88 54 100 84 104M14 94C36 112 58 122 88 126", tones("husk").deep, 5, 0.5),
  );
  // The translation by 256 brings the flipped wing back into the square: x becomes 256 - x, so 96
  // lands at 160 and -8 at 264. Both tips stand outside the square, and the scaling at the end of
  // bean makes room for them.
  return all(wing, `<g transform="translate(256 0) scale(-1 1)">${wing}</g>`);
})();

/** A crown of light that floats over the highest. */
export const lightCrown = all(
  `<radialGradient id="crownlight"><stop offset="0.3" stop-color="#ffffff"/><stop offset="1" stop-color="#fff6b0" stop-opacity="0"/></radialGradient>`,
  `<ellipse cx="128" cy="32" rx="92" ry="40" fill="url(#crownlight)"/>`,
  solid("M82 52L70 6L104 26L128 4L152 26L186 6L174 52C146 44 110 44 82 52Z", "honey", 6, 8),
  fill(`${oval(104, 38, 6)}${oval(128, 36, 7)}${oval(152, 38, 6)}`, glow),
);

/** Both ways one after the other: the same as at once, in a quarter of the time. */
const wider = (radius: number, result: string) =>
  `<feMorphology in="SourceAlpha" operator="dilate" radius="${radius} 0"/><feMorphology operator="dilate" radius="0 ${radius}" result="${result}"/>`;

/** A golden line around whatever is drawn. */
export const gilded = (content: string) =>
  all(
    `<filter id="gilded" x="-15%" y="-15%" width="130%" height="130%">${wider(7, "wide")}<feFlood flood-color="${colors.gold}"/><feComposite in2="wide" operator="in" result="rim"/>${wider(10, "wider")}<feFlood flood-color="${ink}"/><feComposite in2="wider" operator="in" result="edge"/><feMerge><feMergeNode in="edge"/><feMergeNode in="rim"/><feMergeNode in="SourceGraphic"/></feMerge></filter>`,
    `<g filter="url(#gilded)">${content}</g>`,
  );

/**
 * Bean adds this without the shift that hats get, so one path has to fit all shapes. The hanging
 * end is painted after the band.
 */
export const scarf = (color: Color) =>
  all(
    solid("M66 176C104 196 160 196 202 174L204 196C162 218 104 218 62 198Z", color, 6, 4),
    small("M76 200L70 230L96 232L98 208Z", color, 4, 3),
  );

/**
 * Placed like the scarf, at fixed coordinates. The buckle comes last and is a little taller than
 * the band.
 */
export const belt = (color: Color = "wood") =>
  all(
    solid("M60 188C104 206 160 206 202 186L198 206C158 224 104 224 64 208Z", color, 5, 3),
    small(box(118, 196, 24, 22, 5), "gold", 3, 2),
  );
