import { expect, it, vi } from "vitest";
import type { Result } from "../../src/battle/rules/log/rests";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { Bot } from "../test/bot";
import { useServer } from "../test/world";
import { mainline } from "./battle/awards";

const server = useServer(new Date(2026, 4, 1, 12));

it("names the last ten who have cleared a chapter, each once, with the heroes of that day", async () => {
  const { game } = server;
  const players = Array.from({ length: 12 }, (_, index) => game.createPlayer(`player ${index}`));
  const clear = (index: number, chapter: number, isWon = true) => {
    vi.setSystemTime(Date.now() + 1000);
    const player = players[index];
    player.run(() => void mainline.settle(player, chapter, { days: 3, isWon } as Result));
  };
  for (const index of players.keys()) clear(index, 2);
  clear(5, 2);
  clear(7, 3);
  clear(8, 3, false);
  players[5].run(() => {
    players[5].state.heroes[1].level = 30;
  });
  const bot = await Bot.login(server.port, "guest", server.password);
  const recent = async (id: number) => (await bot.ask(MsgId.fubenRecent, { id })).list;
  const ids = async (chapter: number) => (await recent(chapter)).map(({ actorId }) => actorId);
  const idOf = (index: number) => players[index].state.actorId;
  expect(await ids(2)).toEqual([5, 11, 10, 9, 8, 7, 6, 4, 3, 2].map(idOf));
  expect([await ids(3), await ids(1)]).toEqual([[idOf(7)], []]);
  const [{ name, head, frame, hero }] = await recent(2);
  expect([name, head, frame]).toEqual([players[5].state.name, 3, 101]);
  expect(hero.map(({ id, level }) => [id, level])).toEqual(players[5].state.lineUp.map((id) => [id, 1]));
});
