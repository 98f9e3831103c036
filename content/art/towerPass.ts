import type { ArtFile } from "#layout";
import { banner } from "./draw/banner";
import { thing } from "./draw/pen";
import { beanMark, flag, medal, scarecrow, temple, tower } from "./draw/things";
import { glow } from "./palette";

const medals = {
  1: medal("gold", beanMark(glow, 0.9)),
  2: flag("sky"),
  4: medal("wood", beanMark(glow, 0.9)),
};

/** The passes of the challenge modes, by their number. */
export default [
  {
    package: "resources/UI/Image/BigTexture",
    images: {
      pass_banner_1: banner({ color: "honey", thing: temple, guests: [12] }),
      pass_banner_2: banner({ color: "sky", thing: tower, guests: [17] }),
      pass_banner_4: banner({ color: "dusk", thing: scarecrow, guests: [8] }),
    },
  },
  {
    package: "GatePass",
    images: Object.fromEntries(
      Object.entries(medals).map(([type, mark]) => [`pass_expIcon_${type}`, thing(mark, 80)]),
    ),
  },
] satisfies ArtFile;
