import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { MoneyType } from "../../src/shared/money";
import { Bot } from "../test/bot";
import { startServer } from "../test/world";

const day = 86_400_000;
const start = new Date(2026, 4, 1, 12).getTime();

let server: Awaited<ReturnType<typeof startServer>>;
beforeAll(async () => {
  vi.useFakeTimers({ toFake: ["Date"], now: start });
  server = await startServer();
});
afterAll(async () => {
  await server.stop();
  vi.useRealTimers();
});

it("gives each deal of the market once a day, or all paid ones together before the first", async () => {
  const bot = await Bot.login(server.port, "customer", server.password);
  const player = server.game.playerOf("customer")!;
  /** Sends a developer's command; gives the refusal, if there was one. */
  const say = async (msg: string) => {
    bot.received.length = 0;
    bot.send(MsgId.commGM, { msg });
    await bot.ask(MsgId.actorBeatTime);
    const tip = bot.received.find(({ id }) => id === MsgId.commTipmsg)?.message as
      | { msg: string }
      | undefined;
    return tip?.msg;
  };
  const diamonds = () => player.state.money[MoneyType.AWARD_DIAMOND] ?? 0;
  player.run(() => {
    player.state.level = 30;
  });
  expect(await say("@recharge 511")).toBe("活动已结束");

  // The first market comes a week after the hubs.
  vi.setSystemTime(start + 7 * day);
  expect([await say("@award 10 50 1"), await say("@award 10 50 1"), diamonds()]).toEqual([
    undefined,
    "已达购买上限",
    20,
  ]);
  expect([await say("@recharge 514"), await say("@recharge 512"), diamonds()]).toEqual([
    undefined,
    "已达购买上限",
    20 + 480,
  ]);
  vi.setSystemTime(start + 8 * day);
  expect([await say("@recharge 512"), await say("@recharge 514"), await say("@recharge 511")]).toEqual([
    undefined,
    "今日优惠已失效",
    undefined,
  ]);
});
