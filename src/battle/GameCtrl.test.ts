import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { CfgMgr, EventSystem, GameEvent, ports, StateType } from "../base";
import { FrameLoop, loader, scenes } from "../engine";
import { MainSocket } from "../net/MainSocket";
import { MsgId } from "../net/schema/ProtoDict";
import { LoadingMask } from "../ui/LoadingMask";
import { BattleLine } from "./BattleLine";
import { GameCtrl } from "./GameCtrl";
import { smallBattle } from "./rules/fixture";

const { env, start } = smallBattle({ unopened: true });
const message = {
  id: 1,
  bId: 7,
  bType: 1,
  isNew: 0,
  randomVer: 1,
  randomIdx: 0,
  attr: [],
  factor: 10000,
  board: start.heroMap,
  hero: start.hero.map((hero) => ({ ...hero, level: 1, star: 1 })),
} as unknown as Parameters<typeof BattleLine.RecvPlay>[0];

let sent: [id: number, message: unknown][];
/** Replies to the last settle request. */
let reply: (message: object) => void;

beforeEach(() => {
  sent = [];
  CfgMgr.Ins.SetTables({
    ...env.tables,
    soundsConfig: {},
    commanderConfig: {},
    commanderupConfig: {},
  } as never);
  loader.cacheRes("resources/config/modnar.json", { ver: 1, num: [0, 5000] });
  vi.spyOn(ports.states, "loadToState").mockReturnValue();
  vi.spyOn(MainSocket.Ins, "sendMsg").mockImplementation(((id: number, body: unknown, answer: never) => {
    sent.push([id, body]);
    if (id === MsgId.fubenSettlement) reply = answer;
  }) as never);
});
afterEach(() => void vi.restoreAllMocks());

it("loads the battle that the server tells of, behind the curtain", () => {
  BattleLine.RecvPlay(message);
  expect(GameCtrl.Data).toMatchObject({ uid: 7, chapter: 1, playType: 0, newPlay: -1 });
  expect(ports.states.loadToState).toHaveBeenCalledWith(
    StateType.Battle,
    expect.arrayContaining(["resources/Scenes/Game.ls"]),
    expect.anything(),
    null,
    -1,
  );
});

it("makes the next battle when the scene of the last one has gone", () => {
  BattleLine.RecvPlay(message);
  GameCtrl.Node = {} as typeof GameCtrl.Node;
  vi.spyOn(LoadingMask, "Start").mockImplementation((_urls, _loaded, covered) => covered?.());
  vi.spyOn(scenes, "close").mockImplementation(() => {
    GameCtrl.Node = null;
  });
  BattleLine.RecvPlay({ ...message, bId: 9 } as typeof message);
  expect(GameCtrl.Data.uid).toBe(7);
  FrameLoop.step(16);
  FrameLoop.step(16);
  expect(GameCtrl.Data.uid).toBe(9);
});

it("keeps fights back for the tutorial, in the next battle too, until that lets them go", () => {
  const told = vi.spyOn(EventSystem, "DispatchEvent");
  GameCtrl.canStartFight = false;
  BattleLine.RecvPlay(message);
  expect([GameCtrl.battle.board.canStartFight, GameCtrl.Fighting]).toEqual([false, false]);
  GameCtrl.LetFight();
  GameCtrl.LetFight();
  expect(GameCtrl.battle.board.canStartFight).toBe(true);
  // A second word would free the board in the middle of a fight.
  expect(told.mock.calls.filter(([name]) => name === GameEvent.StartFight)).toHaveLength(1);
});

it("starts nothing with numbers of another version, and says so", () => {
  const said = vi.spyOn(console, "error").mockReturnValue();
  const window = vi.spyOn(ports.windows, "OpenWin");
  BattleLine.RecvPlay({ ...message, bId: 8, randomVer: 2 } as typeof message);
  expect(said).toHaveBeenCalledWith("前后端配置版本不一致：1 2");
  expect(window).toHaveBeenCalledWith("CheckBoxView", expect.anything());
  expect(ports.states.loadToState).not.toHaveBeenCalled();
});

it("asks for the result again after a lost line, until it has come", () => {
  BattleLine.RecvPlay(message);
  const settles = () => sent.filter(([id]) => id === MsgId.fubenSettlement);
  const reconnect = () => {
    BattleLine.OnConnect();
    BattleLine.RecvLast({ bId: 7, step: 0 } as Parameters<typeof BattleLine.RecvLast>[0]);
  };
  const heard = vi.fn();
  EventSystem.AddEvent(GameEvent.Settle, heard, heard);
  BattleLine.SendSettle();
  reconnect();
  expect(settles()).toEqual(Array(2).fill([MsgId.fubenSettlement, { id: 1, lvId: 1, win: 1 }]));
  reply({ win: 1 });
  reconnect();
  expect(settles()).toHaveLength(2);
  expect(heard).toHaveBeenCalledOnce();
  EventSystem.RemoveCallerEvent(heard);
});

it("leads home from a result when the server has it", () => {
  BattleLine.RecvPlay(message);
  const done = vi.spyOn(MainSocket.Ins, "whenDone").mockReturnValue();
  const leave = vi.fn();
  BattleLine.SendSettle();
  BattleLine.LeaveSettled(leave);
  // The line was dead: the answer to all that was sent never comes, and after the next login the result goes first.
  BattleLine.OnConnect();
  BattleLine.LeaveSettled(leave);
  expect([leave.mock.calls.length, done.mock.calls.length]).toEqual([0, 1]);
  BattleLine.RecvLast({ bId: 7, step: 0 } as Parameters<typeof BattleLine.RecvLast>[0]);
  reply({});
  expect(leave).toHaveBeenCalledOnce();
  BattleLine.LeaveSettled(leave);
  expect(leave).toHaveBeenCalledTimes(2);
  // Nobody is held by a result that was refused.
  BattleLine.SendSettle();
  BattleLine.LeaveSettled(leave);
  done.mock.lastCall?.[0]();
  expect(leave).toHaveBeenCalledTimes(3);
});
