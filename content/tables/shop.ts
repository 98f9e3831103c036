import { award, awardKey } from "../../src/shared/award";
import { MoneyType } from "../../src/shared/money";
import { ShopType } from "../../src/shared/shop";
import type { AwardRecord, Condition, Tables } from "../../src/shared/tables";
import type { GoodsRow } from "../../src/shared/tables/shop";
import currencies from "./currencies";
import { fragment, type Good, goods, some, worth } from "./goods/worth";
import heroes from "./heroes";
import items from "./items";
import { chapter, level } from "./rows/doors";

type Sold = Pick<GoodsRow, "goods" | "price"> & Partial<GoodsRow>;

const diamonds = (count: number) => award(MoneyType.AWARD_DIAMOND, count);
const gift = (id: number, count = 1) => award(MoneyType.AWARD_GIFT, count, id);

const nameOf = ({ type, id }: AwardRecord): string =>
  type === MoneyType.AWARD_ITEM ? items.itemConfig[id].name : currencies.hbconfig[awardKey(type, id)].name;

const sell = (what: AwardRecord, price: AwardRecord, rest: Partial<GoodsRow> = {}): Sold => ({
  goods: [what],
  price: [price],
  ...rest,
});

/** The first goods of a shop costs an ad a day. */
const forAd = (ad: number, what: AwardRecord): Sold =>
  sell(what, award(MoneyType.AWARD_AD, 1, ad), { dailyQuota: 1 });

// Chests

const chestPrices = [20, 60, 200];

const chests = chestPrices.map((price, index) => {
  const id = index + 1;
  return sell(award(MoneyType.AWARD_HERO_BOX, 1, id), diamonds(price), {
    id,
    keyConsume: award(MoneyType.AWARD_BOXKEY, 1, id),
    unlockCond: id === 3 ? [chapter(8)] : [],
  });
});

// Deals of the day

/** What they are worth in diamonds, or a little more where one piece is. */
const dealWorth = 60;
const discounts = [9, 8, 7, 6, 5];

const dealGoods: [Good, Condition?][] = [
  [goods.potion],
  [goods.notes],
  [goods.woodenKey],
  [goods.silverKey],
  [goods.stamina],
  [goods.fineGift],
  [goods.invitation],
  [goods.epicGift],
  [goods.fineOre, level(5)],
  [goods.epicOre, level(9)],
  [goods.seedBook, level(12)],
  [goods.toyBag, chapter(10)],
  [goods.towerTicket, chapter(13)],
  [goods.goldKey, chapter(8)],
];

const deals = dealGoods.map(([good, door], index) => {
  const [what] = worth(dealWorth, good);
  const discount = discounts[index % discounts.length];
  const price = diamonds(Math.round((what.count * good.worth * discount) / 10));
  return sell(what, price, { discount, dailyQuota: 1, unlockCond: door ? [door] : [] });
});

// Diamonds

/** Recharge ids by their yuan. */
const ladder = { 2: 6, 4: 30, 5: 68, 6: 128, 7: 198, 8: 328, 9: 648 };

const paidDiamonds = Object.entries(ladder).map(([recharge, yuan]): Sold => {
  const what = diamonds(10 * yuan);
  return {
    goods: [what],
    price: [],
    extAward: what,
    extAwardCount: 1,
    rechargeId: Number(recharge),
    shieldAdAndRecharge: 1,
  };
});

const withPictures = (first: number, rows: Sold[]): Sold[] =>
  rows.map((row, index) => ({ ...row, goodsIcon: first + index }));

/** Under a picture without a number the name tells how many there are. */
const counted = (row: Sold): Sold => ({ ...row, goodsName: `${row.goods[0].count}${nameOf(row.goods[0])}` });

// Shops that take a coin of their own; most goods have a limit a week.

type Offer = [what: AwardRecord, price: number, perWeek: number];

const coinShop = (coin: MoneyType, offers: Offer[], unlockCond: Condition[] = []): Sold[] =>
  offers.map(([what, price, quota]) => sell(what, award(coin, price), { quota, unlockCond }));

const modeShop = (ad: number, coin: MoneyType, door: Condition, offers: Offer[]): Sold[] => [
  { ...forAd(ad, award(coin, 20)), unlockCond: [door] },
  ...coinShop(coin, offers, [door]),
];

const heroesOf = (quality: number) =>
  Object.values(heroes.heroConfig).filter((hero) => hero.quality === quality);

const heroOffers = (quality: number, price: number, perWeek: number) =>
  heroesOf(quality).map(({ id }): Offer => [some(fragment(id), 5), price, perWeek]);

const shops: Record<number, Sold[]> = {
  [ShopType.BoxShop]: chests,
  [ShopType.DiscountsShop]: [forAd(11, some(goods.potion, 40)), ...deals],
  [ShopType.DiamondShop]: withPictures(1, [forAd(10, diamonds(20)), ...paidDiamonds].map(counted)),
  [ShopType.GoldShop]: withPictures(11, [
    sell(gift(6), diamonds(50)),
    sell(gift(7), diamonds(190)),
    sell(gift(8), diamonds(600)),
  ]),
  [ShopType.BossFightShop]: modeShop(16, MoneyType.AWARD_TimeTower, chapter(6), [
    [some(goods.potion, 80), 40, 5],
    [some(goods.fineOre, 10), 40, 3],
    [some(goods.epicOre, 10), 80, 2],
    [award(MoneyType.AWARD_ITEM, 1, 50004), 40, 2],
  ]),
  [ShopType.ExchangeShop]: coinShop(MoneyType.AWARD_HeroExChange, [
    ...heroOffers(3, 15, 2),
    ...heroOffers(6, 50, 1),
  ]),
  [ShopType.ImpendingTowerShop]: modeShop(18, MoneyType.AWARD_Syk, chapter(13), [
    [some(goods.toyBag, 1), 25, 8],
    [some(goods.seedBook, 5), 50, 4],
    [some(goods.towerTicket, 1), 30, 3],
    [some(goods.notes, 25), 50, 2],
  ]),
  [ShopType.FallenRelicShop]: modeShop(19, MoneyType.AWARD_RelicCoin, chapter(15), [
    [gift(3, 2), 80, 3],
    [some(goods.silverKey, 1), 60, 2],
    [some(goods.goldKey, 1), 200, 2],
  ]),
};

const rows = Object.entries(shops).flatMap(([type, sold]) =>
  sold.map(
    (row, index): GoodsRow => ({
      id: 100 * Number(type) + index + 1,
      type: Number(type),
      goodsName: nameOf(row.goods[0]),
      shield: 0,
      shieldAdAndRecharge: 0,
      unlockCond: [],
      ...row,
    }),
  ),
);

const monday = 1;

export default {
  shopGoodsConfig: Object.fromEntries(rows.map((row) => [row.id, row])),
  shopGoodsGlobalConfig: {
    dailyDealADRefresh: [1],
    dailyDealRefreshConsume: [20, 40, 60].map(diamonds),
    needRefreshShopClass: ShopType.DiscountsShop,
    refresh: [
      ShopType.BossFightShop,
      ShopType.ExchangeShop,
      ShopType.ImpendingTowerShop,
      ShopType.FallenRelicShop,
    ].map((shop) => [shop, monday]),
    title: ["战令", "宝箱", "每日特惠", "钻石", "金币", "黄金殿商店", "英雄兑换", "天空塔商店", "遗迹商店"],
  },
} satisfies Partial<Tables>;
