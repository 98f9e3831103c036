import type { ArtFile } from "#layout";
import { all, at, box, fill, picture, thing } from "./draw/pen";
import { plate } from "./draw/plate";
import { beanMark, gift, letter } from "./draw/things";
import { colors, ink, tones } from "./palette";

/** Points from the tray up to the button that opened it. */
const pointer = picture(64, 40, fill("M32 0L64 40H0Z", ink), fill("M32 10L56 40H8Z", tones("teal").base));

/** On the corner of a letter that was sent by the garden's own post. */
const stamp = picture(
  92,
  104,
  ...[0, 1, 2, 3, 4, 5, 6].map((n) => fill(box(2 + n * 13, 0, 10, 104, 5), colors.husk)),
  fill(box(2, 5, 88, 94, 2), colors.husk),
  at(10, 11, plate(72, 82, { color: "leaf", radius: 6, lip: 0, shiny: false })),
  at(46, 52, beanMark("#fffaeb", 1.1)),
);

export default [
  {
    package: "Mail",
    images: {
      shezhi_img_libao: thing(letter, 96),
      shezhi_img_libao_2: thing(all(letter, at(46, 44, gift("berry", "honey"), 0.52)), 96),
      stamp,
    },
  },
  { package: "MailAndSel", images: { menu_pointer: pointer } },
] satisfies ArtFile;
