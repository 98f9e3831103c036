import type { Art } from "#layout";
import { type Bone, type Motion, Rig, type SkeletonMap } from "../../tools/skeleton";
import { box, fill, picture, stroke, thing } from "../art/draw/pen";
import { gem, gift, invitation, key, potion } from "../art/draw/things";
import { colors, glow, sideward } from "../art/palette";
import { posterSize, posterStand } from "../art/topup";
import { beams, light, star } from "./draw/light";
import { roundedBox } from "./draw/outline";
import { twinkle } from "./draw/twinkle";

const seconds = 4.8;

const small = (content: string) => thing(content, 52);
const diamond = small(gem("sky"));
const fan = beams(580, 9, 17, glow, 0.5);
const halo = light(350, [0, glow, 0.85], [1, glow, 0]);

/** Light that turns slowly. */
function turningLight(rig: Rig, parent: Bone, x: number, y: number) {
  const bone = rig.bone("fan", parent, { x, y });
  rig.part("fan", bone, fan, { density: 0.3 });
  rig.part("halo", bone, halo, { density: 0.3 });
  // Its nine beams are back where they were.
  return (motion: Motion) =>
    motion.turn(bone, [
      [0, 0],
      [seconds, 40],
    ]);
}

/** It ducks, hops and lands on its foot. */
function hop(motion: Motion, foot: Bone, start: number): void {
  motion.move(foot, [
    [0, 0, 0, "hold"],
    [start, 0, 0, "out"],
    [start + 0.26, 0, -42, "in"],
    [start + 0.52, 0, 0],
  ]);
  motion.size(foot, [
    [0, 1, 1, "hold"],
    [start - 0.14, 1, 1, "soft"],
    [start - 0.02, 1.12, 0.84, "out"],
    [start + 0.12, 0.94, 1.1, "soft"],
    [start + 0.5, 0.97, 1.05],
    [start + 0.58, 1.14, 0.84, "soft"],
    [start + 0.76, 1, 1],
  ]);
}

/** It flies up from where it hides, over to one side, and is gone when it lands. */
function leap(motion: Motion, bone: Bone, start: number, side: number): void {
  motion.move(bone, [
    [0, 0, 0, "hold"],
    [start, 0, 0, "out"],
    [start + 0.5, side * 0.75, -92, "in"],
    [start + 1.1, side * 1.3, 90],
  ]);
  motion.size(bone, [
    [0, 0, 0, "hold"],
    [start, 0.3, 0.3, "out"],
    [start + 0.3, 1, 1, "hold"],
    [start + 0.9, 1, 1, "in"],
    [start + 1.1, 0, 0],
  ]);
  motion.turn(bone, [
    [start, 0],
    [start + 1.1, side > 0 ? 160 : -160],
  ]);
}

/** On the meadow of a poster, from its middle: how large, and when it hops. */
const lying: [x: number, size: number, start: number][] = [
  [-42, 0.8, 0.5],
  [16, 1.1, 1.5],
  [62, 0.9, 2.6],
  [268, 1, 3.4],
];
/** How far they leap, and when. */
const leaping: [side: number, start: number][] = [
  [-112, 0.3],
  [96, 1.3],
  [-84, 2.3],
  [74, 3.2],
];

/**
 * Behind what a gear is about: light turns, and things leap out on both sides while others hop on the meadow. Every
 * second one is a diamond, the others go by skin.
 */
