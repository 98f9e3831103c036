import type { ArtFile } from "#layout";
import { at, box, fill, picture } from "./draw/pen";
import { hero } from "./draw/roster";
import { downward, tones } from "./palette";

const size = 192;
const sky = tones("sky");

/** The game among the tabs and on the home screen, which cuts off the corners itself. */
const icon = picture(
  size,
  size,
  downward("sky", sky.light, sky.shine),
  fill(box(0, 0, size, size, 0), "url(#sky)"),
  at(-34, -6, hero(1), 1.02),
);

export default [{ package: "resources/UI/Image", images: { icon } }] satisfies ArtFile;
