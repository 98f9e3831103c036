import { System } from "../../src/shared/systems";
import type { Rows, Tables } from "../../src/shared/tables";
import { ModePass, type TowerPassRow } from "../../src/shared/tables/towerPass";
import { type Good, goods, worth } from "./goods/worth";
import systems from "./systems";

/** Steps in a gear. */
const steps = 10;
/** Tries from one level to the next. */
const tries = 3;

interface Gear {
  chargeId: number;
  good: Good;
}

/** The system with which each opens, and its gears, each with its product and what it brings. */
const passes: Record<number, { system: System; gears: Gear[] }> = {
  [ModePass.Temple]: {
    system: System.Challenge,
    gears: [
      { chargeId: 701, good: goods.potion },
      { chargeId: 711, good: goods.notes },
    ],
  },
  [ModePass.Tower]: {
    system: System.SuspensionTower,
    gears: [
      { chargeId: 702, good: goods.toyBag },
      { chargeId: 712, good: goods.fineOre },
    ],
  },
  [ModePass.Relic]: {
    system: System.FallenRelic,
    gears: [
      { chargeId: 704, good: goods.silverKey },
      { chargeId: 714, good: goods.seedBook },
    ],
  },
};

/** The gears follow each other: awards and tries are counted on. */
const ladder = (type1: number, gears: readonly Gear[]): Rows<TowerPassRow> =>
  Object.fromEntries(
    gears.flatMap(({ good }, index) =>
      Array.from({ length: steps }, (_, step) => {
        const id1 = index * steps + step + 1;
        const place = { type1, id1, gear: index + 1, level: step + 1, exp: tries * id1 };
        return [id1, { ...place, freeAwards: worth(20, good), awards: worth(120, good) }];
      }),
    ),
  );

/** A list with each pass at its place. Nothing stands at the place of the number that is free. */
const byPlace = <T>(none: T, value: (type: number) => T): T[] =>
  [1, 2, 3, 4].map((type) => (passes[type] ? value(type) : none));

export default {
  skyTowerActConfig: Object.fromEntries(
    Object.entries(passes).map(([type, { gears }]) => [type, ladder(Number(type), gears)]),
  ),
  skyTowerActGlobalConfig: {
    type: byPlace(0, () => 1),
    unlockCond: byPlace([], (type) => systems.sysUnlockConfig[passes[type].system].unlockCond),
    chargeId: byPlace([], (type) => passes[type].gears.map(({ chargeId }) => chargeId)),
    banner: byPlace("", (type) => `pass_banner_${type}`),
    expIcon: byPlace("", (type) => `pass_expIcon_${type}`),
    levelDesc: byPlace("", () => "等级{0}"),
    adDesc: byPlace("", () => "每闯一次，前进一步"),
  },
} satisfies Partial<Tables>;
