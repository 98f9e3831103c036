import type { Art, ArtFile } from "#layout";
import { canvas } from "./draw/bean";
import { at, fill, numbered, oval, picture, stroke } from "./draw/pen";
import { boots, chest, coin } from "./draw/things";
import { strokes } from "./hits";
import { type Color, ink } from "./palette";

/** A thing of 100 x 100 standing in its cell like a hero does. */
const piece = (thing: string, scale: number): Art =>
  picture(
    canvas,
    canvas,
    fill(oval(128, 226, 26 + 22 * scale, 11), ink, 0.2),
    at(128 - 50 * scale, 230 - 94 * scale, thing, scale),
  );

/** Boxes made of three, four and five coins. */
export const boxLooks: { color: Color; metal: Color; scale: number }[] = [
  { color: "leaf", metal: "steel", scale: 1.75 },
  { color: "sky", metal: "gold", scale: 1.95 },
  { color: "grape", metal: "gold", scale: 2.15 },
];

/** "+1" beside a boot: moves that a merge has won. */
const won = (moves: number): Art => {
  const signs = stroke("M4 24H26M15 13V35", ink, 19) + at(34, 0, stroke(strokes[moves], ink, 19));
  const lit = stroke("M4 24H26M15 13V35", "#ffe45c", 9.5) + at(34, 0, stroke(strokes[moves], "#ffe45c", 9.5));
  return picture(150, 72, at(2, 4, boots("tomato"), 0.64), at(76, 14, signs + lit));
};

export default [
  {
    package: "resources/UI/Image/Hero",
    images: numbered(
      "hero_maxmodel_0_",
      [piece(coin, 1.7), ...boxLooks.map((look) => piece(chest(look), look.scale))],
      (art) => art,
      1,
    ),
  },
  { package: "Battle", images: numbered("combo_", [1, 2, 3], won, 1) },
  {
    package: "atlas/map",
    images: {
      /** Lies under each piece. */
      map_grid_shadow: picture(100, 100, fill(oval(50, 88, 36, 7), ink, 0.08)),
      /** One for each stage of a piece. */
      stage_pip: picture(
        48,
        48,
        fill(oval(24, 24, 20), ink),
        fill(oval(24, 24, 14), "#ffd23f"),
        fill(oval(20, 19, 5, 4), "#fff6c8"),
      ),
    },
  },
] satisfies ArtFile;
