/*
 * Builds one SVG picture for each of thirty chapters, and six grounds to put them on, one for five
 * chapters. Heights are negative y above the ground point 0, 0. The position in landmarks is what
 * ties a picture to its chapter, so inserting or moving an entry shifts those that follow. The
 * pictures are constants made at load, so a helper such as ring or cloud has to be defined above
 * the first picture that calls it. Within a picture, later parts cover earlier ones.
 */
import { type Color, colors, glow, ink, tones } from "../palette";
import { all, at, box, fill, oval, solid as painted, stroke } from "./pen";
import { bush, carrot, house, mushroom, pond, pumpkin, rock, tree } from "./scenery";
import { scarecrow, starShape } from "./things";

// What every chapter is remembered by. It stands on the chapter's island and beside its road. All stand on the point 0, 0
// and are as high as two heroes.

const solid = (d: string, color: Color, shade = 10, rim = 6, pattern = "") =>
  painted(d, color, { weight: 6, shade, rim, pattern });

/**
 * Calls draw with 0 up to count - 1 and joins the results in that order, so a later item lies over
 * its neighbour.
 */
const row = (count: number, draw: (index: number) => string) =>
  all(...Array.from({ length: count }, (_, i) => draw(i)));

/** Round the point 0, 0. */
const ring = (count: number, radius: number, draw: (x: number, y: number) => string, turn = 0) =>
  row(count, (index) => {
    // Here turn counts in steps of the ring and not in degrees: with 12 items, a turn of 0.5 would
    // shift them by 15 degrees.
    const angle = ((index + turn) / count) * 2 * Math.PI;
    // Item 0 lies to the right and the rest follow clockwise, as y grows downwards. With 12 items
    // and radius 40, item 1 sits at 30 degrees, which rounds to 35, 20. Rounding keeps the markup
    // short.
    return draw(Math.round(Math.cos(angle) * radius), Math.round(Math.sin(angle) * radius));
  });

/**
 * The board spans y -128 to -80 and is painted over the post, whose top at -120 it hides. The
 * carrots come last and stand in front of the post's foot.
 */
const signpost = all(
  solid(box(-8, -120, 16, 122, 6), "wood", 5, 3),
  solid("M-74-128H54L78-104L54-80H-74Z", "husk", 8, 5),
  stroke("M-50-104H34", tones("husk").deep, 7, 0.55),
  carrot(-66, -8, 0.42, -8),
  carrot(62, -6, 0.5, 8),
);

/**
 * The root's tip lies at y 40, below the point it is placed by. Callers therefore pass a negative
 * y: at scale 0.72 and y -30 the tip ends near -1, on the ground.
 */
const radish = (x: number, y: number, scale: number, turn: number) =>
  at(
    x,
    y,
    all(
      solid(
        "M-8-92C-56-120-50-168-28-186C-12-166-2-130-2-96ZM8-92C54-116 52-160 34-182C14-166 4-130 2-96Z",
        "leaf",
      ),
      solid(
        "M0-96C56-100 66-44 40-10C24 12 12 16 4 40C-4 16-20 12-38-10C-66-44-56-100 0-96Z",
        "paper",
        12,
        8,
      ),
      fill("M0-93C50-96 62-62 52-36C30-52-30-52-52-36C-62-62-50-96 0-93Z", colors.berry, 0.75),
    ),
    scale,
    turn,
  );

/**
 * The roof is last and its eaves at -104 cover the posts' tops at -116. The pumpkins are painted
 * before it and stand between the posts, which leave x -70 to 70 free.
 */
const shed = all(
  solid(box(-84, -116, 14, 118, 5), "wood", 5, 3),
  solid(box(70, -116, 14, 118, 5), "wood", 5, 3),
  pumpkin(-22, 0, 0.86),
  pumpkin(40, 4, 0.56, "#ffae3b"),
  solid("M-108-104L-80-158H80L108-104Z", "leaf", 12, 8),
  stroke("M-52-150L-64-112M0-150V-112M52-150L64-112", tones("leaf").deep, 7, 0.5),
);

/**
 * The lean is how far the top stands to the side of the foot. The curve's control point takes a
 * third of it at half the height, so the stalk bends more towards the top: reed(-66, 150, 4)
 * starts at x -66, is pulled towards about -64.7 and ends at -62, where the head is centred.
 */
