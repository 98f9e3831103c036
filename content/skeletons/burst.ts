/*
 * Builds one skeleton in which a glow, two fans of beams and ten glints all hang on a single bone,
 * so scaling that bone opens the whole light. The opening animation also fades in the glow and the
 * beams. The loop that follows turns the fans and lets the glints flash.
 */
import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { colors } from "../art/palette";
import { beams, glitter, light } from "./draw/light";

/** Light behind won things: it bursts open, then its beams turn against each other for ever. */
function burst() {
  const rig = new Rig();
  const open = rig.bone("open");
  const parts = [
    rig.part("glow", open, light(700, [0, "#fff6c0", 0.85], [0.35, colors.gold, 0.45], [1, "#ff8a3c", 0]), {
      density: 0.3,
    }),
  ];
  const fans = [beams(900, 12, 14, colors.honey, 0.7), beams(760, 9, 9, "#fff1a8", 0.7)].map((art, index) => {
    const bone = rig.bone(`beams ${index}`, open);
    parts.push(rig.part(`beams ${index}`, bone, art, { density: 0.3, blend: "additive" }));
    return bone;
  });
  const twinkle = glitter(48);
  // Steps of 2.4 radians scatter the glints instead of lining them up in spokes, and the remainder
  // varies their distance: glints 0 to 3 lie 170, 237, 304 and 221 from the middle.
  const glints = Array.from({ length: 10 }, (_, index) => {
    const angle = index * 2.4;
    const reach = 170 + ((index * 67) % 150);
    const bone = rig.bone(`glint ${index}`, open, { x: reach * Math.cos(angle), y: reach * Math.sin(angle) });
    rig.part(`glint ${index}`, bone, twinkle);
    return bone;
  });

  rig.animation("open", 0.45, (motion) => {
    motion.size(open, [
      [0, 0.1, 0.1, "out"],
      [0.28, 1.12, 1.12, "soft"],
      [0.45, 1, 1],
    ]);
    for (const part of parts) {
      motion.fade(part, [
        [0, 0],
        [0.2, 1],
      ]);
    }
    // Holds the glints at zero, where the loop also starts them, so that none shows early.
    for (const bone of glints) motion.size(bone, [[0, 0, 0]]);
  });
  const seconds = 12;
  rig.animation("turn", seconds, (motion) => {
    // Whole steps from beam to beam, so that the loop has no seam.
    motion.turn(fans[0], [
      [0, 0],
      [seconds, 150],
    ]);
    // Nine beams stand 40 degrees apart, so 80 is two steps; the twelve of the other fan stand 30
    // apart, so 150 is five.
    motion.turn(fans[1], [
      [0, 0],
      [seconds, -80],
    ]);
    motion.breathe(open, 0.025, 0.025, 4);
    for (const [index, bone] of glints.entries()) {
      const start = (index * 3.7) % (seconds - 1.2);
      // Sorted because keys have to rise in time: glint 2 starts at 7.4, and its second flash
      // wraps round to 2.6. The remainder leaves room for the last flash, 0.9 long, to end before
      // the loop does.
      const flashes = [start, (start + seconds / 2) % (seconds - 1.2)].sort((a, b) => a - b);
      motion.size(bone, [
        [0, 0, 0],
        ...flashes.flatMap((time) => [
          [time, 0, 0, "out"] as const,
          [time + 0.3, 1, 1, "in"] as const,
          [time + 0.9, 0, 0] as const,
        ]),
      ]);
    }
  });
  return rig.build("open,-1,0,0", "turn,0,0,0");
}

export default { "resources/animation/award/burst.skel": burst() } satisfies SkeletonMap;
