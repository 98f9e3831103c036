/*
 * Builds hats as SVG markup from the colours passed in. The coordinates fit the kidney bean; bean
 * then moves and scales the finished hat by the seat of its shape, so for the peanut (10, -12,
 * 0.9) the brow at y 108 ends up at 85.2. Parts go from back to front: plumes and crests first,
 * then the main body, then bands and jewels that hide the joints. The petals are the exception, as
 * they are laid around the body and not on the head.
 */
import { type Color, colors, glow, ink, tones } from "../palette";
import { small, solid } from "./bean";
import { all, at, fill, glint, mirrored, oval, stroke } from "./pen";

/** Hats, drawn for a head whose middle is x 136 and whose brow lies at y 108. */

export const knight = (metal: Color, plume: Color) =>
  all(
    solid("M124 44C112 18 140 0 178 8C164 18 162 30 148 46Z", plume, 7, 5),
    solid(
      "M64 114C58 66 92 36 136 36C182 36 212 70 208 118C192 106 178 102 162 104L136 98L110 104C94 102 78 104 64 114Z",
      metal,
      10,
      7,
    ),
    small("M128 38h16v60l-8 13l-8-13z", "gold"),
  );

/**
 * The cone is open to view at its foot until the brim covers it, and the band then covers the seam
 * between the two. The star is added last, in its own coordinates around 0, 0.
 */
export const wizard = (cloth: Color, band: Color) =>
  all(
    solid("M112 70C114 42 132 8 180 6C200 6 204 22 194 28C182 24 174 30 178 44L194 80Z", cloth),
    solid(
      "M50 94C58 72 98 60 138 62C182 62 212 80 214 100C216 116 190 108 136 106C84 106 44 118 50 94Z",
      cloth,
      8,
      5,
    ),
    small("M108 66C132 60 162 62 188 70L192 83C162 75 132 75 104 81Z", band),
    at(166, 36, fill("M0-9Q1.5-1.5 9 0Q1.5 1.5 0 9Q-1.5 1.5-9 0Q-1.5-1.5 0-9Z", glow, 0.9)),
  );

/**
 * Both leaves start at 132 35, close to the stem's upper end, and are painted over it. The stem is
 * stroked twice, 14 and 5 wide, for an edge of 4.5.
 */
export const sprout = (leaf: Color) =>
  all(
    stroke("M136 62C136 44 134 38 132 32", ink, 14),
    stroke("M136 62C136 44 134 38 132 32", tones(leaf).base, 5),
    solid("M132 35C126 11 100 3 74 11C78 35 102 47 132 35Z", leaf, 7, 5),
    solid("M132 35C138 7 164-1 190 9C186 33 162 47 132 35Z", leaf, 7, 5),
    stroke("M86 17Q108 21 126 33M178 15Q156 19 138 33", tones(leaf).deep, 3.5, 0.5),
  );

/**
 * The feather goes first so that the cloth hides its quill.
 */
export const hood = (cloth: Color, feather: Color) =>
  all(
    solid("M160 44C168 20 194 4 216 8C212 30 196 48 172 56Z", feather, 6, 4),
    solid(
      "M58 128C50 74 84 36 140 34C150 22 170 18 178 24C172 32 172 38 176 44C206 60 218 92 212 130C196 108 174 98 136 98C98 98 74 108 58 128Z",
      cloth,
    ),
    stroke("M70 110C88 94 110 88 136 88C164 88 186 94 202 110", tones(cloth).deep, 4, 0.45),
  );

/**
 * The puffy top ends near y 76, under the band that starts around 62. The creases stop at the
 * band's upper edge.
 */
export const chef = () =>
  all(
    solid(
      "M84 74C56 70 56 34 86 34C92 8 132 4 142 22C158 4 196 12 194 40C220 44 214 78 188 76Z",
      "paper",
      10,
      7,
    ),
    solid("M82 70C112 62 160 62 190 72L192 102C160 92 112 92 80 100Z", "paper", 6, 4),
    stroke("M112 46V62M136 42V60M160 46V62", colors.husk, 4),
  );

