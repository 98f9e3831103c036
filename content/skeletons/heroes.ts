/*
 * Builds four skeletons of effects for heroes. Two of them wait around a card, one to show that
 * its hero can rise and one that the hero can join, and take their places from the size of the
 * card. The other two play a single event, a pillar of light or a falling star, and end with
 * everything faded or shrunk to nothing. Bones carry movement and size while parts carry opacity,
 * so what needs both keeps its bone and its part at hand.
 */
import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { at, box, fill, oval, picture, solid, stroke } from "../art/draw/pen";
import { colors, downward, glow, tones } from "../art/palette";
import { glitter, light, star } from "./draw/light";

/** The card of a hero, about whose middle these effects are drawn. */
const card = { width: 168, height: 258 };

const frame = (color: string) =>
  picture(
    card.width + 12,
    card.height + 12,
    stroke(box(8, 8, card.width - 4, card.height - 4, 23), color, 11, 0.55),
    stroke(box(8, 8, card.width - 4, card.height - 4, 23), glow, 5),
  );

/**
 * The same path is drawn twice: the wide dark stroke below shows as an outline around the narrow
 * light one.
 */
const arrow = picture(
  52,
  52,
  solid(oval(26, 26, 22), "leaf", { shade: 6, rim: 4 }),
  at(6, 6, stroke("M20 30V12M11 20L20 11L29 20", tones("leaf").deep, 12)),
  at(6, 6, stroke("M20 30V12M11 20L20 11L29 20", glow, 6)),
);

/** A hero who can rise: light goes through the frame of the card, and an arrow hops in the one corner that is free. */
function canRise() {
  const rig = new Rig();
  const ring = rig.part("ring", rig.bone("ring"), frame(colors.leaf));
  // That is 72 to the right of the middle and 99 below it, in the lower right corner of the card.
  const corner = rig.bone("corner", rig.root, { x: card.width / 2 - 12, y: card.height / 2 - 30 });
  rig.part("arrow", corner, arrow);
  rig.animation("wait", 1.8, (motion) => {
    motion.shimmer(ring, 0.1, 0.9);
    // A hop of 12 and a bounce of 4 are over by 0.64; the arrow then rests until 1.8.
    motion.move(corner, [
      [0, 0, 0, "out"],
      [0.2, 0, -12, "in"],
      [0.4, 0, 0, "out"],
      [0.52, 0, -4, "in"],
      [0.64, 0, 0],
    ]);
  });
  return rig.build("wait,0,0,0");
}

/** Enough fragments: warm light calls for the hero, and stars rise from the full bar. */
function canJoin() {
  const rig = new Rig();
  const callBone = rig.bone("call", rig.root, { y: -30 });
  const call = rig.part(
    "call",
    callBone,
    light(230, [0, "#fff1a8", 0.5], [0.5, colors.honey, 0.3], [1, colors.honey, 0]),
    {
      density: 0.5,
      blend: "additive",
    },
  );
  const edge = rig.part("edge", rig.bone("edge"), frame(colors.honey));
  // The shine and the sparks both hang from this bone, 91 below the middle, so they move together
  // if the bar of the card does.
  const bar = rig.bone("bar", rig.root, { y: card.height / 2 - 38 });
  const ring = picture(
    156,
    46,
    stroke(box(6, 6, 144, 34, 17), colors.honey, 10, 0.6),
    stroke(box(6, 6, 144, 34, 17), glow, 4),
  );
  const shine = rig.part("shine", bar, ring);
  const seconds = 2.4;
  const sparks = [-56, -18, 22, 54].map((x, index) => {
    const bone = rig.bone(`spark ${index}`, bar, { x });
    rig.part(`spark ${index}`, bone, index % 2 ? star(30) : glitter(34));
    return bone;
  });
  rig.animation("wait", seconds, (motion) => {
    motion.shimmer(shine, 0.2, 1, 2);
    motion.shimmer(edge, 0.5, 1, 2);
    motion.shimmer(call, 0.25, 0.8, 2);
    motion.breathe(callBone, 0.06, 0.06);
    for (const [index, bone] of sparks.entries()) {
      // The remainder keeps each start below 1.4, so that a spark, which takes 0.95 seconds, is
      // gone before 2.4. The starts are 0, 0.55, 1.1 and, wrapped around, 0.25.
      const start = (index * 0.55) % (seconds - 1);
      motion.move(bone, [
        [start, 0, 0, "out"],
        [start + 0.9, 0, -54 - 10 * (index % 3)],
      ]);
      motion.size(bone, [
        [0, 0, 0],
        [start, 0, 0, "out"],
        [start + 0.25, 1, 1],
        [start + 0.6, 0.9, 0.9, "in"],
        [start + 0.95, 0, 0],
      ]);
    }
  });
  return rig.build("wait,0,0,0");
}