const reed = (x: number, height: number, lean: number) =>
  all(
    stroke(`M${x} 0Q${x + lean / 3} ${-height / 2} ${x + lean} ${-height}`, tones("leaf").deep, 8),
    solid(oval(x + lean, -height, 9, 24), "wood", 5, 3),
  );

/**
 * The pond lies under the reeds, and the planks come last so that they reach out over the water.
 */
const landing = all(
  pond(0, -14, 0.74),
  reed(-92, 120, -6),
  reed(-66, 150, 4),
  reed(84, 132, 10),
  solid("M-30-8H64L54 12H-18Z", "wood", 5, 3),
);

/**
 * One sail is drawn pointing up and repeated every 90 degrees from 12. Its cloth lies to one side
 * of the spar, so after turning it trails on the same side of all four. The hub is painted last to
 * cover the crossing. Around the centre at y -116 the sails reach about 96 up, to -212.
 */
const windmill = all(
  solid("M-46 2L-32-112H32L46 2Z", "paper", 10, 6),
  solid("M-14 2V-30a14 14 0 0 1 28 0V2Z", "wood", 5, 3),
  solid("M-40-108C-36-148 36-148 40-108Z", "tomato", 9, 6),
  at(
    0,
    -116,
    all(
      ...[12, 102, 192, 282].map((turn) =>
        at(
          0,
          0,
          solid("M-4 0V-96H26V-24H4V0Z", "oat", 6, 4) + stroke("M4-72H22M4-48H22", ink, 4, 0.5),
          1,
          turn,
        ),
      ),
      solid(oval(0, 0, 12), "honey", 4, 3),
    ),
  ),
);

/**
 * The twelve petals have a radius of 15 and stand 40 from the centre, so they cover 25 to 55; the
 * brown disc of 34 then hides their inner parts. The eyes and mouth are placed from the stem's
 * foot and not from the head, so moving the head from y -128 means moving them too.
 */
const sunflower = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    all(
      stroke("M0 0Q-8-60 0-120", tones("leaf").deep, 12),
      solid("M-2-34C-30-66-56-52-62-40C-46-24-22-22-2-34Z", "leaf", 5, 3),
      at(
        0,
        -128,
        all(
          ring(12, 40, (px, py) => solid(oval(px, py, 15), "honey", 4, 3)),
          solid(oval(0, 0, 34), "wood", 8, 5),
        ),
      ),
      fill(`${oval(-12, -132, 5, 7)}${oval(12, -132, 5, 7)}`, glow),
      stroke("M-12-116Q0-106 12-116", glow, 5),
    ),
    scale,
  );

/**
 * The pale oval covers the trunk's straight upper edge at y -126 and makes it look cut. The door's
 * arc has radius 24 for a width of 48, an exact half circle; a wider door needs a larger radius.
 */
const stump = all(
  solid("M-86 4C-64-20-66-80-62-126H62C66-80 64-20 88 4C50-4-50-4-86 4Z", "wood", 14, 8),
  solid(oval(0, -126, 64, 20), "husk", 0, 4),
  stroke(oval(0, -126, 34, 10), tones("husk").deep, 5, 0.6),
  solid("M-26 0V-46a24 24 0 0 1 48 0V0Z", "tomato", 6, 4),
  solid(oval(38, -82, 14), "honey", 4, 3),
  solid("M60-100C84-104 96-126 92-140C72-138 60-122 60-100Z", "leaf", 5, 3),
);

/**
 * Bees are drawn around their own 0, 0 and set to either side of the hive. Their wing comes after
 * the stripes and is slightly see-through.
 */
const hive = all(
  solid(
    "M-64 0C-92-36-80-70-64-84C-62-124-24-150 0-150S62-124 64-84C80-70 92-36 64 0C30 10-30 10-64 0Z",
    "honey",
    14,
    9,
  ),
  stroke("M-76-46Q0-26 76-46M-62-88Q0-68 62-88", tones("honey").deep, 7, 0.6),
  fill(oval(0, -20, 20, 18), ink),
  ...[
    [-92, -126],
    [96, -110],
  ].map(([x, y]) =>
    at(
      x,
      y,
      solid(oval(0, 0, 15, 11), "gold", 3, 2) +
        stroke("M-3-9V9M6-8V8", ink, 4) +
        fill(oval(2, -15, 9, 7), glow, 0.9),
    ),
  ),
);

/**
 * The tuple type is needed: without it the entries would be arrays of string or number, and bridge
 * could not hand the parts to at and solid.
 */
