/*
 * Drops a coin into a pig that breathes, as one skeleton with one animation of three seconds.
 * Coin, body and spark have bones of their own, and their keys meet at the moment `lands`.
 * Negative y is up, so the coin starts above the back.
 */
import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { thing } from "../art/draw/pen";
import { coin, pig } from "../art/draw/things";
import { colors, glow } from "../art/palette";
import { glitter, light } from "./draw/light";

/** Where a coin meets the back of the pig. */
const back = -74;

/** It breathes, and gives a hop for every coin that falls in. */
function bank() {
  const rig = new Rig();
  const halo = rig.bone("halo");
  rig.part("halo", halo, light(420, [0, glow, 0.8], [0.35, colors.gold, 0.5], [1, colors.gold, 0]), {
    density: 0.4,
  });
  const falling = rig.bone("coin", rig.root, { x: 4, y: back });
  rig.part("coin", falling, thing(coin, 64));
  // It stands on its feet, so these stay where they are.
  const body = rig.bone("body", rig.root, { y: 100 });
  // Lifted by the same 100 that the bone sits low, the picture stays centred while the body
  // squashes towards its feet.
  rig.part("body", body, thing(pig, 240), { y: -100 });
  const spark = rig.bone("spark", rig.root, { x: 4, y: back });
  rig.part("spark", spark, glitter(80), { blend: "additive" });

  // Keep this between 1 and 2.35: the coin starts to fall at 1, and the body's last wobble, 0.65
  // later, must end before 3.
  const lands = 1.5;
  rig.animation("save", 3, (motion) => {
    motion.breathe(halo, 0.06, 0.06);
    motion.move(falling, [
      [0, 0, -170, "hold"],
      [1, 0, -170, "in"],
      [lands, 0, 30],
    ]);
    motion.size(falling, [
      [0, 0, 0, "hold"],
      [0.8, 0, 0, "out"],
      [1, 1, 1, "hold"],
      [lands, 1, 1, "hold"],
      [lands + 0.02, 0, 0],
    ]);
    motion.size(body, [
      [0, 1, 1, "soft"],
      [0.7, 1.015, 0.985, "soft"],
      [lands - 0.1, 1, 1, "out"],
      [lands + 0.05, 1.08, 0.9, "out"],
      [lands + 0.25, 0.96, 1.06, "soft"],
      [lands + 0.45, 1.02, 0.98, "soft"],
      [lands + 0.65, 1, 1, "soft"],
      [3, 1, 1],
    ]);
    motion.size(spark, [
      [0, 0, 0, "hold"],
      [lands, 0, 0, "out"],
      [lands + 0.2, 1, 1, "in"],
      [lands + 0.6, 0, 0],
    ]);
  });
  return rig.build("save,0,0,0");
}

export default { "resources/animation/goldenPig/bank.skel": bank() } satisfies SkeletonMap;
