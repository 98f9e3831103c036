import type { ArtFile } from "#layout";
import { all, at, box, fill, numbered, picture } from "./draw/pen";
import { upperRim } from "./draw/plate";
import { armour, boots, crystal, helmet, ring, sword } from "./draw/things";
import { colors, ink, mix } from "./palette";

/** A place for a piece of equipment, with the shade of what belongs there. */
const slot = (thing: string) => {
  const hollow = box(5, 5, 118, 118, 20);
  return picture(
    128,
    128,
    fill(box(0, 0, 128, 128, 25), ink),
    fill(hollow, mix(colors.dusk, colors.sky, 0.35)),
    upperRim(hollow, ink, 6, 0.5),
    `<g opacity="0.28">${at(19, 18, thing, 0.9)}</g>`,
  );
};

export default [
  {
    package: "Equip",
    images: {
      ...numbered(
        "equip_sort_",
        [sword(), helmet(), armour(), boots(), ring(), crystal("grape")],
        (thing) => slot(thing),
        1,
      ),
      equip_stage: picture(
        320,
        70,
        all(
          `<ellipse cx="160" cy="40" rx="156" ry="28" fill="${ink}" fill-opacity="0.25"/>`,
          `<ellipse cx="160" cy="32" rx="150" ry="26" fill="${colors.honey}" stroke="${ink}" stroke-width="5"/>`,
          `<ellipse cx="160" cy="27" rx="126" ry="18" fill="${mix(colors.honey, "#ffffff", 0.5)}"/>`,
        ),
      ),
    },
  },
] satisfies ArtFile;
