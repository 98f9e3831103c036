import { award } from "../../src/shared/award";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord, Tables } from "../../src/shared/tables";
import { type QuestRow, TaskGroup, TaskType } from "../../src/shared/tables/quests";
import { type Good, goods, some } from "./goods/worth";
import { kinds } from "./quests/kinds";

type Goal = readonly [kind: Deed, count: number];

const quest = (
  id: number,
  order: number,
  [kind, count]: Goal,
  awards: AwardRecord[],
  group = 0,
): QuestRow => {
  const { text, jump } = kinds[kind]!;
  return {
    id,
    order,
    group,
    missionType: kind,
    missionContent: text,
    count,
    awards,
    ...(jump && { jump }),
    shield: 0,
    shieldAdAndRecharge: 0,
  };
};

const listed = (first: number, awards: AwardRecord[], goals: Goal[], group = 0, place = 0) =>
  goals.map((goal, index) => quest(first + place + index, place + index + 1, goal, awards, group));

// Each day, each week

const points = 10;

const daily: Goal[] = [
  [Deed.Visit, 1],
  [Deed.BattleBegun, 3],
  [Deed.DayWon, 8],
  [Deed.Merge, 60],
  [Deed.HeroLevel, 1],
  [Deed.Summon, 1],
  [Deed.Chest, 1],
  [Deed.GoldSpent, 5000],
  [Deed.IdleClaim, 2],
  [Deed.StaminaSpent, 20],
];
const weekly: Goal[] = [
  [Deed.Visit, 5],
  [Deed.BattleBegun, 30],
  [Deed.DayWon, 100],
  [Deed.Merge, 1500],
  [Deed.HeroLevel, 8],
  [Deed.Summon, 10],
  [Deed.Chest, 10],
  [Deed.GoldSpent, 50_000],
  [Deed.IdleClaim, 10],
  [Deed.StaminaSpent, 150],
];
const dailyOfPass: Goal[] = [
  [Deed.DayWon, 12],
  [Deed.Merge, 150],
];
const weeklyOfPass: Goal[] = [
  [Deed.DayWon, 150],
  [Deed.Summon, 15],
];

// Achievements: ten steps of each kind, the nth asks for the first one times n².

const ladders: Goal[] = [
  [Deed.BattleBegun, 10],
  [Deed.DayWon, 50],
  [Deed.Merge, 500],
  [Deed.HeroLevel, 10],
  [Deed.HeroStar, 2],
  [Deed.Summon, 10],
  [Deed.Chest, 5],
  [Deed.EquipLevel, 20],
  [Deed.CommanderLevel, 3],
  [Deed.ToyLevel, 2],
  [Deed.BossFelled, 3],
];
const steps = Array.from({ length: 10 }, (_, index) => index + 1);

const achievements = ladders.flatMap(([kind, first], place) =>
  steps.map((step) =>
    quest(1000 + 10 * kind + step, place + 1, [kind, first * step ** 2], [some(goods.diamond, 10)]),
  ),
);

// New players: each leads through the door that has just opened, and brings what stands behind it.

const toy = (id: number): Good => ({ type: MoneyType.AWARD_TOY_FRAG, id, worth: 5 });
const level = 6;

type FirstStep = [
  kind: Deed,
  count: number,
  brings: Good,
  amount: number,
  more?: Good,
  amountOfMore?: number,
];

const chapter = (number: number, brings: Good, amount = 1): FirstStep => [
  Deed.Chapter,
  number,
  brings,
  amount,
];

