import { expect, it } from "vitest";
import { Bot } from "../../../src/battle/rules/Bot";
import { Follower } from "../../../src/battle/rules/log/Follower";
import { Breach, type Grants, Replay } from "../../../src/battle/rules/log/Replay";
import { resume } from "../../../src/battle/rules/log/saved";
import { PlayType } from "../../../src/shared/battle";
import { type Choice, makeGame } from "../../../tools/play/games";
import { content } from "../../test/content";

type Entries = number[][];

/** The server's side of a battle that a bot plays; `change` may forge what the bot uploads. */
function follow(choice: Choice, change: (entries: Entries) => Entries = (entries) => entries) {
  const bot = new Bot(makeGame(content, choice));
  const offers: number[][] = [];
  const boards: Record<number, number[]> = {};
  const grants: Grants = {
    offer: (index) => offers[index - 1],
    board: (day) => boards[day],
    revive: () => choice.revive,
    help: () => undefined,
    isPrivileged: false,
  };
  const { rest } = new Replay(content.tables, content.num, makeGame(content, choice).start, grants);
  const goOn = (from: typeof rest) =>
    new Replay(content.tables, content.num, resume(JSON.parse(from.text)), grants, from);
  const follower = new Follower(goOn, rest, false);
  const uploads: Entries[] = [];
  const { battle } = bot;
  battle.offers.SkillOption.on(({ skill, selectSkill, pos }) =>
    offers.push(pos === -4 ? selectSkill : skill),
  );
  const { RecvDay } = battle.days;
  battle.days.RecvDay = (board) => {
    // Asked for again, the board of a day stays the same.
    boards[battle.data.day] ??= [...board];
    RecvDay.call(battle.days, [...boards[battle.data.day]!]);
  };
  battle.log.SetSocket((step, entries) => {
    uploads.push(structuredClone(entries));
    setTimeout(() => battle.log.Receive(step, 0));
  });
  battle.begin();
  while (bot.won === null) {
    bot.step();
    for (const entries of uploads.splice(0)) follower.take(change(entries));
  }
  battle.log.Upload();
  for (const entries of uploads.splice(0)) follower.take(change(entries));
  return { bot, replay: follower.replay };
}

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
    const { bot, replay } = follow({ seed, mode, chapter, power, revive: seed % 3 ? 1 : 0 });
    const { day } = bot.battle.data;
    expect([seed, replay.result.isWon, replay.battle.data.day]).toEqual([seed, bot.won, day]);
  }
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
const changed = (entry: number[], at: number, value: number) => entry.with(at, value);

it.each<[string, number, (entry: number[]) => Entries]>([
  ["a merge that gives more than it should", 2, (entry) => [changed(entry, -1, entry.at(-1)! + 1)]],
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
  ["a hit beyond all power", 22, (entry) => [changed(entry, 6, entry[6]! * 1000)]],
  ["more hits than the shot has", 22, (entry) => Array(40).fill(entry)],
  ["a kill without a hit", 21, (entry) => [entry, [24, entry[1]!]]],
  ["a wall that feels nothing", 25, ([op, uid]) => [[op!, uid!, 100, 0]]],
  ["a revive that nobody has granted", 41, (entry) => [entry, [41, 3]]],
  ["a day that was not fought", 41, (entry) => [[41, 4], entry]],
])("does not believe %s", (_name, op, change) => {
  expect(() => follow({ seed: 2, chapter: 2, power: 1200 }, forge(op, change))).toThrow(Breach);
});

it("takes a fight that ends before anybody came for one that was left", () => {
  const { replay } = follow(
    { seed: 2, power: 5000 },
    forge(21, () => [[41, 1]]),
  );
  expect([replay.over, replay.result]).toEqual(["left", { days: 0, isWon: false }]);
});
