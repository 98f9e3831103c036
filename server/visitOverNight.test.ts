import { beforeEach, expect, it, vi } from "vitest";
import { MsgId } from "../src/net/schema/ProtoDict";
import type { other } from "../src/net/schema/schema.js";
import { Deed } from "../src/shared/deeds";
import { winDays } from "./features/chapters";
import { Bot } from "./test/bot";
import { useServer } from "./test/world";

const evening = new Date(2026, 4, 1, 22);
const server = useServer(evening);
beforeEach(() => void vi.setSystemTime(evening));

it("tells a page that stays open over midnight that the day's visit can be claimed", async () => {
  const bot = await Bot.login(server.port, "owl", server.password);
  const player = server.game.playerOf("owl")!;
  const { mainlineconfig, carnivalConfig, carnivalTaskConfig } = server.game.tables;
  player.run(() => {
    for (let chapter = 1; chapter <= 5; chapter++)
      winDays(player, chapter, mainlineconfig[chapter].chaptMaxNum);
  });
  for (let day = 2; day <= 7; day++) {
    vi.setSystemTime(new Date(2026, 4, day, 0, 0, 11));
    server.game.tick();
    await bot.ask(MsgId.actorBeatTime);
  }
  const place = carnivalConfig[1][7].task.findIndex(
    (id) => carnivalTaskConfig[id].taskType === Deed.Visit && carnivalTaskConfig[id].taskTargetCount === 7,
  );
  // As the page keeps it: the whole state, then single tasks of days that it knows.
  const shown = bot.received.reduce<unknown>((last, { id, message }) => {
    if (id === MsgId.jNHInfo) return (message as other.SJiaNianHuaInfo).dayTask[6]?.list[place];
    const { dayIndex, taskIndex, progress, status } = message as other.SJNHTaskUpdate;
    return id === MsgId.jNHTask && dayIndex === 7 && taskIndex === place + 1 ? { progress, status } : last;
  }, undefined);
  expect(shown).toMatchObject({ progress: 7, status: 2 });
});
