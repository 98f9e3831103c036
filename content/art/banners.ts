import type { ArtFile } from "#layout";
import { banner } from "./draw/banner";
import { at } from "./draw/pen";
import { armour, beanMark, gift, ticket } from "./draw/things";
import { glow } from "./palette";

/** The heads of pages, by the name under which windows and tables call them. */
export default [
  {
    package: "resources/UI/Image/BigTexture",
    images: {
      banner_deals: banner({ color: "berry", thing: gift("tomato", "honey"), guests: [1, 5] }),
      banner_pass: banner({
        color: "grape",
        thing: ticket("honey", at(0, 0, beanMark(glow, 0.9))),
        guests: [10, 4],
      }),
      banner_equip: banner({ color: "sky", thing: armour(), guests: [7] }),
    },
  },
] satisfies ArtFile;
