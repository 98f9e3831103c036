import { expect, it } from "vitest";
import { Breach } from "../../../src/battle/rules/log/entries";
import { AttrID } from "../../../src/shared/attributes";
import { FightState, ID, OfferKind, PlayType } from "../../../src/shared/battle";
import { starters } from "../../../src/shared/starters";
import type { Tables } from "../../../src/shared/tables";
import { figuresOf } from "../../../tools/play/games";
import { content } from "../../test/content";
import { type Entries, follow } from "../../test/follow";

/** More of them come by `BATTLES=200`. */
const count = Number(process.env.BATTLES ?? 4);

type Played = ReturnType<typeof follow>;

/** Both sides have fought the same fights, and the player had time for them. */
function expectSame({ bot, follower, time, choice }: Played): void {
  const { replay } = follower;
  const sides = [bot.battle, replay.battle].map(figuresOf);
  expect([choice.seed, bot.won, sides[0]]).toEqual([choice.seed, replay.result.isWon, sides[1]]);
  // Somebody who never thinks, at the highest pace.
  expect(0.9 * replay.course.time).toBeLessThan(time);
}

const lineUps = [starters, [8, 13, 16, 18], [5, 6, 4, 2], [2, 11, 15, 8]];

it.each([
  ["the main line's first chapter", PlayType.Mainline, 1],
  ["chapter 4", PlayType.Mainline, 4],
  ["chapter 9", PlayType.Mainline, 9],
  ["the golden temple", PlayType.SkyTower, 2],
  ["the floating tower", PlayType.SuspensionTower, 2],
  ["the lost relic", PlayType.LostRelic, 2],
])("believes honest battles of %s", (_name, mode, chapter) => {
  for (let seed = 1; seed <= count; seed++) {
    const power = (seed % 3 ? 2000 : 300) * chapter * (1 + (seed % 5));
    // Heroes who slow bugs down too, and phones that are slow themselves.
    const choice = { seed, mode, chapter, power, revive: seed % 3 ? 1 : 0, frame: seed % 4 ? 16 : 200 };
    const heroes = lineUps[seed % lineUps.length];
    expectSame(follow(content, { ...choice, heroes }, { isEquipped: seed % 2 === 0 }));
  }
});

it("counts merges and felled bosses, also when the server forgets", () => {
  let merges = 0;
  const stages: Record<number, number> = {};
  const change = (entries: Entries) => {
    for (const [op, , , , , ...pieces] of entries) {
      if (op !== 2) continue;
      merges++;
      for (const key of pieces.filter((_, index) => index % 2 === 1 && pieces[index] > 100))
        stages[Math.floor(key / 100)] = Math.max(key % 100, stages[Math.floor(key / 100)] ?? 0);
    }
    return entries;
  };
  const choice = { seed: 1, power: 5000 };
  const { result } = follow(content, choice, { change }).follower.replay;
  expect(result).toMatchObject({ isWon: true, merges, bosses: 1, stages });
  expect(follow(content, choice, { restart: 7 }).follower.replay.result).toEqual(result);
});

it.each([
  ["the server forgets", { restart: 7 }],
  ["the page is closed", { reload: 9 }],
])("goes on whenever %s", (_name, trouble) => {
  // With roulettes, and the day on which all move.
  for (let seed = 1; seed <= count; seed++)
    for (const chapter of [8, 11])
      expectSame(follow(content, { seed, chapter, power: 30_000, revive: 1 }, trouble));
});

it.each([
  ["the commander has changed pieces", { seed: 33, chapter: 9, think: 2500 }, 9],
  [
    "a level's cards came with the last bug",
    { seed: 139, chapter: 14, heroes: [2, 11, 15, 8], think: 2500 },
    14,
  ],
])("goes on when the page is closed while %s", (_name, choice, reload) => {
  const all = { heroes: [8, 13, 16, 18], power: 4000 * choice.chapter, revive: 1, straight: true, ...choice };
  expectSame(follow(content, all, { reload }));
});

it("goes on when the page is closed before a morning on which the commander has skills", () => {
  const choice = { heroes: [13, 7, 16, 6], power: 60_000, think: 700, revive: 1 };
  const cards = [13_000_017, 16_000_017];
  expectSame(follow(content, { ...choice, seed: 1138, chapter: 12 }, { restart: 8, reload: 7, cards }));
  expectSame(follow(content, { ...choice, seed: 3106, chapter: 9 }, { restart: 8, reload: 12, cards }));
});

