import type { Art, ArtFile } from "#layout";
import * as gear from "./draw/gear";
import { acorn } from "./draw/hats";
import { seal } from "./draw/jobs";
import { all, at, box, fill, numbered, oval, picture, solid, stroke } from "./draw/pen";
import { hero, heroIds } from "./draw/roster";
import * as things from "./draw/things";
import { toys } from "./draw/toys";
import { qualityTile } from "./items";
import { type Color, colors, glow, ink, qualityPaint, tones } from "./palette";

/** Icons lie on the frame of their quality. */
const size = 112;

/** A small round note in the lower right corner: what the card does for its hero. `drawing`: 100 x 100. */
const note = (color: Color, drawing: string) =>
  at(
    82,
    82,
    all(
      fill(oval(0, 0, 28), ink),
      fill(oval(0, 0, 24), tones(color).light),
      fill(oval(0, 2, 24), tones(color).base),
      at(-19, -19, drawing, 0.38),
    ),
  );

/** Arrows that point up, one over the other. */
const risen = all(
  ...[24, 54].map((y) => {
    const arrow = `M20 ${y + 20}L50 ${y - 6}L80 ${y + 20}`;
    return all(stroke(arrow, ink, 26), stroke(arrow, glow, 13));
  }),
);

/** Rays behind something great. */
const rays = (color: Color) =>
  at(
    56,
    54,
    fill(
      Array.from({ length: 12 }, (_, index) => {
        const end = (turn: number) =>
          `${(56 * Math.sin(turn)).toFixed(1)} ${(-56 * Math.cos(turn)).toFixed(1)}`;
        const middle = (index * Math.PI) / 6;
        return `M0 0L${end(middle - 0.14)}L${end(middle + 0.14)}Z`;
      }).join(""),
      tones(color).shine,
      0.85,
    ),
  );

const face = (id: number, ...more: string[]) => all(at(-4, -6, hero(id), 0.45), ...more);

/** What each hero fights with, in the middle of the icon. */
const tools: Record<number, string> = {
  1: at(42, 92, gear.sword(), 0.8),
  2: at(44, 88, gear.pan(), 0.86),
  3: at(46, 88, gear.torch(), 0.76),
  4: at(44, 52, gear.wateringCan(), 1.15),
  5: at(48, 78, gear.trident(), 0.68),
  6: at(46, 84, gear.staff("sky"), 0.74),
  7: at(44, 60, gear.bow(), 0.72),
  8: at(6, 6, things.sprout),
  9: at(46, 84, gear.staff("leaf"), 0.74),
  10: all(at(72, 88, gear.dagger(-32), 1.1), at(38, 88, gear.dagger(32), 1.1)),
  11: at(46, 92, gear.bomb(), 1.05),
  12: at(48, 78, gear.spear(), 0.62),
  13: at(42, 88, gear.hammer(), 0.82),
  14: at(40, 86, gear.axe(), 0.82),
  15: all(
    solid("M20 54H92C92 84 72 100 56 106C40 100 20 84 20 54Z", "#e0a763", { weight: 5, shade: 8, rim: 4 }),
    at(-12, 8, acorn(), 0.5),
  ),
  16: at(44, 88, gear.scepter(), 0.78),
  17: at(60, 74, gear.lute(), 0.74),
  18: at(56, 14, gear.lantern(), 1.35),
};

/** What each job does to bugs: marks stand alone and twice, the others over the mark that they use. */
const used: Record<number, number> = { 1: 3, 4: 2, 6: 5 };
const effect = (job: number) =>
  used[job]
    ? all(at(38, 70, seal(used[job]), 0.95), at(68, 44, seal(job), 1.5))
    : all(at(40, 42, seal(job), 1.15), at(68, 66, seal(job), 1.45));

const ofHero = (id: number): Record<number, string> => ({
  1: at(6, 8, tools[id], 0.88),
  11: face(id, note("tomato", things.sword())),
  12: face(id, note("sky", things.clock)),
  13: face(id, note("leaf", risen)),
  14: face(id, note("honey", things.flag("tomato"))),
  15: all(rays("sky"), at(0, 2, tools[id], 0.98)),
  16: effect(Math.ceil(id / 3)),
  17: all(rays("honey"), face(id, note("grape", things.crown()))),
});

// Things that no other picture needs

