import { type Color, colors, glow, ink, type Tones, tones } from "../palette";
import { all, at, box, fill, glint, mirrored, oval, solid as painted, stroke } from "./pen";

/**
 * The things of the game, each drawn into a square of 100 x 100.
 * Menus, items, currencies and shop goods show the same things in other sizes and frames.
 */

/** The pen for things, toys and festivals. */
export const solid = (d: string, color: Color | Tones, shade = 7, rim = 4, pattern = "") =>
  painted(d, color, { weight: 5, shade, rim, pattern });
export const thin = (d: string, color: Color) => painted(d, color, { weight: 4, shade: 4, rim: 2.5 });

/** A bean seen from the side: the mark of the realm, on coins, seals and cards. */
const beanShape = "M-5-20C11-25 24-11 22 5C20 20 5 26-7 20C-16 15-16 7-9 2C-3-3-8-7-13-10C-18-14-14-18-5-20Z";
export const beanMark = (color: string, scale = 1) => at(0, 0, fill(beanShape, color), scale);

/** A round piece with a raised edge and a mark in the middle. */
export const token = (color: Color, mark: string) => {
  const tone = tones(color);
  return all(
    solid(oval(50, 50, 42), color, 9, 5),
    fill(oval(50, 50, 31), tone.deep, 0.55),
    fill(oval(50, 51.5, 30), tone.light),
    at(50, 51, mark),
    glint(27, 30, 7, 3.5, -45),
  );
};

export const coin = token("gold", beanMark("#d9820f", 0.92));

/** Coins in a heap, for big amounts. */
export const coins = all(at(4, 26, coin, 0.56), at(40, 28, coin, 0.6), at(18, 2, coin, 0.62));

export const gem = (color: Color) => {
  const tone = tones(color);
  const shape = "M26 14H74L94 40L50 90L6 40Z";
  return all(
    solid(shape, color, 0, 0),
    fill("M26 14L34 40H6Z", tone.light),
    fill("M26 14H74L66 40H34Z", tone.shine),
    fill("M74 14L94 40H66Z", tone.base),
    fill("M6 40H34L50 90Z", tone.base),
    fill("M34 40H66L50 90Z", tone.light),
    fill("M66 40H94L50 90Z", tone.dark),
    stroke(shape, ink, 5),
    glint(36, 24, 7, 3.5, -10, 1),
  );
};

export const bolt = (color: Color) =>
  all(solid("M58 6L18 56H44L36 94L82 38H54L66 8Z", color), glint(48, 26, 5, 2.6, -52));

export const sprout = all(
  stroke("M50 92C50 70 51 58 50 46", ink, 13),
  stroke("M50 92C50 70 51 58 50 46", colors.leaf, 5),
  solid("M50 48C46 20 24 10 4 14C6 38 24 54 50 48Z", "leaf"),
  solid("M50 48C54 18 76 6 96 10C94 38 76 54 50 48Z", "leaf"),
  stroke("M16 22Q34 28 46 42M84 20Q66 26 54 42", tones("leaf").deep, 3, 0.5),
);

export const ticket = (color: Color, mark: string) =>
  all(
    `<g transform="rotate(-14 50 50)">`,
    solid("M6 26H94V42a9 9 0 0 0 0 16V74H6V58a9 9 0 0 0 0-16Z", color),
    stroke("M70 31V69", glow, 3.5, 0.8).replace("<path", '<path stroke-dasharray="1 8"'),
    at(38, 50, mark),
    "</g>",
  );

export const crown = (color: Color = "gold") =>
  all(
    solid("M12 78L6 30L30 48L50 16L70 48L94 30L88 78Z", color, 8, 5),
    solid(box(12, 70, 76, 16, 6), color, 5, 3),
    thin(oval(50, 60, 7, 8), "tomato"),
    thin(oval(50, 14, 6), "sky"),
    thin(oval(7, 28, 5), "leaf"),
    thin(oval(93, 28, 5), "leaf"),
  );

