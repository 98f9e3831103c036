import { type Color, colors, glow, ink, tones } from "../palette";
import { all, at, box, fill, glint, oval, stroke } from "./pen";
import { solid, thin } from "./things";

/** The toys of the garden's children, drawn into a square of 100 x 100. */

/** A line with the dark edge that all things have. */
const rod = (d: string, color: string, width: number) => stroke(d, ink, width + 8) + stroke(d, color, width);

const eye = (x: number, y: number, size = 1) =>
  all(fill(oval(x, y, 4.5 * size, 6 * size), ink), fill(oval(x - 1.2, y - 2 * size, 1.6 * size), glow));

/** The key on the back of whatever can be wound up. */
const windingKey = all(
  rod("M0 0V16", colors.gold, 5),
  thin(oval(-9, -6, 9, 7), "gold"),
  thin(oval(9, -6, 9, 7), "gold"),
);

const wheel = (x: number, radius: number) =>
  all(thin(oval(x, 84 - radius / 2, radius), "dusk"), thin(oval(x, 84 - radius / 2, radius / 3), "gold"));

const train = all(
  fill(`${oval(26, 10, 8)}${oval(40, 6, 5)}`, glow, 0.9),
  solid("M18 18H34L31 42H21Z", "dusk", 4, 3),
  solid(box(52, 18, 40, 58, 6), "tomato"),
  solid(box(46, 10, 52, 13, 6), "honey", 4, 3),
  thin(box(62, 32, 20, 18, 5), "sky"),
  solid(box(8, 40, 56, 36, 14), "leaf"),
  thin(box(30, 40, 9, 36, 1), "honey"),
  thin(oval(9, 58, 6), "honey"),
  wheel(22, 13),
  wheel(48, 13),
  wheel(78, 16),
);

const cracker = (x: number, y: number, turn: number) =>
  at(x, y, all(thin(box(-7, -13, 14, 26, 4), "tomato"), fill("M-7-6H7V-1H-7Z", colors.gold)), 1, turn);

const crackerBox = all(
  stroke("M50 34C46 14 66 22 70 8", ink, 9) + stroke("M50 34C46 14 66 22 70 8", colors.oat, 3.5),
  at(2, 3, fill("M72 0L76 8L86 4L80 12L88 18L78 18L76 26L70 18L60 18L67 11L62 2L70 6Z", colors.honey)),
  ...[
    [22, 36, -22],
    [40, 30, -6],
    [60, 32, 8],
    [78, 38, 22],
  ].map(([x, y, turn]) => cracker(x, y, turn)),
  solid("M10 46H90L84 92H16Z", "grape"),
  solid(box(5, 42, 90, 14, 5), "honey", 4, 3),
  at(50, 73, thin("M0-13L4-4L13-3L6 4L8 13L0 8L-8 13L-6 4L-13-3L-4-4Z", "gold")),
);

const duck = all(
  solid("M8 62C8 46 30 50 42 54C50 56 66 52 92 40C96 66 84 90 50 90C22 90 8 80 8 62Z", "honey", 9, 5),
  solid(oval(36, 34, 27, 26), "honey", 7, 5),
  solid("M16 36C6 34-2 40 2 47C8 54 20 52 24 46Z", "tomato", 4, 2),
  solid("M46 64C58 58 72 60 78 58C76 74 58 82 48 74Z", "gold", 5, 3),
  eye(28, 30, 1.1),
  fill(oval(38, 44, 5, 3), colors.berry, 0.6),
);

const waterGun = all(
  solid("M42 46H66L74 90H52Z", "honey", 6, 4),
  solid("M22 26H84a10 10 0 0 1 10 10V44a10 10 0 0 1-10 10H22Z", "leaf", 7, 5),
  solid(box(8, 32, 18, 14, 4), "tomato", 4, 3),
  solid(box(48, 6, 34, 26, 12), "sky", 5, 4),
  glint(58, 15, 6, 3),
  stroke("M40 54C38 68 48 68 50 62", ink, 5),
  fill("M4 54C-2 64-2 70 4 70S10 64 4 54ZM16 62C12 69 12 73 16 73S20 69 16 62Z", colors.sky),
);

const frog = all(
  at(80, 24, windingKey, 0.8, 50),
  solid("M10 78C0 78 2 92 14 92H34L26 70ZM90 78C100 78 98 92 86 92H66L74 70Z", "leaf", 5, 3),
  solid(oval(50, 60, 38, 32), "leaf", 9, 5),
  solid(oval(29, 28, 14), "leaf", 4, 3) + solid(oval(71, 28, 14), "leaf", 4, 3),
  fill(`${oval(29, 27, 8.5)}${oval(71, 27, 8.5)}`, glow),
  eye(30, 28) + eye(70, 28),
  fill(oval(50, 75, 22, 12), tones("leaf").shine, 0.7),
  stroke("M30 54C40 66 60 66 70 54", ink, 4.5),
);

