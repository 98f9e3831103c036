import { all, at, box, fill, glint, oval, picture, solid, stroke } from "../../art/draw/pen";
import { type Color, colors, downward, glow, ink, line, tones } from "../../art/palette";

/** Scenery and things of the film. Grounds are drawn narrow and stretched: they have no shape of their own. */

/** Before the sun is up. */
export const dawn = picture(
  40,
  1000,
  downward("dawn", ["#5a5fc4", 0], ["#a98ade", 0.38], ["#f7a8a8", 0.7], ["#ffe0a6", 1]),
  fill("M0 0H40V1000H0Z", "url(#dawn)"),
);

export const day = picture(
  40,
  1000,
  downward("day", ["#3f9fe6", 0], ["#7accf3", 0.42], ["#c8ecef", 0.76], ["#fff0c4", 1]),
  fill("M0 0H40V1000H0Z", "url(#day)"),
);

export const sun = picture(
  240,
  240,
  fill(oval(120, 120, 104), "#ffe680", 0.5),
  fill(oval(120, 120, 86), "#fff3b0"),
  fill(oval(120, 120, 74), "#fffbe4"),
);

const blade = (x: number, y: number) =>
  `M${x} ${y}q6-16 2-26M${x + 14} ${y}q2-14 14-24M${x - 12} ${y}q-4-12-12-18`;

/** Grass down to the lower edge of the highest screens. */
export const lawn = picture(
  1040,
  800,
  downward("lawn", ["#9bdc5c", 0], ["#77c849", 0.3], ["#55ab44", 0.7], ["#3f9145", 1]),
  fill("M0 24C180 4 330 0 520 6C720 0 880 8 1040 24V800H0Z", "url(#lawn)"),
  stroke(
    [
      [120, 80],
      [330, 140],
      [560, 70],
      [760, 130],
      [930, 84],
      [210, 250],
      [470, 300],
      [840, 270],
      [110, 420],
      [640, 420],
      [950, 440],
      [330, 560],
      [780, 600],
    ]
      .map(([x, y]) => blade(x, y))
      .join(""),
    "#c4ee86",
    6,
    0.6,
  ),
);

const green = tones("leaf");
const podShape = "M8 92C60 14 190 2 330 6C480 2 604 18 652 84C600 196 480 214 330 212C170 214 54 186 8 92Z";

/** The half of the pod that lies behind the beans. */
export const podBack = picture(
  660,
  220,
  solid(podShape, green.dark as Color, { weight: line.big, shade: 0, rim: 0 }),
  fill(
    "M34 96C90 44 200 34 330 36C470 34 574 50 626 90C560 150 470 170 330 168C190 170 90 150 34 96Z",
    "#d6f2a0",
  ),
);

/** The half before them; closed it hides them all. Opened it folds down. */
export const podFront = picture(
  660,
  220,
  solid(podShape, "leaf", { weight: line.big, shade: 22, rim: 10 }),
  stroke("M40 96C140 62 230 56 330 58C440 56 540 64 620 92", green.deep, 6, 0.5),
  ...[150, 272, 392, 512].map((x) => stroke(`M${x - 34} 120q34-26 68 0`, green.light, 9, 0.9)),
  glint(120, 70, 26, 8, -14, 0.7),
);

/** The same half folded down: its inner side. */
export const podLip = picture(
  660,
  130,
  solid("M24 4C90 92 210 122 332 122C460 122 580 90 636 4Z", "#d6f2a0", {
    weight: line.big,
    shade: 10,
    rim: 0,
  }),
  ...[134, 268, 398, 528].map((x) => fill(oval(x, 40, 42, 20), green.base, 0.35)),
);

export const podTip = picture(
  150,
  110,
  stroke("M14 84C50 92 84 70 96 36C100 22 118 16 130 26", ink, 20),
  stroke("M14 84C50 92 84 70 96 36C100 22 118 16 130 26", green.base, 9),
  solid("M50 80C40 50 12 42 4 44C4 66 20 88 50 80Z", "leaf", { weight: line.outer, shade: 5, rim: 3 }),
);

const bibShape = "M22 12Q75 40 128 12L142 70Q138 128 75 148Q12 128 8 70Z";
export const bib = picture(
  150,
  154,
  solid(bibShape, "paper", {
    weight: 7,
    shade: 10,
    rim: 5,
    pattern: stroke("M42 0V160M75 0V160M108 0V160M0 56H150M0 90H150M0 124H150", colors.tomato, 9, 0.35),
  }),
  stroke("M22 12Q75 40 128 12", colors.tomato, 8),
);

const prongs = "M-16-64V-38Q-16-24 0-24Q16-24 16-38V-64M0-64V44";
export const fork = picture(60, 130, at(30, 74, all(stroke(prongs, ink, 17), stroke(prongs, "#e6ecf8", 7))));