/** A film clapper with a play sign: something to watch. */
export const video = (color: Color = "grape") =>
  all(
    solid(box(6, 24, 88, 62, 16), color, 8, 5),
    solid("M40 40L66 55L40 70Z", "paper", 4, 2),
    stroke("M24 12L34 22M50 12L60 22M76 12L86 22", ink, 6),
  );

export const key = (color: Color) =>
  all(
    `<g transform="rotate(45 50 50)">`,
    solid(`${box(43, 44, 14, 52, 5)}`, color, 4, 3),
    solid("M56 72H74V84H56ZM56 58H68V66H56Z", color, 3, 2),
    solid(oval(50, 24, 22), color),
    fill(oval(50, 24, 9), ink),
    "</g>",
  );

interface ChestLook {
  color: Color;
  metal?: Color;
  open?: boolean | "empty";
}

export function chest({ color, metal = "gold", open = false }: ChestLook): string {
  const tone = tones(color);
  const planks = stroke("M-20 62H120M-20 78H120", tone.deep, 3, 0.45);
  const base = all(
    solid("M8 48H92V82a8 8 0 0 1-8 8H16a8 8 0 0 1-8-8Z", color, 7, 0, planks),
    thin("M14 48H26V90H16a8 8 0 0 1-8-8V48Z", metal),
    thin("M74 48H92V82a8 8 0 0 1-8 8H74Z", metal),
  );
  if (open) {
    const loot = all(
      `<radialGradient id="loot" cx="0.5" cy="0.7" r="0.6"><stop offset="0" stop-color="#fff7b8"/><stop offset="1" stop-color="#ffb52e" stop-opacity="0"/></radialGradient>`,
      `<ellipse cx="50" cy="40" rx="46" ry="34" fill="url(#loot)"/>`,
      at(20, 22, coin, 0.3),
      at(50, 20, coin, 0.3),
      at(34, 14, gem("sky"), 0.32),
    );
    return all(
      solid("M10 42C8 14 24 4 50 4S92 14 90 42Z", { ...tone, base: tone.dark }, 0, 4),
      fill("M16 44C18 22 30 14 50 14S82 22 84 44Z", ink),
      open !== "empty" && loot,
      base,
      thin("M40 48H60V58a10 10 0 0 1-20 0Z", metal),
    );
  }
  return all(
    base,
    solid("M6 50C4 22 20 12 50 12S96 22 94 50Z", color, 6, 5, stroke("M-20 32H120", tone.deep, 3, 0.45)),
    thin("M10 50C9 32 14 22 26 16L29 50Z", metal),
    thin("M71 50L74 16C86 22 91 32 90 50Z", metal),
    thin(box(38, 40, 24, 26, 8), metal),
    fill(`${oval(50, 51, 4)}M48 52h4l1.5 8h-7z`, ink),
  );
}

export const gift = (color: Color, bow: Color) =>
  all(
    solid(box(14, 44, 72, 48, 7), color),
    solid(box(7, 30, 86, 22, 6), color, 5, 4),
    thin(box(42, 30, 16, 62, 1), bow),
    solid("M50 30C36 34 18 28 20 14C24 2 42 8 50 30ZM50 30C64 34 82 28 80 14C76 2 58 8 50 30Z", bow, 5, 3),
    thin(oval(50, 27, 8, 7), bow),
  );

export const potion = (color: Color) =>
  all(
    solid("M38 18H62V36C80 42 90 56 88 70C86 86 72 94 50 94S14 86 12 70C10 56 20 42 38 36Z", "#e3f3f6", 0, 5),
    painted("M17 58C36 50 60 66 83 58C88 76 74 89 50 89S12 76 17 58Z", color, {
      weight: 0,
      shade: 8,
      rim: 3,
    }),
    stroke("M38 18H62V36C80 42 90 56 88 70C86 86 72 94 50 94S14 86 12 70C10 56 20 42 38 36Z", ink, 5),
    thin(box(34, 6, 32, 15, 5), "wood"),
    glint(28, 54, 4, 9, 24),
    fill(oval(58, 74, 4), glow, 0.6) + fill(oval(46, 80, 2.6), glow, 0.6),
  );