const copter = all(
  rod("M50 30V92", colors.wood, 7),
  solid("M50 22C34 2 8 4 4 18C2 30 28 36 50 30Z", "leaf", 5, 4),
  solid("M50 22C66 38 92 40 96 28C98 14 72 10 50 30Z", "leaf", 5, 4),
  thin(oval(50, 26, 9), "honey"),
  stroke("M22 52C34 60 66 60 78 52M30 66C40 72 60 72 70 66", glow, 4, 0.75),
);

const slingshot = all(
  rod("M50 85V58C50 46 22 42 20 16M50 58C50 46 78 42 80 16", colors.wood, 13),
  stroke("M46 82V64", tones("wood").shine, 3, 0.8),
  rod("M20 22C30 44 70 44 80 22", colors.tomato, 5),
  thin(box(37, 30, 26, 15, 6), "dusk"),
  thin(oval(50, 34, 10), "leaf"),
  thin(box(41, 70, 18, 9, 4), "honey"),
);

const magnetFish = all(
  solid("M66 54L96 32C90 50 90 60 96 78Z", "sky", 5, 4),
  solid("M4 56C16 26 56 24 76 56C56 88 16 86 4 56Z", "sky", 9, 5),
  solid("M34 30C44 16 58 20 60 34Z", "honey", 4, 3),
  stroke("M34 40C42 50 42 62 34 72", tones("sky").deep, 4, 0.6),
  eye(22, 50, 1.1),
  at(
    60,
    2,
    all(rod("M4 28V18A11 11 0 0 1 26 18V28", colors.tomato, 9), stroke("M4 24V29M26 24V29", colors.steel, 9)),
  ),
  stroke("M50 14L43 8M48 26H39", glow, 4),
);

const block = (x: number, y: number, color: Color, mark: string) =>
  at(x, y, all(solid(box(0, 0, 40, 40, 7), color, 6, 4), at(20, 20, mark)));

const blocks = all(
  block(7, 53, "sky", stroke(oval(0, 0, 8), glow, 5)),
  block(52, 53, "leaf", fill(box(-8, -8, 16, 16, 3), glow)),
  block(29, 14, "tomato", fill("M0-10L10 8H-10Z", glow)),
);

const top = all(
  rod("M50 11V30", colors.wood, 8),
  solid("M6 44C6 26 94 26 94 44C94 58 62 72 50 96C38 72 6 58 6 44Z", "tomato", 9, 5),
  fill("M8 46C20 62 80 62 92 46L86 57C70 68 30 68 14 57Z", colors.honey),
  fill("M34 74C44 78 56 78 66 74L61 81C54 83 46 83 39 81Z", colors.sky),
  solid(oval(50, 35, 18, 6), "honey", 2, 2),
  stroke("M4 78C10 86 18 88 24 88M96 78C90 86 82 88 76 88", glow, 4, 0.8),
);

const torch = at(
  57,
  57,
  all(
    fill("M-20-14L-30-58Q0-68 30-58L20-14Z", "#ffe98a", 0.85),
    fill("M-11-14L-15-52Q0-58 15-52L11-14Z", glow),
    solid(box(-12, 2, 24, 48, 6), "sky", 6, 4),
    solid("M-22-14H22L13 8H-13Z", "steel", 5, 4),
    thin(box(-24, -20, 48, 10, 5), "honey"),
    thin(box(-5, 16, 10, 14, 5), "tomato"),
  ),
  0.9,
  -38,
);

/** Three pieces of glass, again and again around the middle. */
const glass = [0, 60, 120, 180, 240, 300]
  .map((turn, index) =>
    at(0, 0, fill("M0 0L-11-20L0-26L11-20Z", [colors.berry, colors.sky, colors.honey][index % 3]), 1, turn),
  )
  .join("");

const kaleidoscope = at(
  3,
  2,
  all(
    solid("M38 12L88 62A12 12 0 0 1 72 90L14 44Z", "grape", 8, 5),
    stroke("M62 36L44 66M76 50L58 80", colors.honey, 7),
    solid(oval(30, 32, 28), "honey", 5, 4),
    fill(oval(30, 32, 21), ink),
    at(30, 32, glass, 0.74),
  ),
  0.96,
);

/** By number: two for each job. */
export const toys = [
  train,
  crackerBox,
  duck,
  waterGun,
  frog,
  copter,
  slingshot,
  magnetFish,
  blocks,
  top,
  torch,
  kaleidoscope,
];
