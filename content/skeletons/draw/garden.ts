/*
 * Draws the pictures that make up a garden before a town: sky and light, hills and huts, wall and
 * gate, plants and cloth. They are built once when the module loads, and within a picture later
 * shapes lie over earlier ones. A gradient is found by its id in the `url(#...)` of a fill, so
 * both have to change together. Movement is left to whoever uses the pictures, but some are made
 * for it: turning ones look the same after a part of a turn, and the wall continues at its own
 * edges.
 */
import { all, at, box, fill, glint, oval, picture, solid, stroke, within } from "../../art/draw/pen";
import { beanMark } from "../../art/draw/things";
import { colors, downward, glow, ink, line, mix, tones } from "../../art/palette";

/** The garden before the town of the beans, in the morning. What stands far off has paler colours and no line. */

const air = "#cfeaf0";

/**
 * The path repeats the size of the picture; if one grows without the other, a strip without sky
 * remains.
 */
export const sky = picture(
  1040,
  920,
  downward("sky", ["#3f9fe6", 0], ["#7accf3", 0.42], ["#c8ecef", 0.72], ["#fff0c4", 1]),
  fill("M0 0H1040V920H0Z", "url(#sky)"),
);

/**
 * A gradient without measures of its own spans the shape it fills, so the opacity reaches 0 just
 * at the rim of the circle and no edge shows.
 */
export const halo = picture(
  800,
  800,
  `<radialGradient id="halo"><stop offset="0" stop-color="#fffbe0" stop-opacity="0.95"/><stop offset="0.3" stop-color="#fff2b8" stop-opacity="0.6"/><stop offset="1" stop-color="#ffe9a0" stop-opacity="0"/></radialGradient>`,
  fill(oval(400, 400, 400), "url(#halo)"),
);

/** Twelve beams, so that a twelfth of a turn brings the picture back. */
export const beams = picture(
  1200,
  1200,
  `<radialGradient id="beam" gradientUnits="userSpaceOnUse" cx="600" cy="600" r="600"><stop offset="0.1" stop-color="#fffbe0" stop-opacity="0.75"/><stop offset="1" stop-color="#fff3c0" stop-opacity="0"/></radialGradient>`,
  ...Array.from(
    { length: 12 },
    (_, index) =>
      `<path d="M600 600L552 0H648Z" fill="url(#beam)" transform="rotate(${index * 30} 600 600)"/>`,
  ),
);

/**
 * Closes with a nearly straight line from 268 120 back to 26 118, which gives the cloud its flat
 * bottom.
 */
const puff =
  "M26 118C-8 118-8 72 32 70C28 30 82 12 108 40C130 0 202 2 214 46C254 30 290 66 272 94C296 98 292 120 268 120Z";

/**
 * The gradient stays white down to 0.45 of the height and shades only the lower part. The second
 * shape puts a white billow over that shade.
 */
export const cloud = picture(
  290,
  126,
  downward("cloud", ["#ffffff", 0], ["#ffffff", 0.45], ["#d5ecf8", 1]),
  fill(puff, "url(#cloud)"),
  fill(
    "M66 104C84 66 138 66 152 96C176 72 214 82 222 106C186 92 160 98 150 112C128 92 92 92 66 104Z",
    "#ffffff",
    0.8,
  ),
);

/**
 * The path runs down both sides and along the bottom, so that only the ridge shows as a shape.
 */
export const farHills = picture(
  1040,
  240,
  downward("far", ["#a9dcc0", 0], ["#c9ead0", 1]),
  fill(
    "M0 130C90 50 190 40 290 96C360 30 470 6 580 70C660 20 790 10 880 76C940 50 1000 56 1040 84V240H0Z",
    "url(#far)",
  ),
);

/**
 * Each light stroke is 140 wide and ends 8 higher than it began: the first goes from 120 120 to
 * 260 112.
 */
export const nearHill = picture(
  1040,
  300,
  downward("near", ["#a6dd6c", 0], ["#7cc94e", 0.5], ["#6cbd49", 1]),
  fill("M0 120C160 30 330 10 520 34C720 0 900 40 1040 110V300H0Z", "url(#near)"),
  ...[
    [120, 120],
    [330, 90],
    [640, 86],
    [860, 116],
  ].map(([x, y]) => stroke(`M${x} ${y}q60-24 140-8`, "#c4eb8c", 7, 0.6)),
);

