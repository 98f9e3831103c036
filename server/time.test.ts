import { beforeEach, expect, it, vi } from "vitest";
import { MsgId } from "../src/net/schema/ProtoDict";
import { Bot } from "./test/bot";
import { useServer } from "./test/world";

const noon = new Date(2026, 4, 1, 12);

const server = useServer(noon);
beforeEach(() => void vi.setSystemTime(noon));

const minutes = 60;
const days = 24 * 60 * minutes;

/** What tells of stamina; other features have news of their own. */
const ofStamina: readonly number[] = [
  MsgId.actorMoneyUpdate,
  MsgId.actorEnergyTime,
  MsgId.storeEnergyInfo,
  MsgId.commShowAward,
  MsgId.commTipmsg,
];

/** Lets time pass for the server, which looks at its clock once a second. */
function wait(seconds: number): void {
  vi.setSystemTime(Date.now() + seconds * 1000);
  server.game.tick();
}

async function enter(account: string, stamina: number) {
  const bot = await Bot.login(server.port, account, server.password);
  const player = server.game.playerOf(account)!;
  player.run(() => {
    player.state.money = { 3: 60, 4: stamina };
  });
  await bot.ask(MsgId.actorBeatTime);
  bot.received.length = 0;
  /** What was sent since the last look. */
  const news = async () => {
    await bot.ask(MsgId.actorBeatTime);
    return bot.received.splice(0).filter(({ id }) => ofStamina.includes(id));
  };
  return { bot, player, news };
}

it("gives stamina back point by point, to those away at their return, and none beyond the limit", async () => {
  const { bot, player, news } = await enter("tired", 57);
  const next = player.state.staminaTime;
  wait(5 * minutes - 1);
  expect(await news()).toEqual([]);
  wait(1);
  expect(await news()).toMatchObject([
    { id: MsgId.actorMoneyUpdate, message: { moneyType: 4, count: 58 } },
    { id: MsgId.actorEnergyTime, message: { time: next + 5 * minutes } },
  ]);

  bot.socket.close();
  await bot.closed;
  wait(60 * minutes);
  const again = await Bot.login(server.port, "tired", server.password);
  const { list } = await again.next(MsgId.actorMoneyList);
  expect(list.find(({ moneyType }) => moneyType === 4)).toMatchObject({ count: 60 });
  expect(await again.next(MsgId.actorEnergyTime)).toMatchObject({ time: 0 });
});

it("lets nobody wait for a time that a wrong clock once showed", async () => {
  wait(365 * days);
  const { player, news } = await enter("early", 57);
  wait(-365 * days);
  const [change] = await news();
  expect(change).toMatchObject({ id: MsgId.actorEnergyTime, message: { time: player.state.staminaTime } });
  wait(5 * minutes);
  expect(player.state.money[4]).toBe(58);
});

it("sells stamina as often as the day allows, and anew on the next", async () => {
  const { bot, news } = await enter("buyer", 60);
  const buy = () => {
    bot.send(MsgId.storeEnergyBuy, { index: 1 });
    return news();
  };
  expect(await buy()).toMatchObject([
    { id: MsgId.actorMoneyUpdate, message: { moneyType: 3, count: 10 } },
    { id: MsgId.actorMoneyUpdate, message: { moneyType: 4, count: 90 } },
    { id: MsgId.storeEnergyInfo, message: { times: [1, 0] } },
    { id: MsgId.commShowAward },
  ]);
  expect(await buy()).toMatchObject([{ message: { msg: "今日购买次数已用完" } }]);
  const watch = () => {
    bot.send(MsgId.commGM, { msg: "@award 10 1 1" });
    return news();
  };
  expect(await watch()).toMatchObject([
    { id: MsgId.actorMoneyUpdate, message: { moneyType: 4, count: 110 } },
    { id: MsgId.storeEnergyInfo, message: { times: [1, 1] } },
    { id: MsgId.commShowAward },
  ]);
  expect(await watch()).toMatchObject([{ message: { msg: "今日购买次数已用完" } }]);

  wait(12 * 60 * minutes);
  expect(await buy()).toMatchObject([{ message: { msg: "钻石不足" } }]);
  // The client is told when it has noticed the new day itself.
  wait(9);
  expect(await news()).toEqual([]);
  wait(1);
  expect(await news()).toContainEqual({ id: MsgId.storeEnergyInfo, message: { times: [0, 0] } });
});

it.each([
  ["a day back", -1, 1, "今日购买次数已用完"],
  ["a day back, and on again", -1, 2, "今日购买次数已用完"],
  ["a year back, and on to the next day", -365, 2, "钻石不足"],
])("begins a new day only when it is later: %s", async (_what, change, looks, answer) => {
  const { bot, news } = await enter(`traveller ${_what}`, 60);
  const buy = async () => {
    bot.send(MsgId.storeEnergyBuy, { index: 1 });
    return (await news()).at(-1);
  };
  await buy();
  wait(change * days);
  if (looks > 1) {
    await news();
    wait(days);
  }
  expect(await buy()).toMatchObject({ message: { msg: answer } });
});
