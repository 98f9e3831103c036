/*
 * Builds the battle at the wall: four beans strike from the top while five bugs jump up, are
 * knocked off, line up on the grass and hop away to the left. The guards are added before the wall
 * and the bugs after it, so the wall covers the guards' feet and the bugs fall in front. Stars,
 * tumbles and blows are all timed half a second ahead of a landing, each worked out in its own
 * place, so that half second must change in all three together.
 */
import { type Motion, Rig } from "../../../tools/skeleton";
import { looks as heroes } from "../../art/draw/roster";
import { looks as bugs } from "../bugs";
import * as garden from "../draw/garden";
import { star } from "../draw/light";
import { Bean, Bug } from "./actor";
import * as props from "./props";
import * as sets from "./sets";

const seconds = 5.8;
/** A drum beats all the while. */
const beat = 0.375;

/** The four on the wall. */
const guards: [hero: number, x: number][] = [
  [4, -276],
  [1, -92],
  [8, 92],
  [10, 276],
];

/** Who jumps onto the wall: his kind, where, when he lies on the grass, and his place in the queue. */
const jumpers: [kind: number, x: number, land: number, queue: number][] = [
  [2, -184, 1.34, -150],
  [7, 184, 1.94, -24],
  [4, 0, 2.34, 102],
  [1, -330, 2.94, 228],
  [10, 330, 3.44, 352],
];
const whistle = 3.85;
/**
 * Smaller y is higher, so the wall top lies 390 above the grass.
 */
const wallTop = -60;
const grass = 330;

/** The four starters hold the wall; the bugs tumble down and queue for home. */
export function fight() {
  const rig = new Rig();
  sets.outside(rig, -190);
  const clouds = sets.drift(rig, [
    [-240, -560, 1],
    [220, -640, 0.8],
    [120, -430, 0.6],
  ]);
  const team = guards.map(([hero, x]) => {
    const stand = { x, y: wallTop + 8, scale: 0.94, density: 1.1 };
    return new Bean(rig, `hero ${hero}`, heroes[hero], stand);
  });
  for (let index = 0; index < 4; index++)
    rig.part(`wall ${index}`, rig.root, garden.wall, {
      x: (index - 1.5) * 364,
      y: wallTop + 146,
      scaleX: 1.4,
      scaleY: 1.4,
    });
  sets.lawn(rig, 190);
  rig.part("signpost", rig.root, props.signpost, { x: -268, y: 176 });
  const guests = jumpers.map((jumper) => {
    const [kind, x] = jumper;
    const bug = new Bug(rig, `bug ${kind}`, bugs[kind], { x, y: grass, scale: 0.74 });
    // The star stays on the stage, not on the bug, so it marks the place of the blow while he
    // falls away.
    const bump = rig.bone(`bump ${kind}`, rig.root, { x, y: wallTop - 40 });
    rig.part(`bump ${kind}`, bump, star(96));
    return { bug, bump, jumper };
  });

  sets.foreground(rig);

  rig.animation("Run", seconds, (motion) => {
    clouds(motion);
    for (const [index, { bug, bump, jumper }] of guests.entries()) {
      // Must equal the moment at which the bug leaves the wall in his own leaps.
      const hit = jumper[2] - 0.5;
      tumble(motion, bug, jumper, index);
      motion.size(bump, [
        [0, 0, 0],
        [hit, 0, 0, "out"],
        [hit + 0.12, 1.1, 1.1, "in"],
        [hit + 0.36, 0, 0],
      ]);
    }
    for (const [index, bean] of team.entries()) defend(motion, bean, index);
  });
  return rig.build("Run,-1,0,0");
}

/** Onto the wall, off it with a bump, head over heels; then into the queue and home. */
function tumble(motion: Motion, bug: Bug, [, x, land, queue]: (typeof jumpers)[number], index: number): void {
  // The second bug lands at 1.94, so he is hit at 1.44; he jumped at 0.94 and stood on the wall
  // from 1.34.
  const hit = land - 0.5;
  // Leaps count from the bug's stand on the grass, so stage heights have the grass taken off: -60
  // + 76 - 330 gives -314.
  const top = { x: 0, y: wallTop + 76 - grass };
  const roll = index % 2 ? 360 : -360;
  // Each leap starts where the one before it ended, so their order matters. The fall covers 70% of
  // the way to the queue and a low hop the rest: from 184 to -24 the second bug lands at 38.4
  // first. The hops home are 80 each and one beat apart.
  bug.leap(
    motion,
    [
      { at: hit - 0.5, seconds: 0.4, ...top, height: 110 },
      { at: hit, seconds: 0.5, x: (queue - x) * 0.7, y: 0, height: 130, roll },
      { at: Math.max(land + 0.4, 2.1), seconds: 0.3, x: queue - x, y: 0, height: 26 },
      ...[0, 1, 2, 3, 4].map((step) => ({
        at: whistle + index * 0.05 + step * beat,
        seconds: 0.26,
        x: queue - x - (step + 1) * 80,
        y: 0,
        height: 22,
      })),
    ],
    { x: (x < 0 ? -680 : 680) - x, y: top.y - 60 },
  );
  bug.awake(motion, hit + 0.1, land + 0.3);
  motion.rock(bug.figure.head, 8, 6, index * 0.2);
}

function defend(motion: Motion, bean: Bean, index: number): void {
  const { figure } = bean;
  // Listed as landings and turned into blows, so 1.34 strikes at 0.84. A blow's keys reach from
  // 0.2 before it to 0.32 after, so two blows of one guard need at least 0.52 between them, and
  // the first can't come before 0.2.
  const blows = [
    [1.34, 3],
    [0.84, 2.34],
    [1.84, 2.94],
    [1.44, 2.94],
  ][index].map((time) => time - 0.5);
  // A whole number of breaths, near one a beat: 5.8 / 0.375 is 15.47, which gives 15.
  motion.breathe(bean.feet, 0.02, -0.03, Math.round(seconds / beat), 0.25);
  for (const hand of [figure.right, figure.left]) {
    motion.turn(hand, [
      [0, 0],
      ...blows.flatMap((time) => [
        [time - 0.2, 0, "soft"] as const,
        [time - 0.06, -38, "in"] as const,
        [time + 0.06, 42, "out"] as const,
        [time + 0.32, 0] as const,
      ]),
    ]);
  }
  // Guards don't leap, which leaves this bone free for the swing; a leap would key it too.
  motion.turn(bean.spin, [
    [0, 0],
    ...blows.flatMap((time) => [
      [time - 0.2, 0, "soft"] as const,
      [time - 0.06, -9, "in"] as const,
      [time + 0.06, 15, "out"] as const,
      [time + 0.32, 0] as const,
    ]),
  ]);
  bean.shutEyes(motion, [blows[0] - 0.06, blows[0] + 0.2], [4.1 + index * 0.1, 4.5 + index * 0.1]);
}
