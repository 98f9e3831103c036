import { expect, it, vi } from "vitest";
import { MsgId } from "../../../src/net/schema/ProtoDict";
import { sendLetter } from "../../letters";
import { Bot } from "../../test/bot";
import { useServer } from "../../test/world";

const noon = new Date(2026, 4, 1, 12);
const day = 86_400_000;

const server = useServer(noon);

async function enter(account: string) {
  const bot = await Bot.login(server.port, account, server.password);
  const { list, isClear } = await bot.next(MsgId.mailList);
  expect(isClear).toBe(true);
  const player = server.game.playerOf(account)!;
  /** All that a request brings about letters and awards. */
  const after = async (ask: () => void) => {
    bot.received.length = 0;
    ask();
    await bot.ask(MsgId.actorBeatTime);
    const told: number[] = [MsgId.mailList, MsgId.mailDelete, MsgId.commShowAward, MsgId.commTipmsg];
    return bot.received.filter(({ id }) => told.includes(id));
  };
  return { bot, player, after, list };
}
const titles = (list: readonly { title: string }[]) => list.map(({ title }) => title);

it("hands over what lay in a letter once, and takes no letter away before", async () => {
  const { bot, player, after } = await enter("reader");
  player.run(() => {
    player.state.letters = [];
    sendLetter(player, { title: "race", text: "", awards: [{ type: 3, id: 0, count: 5 }], name: "race 1" });
    sendLetter(player, { title: "race", text: "", awards: [{ type: 3, id: 0, count: 5 }], name: "race 1" });
    sendLetter(player, { title: "thanks", text: "" });
  });
  const { list } = await bot.next(MsgId.mailList);
  expect(player.state.letters).toHaveLength(2);
  const mailIds = [list[0].mailId];
  const diamonds = player.state.money[3] ?? 0;

  const ask = (id: 22 | 23 | 25) => after(() => bot.send(id, { mailIds }));
  expect(await ask(MsgId.mailRead)).toMatchObject([
    { id: MsgId.mailList, message: { list: [{ status: 1 }] } },
  ]);
  expect(await ask(MsgId.mailDelete)).toEqual([]);
  expect(await ask(MsgId.mailGetAtt)).toMatchObject([
    { id: MsgId.commShowAward, message: { list: [{ type: 3, count: 5 }] } },
    { id: MsgId.mailDelete, message: { mailIds } },
  ]);
  expect(await ask(MsgId.mailGetAtt)).toEqual([]);
  expect(player.state.money[3]).toBe(diamonds + 5);
  expect(titles(player.state.letters)).toEqual(["thanks"]);
});

it("keeps a letter whose contents cannot be given", async () => {
  const { bot, player, after } = await enter("early");
  player.run(() => {
    player.state.letters = [];
    sendLetter(player, { title: "future", text: "", awards: [{ type: 999, id: 1, count: 1 }] });
  });
  const { list } = await bot.next(MsgId.mailList);
  const answer = await after(() => bot.send(MsgId.mailGetAtt, { mailIds: [list[0].mailId] }));
  expect(answer).toMatchObject([{ id: MsgId.commTipmsg }]);
  expect(player.state.letters).toHaveLength(1);
});

it("writes when the time has come, also to players who are away, and keeps letters for a year", async () => {
  const first = await enter("new");
  expect(titles(first.list)).toEqual(["欢迎来菜园"]);
  first.bot.socket.close();
  await first.bot.closed;

  vi.setSystemTime(noon.getTime() + 61 * day);
  const second = await enter("new");
  expect(titles(second.list).slice(1)).toEqual([
    "第三天的早饭",
    expect.stringContaining("的来信"),
    expect.stringContaining("的来信"),
  ]);
  vi.setSystemTime(noon.getTime() + 366 * day);
  const third = await enter("new");
  expect(titles(third.list)).not.toContain("欢迎来菜园");
  expect(titles(third.list)).toContain("第三天的早饭");
});

it.each([
  ["三豆成兵 ", [0, 1]],
  ["constructor", [1, 1]],
])("takes the gift code %j once", async (cdkey, answers) => {
  const { bot, after } = await enter(`code ${cdkey}`);
  const redeem = async () => {
    const [news] = await after(() => bot.send(MsgId.commCdkey, { cdkey }));
    const { status } = await bot.next(MsgId.commCdkey);
    expect(news.id).toBe(status ? MsgId.commTipmsg : MsgId.commShowAward);
    return status;
  };
  expect([await redeem(), await redeem()]).toEqual(answers);
});
