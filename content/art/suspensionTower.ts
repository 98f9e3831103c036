import type { ArtFile } from "#layout";
import { all, at, box, fill, glint, mirrored, oval, picture, solid, stroke, thing, within } from "./draw/pen";
import * as scenery from "./draw/scenery";
import { beanMark, broom, chest, flag, stall, swords, ticket, trophy } from "./draw/things";
import { colors, glow, ink, mix, tones } from "./palette";

/** A storey as the window lists it. */
const width = 640;
const height = 236;

const stone = tones("#f1dfc0");

/** Courses of stones, offset from one to the next. */
const courses = (top: number, bottom: number) =>
  all(
    ...Array.from({ length: Math.ceil((bottom - top) / 34) }, (_, row) => {
      const y = top + row * 34;
      const joints = Array.from({ length: 8 }, (_, index) => `M${62 + index * 78 + (row % 2) * 39} ${y}v34`);
      return stroke(`M30 ${y}H610${joints.join("")}`, stone.deep, 3, 0.16);
    }),
  );

/** The round wall: lit from the left, and it turns away from the light on the right. */
const wall = (top: number, bottom: number) => {
  const shape = `M34 ${top}H606V${bottom}H34Z`;
  return all(
    fill(`M28 ${top}H612V${bottom}H28Z`, ink),
    fill(shape, stone.base),
    courses(top, bottom),
    fill(`M34 ${top}H66V${bottom}H34Z`, stone.shine, 0.7),
    fill(`M510 ${top}H606V${bottom}H510Z`, stone.deep, 0.16),
    fill(`M566 ${top}H606V${bottom}H566Z`, stone.deep, 0.2),
  );
};

const ledge = (y: number, color: Parameters<typeof solid>[1] = "wood") =>
  solid(box(8, y, 624, 30, 12), color, { weight: 6, shade: 9, rim: 5 });

/** Where the bugs of a floor wait. */
const niche = (() => {
  const shape = "M62 208V104a92 92 0 0 1 184 0V208Z";
  return all(
    stroke(shape, ink, 18),
    stroke(shape, colors.husk, 9),
    fill(shape, mix(colors.dusk, "#7a5a86", 0.35)),
    within(
      shape,
      all(
        fill(oval(154, 70, 120, 90), "#ffd98a", 0.22),
        fill("M62 176H246V210H62Z", "#a47a8f"),
        fill(oval(154, 182, 70, 12), ink, 0.25),
      ),
    ),
  );
})();

const bracket = (x: number) =>
  at(
    x,
    0,
    all(
      solid(box(-7, 86, 14, 46, 6), "wood", { weight: 4, shade: 5, rim: 3 }),
      solid("M-18 74H18L11 92H-11Z", "steel", { weight: 4, shade: 5, rim: 3 }),
    ),
  );

const storey = picture(
  width,
  height,
  wall(0, height),
  niche,
  // The slate on which the floor is written
  solid(box(274, 14, 316, 184, 22), "paper", { weight: 5, shade: 7, rim: 5 }),
  ledge(206),
);

/** Battlements around the platform with the chest. */
const top = picture(
  width,
  height,
  ...[40, 160, 280, 400, 520].map((x) =>
    solid(box(x - 12, 108, 104, 70, 12), stone, { weight: 6, shade: 10, rim: 6 }),
  ),
  wall(150, height),
  ledge(136, "honey"),
  ledge(206),
);

const ground = picture(
  width,
  50,
  wall(0, 26),
  solid(box(0, 14, width, 60, 18), "#c9b08c", { weight: 6, shade: 10, rim: 6 }),
);

/** The tower comes out of these clouds, and goes up into the others. */
const puffs = (y: number, scale: number) =>
  all(...[30, 180, 330, 480, 630, 760].map((x, index) => scenery.cloud(x, y + (index % 2) * 14, scale, 1)));
const clouds = picture(750, 110, puffs(70, 0.78), fill("M0 84H750V110H0Z", glow));
/** These are round below too. */
const mist = picture(
  750,
  150,
  puffs(62, 0.8),
  `<g transform="translate(0 150) scale(1 -1)">${puffs(66, 0.8)}</g>`,
  fill("M0 62H750V88H0Z", glow),
);

