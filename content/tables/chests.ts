import { effectNumbers } from "../../src/shared/effectNumbers";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord, Tables } from "../../src/shared/tables";
import type { ChestRow } from "../../src/shared/tables/shop";
import { effect } from "./effects";
import { type Good, goods, some } from "./goods/worth";

const levels = Array.from({ length: 10 }, (_, index) => index + 1);

/** A chest holds fragments of one hero; each level of the chests puts a little more beside them. */
const chest = (number: number, extra: Good, perLevel: number): ChestRow => {
  const fragments: AwardRecord = { type: MoneyType.AWARD_GIFT, id: number, count: 5 };
  return {
    chestAward: levels.map(() => [fragments]),
    chestExtAward: levels.map((level) => (level > 1 ? [some(extra, perLevel * (level - 1))] : null)),
    effectId: effectNumbers.heroChestOpens + number - 1,
    standEffectId: effectNumbers.heroChest + number - 1,
  };
};

export default {
  chestConfig: {
    1: chest(1, goods.potion, 2),
    2: chest(2, goods.potion, 6),
    3: chest(3, goods.seedBook, 1),
  },
  chestGlobalConfig: { chestLevelUpExp: levels.map((level) => 10 * level) },
  effectConfig: Object.fromEntries(
    [1, 2, 3].flatMap((number) => [
      [effectNumbers.heroChest + number - 1, effect(`chest/wait${number}`)],
      [effectNumbers.heroChestOpens + number - 1, effect(`chest/open${number}`)],
      [effectNumbers.heroChestDrops + number - 1, effect(`chest/drop${number}`)],
    ]),
  ),
} satisfies Partial<Tables>;