const leaves: [x: number, y: number, color: Color][] = [
  [-60, -124, "#f08a3a"],
  [18, -136, "#e2574c"],
  [92, -96, "#ffbf2e"],
];

/**
 * The railing is one long path stroked twice, 15 wide in ink and 7 in a light tone, leaving an
 * edge of 4. Both copies must stay identical, or bare ink shows. Water is first, fallen leaves
 * last.
 */
const bridge = all(
  fill("M-120 6C-60-8 60-8 120 6C60 22-60 22-120 6Z", "#5cc6e8"),
  solid("M-118 0C-80-78 80-78 118 0H82C50-42-50-42-82 0Z", "wood", 9, 6),
  stroke("M-104-44C-60-112 60-112 104-44M-78-42V-78M-26-62V-98M26-62V-98M78-42V-78", ink, 15),
  stroke("M-104-44C-60-112 60-112 104-44M-78-42V-78M-26-62V-98M26-62V-98M78-42V-78", tones("husk").base, 7),
  ...leaves.map(([x, y, color]) =>
    at(x, y, solid("M0 16C-18 2-14-14 0-20C14-14 18 2 0 16Z", color, 4, 3), 1, 24),
  ),
);

/**
 * Placed by the foot of its stalk, while the lamp hangs to the right. Its light is centred at x 56
 * with radius 54 and so reaches 110 at scale 1, which is why the group in landmarks starts well to
 * the left.
 */
const lantern = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    all(
      stroke("M0 0C-6-70 10-116 52-116", tones("leaf").deep, 11),
      fill(oval(56, -78, 54), "#ffe45c", 0.35),
      solid("M56-118C92-100 88-56 56-44C24-56 20-100 56-118Z", "#ffe978", 8, 6),
      stroke("M56-112V-50", tones("honey").deep, 5, 0.5),
    ),
    scale,
  );

/**
 * Two bunches hang from the beam; index 0 takes the berry colour and index 1 the grape colour. The
 * leaf is painted after the fruit and hides the top of each bunch.
 */
const trellis = all(
  stroke("M-80 0V-120M80 0V-120M-104-120H104M0-120V-100", ink, 20),
  stroke("M-80 0V-120M80 0V-120M-104-120H104", tones("wood").base, 10),
  ...[-48, 34].map((x, index) =>
    at(
      x,
      -104,
      all(
        ...[
          [-18, 18],
          [18, 18],
          [0, 20],
          [-10, 42],
          [12, 42],
          [0, 64],
        ].map(([px, py]) => solid(oval(px, py, 15), index ? "grape" : "berry", 5, 4)),
        solid("M-30 6C-30-22 30-22 30 6C10 12-10 12-30 6Z", "leaf", 5, 3),
      ),
    ),
  ),
);

/**
 * The upper stone reaches y -36 and overlaps the lower one, which starts at -40. The flat oval at
 * -88 turns its top into a round surface, and the crank's post is painted afterwards because it
 * stands on that surface.
 */
const millstone = all(
  solid(box(-86, -40, 172, 44, 18), "stone", 10, 6),
  solid(box(-64, -88, 128, 52, 16), "steel", 10, 6),
  solid(oval(0, -88, 64, 18), "steel", 0, 5),
  solid(box(-5, -150, 12, 64, 5), "wood", 4, 2),
  solid(box(-5, -156, 84, 14, 6), "wood", 4, 2),
  fill(oval(70, -10, 20, 8), "#fff7df"),
);

/**
 * The reeds come first, so water and hull hide their feet at y 0.
 */
const boat = all(
  reed(-104, 130, -8),
  reed(-80, 170, 2),
  reed(-52, 146, 10),
  reed(104, 150, 8),
  fill("M-120 8C-60-6 60-6 120 8C60 22-60 22-120 8Z", "#5cc6e8"),
  solid("M-70-30C-30-16 40-16 86-36C80 0 56 12 8 12S-60 2-70-30Z", "wood", 10, 6),
);

/**
 * Step n starts at x -96 + 18n, y -36 - 34n, and is 192 - 36n wide, so it stays centred: the last
 * one runs from -42 to 42 at y -138. They rise by 34 but are 40 high, so neighbours overlap by 6.
 * The grass lies on the first and third steps and has to follow if these numbers change.
 */
