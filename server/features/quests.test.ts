import { expect, it, vi } from "vitest";
import { MsgId } from "../../src/net/schema/ProtoDict";
import type { other } from "../../src/net/schema/schema.js";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import { TaskType } from "../../src/shared/tables/quests";
import { did } from "../deeds";
import { guest, noon } from "../test/guest";
import { winDays } from "./chapters";

const { player, held, ask, bot } = guest();
const act = (deed: Deed, count: number) => player().run(() => did(player(), deed, count));
const quest = (type: TaskType, id: number) => player().state.quests[type].find((known) => known.id === id);

/** The quests that changed since the last look, as [id, progress, state]. */
async function news(): Promise<number[][]> {
  const { received } = bot();
  await bot().ask(MsgId.actorBeatTime);
  const updates = received.splice(0).filter(({ id }) => id === MsgId.questDailyUpdate);
  return updates.map(({ message }) => {
    const { id, progress, stat } = message as other.Quest;
    return [id, progress, stat];
  });
}
const claim = async (id: number) => {
  await news();
  return ask(MsgId.questDailyAward, { id });
};

it("hears of a deed in all quests that count it, and pays each of them once", async () => {
  await news();
  act(Deed.BattleBegun, 2);
  expect(await news()).toEqual([
    [102, 2, 0],
    [202, 2, 0],
    [1021, 2, 0],
  ]);
  expect(await claim(102)).toBe("任务未完成");
  act(Deed.BattleBegun, 8);
  expect([await claim(102), await claim(102), await claim(1021)]).toEqual([
    undefined,
    "任务未完成",
    undefined,
  ]);
  expect([player().state.questPoints[TaskType.day].live, held(MoneyType.AWARD_DIAMOND)]).toEqual([10, 10]);
  // The next step goes on from there.
  expect([quest(TaskType.chengjiu, 1021), quest(TaskType.chengjiu, 1022)]).toMatchObject([
    undefined,
    { progress: 10 },
  ]);
});

it("opens each chest once its points are there, and only once", async () => {
  const open = (index: number) => ask(MsgId.questLiveAward, { qType: TaskType.day, index });
  for (const [deed, count] of [
    [Deed.BattleBegun, 3],
    [Deed.Merge, 60],
  ] as const)
    act(deed, count);
  await claim(102);
  expect(await open(1)).toBe("活跃度不足");
  await claim(104);
  expect([await open(1), await open(1), await open(9)]).toEqual([undefined, "宝箱已领取", "宝箱不存在"]);
  expect(held(MoneyType.AWARD_HeroExp)).toBe(20);
});

it("begins daily quests anew at midnight, weekly ones on Monday, and keeps the rest", async () => {
  act(Deed.BattleBegun, 3);
  await claim(102);
  const progress = () => [
    quest(TaskType.day, 102)!.progress,
    quest(TaskType.week, 202)!.progress,
    quest(TaskType.chengjiu, 1021)!.progress,
  ];
  const later = (days: number) => {
    vi.setSystemTime(noon + days * 86_400_000);
    player().run(() => {});
    return progress();
  };
  expect([progress(), later(1), later(2), later(3)]).toEqual([
    [3, 3, 3],
    [0, 3, 3],
    [0, 3, 3],
    [0, 0, 3],
  ]);
  expect(player().state.questPoints[TaskType.day].live).toBe(0);
});

it("leads a new player on one by one, past doors that are still closed", async () => {
  const present = () => player().state.quests[TaskType.new].map(({ id }) => id);
  expect(present()).toEqual([401]);
  player().run(() => winDays(player(), 1, 3));
  await claim(401);
  expect((await news()).filter(([id]) => id < 500 && id > 400)).toEqual([
    [401, 1, 1],
    [401, -1, 1],
    [402, 0, 0],
  ]);
  // Summons and chests wait behind chapter 2, the commander behind chapter 3.
  player().state.claimedQuests.push(402, 403);
  player().run(() => {});
  expect(present()).toEqual([406]);
});
