import { expect, test, vi } from "vitest";
import { FightState, ID, Period, View } from "../../../shared/battle";
import { run, type SmallEnv, smallBattle } from "../fixture";
import { read, write } from "./fixture";
import type { BoardPicture } from "./HeroCtrl";
import { hint } from "./hint";

const calm = "a1 b1 c1 / b1 c1 a1 / c1 a1 b1";

test("pieces move up over a gap, and new ones enter below", () => {
  const battle = smallBattle({ board: read("a1 b1 / b1 a1 / a2 b2 / b3 a3"), num: [9999] });
  battle.board.remove(2);
  expect([battle.attr.Step, battle.board.mouseEnabled]).toEqual([9, false]);
  run(battle, 2000);
  expect(write(battle)).toBe("a1 b1 / a2 a1 / b3 b2 / b1 a3");
  expect(battle.board.mouseEnabled).toBe(true);
});

test("only neighbours change places, slantwise with a skill", () => {
  const battle = smallBattle({ board: read(calm) });
  const { board, attr } = battle;
  expect([board.canSwap(0, 1), board.canSwap(0, 2), board.canSwap(2, 3), board.canSwap(0, 4)]).toEqual([
    true,
    false,
    false,
    false,
  ]);
  attr.updateParam(ID.DragSlant, 0, 1);
  expect(board.canSwap(0, 4)).toBe(true);
});

test.each([
  { from: 0, to: 1, told: "missed", not: "merged" },
  { from: 1, to: 4, told: "merged", not: "missed" },
])("a swap of $from and $to is $told", ({ from, to, told, not }) => {
  const { board } = smallBattle({ board: read("a1 b1 a1 / c1 a1 d1") });
  const calls: unknown[] = [];
  board.view = new Proxy({} as BoardPicture, { get: (_, name) => () => calls.push(name) });
  board.swap(from, to);
  run(board.battle, 210);
  expect(calls).toContain(told);
  expect(calls).not.toContain(not);
});

test("a commander's skill leaves no check behind that would meet the next move half done", () => {
  const battle = smallBattle({
    board: read("a1 b1 a1 c1 / b1 a1 b1 d1"),
    skills: { 13001: { op: 98, level: 0, param: [3, 0, 1, 0] } },
  });
  const { board, actions, log } = battle;
  actions.UseByCommander(13001);
  // It settles while the commander sets out.
  board.cycle.tweenMix();
  do run(battle, 10, 10);
  while (!board.mouseEnabled);
  const check = vi.spyOn(board, "checkMixAll");
  const write = vi.spyOn(log, "Cache");
  board.swap(1, 5);
  while (check.mock.calls.length === 0) run(battle, 10, 10);
  expect(write.mock.calls.map(([op]) => op)).toEqual([1, 2, 2, 4]);
});

test("boxes open one after the other, and the board goes on when a choice is refused", () => {
  const battle = smallBattle({ board: read("a1 #2 b1 / b1 a1 #3"), unopened: true });
  const asked: number[] = [];
  battle.offers.Open = (pos, closed) => {
    asked.push(pos);
    if (asked.length > 1) return false;
    battle.real.once(700, null, closed);
    return true;
  };
  battle.begin();
  run(battle, 7000);
  // The gap of the first one was filled from below.
  expect(asked).toEqual([1, 5]);
  expect(battle.board.mouseEnabled).toBe(true);
});

test("calls for a resting board wait for it, one a time", () => {
  const battle = smallBattle({ board: read("a1 b1 a1 / c1 a1 d1") });
  const called: number[] = [];
  battle.board.IdleCall(() => called.push(0));
  battle.board.swap(1, 4);
  for (const call of [1, 2]) battle.board.IdleCall(() => called.push(call));
  expect(called).toEqual([0]);
  run(battle, 4000);
  expect(called).toEqual([0, 1, 2]);
});

test("a call from before the first board is dealt holds up no battle, though it changes no piece", () => {
  const battle = smallBattle({ board: read(calm), unopened: true });
  battle.begin();
  const call = vi.fn();
  battle.board.IdleCall(call);
  run(battle, 5000);
  expect([call.mock.calls.length, battle.data.state]).toEqual([1, FightState.Free]);
});

test("with the last move the fight begins, unless the tutorial holds it back", () => {
  const battle = smallBattle({ board: read(calm), attr: { Step: 1 } });
  battle.board.canStartFight = false;
  battle.board.swap(0, 1);
  run(battle, 500);
  expect([battle.days.Fighting, battle.board.mouseEnabled]).toEqual([false, false]);
  battle.board.canStartFight = true;
  battle.board.StartFight();
  run(battle, 100);
  expect([battle.days.Fighting, battle.board.mouseEnabled]).toEqual([true, false]);
});

test("a day that opens while an award still changes pieces waits for them", () => {
  const battle = smallBattle({ board: read("a1 b1 a1 / b1 a1 b1") });
  const { board, days, data } = battle;
  board.change(board.List[1], 0, 1, []);
  board.tweenLater();
  run(battle, 700);
  data.state = FightState.End;
  days.UpdateDay();
  expect([data.day, board.mouseEnabled]).toEqual([2, false]);
  run(battle, 4000);
  expect(write(battle)).toContain("a2");
  expect(board.mouseEnabled).toBe(true);
});

