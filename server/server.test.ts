import { once } from "node:events";
import { get } from "node:http";
import { connect } from "node:net";
import { describe, expect, it, vi } from "vitest";
import { type MsgId as Id, MsgId } from "../src/net/schema/ProtoDict";
import { syncFolder } from "./disk";
import { loginPushes } from "./loginPushes";
import { Bot } from "./test/bot";
import { startServer, useServer } from "./test/world";
import { Turns } from "./turns";

const server = useServer();
let accounts = 0;

/** A player who has just arrived on the home screen. */
const enter = (account = `player${++accounts}`) => Bot.login(server.port, account, server.password);
const statusOf = (path: string, host = "localhost") =>
  new Promise((resolve) => {
    get({ port: server.port, path, headers: { host } }, ({ statusCode }) => resolve(statusCode));
  });
/** What arrived since the last look, without the quests: they hear of everything. */
const taken = (bot: Bot) => bot.received.splice(0).filter(({ id }) => id !== MsgId.questDailyUpdate);
const idsOf = (bot: Bot) => taken(bot).map(({ id }) => id);

/** Sends a request; everything that it brought, up to the answer of a heartbeat behind it. */
async function effects<I extends Id>(bot: Bot, id: I, message: Parameters<typeof bot.send<I>>[1]) {
  bot.received.length = 0;
  bot.send(id, message);
  await bot.ask(MsgId.actorBeatTime);
  return taken(bot);
}

describe("login", () => {
  it("creates the actor once and sends its state in the order that the client needs", async () => {
    const bot = await Bot.connect(server.port);
    const pwd = server.password;
    expect(await bot.ask(MsgId.loginCheckPwd, { srvId: 1, account: "new", pwd })).toMatchObject({
      errorCode: 0,
    });
    expect((await bot.ask(MsgId.loginActorList)).list).toEqual([]);
    const { actorId, name, errorCode } = await bot.ask(MsgId.loginCreateActor, { srvId: 1 });
    expect({ errorCode, hasId: actorId > 0 }).toEqual({ errorCode: 0, hasId: true });
    bot.send(MsgId.loginEnterGame, { actorId });
    bot.send(MsgId.actorBeatTime);
    await bot.next(MsgId.actorBeatTime);
    const player = server.game.playerOf("new")!;
    // Some have nothing to tell yet, others come as several messages.
    const served = loginPushes.filter((id) => [server.game.views.get(id)?.(player) ?? []].flat().length > 0);
    expect([...new Set(idsOf(bot))]).toEqual([MsgId.loginEnterGame, ...served]);

    const again = await Bot.connect(server.port);
    await again.ask(MsgId.loginCheckPwd, { srvId: 1, account: "new", pwd });
    const { last, list } = await again.ask(MsgId.loginActorList);
    expect(list[last]).toMatchObject({ actorId, name, level: 1 });
    expect(await again.ask(MsgId.loginCreateActor)).toMatchObject({ errorCode: -15, actorId: 0 });
    expect(await again.ask(MsgId.loginEnterGame, { actorId: actorId + 1 })).toMatchObject({ ret: -7 });
  });

  it.each([
    ["a wrong password", { pwd: "0".repeat(32) }, 1],
    ["no account", { account: "" }, 2],
    ["another server", { srvId: 2 }, 7],
    ["a banned account", { account: "banned" }, -18],
  ])("refuses %s, and serves nothing before the password", async (_what, change, errorCode) => {
    if (errorCode === -18) {
      await enter("banned");
      const banned = server.game.playerOf("banned")!;
      banned.run(() => Object.assign(banned.state, { banned: true }));
    }
    const bot = await Bot.connect(server.port);
    bot.send(MsgId.loginActorList);
    bot.send(MsgId.commSettingUpdate, { key: "OpenAnim", val: "1" });
    const account = { srvId: 1, account: "somebody", pwd: server.password };
    expect(await bot.ask(MsgId.loginCheckPwd, { ...account, ...change })).toMatchObject({ errorCode });
    expect(bot.received).toEqual([]);
  });

  it("tells the older socket of an account and closes it, whose end harms nobody", async () => {
    const [old, now] = [await enter("twice"), await enter("twice")];
    await old.next(MsgId.loginOther);
    await old.closed;
    expect(await now.ask(MsgId.commSettingUpdate, { key: "OpenAnim", val: "1" })).toMatchObject({ val: "1" });
  });

  it("takes sockets from its own page alone, and hides the password from strange host names", async () => {
    await expect(Bot.connect(server.port, "http://other.example")).rejects.toThrow("403");
    const list = "/resources/GameConfig/ServerList.json";
    expect(await statusOf(list, "other.example")).toBe(404);
    expect(await statusOf(list)).toBe(200);
  });

  it("survives addresses that are none", async () => {
    expect(await statusOf("http://[")).toBe(400);
    expect(await statusOf("/%ff")).toBe(400);
    expect(await statusOf("//")).toBe(400);
    expect(await statusOf("/")).toBe(404);
  });
});