const wall = all(
  solid(box(8, 26, 84, 62, 8), "#e2855d", { weight: 5, shade: 8, rim: 4 }),
  stroke("M10 46H90M10 66H90M34 28V46M66 28V46M20 46V66M50 46V66M80 46V66M34 66V86M66 66V86", ink, 4, 0.55),
);
const fence = all(
  solid(box(4, 44, 92, 12, 4), "wood", { weight: 5, shade: 4, rim: 3 }),
  ...[8, 30, 52, 74].map((x) =>
    solid(`M${x} 90V30L${x + 9} 14L${x + 18} 30V90Z`, "honey", { weight: 5, shade: 5, rim: 3 }),
  ),
);
const target = all(
  solid(oval(50, 50, 42), "tomato", { weight: 5, shade: 8, rim: 4 }),
  fill(oval(50, 50, 29), glow),
  fill(oval(50, 50, 17), colors.tomato),
  fill(oval(50, 50, 6), glow),
);
const flower = all(
  stroke("M50 60V94", ink, 13) + stroke("M50 60V94", colors.leaf, 5),
  ...[0, 72, 144, 216, 288].map((turn) =>
    at(50, 42, solid(oval(0, -24, 15, 18), "berry", { weight: 5, shade: 5, rim: 3 }), 1, turn),
  ),
  solid(oval(50, 42, 13), "honey", { weight: 5, shade: 4, rim: 2 }),
);
const bell = all(
  solid("M50 8C74 8 78 30 80 54L92 74H8L20 54C22 30 26 8 50 8Z", "gold", { weight: 5, shade: 8, rim: 4 }),
  solid(oval(50, 82, 11), "wood", { weight: 5, shade: 3, rim: 2 }),
);
const sunflower = all(
  ...Array.from({ length: 10 }, (_, index) =>
    at(50, 50, solid(oval(0, -34, 10, 15), "honey", { weight: 4, shade: 4, rim: 2 }), 1, index * 36),
  ),
  solid(oval(50, 50, 25), "wood", { weight: 5, shade: 6, rim: 3 }),
);
const plus = (thing: string) => all(at(0, 6, thing, 0.86), at(58, -4, thing, 0.42));
const many = (thing: string) => all(at(24, 0, thing, 0.52), at(0, 44, thing, 0.52), at(48, 44, thing, 0.52));

/** What the commanders learn by themselves: four steps each, under the numbers that follow their own. */
const footprints = all(
  ...[
    [30, 66, -14],
    [58, 40, 12],
  ].map(([x, y, turn]) =>
    at(
      x,
      y,
      all(solid(oval(0, 0, 15, 21), "leaf", { weight: 5, shade: 5, rim: 3 }), solid(oval(2, 30, 10), "leaf")),
      0.95,
      turn,
    ),
  ),
);
const sunrise = (thing: string) =>
  all(
    solid(oval(50, 46, 40), "honey", { weight: 5, shade: 6, rim: 4 }),
    fill(oval(50, 46, 28), glow, 0.55),
    at(14, 22, thing, 0.74),
  );
const bomb = at(44, 90, gear.bomb(), 1.05);
const hammered = all(wall, at(66, 84, gear.hammer(), 0.5));
const guarded = (thing: string) => all(at(0, 14, wall, 0.9), at(26, -4, thing, 0.62));
const learned: Record<number, readonly string[]> = {
  13010: [things.boots("leaf"), footprints, things.flag("leaf"), sunrise(things.boots("leaf"))],
  13020: [bomb, plus(bomb), many(bomb), all(at(-6, -4, rays("honey"), 1), bomb)],
  13030: [sunflower, guarded(sunflower), plus(sunflower), sunrise(wall)],
  13040: [things.scarecrow, guarded(things.scarecrow), hammered, things.hourglass],
  13050: [sunrise(things.sprout), hammered, plus(wall), many(things.sprout)],
};

/** By icon number; each is drawn into 100 x 100. */
const others: Record<number, string> = {
  12001: things.boots(),
  12002: wall,
  12003: things.swords,
  12004: target,
  12005: fence,
  12006: flower,
  12007: things.book("sky", things.beanMark(glow, 0.8)),
  12010: many(things.sprout),
  12011: things.flag("leaf"),
  12012: things.coins,
  12013: plus(things.coin),
  12014: things.chest({ color: "sky" }),
  12015: things.star(100, "honey", 5),
  12016: plus(things.sprout),
  12017: things.pickaxe,
  12018: hammered,
  13050: things.medal("gold", things.beanMark("#d9820f", 0.9)),
  ...Object.fromEntries(
    Object.entries(learned).flatMap(([first, steps]) =>
      steps.map((drawing, step) => [Number(first) + 1 + step, drawing]),
    ),
  ),
  13101: at(-6, -6, tools[4]),
  13102: things.sprout,
  13103: things.pickaxe,
  13104: wall,
  13105: fence,
  13106: bell,
  13107: things.flag("tomato"),
  13108: things.clock,
  13109: target,
  16000: things.sprout,
  16001: things.flowerPot,
  16002: plus(things.sprout),
  16003: many(things.sprout),
  16004: flower,
  17001: things.boots("sky"),
  17002: plus(wall),
  17003: things.trophy(),
  /** The pair of toys that gives it. */
  ...Object.fromEntries(
    [1, 2, 3, 4, 5, 6].map((job) => [
      14000 + 10 * job,
      all(at(0, -2, toys[2 * job - 2], 0.64), at(36, 34, toys[2 * job - 1], 0.64)),
    ]),
  ),
};

const icon = (content: string): Art => picture(size, size, content);

export default [
  {
    package: "atlas/skill",
    images: {
      ...numbered("common_img_daojuk_", qualityPaint, (color, rank) => qualityTile(color, rank)),
      ...Object.fromEntries(
        heroIds.flatMap((id) =>
          Object.entries(ofHero(id)).map(([number, content]) => [id + 100 * Number(number), icon(content)]),
        ),
      ),
      ...Object.fromEntries(
        Object.entries(others).map(([number, content]) => [number, icon(at(6, 6, content))]),
      ),
    },
  },
] satisfies ArtFile;
