import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { MoneyType } from "../../src/shared/money";
import { grant } from "../goods";
import { Bot } from "../test/bot";
import { startServer } from "../test/world";
import { winDays } from "./chapters";

const noon = new Date(2026, 4, 1, 12).getTime();
const account = "alchemist";
const alchemy = 2;

let server: Awaited<ReturnType<typeof startServer>>;
let bot: Bot;

beforeAll(async () => {
  vi.useFakeTimers({ toFake: ["Date"], now: noon });
  server = await startServer();
  bot = await Bot.login(server.port, account, server.password);
});
afterAll(async () => {
  await server.stop();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const player = () => server.game.playerOf(account)!;
const held = (type: MoneyType) => player().state.money[type] ?? 0;

async function brew(count: number) {
  await bot.ask(MsgId.actorBeatTime);
  bot.received.length = 0;
  bot.send(MsgId.alchemyAlchemy, { id: alchemy, ts: count });
  await bot.ask(MsgId.actorBeatTime);
  const last = (id: MsgId) => bot.received.find((entry) => entry.id === id)?.message;
  return last(MsgId.alchemyAlchemy) ?? last(MsgId.commTipmsg);
}

it("has one free draw a day, sells four more, and multiplies what the last cleared chapter yields", async () => {
  expect(await brew(1)).toMatchObject({ msg: "先通关一章再来" });
  player().run(() => {
    const days = server.game.tables.mainlineconfig[3].chaptMaxNum;
    winDays(player(), 3, days);
    grant(player(), [{ type: MoneyType.AWARD_DIAMOND, id: 0, count: 59 }]);
  });
  const potions = held(MoneyType.AWARD_HeroExp);
  vi.spyOn(Math, "random").mockReturnValueOnce(0.95);
  const award = { type: MoneyType.AWARD_HeroExp, count: 5 * 16 };
  expect(await brew(1)).toMatchObject({ id: 2, times: 1, isAd: 0, list: [{ critical: 50_000, award }] });
  expect([held(MoneyType.AWARD_HeroExp) - potions, held(MoneyType.AWARD_DIAMOND)]).toEqual([80, 59]);
  expect(await brew(4)).toMatchObject({ msg: "钻石不足" });
  expect(await brew(3)).toMatchObject({ times: 4 });
  expect(held(MoneyType.AWARD_DIAMOND)).toBe(14);
  for (const count of [2, 0, -1, 0.5]) expect(await brew(count)).toMatchObject({ msg: "今日次数已用完" });
  vi.setSystemTime(noon + 86_400_000);
  expect(await brew(1)).toMatchObject({ times: 1 });
  expect(held(MoneyType.AWARD_DIAMOND)).toBe(14);
});
