import type { TablePart } from "../../src/shared/tables";
import type { BattleTuning, DungeonRow, FloorRow } from "../../src/shared/tables/challenge";
import { fields } from "./battle/fields";
import board from "./board";

const named = (list: readonly unknown[], name: (number: number) => string): Record<number, FloorRow> =>
  Object.fromEntries(list.map((_, index) => [index + 1, { name: name(index + 1) }]));

/** Without boxes, levels and further cards. */
const fightOnly: BattleTuning = {
  ...{ passAwardSkill: {}, passAwardSkillVip: {}, turntableDay: [], rewardStepMax: 0, weightCoin: 0 },
};

const { exp, rewardStepMax, weightCoin } = board.heroGlobalConfig;

/** The battles of the challenge modes. Their hub brings the cards that lead to them. */
const dungeons: Record<number, BattleTuning & Pick<DungeonRow, "title">> = {
  1: { ...fightOnly, title: "黄金殿", exp, rewardStepMax, weightCoin },
  2: { ...fightOnly, title: "天空塔", scaleNum: 4 },
  3: { ...fightOnly, title: "失落遗迹", rewardStepMax },
};

export default {
  dungeonConfig: dungeons as Record<number, DungeonRow>,
  skyTowerconfig: named(fields.temple, (floor) => `黄金殿 第${floor}层`),
  impendingTowerconfig: named(fields.tower, (floor) => `天空塔 第${floor}层`),
  lostRelicconfig: named(fields.relic, (round) => `失落遗迹 第${round}轮`),
  lostRelicGlobalConfig: { fightTime: 90, helpSkill: [] },
} satisfies TablePart;
