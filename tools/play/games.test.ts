import { expect, it, vi } from "vitest";
import { content } from "../../server/test/content";
import { Bot } from "../../src/battle/rules/Bot";
import { PlayType } from "../../src/shared/battle";
import { type Choice, makeGame } from "./games";

/** A whole battle with all that went into its log. */
function play(choice: Choice) {
  const bot = new Bot(makeGame(content, choice));
  const log: number[][] = [];
  const cache = bot.battle.log.Cache.bind(bot.battle.log);
  vi.spyOn(bot.battle.log, "Cache").mockImplementation((...entry) => {
    log.push([...entry]);
    cache(...entry);
  });
  return { bot: bot.play(), log };
}

it("plays the same battle again, entry by entry", () => {
  const [first, second] = [play({ seed: 3, chapter: 4 }), play({ seed: 3, chapter: 4 })];
  expect(first.log.length).toBeGreaterThan(300);
  expect(JSON.stringify(second.log)).toBe(JSON.stringify(first.log));
});

it("gives the same board, draws and offers whatever the frames' length", () => {
  /** Swaps, merges, refills and chosen skills. */
  const moves = (frame: number) =>
    play({ seed: 5, chapter: 2, power: 20_000, frame }).log.filter(([op]) => op! > 0 && op! <= 6);
  const long = moves(40);
  expect(long.length).toBeGreaterThan(60);
  expect(long).toEqual(moves(16));
});

it("seldom leaves a player who follows the hint without a merge", () => {
  const days = Array.from(
    { length: 10 },
    (_, seed) => new Bot(makeGame(content, { seed, chapter: 9, frame: 40 })).play().days,
  ).flatMap((game) => Object.values(game));
  const sum = (what: "moves" | "dry") => days.reduce((total, day) => total + day[what], 0);
  expect(sum("dry") / sum("moves")).toBeLessThan(0.12);
});

it.each([
  ["the main line", PlayType.Mainline, 9],
  ["the golden temple", PlayType.SkyTower, 2],
  ["the floating tower", PlayType.SuspensionTower, 2],
  ["the lost relic", PlayType.LostRelic, 2],
])("comes to an end in %s", (_name, mode, chapter) => {
  const said = vi.spyOn(console, "error");
  for (let seed = 1; seed <= 6; seed++) {
    const { battle, won } = play({ seed, mode, chapter, power: 3000 * seed }).bot;
    expect(won).not.toBeNull();
    const numbers = [...Object.values(battle.HeroDamage), battle.attr.HP, battle.attr.Step, battle.data.exp];
    expect(numbers.filter((number) => !Number.isFinite(number))).toEqual([]);
  }
  expect(said).not.toHaveBeenCalled();
  vi.restoreAllMocks();
});