it("goes on when the page is closed on a board at rest, while the commander has more skills for the morning", () => {
  // Each morning he makes a row of coins, which merge.
  const tables = structuredClone(content.tables);
  tables.skillCnf[13_000_017].param = [0, -126, -1, 0, 0, 10, 0];
  const cards = [13_000_017, 16_000_017, 18_000_017, 8_000_017];
  const choice = { chapter: 2, power: 8000, heroes: [8, 13, 16, 18], revive: 1 };
  for (const [seed, reload] of [
    [2, 8],
    [8, 14],
    [8, 18],
  ])
    expectSame(follow({ ...content, tables }, { ...choice, seed }, { cards, reload }));
});

it("goes on when the page is closed again and again while the heroes move", () => {
  // Few bugs come: it is the mornings that matter.
  const tables = structuredClone(content.tables);
  for (const day of Object.values(tables.chapterCnf[11]))
    day.monster = [...day.monster.slice(0, 4), 0, 0, 0, 0];
  const choice = { chapter: 11, heroes: [8, 2, 11, 13], power: 50_000, revive: 1, think: 700 };
  for (const seed of [151, 253])
    expectSame(follow({ ...content, tables }, { ...choice, seed }, { upsets: 4000, cards: [8_000_017] }));
});

it("finds the roulette's cards again behind a level that brought none, when the server forgets", () => {
  const tables = structuredClone(content.tables);
  const group = tables.skillBaseCnf.playGroupBase[PlayType.Mainline]![-OfferKind.Level];
  tables.skillCnf[group].param = [];
  for (const seed of [3, 4, 5])
    expectSame(
      follow({ ...content, tables }, { seed, chapter: 8, power: 32_000, revive: 1 }, { restart: 3 }),
    );
});

const drawsNothing = ([op, , cell]: number[]) => op === 4 && cell === undefined;

it.each<[string, (entry: number[], index: number) => Entries]>([
  ["looks at itself twice", (entry) => (drawsNothing(entry) ? [entry, entry] : [entry])],
  ["looks at itself less often", (entry, index) => (drawsNothing(entry) && index > 0 ? [] : [entry])],
  ["finds a run from its other end", (entry) => [entry[0] === 2 && !entry[4] ? entry.with(3, 0) : entry]],
])("believes a page whose board %s: the log tells no moments", (_name, tell) => {
  const cards = [8_000_017, 13_000_017];
  const choice = { seed: 1, chapter: 2, power: 5000, heroes: [8, 13, 16, 18] };
  expectSame(follow(content, choice, { cards, change: (entries) => entries.flatMap(tell) }));
});

it("goes on when the server forgets while the player looks at cards and the commander has just ended", () => {
  // The last thing he brings each morning is a box.
  const tables = structuredClone(content.tables);
  tables.skillCnf[13_000_017].param![2] = -2;
  const cards = [16_000_017, 18_000_017, 13_000_017];
  const choice = { chapter: 8, power: 32_000, heroes: [8, 13, 16, 18], revive: 1, think: 2500 };
  for (const seed of [1, 2, 3])
    expectSame(follow({ ...content, tables }, { ...choice, seed }, { cards, restart: 1 }));
});

it("lets a helper who comes late bring moves after the last one", () => {
  expectSame(follow(content, { seed: 23, power: 8000, revive: 1 }));
});

it("believes players who take their time, while the commander has skills for every morning", () => {
  for (const chapter of [3, 8, 11, 17])
    for (const seed of [3, 4, 11, 12]) {
      const choice = {
        seed,
        chapter,
        power: 4000 * chapter,
        heroes: [8, 13, 16, 18],
        revive: 1,
        think: 2500,
      };
      expectSame(follow(content, choice));
    }
});

it("believes players who take a card just before the commander goes on, or just after", () => {
  // Each morning he brings a box, and has more to do.
  const tables = structuredClone(content.tables);
  tables.skillCnf[13_000_017].param![2] = -2;
  const cards = [13_000_017, 16_000_017, 18_000_017];
  const choice = { seed: 1, chapter: 2, power: 8000, heroes: [8, 13, 16, 18], revive: 1 };
  for (const think of [0, 800, 1400, 1600])
    expectSame(follow({ ...content, tables }, { ...choice, think }, { cards }));
});

