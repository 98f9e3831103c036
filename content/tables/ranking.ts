import type { Tables } from "../../src/shared/tables";
import { type RankingRow, RankingType } from "../../src/shared/tables/ranking";
import { goods, some } from "./goods/worth";

/** Places and diamonds of each tier. */
const tiers: [first: number, last: number, diamonds: number][] = [
  [1, 1, 200],
  [2, 2, 150],
  [3, 3, 100],
  [4, 10, 60],
  [11, 50, 30],
];

/** What the tiers ask for, so that a place is worth something on a quiet server too. */
const least: Record<RankingType, number[]> = {
  [RankingType.Power]: [200_000, 140_000, 90_000, 60_000, 30_000],
  [RankingType.Chapter]: [30, 26, 22, 18, 12],
  [RankingType.Summons]: [100, 60, 40, 20, 10],
};

const ranking = (actid: number, type: RankingType): RankingRow[] =>
  tiers.map(([first, last, diamonds], tier) => ({
    actid,
    type,
    rankPoint: [first, last],
    count: [least[type][tier]],
    awards: [some(goods.diamond, diamonds)],
  }));

export default {
  rankingConfig: [
    ...ranking(3001, RankingType.Power),
    ...ranking(3002, RankingType.Chapter),
    ...ranking(3003, RankingType.Summons),
  ],
  rankingGlobalConfig: {
    rankingText: [
      ["l311", "l314"],
      ["l312", "l315"],
      ["l313", "l316"],
    ],
  },
} satisfies Partial<Tables>;
