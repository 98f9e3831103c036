import { Bot } from "../server/test/bot";
import { MsgId } from "../src/net/schema/ProtoDict";
import { builtContent } from "./rules";

/** An account that has seen the film and finished all guides. `commands` are a developer's. */
export async function makeVeteran(address: string, account: string, ...commands: string[]): Promise<void> {
  const list = await (await fetch(new URL("resources/GameConfig/ServerList.json", address))).json();
  const bot = await Bot.login(Number(new URL(address).port), account, list[0].password);
  const learnt = Object.keys(builtContent().tables.guideConfig).map((guide) => `GuideKey${guide}`);
  for (const key of ["OpenAnim", ...learnt]) bot.send(MsgId.commSettingUpdate, { key, val: "1" });
  for (const msg of commands) bot.send(MsgId.commGM, { msg });
  await bot.ask(MsgId.actorBeatTime);
  bot.socket.close();
  await bot.closed;
}
