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
  battle.days.RecvDay = (board) => RecvDay.call(battle.days, (boards[battle.data.day] ??= [...board]));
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

const honest = (choice: Choice) => {
  const { bot, replay } = follow(choice);
  expect([choice.seed, replay.result.isWon, replay.battle.data.day]).toEqual([
    ...[choice.seed, bot.won, bot.battle.data.day],
  ]);
};

it.each([
  [PlayType.Mainline, 1],
  [PlayType.Mainline, 4],
  [PlayType.Mainline, 9],
  [PlayType.SkyTower, 2],
  [PlayType.SuspensionTower, 2],
  [PlayType.LostRelic, 2],
])("believes every honest battle of mode %i, chapter %i", (mode, chapter) => {
  const count = Number(process.env.BATTLES ?? 5);
  for (let seed = 1; seed <= count; seed++)
    honest({ seed, mode, chapter, power: 2000 * (1 + (seed % 5)) * chapter, revive: seed % 3 ? 1 : 0 });
});
