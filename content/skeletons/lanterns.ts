/*
 * Builds a group of three swaying paper lanterns before a soft light, in two colour pairs for two
 * addresses. The lantern picture takes its body colour as a parameter, and the rig hangs one large
 * and two small copies on bones of their own.
 */
import { Rig, type SkeletonMap } from "../../tools/skeleton";
import { all, box, fill, glint, picture, solid, stroke } from "../art/draw/pen";
import { beanMark } from "../art/draw/things";
import { type Color, glow, ink, tones } from "../art/palette";
import { light } from "./draw/light";

/** A paper lantern, hung by its upper end. */
const lantern = (color: Color) =>
  picture(
    64,
    88,
    all(
      stroke("M32 2V14M32 70V84M25 74V82M39 74V82", ink, 5),
      stroke("M32 70V83M25 74V81M39 74V81", tones("honey").base, 2.5),
      solid("M32 16C56 16 60 30 60 42S56 68 32 68 4 54 4 42 8 16 32 16Z", color, {
        weight: 5,
        shade: 8,
        rim: 4,
      }),
      stroke("M20 18Q10 42 20 66M44 18Q54 42 44 66", tones(color).deep, 3, 0.4),
      fill(box(18, 10, 28, 9, 4) + box(18, 64, 28, 9, 4), tones("honey").base),
      stroke(box(18, 10, 28, 9, 4) + box(18, 64, 28, 9, 4), ink, 3),
      `<g transform="translate(32 42)">${beanMark(glow, 0.5)}</g>`,
      glint(18, 30, 5, 3),
    ),
  );

/** Lanterns sway on a line over the home screen's button, and the large one glows. */
function lanterns(large: Color, small: Color) {
  const rig = new Rig();
  // Placed near the middle of the large lantern, whose centre comes to about 0.5: -40 + 44 * 0.92.
  const shine = rig.bone("shine", rig.root, { y: 6 });
  rig.part("shine", shine, light(110, [0, glow, 0.9], [0.5, "#ffdf7a", 0.45], [1, "#ffc93a", 0]));
  const hung = (
    [
      ["left", small, -26, -30, 0.5],
      ["right", small, 26, -32, 0.5],
      ["middle", large, 0, -40, 0.92],
    ] as const
  ).map(([name, color, x, y, size]) => {
    // This bone holds place and size; its child holds the swing. The picture is 88 high and sits
    // 44 below the child, so it turns about its upper end.
    const bone = rig.bone(name, rig.root, { x, y, scaleX: size, scaleY: size });
    const sway = rig.bone(`${name} sways`, bone);
    rig.part(name, sway, lantern(color), { y: 44 });
    return sway;
  });
  rig.animation("sway", 4, (motion) => {
    motion.breathe(shine, 0.14, 0.14, 2);
    // Index 2 is the middle lantern, so the order of the list above matters. It swings 7 degrees,
    // the small ones 11, and the shifted phases keep them out of step.
    for (const [index, bone] of hung.entries()) motion.rock(bone, index === 2 ? 7 : 11, 2, index * 0.3);
  });
  return rig.build("sway,0,0,0");
}

export default {
  "resources/animation/home/carnival.skel": lanterns("tomato", "honey"),
  "resources/animation/home/harvest.skel": lanterns("leaf", "tomato"),
} satisfies SkeletonMap;