/**
 * Mixes some of the air's colour into a paint, which is what makes the town look far away. The
 * cast is for the type only: it marks the result as a hex colour.
 */
const pale = (color: string, amount = 0.16) => mix(color, air, amount) as `#${string}`;

/** A hut of the town: a round body under a big cap. */
function hut(x: number, y: number, scale: number, roof: string, cap: string): string {
  // The hut is drawn with the middle of its doorstep at 0 0, so x and y say where it stands and
  // the scale lets it grow up from the ground. The cap comes last because it covers the top of the
  // walls.
  return at(
    x,
    y,
    all(
      solid("M-44 0C-50-34-46-62-38-70H38C46-62 50-34 44 0Z", pale("#fff0d4"), {
        weight: 5,
        shade: 9,
        rim: 4,
      }),
      solid("M-14 0V-26a14 14 0 0 1 28 0V0Z", pale(colors.wood), { weight: 4, shade: 4, rim: 2 }),
      ...[-29, 29].map((at) => solid(oval(at, -40, 8.5), "#ffe27a", { weight: 4, shade: 0, rim: 0 })),
      solid(cap, pale(roof), { weight: 5, shade: 11, rim: 5 }),
    ),
    scale,
  );
}

/**
 * Caps use the coordinates of the hut. The lower rim sags from -62 to about -53 in the middle,
 * below the walls' top at -70, so no gap opens between them.
 */
const dome = "M-66-62C-70-112-34-138 0-138S70-112 66-62C40-50-40-50-66-62Z";
/**
 * Its tip at -156 is higher than the dome's top at -138. In the town the highest one ends at 216 -
 * 0.94 * 156, about 69, well inside the picture.
 */
const acorn = "M-62-64C-62-104-26-118-8-136L2-156L12-136C30-118 62-104 62-64C36-54-36-54-62-64Z";

/**
 * The huts overlap: the cap at 420 reaches to about 493 and the one at 540 begins at about 482.
 * The order therefore decides who stands in front, and the largest comes last.
 */
export const town = picture(
  700,
  230,
  hut(70, 214, 0.8, colors.teal, acorn),
  hut(640, 212, 0.86, colors.berry, dome),
  hut(176, 218, 1.02, colors.tomato, dome),
  hut(540, 216, 0.94, colors.grape, acorn),
  hut(420, 222, 1.1, colors.honey, dome),
);

/**
 * Has no sails, as they are a picture of their own that can turn in front of it.
 */
export const mill = picture(
  120,
  190,
  solid("M34 186L44 62H76L86 186Z", pale("#fff0d4"), { weight: 5, shade: 10, rim: 4 }),
  solid("M48 186V160a12 12 0 0 1 24 0V186Z", pale(colors.wood), { weight: 4, shade: 3, rim: 2 }),
  solid(oval(60, 112, 8), "#ffe27a", { weight: 4, shade: 0, rim: 0 }),
  solid("M34 66C34 34 46 20 60 16C74 20 86 34 86 66Z", pale(colors.tomato), { weight: 5, shade: 8, rim: 4 }),
);

/** Four blades: a quarter of a turn brings the picture back. */
export const sails = picture(
  190,
  190,
  ...[0, 90, 180, 270].map(
    (turn) =>
      `<g transform="rotate(${turn} 95 95)">${all(
        solid("M95 12H120V78H95Z", pale("#fff6e4"), { weight: 4, shade: 4, rim: 2 }),
        stroke("M96 34H118M96 56H118", pale(colors.wood), 3),
        solid(box(90, 6, 9, 92, 3), pale(colors.wood), { weight: 4, shade: 2, rim: 1 }),
      )}</g>`,
  ),
  solid(oval(95, 95, 11), pale(colors.gold), { weight: 4, shade: 4, rim: 3 }),
);

/**
 * Shared by the stalk, the veins of the leaf and the stems of the flowers.
 */
const green = tones("leaf");

/**
 * Two strands wind about each other, the second one thinner, lighter and in front. Each is drawn
 * three times: in ink, then 10 narrower in green, which leaves a line of 5 on either side, then as
 * a thin light streak moved 6 to the left. The ways start at 910 and end at -20, outside the
 * picture, so that their ends stay hidden.
 */
