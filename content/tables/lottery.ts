import type { AwardRecord, TablePart } from "../../src/shared/tables";
import type { PoolRow } from "../../src/shared/tables/lottery";
import { fragment, type Good, goods, some } from "./goods/worth";
import heroes from "./heroes";
import { level } from "./rows/doors";

/** Draws to a sure epic hero, and to a sure legend. */
const [epic, legend] = [10, 60];

const drawAd = { type: 10, id: 21, count: 1 };

type Costs = Pick<
  PoolRow,
  "itemOneComsume" | "itemTenComsume" | "diamondOneComsume" | "diamondTenComsume" | "adComsume"
>;

const costs = (key: Good): Costs => ({
  itemOneComsume: some(key, 1),
  itemTenComsume: some(key, 10),
  diamondOneComsume: some(goods.diamond, key.worth),
  diamondTenComsume: some(goods.diamond, 10 * key.worth),
  adComsume: drawAd,
});

const heroPool = {
  ...costs(goods.invitation),
  upAwardTimes: epic,
  superAwardTimes: legend,
  awardDec: "再召唤{0}次必有史诗英雄，{1}次必有传说英雄",
  rule: 101,
};

const legends: AwardRecord[] = Object.values(heroes.heroConfig)
  .filter(({ quality }) => quality === 6)
  .map(({ id }) => some(fragment(id), legend));

/** Pools of events, with the legend who comes as a guest: event, hero. */
const visits: Record<number, [openId: number, guest: number]> = {
  3: [4005, 3],
  4: [4010, 9],
  5: [14010, 14],
};

export default {
  lotterytypeConfig: {
    1: { ...heroPool, group: 1, sequence: 1, groupName: "英雄召唤", back: 1, unlockCond: [], limit: 1 },
    2: {
      ...heroPool,
      group: 1,
      sequence: 2,
      groupName: "英雄召唤",
      back: 2,
      unlockCond: [level(19)],
      superAwardTimes: undefined,
      awardDec: "再召唤{0}次必有史诗英雄",
      list: legends,
      wish: legend,
      wishDes: "攒满60次，想见谁，谁就来。",
    },
    ...Object.fromEntries(
      Object.entries(visits).map(([id, [openId, guest]]): [string, PoolRow] => [
        id,
        {
          ...heroPool,
          group: 2,
          sequence: 1,
          groupName: "限时召唤",
          back: Number(id),
          openId,
          timeDec: `${heroes.heroConfig[guest].name}来做客`,
        },
      ]),
    ),
    7: {
      ...costs(goods.toyBag),
      group: 0,
      sequence: 1,
      back: 7,
      unlockCond: [],
      awardDec: "每袋5个玩具碎片",
      rule: 107,
    },
  },
} satisfies TablePart;
