import { expect, it, vi } from "vitest";
import { hubLevel } from "../../content/tables/menus";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { ActType } from "../../src/shared/tables/activities";
import type { ActivityKind } from "../feature";
import { Bot } from "../test/bot";
import { useServer } from "../test/world";
import { activityOf, runningOf } from "./activities";

/** A Friday. */
const start = new Date(2026, 4, 1, 12);

const server = useServer(start);

/** Serves also those types of events that nobody serves yet, and notes what begins and ends. */
function serveAll(): string[] {
  const log: string[] = [];
  const kinds = server.game.activityKinds as Map<ActType, ActivityKind>;
  for (const type of Object.values(ActType)) {
    if (typeof type !== "number") continue;
    const kind = kinds.get(type);
    kinds.set(type, {
      ...kind,
      begin(player, id) {
        log.push(`+${id}`);
        kind?.begin?.(player, id);
      },
      end(player, id) {
        log.push(`-${id}`);
        kind?.end?.(player, id);
      },
    });
  }
  return log;
}

it("opens each event for its days and ends it before it comes again, through two years", async () => {
  const log = serveAll();
  const bot = await Bot.login(server.port, "patient", server.password);
  const player = server.game.playerOf("patient")!;
  const hubs = new Set<string | undefined>();
  /** By day: the events that begin and end, with the player's level 60 from day 2 on. */
  const days = Array.from({ length: 730 }, (_, day) => {
    vi.setSystemTime(new Date(2026, 4, 1 + day, 12));
    if (day === 1) player.state.level = 60;
    player.run(() => {});
    const deals = runningOf(player, ActType.DailyDiscount);
    const themes = runningOf(player, ActType.LoginGift).concat(deals);
    if (day >= 1) expect(themes, `day ${day}`).not.toEqual([]);
    // All deals are paid in the same way: a payment must not find two of them.
    expect(deals.length, `day ${day}`).toBeLessThan(2);
    for (const id of themes) hubs.add(server.game.tables.actOpenConfig[id].enterSysName);
    if (day >= 1) expect(runningOf(player, ActType.GatePass), `day ${day}`).toHaveLength(1);
    return log.splice(0);
  });
  expect(hubs.size).toBe(6);
  expect(days[0]).toEqual(["+5013"]);
  expect(days[1]).toEqual(["+1001", "+2001", "+4001", "+5003", "+5012", "+7001"]);
  // What joins the week, and on day 3 the first Monday.
  const joins = [["+4002"], ["+3001", "+4003"], ["+4005"], ["+5009"], ["+4004"], ["+5011"]];
  expect(days.slice(2, 8)).toEqual(joins);
  expect(days[8]).toEqual(expect.arrayContaining(["-4001", "+5001"]));
  expect(days[57]).toEqual(expect.arrayContaining(["-16001", "+4001"]));
  await bot.ask(MsgId.actorBeatTime);
  const updates = bot.received.filter(({ id }) => id === MsgId.operActUpdate).length;
  expect(updates).toBeGreaterThan(days.length / 7);
});

it("runs only for who meets its condition", async () => {
  await Bot.login(server.port, "young", server.password);
  const player = server.game.playerOf("young")!;
  expect([player.state.activities[5013] !== undefined, activityOf(player, 5013)]).toEqual([true, undefined]);
});

it("tells how an event stands as soon as the player takes part, though it began before", () => {
  vi.setSystemTime(start);
  const player = server.game.createPlayer("growing");
  const send = vi.spyOn(player, "send");
  /** The markets that are told when the player reaches a level. */
  const reach = (level: number) => {
    send.mockClear();
    player.run(() => {
      player.state.level = level;
    });
    const told = send.mock.calls.filter(([id]) => id === MsgId.operActDailyBuyInfo);
    return told.map(([, message]) => (message as { id: number }).id);
  };
  const opens = hubLevel(2);
  expect(reach(opens - 1)).toEqual([]);
  vi.setSystemTime(new Date(2026, 4, 9, 12));
  expect([reach(opens - 1), player.state.activities[5001] !== undefined]).toEqual([[], true]);
  expect([reach(opens), reach(opens + 1)]).toEqual([[5001], []]);
});

it("takes no event for one of another type", () => {
  vi.setSystemTime(new Date(2026, 4, 5, 12));
  const fault = vi.spyOn(console, "error");
  const player = server.game.createPlayer("curious");
  player.run(() => void Object.assign(player.state, { level: 60, chapter: 30 }));
  const requests = {
    [MsgId.passportAward]: ActType.GatePass,
    [MsgId.passportLevel]: ActType.GatePass,
    [MsgId.heroRecAward]: ActType.NewBeeHero,
    [MsgId.operActRankActInfo]: ActType.Ranking,
    [MsgId.operActLoginWelfareAward]: ActType.LoginGift,
    [MsgId.operActHeroStarAward]: ActType.OperationStarUp,
    [MsgId.operActRechargeGiftAward]: ActType.ContinuousRecharge,
    [MsgId.operActGoalAward]: ActType.RechargeGift,
    [MsgId.operActFCAward]: ActType.NewTopupOperative,
    [MsgId.operActSpecialBuy]: ActType.OnlyDiscount,
    [MsgId.operActExchangeItem]: ActType.ActExchangeShop,
  };
  const tell = vi.spyOn(player, "tell");
  const running = Object.keys(player.state.activities).map(Number);
  expect(running.length).toBeGreaterThan(5);
  for (const [request, type] of Object.entries(requests))
    for (const id of running.filter((one) => server.game.tables.actOpenConfig[one].actType !== type)) {
      const fields = { id, index: 1, level: 1, awardType: 0, gear: 1, day: 1 };
      player.run(() => void server.game.requests.get(Number(request))!(player, fields as never));
      expect(tell.mock.lastCall, `${request} of ${id}`).toEqual(["活动已结束"]);
      tell.mockClear();
    }
  expect(fault).not.toHaveBeenCalled();
  fault.mockRestore();
});
