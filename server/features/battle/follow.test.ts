import { expect, it } from "vitest";
import { Breach } from "../../../src/battle/rules/log/entries";
import { ID, PlayType } from "../../../src/shared/battle";
import { content } from "../../test/content";
import { type Entries, follow } from "../../test/follow";

/** More of them come by `BATTLES=200`. */
const count = Number(process.env.BATTLES ?? 4);

it.each([
  ["the main line's first chapter", PlayType.Mainline, 1],
  ["chapter 4", PlayType.Mainline, 4],
  ["chapter 9", PlayType.Mainline, 9],
  ["the golden temple", PlayType.SkyTower, 2],
  ["the floating tower", PlayType.SuspensionTower, 2],
  ["the lost relic", PlayType.LostRelic, 2],
])("believes honest battles of %s", (_name, mode, chapter) => {
  for (let seed = 1; seed <= count; seed++) {
    const power = 2000 * chapter * (1 + (seed % 5));
    const {
      bot,
      follower: { replay },
    } = follow(content, { seed, mode, chapter, power, revive: seed % 3 ? 1 : 0 });
    const { day } = bot.battle.data;
    expect([seed, replay.result.isWon, replay.battle.data.day]).toEqual([seed, bot.won, day]);
  }
});

it.each([
  ["the server forgets", { restart: 7 }],
  ["the page is closed", { reload: 9 }],
])("goes on whenever %s", (_name, trouble) => {
  // With roulettes, and the day on which all move.
  for (let seed = 1; seed <= count; seed++) {
    const { bot, follower } = follow(content, { seed, chapter: 8, power: 30_000, revive: 1 }, trouble);
    expect([seed, follower.replay.result.isWon]).toEqual([seed, bot.won]);
  }
});

it.each([
  ["the commander has changed pieces", { seed: 33, chapter: 9, think: 2500 }, 9],
  [
    "a level's cards came with the last bug",
    { seed: 139, chapter: 14, heroes: [2, 11, 15, 8], think: 2500 },
    14,
  ],
])("goes on when the page is closed while %s", (_name, choice, reload) => {
  const all = { heroes: [8, 13, 16, 18], power: 4000 * choice.chapter, revive: 1, ...choice };
  const { bot, follower } = follow(content, all, { reload });
  expect(follower.replay.result.isWon).toBe(bot.won);
});

it("believes players who take their time, while the commander has skills for every morning", () => {
  for (const chapter of [3, 8, 11])
    for (const seed of [3, 4, 11, 12]) {
      const choice = {
        seed,
        chapter,
        power: 4000 * chapter,
        heroes: [8, 13, 16, 18],
        revive: 1,
        think: 2500,
      };
      const { bot, follower } = follow(content, choice);
      expect([chapter, seed, follower.replay.result.isWon]).toEqual([chapter, seed, bot.won]);
    }
});

it("knows that a wall falls together with its shield", () => {
  const attr = { [ID.HP]: 1, [ID.Shield]: 3, [ID.ShieldMax]: 3 };
  const { bot, follower } = follow(content, { seed: 1, power: 100, revive: 0.5, attr });
  expect([follower.replay.revives, follower.replay.result.isWon]).toEqual([1, bot.won]);
});

/** Changes the first entry of a kind. */
const forge = (op: number, change: (entry: number[]) => Entries) => {
  let isDone = false;
  return (entries: Entries) =>
    entries.flatMap((entry) => {
      if (isDone || entry[0] !== op) return [entry];
      isDone = true;
      return change(entry);
    });
};

it.each<[string, number, (entry: number[]) => Entries]>([
  ["a merge that gives more than it should", 2, (entry) => [entry.with(-1, entry.at(-1)! + 1)]],
  ["a merge of pieces that differ", 1, (entry) => [entry, [2, 0, 3, 0, 0, 1, 102]]],
  ["a strong piece from nowhere", 4, (entry) => [[...entry, 5, 104]]],
  ["other numbers than the server's", 2, (entry) => [entry, [4, 17, 41, 101]]],
  ["a jump across the board", 1, () => [[1, 0, 20]]],
  ["a move after the last one", 41, (entry) => [[1, 0, 1], entry]],
  ["a card that was not offered", 5, () => [[5, 12011]]],
  ["a card's gift without the card", 22, (entry) => [[10, 9, 1, 12003, 10000, 7, 11200], entry]],
  ["a commander's skill without a charge", 1, (entry) => [[12, 1, 1, 13101], entry]],
  ["a toy's skill without a charge", 22, (entry) => [[14, 1, 1, 14101], entry]],
  ["a helper whom nobody has called", 1, (entry) => [[15, 1, 1, 17001, 10000, 1, 15], entry]],
  ["a bug of another chapter", 21, ([op, uid]) => [[op!, uid!, 201, 1]]],
  ["a bug with a single hit point", 21, ([op, uid, id]) => [[op!, uid!, id!, 1]]],
  ["a hit beyond all power", 22, (entry) => [entry.with(6, entry[6] * 1000)]],
  ["more hits than the shot has", 22, (entry) => Array(40).fill(entry)],
  ["a kill without a hit", 21, (entry) => [entry, [24, entry[1]]]],
  ["a wall that feels nothing", 25, ([op, uid]) => [[op!, uid!, 100, 0]]],
  ["a revive that nobody has granted", 41, (entry) => [entry, [41, 3]]],
  ["a day that was not fought", 41, (entry) => [[41, 4], entry]],
])("does not believe %s", (_name, op, change) => {
  expect(() => follow(content, { seed: 2, chapter: 2, power: 500 }, { change: forge(op, change) })).toThrow(
    Breach,
  );
});

it("takes a fight that ends before anybody came for one that was left", () => {
  const {
    follower: { replay },
  } = follow(content, { seed: 2, power: 5000 }, { change: forge(21, () => [[41, 1]]) });
  expect([replay.over, replay.result]).toEqual(["left", { days: 0, isWon: false }]);
});
