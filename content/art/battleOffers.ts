import type { Art, ArtFile } from "#layout";
import { all, at, box, fill, glint, numbered, oval, picture, sliced, stroke, within } from "./draw/pen";
import { plate, upperRim } from "./draw/plate";
import { hero, heroIds } from "./draw/roster";
import { crown, star } from "./draw/things";
import { type Color, colors, downward, glow, ink, qualityPaint, tones } from "./palette";

/** A card of the choice: its edge and upper half in the colour of its quality, a sheet for the text below. */
function card(color: Color): Art {
  const width = 228;
  const height = 470;
  const tone = tones(color);
  const inside = box(6, 6, width - 12, height - 20, 22);
  const sheet = box(16, 206, width - 32, height - 234, 16);
  return picture(
    width,
    height,
    downward("card", [tone.light, 0], [tone.base, 0.5], [tone.dark, 1]),
    fill(box(0, 0, width, height, 28), ink),
    fill(box(6, 14, width - 12, height - 20, 22), tone.deep),
    fill(inside, "url(#card)"),
    within(
      inside,
      all(
        ...Array.from({ length: 9 }, (_, index) =>
          at(width / 2, 124, fill("M0 0L-15-260H15Z", glow, 0.16), 1, index * 40),
        ),
      ),
    ),
    upperRim(inside, tone.shine, 5),
    fill(sheet, tone.deep, 0.7),
    fill(box(16, 210, width - 32, height - 238, 16), colors.paper),
    glint(30, 24, 9, 4.5),
  );
}

/** Faces of the heroes in a ring, beside the names of their skills. */
const circle = (id: number): Art =>
  picture(
    64,
    64,
    fill(oval(32, 32, 32), ink),
    fill(oval(32, 32, 28), colors.paper),
    within(oval(32, 32, 28), at(-13, -10, hero(id), 0.36)),
    stroke(oval(32, 32, 28), colors.honey, 4),
  );

const eye = all(
  stroke("M-20 0Q0-19 20 0Q0 19-20 0Z", tones("sky").deep, 13),
  stroke("M-20 0Q0-19 20 0Q0 19-20 0Z", glow, 6),
  fill(oval(0, 0, 7), glow),
);

/** The wheel: a painted disc with a place for each of eight skills. */
function wheel(): string {
  const middle = 325;
  const slice = (index: number) => {
    const edge = (turn: number) =>
      `${(middle + 296 * Math.sin(turn)).toFixed(1)} ${(middle - 296 * Math.cos(turn)).toFixed(1)}`;
    const turn = (index * Math.PI) / 4;
    return `M${middle} ${middle}L${edge(turn - Math.PI / 8)}A296 296 0 0 1 ${edge(turn + Math.PI / 8)}Z`;
  };
  const bulbs = Array.from({ length: 16 }, (_, index) => {
    const turn = ((index + 0.5) * Math.PI) / 8;
    return fill(oval(middle + 309 * Math.sin(turn), middle - 309 * Math.cos(turn), 7), glow);
  });
  return all(
    fill(oval(middle, middle, 325), ink),
    fill(oval(middle, middle, 319), tones("wood").base),
    fill(oval(middle, middle, 300), ink),
    ...Array.from({ length: 8 }, (_, index) =>
      fill(slice(index), index % 2 ? tones("honey").light : tones("paper").base),
    ),
    ...bulbs,
  );
}

/** A frame only: several lights may lie over one prize. */
const light = all(
  stroke(box(12, 12, 126, 126, 30), "#ffffff", 12, 0.9),
  stroke(box(12, 12, 126, 126, 30), colors.honey, 6),
);

/** One colour for each round of stars. */
const tiers: Color[] = ["honey", "berry", "sky"];

export default [
  {
    package: "Battle",
    images: {
      ...numbered("offer_card_", qualityPaint, (color) => card(color)),
      offer_star_0: picture(34, 34, star(34, undefined)),
      ...numbered("offer_star_", tiers, (color) => picture(34, 34, star(34, color, 3)), 1),
      offer_count: sliced(
        picture(108, 56, plate(108, 56, { color: "leaf", radius: 24, lip: 6, shiny: false })),
        20,
        30,
        26,
        30,
      ),
      roulette_wheel: picture(650, 650, wheel()),
      roulette_hub: picture(
        200,
        210,
        plate(200, 210, { color: "tomato", radius: 100, lip: 12, shiny: false }),
      ),
      roulette_light: picture(150, 150, light),
      /** Stands where a skill belongs to no hero. */
      offer_all: picture(
        64,
        64,
        fill(oval(32, 32, 32), ink),
        fill(oval(32, 32, 28), colors.paper),
        at(8, 8, crown(), 0.48),
      ),
      btn_eye: picture(
        84,
        88,
        plate(84, 88, { color: "sky", radius: 42, lip: 8, shiny: false }),
        at(42, 40, eye),
      ),
    },
  },
  {
    package: "atlas/hero_circle",
    images: Object.fromEntries(heroIds.map((id) => [id, circle(id)])),
  },
] satisfies ArtFile;
