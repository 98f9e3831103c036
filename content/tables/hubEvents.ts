import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord, Rows, Tables } from "../../src/shared/tables";
import type {
  DailyDealRow,
  DiscountRow,
  GoalGiftRow,
  LoginGiftRow,
  PeriodicPackRow,
  RechargeDayRow,
  StarGoalRow,
} from "../../src/shared/tables/hubEvents";
import { fragment, type Good, goods, oldPrice, pack, some, worth } from "./goods/worth";

const names = ["小篮", "中篮", "大篮", "满篮", "推车", "马车"];
const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
const byId = <Row extends { id: number }>(rows: Row[]): Rows<Row> =>
  Object.fromEntries(rows.map((row) => [row.id, row]));
/** The same rows for several events. */
const forAll = <Row extends { id: number }>(events: number[], rows: Row[]): Rows<Rows<Row>> =>
  Object.fromEntries(events.map((id) => [id, byId(rows)]));

const ad = (id: number): AwardRecord => ({ type: MoneyType.AWARD_AD, id, count: 1 });
const stamps = (count: number) => some(goods.stamp, count);
const garden = 1;
const summons = 6;
const shop = 23;

// Whoever comes

const loginGifts = numbers(7).map(
  (day): LoginGiftRow => ({
    id: day,
    count: day,
    desc: "登录{0}天可领",
    freeAwards: [some(goods.diamond, 20), stamps(10)],
    exAwards: some(day % 2 === 0 ? goods.silverKey : goods.invitation, 1),
    ...(day === 1 && { chargeId: 500 }),
  }),
);

// Whoever raises the guests of the week: an epic hero, whose goals are easier, and a legend

/** Stars, fragments for them, price of the pack and its recharge id. */
type StarGoal = [star: number, fragments: number, yuan: number, chargeId: number];
const epicGoals: StarGoal[] = [
  [2, 5, 6, 501],
  [3, 5, 12, 502],
  [4, 5, 30, 503],
];
const legendGoals: StarGoal[] = [
  [1, 2, 12, 504],
  [2, 2, 30, 505],
  [3, 2, 68, 506],
];

const starGoals = (epic: number, legend: number): Rows<StarGoalRow> => {
  const goals = [
    ...epicGoals.map((goal) => [epic, goal] as const),
    ...legendGoals.map((goal) => [legend, goal] as const),
  ];
  return byId(
    goals.map(([hero, [star, count, yuan, chargeId]], index) => ({
      id: index + 1,
      condition: hero,
      count: star,
      chargeId,
      oldPrice: oldPrice(yuan),
      freeAwards: some(fragment(hero), count),
      exAwards: pack(yuan, fragment(hero), goods.potion),
    })),
  );
};

// Whoever treats himself

/** Yuan that count as a day. */
const little = 6;

const rechargeDays = (days: number): RechargeDayRow[] =>
  numbers(days).map((day) => ({
    id: day,
    condition: day,
    count: little,
    desc: "第{1}天，充值满{0}元",
    jump: shop,
    Awards: day === days ? [some(goods.legendGift, 1)] : worth(60, goods.potion, goods.notes),
  }));

const paid = (yuan: number, chargeId: number, ...parts: Good[]) => ({
  chargeId,
  oldPrice: oldPrice(yuan),
  freeAwards: pack(yuan, ...parts),
});

/** All markets have the same deals. */
const deals: DailyDealRow[] = [
  {
    id: 1,
    name: names[0],
    adConsume: ad(50),
    freeAwards: [some(goods.diamond, 20)],
    BuyCount: 1,
    allInID: 514,
  },
  ...[
    { chargeId: 511, freeAwards: pack(6, goods.potion) },
    { chargeId: 512, freeAwards: pack(12, goods.seedBook) },
    { chargeId: 513, freeAwards: pack(30, goods.invitation) },
  ].map((deal, index) => ({ id: index + 2, name: names[index + 1], BuyCount: 1, ...deal })),
];

type Shelf = Omit<DiscountRow, "id" | "name" | "order">[];
const onShelf = (shelf: Shelf) =>
  shelf.map((row, index): DiscountRow => ({ id: index + 1, order: index + 1, name: names[index], ...row }));

const discounts = (legend: number): Rows<DiscountRow> =>
  byId(
    onShelf([
      { adConsume: ad(51), freeAwards: [some(goods.potion, 40)], BuyCount: 7 },
      { Comsume: some(goods.diamond, 70), freeAwards: [some(goods.invitation, 1)], BuyCount: 3 },
      { Comsume: some(goods.diamond, 30), freeAwards: [some(goods.silverKey, 1)], BuyCount: 3 },
      { ...paid(30, 507, fragment(legend), goods.potion), BuyCount: 2 },
      { ...paid(68, 508, fragment(legend), goods.invitation), BuyCount: 2 },
      { ...paid(128, 509, fragment(legend), goods.legendGift), BuyCount: 1 },
    ]),
  );

