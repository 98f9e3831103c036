import { Rig } from "../../../tools/skeleton";
import * as hats from "../../art/draw/hats";
import { at, box, fill, picture } from "../../art/draw/pen";
import { glitter } from "../draw/light";
import * as props from "./props";
import * as sets from "./sets";

const white = picture(40, 40, fill(box(0, 0, 40, 40, 0), "#fffdf4"));

/** White over everything: "Run" ends a stage with it, "clear" begins the next one. */
export function flash() {
  const rig = new Rig();
  const light = sets.stretch(rig, "white", white, -960, 960);
  rig.animation("Run", 6, (motion) =>
    motion.fade(light, [
      [0, 0],
      [4.14, 0, "in"],
      [4.34, 1],
    ]),
  );
  rig.animation("clear", 1.2, (motion) =>
    motion.fade(light, [
      [0, 1],
      [0.3, 1, "out"],
      [1, 0],
    ]),
  );
  return rig.build("Run,-1,0,0", "");
}

const gardenerHat = picture(230, 120, at(-20, -4, hats.straw("tomato")));

/** A soap bubble leaves the gate with the gardener's hat in it, and comes to whom it belongs to. */
export function bubble() {
  const rig = new Rig();
  const way = rig.bone("way", rig.root, { y: 300 });
  const skin = rig.bone("skin", way);
  const hat = rig.bone("hat", skin);
  rig.part("hat", hat, gardenerHat, { density: 1.6 });
  const soap = rig.part("soap", skin, props.bubble, { density: 1.2 });
  const drops = Array.from({ length: 9 }, (_, index) => {
    const bone = rig.bone(`drop ${index}`, way);
    rig.part(`drop ${index}`, bone, glitter(90));
    return bone;
  });
  const pop = 5.5;
  rig.animation("Run", 6.5, (motion) => {
    motion.move(way, [
      [0, 0, 0],
      [2.1, 0, 0, "soft"],
      [3.2, 40, -230, "soft"],
      [4.2, -130, -480, "soft"],
      [pop, -96, -620],
    ]);
    motion.size(way, [
      [0, 0, 0],
      [2.1, 0, 0, "out"],
      [2.7, 0.5, 0.5, "soft"],
      [4.2, 1, 1, "soft"],
      [pop, 1.6, 1.6],
    ]);
    motion.breathe(skin, 0.04, -0.04, 7);
    motion.rock(hat, 12, 3);
    motion.fade(soap, [
      [0, 1],
      [pop, 1],
      [pop + 0.06, 0],
    ]);
    // Without its bubble the hat hops once.
    motion.move(hat, [
      [0, 0, 0],
      [pop, 0, 0, "out"],
      [pop + 0.22, 0, -46, "in"],
      [pop + 0.5, 0, 24, "spring"],
      [pop + 0.7, 0, 16],
    ]);
    for (const [index, bone] of drops.entries()) {
      const angle = (index / drops.length) * 2 * Math.PI;
      const [x, y] = [Math.cos(angle), Math.sin(angle)];
      motion.move(bone, [
        [0, x * 130, y * 130],
        [pop, x * 130, y * 130, "out"],
        [pop + 0.45, x * 230, y * 230],
      ]);
      motion.size(bone, [
        [0, 0, 0],
        [pop, 0, 0, "out"],
        [pop + 0.1, 0.7, 0.7, "in"],
        [pop + 0.45, 0, 0],
      ]);
    }
  });
  return rig.build("Run,-1,0,0", "");
}
