import { rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { afterAll, afterEach, expect, it, vi } from "vitest";
import { MsgId } from "../src/net/schema/ProtoDict";
import { Bot } from "./test/bot";
import { makeWorld, startServer } from "./test/world";

const world = makeWorld();
let server: Awaited<ReturnType<typeof startServer>>;
const said = vi.spyOn(console, "error").mockReturnValue();

/** Starts the server again on the same folder. */
async function start() {
  server = await startServer({ ...world, remove: () => {} });
}
const enter = async (account: string) =>
  (await Bot.login(server.port, account, server.password)).socket.close();
async function create(account: string) {
  const bot = await Bot.connect(server.port);
  await bot.ask(MsgId.loginCheckPwd, { srvId: 1, account, pwd: server.password });
  const { errorCode } = await bot.ask(MsgId.loginCreateActor, { srvId: 1 });
  bot.socket.close();
  return errorCode;
}

afterEach(() => server.stop());
afterAll(world.remove);

it("refuses nobody but the account whose file is damaged, and names the file", async () => {
  await start();
  for (const account of ["ann", 'b"ob', "cem"]) await enter(account);
  await server.stop();
  const file = (id: number) => join(world.state, `players/${id}.json`);
  writeFileSync(file(2), '{"account":"b\\"ob","actorId":2,"na');
  await start();
  expect(said.mock.lastCall![0]).toContain(file(2));
  await enter("ann");
  expect([await create('b"ob'), await create("new")]).toEqual([-4, 0]);
  await server.stop();

  // Nobody can say whose this was.
  writeFileSync(file(3), "");
  await start();
  await enter("ann");
  expect([await create("cem"), await create("newer")]).toEqual([-4, -4]);
});

it("lays a damaged world aside, and says so", async () => {
  await start();
  await server.stop();
  writeFileSync(join(world.state, "world.json"), '{"rankings":');
  await start();
  expect(said).toHaveBeenCalledWith(expect.stringContaining("world.json.damaged"), expect.anything());
  await enter("ann");
});

const settings = join(world.state, "settings.json");

it.each(["", "{}", '{"password":'])(
  "does not make new passwords in place of the settings %j",
  async (text) => {
    await start();
    await server.stop();
    writeFileSync(settings, text);
    await expect(start()).rejects.toThrow("settings.json is damaged");
    // As if the process had ended.
    for (const file of [settings, join(world.state, "running.json")]) rmSync(file);
  },
);