const periodic = (
  openId: number,
  cyclic: number,
  shelf: Omit<Shelf[number], "BuyCount">[],
): Rows<PeriodicPackRow> =>
  byId(onShelf(shelf.map((row) => ({ ...row, BuyCount: 1 }))).map((row) => ({ ...row, openId, cyclic })));

const freeKey = (adId: number) => ({ adConsume: ad(adId), freeAwards: [some(goods.silverKey, 1)] });

// Whoever reaches something

/** Diamonds for the last step, which takes the whole week, or all of some days. */
const lastGoal = { week: 300, days: 100 };

const goals = (
  kind: Deed,
  desc: string,
  jump: number,
  counts: number[],
  last = lastGoal.week,
): GoalGiftRow[] =>
  counts.map((count, index) => ({
    id: index + 1,
    kind,
    count,
    desc,
    jump,
    button: "前往",
    Awards: [
      some(goods.diamond, index === counts.length - 1 ? last : 5 * (index + 1)),
      stamps(2 * (index + 1)),
    ],
  }));

const chapters = numbers(10).map(
  (step): GoalGiftRow => ({
    id: step,
    kind: Deed.Chapter,
    count: 3 * step,
    desc: "通关{0}章",
    jump: garden,
    button: "前往",
    Awards: [some(goods.diamond, 30)],
  }),
);

const exchanges: [cost: number, good: Good, times: number][] = [
  [130, goods.legendGift, 6],
  [40, goods.epicGift, 10],
  [65, goods.goldKey, 5],
  [33, goods.invitation, 15],
  [8, goods.toyBag, 40],
];

export default {
  logActConfig: forAll([4001, 4006, 6001, 14001, 14006, 16001], loginGifts),
  starActConfig: {
    4002: starGoals(7, 3),
    4007: starGoals(12, 9),
    14002: starGoals(16, 14),
    14007: starGoals(5, 11),
  },
  rechargeActConfig: {
    ...forAll([4003, 4008, 14003, 14008], rechargeDays(5)),
    ...forAll([5002, 5010], rechargeDays(7)),
    ...forAll([15002, 15010], rechargeDays(6)),
  },
  goodsActConfig: {
    4004: discounts(3),
    4009: discounts(9),
    14004: discounts(14),
    14009: discounts(11),
    6004: discounts(6),
    16004: discounts(18),
  },
  daydiscountActConfig: forAll([5001, 5009, 15001, 15009], deals),
  cyclicgoodsActConfig: {
    5003: periodic(5003, 1, [paid(6, 521, goods.potion, goods.notes), paid(12, 522, goods.seedBook)]),
    5004: periodic(5004, 2, [freeKey(52), paid(30, 523, goods.invitation), paid(68, 524, goods.goldKey)]),
    5005: periodic(5005, 3, [
      freeKey(53),
      paid(128, 525, goods.legendGift, goods.invitation),
      paid(198, 526, goods.goldKey, goods.invitation),
      paid(328, 527, goods.legendGift, goods.goldKey, goods.invitation),
    ]),
  },
  contentActConfig: {
    ...forAll([5006, 15006, 6003, 16003], goals(Deed.Summon, "召唤{0}次", summons, [5, 10, 15, 25, 35, 60])),
    5007: byId(goals(Deed.DiamondsSpent, "花掉{0}钻石", shop, [300, 600, 1000, 1500, 2000, 5000])),
    15007: byId(goals(Deed.DiamondsSpent, "花掉{0}钻石", shop, [200, 400, 700, 1000], lastGoal.days)),
    ...forAll([5008, 15008], goals(Deed.DayWon, "守住{0}天", garden, [10, 20, 30, 40, 50, 60])),
    5011: byId(goals(Deed.Chest, "打开{0}个宝箱", shop, [3, 6, 10, 15], lastGoal.days)),
    15011: byId(goals(Deed.Merge, "三豆成兵{0}次", garden, [200, 500, 800, 1200], lastGoal.days)),
    ...forAll([6002, 16002], goals(Deed.DayWon, "守住{0}天", garden, [20, 40, 60, 80, 100, 150])),
    5013: byId(chapters),
  },
  redeemActConfig: forAll(
    [5012],
    exchanges.map(([cost, good, BuyCount], index) => ({
      id: index + 1,
      BuyCount,
      Awards: some(good, 1),
      compose: [stamps(cost)],
    })),
  ),
} satisfies Partial<Tables>;