export const stalk = picture(
  190,
  900,
  ...[
    "M120 910C40 800 30 700 96 610S150 440 84 340S60 130 130-20",
    "M70 910C150 800 150 720 90 620S30 450 100 340S140 160 84-20",
  ].map((way, index) =>
    all(
      stroke(way, ink, index ? 38 : 46),
      stroke(way, index ? green.base : green.dark, index ? 28 : 36),
      `<g transform="translate(-6 0)">${stroke(way, index ? green.light : green.base, 8)}</g>`,
    ),
  ),
);

/**
 * The long first vein runs nearly from tip to tip; the short ones branch off it in pairs.
 */
export const leaf = picture(
  150,
  96,
  solid("M6 58C24 8 96-8 144 30C124 84 58 106 6 58Z", "leaf", { weight: line.outer, shade: 10, rim: 5 }),
  stroke("M14 56C52 52 92 46 132 34M52 54L66 78M76 50L92 72M60 51L66 28M86 46L96 26", green.deep, 3, 0.45),
);

/**
 * Stones are 44 high and their rows 47 apart, which leaves 3 for the joint. The last row starts at
 * 181 and is cut off by the lower edge at 220.
 */
const block = (x: number, y: number, width: number, color: string) =>
  solid(box(x, y, width, 44, 9), color as `#${string}`, { weight: line.inner, shade: 7, rim: 4 });
/**
 * In each row of the wall the first and the last stone are the same one, drawn twice at a distance
 * of 260, the width of the picture: x -62 and 198, both 118 wide and of tone 1. The two cut halves
 * meet when pieces stand side by side, so a change to one has to be made to the other as well.
 */
const stones = ["#d8c8cf", "#cdbcc8", "#e2d3d4", "#c6b5c4"];

/** One length of the garden wall; the next one fits on either side. */
export const wall = picture(
  260,
  220,
  fill("M0 24H260V220H0Z", mix("#8d7590", ink, 0.2)),
  block(-62, 40, 118, stones[1]),
  block(59, 40, 92, stones[0]),
  block(154, 40, 41, stones[2]),
  block(198, 40, 118, stones[1]),
  block(-20, 87, 78, stones[2]),
  block(61, 87, 70, stones[3]),
  block(134, 87, 103, stones[0]),
  block(240, 87, 78, stones[2]),
  block(-62, 134, 110, stones[0]),
  block(51, 134, 98, stones[2]),
  block(152, 134, 43, stones[1]),
  block(198, 134, 110, stones[0]),
  block(-20, 181, 96, stones[3]),
  block(79, 181, 84, stones[1]),
  block(166, 181, 71, stones[0]),
  block(240, 181, 96, stones[3]),
  fill("M0 34H260V48H0Z", ink, 0.22),
  solid("M-20 6H300V36H-20Z", "#efe0d6", { weight: line.outer, shade: 8, rim: 6 }),
  stroke("M86 8V32M190 8V32", ink, line.inner, 0.5),
);

/** The door of the town, where the path begins. */
export const gate = picture(
  230,
  236,
  solid("M6 240V104C6 44 52 8 115 8S224 44 224 104V240Z", "#efe0d6", {
    weight: line.outer,
    shade: 10,
    rim: 7,
  }),
  stroke("M14 150H36M194 150H216M24 72L44 84M206 72L186 84M74 20L84 40M156 20L146 40", ink, line.inner, 0.4),
  solid("M38 240V112C38 68 70 40 115 40S192 68 192 112V240Z", "wood", {
    weight: line.outer,
    shade: 0,
    rim: 6,
    pattern: stroke("M64 30V240M90 30V240M140 30V240M166 30V240", tones("wood").deep, 4, 0.5),
  }),
  stroke("M115 42V240", ink, line.outer),
  stroke("M40 128H190M40 206H190", ink, 17),
  stroke("M42 128H188M42 206H188", colors.steel, 9),
  solid(oval(115, 166, 27), "gold", { weight: line.outer, shade: 7, rim: 5 }),
  at(116, 166, beanMark(tones("gold").deep), 0.8),
);

/**
 * The pane has neither shade nor rim, so it looks lit from within. The flame and then the bars lie
 * over it, and the base comes last to cover its lower edge at 92. The cord starts at 40 4, in the
 * middle of the width.
 */
