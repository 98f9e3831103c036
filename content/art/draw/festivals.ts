/*
 * Draws the goods and scenes of events as SVG markup in a 100 by 100 square, y growing downwards.
 * Most pieces are constants put together once at load; those that take a colour, a stall or goods
 * are functions. Parts are painted from back to front, so the order inside a call to all decides
 * what covers what. What belongs inside a body, such as honey, icing or wickerwork, goes to solid
 * as its last argument and is not painted afterwards.
 */
import { type Color, colors, glow, ink, tones } from "../palette";
import { all, at, box, fill, glint, oval, stroke } from "./pen";
import { solid } from "./things";

/** What the weeks of events are about, each drawn into a square of 100 x 100. */

/** A glass with a lid; what it holds lies behind the light on it. */
const jar = (glass: Color, lid: string, content: string) =>
  all(
    solid("M22 28H78C92 40 94 80 84 90C74 97 26 97 16 90C6 80 8 40 22 28Z", glass, 6, 4, content),
    glint(25, 56, 4.5, 13, 12),
    lid,
  );

/**
 * The lid of the honey jar: a frilled cover with dots at x 30, 50 and 70. Inside basket the name
 * cloth means that function's colour parameter, not this drawing.
 */
const cloth = all(
  solid(
    "M16 28C10 18 18 8 50 8S90 18 84 28C88 36 80 40 74 34C66 42 58 42 50 36C42 42 34 42 26 34C20 40 12 36 16 28Z",
    "tomato",
    4,
    3,
  ),
  ...[30, 50, 70].map((x) => fill(oval(x, 20, 4), glow)),
);

/**
 * The label travels in the lid argument although it sits on the glass: jar paints the lid after
 * its streak of light, so the paper stays clear of it. The honey starts near y 44 while the glass
 * starts at 28, which leaves the top of the jar empty.
 */
export const honeyJar = jar(
  "#fff0c2",
  all(cloth, solid(box(30, 54, 40, 26, 6), "paper", 3, 0), fill(oval(50, 67, 8), colors.honey)),
  fill("M0 44Q25 36 50 44T100 44V100H0Z", colors.honey),
);

/** Fireflies that lend their light. */
export const glowJar = jar(
  "#5b5f9e",
  solid(box(24, 12, 52, 20, 7), "wood", 4, 3),
  all(
    ...[
      [34, 50, 7],
      [62, 44, 6],
      [52, 66, 9],
      [72, 74, 6],
      [28, 78, 6],
    ].map(([x, y, size]) =>
      all(
        fill(oval(x, y, size * 2.2), "#ffe45c", 0.28),
        fill(oval(x, y, size), "#ffe45c"),
        fill(oval(x, y, size / 2), glow),
      ),
    ),
  ),
);

/** Turns in the wind, as the mill does. */
export const pinwheel = all(
  solid(box(45, 46, 10, 52, 4), "wood", 4, 2),
  ...(["tomato", "honey", "sky", "leaf"] as const).map((color, index) =>
    at(50, 42, solid("M0 0C-4-18 4-36 24-38C30-24 20-8 0 0Z", color, 4, 3), 1, 90 * index),
  ),
  solid(oval(50, 42, 7), "gold", 2, 2),
);

/**
 * The red middle panel follows the same two scallops, from 27 to 50 to 73 at y 56, as the canopy's
 * lower edge. Change one path and the other must follow.
 */
export const umbrella = all(
  stroke("M50 20V82C50 96 68 96 68 82", ink, 13),
  stroke("M50 20V82C50 96 68 96 68 82", colors.wood, 5),
  solid(
    "M4 56C6 24 28 10 50 10S94 24 96 56C88 48 78 48 73 56C66 48 56 48 50 56C44 48 34 48 27 56C22 48 12 48 4 56Z",
    "honey",
    6,
    5,
    fill("M50 10C36 20 28 38 27 56C34 48 44 48 50 56C56 48 66 48 73 56C72 38 64 20 50 10Z", colors.tomato),
  ),
  solid(oval(50, 8, 5), "gold", 0, 2),
);

/**
 * Built upwards from the plate. The upper tier ends at y 58 and the lower begins at 54, so 4 units
 * overlap and no gap shows. The candle is one line drawn twice, 11 wide in ink and 5 in blue,
 * which leaves an edge of 3 on either side.
 */
export const cake = all(
  solid("M4 82H96C92 94 80 97 50 97S8 94 4 82Z", "steel", 4, 3),
  solid(
    box(10, 54, 80, 32, 7),
    "berry",
    6,
    4,
    fill("M0 54H100V64Q92 74 84 64Q75 76 66 64Q58 74 50 64Q42 76 33 64Q25 74 16 64Q8 74 0 64Z", glow),
  ),
  solid(
    box(24, 30, 52, 28, 7),
    "paper",
    6,
    4,
    fill("M0 30H100V39Q84 48 72 39Q61 50 50 39Q39 50 28 39Q14 48 0 39Z", colors.berry),
  ),
  stroke("M50 30V18", ink, 11) + stroke("M50 30V18", colors.sky, 5),
  solid("M50 2C58 10 57 18 50 18S42 10 50 2Z", "honey", 0, 0),
);

/** The moon over the late market. */
export const moonStall = (stall: string) =>
  all(
    at(14, 26, stall, 0.74),
    solid("M76 4C60 6 54 26 68 36C80 44 94 38 96 28C84 32 72 20 76 4Z", tones("honey"), 3, 3),
  );

/**
 * The pale bell comes after the wooden body because it covers the body's cut end near x 84 to 98.
 */
export const horn = all(
  solid("M6 30C20 62 44 70 66 60L84 30L98 78L72 88C36 92 10 70 2 34Z", "wood", 7, 5),
  solid("M84 28C94 30 102 52 100 68C98 80 92 84 86 78C78 68 78 36 84 28Z", "paper", 4, 3),
  solid("M36 66L46 66L46 84L34 81Z", "gold", 3, 2),
  solid(oval(5, 32, 6, 5), "gold", 2, 2),
);

/** What events sell: a basket, and what looks out of it. */
export const basket = (cloth: Color, ...goods: string[]) =>
  all(
    stroke("M20 52C16 0 84 0 80 52", ink, 15) + stroke("M20 52C16 0 84 0 80 52", tones("wood").shine, 6),
    ...goods,
    solid(
      "M12 54H88L81 88Q80 94 73 94H27Q20 94 19 88Z",
      "wood",
      7,
      3,
      [66, 80].map((y) => stroke(`M8 ${y}H92`, tones("wood").deep, 3, 0.5)).join("") +
        [34, 50, 66].map((x) => stroke(`M${x} 50V98`, tones("wood").deep, 3, 0.35)).join(""),
    ),
    solid("M6 46H94V58Q86 70 78 58Q69 70 60 58Q50 70 41 58Q32 70 23 58Q14 70 6 58Z", cloth, 4, 3),
  );

/** On whatever costs less than usual. */
export const priceTag = (color: Color) =>
  all(
    stroke("M74 26C84 10 96 12 94 2", ink, 5),
    solid(
      "M10 50L46 14Q50 10 56 10H82Q90 10 90 18V44Q90 50 86 54L50 90Q45 95 40 90L10 60Q5 55 10 50Z",
      color,
      6,
      4,
    ),
    fill(oval(74, 26, 8), ink) + fill(oval(74, 26, 4), glow),
    stroke("M60 42L38 74", glow, 8) + fill(oval(38, 48, 7) + oval(60, 68, 7), glow),
  );