/**
 * The brim is painted after the ribbon and hides its lower part, so the ribbon looks wound around
 * the crown and not laid on top.
 */
export const straw = (band: Color) =>
  all(
    solid("M84 84C80 48 102 32 136 32S194 48 190 84Z", "honey", 8, 6),
    small("M83 74C112 66 160 66 191 74V90C160 80 112 80 83 90Z", band),
    solid("M38 98C52 80 96 78 136 78S222 80 236 98C226 112 182 106 136 106S48 112 38 98Z", "honey", 7, 5),
    stroke("M62 96Q136 84 212 96", tones("honey").deep, 3.5, 0.45),
  );

/**
 * The two knotted tails come first and start at x 200, under the band's right end at 206.
 */
export const headband = (cloth: Color) =>
  all(
    solid(
      "M200 92C220 84 236 92 250 82C248 100 238 112 220 112ZM200 96C214 104 222 120 238 124C224 134 206 126 196 110Z",
      cloth,
      5,
      4,
    ),
    solid("M68 92C108 78 166 78 206 94L206 118C166 102 108 102 67 114Z", cloth, 7, 5),
    small(oval(136, 95, 15, 11), "steel"),
  );

export const horns = () => {
  // The right horn. Its root reaches in to x 192, where the helmet will cover it.
  const horn = solid("M192 74C214 74 222 52 216 26C240 44 244 88 204 102Z", "paper", 8, 5);
  // The copy is mirrored about x 136, the middle of the head, so the tip at 216 lands at 56. The
  // helmet has to come after both horns, since it hides their roots.
  return all(
    horn,
    mirrored(136, horn),
    solid("M66 112C60 66 92 38 136 38S212 66 206 112Z", "steel", 10, 7),
    small("M60 98C104 86 168 86 212 98L212 118C168 106 104 106 60 118Z", "wood"),
    small(oval(136, 62, 9), "gold"),
  );
};

/**
 * The goggles sit at 108 and 164, which is 28 to either side of the middle, and are painted over
 * the strap.
 */
export const aviator = (leather: Color) =>
  all(
    solid(
      "M60 148C46 78 84 38 136 38S226 78 212 148C198 148 192 132 192 112C160 100 112 100 80 112C80 132 74 148 60 148Z",
      leather,
      10,
      7,
    ),
    small("M64 76H208V92H64Z", "dusk", 3, 0),
    ...[108, 164].map((x) =>
      all(small(oval(x, 82, 23, 20), "gold"), fill(oval(x, 82, 14, 12), colors.sky), glint(x - 5, 77, 5, 3)),
    ),
  );

/**
 * The three jewels sit 2 units above the points of the crown at 72, 136 and 200. They are separate
 * shapes, so a change to the points must be made to them as well.
 */
export const crown = () =>
  all(
    solid("M82 92L72 34L106 58L136 22L166 58L200 34L190 92C156 82 116 82 82 92Z", "gold", 8, 6),
    small(oval(136, 68, 10, 11), "tomato"),
    small(oval(72, 32, 7), "sky") + small(oval(136, 20, 8), "berry") + small(oval(200, 32, 7), "sky"),
  );

/**
 * The spots are painted over the finished cap and not handed to solid as a pattern, so they have
 * to lie well inside its edge.
 */
export const mushroom = (cap: Color) =>
  all(
    solid("M32 102C30 50 76 16 136 16S242 50 240 102C226 116 184 106 136 106S46 116 32 102Z", cap, 12, 8),
    fill(
      `${oval(92, 58, 17, 14)}${oval(152, 42, 20, 15)}${oval(200, 78, 14, 12)}${oval(136, 84, 11, 8)}${oval(58, 90, 9, 7)}`,
      glow,
      0.95,
    ),
  );

