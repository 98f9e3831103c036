import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { afterEach, expect, it } from "vitest";
import { MsgId } from "../src/net/schema/ProtoDict";
import { Bot } from "./test/bot";
import { makeWorld } from "./test/world";

const world = makeWorld();
let child: ChildProcess;
let log = "";

async function start(): Promise<number> {
  const script = fileURLToPath(new URL("test/serve.ts", import.meta.url));
  child = spawn(process.execPath, ["--import", "tsx", script, world.state, world.resources]);
  child.stderr!.on("data", (text) => {
    log += text;
  });
  const [line] = await once(child.stdout!, "data");
  child.stdout!.on("data", (text) => {
    log += text;
  });
  return Number(line);
}

afterEach(() => {
  child.kill("SIGKILL");
  world.remove();
});

it("has every answered change after it was killed in the middle of play", async () => {
  const answered = new Map<string, string>();
  for (const round of [1, 2]) {
    const port = await start();
    const { password } = JSON.parse(readFileSync(join(world.state, "settings.json"), "utf8"));
    const bot = await Bot.login(port, "player", password);
    const { list } = await bot.next(MsgId.commSettingInfo);
    const kept = new Map(list.map(({ key, val }) => [key, val]));
    for (const [key, val] of answered) expect(kept.get(key)).toBe(val);

    bot.received.length = 0;
    for (let n = 0; n < 200; n++) bot.send(MsgId.commSettingUpdate, { key: `VipTab${n}`, val: `${round}` });
    while (bot.received.length < 20 * round) await new Promise((resolve) => setImmediate(resolve));
    child.kill("SIGKILL");
    await bot.closed;
    for (const { message } of bot.received) {
      const { key, val } = message as { key: string; val: string };
      answered.set(key, val);
    }
    expect(log).not.toContain(password);
  }
  expect(answered.size).toBeGreaterThan(20);
});
