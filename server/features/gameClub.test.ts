import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { Bot } from "../test/bot";
import { startServer } from "../test/world";

const Day = 86_400_000;
let server: Awaited<ReturnType<typeof startServer>>;

beforeAll(async () => {
  vi.useFakeTimers({ toFake: ["Date"], now: new Date(2026, 4, 1, 12).getTime() });
  server = await startServer();
});
afterAll(async () => {
  await server.stop();
  vi.useRealTimers();
});

it("thanks once a day for a visit and for a like, and with a chest for the tenth time", async () => {
  const bot = await Bot.login(server.port, "club", server.password);
  /** What a claim brought, or why it brought nothing. */
  const claim = async (flag: number) => {
    bot.received.length = 0;
    bot.send(MsgId.commWxClubAward, { flag });
    await bot.ask(MsgId.actorBeatTime);
    const last = (id: MsgId) => bot.received.findLast((entry) => entry.id === id)?.message;
    const tip = last(MsgId.commTipmsg) as { msg: string } | undefined;
    const shown = last(MsgId.commShowAward) as { list: { type: number }[] } | undefined;
    return tip?.msg ?? shown!.list.map(({ type }) => type);
  };
  const diamonds = [3];
  const potions = [16];
  expect(await claim(1)).toBe("先去游戏圈逛一逛");
  expect(await claim(3)).toBe("没有这份奖励");
  for (let day = 1; day <= 4; day++) {
    bot.send(MsgId.commWxClubVisit);
    expect([await claim(1), await claim(2), await claim(1)]).toEqual([diamonds, potions, "今天已经领过了"]);
    vi.setSystemTime(Date.now() + Day);
  }
  bot.send(MsgId.commWxClubVisit);
  expect([await claim(1), await claim(2)]).toEqual([diamonds, [...potions, 6]]);
  expect(server.game.playerOf("club")!.state.club).toEqual({ claims: 10, visits: 1, claimed: [1, 2] });
});
