/*
 * Stacks rounded boxes from the ink outline inwards and returns the picture with borders of 34,
 * 34, 38 and 34, so that its corners keep their size when it is stretched.
 */
import type { Art } from "#layout";
import { type Color, downward, glow, ink, mix, tones } from "../palette";
import { box, fill, picture, sliced } from "./pen";
import { upperRim } from "./plate";

/** A card of painted wood with a lit room, in which the hero stands. */
export const roomCard = (color: Color, width = 168, height = 258): Art => {
  const tone = tones(color);
  // The lip below has the same size but starts at 12, so 7 of it show under the face.
  const face = box(5, 5, width - 10, height - 17, 20);
  const room = box(14, 14, width - 28, height - 36, 13);
  return sliced(
    picture(
      width,
      height,
      fill(box(0, 0, width, height, 25), ink),
      fill(box(5, 12, width - 10, height - 17, 20), tone.deep),
      fill(face, tone.base),
      upperRim(face, tone.shine, 4, 0.8),
      downward("room", [tone.light, 0], [mix(tone.shine, glow, 0.3), 0.6], [tone.shine, 1]),
      fill(box(10, 10, width - 20, height - 28, 16), tone.dark),
      fill(room, "url(#room)"),
    ),
    34,
    34,
    38,
    34,
  );
};
