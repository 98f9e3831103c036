import { Deed } from "../../src/shared/deeds";
import { effectNumbers } from "../../src/shared/effectNumbers";
import type { AwardRecord, Rows, Tables } from "../../src/shared/tables";
import type { CarnivalGoodsRow, CarnivalPointRow, CarnivalTaskRow } from "../../src/shared/tables/carnival";
import { fragment, type Good, goods, some, worth } from "./goods/worth";
import { kinds } from "./quests/kinds";

const k = 1000;
const lastDay = 7;
const byDay = <Row>(row: (day: number) => Row) =>
  Array.from({ length: lastDay }, (_, index) => row(index + 1));
/** Rows that are counted from 1. */
const numbered = <Row>(rows: readonly Row[], first = 1): Rows<Row> =>
  Object.fromEntries(rows.map((row, index) => [first + index, row]));

const task = (kind: Deed, count: number, award: AwardRecord, points = 1): CarnivalTaskRow => ({
  taskType: kind,
  taskTargetCount: count,
  taskContent: kinds[kind]!.text,
  taskAward: [award],
  taskCodeAward: points,
});

// The first carnival has four ladders a day. Each step of one brings as much more as its first.

type Ladder = [kind: Deed, ...steps: number[]];
interface Day {
  award: AwardRecord;
  ladders: Ladder[];
}

/** So many heroes reach the levels of this ladder. */
const team = 4;

const firstCarnival: Day[] = [
  {
    award: some(goods.gold, 500),
    ladders: [
      [Deed.Chapter, 5, 6, 8],
      [Deed.DayWon, 10, 25, 50, 80],
      [Deed.Merge, 100, 300, 600, k],
      [Deed.BattleBegun, 3, 8, 15],
    ],
  },
  {
    award: some(goods.potion, 10),
    ladders: [
      [Deed.HeroesOfLevel, 15, 20, 25],
      [Deed.HeroLevel, 10, 20, 40, 60],
      [Deed.EquipLevel, 5, 20, 40, 80],
      [Deed.IdleClaim, 2, 4, 8],
    ],
  },
  {
    award: some(goods.potion, 10),
    ladders: [
      [Deed.Summon, 5, 10, 15, 20],
      [Deed.Chest, 3, 6, 10, 14],
      [Deed.HeroStar, 1, 2, 4],
      [Deed.Purchase, 2, 4, 7],
    ],
  },
  {
    award: some(goods.notes, 4),
    ladders: [
      [Deed.Temple, 2, 5, 9],
      [Deed.TempleFloor, 2, 4, 7],
      [Deed.CommanderLevel, 2, 5, 8],
      [Deed.Chapter, 9, 10, 11],
    ],
  },
  {
    award: some(goods.seedBook, 1),
    ladders: [
      [Deed.GoldSpent, 20 * k, 60 * k, 150 * k],
      [Deed.Alchemy, 1, 2, 4],
      [Deed.Talent, 1, 2, 3],
      [Deed.Level, 10, 12, 13],
    ],
  },
  {
    award: some(goods.gold, 500),
    ladders: [
      [Deed.MineClaim, 1, 3, 5],
      [Deed.ToyLevel, 1, 2, 3],
      [Deed.StaminaSpent, 150, 300, 450],
      [Deed.BossFelled, 3, 6, 10],
    ],
  },
  {
    award: some(goods.diamond, 5),
    ladders: [
      [Deed.Power, 20 * k, 28 * k, 35 * k],
      [Deed.DayWon, 120, 180, 250],
      [Deed.Merge, 1500, 2 * k, 2500],
      [Deed.Visit, 3, 5, 7],
    ],
  },
];

const climb = ({ award, ladders }: Day): CarnivalTaskRow[] =>
  ladders.flatMap(([kind, ...steps]) =>
    steps.map((step, index) => {
      const brings = { ...award, count: award.count * (index + 1) };
      return kind === Deed.HeroesOfLevel
        ? { ...task(kind, team, brings), taskCondition: step }
        : task(kind, step, brings);
    }),
  );

