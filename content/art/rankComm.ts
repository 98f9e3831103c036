import type { Art, ArtFile } from "#layout";
import { all, at, box, fill, glint, oval, picture, solid, stroke } from "./draw/pen";
import * as scenery from "./draw/scenery";
import { scarecrow, tower } from "./draw/things";
import { type Color, downward, glow, ink, mix, tones } from "./palette";

const width = 750;
/** The head reaches over the upper edge: on tall phones it moves down. */
const head = { height: 720, above: 80 };

/** Of the page below its head. */
const ground = (color: Color): Art =>
  picture(
    64,
    256,
    downward("ground", [tones(color).base, 0], [tones(color).deep, 1]),
    fill("M0 0H64V256H0Z", "url(#ground)"),
  );

/** Middle, height and colour of each step; the first place stands before the others. */
const steps: [x: number, top: number, color: Color][] = [
  [140, 482, "steel"],
  [610, 502, "#e8955c"],
  [375, 440, "gold"],
];

const step = ([x, top, color]: (typeof steps)[number]) =>
  at(
    x,
    head.above + top,
    all(
      solid(box(-120, 4, 240, 190, 18), color, { weight: 7, shade: 14, rim: 8 }),
      solid(box(-128, -10, 256, 32, 14), color, { weight: 7, shade: 8, rim: 6 }),
      glint(-96, 4, 14, 5, 0),
    ),
  );

const scene = (color: Color, thing: string) => {
  const tone = tones(color);
  return picture(
    width,
    head.height,
    downward("air", [tone.deep, 0], [tone.base, 0.45], [tone.shine, 1]),
    fill(`M0 0H${width}V${head.height}H0Z`, "url(#air)"),
    scenery.rays(375, 400, 760, 18, 0.28),
    scenery.cloud(120, 250, 0.7, 0.5),
    scenery.cloud(660, 230, 0.6, 0.5),
    at(500, 100, thing, 1.3),
    scenery.hill(width, head.height, mix(tone.shine, "#6cc43f", 0.4), 560, 520, 540, 512, 552),
    scenery.hill(width, head.height, mix(tone.light, "#6cc43f", 0.75), 640, 610, 620, 606, 634),
    ...steps.map(step),
  );
};

/** Flags along the edge between podium and list. */
const garland = (color: Color): Art =>
  picture(
    width,
    60,
    stroke("M-10 8Q375 34 760 8", ink, 9),
    stroke("M-10 8Q375 34 760 8", "#dcb987", 4),
    ...Array.from({ length: 13 }, (_, index) => {
      const x = 30 + index * 57;
      const y = 8 + 13 * (1 - ((x - 375) / 375) ** 2);
      return at(x, y, solid("M-17 0H17L0 30Z", index % 2 ? color : "paper", { weight: 5, shade: 6, rim: 4 }));
    }),
  );

/** Whom a free step waits for. */
const missing = (color: Color): Art =>
  picture(
    150,
    170,
    fill(oval(75, 156, 54, 10), ink, 0.2),
    fill(
      "M75 12C112 12 122 46 116 78C130 104 122 150 75 150S20 104 34 78C28 46 38 12 75 12Z",
      tones(color).deep,
      0.5,
    ),
    stroke("M62 62C62 40 92 42 90 62C88 74 76 74 76 86M76 102v0.1", glow, 11, 0.8),
  );

const looks = { 1: ["sky", tower], 3: ["dusk", scarecrow] } as const;
type Look = (typeof looks)[keyof typeof looks];

const byType = (name: string, draw: (look: Look) => Art) =>
  Object.fromEntries(Object.entries(looks).map(([type, look]) => [`rank_${name}_${type}`, draw(look)]));

/** Rankings of the challenge modes, by type. */
export default [
  {
    package: "resources/UI/Image/BigTexture",
    images: byType("topbg", ([color, sign]) => scene(color, sign)),
  },
  {
    package: "RankComm",
    images: {
      ...byType("bg", ([color]) => ground(color)),
      ...byType("linebg", ([color]) => garland(color === "dusk" ? "grape" : color)),
      ...byType("characterbg", ([color]) => missing(color)),
    },
  },
] satisfies ArtFile;
