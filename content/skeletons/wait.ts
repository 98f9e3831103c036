import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { fill, oval, picture } from "../art/draw/pen";
import { hero } from "../art/draw/roster";
import { colors, ink } from "../art/palette";

/** Heroes that hop while the player waits, by skin. */
const hoppers = { A: 1, B: 7, C: 11 };
const hop = 0.72;
const dots = 3;

/** One hero hops on the spot, with a row of beans below that light up one after the other. */
function wait() {
  const rig = new Rig();
  const shadow = rig.bone("shadow");
  const jump = rig.bone("jump");
  rig.part("shadow", shadow, picture(120, 24, fill(oval(60, 12, 56, 10), ink, 0.35)), { density: 0.5 });
  for (const [skin, id] of Object.entries(hoppers))
    rig.part(`hero ${skin}`, jump, picture(256, 256, hero(id)), {
      y: -68,
      scaleX: 0.62,
      scaleY: 0.62,
      density: 0.7,
      skin,
    });
  const bean = picture(28, 28, fill(oval(14, 14, 12, 12), ink), fill(oval(14, 14, 8, 8), colors.honey));
  const beans = Array.from({ length: dots }, (_, index) =>
    rig.part(`bean ${index}`, rig.root, bean, { x: (index - 1) * 40, y: 34 }),
  );
  rig.animation("hop", hop, (motion) => {
    motion.move(jump, [
      [0, 0, 0],
      [0.12, 0, 0, "out"],
      [0.36, 0, -62, "in"],
      [0.6, 0, 0],
      [hop, 0, 0],
    ]);
    motion.size(jump, [
      [0, 1, 1, "soft"],
      [0.1, 1.1, 0.88, "out"],
      [0.22, 0.93, 1.08, "soft"],
      [0.56, 0.97, 1.05],
      [0.62, 1.12, 0.86, "soft"],
      [hop, 1, 1],
    ]);
    motion.size(shadow, [
      [0, 1, 1],
      [0.12, 1, 1, "out"],
      [0.36, 0.66, 0.66, "in"],
      [0.6, 1, 1],
      [hop, 1, 1],
    ]);
    for (const [index, part] of beans.entries()) motion.shimmer(part, 0.25, 1, 1, -index / dots);
  });
  return rig.build("hop,0,0,0");
}

export default { "resources/animation/wait/wait.skel": wait() } satisfies SkeletonMap;
