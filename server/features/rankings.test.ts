import { expect, it, vi } from "vitest";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { Deed } from "../../src/shared/deeds";
import { did } from "../deeds";
import { Bot } from "../test/bot";
import { useServer } from "../test/world";

const day = 86_400_000;
/** A Friday. From Monday on the strongest are ranked, a week later those who came farthest, then the draws. */
const start = new Date(2026, 4, 1, 12).getTime();
const Chapters = 3002;
const Summons = 3003;

const server = useServer(start);

const playerOf = (account: string) => server.game.playerOf(account)!;
const later = (days: number) => {
  vi.setSystemTime(start + days * day);
  server.game.tick();
};

it("seats players by what a place asks for, and sends their awards once by letter", async () => {
  const bots: Record<string, Bot> = {};
  const chapters = { best: 27, next: 26, third: 23, weak: 3 };
  for (const [account, cleared] of Object.entries(chapters)) {
    bots[account] = await Bot.login(server.port, account, server.password);
    Object.assign(playerOf(account).state, { level: 30, chapter: cleared + 1 });
  }
  later(10);
  // The first place asks for chapter 30: it stays free.
  const { list, myPos, myRank } = await bots.next.ask(MsgId.operActRankActInfo, { id: Chapters });
  expect([list.map(({ name, param1 }) => [name, param1]), myPos, myRank?.param1]).toEqual([
    [
      ["", 0],
      [playerOf("best").state.name, 27],
      [playerOf("next").state.name, 26],
      [playerOf("third").state.name, 23],
    ],
    2,
    26,
  ]);

  later(17);
  later(17);
  const letters = Object.keys(chapters).map((account) =>
    playerOf(account).state.letters.filter(({ title }) => title.startsWith("章节榜")),
  );
  expect(letters.map((some) => some.map(({ title, awards }) => [title, awards[0].count]))).toEqual([
    [["章节榜第2名", 150]],
    [["章节榜第3名", 100]],
    [["章节榜第4名", 60]],
    [],
  ]);
});

it("counts the draws of its own week", async () => {
  const bot = await Bot.login(server.port, "lucky", server.password);
  const player = playerOf("lucky");
  player.state.level = 30;
  const summon = (count: number) => player.run(() => did(player, Deed.Summon, count));
  later(30);
  summon(50);
  // The rankings take turns: this one comes every third week.
  later(38);
  summon(12);
  const { myRank } = await bot.ask(MsgId.operActRankActInfo, { id: Summons });
  expect(myRank?.param1).toBe(12);
});