it.each([
  ["an unknown protocol", "other", "400"],
  ["that of the page server, which has none here", "vite-hmr", "400"],
])("closes sockets of %s, and survives one that breaks off", async (_what, protocol, status) => {
  const lines = [
    "GET / HTTP/1.1",
    `Host: 127.0.0.1:${server.port}`,
    `Origin: http://127.0.0.1:${server.port}`,
    "Connection: Upgrade",
    "Upgrade: websocket",
    `Sec-WebSocket-Protocol: ${protocol}`,
  ];
  const ask = () => {
    const socket = connect({ port: server.port, host: "127.0.0.1", allowHalfOpen: true });
    socket.write(`${lines.join("\r\n")}\r\n\r\n`);
    return socket;
  };
  const count = () => new Promise((resolve) => server.http.getConnections((_, open) => resolve(open)));
  const before = await count();
  const [answer] = await once(ask(), "data");
  expect(String(answer)).toContain(status);
  const broken = ask();
  await once(broken, "ready");
  broken.resetAndDestroy();
  await vi.waitUntil(async () => (await count()) === before);
});

it("lets nobody wait at the door for ever, nor keep it shut", async () => {
  const late = await Bot.connect(server.port);
  vi.spyOn(performance, "now").mockReturnValue(performance.now() + 40_000);
  server.game.tick();
  vi.mocked(performance.now).mockRestore();
  await late.closed;

  const [first] = await Promise.all(Array.from({ length: 101 }, () => Bot.connect(server.port)));
  await first.closed;
  await enter();
});

it("refuses a folder in which another server plays, and tells where that one is", async () => {
  const again = { ...server.world, remove: () => {} };
  await expect(startServer(again)).rejects.toThrow(`runs already at http://localhost:${server.port}`);
});

it("tells a new player when there is no place for one", async () => {
  const bot = await Bot.connect(server.port);
  await bot.ask(MsgId.loginCheckPwd, { srvId: 1, account: "late", pwd: server.password });
  vi.spyOn(server.game, "createPlayer").mockImplementationOnce(() => {
    throw new Error("disk full");
  });
  expect(await bot.ask(MsgId.loginCreateActor)).toMatchObject({ errorCode: -3 });
  expect(await bot.ask(MsgId.loginCreateActor)).toMatchObject({ errorCode: 0 });
});

