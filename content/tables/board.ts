import type { TablePart } from "../../src/shared/tables";

/** Straight ways first: of two that are as short the hint shows the earlier one. */
const ways = [0, -1, -1, 0, 1, 0, 0, 1, -1, -1, 1, -1, -1, 1, 1, 1];
/**
 * Cells up to three steps away, as column and row, the nearest first. From cells on none of these ways the hint might send
 * a piece into the run that it should complete.
 */
const around = [1, 2, 3].flatMap((steps) => ways.map((way) => steps * way));

/** What bugs leave behind in the middle of long chapters, by day. */
const gifts = { 5: [12005] };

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
    hintRange: around,
    exp: Array.from({ length: 60 }, (_, index) => 120 + 30 * index),
    passAwardSkill: gifts,
    passAwardSkillVip: gifts,
    rewardStepMax: 2,
    turntableDay: [3, 6],
    weightCoin: 0.2,
  },
} satisfies TablePart;