const steps = all(
  ...[0, 1, 2, 3].map((step) =>
    solid(box(-96 + step * 18, -36 - step * 34, 192 - step * 36, 40, 10), "stone", 9, 5),
  ),
  fill("M-92-34H92C88-18 70-26 60-14C44-28 10-14-8-26C-30-12-70-16-92-34Z", "#77c265"),
  fill("M-56-102H56C50-86 34-96 22-84C4-96-40-82-56-102Z", "#77c265"),
);

/**
 * The trunk goes up to y -90, beneath the lower edge of the blossom, which hides its end. The
 * cherries are painted over the crown.
 */
const cherry = all(
  solid("M-14 2C-6-40-10-64-26-90H28C14-64 10-40 18 2Z", "wood", 8, 5),
  solid(
    "M-78-78C-112-96-98-142-64-140C-58-184-4-190 12-164C44-184 92-158 76-126C108-112 98-74 62-76C40-56 10-64 0-72C-24-58-56-60-78-78Z",
    "#ffb3cf",
    14,
    9,
  ),
  ...[
    [-50, -108],
    [-4, -138],
    [46, -112],
    [8, -92],
  ].map(([x, y]) => solid(oval(x, y, 13), "tomato", 4, 3)),
);

/**
 * The posts start at the wall's upper edge, y -56, and run to -120, where the roof with its eaves
 * at -112 hides their tops. The bucket is painted after the posts and before the roof.
 */
const well = all(
  solid(box(-62, -56, 124, 60, 16), "stone", 10, 6),
  stroke("M-58-26H58M-20-52V-28M24-24V0", tones("stone").deep, 5, 0.6),
  stroke("M-46-56V-120M46-56V-120M0-118V-84", ink, 17),
  stroke("M-46-56V-120M46-56V-120", tones("wood").base, 8),
  solid("M-16-92H18L12-64H-10Z", "wood", 5, 3),
  solid("M-84-112L0-162L84-112Z", "tomato", 11, 7),
);

/**
 * The canopy hides the upper end of the handle. The pale panel repeats the middle scallop of the
 * canopy, between x -46 and 58, so that both edges meet; change them together.
 */
const umbrella = all(
  stroke("M4-100V-8Q4 8 20 4", ink, 16),
  stroke("M4-100V-8Q4 8 20 4", tones("honey").base, 7),
  solid(
    "M-106-78C-94-150-40-172 4-172S102-150 114-78C96-92 70-92 58-76C42-92-32-92-46-76C-60-92-88-92-106-78Z",
    "sky",
    14,
    9,
  ),
  fill("M-46-76C-40-120-16-156 4-169C26-156 50-120 58-76C42-92-32-92-46-76Z", glow, 0.75),
  fill(`${oval(-92, -20, 5, 9)}${oval(92, -34, 5, 9)}${oval(66, 0, 5, 9)}`, colors.sky),
);

/**
 * The size is the radius at which the twelve seeds sit. Their dots add 6, so a head with height
 * 142 and size 46 reaches up to y -194. The same point from ring ends the thread and carries the
 * seed, and the brown middle covers the spot where the threads meet.
 */
const dandelion = (x: number, height: number, size: number) =>
  all(
    stroke(`M${x} 0Q${x - 8} ${-height / 2} ${x} ${-height}`, tones("leaf").deep, 8),
    at(
      x,
      -height,
      all(
        fill(oval(0, 0, size), glow, 0.75),
        ring(12, size, (px, py) => stroke(`M0 0L${px} ${py}`, "#c9d6e4", 3) + fill(oval(px, py, 6), glow)),
        fill(oval(0, 0, 9), colors.wood),
      ),
    ),
  );

/**
 * The collar spans y -118 to -98 and covers the body's upper edge at -104. The zigzag takes the
 * shine of the same colour, so it suits whichever clay is passed.
 */
const jar = (x: number, y: number, scale: number, color: Color) =>
  at(
    x,
    y,
    all(
      solid("M-30-104H30V-84C72-70 70-18 36 0C20 6-20 6-36 0C-70-18-72-70-30-84Z", color, 12, 8),
      solid(box(-38, -118, 76, 20, 9), color, 5, 3),
      stroke("M-50-48L-32-34L-14-48L4-34L22-48L40-34L52-46", tones(color).shine, 7),
    ),
    scale,
  );

/**
 * The petals share the root 30, -22 and are turned around it. The order matters: the outer pair
 * comes first, then the inner pair, and the upright one ends up in front.
 */
