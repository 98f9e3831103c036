import { effectNumbers } from "../../src/shared/effectNumbers";
import type { AwardRecord, TablePart } from "../../src/shared/tables";
import type { TopupGears, TopupRow } from "../../src/shared/tables/topup";
import { Day } from "../../src/shared/time";
import { effect } from "./effects";
import { type Good, goods, pack, some, worth } from "./goods/worth";
import heroes from "./heroes";

interface Gear {
  chargeId: number;
  /** What each day brings. */
  days: AwardRecord[][];
}

/** `first` stands on the first day of the first gear. */
const gears = (first: Partial<TopupRow>, ...list: Gear[]): TopupGears =>
  Object.fromEntries(
    list.map(({ chargeId, days }, gear) => [
      gear + 1,
      Object.fromEntries(
        days.map((awards, day) => [
          day + 1,
          { id: gear + 1, day: day + 1, awards, chargeId, ...(gear + day === 0 && first) },
        ]),
      ),
    ]),
  );

/** A hero at once, and half the price in goods on each of the days that follow. */
const welcome = (chargeId: number, yuan: number, hero: number): Gear => ({
  chargeId,
  days: [
    [heroes.heroConfig[hero].actConsume!, some(goods.diamond, 10 * yuan)],
    worth(5 * yuan, goods.potion, goods.notes),
    worth(5 * yuan, goods.woodenKey),
  ],
});

/** The diamonds of a pack at once; its goods come in two parts, an odd one with the second. */
function parted(chargeId: number, yuan: number, good: Good): Gear {
  const [diamonds, { count }] = pack(yuan, good);
  const half = Math.floor(count / 2);
  return { chargeId, days: [[diamonds], [some(good, half)], [some(good, count - half)]] };
}

const week = 7 * Day;

export default {
  effectConfig: {
    [effectNumbers.firstRecharge]: effect("topup/award"),
    [effectNumbers.topupGear]: { ...effect("topup/gear"), skinIndex: "row" },
    // In the event the first one wears "B".
    [effectNumbers.topupShow]: { ...effect("topup/shows"), skinIndex: "A" },
    [effectNumbers.topupShow + 1]: { ...effect("topup/shows"), skinIndex: "C" },
    [effectNumbers.topupShow + 2]: { ...effect("topup/shows"), skinIndex: "D" },
  },
  firstChargeConfig: gears(
    { allInID: 404, jump: 23 },
    welcome(401, 6, 16),
    welcome(402, 30, 11),
    welcome(403, 68, 18),
  ),
  firstChargeActConfig: {
    7001: gears(
      { allInID: 414, limitTime: week },
      parted(411, 30, goods.invitation),
      parted(412, 68, goods.goldKey),
      parted(413, 128, goods.legendGift),
    ),
  },
} satisfies TablePart;
