import type { ArtFile } from "#layout";
import { basket, priceTag } from "./draw/festivals";
import { all, at, fill, oval, picture, thing } from "./draw/pen";
import { hero } from "./draw/roster";
import { flower, tuft } from "./draw/scenery";
import {
  calendar,
  chest,
  coins,
  flag,
  gem,
  gift,
  helmet,
  invitation,
  key,
  scarecrow,
  star,
} from "./draw/things";
import { stamp } from "./items";
import { tones } from "./palette";

const daily = at(33, 14, gem("sky"), 0.42);
const weekly = at(18, 14, gem("sky"), 0.4) + at(50, 10, key("gold"), 0.42);
const monthly =
  at(12, 18, gem("sky"), 0.4) + at(58, 16, key("gold"), 0.4) + at(28, 2, gift("tomato", "honey"), 0.48);

/** What events are about, by their type, and by a word more where types come in twos. */
export const subjects = {
  4: calendar,
  5: star(100, "gold", 7),
  6: coins,
  7: priceTag("berry"),
  9: priceTag("tomato"),
  10: basket("leaf", daily),
  "10_week": basket("sky", weekly),
  "10_month": basket("grape", monthly),
  11: flag("leaf"),
  "11_draws": invitation,
  "11_diamonds": gem("sky"),
  "11_days": scarecrow,
  "11_chests": chest({ color: "wood" }),
  "11_merges": helmet(),
  12: stamp,
};

/** What a shelf with few packs leaves free: the next ones are on their way. */
const newBaskets = all(
  fill(oval(280, 222, 274, 32), tones("leaf").base, 0.35),
  ...[40, 268, 470].map((x, index) => tuft(x, 222 + (index % 2) * 12, 0.9, tones("leaf").dark)),
  at(70, 40, hero(13), 1),
  at(192, 92, subjects[10], 1.34),
  at(316, 62, hero(4), 0.88),
  at(420, 106, subjects["10_week"], 1.2),
  flower(548, 240, "berry", 0.9) + flower(20, 238, "honey", 0.8),
);

export default [
  {
    package: "OperationalAct",
    images: Object.fromEntries(
      Object.entries(subjects).map(([name, subject]) => [`act_tab_${name}`, thing(subject, 58)]),
    ),
  },
  {
    package: "PeriodicGift",
    images: { shelf_way: picture(560, 260, newBaskets) },
  },
] satisfies ArtFile;