const lotus = all(
  fill("M-124 4C-60-12 60-12 124 4C60 24-60 24-124 4Z", "#5cc6e8"),
  solid("M-100-6C-96-30 40-34 62-8L20-4L52 8C10 18-92 16-100-6Z", "leaf", 6, 4),
  ...[-52, 52, -26, 26, 0].map((turn) =>
    at(30, -22, solid("M0 6C-28-22-22-70 0-100C22-70 28-22 0 6Z", "#ff9cc4", 8, 6), 0.94, turn),
  ),
);

/**
 * The leaves come after the cob and wrap its lower half. Scaling and turning happen around the
 * foot at 0, 0, so tilted cobs stay on the ground.
 */
const corn = (x: number, y: number, scale: number, turn: number) =>
  at(
    x,
    y,
    all(
      solid("M0-164C34-150 42-60 28-8H-28C-42-60-34-150 0-164Z", "honey", 10, 7),
      stroke("M-14-148V-30M0-156V-20M14-148V-30M-30-116H30M-34-88H34M-34-60H34", tones("honey").deep, 4, 0.5),
      solid("M-6 4C-60-16-62-70-48-104C-20-84-4-50-6 4Z", "leaf", 8, 5),
      solid("M6 4C60-16 62-70 48-104C20-84 4-50 6 4Z", "leaf", 8, 5),
    ),
    scale,
    turn,
  );

/**
 * The red band is painted over the narrow waist of the straw, between y -64 and -46.
 */
const sheaf = (x: number, y: number, scale: number, turn = 0) =>
  at(
    x,
    y,
    all(
      solid(
        "M-40 2C-20-40-22-56-56-128C-30-110-30-150-14-150C0-124 0-160 14-152C30-150 32-112 58-130C22-56 20-40 40 2Z",
        "gold",
        12,
        8,
      ),
      solid(box(-28, -64, 56, 18, 8), "tomato", 4, 3),
    ),
    scale,
    turn,
  );

/**
 * The flat underside lies at y 0, so y is the height at which the cloud rests.
 */
const cloud = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    solid(
      "M-96 0C-124-12-110-50-80-46C-78-84-28-92-12-64C10-90 60-76 58-46C92-54 114-14 88 0Z",
      "#ffffff",
      12,
      0,
    ),
    scale,
  );

/**
 * From the bottom up, as a higher cloud must cover the upper rim of the green strip it rests on:
 * the strip at -56 is 14 wide and reaches -63, and the next cloud sits at -62. Scales fall from 1
 * to 0.56 so that the pile narrows.
 */
const terraces = all(
  cloud(0, 0, 1),
  stroke("M-40-56H44", "#6cc43f", 14),
  cloud(34, -62, 0.78),
  stroke("M4-106H62", "#6cc43f", 12),
  cloud(-6, -114, 0.56),
);

/**
 * The posts stand 56 apart and cover the rails. The stars alternate between y -104 and -130, as
 * index % 2 adds 26 to the height of the second and fourth.
 */
const fence = all(
  stroke("M-112-50H112M-112-20H112", ink, 18),
  stroke("M-112-50H112M-112-20H112", tones("wood").base, 9),
  ...[-84, -28, 28, 84].map((x, index) =>
    all(
      solid(box(x - 9, -84, 18, 88, 6), "husk", 5, 3),
      at(x, -104 - (index % 2) * 26, solid(starShape(28), "honey", 5, 4)),
    ),
  ),
);

/**
 * The cone is first, so the two lower scoops cover its straight upper edge at -78; the third scoop
 * then rests on both, with the cherry on top.
 */
const icecream = all(
  solid("M-44-78H44L0 12Z", "husk", 10, 6),
  stroke("M-30-70L14-22M30-70L-14-22M0-74L26-42M0-74L-26-42", tones("husk").deep, 5, 0.6),
  solid(oval(-26, -96, 36), "#ff9cc4", 9, 7),
  solid(oval(28, -96, 36), "#8fe0d0", 9, 7),
  solid(oval(0, -140, 36), "paper", 9, 7),
  solid(oval(6, -182, 12), "tomato", 4, 3),
);

/**
 * The greenery is an oval around the ground point, passed as the pattern of the glass so that it
 * seems to grow inside. The white frame comes after the glass, and the door after the frame.
 */
const greenhouse = all(
  solid("M-92 2V-60C-92-172 92-172 92-60V2Z", "#a8e4f6", 12, 8, fill(oval(0, 0, 60, 50), colors.leaf)),
  stroke("M0-142V0M-46-130V0M46-130V0M-90-56H90", glow, 7, 0.9),
  solid("M-20 2V-40H20V2Z", "wood", 5, 3),
  solid("M10-196a30 30 0 1 0 22 50a26 26 0 0 1-22-50Z", "#ffe978", 5, 3),
);