const pillar = picture(
  240,
  380,
  downward("pillar", [glow, 0, 0], [glow, 0.55, 0.3], ["#fff1a8", 1, 0.6]),
  fill("M46 0H194L226 366Q120 392 14 366Z", "url(#pillar)"),
);

/** A level has been won: a pillar of light shoots up around the hero's feet, and stars fly out of it. */
function rises() {
  const rig = new Rig();
  const floor = rig.bone("floor");
  // Flattened to about a third of its height, the circle looks as if it lay on the ground.
  const ringBone = rig.bone("ring", floor, { scaleY: 0.34 });
  const ring = rig.part(
    "ring",
    ringBone,
    picture(
      340,
      340,
      stroke(oval(170, 170, 150), colors.honey, 24, 0.6),
      stroke(oval(170, 170, 150), glow, 10),
    ),
  );
  const beamBone = rig.bone("beam", floor);
  // The picture is 380 high. Lifted by 180, it reaches 10 below the floor, so scaling the bone
  // makes the pillar shoot up from the ground and not grow from its middle.
  const beam = rig.part("beam", beamBone, pillar, { y: -180, density: 0.5, blend: "additive" });
  const flashBone = rig.bone("flash", floor, { y: -130 });
  const flash = rig.part(
    "flash",
    flashBone,
    light(420, [0, "#fff6c0", 0.6], [0.35, "#fff1a8", 0.35], [1, colors.honey, 0]),
    {
      density: 0.4,
      blend: "additive",
    },
  );
  const stars = Array.from({ length: 12 }, (_, index) => {
    // Runs from -1 for the first star to 1 for the last, and sets where a star begins, how far it
    // drifts and which way it turns. Star 0 starts at -90, ends 80 further left and turns by -160.
    const side = (index - 5.5) / 5.5;
    const bone = rig.bone(`star ${index}`, floor, { x: side * 90, y: -20 });
    rig.part(
      `star ${index}`,
      bone,
      index % 3 ? star(46, index % 2 ? colors.honey : colors.leaf) : glitter(52),
    );
    // Uneven heights that stay the same on every build: star 1 climbs 273, star 2 only 206.
    return { bone, side, reach: 190 + ((index * 83) % 150) };
  });
  rig.animation("rise", 0.95, (motion) => {
    motion.size(ringBone, [
      [0, 0.2, 0.2, "out"],
      [0.5, 1.15, 1.15],
    ]);
    motion.fade(ring, [
      [0, 1],
      [0.25, 0.9],
      [0.55, 0],
    ]);
    motion.size(beamBone, [
      [0, 0.5, 0.1, "out"],
      [0.16, 1.1, 1.1],
      [0.7, 0.5, 1.15],
    ]);
    motion.fade(beam, [
      [0, 0.95],
      [0.3, 0.8],
      [0.72, 0],
    ]);
    motion.size(flashBone, [
      [0, 0.4, 0.4, "out"],
      [0.2, 1.1, 1.1],
    ]);
    motion.fade(flash, [
      [0, 0.9],
      [0.12, 0.8],
      [0.42, 0],
    ]);
    for (const [index, { bone, side, reach }] of stars.entries()) {
      // Starts are staggered from 0 to 0.08, so the last stars vanish at 0.88, before the end at
      // 0.95.
      const start = 0.02 * (index % 5);
      motion.move(bone, [
        [start, 0, 0, "out"],
        [start + 0.75, side * 80, -reach],
      ]);
      motion.turn(bone, [
        [start, 0],
        [start + 0.75, side * 160],
      ]);
      motion.size(bone, [
        [start, 0.3, 0.3, "out"],
        [start + 0.2, 1.1, 1.1],
        [start + 0.5, 0.9, 0.9, "in"],
        [start + 0.8, 0, 0],
      ]);
    }
  });
  return rig.build("rise,-1,0,0", "");
}