describe("requests", () => {
  /** The disk does not take the next changes. */
  const refuseOnce = () => {
    vi.spyOn(server.game.saves.journal, "write").mockRejectedValueOnce(new Error("disk full"));
  };

  it("survives frames that are none, and answers what it does not serve", async () => {
    const bot = await enter();
    bot.socket.send(Buffer.alloc(3));
    bot.socket.send(Buffer.from(Array.from({ length: 60 }, (_, i) => (i * 89) % 251)));
    bot.sendFrame(999, new Uint8Array());
    bot.sendFrame(MsgId.commSettingUpdate, Uint8Array.of(0x0a, 0xff, 0xff, 0xff, 0x7f));
    const refused = await effects(bot, MsgId.loginDeleteActor, {});
    expect(refused).toMatchObject([{ id: MsgId.commTipmsg, message: { type: 1 } }]);
  });

  it("grants by developer command only with the right, and moves on what waited for a level", async () => {
    const account = `player${++accounts}`;
    const bot = await enter(account);
    const command = { msg: "@award 1 0 35" };
    expect(await effects(bot, MsgId.commGM, command)).toMatchObject([{ id: MsgId.commTipmsg }]);

    server.game.settings.developers.push(account);
    // On some days the blessing, which opens with all this, makes a hero stronger: that comes last.
    const told = (await effects(bot, MsgId.commGM, command)).slice(0, 7);
    expect(told).toMatchObject([
      {
        id: MsgId.actorUpdateProp,
        message: {
          values: [
            { type: 1, value: 3 },
            { type: 2, value: 5 },
          ],
        },
      },
      { id: MsgId.actorLevelTime },
      { id: MsgId.actorMoneyUpdate, message: { moneyType: 3, count: 20 } },
      { id: MsgId.actorMoneyUpdate, message: { moneyType: 4, count: 80 } },
      { id: MsgId.actorLevelAward, message: { oldLv: 1, newLv: 3, list: [{ count: 20 }, { count: 20 }] } },
      { id: MsgId.commShowAward, message: { way: 0, list: [{ type: 1, count: 35 }] } },
      { id: MsgId.actorUpdateSysUnlock, message: { sysId: 14, flag: 1 } },
    ]);
  });

  it("takes a price or changes nothing at all", async () => {
    const bot = await enter("buyer");
    const unlock = () => effects(bot, MsgId.actorAvatarUnlock, { id: 4 });
    expect(await unlock()).toMatchObject([{ id: MsgId.commTipmsg, message: { msg: "金币不足" } }]);
    const player = server.game.playerOf("buyer")!;
    player.run(() => {
      player.state.money[2] = 7;
    });
    expect(await unlock()).toMatchObject([
      { id: MsgId.actorMoneyUpdate, message: { moneyType: 2, count: 2 } },
      { id: MsgId.actorAvatarUnlock, message: { id: 4 } },
      // Its bonus makes the heroes stronger.
      { id: MsgId.actorUpdateProp },
    ]);
    expect(await unlock()).toMatchObject([{ id: MsgId.commTipmsg }]);

    player.run(() => {
      player.state.money[2] = 1000;
      throw new Error("a fault in the middle");
    });
    expect(player.state.money[2]).toBe(2);
  });

  it("writes many changes at once", async () => {
    const bot = await enter("hasty");
    const writes = vi.spyOn(server.game.playerOf("hasty")!, "store");
    bot.received.length = 0;
    for (let n = 0; n < 250; n++) bot.send(MsgId.commSettingUpdate, { key: `VipTab${n}`, val: "1" });
    await bot.ask(MsgId.actorBeatTime);
    expect(bot.received).toHaveLength(250);
    expect(writes.mock.calls.length).toBeLessThan(125);
  });

  it("lets go of a client who does not read", async () => {
    await enter("deaf");
    const { socket } = server.game.connections.get("deaf")!;
    const closed = once(socket, "close");
    Object.defineProperty(socket, "bufferedAmount", { value: 2 ** 23 });
    server.game.playerOf("deaf")!.run(() => server.game.playerOf("deaf")!.push(MsgId.actorInit));
    await closed;
  });

  it("takes back what the disk refused, and goes on when it takes writes again", async () => {
    const bot = await enter("unlucky");
    const set = (val: string) => effects(bot, MsgId.commSettingUpdate, { key: "GiftShop", val });
    await set("1");
    refuseOnce();
    bot.received.length = 0;
    bot.send(MsgId.commSettingUpdate, { key: "GiftShop", val: "2" });
    expect(await bot.next(MsgId.commTipmsg)).toMatchObject({ type: 8 });
    expect(server.game.playerOf("unlucky")!.state.settings.GiftShop).toBe("1");
    expect(await set("3")).toMatchObject([{ message: { val: "3" } }]);
  });

  it("answers what has nothing to do with a change that the disk refused", async () => {
    const bot = await enter("patient");
    refuseOnce();
    bot.received.length = 0;
    bot.send(MsgId.actorBeatTime);
    bot.send(MsgId.commSettingUpdate, { key: "GiftShop", val: "2" });
    bot.send(MsgId.actorRename, { name: "短" });
    await bot.next(MsgId.commTipmsg);
    expect(idsOf(bot)).toEqual([MsgId.actorBeatTime, MsgId.actorRename]);
  });

  it("serves the others while some ask for much", async () => {
    const dear = 15;
    let served = 0;
    server.game.turns.length = new Turns().length;
    server.game.requests.set(MsgId.commQuestion, () => {
      served += 1;
      const end = performance.now() + dear;
      while (performance.now() < end);
      return undefined;
    });
    const greedy = await Promise.all(Array.from({ length: 8 }, () => enter()));
    const other = await enter();
    for (const bot of greedy) for (let n = 0; n < 40; n++) bot.send(MsgId.commQuestion);
    await vi.waitUntil(() => served > 0);
    // What they ask for has one turn together, then he is served.
    await other.ask(MsgId.actorBeatTime);
    expect(served).toBeLessThan(40);
    for (const bot of greedy) bot.socket.terminate();
    server.game.requests.delete(MsgId.commQuestion);
    server.game.turns.length = Number.POSITIVE_INFINITY;
  });

  it("leaves a new player whole whose first change the disk refused", async () => {
    const player = server.game.createPlayer("fresh");
    refuseOnce();
    player.run(() => {});
    await server.game.saves.done();
    const { list } = await (await enter("fresh")).next(MsgId.actorMoneyList);
    expect(list.find(({ moneyType }) => moneyType === 4)).toMatchObject({ count: 60 });
  });

  it("answers a change that is written, though its folder cannot be synced", async () => {
    await expect(syncFolder("no such folder")).resolves.toBeUndefined();
  });

  it("renames for free once, then for its price", async () => {
    const bot = await enter("renamer");
    const rename = async (name: string) => (await bot.ask(MsgId.actorRename, { name })).err;
    expect(await rename("短")).toBe(-16);
    expect(await rename("名字实在太长了")).toBe(-17);
    expect(await rename("a b c d")).toBe(-12);
    // Letters that nobody sees.
    expect(await rename("\u3164\u3164\u3164")).toBe(-12);
    expect(await rename("新的名字")).toBe(0);
    expect(await bot.ask(MsgId.actorRenameInfo)).toMatchObject({ first: 1 });
    expect(await rename("新的名字")).toBe(-6);
    const paid = await effects(bot, MsgId.actorRename, { name: "另一个名" });
    expect(paid).toMatchObject([{ id: MsgId.commTipmsg, message: { msg: "钻石不足" } }]);
  });

  it("keeps the settings of the client and no others", async () => {
    const bot = await enter();
    const stored = { key: "GuideKey12", val: "1" };
    expect(await effects(bot, MsgId.commSettingUpdate, stored)).toMatchObject([{ message: stored }]);
    for (const bad of [
      { key: "__proto__", val: "1" },
      { key: "TowerId", val: "1".repeat(17) },
    ]) {
      expect(await effects(bot, MsgId.commSettingUpdate, bad)).toMatchObject([{ id: MsgId.commTipmsg }]);
    }
  });
});

