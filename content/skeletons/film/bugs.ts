/*
 * Builds a four-second scene in which five bugs come up behind a wall in three steps while a child
 * in front notices them. What is added later covers what came before, so the guests go in ahead of
 * the wall and the child after it. Each guest keeps his bones and his start time together, and the
 * animation hands them to the function that raises him.
 */
import { type Bone, type Motion, Rig } from "../../../tools/skeleton";
import { shapes } from "../../art/draw/bean";
import { looks } from "../bugs";
import * as garden from "../draw/garden";
import { Bean, Bug } from "./actor";
import { child } from "./morning";
import * as props from "./props";
import * as sets from "./sets";

/** Who comes, and when his feelers show over the wall. */
const guests: [kind: number, x: number, at: number][] = [
  [2, -138, 0.32],
  [4, 140, 0.66],
  [1, 0, 1],
  [7, -276, 1.3],
  [10, 272, 1.56],
];

/**
 * What the animation still needs of a guest once his parts are built.
 */
interface Guest {
  bug: Bug;
  at: number;
  bib: Bone;
  fork: Bone;
}

/** Behind the wall; what shows of a guest at the feelers, the eyes and the bib. */
const [hidden, feelers, eyes, bibs] = [270, 168, 76, -46];

/** Feelers rise behind the garden wall, one pair after another. Somebody is hungry. */
export function bugs() {
  const rig = new Rig();
  sets.outside(rig, -120);
  const clouds = sets.drift(rig, [
    [-210, -520, 1],
    [260, -380, 0.8],
  ]);
  const behind = rig.bone("behind", rig.root, { y: 70 });
  const party = guests.map(([kind, x, at]): Guest => {
    // A copy, so the longer feelers don't leak into the looks shared with other skeletons.
    const look = { ...looks[kind], feelers: 62 };
    // Bone names carry the kind, so a kind may come only once in the guest list.
    const bug = new Bug(rig, `bug ${kind}`, look, { parent: behind, x, y: 0, scale: 0.98 });
    const { body } = bug.figure;
    // Tied below the mouth.
    const bib = rig.bone(`bib ${kind}`, body, { y: shapes[look.shape].face[1] - 202 });
    rig.part(`bib ${kind}`, bib, props.bib, { y: 70, density: 0.8 });
    const fork = rig.bone(`fork ${kind}`, body, { x: 92, y: -20, rotation: 12 });
    rig.part(`fork ${kind}`, fork, props.fork, { y: -20 });
    return { bug, at, bib, fork };
  });
  const wall = rig.bone("wall", rig.root, { y: 190 });
  // Centred on the stage: the four pieces stand at -546, -182, 182 and 546.
  for (let index = 0; index < 4; index++)
    rig.part(`wall ${index}`, wall, garden.wall, { x: (index - 1.5) * 364, scaleX: 1.4, scaleY: 1.4 });
  sets.lawn(rig, 300);
  const little = new Bean(rig, "child", child(8), { x: -40, y: 372, scale: 0.72 });
  const alarm = rig.bone("alarm", rig.root, { x: 52, y: 232 });
  rig.part("alarm", alarm, props.alarm);

  sets.foreground(rig);

  rig.animation("Run", 4, (motion) => {
    clouds(motion);
    for (const [index, guest] of party.entries()) rise(motion, guest, index);
    watch(motion, little);
    // Pops up at 2.3, just after the first guest's eyes are over the wall at 2.21 and just before
    // the child jumps at 2.35.
    motion.size(alarm, [
      [0, 0, 0],
      [2.3, 0, 0, "spring"],
      [2.6, 1, 1],
    ]);
  });
  return rig.build("Run,-1,0,0");
}

/**
 * Each step must end before the next begins. The last guest has the least room: his feelers are up
 * at 1.86 and his eyes start at 2.15, arrive at 2.41 and wait until 2.68. A later start in the
 * guest list or a longer rise would put the keys out of order.
 */
function rise(motion: Motion, { bug, at, bib, fork }: Guest, index: number): void {
  const look = 1.95 + index * 0.05;
  const up = 2.4 + index * 0.07;
  motion.move(bug.way, [
    [0, 0, hidden],
    [at, 0, hidden, "spring"],
    [at + 0.3, 0, feelers],
    [look, 0, feelers, "spring"],
    [look + 0.26, 0, eyes],
    [up, 0, eyes, "spring"],
    [up + 0.3, 0, bibs],
  ]);
  motion.fade(bug.shade, [[0, 0]]);
  motion.rock(bug.figure.head, 9, 5, index * 0.2);
  bug.awake(motion, look + 0.4);
  // With no height the bib can't be seen until its owner is well on his way up.
  motion.size(bib, [
    [0, 0.2, 0],
    [up + 0.14, 0.2, 0, "spring"],
    [up + 0.42, 1, 1],
  ]);
  motion.move(fork, [
    [0, 0, 120],
    [up + 0.3, 0, 120, "spring"],
    [up + 0.6, 0, 0],
  ]);
}

/**
 * No starting place is given to the leap, so the child stands on the lawn from the first moment
 * and lands where he stood.
 */
function watch(motion: Motion, bean: Bean): void {
  bean.leap(motion, [{ at: 2.35, x: 0, y: 0, seconds: 0.4, height: 60 }]);
  bean.shutEyes(motion, [0.6, 0.74], [1.5, 1.62]);
}