export const book = (color: Color, mark = "") =>
  all(
    solid("M14 18a8 8 0 0 1 8-8H84V84H22a8 8 0 0 0 0 10H84V90", "paper", 0, 0),
    solid("M14 18a8 8 0 0 1 8-8H86V80H24a10 10 0 0 0-10 8Z", color),
    stroke("M26 12V78", tones(color).deep, 4, 0.6),
    stroke("M20 88H82", colors.husk, 3),
    at(57, 45, mark),
  );

export const scroll = all(
  solid("M22 16H78V84H22Z", "paper", 6, 0),
  stroke("M34 36H66M34 49H66M34 62H54", colors.husk, 5),
  solid(box(12, 6, 76, 17, 8), "oat", 5, 3),
  solid(box(12, 78, 76, 17, 8), "oat", 5, 3),
);

/** A clipboard with a list that is being ticked off: what there is to do. */
export const clipboard = all(
  solid(box(12, 12, 76, 82, 11), "wood", 7, 4),
  solid(box(21, 21, 58, 64, 5), "paper", 5, 0),
  ...[38, 54, 70].map((y, index) =>
    all(
      stroke(`M46 ${y}H70`, colors.husk, 5),
      index < 2
        ? stroke(`M28 ${y - 1}L32 ${y + 4}L39 ${y - 5}`, tones("leaf").dark, 5)
        : stroke(box(29, y - 5, 9, 9, 3), colors.husk, 3.5),
    ),
  ),
  thin("M34 24V15Q34 11 39 11H42Q43 3 50 3T58 11H61Q66 11 66 15V24Z", "steel"),
);

/** A garden broom: clears at once what was won before. */
export const broom = all(
  `<g transform="rotate(38 50 50)">`,
  solid(box(44, -6, 12, 60, 6), "wood", 4, 3),
  solid("M34 54H66L78 100Q50 108 22 100Z", "honey", 8, 5),
  stroke("M40 66L34 98M50 66V101M60 66L66 98", tones("honey").deep, 4, 0.7),
  thin(box(31, 46, 38, 15, 6), "tomato"),
  "</g>",
);

export const letter = all(
  solid(box(6, 20, 88, 64, 10), "paper", 8, 4),
  stroke("M10 80L38 52M90 80L62 52", colors.husk, 4),
  stroke("M10 26L50 58L90 26", ink, 5),
  thin(oval(50, 58, 11), "tomato"),
  at(50, 58, beanMark(glow, 0.28)),
);

const cogShape = () => {
  const teeth = Array.from({ length: 8 }, (_, index) => {
    const turn = (index * Math.PI) / 4;
    return [
      [-0.24, 32],
      [-0.17, 44],
      [0.17, 44],
      [0.24, 32],
    ]
      .map(
        ([off, reach]) =>
          `${(50 + reach! * Math.sin(turn + off!)).toFixed(1)} ${(50 - reach! * Math.cos(turn + off!)).toFixed(1)}`,
      )
      .join("L");
  });
  return `M${teeth.join("L")}Z`;
};
export const cog = all(solid(cogShape(), "steel", 8, 4), solid(oval(50, 50, 14), "dusk", 0, 0));

export const calendar = all(
  solid(box(10, 16, 80, 76, 12), "paper", 8, 0),
  solid("M10 40V28a12 12 0 0 1 12-12H78a12 12 0 0 1 12 12V40Z", "tomato", 4, 4),
  thin(box(26, 6, 10, 20, 5), "steel") + thin(box(64, 6, 10, 20, 5), "steel"),
  stroke("M32 64L45 78L70 52", ink, 15) + stroke("M32 64L45 78L70 52", colors.leaf, 8),
);

