import type { ArtFile } from "#layout";
import { glove, glovePicture } from "./draw/glove";
import { at, box, fill, oval, picture, within } from "./draw/pen";
import { hero } from "./draw/roster";
import { colors, ink, tones } from "./palette";

/** Who explains: the bean with the straw hat, who knows the garden. */
const gardener = 4;

export default [
  {
    package: "Guide",
    images: {
      guide_hand: picture(glove.width, glove.height, glovePicture),
      guide_gardener: picture(
        132,
        132,
        fill(oval(66, 72, 58), ink),
        fill(oval(66, 72, 53), tones("leaf").light),
        fill(oval(66, 82, 44), colors.honey, 0.35),
        within(`${box(0, 0, 132, 74, 0)}${oval(66, 72, 53)}`, at(-6, 2, hero(gardener), 0.56)),
      ),
    },
  },
] satisfies ArtFile;
