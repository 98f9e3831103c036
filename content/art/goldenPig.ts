import type { ArtFile } from "#layout";
import { picture, solid } from "./draw/pen";

/** Points down at the place on the bar from which on the piggy bank can be opened. */
const mark = picture(28, 24, solid("M3 3H25L14 21Z", "tomato", { weight: 3, shade: 3, rim: 2 }));

export default [{ package: "GoldenPigView", images: { pig_mark: mark } }] satisfies ArtFile;
