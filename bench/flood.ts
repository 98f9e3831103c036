import { Bot } from "../server/test/bot";
import { MsgId } from "../src/net/schema/ProtoDict";

const players = 20;
/** Changes that each of them sends in a second; the server closes sockets not far above. */
const rate = 250;
const seconds = 5;

/** How long a neighbour's heartbeat takes beside players who change something as often as they may: the longest. */
export async function measureFlood(address: string): Promise<number> {
  const list = await (await fetch(new URL("resources/GameConfig/ServerList.json", address))).json();
  const port = Number(new URL(address).port);
  const enter = (name: string) => Bot.login(port, name, list[0].password);
  const bots = await Promise.all(Array.from({ length: players }, (_, index) => enter(`flood ${index}`)));
  const neighbour = await enter("neighbour");
  const pause = 50;
  let sent = 0;
  const flood = setInterval(() => {
    for (const bot of bots)
      for (let n = 0; n < (rate * pause) / 1000; n++)
        bot.send(MsgId.commSettingUpdate, { key: "TowerId", val: `${sent++}` });
  }, pause);
  let longest = 0;
  for (const end = performance.now() + seconds * 1000; performance.now() < end; ) {
    const start = performance.now();
    await neighbour.ask(MsgId.actorBeatTime);
    longest = Math.max(longest, performance.now() - start);
    await new Promise((resolve) => setTimeout(resolve, pause / 2));
  }
  clearInterval(flood);
  for (const bot of [...bots, neighbour]) bot.socket.close();
  return longest;
}
