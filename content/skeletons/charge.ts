/*
 * Builds an orb and a halo with one picture for each quality colour, and six sparks that serve all
 * colours alike. One animation draws the sparks inward while the orb grows; the other shrinks the
 * orb, widens and fades the halo, and throws the sparks out. Neither changes the position of the
 * orb.
 */
import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { oval, picture, solid } from "../art/draw/pen";
import { qualityPaint } from "../art/palette";
import { glitter, light } from "./draw/light";

/** A new charge of a skill, in a skin for each colour of skills: it gathers, flies on, and bursts over its slot. */
function charge() {
  const rig = new Rig();
  const halo = rig.bone("halo");
  const orb = rig.bone("orb");
  // Halo and orb of one colour share a skin name, which is the index in qualityPaint, so
  // reordering that list renumbers the skins. The halo parts are kept in an array because "land"
  // fades them.
  const halos = qualityPaint.map((color, skin) =>
    rig.part(`halo ${skin}`, halo, light(120, [0, "#fffbea", 0.9], [0.4, color, 0.6], [1, color, 0]), {
      skin: `${skin}`,
    }),
  );
  for (const [skin, color] of qualityPaint.entries()) {
    const ball = solid(oval(24, 24, 18), color, { weight: 4, shade: 7, rim: 5 });
    rig.part(`orb ${skin}`, orb, picture(48, 48, ball), { skin: `${skin}` });
  }
  const twinkle = glitter(34);
  const sparks = Array.from({ length: 6 }, (_, index) => {
    // The outer bone only holds a direction, from 0 to 300 degrees. Thanks to it the same keys
    // along y send each spark its own way.
    const way = rig.bone(`way ${index}`, rig.root, { rotation: index * 60 });
    const bone = rig.bone(`spark ${index}`, way);
    rig.part(`spark ${index}`, bone, twinkle);
    return bone;
  });

  rig.animation("gather", 0.34, (motion) => {
    motion.size(orb, [
      [0, 0, 0, "spring"],
      [0.3, 1, 1],
    ]);
    motion.size(halo, [
      [0, 1.5, 1.5, "in"],
      [0.3, 0.7, 0.7],
    ]);
    for (const bone of sparks) {
      motion.move(bone, [
        [0, 0, -70, "in"],
        [0.26, 0, 0],
      ]);
      motion.size(bone, [
        [0, 1, 1],
        [0.26, 0, 0],
      ]);
    }
  });
  rig.animation("land", 0.36, (motion) => {
    motion.size(orb, [
      [0, 1, 1, "in"],
      [0.1, 0, 0],
    ]);
    motion.size(halo, [
      [0, 0.8, 0.8, "out"],
      [0.3, 1.6, 1.6],
    ]);
    for (const part of halos)
      motion.fade(part, [
        [0.05, 1],
        [0.34, 0],
      ]);
    for (const bone of sparks) {
      motion.move(bone, [
        [0, 0, -10, "out"],
        [0.34, 0, -68],
      ]);
      motion.size(bone, [
        [0, 1.1, 1.1, "soft"],
        [0.36, 0, 0],
      ]);
    }
  });
  return rig.build("gather,-1,0,0", "land,-1,0,0", "");
}

export default { "resources/animation/battle/charge.skel": charge() } satisfies SkeletonMap;
