/**
 * Players in a process of their own, so that they don't slow the server: `crowd.ts <address> <name> <honest> <busy>
 * <seconds>`. Prints a line when all are there, then how long the honest ones waited, see `Waits`. The busy ones send
 * without a pause.
 */
import { setTimeout as sleep } from "node:timers/promises";
import { Bot } from "../server/test/bot";
import { MsgId } from "../src/net/schema/ProtoDict";
import type { Waits } from "./flood";

const [address, name, ...numbers] = process.argv.slice(2);
const [honest, busy, seconds] = numbers.map(Number);

/** So many sign in at a time: the server's door is narrow. */
const AtOnce = 40;
/** Milliseconds between two requests of an honest player: a heartbeat, then something that is kept. */
const Pause = 1500;
/** Bytes that a busy one has on the way. */
const OnTheWay = 16_384;

const waits: number[] = [];
let isMeasured = false;
let isOver = false;
let changes = 0;
const change = (bot: Bot) => bot.send(MsgId.commSettingUpdate, { key: "TowerId", val: `${changes++}` });

async function play(bot: Bot): Promise<void> {
  for (let turn = 0; !isOver; turn++) {
    await sleep(Pause * (0.5 + Math.random()));
    bot.received.length = 0;
    const begun = performance.now();
    if (turn % 2 === 0) await bot.ask(MsgId.actorBeatTime);
    else {
      change(bot);
      await bot.next(MsgId.commSettingUpdate);
    }
    if (isMeasured) waits.push(performance.now() - begun);
  }
}

/** Begins when all are there: this process would have no time left for those who come. */
async function hurry(bot: Bot): Promise<void> {
  while (!isMeasured) await sleep(100);
  while (!isOver) {
    bot.received.length = 0;
    while (bot.socket.bufferedAmount < OnTheWay) change(bot);
    await sleep(1);
  }
}

const list = await (await fetch(new URL("resources/GameConfig/ServerList.json", address))).json();
const port = Number(new URL(address!).port);
const all: Promise<void>[] = [];
while (all.length < honest + busy) {
  const places = Array.from(
    { length: Math.min(AtOnce, honest + busy - all.length) },
    (_, n) => all.length + n,
  );
  const enter = (place: number) => Bot.login(port, `${name} ${place}`, list[0].password);
  const bots = await Promise.all(places.map(enter));
  all.push(...bots.map((bot, index) => (places[index]! < honest ? play(bot) : hurry(bot))));
}
console.log("all are there");
isMeasured = true;
await sleep(seconds! * 1000);
isOver = true;
// Who is still waiting counts, too.
await Promise.all(all);
waits.sort((a, b) => a - b);
const result: Waits = {
  answers: waits.length,
  usual: waits[Math.floor(waits.length * 0.99)] ?? 0,
  worst: waits.at(-1) ?? 0,
};
console.log(JSON.stringify(result));
process.exit();