export const acorn = () => {
  // Kept apart from the call below to make the long hatching easier to tell from the outline.
  const cap = "M52 104C52 56 90 36 136 36S220 56 220 104C192 92 80 92 52 104Z";
  // The stalk is first, its foot hidden by the cap. The hatching runs past the cap's lower edge,
  // to y 110, and is therefore passed as the pattern.
  return all(
    solid("M126 40L122 12L148 10L150 40Z", "wood", 4, 3),
    solid(
      cap,
      "wood",
      10,
      7,
      stroke(
        "M60 60L110 110M90 40L156 108M130 30L200 104M212 60L162 110M182 40L116 108M142 30L72 104",
        tones("wood").deep,
        4,
        0.5,
      ),
    ),
  );
};

/**
 * The upturned brim covers the foot of the crown, and the gold line follows the brim's upper edge.
 * The eyes must come last: skull and bones share one colour and would swallow them.
 */
export const pirate = () =>
  all(
    solid("M74 70C92 24 184 24 202 72L190 92H84Z", "dusk", 8, 6),
    solid("M30 88C60 100 96 56 138 56S214 96 244 84C240 118 190 108 138 104S36 124 30 88Z", "dusk", 8, 6),
    stroke("M44 98C72 100 100 68 138 68S204 100 230 96", colors.gold, 5),
    fill(oval(138, 82, 10, 9), glow) + stroke("M124 98L152 90M124 90L152 98", glow, 5),
    fill(`${oval(134, 81, 2.4)}${oval(142, 81, 2.4)}`, ink),
  );

/** Petals around the head, open below; they belong behind the body. */
export const petals = (color: Color) =>
  [-124, -93, -62, -31, 0, 31, 62, 93, 124]
    .map((turn) => {
      // One petal pointing up, from 66 to 124 units away from the centre.
      const petal = solid("M0-66C-30-82-28-118 0-124C28-118 30-82 0-66Z", color, 8, 6);
      // SVG applies the rotation first and the translation second, so the petals turn around 128
      // 142. Steps of 31 degrees from -124 to 124 leave 112 degrees open below.
      return `<g transform="translate(128 142) rotate(${turn})">${petal}</g>`;
    })
    .join("");

/**
 * The stripes run from y -10 to 140, far beyond the cloth, and so go in as its pattern. The pompon
 * hides the tip near 228 116.
 */
export const nightcap = (cloth: Color) =>
  all(
    solid(
      "M70 92C76 48 122 26 168 34C214 42 236 78 228 116C214 120 204 104 200 90Z",
      cloth,
      10,
      7,
      fill("M96-10L120-10L96 140L72 140ZM150-10L174-10L176 140L152 140Z", glow, 0.5),
    ),
    solid("M62 96C100 74 166 72 206 90L208 114C166 96 104 98 64 118Z", "paper", 6, 4),
    small(oval(226, 124, 16), "paper"),
  );

/**
 * The golden crest stands behind the helmet, which covers its root; the disc at 136 62 then covers
 * part of the middle rib.
 */
export const kabuto = (lacquer: Color) =>
  all(
    solid("M136 66C92 62 74 34 84 4C94 28 112 40 136 42S178 28 188 4C198 34 180 62 136 66Z", "gold", 6, 5),
    solid("M50 128C44 74 84 44 136 44S228 74 222 128L196 112C160 98 112 98 76 112Z", lacquer, 10, 7),
    stroke("M136 50V98M104 54L96 102M168 54L176 102", tones(lacquer).deep, 4, 0.6),
    small(oval(136, 62, 10), "gold"),
  );

/**
 * The brim hides the foot of the dome. The lamp's glass has a radius of 10 inside a steel disc of
 * 18, which leaves a ring of 8.
 */
export const miner = () =>
  all(
    solid("M64 100C62 58 94 34 136 34S210 58 208 100Z", "honey", 10, 7),
    stroke("M110 42V76M162 42V76", tones("honey").deep, 5, 0.45),
    solid("M52 104C56 90 100 88 136 88S216 90 220 104C216 116 180 110 136 110S56 116 52 104Z", "honey", 6, 4),
    small(oval(136, 66, 18), "steel"),
    fill(oval(136, 66, 10), glow),
  );