const firstSteps: FirstStep[] = [
  chapter(1, goods.gold, 1000),
  [Deed.HeroesOfLevel, 4, goods.invitation, 1],
  chapter(2, goods.woodenKey),
  [Deed.Chest, 1, goods.invitation, 1],
  [Deed.Summon, 10, goods.fineGift, 1],
  chapter(3, goods.notes, 30),
  [Deed.CommanderLevel, 1, goods.fineGift, 1],
  chapter(4, goods.gold, 1000),
  [Deed.IdleClaim, 1, goods.gold, 1000],
  [Deed.EquipLevel, 6, goods.gold, 2000],
  chapter(5, goods.potion, 40),
  [Deed.HeroStar, 1, goods.woodenKey, 1],
  chapter(6, goods.stamina, 30),
  [Deed.Temple, 1, goods.seedBook, 5],
  chapter(7, goods.epicGift),
  chapter(8, goods.epicGift),
  [Deed.Alchemy, 1, goods.potion, 40],
  chapter(9, goods.epicGift),
  [Deed.MineClaim, 1, goods.gold, 5000],
  [Deed.Chapter, 10, goods.epicGift, 1, toy(3), 10],
  [Deed.ToyLevel, 1, toy(4), 10],
  [Deed.Talent, 1, goods.seedBook, 5],
  chapter(11, goods.epicGift),
  [Deed.SpringHeroes, 1, goods.potion, 40],
  chapter(12, goods.epicGift),
  chapter(13, goods.towerTicket),
  [Deed.Heroes, 12, goods.towerTicket, 2],
  [Deed.Tower, 1, goods.toyBag, 1],
  chapter(15, goods.legendGift),
  [Deed.Relic, 1, goods.silverKey, 1],
  ...[18, 20, 22, 24, 26, 28].map((number) => chapter(number, goods.epicGift)),
  chapter(30, goods.legendGift, 3),
];

const newPlayer = firstSteps.map(([kind, count, brings, amount, more, amountOfMore = 0], place) => ({
  ...quest(
    401 + place,
    place + 1,
    [kind, count],
    [some(goods.diamond, 15), some(brings, amount), ...(more ? [some(more, amountOfMore)] : [])],
  ),
  ...(kind === Deed.HeroesOfLevel && { missionCondition: level }),
}));

const rows = [
  ...listed(101, [award(MoneyType.AWARD_DAILY_LIVE, points)], daily),
  ...listed(101, [award(MoneyType.AWARD_PASSPORT, 15)], dailyOfPass, TaskGroup.dayGate, daily.length),
  ...listed(201, [award(MoneyType.AWARD_WEEK_LIVE, points)], weekly),
  ...listed(201, [award(MoneyType.AWARD_PASSPORT, 60)], weeklyOfPass, TaskGroup.weekGate, weekly.length),
  ...achievements,
  ...newPlayer,
];

// Chests for points

const chests = (...awards: AwardRecord[][]) =>
  Object.fromEntries(awards.map((inside, index) => [index + 1, { live: 20 * (index + 1), awards: inside }]));
const diamonds = (count: number) => some(goods.diamond, count);
/** Two hours of gold. */
const harvest = award(MoneyType.AWARD_GIFT, 1, 9);

const missionLiveConfig: Tables["missionLiveConfig"] = {
  [TaskType.day]: chests(
    [diamonds(10), some(goods.potion, 20)],
    [diamonds(10), some(goods.woodenKey, 2)],
    [diamonds(15), some(goods.notes, 20)],
    [diamonds(20), some(goods.invitation, 1)],
    [diamonds(25), some(goods.notes, 10), harvest],
  ),
  [TaskType.week]: chests(
    [diamonds(20)],
    [diamonds(30), some(goods.invitation, 1)],
    [diamonds(40), some(goods.invitation, 1)],
    [diamonds(50), some(goods.invitation, 1)],
    [diamonds(60), some(goods.silverKey, 1)],
  ),
  // Nobody sees them, but the page reads them.
  [TaskType.new]: Object.fromEntries([1, 2, 3, 4, 5].map((index) => [index, { live: 9999, awards: [] }])),
};

export default {
  missionConfig: Object.fromEntries(rows.map((row) => [row.id, row])),
  missionLiveConfig,
} satisfies Partial<Tables>;