export const trophy = (color: Color = "gold") =>
  all(
    stroke("M24 22H8C8 44 18 52 32 54M76 22H92C92 44 82 52 68 54", ink, 13),
    stroke("M24 22H8C8 44 18 52 32 54M76 22H92C92 44 82 52 68 54", tones(color).base, 5),
    solid("M42 60H58V80H42Z", color, 3, 2),
    solid("M22 12H78C78 46 68 66 50 66S22 46 22 12Z", color, 9, 5),
    solid(box(26, 76, 48, 17, 6), "wood", 5, 3),
    at(50, 36, beanMark(tones(color).dark, 0.6)),
  );
const blade = "M50 4L60 16V62H40V16Z";
export const sword = (color: Color = "steel") =>
  all(
    `<g transform="rotate(45 50 50)">`,
    solid(blade, color, 4, 3) + stroke("M50 18V58", tones(color).deep, 3, 0.5),
    solid(box(26, 60, 48, 12, 6), "gold", 4, 3),
    solid(box(44, 72, 12, 22, 5), "wood", 3, 2),
    "</g>",
  );
export const swords = all(sword(), mirrored(50, sword()));

export const shield = (color: Color, mark = "") =>
  all(
    solid("M50 6C62 16 76 18 90 18C92 56 78 82 50 96C22 82 8 56 10 18C24 18 38 16 50 6Z", color, 9, 6),
    at(50, 50, mark),
  );

export const helmet = (color: Color = "steel") =>
  all(
    solid("M46 22C40 4 60-2 88 8C76 14 70 20 60 28Z", "tomato", 4, 3),
    solid(
      "M10 76C6 40 22 20 52 20S96 40 92 76C92 84 86 88 78 88H66V62H36V88H22C14 88 10 84 10 76Z",
      color,
      9,
      6,
    ),
    stroke("M51 24V58", tones(color).deep, 4, 0.6),
    stroke("M20 56H82", tones(color).deep, 4, 0.6),
  );

export const armour = (color: Color = "steel") =>
  all(
    solid("M28 10C36 20 64 20 72 10L94 22L86 48L78 46V90H22V46L14 48L6 22Z", color, 9, 5),
    stroke("M50 20V88M24 66H76", tones(color).deep, 4, 0.55),
    thin("M42 36H58V50L50 58L42 50Z", "gold"),
  );

export const boots = (color: Color = "wood") => {
  const boot = all(
    solid("M14 10H44V54C56 58 64 62 64 74V86H14Z", color, 7, 5),
    thin(box(10, 6, 38, 15, 6), "paper"),
    solid(box(11, 80, 56, 12, 5), "dusk", 3, 2),
  );
  return at(34, 2, boot, 0.92) + at(-2, 8, boot, 0.92);
};

export const ring = (color: Color = "gold", stone: Color = "berry") =>
  all(
    stroke(oval(50, 62, 28), ink, 21),
    stroke(oval(50, 62, 28), tones(color).base, 11),
    stroke("M28 44A28 28 0 0 1 40 36", glow, 5, 0.9),
    at(26, 2, gem(stone), 0.48),
  );

export const crystal = (color: Color) => {
  const tone = tones(color);
  const spike = (d: string, facet: string) => all(solid(d, color, 4, 3), fill(facet, tone.shine, 0.7));
  return all(
    spike("M12 84L8 46L22 30L34 46L36 84Z", "M12 48L22 34V80L16 82Z"),
    spike("M62 86L66 40L80 26L92 42L88 86Z", "M70 44L80 32V82L68 82Z"),
    spike("M30 92L26 28L48 4L72 28L68 92Z", "M34 32L48 12V88L36 88Z"),
  );
};

