import type { Tables } from "../../src/shared/tables";
import type { PassRow } from "../../src/shared/tables/gatePass";
import { fragment, goods, some, worth } from "./goods/worth";

/** Levels from 0 on. */
const levels = Array.from({ length: 31 }, (_, level) => level);
const last = levels.length - 1;

const usual = [goods.potion, goods.notes, goods.woodenChest, goods.seedBook, goods.fineOre];
const usualOf = (level: number, value: number) => worth(value, usual[level % usual.length]);

/** Every tenth level: diamonds for all, and the guest's fragments with the pass. */
const great = [10, 20, last];

/** Each pass has a guest, of whom it brings fragments. */
const pass = (hero: number): PassRow => ({
  levelUpExp: levels.map(() => 100),
  awards: levels.map((level) => {
    if (level === last) return [some(fragment(hero), 5)];
    return level % 10 === 0 ? [some(goods.diamond, 50)] : usualOf(level, 20);
  }),
  exAwards: levels.map((level) => (great.includes(level) ? [some(fragment(hero), 10)] : usualOf(level, 40))),
  unlockConsume: levels.map(() => some(goods.diamond, 30)),
  jumpLevel: great,
  cycleAward: [some(goods.woodenKey, 1), some(goods.potion, 40)],
  cycleAwardCode: 200,
  chargeId: 200,
  goldChargeId: 201,
  priceGap: 202,
  goldGotoLevel: 10,
  passDetailIcon: [1, 2, 3],
  passDetailLanguageid: [301, 302, 303],
});

export default {
  passCheckConfig: { 1001: pass(3), 1002: pass(9), 11001: pass(14), 11002: pass(6) },
} satisfies Partial<Tables>;
