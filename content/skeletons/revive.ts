/*
 * Builds the scene in which a broken wall waits and an alarm clock rings. Pictures are drawn once
 * at the top and shared by several bones: one wall end serves both sides, one brick all three
 * loose ones. Everything hangs from the bone `whole`, and the count hangs from the clock, so a
 * parent carries its children along. The animation lasts one second, and each movement in it comes
 * back to where it began.
 */
import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { all, at, box, fill, oval, picture, solid, stroke } from "../art/draw/pen";
import { ink } from "../art/palette";

/**
 * Rows lie 44 apart for bricks 40 high, which leaves a gap of 4. The rows end at 136, 118 and 152,
 * and this makes the ragged edge.
 */
const bricks: [x: number, y: number, width: number][] = [
  [0, 0, 70],
  [74, 0, 62],
  [0, 44, 40],
  [44, 44, 74],
  [0, 88, 72],
  [76, 88, 76],
];

/** The end of a wall that has fallen: whole on the left, broken on the right. */
const end = picture(
  170,
  150,
  ...bricks.map(([x, y, width], index) =>
    at(6 + x, 8 + y, solid(box(0, 0, width, 40, 9), index % 2 ? "#d98a5a" : "#e8a06a", { weight: 6 })),
  ),
);

const brick = picture(70, 50, solid(box(6, 6, 56, 36, 9), "#e8a06a", { weight: 6 }));

const bell = (x: number) => solid(oval(x, 38, 32, 25), "honey", { weight: 7 });

/** An alarm clock whose face is empty: the seconds left stand on it. */
const clock = picture(
  260,
  280,
  stroke("M130 12V44", ink, 14),
  bell(72),
  bell(188),
  stroke("M66 236L48 262M194 236L212 262", ink, 18),
  solid(oval(130, 150, 104), "tomato", { weight: 9 }),
  fill(oval(130, 150, 78), "#fff4da"),
  stroke(oval(130, 150, 78), ink, 6),
  ...Array.from({ length: 12 }, (_, hour) => {
    // Hour 0 gives (0, 1), which is the bottom since y grows downwards. The marks are the same all
    // round, so the direction doesn't matter; every third one is thicker.
    const [x, y] = [Math.sin((hour * Math.PI) / 6), Math.cos((hour * Math.PI) / 6)];
    return stroke(
      `M${130 + 64 * x} ${150 + 64 * y}L${130 + 70 * x} ${150 + 70 * y}`,
      "#c79a63",
      hour % 3 ? 4 : 8,
    );
  }),
  all(),
);

/** The wall lies open, bricks jump about, and a clock rings until somebody decides. */
function revive() {
  const rig = new Rig();
  const whole = rig.bone("whole");
  const ends = [-1, 1].map((side) => {
    // The left end keeps its scale of 1 and the right one is mirrored by -1, so both broken edges
    // face the gap.
    const bone = rig.bone(`end ${side}`, whole, { x: side * 225, y: 86, scaleX: -side });
    rig.part(`end ${side}`, bone, end);
    return bone;
  });
  const loose = [-128, 132, 20].map((x, index) => {
    const bone = rig.bone(`brick ${index}`, whole, { x, y: 132 - (index % 2) * 8 });
    rig.part(`brick ${index}`, bone, brick);
    return bone;
  });
  // Inside this function `bell` is the clock's bone and hides the drawing helper of that name.
  const bell = rig.bone("clock", whole, { y: 0 });
  rig.part("clock", bell, clock);
  // The face is centred at 150 in a picture 280 high, thus 10 below its middle.
  const count = rig.bone("count", bell, { y: 10 });
  rig.part("count", count, picture(4, 4));

  rig.animation("ring", 1, (motion) => {
    for (const [index, bone] of ends.entries())
      motion.turn(bone, [
        [0, 0],
        [0.5, index ? 2 : -2],
        [1, 0],
      ]);
    for (const [index, bone] of loose.entries()) {
      // Jumps begin at 0, 0.16 and 0.32 and rise 16, 21 and 26; the last brick lands at 0.74,
      // within the second.
      const start = index * 0.16;
      motion.move(bone, [
        [0, 0, 0],
        [start, 0, 0, "out"],
        [start + 0.2, 0, -16 - index * 5, "in"],
        [start + 0.42, 0, 0],
      ]);
    }
    // The clock shakes ever less until 0.38, then rests for the remainder of the second.
    motion.turn(bell, [
      [0, 0],
      [0.06, -7],
      [0.14, 7],
      [0.22, -6],
      [0.3, 5],
      [0.38, 0],
    ]);
    motion.size(bell, [
      [0, 1, 1],
      [0.08, 1.06, 1.06],
      [0.4, 1, 1],
    ]);
  });
  return rig.build("ring,0,0,0");
}

export default { "resources/animation/battle/revive.skel": revive() } satisfies SkeletonMap;
