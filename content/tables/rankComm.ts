import { effectNumbers } from "../../src/shared/effectNumbers";
import { MoneyType } from "../../src/shared/money";
import type { TablePart } from "../../src/shared/tables";
import { type ModeRankingRow, type RankAwardRow, RankCommType } from "../../src/shared/tables/rankComm";
import { effect } from "./effects";

const places = 50;

const ranking = (id: RankCommType, desc: string): ModeRankingRow => ({
  id,
  desc,
  rankPoint: places,
  realRankPoint: places - 1,
  bg: `rank_bg_${id}`,
  topbg: `rank_topbg_${id}`,
  linebg: `rank_linebg_${id}`,
  characterbg: `rank_characterbg_${id}`,
});

/** Coins of a day. */
const tiers: [first: number, last: number, coins: number][] = [
  [1, 1, 60],
  [2, 2, 50],
  [3, 3, 40],
  [4, 10, 30],
  [11, places, 20],
];

const award = ([first, last, count]: (typeof tiers)[number]): RankAwardRow => ({
  rankRange: [first, last],
  awards: [{ type: MoneyType.AWARD_RelicCoin, id: 0, count }],
});

export default {
  effectConfig: Object.fromEntries(
    ["gold", "silver", "bronze"].map((skinIndex, index) => [
      effectNumbers.podium + index,
      { ...effect("modes/podium"), skinIndex },
    ]),
  ),
  commonRankingConfig: {
    [RankCommType.ImpendingTower]: ranking(RankCommType.ImpendingTower, "第{0}层 · 战力{1}"),
    [RankCommType.FallenRelic]: { ...ranking(RankCommType.FallenRelic, "伤害{0}"), ruleText: 115 },
  },
  commonRankingShowConfig: {
    [RankCommType.FallenRelic]: Object.fromEntries(tiers.map((tier, index) => [index + 1, award(tier)])),
  },
} satisfies TablePart;
