import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { MsgId, type Request } from "../../src/net/schema/ProtoDict";
import type { fuben } from "../../src/net/schema/schema.js";
import { PlayType } from "../../src/shared/battle";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import { RankCommType } from "../../src/shared/tables/rankComm";
import { watched } from "../ads";
import { grant } from "../goods";
import type { Player } from "../player";
import { startServer } from "../test/world";
import { settleReply } from "./battle/settle";
import { deedsInAll } from "./quests";

const noon = new Date(2026, 4, 1, 12).getTime();
const ticket = { type: MoneyType.AWARD_ITEM, id: 10001, count: 1 };
const twelve = [1, 2, 4, 5, 7, 8, 10, 12, 13, 15, 16, 17];
const rest = Array(6).fill(0);

let server: Awaited<ReturnType<typeof startServer>>;
let player: Player;
const tower = () => player.state.suspensionTower;
const count = (type: MoneyType, id = 0) => player.game.goods.get(type)!.count!(player, id);

/** The reply; none when the request was refused. */
function ask<Id extends MsgId>(id: Id, message: Partial<Request<Id>> = {}): unknown {
  let reply: unknown;
  player.run(() => {
    reply = player.game.requests.get(id)!(player, message);
  });
  return reply;
}

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ["Date"], now: noon });
  server = await startServer();
  player = server.game.createPlayer("climber");
  player.run(() => {
    Object.assign(player.state, { chapter: 13, chapterDays: 8 });
    for (const id of twelve)
      player.state.heroes[id] = { status: 1, level: 1, star: 1, maxStar: 1, buff: [0, 0] };
    tower().grid = [...twelve, ...rest];
  });
});
afterEach(async () => {
  await server.stop();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** A battle for a floor, to its end. */
function fight(id: number, isWon = true): void {
  ask(MsgId.floatTowerBattleInit, { id });
  if (player.state.battle?.id !== id || player.state.battle.result) return;
  end(isWon);
  ask(MsgId.floatTowerSettlement, { id });
}

function end(isWon: boolean): void {
  player.run(() => {
    player.state.battle!.end = { days: 1, isWon, merges: 0, bosses: 0, damage: 0, stages: {} };
  });
}

it("takes free tries first, then tickets, then diamonds, and none for a floor that is not next", () => {
  player.run(() => void grant(player, [ticket, { type: MoneyType.AWARD_DIAMOND, id: 0, count: 40 }]));
  fight(2);
  expect([tower().tries, player.state.battle]).toEqual([3, null]);
  for (let attempt = 0; attempt < 3; attempt++) fight(1, false);
  expect([tower().tries, tower().floor, count(ticket.type, ticket.id)]).toEqual([0, 0, 1]);
  fight(1);
  fight(2);
  expect([tower().floor, count(ticket.type, ticket.id), count(MoneyType.AWARD_DIAMOND)]).toEqual([2, 0, 10]);
  fight(3);
  expect(tower().floor).toBe(2);
  vi.setSystemTime(noon + 86_400_000);
  fight(3);
  expect([tower().floor, tower().tries]).toEqual([3, 2]);
});

it("pays a floor once, also when the next battle begins before its result was asked for", () => {
  ask(MsgId.floatTowerBattleInit, { id: 1 });
  expect(player.state.battle).toMatchObject({ playType: PlayType.SuspensionTower, id: 1 });
  end(true);
  ask(MsgId.floatTowerBattleInit, { id: 1 });
  expect([tower().floor, tower().tries, count(MoneyType.AWARD_Syk)]).toEqual([1, 2, 20]);
  let reply: object | undefined;
  player.run(() => {
    reply = settleReply(player, player.state.battle!);
  });
  expect(reply).toMatchObject({ id: 1, win: 1, firstAwards: [{ count: 20 }, {}] });
  expect([tower().floor, count(MoneyType.AWARD_Syk)]).toEqual([1, 20]);
});

it("begins a battle again for nothing that was lost with the line before it was seen", () => {
  const passed = vi.spyOn(performance, "now");
  const start = (seconds: number) => {
    passed.mockReturnValue(seconds * 1000);
    ask(MsgId.floatTowerBattleInit, { id: 1 });
    return [player.state.battle?.uid, tower().tries];
  };
  expect([start(100), start(101)]).toEqual([
    [1, 2],
    [1, 2],
  ]);
  // After the next login the page knows of no battle.
  server.game.views.get(MsgId.fubenLastBattle)!(player);
  ask(MsgId.fubenRebattle, { flag: 0 });
  expect([start(110), deedsInAll(player, Deed.Tower)]).toEqual([[2, 2], 1]);
  fight(1, false);
  expect(start(120)).toEqual([3, 1]);
});

it("begins a battle again with the heroes and places that it was paid with, whoever stands there now", () => {
  const passed = vi.spyOn(performance, "now");
  const send = vi.spyOn(player, "send");
  const start = (seconds: number) => {
    passed.mockReturnValue(seconds * 1000);
    ask(MsgId.floatTowerBattleInit, { id: 1 });
    const { board, hero } = send.mock.calls.findLast(
      ([id]) => id === MsgId.fubenBattle,
    )![1] as fuben.SBattleInit;
    return [board, hero.map(({ id }) => id)];
  };
  const first = start(100);
  player.run(() => {
    tower().grid = [...rest, ...twelve.toReversed()];
  });
  expect(start(110)).toEqual(first);
  fight(1, false);
  expect(start(120)).not.toEqual(first);
});

it("opens each tower's chest once, from its top floor on", () => {
  expect(ask(MsgId.floatTowerAward, { index: 1 })).toBeUndefined();
  player.run(() => {
    tower().floor = 5;
  });
  const open = (index: number) => [ask(MsgId.floatTowerAward, { index }), count(MoneyType.AWARD_DIAMOND)];
  expect([open(1), open(1), open(2), open(99)]).toEqual([
    [{ index: 1 }, 60],
    ...Array(3).fill([undefined, 60]),
  ]);
});

it("sweeps the highest floor once a day, by request or doubled by an ad", () => {
  const sweep = () => ask(MsgId.floatTowerSweep);
  expect(sweep()).toBeUndefined();
  player.run(() => {
    tower().floor = 5;
  });
  expect([sweep(), sweep(), count(MoneyType.AWARD_Syk)]).toEqual([{ sweepTimes: 1 }, undefined, 40]);
  vi.setSystemTime(noon + 86_400_000);
  for (let ad = 0; ad < 2; ad++) player.run(() => watched(player, 45));
  expect([sweep(), count(MoneyType.AWARD_Syk)]).toEqual([undefined, 120]);
});

it("tells what heroes are worth together, each once, and takes no longer list than the grid", () => {
  const worth = (fighters: number[]) => (ask(MsgId.floatTowerFighterFv, { fighters }) as { fv: number })?.fv;
  const [first, second] = [worth([1, 0]), worth([2])];
  expect([first > 0, worth([1, 2, 1, 0])]).toEqual([true, first + second]);
  expect(worth(Array(19).fill(1))).toBeUndefined();
});

it("ranks who stands on the same floor by the line-up as it was taken", () => {
  const rival = player.game.createPlayer("rival");
  for (const { state } of [player, rival]) state.suspensionTower.floor = 3;
  rival.run(() => {
    rival.state.heroes = structuredClone(player.state.heroes);
    rival.state.heroes[1].star = 2;
    rival.game.requests.get(MsgId.floatTowerSetFighter)!(rival, { fighters: tower().grid } as never);
  });
  const type = RankCommType.ImpendingTower;
  const { list, myPos } = ask(MsgId.floatTowerRankInfo, { type }) as fuben.SFloatTowerRank;
  expect([list.map(({ actorId }) => actorId), myPos]).toEqual([
    [rival.state.actorId, player.state.actorId],
    1,
  ]);
  expect(list.every(({ param2 }) => param2 > 0)).toBe(true);
});

it.each<[string, number[], boolean]>([
  ["fewer heroes", [1, ...Array(17).fill(0)], true],
  ["somebody twice", [1, 1, ...Array(16).fill(0)], false],
  ["a stranger", [3, ...Array(17).fill(0)], false],
  ["a cell that is still closed", [...Array(17).fill(0), 1], false],
  ["thirteen", [...twelve, 14, 0, 0, 0, 0, 0], false],
  ["a grid of another size", twelve, false],
])("takes a line-up with %s or leaves the old one: %j %s", (_name, fighters, isTaken) => {
  const before = tower().grid;
  player.run(() => {
    player.state.heroes[14] = { ...player.state.heroes[1] };
  });
  const kept = isTaken ? fighters : before;
  expect(ask(MsgId.floatTowerSetFighter, { fighters })).toEqual({ fighters: kept, flag: Number(isTaken) });
  expect(tower().grid).toEqual(kept);
});