export const pickaxe = all(
  `<g transform="rotate(40 50 50)">`,
  solid(box(44, 18, 12, 78, 6), "wood", 4, 3),
  solid("M4 36C20 8 80 8 96 36C76 28 24 28 4 36Z", "steel", 6, 4),
  "</g>",
);

export const hourglass = all(
  solid(
    "M24 14H76C76 36 60 42 58 50C60 58 76 64 76 86H24C24 64 40 58 42 50C40 42 24 36 24 14Z",
    "#dff0f5",
    6,
    4,
  ),
  fill(
    "M34 30H66C62 40 54 42 50 52C46 42 38 40 34 30ZM30 84C32 70 44 70 50 62C56 70 68 70 70 84Z",
    colors.honey,
  ),
  solid(box(16, 4, 68, 15, 6), "wood", 5, 3),
  solid(box(16, 81, 68, 15, 6), "wood", 5, 3),
);

export const stall = all(
  solid("M16 44H84V92H16Z", "oat", 6, 0),
  solid(box(30, 58, 40, 34, 4), "dusk", 0, 0),
  at(36, 60, coin, 0.28),
  solid(
    "M16 10H84L96 40C96 50 88 54 80 52C74 56 66 56 60 52C54 56 46 56 40 52C34 56 26 56 20 52C12 54 4 50 4 40Z",
    "tomato",
    5,
    4,
    fill("M30 0H43L40 60H20ZM57 0H70L80 60H60Z", glow),
  ),
);

export const bag = (color: Color = "wood") =>
  all(
    stroke("M34 28C32 4 68 4 66 28", ink, 14),
    stroke("M34 28C32 4 68 4 66 28", tones(color).dark, 6),
    solid("M20 26H80C92 44 94 62 92 78C90 90 82 94 70 94H30C18 94 10 90 8 78C6 62 8 44 20 26Z", color, 9, 6),
    solid("M18 28H82C84 44 76 56 50 56S16 44 18 28Z", { ...tones(color), base: tones(color).light }, 5, 4),
    thin(box(42, 46, 16, 20, 6), "gold"),
  );

export const pig = at(
  2,
  8,
  all(
    solid("M76 26L92 14L90 40Z", "berry", 3, 2),
    solid(box(22, 72, 16, 22, 6), "berry", 4, 0) + solid(box(62, 72, 16, 22, 6), "berry", 4, 0),
    solid(oval(48, 52, 42, 33), "berry", 10, 6),
    solid("M24 24L34 6L46 22Z", "berry", 3, 2),
    solid(oval(18, 56, 12, 10), "#ff9dbc", 3, 2),
    fill(`${oval(14, 56, 2.4, 3.4)}${oval(22, 56, 2.4, 3.4)}${oval(34, 42, 4.5, 6)}`, ink),
    stroke("M48 26H66", ink, 6),
    at(44, -7, coin, 0.26),
  ),
  0.94,
);

export const medal = (color: Color, mark: string) =>
  all(
    solid("M20 4H42L56 40H38Z", "sky", 4, 3),
    solid("M80 4H58L44 40H62Z", "tomato", 4, 3),
    at(14, 26, token(color, mark), 0.72),
  );

export const flag = (color: Color) =>
  all(
    solid(box(16, 4, 11, 92, 5), "wood", 4, 3),
    solid("M27 12C46 4 60 24 92 12V58C60 70 46 50 27 58Z", color, 8, 5),
  );

export const tower = all(
  solid(
    "M8 84C0 70 12 60 22 64C28 52 46 54 50 62C58 52 76 54 78 66C92 62 100 76 90 86C70 96 28 96 8 84Z",
    "#e8f6ff",
    7,
    4,
  ),
  solid("M32 68L36 28H64L68 68Z", "oat", 7, 4),
  solid(box(43, 46, 14, 22, 7), "dusk", 0, 0),
  solid("M28 32H72L50 2Z", "sky", 6, 4),
);

