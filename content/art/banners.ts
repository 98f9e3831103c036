import type { ArtFile } from "#layout";
import { banner } from "./draw/banner";
import { cake, glowJar, honeyJar, horn, moonStall, pinwheel, umbrella } from "./draw/festivals";
import { at } from "./draw/pen";
import { pumpkin } from "./draw/scenery";
import { armour, beanMark, crown, flag, gift, stall, ticket, trophy } from "./draw/things";
import { stamp } from "./items";
import { glow } from "./palette";

/** The heads of pages, by the name under which windows and tables call them. */
export default [
  {
    package: "resources/UI/Image/BigTexture",
    images: {
      // The weeks of events, each with the heroes whose stars it rewards.
      act_back_1: banner({ color: "honey", thing: honeyJar, guests: [3, 7] }),
      act_back_2: banner({ color: "berry", thing: stall, guests: [1, 5] }),
      act_back_3: banner({ color: "dusk", thing: glowJar, guests: [9, 12] }),
      act_back_4: banner({ color: "sky", thing: pinwheel, guests: [14, 16] }),
      act_back_5: banner({ color: "grape", thing: moonStall(stall), guests: [18, 6] }),
      act_back_6: banner({ color: "tomato", thing: pumpkin(50, 94, 0.6), guests: [6] }),
      act_back_7: banner({ color: "teal", thing: umbrella, guests: [11, 5] }),
      act_back_8: banner({ color: "berry", thing: cake, guests: [18] }),
      // What stays in the market.
      act_back_shelf: banner({ color: "leaf", thing: gift("sky", "honey"), guests: [13] }),
      act_back_stamps: banner({ color: "teal", thing: stamp, guests: [4] }),
      act_back_chapters: banner({ color: "sky", thing: flag("tomato"), guests: [1, 8] }),
      act_ad_horn: banner({ color: "sky", thing: horn, guests: [14] }),
      banner_ranks: banner({ color: "honey", thing: trophy(), guests: [14, 16] }),
      banner_pass: banner({
        color: "grape",
        thing: ticket("honey", at(0, 0, beanMark(glow, 0.9))),
        guests: [10, 4],
      }),
      banner_vip: banner({ color: "grape", thing: crown(), guests: [16] }),
      banner_cards: banner({
        color: "honey",
        thing: ticket("tomato", at(-25, -25, crown(), 0.5)),
        guests: [17, 3],
      }),
      banner_equip: banner({ color: "sky", thing: armour(), guests: [7] }),
    },
  },
] satisfies ArtFile;