function show(rig: Rig, skins: Record<string, Art>) {
  const { width, height } = posterSize;
  const [x, y] = [posterStand.x - width / 2, posterStand.y - height / 2];
  const stage = rig.bone("stage");
  const put = (name: string, bone: Bone, isDiamond: boolean, above = 0) => {
    if (isDiamond) rig.part(name, bone, diamond, { y: -above });
    else
      for (const [skin, art] of Object.entries(skins))
        rig.part(`${name} ${skin}`, bone, art, { y: -above, skin });
  };
  const moves: ((motion: Motion) => void)[] = [];
  rig.within("frame", rig.root, roundedBox(width - 14, height - 14, 25), () => {
    moves.push(
      turningLight(rig, stage, x, y - 112),
      twinkle(rig, { parent: stage, turn: 25 }, [
        [x - 128, y - 168],
        [x + 112, y - 150, 0.8],
        [x - 106, y - 66, 0.7],
      ]),
    );
    for (const [index, [side, start]] of leaping.entries()) {
      const bone = rig.bone(`leaping ${index}`, stage, { x, y: y - 90 });
      put(`leaping ${index}`, bone, index % 2 === 0);
      moves.push((motion) => leap(motion, bone, start, side));
    }
    for (const [index, [left, size, start]] of lying.entries()) {
      const place = { x: left, y: y + 4 - (index % 2) * 8, scaleX: size, scaleY: size };
      const bone = rig.bone(`lying ${index}`, stage, place);
      put(`lying ${index}`, bone, index % 2 === 1, diamond.height / 2);
      moves.push((motion) => hop(motion, bone, start));
    }
  });
  rig.animation("show", seconds, (motion) => {
    for (const move of moves) move(motion);
  });
  return stage;
}

const row = { width: 610, height: 142 };
const edge = box(7, 7, row.width, row.height, 22);
const ring = picture(
  row.width + 14,
  row.height + 14,
  stroke(edge, colors.honey, 13, 0.4),
  stroke(edge, colors.honey, 5),
);
const band = picture(
  150,
  row.height,
  sideward("band", [colors.honey, 0, 0], [colors.honey, 0.5, 0.5], [colors.honey, 1, 0]),
  `<g transform="translate(34 0) skewX(-14)">${fill(`M0 0H110V${row.height}H0Z`, "url(#band)")}</g>`,
);

/** A day that waits: the edge of its row shines, and a light passes over it. Two steps further on it is a show. */
function gear() {
  const rig = new Rig();
  const shine = rig.part("edge", rig.bone("edge"), ring, { skin: "row" });
  const passing = rig.bone("passing");
  const strip = rig.part("band", passing, band, { density: 0.5, skin: "row" });
  const stage = show(rig, { A: small(potion("grape")), B: small(key("wood")) });
  rig.animation("wait", 2.6, (motion) => {
    motion.size(stage, [[0, 0, 0]]);
    motion.shimmer(shine, 0.45, 1, 2);
    motion.move(passing, [
      [0, -240, 0, "soft"],
      [0.9, 240, 0],
    ]);
    motion.fade(strip, [
      [0, 0, "out"],
      [0.3, 1, "hold"],
      [0.6, 1, "in"],
      [0.9, 0],
    ]);
  });
  return rig.build("wait,0,0,0", "", "show,0,0,0");
}

function shows() {
  const rig = new Rig();
  show(rig, {
    A: star(52),
    B: small(invitation),
    C: small(key("honey")),
    D: small(gift("tomato", "honey")),
  });
  return rig.build("show,0,0,0");
}

/** Behind the single award: light turns, and on both sides diamonds hop. */
function award() {
  const rig = new Rig();
  const [width, height] = [552, 168];
  const moves: ((motion: Motion) => void)[] = [];
  rig.within("frame", rig.root, roundedBox(width - 8, height - 8, 20), () => {
    moves.push(turningLight(rig, rig.root, 0, 0));
    for (const [index, x] of [-222, -172, 172, 222].entries()) {
      const size = Math.abs(x) > 200 ? 0.85 : 1.15;
      const foot = rig.bone(`diamond ${index}`, rig.root, { x, y: 66, scaleX: size, scaleY: size });
      rig.part(`diamond ${index}`, foot, diamond, { y: -diamond.height / 2 });
      moves.push((motion) => hop(motion, foot, 0.4 + index));
    }
  });
  moves.push(
    twinkle(rig, { turn: 25 }, [
      [-236, -40, 0.9],
      [214, -36, 1],
      [-150, 20, 0.7],
    ]),
  );
  rig.animation("wait", seconds, (motion) => {
    for (const move of moves) move(motion);
  });
  return rig.build("wait,0,0,0");
}

export default {
  "resources/animation/topup/award.skel": award(),
  "resources/animation/topup/gear.skel": gear(),
  "resources/animation/topup/shows.skel": shows(),
} satisfies SkeletonMap;
