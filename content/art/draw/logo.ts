import { colors, glow, ink, tones } from "../palette";
import { all, at, fill, oval, stroke } from "./pen";
import { sprout } from "./things";

/** The four characters of the name as round strokes, each in a square of 200. */
const characters: [strokes: string, x: number, y: number, scale: number, turn: number][] = [
  ["M52 46Q100 38 150 46M62 100Q100 94 140 100M32 158Q100 148 170 158", 0, 52, 1, -5],
  [
    "M40 28Q100 20 162 28M56 62Q100 55 146 62Q153 88 144 116Q100 122 58 116Q49 88 56 62ZM72 138L80 152M130 138L122 152M26 176Q100 166 176 176",
    200,
    26,
    1.12,
    4,
  ],
  [
    "M48 62Q110 54 168 58M50 62Q52 124 24 172M54 98H92Q92 134 82 146L70 140M106 22Q108 118 168 170L178 142M152 92Q132 140 92 170M140 20L160 34",
    62,
    242,
    1.04,
    -3,
  ],
  [
    "M136 22Q104 38 66 38V118M68 76Q110 70 154 74M116 76V118M24 122Q100 114 178 120M78 144Q66 164 42 178M124 144Q140 164 162 176",
    276,
    238,
    1.04,
    5,
  ],
];

const weight = 21;

const written = (draw: (strokes: string) => string) =>
  all(...characters.map(([strokes, x, y, scale, turn]) => at(x, y, draw(strokes), scale, turn)));

const line = (color: string, width: number) => written((strokes) => stroke(strokes, color, width));

/** The bean in the name looks out of its own character. */
const face = all(
  fill("M58 62H144V116H58Z", colors.paper),
  fill(`${oval(84, 87, 7.5, 10)}${oval(118, 87, 7.5, 10)}`, ink),
  fill(`${oval(82, 83, 3, 3.5)}${oval(116, 83, 3, 3.5)}`, glow),
  stroke("M96 98Q101 102 106 98", ink, 3.5),
);

/** The name in letters of painted wood on a common board, 500 x 470. */
export const logo = all(
  `<linearGradient id="letters" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="190"><stop offset="0" stop-color="#fff07e"/><stop offset="0.5" stop-color="${colors.honey}"/><stop offset="1" stop-color="#ff8426"/></linearGradient>`,
  at(262, -24, sprout, 0.92, 4),
  at(0, 12, line(ink, weight + 52)),
  line(ink, weight + 52),
  // The board has no hole between the characters.
  fill(oval(268, 300, 66, 88), tones("teal").base),
  line(tones("teal").base, weight + 38),
  at(0, 5, line(ink, weight + 11)),
  at(characters[1][1], characters[1][2], face, characters[1][3], characters[1][4]),
  line(ink, weight + 11),
  line("url(#letters)", weight),
  at(0, -5, line(glow, 3.5)),
);
