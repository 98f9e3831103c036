import { join } from "node:path";
import { expect, it } from "vitest";
import { content } from "../../server/test/content";
import { loadPlayer, strengthOf } from "./player";

/** Shares of the damage that the game is planned with; a real life comes within half of each. */
const plans: [day: number, shares: Record<string, number>][] = [
  [7, { equipment: 0.23, commanders: 0.08 }],
  [30, { equipment: 0.17, commanders: 0.08, talents: 0.07 }],
];

it.each(plans)("what a player has raised by day %i is felt in a fight", (day, plan) => {
  const player = loadPlayer(content, join(import.meta.dirname, `players/day${day}.json`));
  const { shares } = strengthOf(content, player, 3);
  const isFelt = Object.entries(plan).map(([source, planned]) => {
    const { bonuses = 0 } = shares.find(({ name }) => name === source) ?? {};
    return [source, Math.abs(bonuses - planned) < planned / 2 || bonuses];
  });
  expect(Object.fromEntries(isFelt)).toEqual(
    Object.fromEntries(Object.keys(plan).map((name) => [name, true])),
  );
});