export const lantern = picture(
  80,
  116,
  stroke("M40 4V18", ink, 6),
  solid("M14 40C16 24 28 16 40 16S64 24 66 40Z", "tomato", { weight: line.outer, shade: 6, rim: 4 }),
  solid("M18 40H62L58 92H22Z", "#ffe680", { weight: line.outer, shade: 0, rim: 0 }),
  fill(oval(40, 68, 13, 18), "#fffbe0"),
  stroke("M40 40V92M20 66H60", ink, line.inner, 0.55),
  solid(box(14, 90, 52, 14, 5), "tomato", { weight: line.outer, shade: 4, rim: 3 }),
);

/**
 * The opacity falls fast to 0.4 within two fifths of the radius and then slowly to 0, which gives
 * a bright core without an edge.
 */
export const shine = picture(
  240,
  240,
  `<radialGradient id="shine"><stop offset="0" stop-color="#fff3b0" stop-opacity="0.9"/><stop offset="0.4" stop-color="#ffd75e" stop-opacity="0.4"/><stop offset="1" stop-color="#ffc93a" stop-opacity="0"/></radialGradient>`,
  fill(oval(120, 120, 120), "url(#shine)"),
);

/** Cloth that hangs over the wall. */
export const banner = picture(
  110,
  190,
  solid("M6 4H104V150L55 184L6 150Z", "teal", { weight: line.outer, shade: 9, rim: 5 }),
  within("M6 4H104V150L55 184L6 150Z", stroke("M18 0V142L55 168L92 142V0", "#ffe27a", 5)),
  fill(oval(55, 78, 31), tones("teal").deep, 0.35),
  at(57, 78, beanMark("#ffe9a0"), 1.15),
  stroke("M6 4H104", ink, line.outer),
);

/** A pennant that flies from its left edge. */
export const pennant = picture(
  170,
  96,
  solid("M4 6C60 2 110 14 164 8L132 48L164 88C110 94 60 82 4 90Z", "tomato", {
    weight: line.outer,
    shade: 8,
    rim: 5,
  }),
  stroke("M16 20C64 16 104 26 138 22M16 76C64 70 104 80 138 76", "#ffe27a", 4),
  at(68, 48, beanMark("#ffe9a0"), 1.05),
);

/**
 * The knob sits on the middle of the shaft, 11 + 12 / 2 = 17, and reaches down to 29, over the
 * shaft's top at 22.
 */
export const pole = picture(
  34,
  430,
  solid(box(11, 22, 12, 406, 4), "wood", { weight: line.outer, shade: 3, rim: 2 }),
  solid(oval(17, 17, 12), "gold", { weight: line.outer, shade: 5, rim: 3 }),
);

/**
 * The path is 168 wide at the top and 550 at the bottom, which makes the ground lie flat and lead
 * into the distance. The spots on it are flattened for the same reason: a radius of 50 is only 18
 * high. Each point of the last list becomes a tuft of three blades.
 */
export const meadow = picture(
  1040,
  620,
  downward("grass", ["#8fd455", 0], ["#74c547", 0.35], ["#55ab44", 0.75], ["#3f9145", 1]),
  fill("M0 0H1040V620H0Z", "url(#grass)"),
  downward("path", ["#ffeec2", 0], ["#f6d99a", 1]),
  fill(
    "M436 0H604C620 80 730 130 690 262C660 370 700 460 800 620H250C270 440 480 370 520 262C550 170 424 90 436 0Z",
    "url(#path)",
  ),
  stroke("M436 0C424 90 550 170 520 262C480 370 270 440 250 620", "#fff8de", 8, 0.8),
  ...[
    [560, 90, 26],
    [610, 190, 34],
    [560, 330, 40],
    [640, 430, 46],
    [460, 500, 54],
    [590, 560, 50],
  ].map(([x, y, r]) => fill(oval(x, y, r, r * 0.36), "#dcb26f", 0.4)),
  ...[
    [60, 70],
    [240, 130],
    [120, 230],
    [300, 260],
    [830, 80],
    [940, 170],
    [800, 270],
    [90, 390],
    [900, 380],
    [960, 520],
  ].map(([x, y]) =>
    stroke(`M${x} ${y}q6-16 2-26M${x + 14} ${y}q2-14 14-24M${x - 12} ${y}q-4-12-12-18`, "#b5e87a", 6, 0.55),
  ),
);