/** Who has just seen something. */
export const alarm = picture(
  70,
  110,
  solid("M22 8H50L45 66H28Z", "tomato", { weight: 7, shade: 5, rim: 4 }),
  solid(oval(36, 88, 12), "tomato", { weight: 7, shade: 4, rim: 3 }),
);

/** Loose earth: a place that waits for a bean. */
export const bed = picture(
  190,
  96,
  solid(oval(95, 48, 86, 40), "#a9714b", { weight: line.outer, shade: 8, rim: 5 }),
  fill(oval(95, 52, 68, 26), "#8a5838", 0.55),
  fill(
    `${oval(48, 36, 9, 5)}${oval(132, 34, 11, 5)}${oval(102, 26, 7, 4)}${oval(70, 66, 8, 4)}`,
    "#c98f64",
    0.9,
  ),
);

export const puff = picture(
  220,
  200,
  fill(
    oval(110, 112, 78, 72) + oval(62, 120, 52, 48) + oval(160, 118, 50, 48) + oval(112, 60, 50, 46),
    "#ffffff",
  ),
  fill("M30 134C60 176 160 178 194 132C186 186 150 190 110 188C70 190 36 178 30 134Z", "#d9ddf0", 0.8),
);

export const glare = picture(
  900,
  900,
  `<radialGradient id="glare"><stop offset="0" stop-color="#fffdf0"/><stop offset="0.35" stop-color="#fff3b0" stop-opacity="0.85"/><stop offset="1" stop-color="#ffd75e" stop-opacity="0"/></radialGradient>`,
  fill(oval(450, 450, 450), "url(#glare)"),
);

/** Everything behind somebody great. */
export const splendour = picture(
  40,
  1000,
  downward("splendour", ["#ff9a3c", 0], ["#ffc545", 0.5], ["#ffe88a", 1]),
  fill("M0 0H40V1000H0Z", "url(#splendour)"),
);

export const confetti = (["tomato", "sky", "leaf", "grape", "berry", "paper"] as const).map((color) =>
  picture(36, 28, solid(box(4, 4, 28, 20, 6), color, { weight: 3, shade: 4, rim: 3 })),
);

/** The way home, for bugs. */
export const signpost = picture(
  190,
  230,
  solid(box(92, 60, 18, 166, 6), "wood", { weight: line.outer, shade: 5, rim: 3 }),
  solid("M8 62L48 18H176V106H48Z", "husk", { weight: line.outer, shade: 9, rim: 5 }),
  solid("M78 62L112 32L146 62H138V92H86V62Z", "tomato", { weight: line.outer, shade: 5, rim: 3 }),
  fill(box(105, 70, 15, 22, 4), glow),
);

const arch = "M6 240V104C6 44 52 8 115 8S224 44 224 104V240Z";
const opening = "M38 240V112C38 68 70 40 115 40S192 68 192 112V240Z";
const rays = `<radialGradient id="inside" cx="0.5" cy="0.7" r="0.8"><stop offset="0" stop-color="#fffdf0"/><stop offset="0.5" stop-color="#fff0a8"/><stop offset="1" stop-color="#ffc94f"/></radialGradient>`;

/** The gate of the town without its doors, and the light of the morning in it. */
export const gateway = picture(
  230,
  240,
  rays,
  solid(arch, "#efe0d6", { weight: line.outer, shade: 10, rim: 7 }),
  stroke("M14 150H36M194 150H216M24 72L44 84M206 72L186 84M74 20L84 40M156 20L146 40", ink, line.inner, 0.4),
  fill(opening, "url(#inside)"),
  stroke(opening, ink, line.outer),
);

/** The left door; its hinge is at the left edge. */
export const door = picture(
  80,
  206,
  solid("M2 204V78C2 34 34 4 78 4V204Z", "wood", {
    weight: line.outer,
    shade: 0,
    rim: 6,
    pattern: stroke("M28 0V206M54 0V206", tones("wood").deep, 4, 0.5),
  }),
  stroke("M6 92H74M6 170H74", ink, 17),
  stroke("M8 92H74M8 170H74", colors.steel, 9),
  solid(oval(64, 132, 10), "gold", { weight: line.inner, shade: 3, rim: 2 }),
);

/** A soap bubble with a light on it. */
export const bubble = picture(
  300,
  300,
  `<radialGradient id="soap"><stop offset="0.55" stop-color="#eafcff" stop-opacity="0.12"/><stop offset="0.86" stop-color="#c9f0ff" stop-opacity="0.45"/><stop offset="1" stop-color="#ffffff" stop-opacity="0.85"/></radialGradient>`,
  fill(oval(150, 150, 142), "url(#soap)"),
  stroke(oval(150, 150, 142), "#ffffff", 6, 0.9),
  stroke("M46 120C56 84 82 56 118 46", "#ffffff", 15, 0.95),
  fill(oval(240, 214, 12, 17), "#ffffff", 0.75),
  stroke("M60 226C100 262 160 272 206 252", "#ffc9ec", 9, 0.55),
);