describe("login web service", () => {
  const ask = async (path: string, query: Record<string, string>, rest = "") => {
    const address = `http://127.0.0.1:${server.port}/login/${path}?${new URLSearchParams(query)}${rest}`;
    return (await fetch(address)).json();
  };

  it("leads a checked account to the socket, and nobody who changed its ticket", async () => {
    expect(await ask("last", { player_uid: "web & co" })).toBe(1);
    expect(await ask("last", { player_uid: "web & co", session: "guess" })).toBe(2);
    const { lastserver, params } = await ask("last", { player_uid: "web & co", session: server.password });
    expect(lastserver).toMatchObject({ last_server: [], default_server: { server_id: 1 } });

    expect(await ask("enter", { serverId: "1" }, `&${params.replace("web", "wep")}`)).toBe(2);
    expect(await ask("enter", { serverId: "2" }, `&${params}`)).toBe(3);
    const { user, pwd, isnew, srvport } = await ask("enter", { serverId: "1" }, `&${params}`);
    expect({ user, isnew }).toEqual({ user: "web & co", isnew: "1" });
    await Bot.login(srvport, user, pwd);
    const other = await Bot.connect(server.port);
    expect(await other.ask(MsgId.loginCheckPwd, { srvId: 1, account: "bob", pwd })).toMatchObject({
      errorCode: 1,
    });
  });
});
