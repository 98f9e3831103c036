/*
 * Paints the relic scene, a round stone door under a dusky sky, and three icons that go with it.
 * Column, ivy and door are built first as pieces of markup and then set into one picture, where
 * later arguments cover earlier ones. The default export files the results by package and image
 * name.
 */
import type { ArtFile } from "#layout";
import { all, at, box, fill, oval, picture, solid, stroke, thing } from "./draw/pen";
import * as scenery from "./draw/scenery";
import { calendar, sprout, trophy } from "./draw/things";
import { downward, glow, ink, mix, tones } from "./palette";

const width = 750;
const height = 1180;
/** Where the boss stands. */
const floor = 1000;

const stone = "#b9b3cf";

/**
 * The foot stands at 0, 0 and the shaft grows up into negative y. A broken one has no capital and
 * a jagged top: for a height of 74 its points lie at -74, -52, -88 and -64. The grooves end at
 * -44, clear of the deepest notch. Below a height of 36 they would run downwards instead.
 */
const column = (x: number, y: number, tall: number, isBroken = false) =>
  at(
    x,
    y,
    all(
      solid(
        isBroken
          ? `M-34 0V${-tall}L-12 ${22 - tall}L8 ${-14 - tall}L34 ${10 - tall}V0Z`
          : `M-34 0V${-tall}H34V0Z`,
        stone,
        {
          weight: 7,
          shade: 15,
          rim: 8,
          pattern: stroke(`M-14 -6V${30 - tall}M12 -6V${30 - tall}`, tones(stone).deep, 6, 0.35),
        },
      ),
      solid(box(-46, -18, 92, 26, 8), stone, { weight: 7, shade: 9, rim: 6 }),
      !isBroken && solid(box(-46, -tall - 12, 92, 28, 8), stone, { weight: 7, shade: 9, rim: 6 }),
    ),
  );

/** Ivy hangs from the old stones. */
const ivy = (x: number, y: number, long: number) =>
  at(
    x,
    y,
    all(
      stroke(`M0 0Q10 ${long / 2} -4 ${long}`, tones("leaf").deep, 7),
      ...Array.from({ length: Math.floor(long / 22) }, (_, index) =>
        at(
          index % 2 ? 8 : -10,
          14 + index * 22,
          fill("M-12 0C-8-12 8-12 12 0C6 10-6 10-12 0Z", index % 2 ? "#5fb04a" : "#4c9a44"),
        ),
      ),
    ),
  );

/** The round door through which the boss of the week has come. */
const door = all(
  solid(oval(375, 800, 232, 236), stone, { weight: 8, shade: 20, rim: 10 }),
  ...Array.from({ length: 12 }, (_, index) => {
    // Radians for cos and sin, while the turn of the stone is counted in degrees; both must keep
    // the same step of 30 degrees. Index 1 lands at about 555, 906.
    const angle = (index * Math.PI) / 6;
    // These radii run midway between the stone's edge at 232 by 236 and the dark opening at 184 by
    // 188.
    const [x, y] = [375 + 208 * Math.cos(angle), 800 + 212 * Math.sin(angle)];
    return at(
      x,
      y,
      solid(box(-13, -13, 26, 26, 8), "#8f7fd0", { weight: 5, shade: 6, rim: 4 }),
      1,
      index * 30,
    );
  }),
  fill(oval(375, 800, 184, 188), ink),
  fill(oval(375, 800, 176, 180), "#3d2a63"),
  fill(oval(375, 800, 140, 144), "#5c3f96", 0.8),
  fill(oval(375, 800, 96, 100), "#9a74d8", 0.7),
);

/**
 * The gradient has to carry the id that the fill after it names. The near hill comes after the
 * door, whose stone reaches down to 1036, and hides whatever it overlaps.
 */
const scene = picture(
  width,
  height,
  downward("dusk", ["#3a2a66", 0], ["#7a569f", 0.45], ["#e7a58f", 0.85]),
  fill(`M0 0H${width}V${height}H0Z`, "url(#dusk)"),
  scenery.stars(width, 520),
  scenery.rays(375, 800, 900, 18, 0.16),
  scenery.cloud(130, 420, 0.8, 0.3, "#f3c6cf"),
  scenery.cloud(640, 360, 0.7, 0.3, "#f3c6cf"),
  scenery.hill(width, height, "#7b6aa0", 900, 840, 880, 830, 892),
  column(60, 960, 330),
  column(690, 960, 330),
  solid(box(-20, 600, 170, 44, 10), stone, { weight: 7, shade: 11, rim: 7 }),
  solid(box(600, 600, 170, 44, 10), stone, { weight: 7, shade: 11, rim: 7 }),
  ivy(34, 640, 150),
  ivy(716, 640, 190),
  door,
  scenery.hill(width, height, mix("#5f8f6a", glow, 0.08), 968, 940, 952, 938, 970),
  fill(oval(375, floor, 190, 30), ink, 0.22),
  column(168, 1004, 74, true),
  column(596, 1012, 54, true),
  scenery.rock(30, 1046, 0.5, stone),
  scenery.rock(720, 1050, 0.6, stone),
  scenery.tuft(230, 1040, 1.1, "#4c8a4e"),
  scenery.tuft(520, 1050, 1.2, "#4c8a4e"),
);

export default [
  { package: "resources/UI/Image/BigTexture", images: { relic_scene: scene } },
  {
    package: "FallenRelicMain",
    images: {
      bossgc_icon_jiangli: thing(calendar, 84),
      bossgc_icon_bless: thing(sprout, 84),
      bossgc_icon_paihangbang: thing(trophy(), 76),
    },
  },
] satisfies ArtFile;