export const temple = all(
  solid(box(8, 78, 84, 16, 5), "gold", 5, 3),
  ...[16, 43, 70].map((x) => solid(box(x, 40, 14, 38, 3), "paper", 5, 3)),
  solid("M4 42L50 6L96 42Z", "gold", 7, 5),
  at(50, 30, beanMark("#c9700c", 0.34)),
);

/** The old scarecrow of the lost relic. */
export const scarecrow = all(
  solid(box(44, 50, 12, 46, 4), "wood", 4, 3),
  solid(box(6, 58, 88, 11, 5), "wood", 4, 3),
  solid("M26 56H74L80 88L66 82L50 92L34 82L20 88Z", "teal", 6, 4),
  solid(oval(50, 40, 24, 21), "oat", 6, 4),
  stroke("M38 36L44 42M44 36L38 42M56 36L62 42M62 36L56 42M42 50Q50 55 58 50", ink, 3.5),
  solid("M12 30C30 20 70 20 88 30C76 36 24 36 12 30Z", "honey", 3, 2),
  solid("M32 26L38 4L64 8L68 26Z", "honey", 5, 4),
);

export const question = (color: Color) =>
  all(
    solid(oval(50, 50, 43), color, 9, 6),
    stroke("M36 38C36 18 68 18 66 40C64 54 50 52 50 64M50 78v0.1", ink, 19),
    stroke("M36 38C36 18 68 18 66 40C64 54 50 52 50 64M50 78v0.1", glow, 10),
  );

/** A wind-up mouse: the mark of the toys. */
export const toy = at(
  5,
  4,
  all(
    stroke("M82 70C100 70 98 44 84 46", ink, 12) + stroke("M82 70C100 70 98 44 84 46", colors.berry, 5),
    solid("M6 76C8 44 32 30 58 34C80 38 90 56 88 78Z", "steel", 8, 5),
    solid(oval(38, 32, 14), "berry", 5, 3),
    stroke("M66 38V20", ink, 10) + stroke("M66 38V20", colors.gold, 4),
    solid("M48 10H60L66 16L72 10H84V24H72L66 18L60 24H48Z", "gold", 3, 2),
    fill(oval(24, 60, 5, 6.5), ink) + fill(oval(22.5, 58, 2), glow),
    solid(oval(7, 74, 6), "tomato", 2, 2),
    solid(oval(34, 80, 11), "honey", 4, 2) + solid(oval(70, 80, 11), "honey", 4, 2),
  ),
  0.9,
);

export const wheel = all(
  solid(oval(50, 50, 43), "honey", 8, 5),
  ...[0, 1, 2, 3, 4, 5].map((index) => {
    const end = (turn: number) =>
      `${(50 + 33 * Math.sin(turn)).toFixed(1)} ${(50 - 33 * Math.cos(turn)).toFixed(1)}`;
    const from = (index * Math.PI) / 3;
    return fill(
      `M50 50L${end(from)}A33 33 0 0 1 ${end(from + Math.PI / 3)}Z`,
      index % 2 ? colors.paper : colors.tomato,
    );
  }),
  stroke(oval(50, 50, 33), ink, 4),
  thin(oval(50, 50, 10), "gold"),
  solid("M42 5H58L50 25Z", "sky", 3, 2),
);

export const clock = all(
  solid(oval(50, 52, 42), "sky", 8, 5),
  fill(oval(50, 52, 30), colors.paper),
  stroke(oval(50, 52, 30), ink, 4),
  stroke("M50 34V54L64 62", ink, 7),
);

/** A star with soft points around 0, 0. */
export function starShape(radius: number, inner = 0.56): string {
  const point = (index: number) => {
    const reach = index % 2 ? radius * inner : radius;
    const angle = (index * Math.PI) / 5 - Math.PI / 2;
    return [reach * Math.cos(angle), reach * Math.sin(angle)].map((part) => part.toFixed(1)).join(" ");
  };
  return `M${Array.from({ length: 10 }, (_, index) => point(index)).join("L")}Z`;
}

