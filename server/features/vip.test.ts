import { afterAll, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { type MsgId as Id, MsgId, type Request } from "../../src/net/schema/ProtoDict";
import type { Fields } from "../../src/net/schema/schema.js";
import { MoneyType } from "../../src/shared/money";
import { PrivilegeType } from "../../src/shared/tables/privileges";
import { grant } from "../goods";
import { privilege } from "../privileges";
import { Bot } from "../test/bot";
import { startServer } from "../test/world";

const noon = new Date(2026, 4, 1, 12).getTime();
const day = 86_400_000;

let server: Awaited<ReturnType<typeof startServer>>;
let bot: Bot;
let account = "";

beforeAll(async () => {
  vi.useFakeTimers({ toFake: ["Date"], now: noon });
  server = await startServer();
});
beforeEach(async (test) => {
  vi.setSystemTime(noon);
  account = `vip ${test.task.id}`;
  bot = await Bot.login(server.port, account, server.password);
});
afterAll(async () => {
  await server.stop();
  vi.useRealTimers();
});

const player = () => server.game.playerOf(account)!;
const diamonds = () => player().state.money[MoneyType.AWARD_DIAMOND] ?? 0;
const give = (type: MoneyType, count: number) =>
  player().run(() => void grant(player(), [{ type, id: 0, count }]));

/** Sends a request; gives the refusal, if there was one. */
async function ask<I extends Id>(id: I, message: Fields<Request<I>> = {}): Promise<string | undefined> {
  bot.received.length = 0;
  bot.send(id, message);
  await bot.ask(MsgId.actorBeatTime);
  const tip = bot.received.find((entry) => entry.id === MsgId.commTipmsg);
  return (tip?.message as { msg: string } | undefined)?.msg;
}

it("raises the VIP level with what is paid, and with it the limit of stamina", () => {
  const { state } = player();
  give(MoneyType.AWARD_Vip, 299);
  expect([state.vipLevel, state.vipExp, privilege(player(), PrivilegeType.EnergyMax)]).toEqual([1, 299, 10]);
  expect(state.staminaTime).toBeGreaterThan(0);
  give(MoneyType.AWARD_Vip, 1_000_000);
  expect(state.vipLevel).toBe(9);
});

it("gives the day's VIP gift once, and sells each reached level's gift once", async () => {
  expect(await ask(MsgId.actorVipLevelAward)).toBe("皇室特权尚未开启");
  player().state.systems.push(17);
  give(MoneyType.AWARD_Vip, 60);
  await ask(MsgId.actorVipLevelAward);
  expect([diamonds(), await ask(MsgId.actorVipLevelAward), diamonds()]).toEqual([10, "今天已经领取过了", 10]);
  const buy = (level: number) => ask(MsgId.actorVipBuy, { level });
  expect([await buy(2), await buy(1)]).toEqual(["VIP等级不足", "钻石不足"]);
  give(MoneyType.AWARD_DIAMOND, 200);
  expect([await buy(1), await buy(1), diamonds()]).toEqual([undefined, "礼包已购买", 110]);
  vi.setSystemTime(noon + day);
  expect(await ask(MsgId.actorVipLevelAward)).toBeUndefined();
});

it("lets a card grant its privileges and a gift a day until it runs out; paid early, it lasts longer", async () => {
  const daily = () => ask(MsgId.monthCardDaily, { id: 1 });
  const isFast = () => privilege(player(), PrivilegeType.GameSpeed) > 0;
  expect([await daily(), isFast()]).toEqual(["特权卡未激活", false]);
  await ask(MsgId.commGM, { msg: "@recharge 600" });
  expect([diamonds(), await daily(), diamonds(), await daily()]).toEqual([
    120,
    undefined,
    180,
    "今天已经领取过了",
  ]);
  vi.setSystemTime(noon + 6 * day);
  await ask(MsgId.commGM, { msg: "@recharge 600" });
  vi.setSystemTime(noon + 13.9 * day);
  expect([isFast(), await daily()]).toEqual([true, undefined]);
  vi.setSystemTime(noon + 14 * day);
  expect([isFast(), await daily()]).toEqual([false, "特权卡未激活"]);
});