it("knows that a wall falls together with its shield", () => {
  const attr = { [ID.HP]: 1, [ID.Shield]: 3, [ID.ShieldMax]: 3 };
  const { bot, follower } = follow(content, { seed: 1, power: 100, revive: 0.5, attr });
  expect([follower.replay.answers.revives, follower.replay.result.isWon]).toEqual([1, bot.won]);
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
  ["a commander's skill without a charge", 1, (entry) => [[12, 1, 1, 13101], entry]],
  ["a helper whom nobody has called", 1, (entry) => [[15, 1, 1, 17001, 10000, 1, 15], entry]],
  ["a toy without a charge", 61, (entry) => [entry, [62, 0]]],
  ["a fight that lasts on", 61, ([op, ticks]) => [[op!, ticks! + 1000]]],
  ["a moment that comes twice", 61, (entry) => [entry, entry]],
  ["two paces at once", 63, (entry) => [[63, 2], entry]],
  ["a pause of a year", 61, (entry) => [entry, [63, 0], [61, 2_000_000_000]]],
  ["a pace that no page offers", 63, () => [[63, 6]]],
  ["a revive that nobody has granted", 41, (entry) => [entry, [41, 3]]],
  ["a skill that the commander has not planned", 1, (entry) => [[65, 13000017], entry]],
  ["a day that was not fought", 41, (entry) => [[41, 4], entry]],
])("does not believe %s", (_name, op, change) => {
  expect(() => follow(content, { seed: 2, chapter: 2, power: 500 }, { change: forge(op, change) })).toThrow(
    Breach,
  );
});

it("takes no whole fight in one upload: all others would wait for it", () => {
  const held: Entries = [];
  const change = (entries: Entries) => {
    held.push(...entries);
    return held.some(([op, phase]) => op === 41 && phase! > 0) ? held.splice(0) : [];
  };
  const choice = { seed: 2, mode: PlayType.SuspensionTower, power: 100 };
  expect(follow(content, choice).bot.won).toBe(false);
  expect(() => follow(content, choice, { change })).toThrow(Breach);
});

it("does not believe that a lost fight was won", () => {
  const change = (entries: Entries) => entries.map((entry) => (`${entry}` === "41,2" ? [41, 1] : entry));
  expect(() => follow(content, { seed: 2, chapter: 4, power: 100 }, { change })).toThrow(Breach);
});

it.each<[string, (tables: Tables) => void]>([
  [
    "bugs that walk eight times slower",
    ({ monsterCnf }) => {
      for (const bug of Object.values(monsterCnf)) bug.speed /= 8;
    },
  ],
  [
    "heroes who shoot three times as fast",
    ({ heroUpConfig }) => {
      for (const levels of Object.values(heroUpConfig))
        for (const speed of levels[1].attr) if (speed[0] === AttrID.HeroAtkSpeed) speed[1] *= 3;
    },
  ],
])("does not believe %s", (_name, cheat) => {
  const tables = structuredClone(content.tables);
  cheat(tables);
  for (const chapter of [4, 9]) {
    const choice = { seed: 1, chapter, power: 20 * chapter ** 2 };
    expect(() => follow(content, choice, { tables })).toThrow();
  }
});

/** The commander waters three small beans: [12, chain, 1, 13101, cell, key, cell, key, cell, key]. */
it.each<[string, (entry: number[]) => number[]]>([
  ["more beans than he has water for", (entry) => [...entry, 20, entry.at(-1)!]],
  ["fewer", (entry) => entry.slice(0, -2)],
  ["beans that shoot up", (entry) => entry.with(5, entry[5] + 1)],
  ["beans that become another hero", (entry) => entry.with(5, entry[5] === 102 ? 802 : 102)],
  ["a bean twice", (entry) => [...entry.slice(0, -2), ...entry.slice(4, 6)]],
])("does not believe that the commander waters %s", (_name, water) => {
  const change = forge(12, (entry) => {
    expect(entry[3]).toBe(13101);
    return [water(entry)];
  });
  expect(() => follow(content, { seed: 3, chapter: 2, power: 900, straight: true }, { change })).toThrow(
    Breach,
  );
});

it.each([
  ["in a fight", FightState.Ing, 1],
  ["while a day's award is on its way", FightState.AfterEnd, 3],
])("counts the days that were won before the player goes home %s", (_name, quit, days) => {
  const { bot, follower } = follow(content, { seed: 1, chapter: 8, power: 30_000 }, { quit });
  expect([bot.won, follower.replay.result]).toMatchObject([false, { days, isWon: false }]);
});

it("takes a fight that ends before anybody came for one that was left", () => {
  const {
    follower: { replay },
  } = follow(content, { seed: 2, power: 5000 }, { change: forge(61, () => [[41, 1]]) });
  expect([replay.answers.over, replay.result]).toMatchObject(["left", { days: 0, isWon: false }]);
});