/**
 * Each band has radii 14 smaller than the one before, from 104 by 118 down to 48 by 62. At a width
 * of 15 they overlap by 1, so no gaps show between the colours. The clouds come last to hide the
 * bands' feet.
 */
const rainbow = all(
  ...["#ff6b5c", "#ffbf2e", "#6cc43f", "#4fb4f0", "#a678e6"].map((color, index) =>
    stroke(
      `M${-104 + index * 14} 0A${104 - index * 14} ${118 - index * 14} 0 0 1 ${104 - index * 14} 0`,
      color,
      15,
    ),
  ),
  cloud(-92, 12, 0.5),
  cloud(94, 12, 0.5),
);

/**
 * The order is the order from left to right in the tree. Positions are computed for four; a fifth
 * would land at x 120, at the edge of the crown.
 */
const beans: Color[] = ["tomato", "honey", "sky", "grape"];

/**
 * The beans hang at x -72, -24, 24 and 72, and alternate between y -112 and -78. They are painted
 * after the bush, which itself covers the top of the trunk.
 */
const beanTree = all(
  solid("M-54 4C-20-30-26-70-34-112H34C26-70 20-30 58 4C20-6-20-6-54 4Z", "wood", 12, 7),
  bush(0, -108, 0.98, "#57b548"),
  ...beans.map((color, index) =>
    at(
      -72 + index * 48,
      -112 + (index % 2) * 34,
      solid("M-12-18C8-26 22-4 12 16C2 32-20 22-12 8C-8 0-22-8-12-18Z", color, 5, 4),
      1.1,
    ),
  ),
);

/** By chapter, the first one first. */
export const landmarks: readonly string[] = [
  signpost,
  all(radish(-44, -30, 0.72, -10), radish(42, -26, 0.86, 8)),
  shed,
  landing,
  windmill,

  all(sunflower(-62, 0, 0.86), sunflower(58, 2, 0.94), sunflower(0, 6, 1.2)),
  all(mushroom(-48, 2, 1.1), mushroom(28, 4, 1.75), mushroom(88, 6, 0.8)),
  stump,
  hive,
  bridge,

  all(lantern(-60, 4, 1.1), lantern(16, 6, 0.8), lantern(64, 4, 0.6)),
  at(-88, -172, scarecrow, 1.78),
  trellis,
  millstone,
  boat,

  steps,
  cherry,
  well,
  umbrella,
  all(dandelion(-64, 96, 36), dandelion(0, 142, 46), dandelion(66, 84, 32)),

  all(jar(-56, 0, 0.92, "#d9824e"), jar(60, 2, 0.74, "teal"), jar(4, 12, 0.66, "honey")),
  lotus,
  all(corn(-58, 0, 0.8, -12), corn(58, 0, 0.8, 12), corn(0, 8, 1, 0)),
  all(sheaf(-56, 0, 0.84, -6), sheaf(56, 2, 0.78, 8), sheaf(0, 10, 1)),
  terraces,

  fence,
  icecream,
  greenhouse,
  rainbow,
  beanTree,
];

/** The ground of five chapters, and what stands about on it. */
export const lands: readonly { grass: Color; earth: Color; about: string[] }[] = [
  { grass: "#84cf52", earth: "#b9774a", about: [tree(132, 196, 0.78), house(520, 186, 0.7)] },
  {
    grass: "#5fb46a",
    earth: "#8a6250",
    about: [tree(122, 192, 0.8, "#3b9c5c"), tree(528, 190, 0.86, "#3b9c5c")],
  },
  { grass: "#8ad36a", earth: "#b58a55", about: [tree(124, 188, 0.74), bush(530, 190, 0.5)] },
  {
    grass: "#c9bf4e",
    earth: "#a56440",
    about: [house(132, 186, 0.7, "grape"), pumpkin(528, 204, 0.8, "#ffae3b")],
  },
  { grass: "#b8c39a", earth: "#857a8c", about: [rock(136, 200, 0.8, "stone"), rock(528, 200, 0.72)] },
  {
    grass: "#e8f6ff",
    earth: "#7f93b8",
    about: [tree(128, 192, 0.8, "#bfe3f2", "#d9c7b0"), house(528, 188, 0.66, "sky")],
  },
];