test("a larger board keeps its pieces, a smaller one those that lie in it", () => {
  const battle = smallBattle({ board: read(calm) });
  battle.attr.updateParam(ID.Row, 1, 1);
  run(battle, 3000);
  expect(write(battle).startsWith(`${calm} / `)).toBe(true);
  battle.attr.updateParam(ID.Column, 1, -1);
  battle.attr.updateParam(ID.Row, 1, -2);
  run(battle, 3000);
  expect([write(battle), battle.board.mouseEnabled]).toEqual(["a1 b1 / b1 c1", true]);
  expect(battle.board.List.map(({ uid, x, y }) => [uid, x, y])).toEqual([
    [0, -50, 50],
    [1, 50, 50],
    [2, -50, -50],
    [3, 50, -50],
  ]);
});

test("two five-runs of one check both run their skills, then the board is free", () => {
  const battle = smallBattle({ board: read("a1 b1 c1 a1 b1 / b1 c1 a1 b1 c1") });
  const { board, periods } = battle;
  vi.spyOn(periods, "has").mockReturnValue(true);
  const ran = vi.spyOn(periods, "Execute");
  for (const hero of board.List) hero.data.reset(hero.row === 0 ? 1 : 0, 1);
  board.MixColumn = [0];
  board.checkMixAll();
  run(battle, 9000);
  expect(ran.mock.calls.slice(0, 2)).toEqual([
    [null, Period.P_Mix5Hero],
    [null, Period.P_Mix5Coin],
  ]);
  expect(board.mouseEnabled).toBe(true);
});

test("on moving day the best heroes gather at the top, and the rest is dealt anew", () => {
  const monster = [1, 1, 1, 0, 0, 0, 0, 0];
  const battle = smallBattle({
    board: read("a1 b1 c1 / b2 c1 a3 / c1 a2 b1"),
    attr: { Elevate: 2 },
    days: { 1: { monster }, 2: { monster, bossCD: -1 } },
    num: [9999],
  });
  const log = vi.spyOn(battle.log, "Cache");
  const asked = vi.spyOn(battle.env, "askBoard");
  battle.data.state = FightState.End;
  battle.days.UpdateDay();
  run(battle, 4000);
  expect((battle.env as SmallEnv).opened).toContain(View.CelebrateAnim);
  expect(log).toHaveBeenCalledWith(51, 5, 103, 3, 202);
  expect(asked).toHaveBeenCalled();
  battle.days.RecvDay(read("c1 c1 a1 / b1 a1 b1 / a1 b1 a1").flat());
  run(battle, 6000);
  expect(write(battle)).toBe("a3 b2 a1 / b1 a1 b1 / a1 b1 a1");
  expect([battle.data.state, battle.board.mouseEnabled]).toEqual([FightState.Free, true]);
});

test("whoever goes home on moving day asks for no board any more", () => {
  const battle = smallBattle({
    board: read(calm),
    days: { 1: { monster: [] }, 2: { monster: [], bossCD: -1 } },
  });
  const asked = vi.spyOn(battle.env, "askBoard");
  battle.data.state = FightState.End;
  battle.days.UpdateDay();
  run(battle, 500);
  battle.days.giveUp();
  run(battle, 6000);
  expect([battle.data.state, asked.mock.calls.length]).toEqual([FightState.Settle, 0]);
});

test("no heroes gather once the player has gone home", () => {
  const battle = smallBattle({
    board: read(calm),
    days: { 1: { monster: [] }, 2: { monster: [], bossCD: -1 } },
  });
  const log = vi.spyOn(battle.log, "Cache");
  battle.data.state = FightState.End;
  battle.days.UpdateDay();
  battle.days.giveUp();
  run(battle, 2000);
  expect(log.mock.calls.filter(([op]) => op === 51)).toEqual([]);
});

test("on a moving day heroes gather when the commander has played all that he does in the morning", () => {
  const battle = smallBattle({
    board: read(calm),
    days: { 1: { monster: [] }, 2: { monster: [], bossCD: -1 } },
    skills: {
      700: { op: 97, level: 0, period: "6,99", param: [0, -126, 1, -1, 1] },
      701: { op: 1, level: 0, period: "6,99" },
    },
  });
  for (const id of [700, 701]) battle.actions.Get(id);
  const written = vi.spyOn(battle.log, "Cache");
  battle.data.state = FightState.End;
  battle.days.UpdateDay();
  run(battle, 8000);
  const kinds = written.mock.calls.map(([kind]) => kind).filter((kind) => kind === 65 || kind === 51);
  expect(kinds).toEqual([65, 65, 51]);
});

test.each([
  ["the piece beyond the gap", "a1 a1 b1 a1 / c1 d1 c1 d1", [3, -1, 0]],
  ["one above the gap", "c1 a1 d1 / a1 b1 a1", [1, 0, -1]],
  ["one before a pair at the line's end", "a1 b1 c1 d1 / b1 c1 a1 a1", [0, 1, 0]],
  ["nobody", "a1 b1 / c1 d1", null],
] as const)("the hint moves %s", (_, board, expected) => {
  const hintRange = [-1, 0, 1, 0, 0, -1, 0, 1, -1, -1, 1, -1, -1, 1, 1, 1];
  const battle = smallBattle({ board: read(board), tables: { heroGlobalConfig: { hintRange } } });
  const found = hint(battle.board);
  expect(found && [found.mover.uid, found.x, found.y]).toEqual(expected);
});