/** Later ones ask for more of the same each day. */
const harvest = (day: number): CarnivalTaskRow[] => [
  task(Deed.Visit, day, some(goods.diamond, 5 * day), 2),
  ...(
    [
      [Deed.BattleBegun, 6],
      [Deed.DayWon, 25],
      [Deed.Merge, 300],
      [Deed.Summon, 1],
      [Deed.GoldSpent, 40 * k],
      [Deed.StaminaSpent, 60],
    ] as const
  ).map(([kind, count]) => task(kind, count * day, some(goods.potion, 10 * day))),
];

const tasks: Rows<CarnivalTaskRow[]>[] = [numbered(firstCarnival.map(climb)), numbered(byDay(harvest))];

// Baskets at half their worth

const inside: Good[] = [
  goods.potion,
  goods.fineOre,
  goods.woodenKey,
  goods.notes,
  goods.seedBook,
  goods.toyBag,
  goods.invitation,
];
const baskets: [name: string, worth: number, limit: number][] = [
  ["小篮", 60, 2],
  ["中篮", 120, 2],
  ["大篮", 240, 1],
  ["满篮", 480, 1],
];

const basketId = (gear: number, day: number, place: number) => 1000 * gear + 10 * day + place;
const shelf = (gear: number, day: number): CarnivalGoodsRow[] =>
  baskets.map(([name, price, buyCount], index) => ({
    id: basketId(gear, day, index + 1),
    name,
    buyCount,
    price,
    goodsCodeAward: 0,
    comsume: some(goods.diamond, price / 2),
    freeAwards: worth(price, inside[day - 1]),
  }));

// Points

const frostWizard = fragment(6);
const steps: (readonly [award: AwardRecord, isChest: 0 | 1])[] = [
  [some(goods.diamond, 60), 1],
  [some(goods.silverKey, 1), 1],
  [some(goods.epicGift, 1), 0],
  [some(goods.invitation, 2), 1],
  [some(goods.toyBag, 2), 1],
  [some(goods.diamond, 100), 1],
  [some(goods.legendGift, 1), 0],
];
const points = (codes: number[], last: AwardRecord) =>
  numbered(
    [...steps, [last, 0] as const].map(
      ([award, isChest], index): CarnivalPointRow => ({ code: codes[index], awards: [award], isChest }),
    ),
  );

const gears = [1, 2];
const taskId = (gear: number, day: number, place: number) => 1000 * gear + 100 * day + place;
const looks = [
  { name: "嘉年华", mainAnimationId: effectNumbers.carnival },
  { name: "丰收嘉年华", mainAnimationId: effectNumbers.harvestCarnival },
];

export default {
  carnivalConfig: numbered(
    gears.map((gear) =>
      numbered(
        byDay((day) => ({
          task: tasks[gear - 1][day].map((_, index) => taskId(gear, day, index + 1)),
          goods: baskets.map((_, index) => basketId(gear, day, index + 1)),
          ...(day === 1 && looks[gear - 1]),
        })),
      ),
    ),
  ),
  carnivalTaskConfig: Object.assign(
    {},
    ...gears.flatMap((gear) => byDay((day) => numbered(tasks[gear - 1][day], taskId(gear, day, 1)))),
  ) as Rows<CarnivalTaskRow>,
  carnivalGoodsConfig: Object.fromEntries(
    gears.flatMap((gear) => byDay((day) => shelf(gear, day)).flat()).map((row) => [row.id, row]),
  ),
  carnivalCodeAwardConfig: {
    1: points([10, 20, 30, 40, 48, 56, 64, 70], some(frostWizard, 60)),
    2: points([6, 12, 18, 24, 30, 36, 42, 50], some(goods.legendGift, 3)),
  },
} satisfies Partial<Tables>;
