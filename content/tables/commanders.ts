import type { TablePart } from "../../src/shared/tables";
import type { CommanderLevelRow } from "../../src/shared/tables/commanders";
import { goods, some } from "./goods/worth";

const numbers = [1, 2, 3, 4, 5];
const topLevel = 60;

/** How many levels a breakthrough opens, by the level before it; at 1 stands how far a commander can rise at first. */
const breakthroughs: Readonly<Record<number, number>> = { 1: 9, 9: 10, 19: 10, 29: 10, 39: 10, 49: 11 };

/** Steps from one breakthrough to the next, or to the top. */
function stepsAround(level: number): number {
  const ends = [...Object.keys(breakthroughs).map(Number).slice(1), topLevel];
  const next = ends.findIndex((end) => end >= level);
  return ends[next] - (next > 0 ? ends[next - 1] + 1 : 1);
}

/** All commanders grow alike; they differ by what they learn. */
const levels = Object.fromEntries(
  Array.from({ length: topLevel }, (_, index): [number, CommanderLevelRow] => {
    const level = index + 1;
    const upMaxLevel = breakthroughs[level];
    return [
      level,
      {
        atkUp: Math.round(200 * 1.06 ** (level - 1)),
        exp: stepsAround(level),
        ...(level < topLevel && { upConsume: [some(goods.notes, 8 + 2 * level)] }),
        ...(upMaxLevel && { upMaxLevel }),
      },
    ];
  }),
);

export default {
  commanderupConfig: Object.fromEntries(numbers.map((id) => [id, levels])),
  commanderGlobalConfig: { ad: { id: 34 }, adAward: some(goods.notes, 10), adTimes: 1 },
} satisfies TablePart;
