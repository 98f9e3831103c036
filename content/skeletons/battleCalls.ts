import { type Bone, type Motion, Rig, type SkeletonMap } from "../../tools/skeleton";
import { at, fill, picture } from "../art/draw/pen";
import { crown, sword } from "../art/draw/things";
import { colors, ink, sideward } from "../art/palette";
import { beams, light, star } from "./draw/light";
import { letter } from "./title";

/** A band across the whole screen that fades at its ends. */
const band = (color: string) =>
  picture(
    900,
    170,
    sideward("band", [color, 0, 0], [color, 0.25, 0.92], [color, 0.75, 0.92], [color, 1, 0]),
    fill("M0 0H900V170H0Z", "url(#band)"),
    fill("M60 6H840V12H60ZM60 158H840V164H60Z", colors.honey, 0.9),
  );

/** Letters that fall one after the other, each with a bump. */
function letters(rig: Rig, parent: Bone, text: string, size = 1): (motion: Motion, start: number) => void {
  const all = [...text].map((character, index, { length }) => {
    const place = rig.bone(`place ${index}`, parent, {
      x: (index - (length - 1) / 2) * 104 * size,
      scaleX: size,
      scaleY: size,
    });
    const bone = rig.bone(`letter ${index}`, place);
    return { bone, part: rig.part(`letter ${index}`, bone, letter(character)) };
  });
  return (motion, start) => {
    for (const [index, { bone, part }] of all.entries()) {
      const from = start + index * 0.07;
      motion.fade(part, [
        [0, 0],
        [from, 0],
        [from + 0.04, 1],
      ]);
      motion.size(bone, [
        [0, 2.4, 2.4],
        [from, 2.4, 2.4, "in"],
        [from + 0.13, 0.88, 0.88, "soft"],
        [from + 0.24, 1, 1],
      ]);
    }
  };
}

const blade = picture(150, 150, at(0, 0, sword(), 1.5));

/** The fight begins: two swords meet over the call, and the band sweeps off. */
function startFight() {
  const rig = new Rig();
  const whole = rig.bone("whole");
  const ground = rig.bone("ground", whole);
  const cloth = rig.part("band", ground, band(ink), { density: 0.5 });
  const swords = [-1, 1].map((side) => {
    const bone = rig.bone(`sword ${side}`, whole, { y: -118, scaleX: side });
    rig.part(`sword ${side}`, bone, blade);
    return bone;
  });
  const flash = rig.bone("flash", whole, { y: -118 });
  const glare = rig.part(
    "flash",
    flash,
    light(260, [0, "#ffffff", 1], [0.3, colors.gold, 0.7], [1, "#ff8a3c", 0]),
    {
      density: 0.4,
      blend: "additive",
    },
  );
  const fall = letters(rig, whole, "守住菜园");

  rig.animation("call", 1.35, (motion) => {
    motion.size(ground, [
      [0, 1.2, 0, "out"],
      [0.16, 1, 1],
      [1.1, 1, 1, "in"],
      [1.3, 1.2, 0],
    ]);
    motion.fade(cloth, [[0, 1]]);
    for (const [index, bone] of swords.entries()) {
      const away = index ? 420 : -420;
      motion.move(bone, [
        [0, away, -60, "in"],
        [0.2, 0, 0],
      ]);
      motion.turn(bone, [
        [0, -60, "in"],
        [0.2, 8, "soft"],
        [0.32, 0],
      ]);
    }
    motion.size(flash, [
      [0, 0, 0],
      [0.18, 0, 0, "out"],
      [0.3, 1.5, 1.5],
    ]);
    motion.fade(glare, [
      [0, 1],
      [0.26, 1],
      [0.5, 0],
    ]);
    fall(motion, 0.22);
    motion.size(whole, [
      [0, 1, 1],
      [1.08, 1, 1, "in"],
      [1.3, 1.25, 0],
    ]);
  });
  return rig.build("call,-1,0,0", "");
}

/** Moving day: a crown comes down on those who lead the others, in a burst of light. */
function celebrate() {
  const rig = new Rig();
  const whole = rig.bone("whole");
  const rays = rig.bone("rays", whole, { y: -60 });
  const shine = rig.part("rays", rays, beams(1000, 14, 12, colors.honey, 0.75), {
    density: 0.3,
    blend: "additive",
  });
  const ground = rig.bone("ground", whole, { y: 70 });
  rig.part("band", ground, band("#b5402f"), { density: 0.5 });
  const top = rig.bone("crown", whole, { y: -110 });
  rig.part("crown", top, picture(220, 220, at(0, 0, crown(), 2.2)));
  const stars = Array.from({ length: 10 }, (_, index) => {
    const way = rig.bone(`way ${index}`, whole, { y: -90, rotation: index * 36 });
    const bone = rig.bone(`star ${index}`, way);
    rig.part(`star ${index}`, bone, star(index % 2 ? 54 : 38));
    return bone;
  });
  const written = rig.bone("text", whole, { y: 70 });
  const fall = letters(rig, written, "老兵带队，去新菜地", 0.74);

  rig.animation("call", 1.9, (motion) => {
    motion.size(rays, [
      [0, 0, 0, "out"],
      [0.35, 1, 1],
    ]);
    motion.turn(rays, [
      [0, 0],
      [1.9, 50],
    ]);
    motion.fade(shine, [
      [0, 1],
      [1.5, 1],
      [1.8, 0],
    ]);
    motion.size(ground, [
      [0, 1.2, 0, "out"],
      [0.2, 1, 1],
    ]);
    motion.move(top, [
      [0, 0, -700, "in"],
      [0.32, 0, 0],
    ]);
    motion.size(top, [
      [0.3, 1, 1],
      [0.36, 1.25, 0.72, "soft"],
      [0.5, 0.94, 1.08, "soft"],
      [0.62, 1, 1],
    ]);
    for (const [index, bone] of stars.entries()) {
      motion.move(bone, [
        [0, 0, 0],
        [0.34, 0, 0, "out"],
        [1.1, 300 + (index % 3) * 60, 0],
      ]);
      motion.size(bone, [
        [0, 0, 0],
        [0.34, 0.4, 0.4, "out"],
        [0.6, 1.1, 1.1],
        [1.3, 0, 0],
      ]);
      motion.turn(bone, [
        [0, 0],
        [1.3, 220],
      ]);
    }
    fall(motion, 0.45);
    motion.size(whole, [
      [0, 1, 1],
      [1.62, 1, 1, "in"],
      [1.88, 1.3, 0],
    ]);
  });
  return rig.build("call,-1,0,0", "");
}

export default {
  "resources/animation/battle/startFight.skel": startFight(),
  "resources/animation/battle/celebrate.skel": celebrate(),
} satisfies SkeletonMap;