/**
 * Has no starting point of its own, so that it can follow any `M`. The tuft uses it twice: in a
 * filled shape that goes on down to 70, and in an open line that ends with the blades.
 */
const blades =
  "C2 40 3 32 0 22C14 30 22 42 26 54C28 34 36 16 50 4C54 22 56 38 56 52C62 36 74 22 90 16C88 32 88 44 88 56C96 44 106 36 118 32C113 42 111 48 110 56";

/** Grass that hides where things stand in the ground: it has no line below and the colour of the meadow's edge. */
export const tuft = picture(
  124,
  66,
  at(
    3,
    0,
    all(
      fill(`M2 70V52${blades}V70Z`, "#8fd455"),
      stroke("M8 36Q18 44 22 56M48 16Q42 30 34 50M86 24Q74 32 64 50M110 40Q100 46 94 58", "#c6ee8c", 5, 0.8),
      stroke(`M2 52${blades}`, ink, line.outer),
    ),
  ),
);

/** Morning haze between the town and the wall. */
export const haze = picture(
  40,
  320,
  downward("haze", ["#fff6d8", 0, 0], ["#fff6d8", 0.7, 0.5], ["#fff6d8", 1, 0.62]),
  fill("M0 0H40V320H0Z", "url(#haze)"),
);

/**
 * The shape goes down to 196 in a picture 190 high, so the bush is cut off flat at the ground.
 * Each light arc is 28 wide and has its point below the middle.
 */
export const bush = picture(
  330,
  190,
  solid(
    "M10 196C-4 150 22 112 60 112C62 64 120 44 154 76C180 34 250 44 258 98C304 96 334 146 316 196Z",
    "#3f9d4b",
    { weight: line.outer, shade: 14, rim: 7 },
  ),
  ...[
    [74, 140],
    [150, 110],
    [226, 132],
    [118, 168],
    [270, 164],
  ].map(([x, y]) => stroke(`M${x - 14} ${y}q14-16 28 0`, "#7fd06a", 6, 0.7)),
);

/**
 * Five petals stand 72 degrees apart around 35 34, and the middle is drawn after them to cover
 * their inner ends. The honey flower takes a tomato middle, since one of honey would not stand
 * out. The stem is a green stroke of 5 over one of 12 in ink.
 */
const flower = (color: "berry" | "sky" | "honey") =>
  picture(
    70,
    120,
    stroke("M36 118C36 90 34 70 35 46", ink, 12),
    stroke("M36 118C36 90 34 70 35 46", green.base, 5),
    solid("M36 96C44 78 58 76 66 80C62 96 50 102 36 98Z", "leaf", { weight: line.inner, shade: 3, rim: 2 }),
    ...[0, 72, 144, 216, 288].map(
      (turn) =>
        `<g transform="rotate(${turn} 35 34)">${solid(oval(35, 18, 11, 13), color, { weight: line.inner, shade: 4, rim: 3 })}</g>`,
    ),
    solid(oval(35, 34, 10), color === "honey" ? "tomato" : "honey", { weight: line.inner, shade: 3, rim: 2 }),
  );

export const flowers = { berry: flower("berry"), sky: flower("sky"), honey: flower("honey") };

/**
 * The first stop names no opacity and is therefore solid; the last one lets the light vanish at
 * the rim.
 */
export const spark = picture(
  28,
  28,
  `<radialGradient id="spark"><stop offset="0" stop-color="${glow}"/><stop offset="0.3" stop-color="#fff2a0" stop-opacity="0.9"/><stop offset="1" stop-color="#ffe26a" stop-opacity="0"/></radialGradient>`,
  fill(oval(14, 14, 14), "url(#spark)"),
);

/** One wing; a butterfly has two. */
export const wing = picture(
  40,
  52,
  solid("M4 28C6 6 30-2 37 8C40 20 26 28 12 30C28 30 36 38 30 47C20 54 6 44 4 28Z", "berry", {
    weight: line.inner,
    shade: 4,
    rim: 3,
  }),
  glint(26, 14, 4, 3),
);
