import type { TablePart } from "../../src/shared/tables";

/** All cells up to three steps away, the nearest first. */
const around = Array.from({ length: 49 }, (_, index) => [(index % 7) - 3, Math.floor(index / 7) - 3] as const)
  .map(([column, row]) => ({ column, row, steps: Math.abs(column) + Math.abs(row) }))
  .filter(({ steps }) => steps > 0 && steps <= 3)
  .sort((a, b) => a.steps - b.steps);

/** The merge board, and what tunes the main line's battles. */
export default {
  heroGlobalConfig: {
    gridSize: 100,
    stageAtkRate: [0, 0, 1, 3.2, 10, 32, 100],
    // By quality: 2 fine, 3 epic, 6 legend.
    stageMaxBase: [4, 4, 4, 5, 5, 5, 6],
    stageMax: [5, 5, 5, 6, 6, 6, 6],
    stageEffect: {},
    stageMaxEffect: "resources/prefab/effect/hero_max.lh",
    mixSkillExp: [10, 20, 30],
    hintRange: around.flatMap(({ column, row }) => [column, row]),
    exp: Array.from({ length: 60 }, (_, index) => 120 + 30 * index),
    passAwardSkill: {},
    passAwardSkillVip: {},
    rewardStepMax: 2,
    turntableDay: [3, 6],
    weightCoin: 0.2,
  },
} satisfies TablePart;
