import type { ArtFile } from "#layout";
import { subjects } from "./activities";
import { banner, poster } from "./draw/banner";
import { cake, glowJar, honeyJar, horn, moonStall, pinwheel, umbrella } from "./draw/festivals";
import { at } from "./draw/pen";
import { pumpkin } from "./draw/scenery";
import { armour, beanMark, crown, flag, stall, ticket, trophy } from "./draw/things";
import { type Color, glow } from "./palette";

interface Week {
  color: Color;
  /** What the week is named after. */
  sign: string;
  /** The heroes whose stars it rewards. */
  guests: readonly number[];
  events: readonly (keyof typeof subjects)[];
}

const festival = [4, 5, 6, 7] as const;
const market = [9, 6, "11_draws", "11_diamonds", "11_days"] as const;
const harvest = [4, "11_days", "11_draws", 7] as const;

const weeks: readonly Week[] = [
  { color: "honey", sign: honeyJar, guests: [3, 7], events: festival },
  { color: "berry", sign: stall, guests: [1, 5], events: [...market, "11_chests"] },
  { color: "dusk", sign: glowJar, guests: [9, 12], events: festival },
  { color: "sky", sign: pinwheel, guests: [14, 16], events: festival },
  { color: "grape", sign: moonStall(stall), guests: [18, 6], events: [...market, "11_merges"] },
  { color: "tomato", sign: pumpkin(50, 94, 0.6), guests: [6], events: harvest },
  { color: "teal", sign: umbrella, guests: [11, 5], events: festival },
  { color: "berry", sign: cake, guests: [18], events: harvest },
];

/** Each event of a week shows what it is about, and the week beside it. */
const headsOf = ({ events, ...week }: Week, index: number) =>
  events.map((event) => [`act_back_${index + 1}_${event}`, banner({ ...week, thing: subjects[event] })]);

/** The heads of pages, by the name under which windows and tables call them. */
export default [
  {
    package: "resources/UI/Image/BigTexture",
    images: {
      ...Object.fromEntries(weeks.flatMap(headsOf)),
      // What stays in the market.
      act_back_10: banner({ color: "leaf", thing: subjects[10], guests: [13] }),
      act_back_10_week: banner({ color: "sky", thing: subjects["10_week"], guests: [13] }),
      act_back_10_month: banner({ color: "grape", thing: subjects["10_month"], guests: [13] }),
      act_back_11: banner({ color: "sky", thing: flag("tomato"), guests: [1, 8] }),
      act_back_12: banner({ color: "teal", thing: subjects[12], guests: [4] }),
      act_ad_horn: poster({ color: "sky", thing: horn, guests: [14] }),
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