/** One star more: white-hot it falls on its place in the row, which then shows it in the colour of its tier. */
function starWon() {
  const rig = new Rig();
  const flashBone = rig.bone("flash");
  const flash = rig.part(
    "flash",
    flashBone,
    light(220, [0, "#fff6c0", 1], [0.4, colors.honey, 0.6], [1, colors.honey, 0]),
    { density: 0.5, blend: "additive" },
  );
  const ringBone = rig.bone("ring");
  const ring = rig.part("ring", ringBone, picture(150, 150, stroke(oval(75, 75, 66), glow, 7)));
  const splinters = Array.from({ length: 9 }, (_, index) => {
    const bone = rig.bone(`splinter ${index}`);
    rig.part(`splinter ${index}`, bone, index % 3 ? glitter(34) : star(22));
    // Nine directions, 40 degrees apart, make a full circle.
    return { bone, angle: (index * Math.PI * 2) / 9 };
  });
  const fallen = rig.bone("star");
  const body = rig.part("star", fallen, star(120, "#fff3b8"));
  // The star arrives at this second, and flash, ring and splinters set off from it.
  const lands = 0.32;
  /** Of the star as the row shows it. */
  const small = 0.28;
  rig.animation("land", 0.95, (motion) => {
    motion.move(fallen, [
      [0, 60, -190, "in"],
      [lands, 0, 0],
    ]);
    motion.turn(fallen, [
      [0, -200],
      [lands, 0],
    ]);
    // The star shrinks from 1.5 to the size it has in the row, swells to twice that on impact and
    // settles again at 0.62. Only then does it fade, within 0.06 seconds.
    motion.size(fallen, [
      [0, 1.5, 1.5, "in"],
      [lands, small, small, "out"],
      [lands + 0.1, small * 2, small * 2, "soft"],
      [lands + 0.3, small, small],
    ]);
    motion.fade(body, [
      [0, 0],
      [0.06, 1],
      [lands + 0.3, 1],
      [lands + 0.36, 0],
    ]);
    motion.size(flashBone, [
      [0, 0, 0, "hold"],
      [lands, 0.4, 0.4, "out"],
      [lands + 0.2, 1.2, 1.2],
    ]);
    // No key is needed before the landing, because the size of the bone is zero until then. The
    // ring below relies on the same.
    motion.fade(flash, [
      [lands, 1],
      [lands + 0.4, 0],
    ]);
    motion.size(ringBone, [
      [0, 0, 0, "hold"],
      [lands, 0.2, 0.2, "out"],
      [lands + 0.4, 1.3, 1.3],
    ]);
    motion.fade(ring, [
      [lands, 1],
      [lands + 0.4, 0],
    ]);
    for (const { bone, angle } of splinters) {
      motion.move(bone, [
        [lands, 0, 0, "out"],
        [lands + 0.55, 92 * Math.cos(angle), 92 * Math.sin(angle)],
      ]);
      motion.size(bone, [
        [0, 0, 0, "hold"],
        [lands, 1.1, 1.1, "in"],
        [lands + 0.6, 0, 0],
      ]);
    }
  });
  return rig.build("land,-1,0,0", "");
}

export default {
  "resources/animation/hero/can_rise.skel": canRise(),
  "resources/animation/hero/can_join.skel": canJoin(),
  "resources/animation/hero/star_won.skel": starWon(),
  "resources/animation/hero/rises.skel": rises(),
} satisfies SkeletonMap;