const skyHeight = 1624;
const sky = picture(
  750,
  skyHeight,
  scenery.sky("morning", 750, skyHeight),
  scenery.rays(640, 150, 1100, 18, 0.2),
  ...[
    [90, 250, 0.9],
    [690, 420, 0.7],
    [40, 640, 0.7],
    [700, 800, 1],
    [110, 1010, 1.1],
    [660, 1160, 0.8],
    [60, 1330, 1],
  ].map(([x, y, scale]) => scenery.cloud(x, y, scale, 0.7)),
  scenery.hill(750, skyHeight, "#a5dfb0", 1480, 1440, 1470, 1430, 1476),
  scenery.hill(750, skyHeight, "#8ed65d", 1550, 1520, 1540, 1510, 1548),
);

/** One of the steps beside the tower. */
const step = (color: Parameters<typeof solid>[1]) =>
  thing(all(solid(box(8, 8, 84, 84, 30), color, { weight: 6, shade: 11, rim: 7 }), glint(30, 26, 9, 5)), 64);

const arrow = solid("M4 50L40 14V34H92V66H40V86Z", "tomato", { weight: 6, shade: 8, rim: 5 });

/** Cells of the line-up: dark and light ones, the corners rounded to the outside. */
const cell = (color: string, isCorner: boolean) => {
  const radius = isCorner ? 34 : 10;
  const shape = `M${radius + 3} 3H117a8 8 0 0 1 8 8V101a8 8 0 0 1-8 8H11a8 8 0 0 1-8-8V${radius + 3}a${radius} ${radius} 0 0 1 ${radius}-${radius}Z`;
  return picture(
    128,
    112,
    fill(shape, color),
    within(shape, all(fill("M0 98H128V112H0Z", ink, 0.12), stroke("M14 8H114", glow, 4, 0.5))),
  );
};

export default [
  { package: "resources/UI/Image/BigTexture", images: { tower_sky: sky } },
  {
    package: "SuspensionTower",
    images: {
      tower_floor: storey,
      tower_top: top,
      tower_ground: ground,
      tower_clouds: clouds,
      tower_mist: mist,
      tower_torch: picture(44, 140, bracket(22)),
      tower_won: thing(flag("leaf"), 150),
      tower_step: step("honey"),
      tower_step_dim: step("stone"),
      tower_here: thing(arrow, 48),
      tower_power: thing(swords, 34),
      vip_img_baoxiang_jin01: thing(chest({ color: "tomato" }), 130),
      vip_img_baoxiang_jin02: thing(chest({ color: "tomato", open: "empty" }), 130),
      xkt_icon_paihang: thing(trophy(), 76),
      xkt_icon_tongxingzheng: thing(ticket("grape", at(0, 0, beanMark(glow, 0.9))), 76),
      xkt_icon_shangdian: thing(stall, 76),
      xkt_icon_saodang: thing(broom, 84),
      tower_lineup: thing(
        all(
          ...[0, 1, 2].flatMap((column) =>
            [0, 1, 2].map((row) =>
              solid(box(8 + column * 29, 8 + row * 29, 25, 25, 8), (column + row) % 2 ? "sky" : "honey", {
                weight: 4,
                shade: 5,
                rim: 3,
              }),
            ),
          ),
        ),
        84,
      ),
    },
  },
  {
    package: "SuspensionTowerLineUp",
    images: {
      xkt_img_zhengrong_0_0: cell("#e2c48c", true),
      xkt_img_zhengrong_0_1: cell("#e2c48c", false),
      xkt_img_zhengrong_1_0: cell("#f0dcae", true),
      xkt_img_zhengrong_1_1: cell("#f0dcae", false),
      tower_wall: picture(408, 54, at(0, 0, scenery.wall(8, 408, 46))),
      tower_way: thing(mirrored(50, at(0, 100, arrow, 1, -90)), 40),
    },
  },
] satisfies ArtFile;
