/*
 * Builds the last stage from far to near: sky and sun, hills with an archer between them, then the
 * town, wall and gate on one scaled ground bone. Only the clouds, the beams, the two doors and the
 * archer move; the rest is placed once and stands still.
 */
import { type Motion, Rig } from "../../../tools/skeleton";
import { looks } from "../../art/draw/roster";
import * as garden from "../draw/garden";
import { Bean } from "./actor";
import * as props from "./props";
import * as sets from "./sets";

const seconds = 6.5;
/** Where the path begins. */
const gateFoot = 372;

/** Somebody waves from the far hill, and the gate opens for the gardener. */
export function gate() {
  const rig = new Rig();
  sets.stretch(rig, "day", props.day, -960, 40);
  // Halo and sun hang on the same bone as the beams, so one slow turn carries all three about the
  // sun's place.
  const beams = rig.bone("beams", rig.root, { x: 180, y: -560 });
  rig.part("beams", beams, garden.beams, { density: 0.4, alpha: 0.5 });
  rig.part("halo", beams, garden.halo, { density: 0.25 });
  rig.part("sun", beams, props.sun, { density: 0.8 });
  const clouds = sets.drift(rig, [
    [-260, -600, 1],
    [240, -520, 0.9],
  ]);
  rig.part("far hills", rig.root, garden.farHills, { y: -190, scaleX: 1.06, density: 0.5 });
  rig.part("hill", rig.root, garden.nearHill, { x: 250, y: -80, scaleX: 0.66, scaleY: 1.3, density: 0.5 });
  // Added between two hills, so the nearer one can cover his feet.
  const archer = new Bean(rig, "archer", looks[7], { x: 204, y: -236, scale: 0.8 });
  rig.part("near hill", rig.root, garden.nearHill, { y: 40, scaleX: 1.06, scaleY: 1.2, density: 0.5 });
  // Offsets under this bone are scaled with it: a wall piece at x 130 stands at 171.6 on the
  // stage.
  const ground = rig.bone("ground", rig.root, { y: gateFoot, scaleX: 1.32, scaleY: 1.32 });
  rig.part("town", ground, garden.town, { x: -46, y: -340 });
  const middle = -113;
  for (let index = 0; index < 4; index++)
    rig.part(`wall ${index}`, ground, garden.wall, { x: -390 + index * 260, y: middle, density: 1.2 });
  rig.part("gateway", ground, props.gateway, { y: middle, density: 1.2 });
  // One door picture serves both sides. The right hinge is mirrored, so the door's 39 points
  // inward from either post, to -38 and 38. The mirroring stays on the hinge, and the door bone
  // inside it can take the same size keys on both sides.
  const doors = [-1, 1].map((side) => {
    const hinge = rig.bone(`hinge ${side}`, ground, { x: side * 77, y: middle, scaleX: -side });
    const door = rig.bone(`door ${side}`, hinge);
    rig.part(`door ${side}`, door, props.door, { x: 39, y: 18, density: 1.2 });
    return door;
  });
  for (const x of [-142, 142])
    rig.part(`lantern ${x}`, ground, garden.lantern, { x, y: middle - 4, density: 1.2 });
  rig.part("meadow", rig.root, garden.meadow, { y: gateFoot + 410, scaleX: 1.3, scaleY: 1.34, density: 0.5 });
  // No tuft stands between -146 and 146, which keeps the path to the gate free.
  for (const [index, x] of [-396, -310, -226, -146, 146, 228, 314, 398].entries())
    rig.part(`tuft ${index}`, ground, garden.tuft, {
      x,
      y: -20,
      scaleX: index % 2 ? -0.9 : 0.9,
      scaleY: 0.9,
    });

  sets.foreground(rig);

  rig.animation("Run", seconds, (motion) => {
    clouds(motion);
    motion.turn(beams, [
      [0, 0],
      [seconds, 20],
    ]);
    // A door opens by narrowing towards its hinge: at 0.16 its middle is about 6 from the post
    // instead of 39.
    for (const door of doors)
      motion.size(door, [
        [0, 1, 1],
        [0.9, 1, 1, "soft"],
        [2.3, 0.16, 1.03],
      ]);
    wave(motion, archer);
  });
  // At its end the stage hides itself.
  return rig.build("Run,-1,0,0", "");
}

function wave(motion: Motion, archer: Bean): void {
  const { figure } = archer;
  archer.leap(
    motion,
    [0.5, 1.2, 3.4].map((at) => ({ at, x: 0, y: 0, seconds: 0.4, height: 34 })),
  );
  // The hand is up at 0.4, before the first swing at 0.5.
  motion.move(figure.left, [
    [0, 0, 0, "out"],
    [0.4, 2, -66],
  ]);
  // Fourteen swings, 0.4 apart, end at 5.7; hand and body share these times, so he sways with his
  // wave and then holds the last pose.
  const swings = Array.from({ length: 14 }, (_, index) => 0.5 + index * 0.4);
  motion.turn(figure.left, [
    [0, 0],
    ...swings.map((time, index) => [time, index % 2 ? 30 : -30, "soft"] as const),
  ]);
  motion.turn(figure.body, [
    [0, 0],
    ...swings.map((time, index) => [time, index % 2 ? 4 : -4, "soft"] as const),
  ]);
}
