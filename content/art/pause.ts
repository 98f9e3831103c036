import type { ArtFile } from "#layout";
import { at, picture } from "./draw/pen";
import { plate, sign } from "./draw/plate";
import type { Color } from "./palette";

const speaker = "M-18-6H-9L2-16V16L-9 6H-18Z";

const soundButton = (color: Color, waves: string) =>
  picture(
    84,
    88,
    plate(84, 88, { color, radius: 42, lip: 8, shiny: false }),
    at(42, 40, sign(speaker + waves, color, 7)),
  );

export default [
  {
    package: "Battle",
    images: {
      battle_sound_off: soundButton("stone", "M12-8L24 8M24-8L12 8"),
      battle_sound_on: soundButton("sky", "M11-8Q17 0 11 8M20-14Q30 0 20 14"),
    },
  },
] satisfies ArtFile;
