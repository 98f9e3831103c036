import type { ArtFile } from "#layout";
import { all, at, fill, glint, oval, picture, solid, stroke } from "./draw/pen";
import * as scenery from "./draw/scenery";
import { colors, glow, ink } from "./palette";

const width = 750;
const height = 880;

/** The fountain that all heroes drink from; the strongest stand around it. */
const fountain = all(
  fill(oval(0, 150, 236, 60), ink, 0.18),
  solid(oval(0, 132, 224, 66), "steel", { weight: 9, shade: 16, rim: 7 }),
  fill(oval(0, 124, 196, 50), "#2f9fd0"),
  fill(oval(0, 130, 190, 44), "#56cdf0"),
  stroke("M-120 118H-74M60 146H118M-30 158H10", glow, 6, 0.7),
  solid("M-22 126L-16 20H16L22 126Z", "oat", { weight: 7, shade: 10, rim: 5 }),
  solid("M-84 6H84C80 40 40 52 0 52S-80 40-84 6Z", "steel", { weight: 8, shade: 12, rim: 6 }),
  fill(oval(0, 8, 74, 14), "#56cdf0"),
  solid("M-12 6L-8-44H8L12 6Z", "oat", { weight: 6, shade: 7, rim: 4 }),
  solid("M0-92C16-72 26-64 26-46A26 24 0 0 1-26-46C-26-64-16-72 0-92Z", "sky", {
    weight: 7,
    shade: 10,
    rim: 6,
  }),
  glint(-10, -48, 5, 12, 20),
);

const meadow = picture(
  width,
  height,
  scenery.sky("morning", width, height),
  scenery.rays(375, 400, 760, 18, 0.24),
  scenery.cloud(110, 250, 0.8),
  scenery.cloud(650, 300, 0.7),
  scenery.cloud(420, 170, 0.5, 0.7),
  scenery.hill(width, height, "#a5dfb0", 470, 420, 452, 410, 460),
  scenery.farTree(70, 452, 0.8, "#74bf8d"),
  scenery.farTree(676, 448, 0.9, "#74bf8d"),
  scenery.farTree(560, 440, 0.6, "#74bf8d"),
  scenery.hill(width, height, "#8ed65d", 540, 500, 516, 498, 536),
  scenery.bush(20, 560, 0.8),
  scenery.bush(736, 566, 0.8),
  scenery.hill(width, height, "#7bcb56", 700, 672, 690, 670, 704),
  at(375, 560, fountain, 0.92),
  scenery.flower(60, 716, "berry", 1.3),
  scenery.flower(700, 742, "honey", 1.3),
  scenery.flower(396, 800, "sky", 1.1),
  scenery.tuft(128, 800, 1.2, colors.leaf),
  scenery.tuft(640, 806, 1.2, colors.leaf),
);

export default [{ package: "resources/UI/Image/BigTexture", images: { spring: meadow } }] satisfies ArtFile;
