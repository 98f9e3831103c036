import type { ArtFile } from "#layout";
import { all, box, fill, oval, picture, stroke, thing, within } from "./draw/pen";
import { cloud, flower, hill, rays, sky, tuft } from "./draw/scenery";
import { invitation } from "./draw/things";
import { colors, glow, ink } from "./palette";

const [width, height] = [568, 280];
const frame = box(0, 0, width, height, 26);

/** The sun rises over the garden, and somebody is blessed by it. */
const scene = picture(
  width,
  height,
  within(
    frame,
    all(
      sky("morning", width, height),
      rays(284, 170, 460, 20, 0.34),
      cloud(90, 96, 0.5),
      cloud(486, 120, 0.44),
      fill(oval(284, 170, 96), "#ffe27a"),
      fill(oval(284, 170, 82), glow, 0.7),
      hill(width, height, "#8ed65d", 226, 216, 222, 212, 224),
      hill(width, height, "#7bcb56", 256, 246, 250, 244, 258),
      flower(70, 252, "berry", 0.9),
      flower(500, 250, "honey", 0.9),
      tuft(130, 262, 0.8, colors.leaf),
      tuft(430, 262, 0.8, colors.leaf),
    ),
  ),
  stroke(box(2, 2, width - 4, height - 4, 24), ink, 5),
);

export default [
  { package: "TodayBless", images: { bless_scene: scene, bless_nobody: thing(invitation, 110) } },
] satisfies ArtFile;
