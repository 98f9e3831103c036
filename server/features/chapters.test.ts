import { expect, it } from "vitest";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { Bot } from "../test/bot";
import { useServer } from "../test/world";
import { winDays } from "./chapters";

const server = useServer();

it("opens each chest once, when its day is won", async () => {
  const bot = await Bot.login(server.port, "climber", server.password);
  const player = server.game.playerOf("climber")!;
  const chests = server.game.tables.mainlineconfig[1].chaptChestAward;
  const claim = async (id: number) => {
    bot.received.length = 0;
    bot.send(MsgId.fubenLevelAward, { id });
    await bot.ask(MsgId.actorBeatTime);
    return bot.received.splice(0);
  };
  const refused = [{ id: MsgId.commTipmsg }];
  expect([await claim(1), await claim(99)]).toMatchObject([refused, refused]);

  player.run(() => winDays(player, 1, 2));
  const granted = await claim(1);
  const days = chests.filter(([day]) => day <= 2).map(([day]) => day);
  expect(granted.at(-1)).toMatchObject({ id: MsgId.fubenLevelAward, message: { id: 1, lvId: days } });
  // Goods of a kind come as one.
  const shown = granted.find(({ id }) => id === MsgId.commShowAward)!.message as { list: { type: number }[] };
  expect(shown.list.filter(({ type }) => type === 3)).toHaveLength(1);
  expect(await claim(1)).toMatchObject(refused);

  // A worse battle takes nothing back.
  player.run(() => winDays(player, 1, 1));
  expect(player.state.chapterDays).toBe(2);
});

it("begins no chapter anew whose victory comes to light as its player sets out", async () => {
  const bot = await Bot.login(server.port, "winner", server.password);
  const player = server.game.playerOf("winner")!;
  const setOut = async () => {
    bot.received.length = 0;
    bot.send(MsgId.fubenBattle, { id: 1, isNew: 0 });
    await bot.ask(MsgId.actorBeatTime);
    return bot.received.some(({ id }) => id === MsgId.fubenBattle);
  };
  expect(await setOut()).toBe(true);
  player.run(() => {
    const days = server.game.tables.mainlineconfig[1].chaptMaxNum;
    player.state.battle!.end = { days, isWon: true, merges: 0, bosses: 1, damage: 0, stages: {} };
  });
  expect([await setOut(), player.state.chapter]).toEqual([false, 1]);
  expect(await setOut()).toBe(true);
});
