import { type Bone, type Motion, Rig, type SkeletonMap } from "../../tools/skeleton";
import { all, at, fill, glint, mirrored, oval, picture, solid, stroke } from "../art/draw/pen";
import { bag, beanMark, coin, potion, toy } from "../art/draw/things";
import { colors, glow, ink } from "../art/palette";
import { glitter, light } from "./draw/light";
import { twinkle } from "./draw/twinkle";

const spark = glitter(44);

/** Things that fly out of the middle one after the other, in a bow, for ever. */
function fountain(rig: Rig, count: number, art: ReturnType<typeof picture>, from: number) {
  const bones = Array.from({ length: count }, (_, index) => {
    const bone = rig.bone(`thing ${index}`, rig.root, { y: from });
    rig.part(`thing ${index}`, bone, art);
    return bone;
  });
  return (motion: Motion): void => {
    for (const [index, bone] of bones.entries()) {
      const start = (index / count) * (motion.seconds - 1.1);
      const side = (index % 2 ? 1 : -1) * (70 + ((index * 61) % 110));
      motion.move(bone, [
        [start, 0, 0, "out"],
        [start + 0.5, side * 0.6, -150 - (index % 3) * 26, "in"],
        [start + 1.05, side, 40],
      ]);
      motion.size(bone, [
        [0, 0, 0, "hold"],
        [start, 0.3, 0.3, "out"],
        [start + 0.2, 1, 1, "soft"],
        [start + 0.85, 1, 1, "in"],
        [start + 1.05, 0, 0],
      ]);
      motion.turn(bone, [
        [start, 0],
        [start + 1.05, index % 2 ? 150 : -150],
      ]);
    }
  };
}

const halo = (rig: Rig, size: number, color: string): Bone => {
  const bone = rig.bone("halo");
  rig.part("halo", bone, light(size, [0, glow, 0.8], [0.35, color, 0.5], [1, color, 0]), { density: 0.4 });
  return bone;
};

/** A lucky cat would be too grand for a garden: this is a well whose water is gold. */
const well = picture(
  320,
  260,
  all(
    solid("M40 110H280L262 240Q160 262 58 240Z", "steel", { weight: 8, shade: 16, rim: 8 }),
    stroke("M48 150H272M56 192H264", ink, 5, 0.35),
    stroke("M110 112V150M190 112V150M150 152V192M230 152V192M90 194V236M190 194V240", ink, 5, 0.35),
    solid(oval(160, 108, 134, 34), "steel", { weight: 8, shade: 6, rim: 6 }),
    fill(oval(160, 110, 108, 22), "#b9790f"),
    fill(oval(160, 114, 100, 16), colors.gold),
    glint(120, 110, 22, 5, 0),
  ),
);

function fortune() {
  const rig = new Rig();
  const shine = halo(rig, 620, colors.gold);
  const fly = fountain(rig, 7, picture(64, 64, at(0, 0, coin, 0.64)), 10);
  const body = rig.bone("well", rig.root, { y: 170 });
  rig.part("well", body, well, { y: -60 });
  const glints = twinkle(rig, { blend: "additive" }, [
    [-120, 60],
    [100, 40],
    [130, 130],
    [-60, -80],
  ]);
  rig.animation("flow", 3.6, (motion) => {
    motion.breathe(shine, 0.08, 0.08, 2);
    motion.breathe(body, 0.015, -0.02, 4);
    fly(motion);
    glints(motion);
  });
  return rig.build("flow,0,0,0");
}

const kettle = picture(
  320,
  290,
  all(
    solid("M86 250L70 282M234 250L250 282", "dusk", { weight: 14, shade: 0, rim: 0 }),
    solid("M52 104Q20 190 92 246Q160 276 228 246Q300 190 268 104Z", "dusk", { weight: 8, shade: 18, rim: 9 }),
    mirrored(160, stroke("M40 140Q4 150 26 184", ink, 13)),
    stroke("M40 140Q4 150 26 184", ink, 13),
    solid(oval(160, 100, 122, 32), "dusk", { weight: 8, shade: 6, rim: 6 }),
    fill(oval(160, 103, 98, 21), "#6b2bb0"),
    fill(oval(160, 107, 90, 15), colors.grape),
    at(160, 186, beanMark(glow, 1.5)),
    glint(92, 156, 9, 24, 16, 0.6),
  ),
);
const bubble = picture(
  56,
  56,
  solid(oval(28, 28, 22), "grape", { weight: 4, shade: 7, rim: 4 }),
  glint(20, 19, 6, 4),
);
const flame = picture(
  90,
  110,
  solid("M45 6C58 34 82 46 78 76C74 98 58 104 45 104C30 104 14 98 12 76C10 56 28 50 45 6Z", "honey", {
    weight: 5,
    shade: 9,
    rim: 5,
  }),
  fill("M45 52C54 66 62 72 58 86C54 98 36 98 32 86C28 72 40 68 45 52Z", "#ff7a3c"),
);

