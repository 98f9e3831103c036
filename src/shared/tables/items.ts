import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Currencies and every award but bag items; id = type x 1000 + child id. */
    hbconfig: Rows<CurrencyRow>;
    /** Bag items. */
    itemConfig: Rows<ItemRow>;
    /** What gifts of type 24 let the player choose from, by item. */
    pickawardsConfig: Rows<PickRow>;
    /** Packages of type 25, by item. */
    craftItemConfig: Rows<CraftRow>;
  }
}

export interface PickRow {
  list: AwardRecord[];
}

export interface CraftRow {
  /** So many packages make one use. */
  count: number;
}

export interface CurrencyRow {
  name: string;
  desc: string;
  /** Empty: a hero, whose portrait is shown. */
  icon: string;
  /** Smaller picture for buttons, prices and chest titles. */
  boundaryIcon?: string;
  /** Frame colour; without one a hero's own quality, no frame for other awards. */
  quality?: number;
  /** Award type, 1 to 24. */
  type: number;
  /** A gift pack shows its corner tag. */
  isHaveTag: 0 | 1;
}

export interface ItemRow {
  id: number;
  name: string;
  desc: string;
  /** Image "item_icon_{0}". */
  icon: string | number;
  quality: number;
  /** 1-6 equipment material, 7-12 equipment piece, 24 gift to choose from, 25 package of materials. */
  type: number;
  /** Tab group of the bag window; without one never listed there. */
  bagGroup?: number;
  /** S-level grade, higher is better. */
  sLevel?: number;
  /** Buttons of the item's tip; 1 = use. */
  use: number[];
}

export const references: References = {
  hbconfig: { icon: "image {0}", boundaryIcon: "image {0}" },
  itemConfig: { icon: "image item_icon_{0}" },
};
