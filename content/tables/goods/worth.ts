import { SeedBook } from "../../../src/shared/items";
import { MoneyType } from "../../../src/shared/money";
import type { AwardRecord } from "../../../src/shared/tables";
import heroes from "../heroes";

/** What offers are made of, and what one of it is worth in diamonds. */
export interface Good {
  type: MoneyType;
  id: number;
  worth: number;
}

const good = (type: MoneyType, worth: number, id = 0): Good => ({ type, id, worth });
const item = (id: number, worth: number) => good(MoneyType.AWARD_ITEM, worth, id);
const key = (id: number, worth: number) => good(MoneyType.AWARD_BOXKEY, worth, id);

export const goods = {
  diamond: good(MoneyType.AWARD_DIAMOND, 1),
  gold: good(MoneyType.AWARD_GOLD, 1 / 60),
  stamina: good(MoneyType.AWARD_ENERGY, 50 / 60),
  potion: good(MoneyType.AWARD_HeroExp, 1 / 2),
  woodenKey: key(1, 20),
  silverKey: key(2, 60),
  goldKey: key(3, 200),
  woodenChest: good(MoneyType.AWARD_HERO_BOX, 20, 1),
  towerTicket: item(10001, 30),
  invitation: item(10002, 100),
  toyBag: item(10003, 25),
  stamp: item(10004, 3),
  notes: item(40101, 2),
  seedBook: item(SeedBook, 10),
  fineGift: item(50001, 40),
  epicGift: item(50002, 120),
  legendGift: item(50003, 400),
  fineOre: item(60001, 4),
  epicOre: item(60002, 8),
};

const fragmentWorth: Readonly<Record<number, number>> = { 2: 4, 3: 12, 6: 40 };

export const fragment = (hero: number): Good =>
  good(MoneyType.AWARD_HERO, fragmentWorth[heroes.heroConfig[hero].quality], hero);

export const some = ({ type, id }: Good, count: number): AwardRecord => ({ type, id, count });

type Round = (count: number) => number;

const share = (diamonds: number, parts: readonly Good[], round: Round): AwardRecord[] =>
  parts.map((part) => some(part, Math.max(1, round(diamonds / parts.length / part.worth))));

/** So many diamonds' worth of goods, in equal shares. */
export const worth = (diamonds: number, ...parts: Good[]): AwardRecord[] =>
  share(diamonds, parts, Math.round);

/** What a pack is worth in diamonds, by its price in yuan. */
const packWorth: Readonly<Record<number, number>> = {
  1: 80,
  6: 360,
  12: 600,
  30: 1200,
  68: 2380,
  128: 3840,
  198: 5940,
  328: 8200,
  648: 16200,
};

/** Diamonds of a yuan. */
const Rate = 10;

/** A pack for real money: its price in diamonds, and goods on top. */
export const pack = (yuan: number, ...parts: Good[]): AwardRecord[] => [
  some(goods.diamond, Rate * yuan),
  ...share(packWorth[yuan] - Rate * yuan, parts, Math.ceil),
];

/** What the goods of a pack would cost one by one, in yuan. */
export const oldPrice = (yuan: number): number => packWorth[yuan] / Rate;
