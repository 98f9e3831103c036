import type { Tables } from "../../src/shared/tables";
import { PrivilegeType } from "../../src/shared/tables/privileges";
import type { CardRow, VipRow } from "../../src/shared/tables/vip";
import { type Good, goods, some, worth } from "./goods/worth";

/** By level, from 0: all experience that leads to the next one, and what its gift holds besides potions. */
const levels: [exp: number, gift: Good][] = [
  [60, goods.woodenKey],
  [300, goods.fineOre],
  [700, goods.silverKey],
  [1500, goods.seedBook],
  [3000, goods.invitation],
  [6000, goods.toyBag],
  [12000, goods.epicGift],
  [25000, goods.goldKey],
  [50000, goods.epicOre],
  [50000, goods.legendGift],
];

/** The levels at which each step of a privilege begins. All of it is comfort, nothing fights. */
const begins: Partial<Record<PrivilegeType, number[]>> = {
  [PrivilegeType.GameSpeed]: [4],
  [PrivilegeType.NoAd]: [6],
  [PrivilegeType.Hang]: [2, 4, 6, 8, 9],
  [PrivilegeType.EnergyBuyTimes]: [1, 3, 5, 7],
  [PrivilegeType.EnergyMax]: [1, 4, 6, 8],
  [PrivilegeType.HangGold]: [3, 5, 7, 9],
  [PrivilegeType.HangMaxTime]: [2, 5, 8],
  [PrivilegeType.BlackShopRefTimes]: [1, 4, 7],
  [PrivilegeType.FortuneDraws]: [3, 6, 9],
  [PrivilegeType.AlchemyDraws]: [3, 6, 9],
  [PrivilegeType.UnlimitedHangBuyTimes]: [7],
  [PrivilegeType.BlackMarketDiscount]: [2, 5, 8],
};

/** Of each privilege the highest step that the level has reached. */
const privileges = (level: number): number[] =>
  Object.entries(begins).flatMap(([type, steps]) => {
    const step = steps.filter((begin) => begin <= level).length;
    return step > 0 ? [Number(type) * 100 + step] : [];
  });

/** A gift costs a quarter of what it is worth. */
const giftWorth = (level: number) => 100 * (level + 1) ** 2;

const vipConfig = levels.map(
  ([exp, gift], id): VipRow => ({
    id,
    exp,
    privilege: privileges(id),
    gift: worth(giftWorth(id), gift, goods.potion),
    consume: some(goods.diamond, giftWorth(id) / 4),
    oldPrice: giftWorth(id),
  }),
);

const cardConfig: Record<number, CardRow> = {
  1: {
    day: 7,
    chargeId: 600,
    privilege: [1, 2, 3],
    awards: [some(goods.diamond, 120), some(goods.woodenKey, 1)],
    dailyAwards: [some(goods.diamond, 60), some(goods.potion, 20)],
  },
  2: {
    day: 30,
    chargeId: 601,
    privilege: [5, 6, 7],
    awards: [some(goods.diamond, 300), some(goods.invitation, 1)],
    dailyAwards: [some(goods.diamond, 60), some(goods.notes, 5)],
  },
};

export default {
  vipConfig,
  vipGlobalConfig: { defaultList: 5, nextList: 5 },
  cardConfig,
} satisfies Partial<Tables>;