function alchemy() {
  const rig = new Rig();
  const shine = halo(rig, 620, colors.grape);
  const flames = [-74, 74, 0].map((x, index) => {
    const bone = rig.bone(`flame ${index}`, rig.root, { x, y: 214 });
    rig.part(`flame ${index}`, bone, flame, { y: -46 });
    return bone;
  });
  const fly = fountain(rig, 4, picture(76, 76, at(0, 0, potion("grape"), 0.76)), 0);
  const body = rig.bone("kettle", rig.root, { y: 190 });
  rig.part("kettle", body, kettle, { y: -92 });
  const bubbles = Array.from({ length: 6 }, (_, index) => {
    const bone = rig.bone(`bubble ${index}`, rig.root, { x: -70 + ((index * 53) % 140), y: 46 });
    rig.part(`bubble ${index}`, bone, bubble);
    return bone;
  });
  rig.animation("boil", 3.6, (motion) => {
    motion.breathe(shine, 0.08, 0.08, 2);
    motion.breathe(body, 0.02, -0.025, 6);
    for (const [index, bone] of flames.entries()) {
      motion.breathe(bone, 0.08, 0.16, 8, index * 0.3);
      motion.rock(bone, 5, 6, index * 0.4);
    }
    fly(motion);
    for (const [index, bone] of bubbles.entries()) {
      const start = (index * 0.47) % (motion.seconds - 0.8);
      motion.move(bone, [
        [start, 0, 0, "out"],
        [start + 0.7, 0, -54],
      ]);
      motion.size(bone, [
        [0, 0, 0, "hold"],
        [start, 0, 0, "out"],
        [start + 0.55, 0.9, 0.9, "soft"],
        [start + 0.66, 1.2, 1.2, "hold"],
        [start + 0.7, 0, 0],
      ]);
    }
  });
  return rig.build("boil,0,0,0");
}

const sack = picture(300, 300, at(0, 0, bag("berry"), 3));

/** Something in the bag wants out. */
function toyBag() {
  const rig = new Rig();
  const shine = halo(rig, 680, colors.honey);
  const peep = rig.bone("peep", rig.root, { y: 30 });
  rig.part("peep", peep, picture(190, 190, at(0, 0, toy, 1.9)), { y: -90 });
  const body = rig.bone("sack", rig.root, { y: 170 });
  rig.part("sack", body, sack, { y: -150 });
  const glints = twinkle(rig, { blend: "additive" }, [
    [-150, -60],
    [150, -30],
    [-110, 110],
    [120, 120],
  ]);
  rig.animation("stir", 3.2, (motion) => {
    motion.breathe(shine, 0.08, 0.08, 2);
    motion.move(peep, [
      [0, 0, 60, "soft"],
      [0.5, 0, 60, "out"],
      [0.85, 0, -36, "soft"],
      [1.9, 0, -30, "in"],
      [2.1, 0, 60],
    ]);
    motion.turn(peep, [
      [0.85, -8, "soft"],
      [1.3, 9, "soft"],
      [1.9, -5],
    ]);
    motion.turn(body, [
      [0, 0, "soft"],
      [0.2, 4, "soft"],
      [0.4, -4, "soft"],
      [0.6, 0],
      [2.1, 0, "soft"],
      [2.25, 5, "soft"],
      [2.45, -4, "soft"],
      [2.6, 0],
    ]);
    motion.size(body, [
      [0, 1, 1],
      [0.5, 1.06, 0.93, "out"],
      [0.8, 0.97, 1.05, "soft"],
      [1.1, 1, 1],
      [2.1, 1.05, 0.94, "out"],
      [2.5, 1, 1],
    ]);
    glints(motion);
  });
  return rig.build("stir,0,0,0");
}

/** The bag shakes, swells and bursts: what was in it comes next. */
function toyBagOpens() {
  const rig = new Rig();
  const shine = halo(rig, 900, colors.honey);
  const body = rig.bone("sack", rig.root, { y: 170 });
  const whole = rig.part("sack", body, sack, { y: -150 });
  const flash = rig.bone("flash");
  const white = rig.part(
    "white",
    flash,
    light(420, [0, "#ffffff", 1], [0.6, "#fff1b8", 0.8], [1, "#ffd257", 0]),
    {
      blend: "additive",
    },
  );
  const glints = Array.from({ length: 12 }, (_, index) => {
    const bone = rig.bone(`way ${index}`, rig.root, { rotation: index * 137.5 });
    const glint = rig.bone(`glint ${index}`, bone);
    rig.part(`glint ${index}`, glint, spark, { blend: "additive" });
    return glint;
  });
  rig.animation("open", 1.15, (motion) => {
    motion.size(shine, [
      [0, 0.4, 0.4, "in"],
      [0.75, 1, 1, "out"],
      [1.1, 1.7, 1.7],
    ]);
    motion.turn(
      body,
      [0, 5, -6, 8, -9, 11, -12, 13, -13, 0].map((angle, index) => [index * 0.075, angle, "soft"] as const),
    );
    motion.size(body, [
      [0, 1, 1, "soft"],
      [0.5, 1.05, 0.95, "in"],
      [0.72, 1.25, 1.18, "out"],
      [0.78, 0.7, 0.6],
    ]);
    motion.fade(whole, [
      [0, 1],
      [0.78, 1],
      [0.82, 0],
    ]);
    motion.size(flash, [
      [0, 0, 0, "hold"],
      [0.76, 0.5, 0.5, "out"],
      [1.1, 3.4, 3.4],
    ]);
    motion.fade(white, [
      [0.76, 1],
      [0.95, 1],
      [1.15, 0],
    ]);
    for (const [index, glint] of glints.entries()) {
      motion.move(glint, [
        [0, 0, -40],
        [0.76, 0, -40, "out"],
        [1.15, 0, -300 - (index % 4) * 50],
      ]);
      motion.size(glint, [
        [0, 0, 0, "hold"],
        [0.76, 1.4, 1.4, "in"],
        [1.15, 0.3, 0.3],
      ]);
    }
  });
  return rig.build("open,-1,0,0", "");
}

export default {
  "resources/animation/draw/fortune.skel": fortune(),
  "resources/animation/draw/alchemy.skel": alchemy(),
  "resources/animation/draw/toy_bag.skel": toyBag(),
  "resources/animation/draw/toy_bag_opens.skel": toyBagOpens(),
} satisfies SkeletonMap;