/** A star as large as its square; the thick line rounds its points. */
export function star(size: number, color: Color | undefined, weight = 4): string {
  const shape = starShape(size / 2 - weight - 1);
  if (!color)
    return at(size / 2, size / 2 + 1, all(stroke(shape, ink, weight * 2, 0.45), fill(shape, ink, 0.45)));
  const tone = tones(color);
  return at(
    size / 2,
    size / 2 + 1,
    all(
      stroke(shape, ink, weight * 2.4),
      stroke(shape, tone.base, weight * 0.6),
      painted(shape, color, { weight: 0, shade: size * 0.1, rim: size * 0.07 }),
      glint(-size * 0.08, -size * 0.16, size * 0.07, size * 0.04),
    ),
  );
}

/** 56 wide and 64 high. */
export const lock = (color: Color = "honey") =>
  all(
    stroke("M15 26V19a13 13 0 0 1 26 0v7", ink, 15),
    stroke("M15 26V19a13 13 0 0 1 26 0v7", colors.steel, 7),
    painted(box(4, 25, 48, 36, 10), color, { shade: 8, rim: 4 }),
    fill(`${oval(28, 40, 5)}M25.5 41h5l2 11h-9z`, ink),
  );

/** For heroes who may move in. */
export const invitation = all(
  solid(box(6, 20, 88, 66, 10), "berry", 8, 4),
  stroke("M11 82L38 54M89 82L62 54", tones("berry").deep, 4, 0.7),
  solid("M8 26Q50 16 92 26L56 60Q50 65 44 60Z", "#ff9dbc", 5, 4),
  at(35, 41, token("gold", beanMark("#c9700c", 0.9)), 0.3),
);

/** The spring in which all heroes become equally strong. */
export const fountain = all(
  stroke("M50 50C50 10 24 6 16 30M50 50C50 10 76 6 84 30", ink, 15),
  stroke("M50 50C50 10 24 6 16 30M50 50C50 10 76 6 84 30", colors.sky, 7),
  solid(box(43, 40, 14, 34, 4), "oat", 4, 3),
  solid("M22 42H78C76 54 64 60 50 60S24 54 22 42Z", "steel", 5, 4),
  solid("M4 66H96C94 84 80 94 50 94S6 84 4 66Z", "steel", 8, 5),
  fill(oval(50, 68, 38, 6), colors.sky),
  glint(34, 67, 8, 2, 0),
);

/** What grows from the talents' seeds. */
export const flowerPot = all(
  stroke("M50 60V34", ink, 13) + stroke("M50 60V34", colors.leaf, 5),
  solid(
    "M50 54C40 36 24 36 14 44C20 58 38 62 50 54ZM50 54C60 36 76 36 86 44C80 58 62 62 50 54Z",
    "leaf",
    4,
    3,
  ),
  ...[0, 72, 144, 216, 288].map((turn) => at(50, 26, thin(oval(0, -11, 9, 9.5), "berry"), 1, turn)),
  thin(oval(50, 26, 8), "honey"),
  solid("M24 66H76L70 94H30Z", "#d9713c", 6, 4),
  solid(box(18, 58, 64, 14, 5), "#d9713c", 4, 3),
);

/** People who like the game talk about it. */
export const talk = all(
  solid(
    "M14 14H86a10 10 0 0 1 10 10V62a10 10 0 0 1-10 10H48L26 92V72H14a10 10 0 0 1-10-10V24A10 10 0 0 1 14 14Z",
    "leaf",
    8,
    5,
  ),
  thin("M50 62C34 50 28 44 28 36C28 24 44 22 50 34C56 22 72 24 72 36C72 44 66 50 50 62Z", "berry"),
);
