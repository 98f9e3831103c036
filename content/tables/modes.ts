import { PlayType } from "../../src/shared/battle";
import { MoneyType } from "../../src/shared/money";
import type { TablePart } from "../../src/shared/tables";
import type { BattleTuning, DungeonRow } from "../../src/shared/tables/challenge";
import board from "./board";
import { bugEffect } from "./bugEffects";
import { type Good, goods, some } from "./goods/worth";

/** Without boxes, levels and further cards. */
const fightOnly: BattleTuning = {
  passAwardSkill: {},
  passAwardSkillVip: {},
  turntableDay: [],
  rewardStepMax: 0,
  weightCoin: 0,
};

const { exp, rewardStepMax, weightCoin } = board.heroGlobalConfig;

type Card = Omit<DungeonRow, keyof BattleTuning>;

/** The card on the hub, and what it leads to. */
const card = (mode: PlayType, title: string, desc: string, coin: MoneyType, prize: Good): Card => ({
  index: mode,
  bg: mode,
  title,
  desc,
  EffectId: bugEffect(20 + mode),
  viewJumpId: 11 + mode,
  ruletextId: 110 + mode,
  showAwards: [{ type: coin, id: 0, count: 1 }, some(prize, 1)],
});

const dungeons: Record<number, DungeonRow> = {
  [PlayType.SkyTower]: {
    ...fightOnly,
    exp,
    rewardStepMax,
    weightCoin,
    ...card(
      PlayType.SkyTower,
      "黄金殿",
      "每层一位首领，二十步定输赢。",
      MoneyType.AWARD_TimeTower,
      goods.seedBook,
    ),
  },
  [PlayType.SuspensionTower]: {
    ...fightOnly,
    scaleNum: 4,
    ...card(
      PlayType.SuspensionTower,
      "天空塔",
      "十二位英雄一起上，站哪儿你说了算。",
      MoneyType.AWARD_Syk,
      goods.toyBag,
    ),
  },
  [PlayType.LostRelic]: {
    ...fightOnly,
    rewardStepMax,
    ...card(
      PlayType.LostRelic,
      "失落遗迹",
      "一位大块头，九十秒，打多少算多少。",
      MoneyType.AWARD_RelicCoin,
      goods.legendGift,
    ),
  },
};

export default {
  dungeonConfig: dungeons,
} satisfies TablePart;
