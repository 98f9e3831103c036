import { CondType } from "../../src/shared/conditions";
import type { Rows, Tables } from "../../src/shared/tables";
import type { TowerPassRow } from "../../src/shared/tables/towerPass";
import { type Good, goods, worth } from "./goods/worth";

const steps = Array.from({ length: 10 }, (_, index) => index + 1);
/** Tries from one level to the next. */
const tries = 3;

/** By number, which is that of the mode: where it opens, its product, and what it brings. */
const passes: Record<number, { chapter: number; chargeId: number; good: Good }> = {
  1: { chapter: 6, chargeId: 701, good: goods.potion },
  2: { chapter: 13, chargeId: 702, good: goods.toyBag },
  4: { chapter: 15, chargeId: 704, good: goods.silverKey },
};

const ladder = (type1: number, good: Good): Rows<TowerPassRow> =>
  Object.fromEntries(
    steps.map((step) => [
      step,
      {
        ...{ type1, id1: step, gear: 1, level: step, exp: tries * step },
        freeAwards: worth(20, good),
        awards: worth(120, good),
      },
    ]),
  );

/** A list with each pass at its place. Nothing stands at the place of the number that is free. */
const byPlace = <T>(none: T, value: (type: number) => T): T[] =>
  [1, 2, 3, 4].map((type) => (passes[type] ? value(type) : none));

export default {
  skyTowerActConfig: Object.fromEntries(
    Object.entries(passes).map(([type, { good }]) => [type, ladder(Number(type), good)]),
  ),
  skyTowerActGlobalConfig: {
    type: byPlace(0, () => 1),
    unlockCond: byPlace([], (type) => [[CondType.Chapter, passes[type].chapter, 0]]),
    chargeId: byPlace([], (type) => [passes[type].chargeId]),
    banner: byPlace("", (type) => `pass_banner_${type}`),
    expIcon: byPlace("", (type) => `pass_expIcon_${type}`),
    levelDesc: byPlace("", () => "等级{0}"),
    adDesc: byPlace("", () => "每闯一次，前进一步"),
  },
} satisfies Partial<Tables>;
