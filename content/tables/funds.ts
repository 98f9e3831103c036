import type { Tables } from "../../src/shared/tables";
import type { GrowthFundRow, HeroFundRow } from "../../src/shared/tables/funds";
import { fragment, goods, some } from "./goods/worth";

const steps = Array.from({ length: 10 }, (_, index) => index + 1);

/** Products of each gear: its basic column, and the advanced one. */
const gears: [basic: number, advanced: number][] = [
  [301, 302],
  [303, 304],
  [305, 306],
];

const growth = gears.flatMap((_, index) =>
  steps.map(
    (step): GrowthFundRow => ({
      gear: index + 1,
      level: 20 * (index + 1) - 10 + 2 * step,
      freeAwards: [some(goods.diamond, 30)],
      awards: [some(goods.diamond, 340)],
      exAwards: [some(goods.diamond, 640)],
    }),
  ),
);

const guest = fragment(14);

const heroFund: HeroFundRow = {
  heroId: some(guest, 1),
  unlockValue: [20, 50, 100, 150, 200, 300, 400, 500, 600, 800],
  freeAwards: steps.map(() => some(guest, 6)),
  awards: steps.map(() => some(goods.diamond, 120)),
  exAwards: steps.map(() => some(guest, 6)),
  chargeId: 321,
  goldChargeId: 322,
  ValueType: 1,
  heroImg: 1,
  actIcon: 1,
  languageId: "l304",
};

export default {
  growthFundConfig: Object.fromEntries(growth.map((row, index) => [index + 1, row])),
  growthFundGlobalConfig: { chargeId: gears },
  heroActConfig: { 2001: heroFund },
} satisfies Partial<Tables>;
