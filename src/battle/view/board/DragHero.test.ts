import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CfgMgr, EventSystem, GameEvent } from "../../../base";
import {
  FrameLoop,
  Missing,
  Node3D,
  Scene3D,
  setFetcher,
  stage,
  startHeadless,
  tap,
  touch,
} from "../../../engine";
import { HeroOperate, ID } from "../../../shared/battle";
import { GameCtrl } from "../../GameCtrl";
import type { Battle } from "../../rules/Battle";
import { run, smallBattle } from "../../rules/fixture";
import { DragHero } from "./DragHero";
import { HeroCtrlView } from "./HeroCtrlView";
import { HeroIcon } from "./HeroIcon";
import type { HeroView } from "./HeroView";

const { SELECT, START, INVALID, REMOVE, EXCHANGE, END } = HeroOperate;
const told: HeroOperate[] = [];
let battle: Battle;
let scene: Scene3D;

beforeEach(() => {
  // Now and then a piece hops: only the last one does.
  vi.spyOn(Math, "random").mockReturnValue(0.99);
  startHeadless();
  setFetcher((url) => Promise.reject(new Missing(url)));
  const board = [
    [101, 201, 301],
    [201, 301, 101],
    [301, 101, 201],
  ];
  battle = smallBattle({ board, unopened: true });
  CfgMgr.Ins.SetTables(battle.env.tables);
  GameCtrl.battle = battle;
  HeroIcon.Init([], [], 20);
  scene = stage.addChild(new Scene3D());
  const layer = scene.addChild(new Node3D());
  layer.addComponent(DragHero);
  layer.addComponent(HeroCtrlView).onAfterDeserialize();
  battle.begin();
  play(4000);
  told.length = 0;
  EventSystem.AddEvent(GameEvent.DragHero, told, (code) => told.push(code));
});

afterEach(() => {
  EventSystem.RemoveCallerEvent(told);
  DragHero.CheckGuide = null;
  scene.destroy();
  FrameLoop.step(16);
});

function play(ms: number): void {
  for (let time = 0; time < ms; time += 40) {
    run(battle, 40, 40);
    FrameLoop.step(40);
  }
}

/** Presses the middle of a cell, moves by so much (y down), lets go, and waits. */
function drag(cell: number, x: number, y: number, hold = 0): void {
  const at = scene.toStage(battle.board.List[cell]);
  touch("down", at);
  play(hold);
  if (x || y) touch("move", { x: at.x + x, y: at.y + y });
  touch("up", { x: at.x + x, y: at.y + y });
  play(300);
}

type Case = [name: string, cell: number, x: number, y: number, told: HeroOperate[], steps: number];

test.each<Case>([
  ["a tap", 4, 0, 0, [SELECT, INVALID], 10],
  ["too short a way", 4, 49, 0, [SELECT, START, INVALID, END], 10],
  ["to a neighbour", 4, 60, 20, [SELECT, START, EXCHANGE, END], 9],
  ["slantwise", 4, 60, 60, [SELECT, START, INVALID, END], 10],
  ["off the top", 1, 0, -60, [SELECT, START, REMOVE], 9],
  ["off the bottom", 7, 0, 60, [SELECT, START, INVALID, END], 10],
])("%s", (_, cell, x, y, codes, steps) => {
  drag(cell, x, y);
  expect(told).toEqual(codes);
  expect(battle.attr.Step).toBe(steps);
});

test("a skill allows slantwise moves", () => {
  battle.attr.updateParam(ID.DragSlant, 0, 1);
  drag(4, 60, 60);
  expect(told).toContain(EXCHANGE);
  expect(battle.board.List[8].key).toBe(301);
});

test("a piece that is pulled out of the board shrinks from the first pixel on, and recovers when it may stay", () => {
  const { icon } = battle.board.List[1].view as HeroView;
  const at = scene.toStage(battle.board.List[1]);
  const sizes = [0, 5, 25, 49].map((up) => {
    if (up === 0) touch("down", at);
    else touch("move", { x: at.x, y: at.y - up });
    play(400);
    return icon.scaleX;
  });
  expect(sizes).toEqual([...sizes].sort((a, b) => b - a));
  expect(sizes[3]).toBeLessThan(0.6);
  touch("up", { x: at.x, y: at.y - 49 });
  play(1500);
  expect(icon.scaleX).toBeCloseTo(1, 1);
});

test("a piece pulled down from the lowest row is seen under the finger", () => {
  const at = scene.toStage(battle.board.List[7]);
  touch("down", at);
  touch("move", { x: at.x, y: at.y + 140 });
  play(400);
  expect((battle.board.List[7].view as HeroView).icon.scaleX).toBeGreaterThan(0.9);
});

test("a piece that comes back from beyond the edge has its size where it is let go", () => {
  const at = scene.toStage(battle.board.List[1]);
  touch("down", at);
  touch("move", { x: at.x, y: at.y - 49 });
  touch("up", { x: at.x + 60, y: at.y });
  play(1500);
  expect(told).toContain(EXCHANGE);
  expect((battle.board.List[1].view as HeroView).icon.scaleX).toBeCloseTo(1, 1);
});

test("a piece held for one and a half seconds is thrown out", () => {
  drag(4, 0, 0, 1400);
  expect(battle.attr.Step).toBe(10);
  drag(4, 0, 0, 1600);
  expect(battle.attr.Step).toBe(9);
});

test("what follows a piece thrown out stands as flat as the others", () => {
  drag(4, 0, 0, 1600);
  play(2000);
  const { icon } = battle.board.List[4].view as HeroView;
  expect(icon.scaleX).toBeCloseTo(1, 1);
});

test("a second finger takes over, and the first one's piece goes home", () => {
  const { List } = battle.board;
  const [first, second] = [scene.toStage(List[4]), scene.toStage(List[8])];
  touch("down", first, 1);
  touch("move", { x: first.x + 40, y: first.y }, 1);
  touch("down", second, 2);
  touch("move", { x: first.x + 90, y: first.y }, 1);
  touch("up", second, 2);
  touch("up", first, 1);
  play(600);
  expect((List[4].view as HeroView).icon.x).toBeCloseTo(0);
  expect(told).toEqual([SELECT, START, END, SELECT, INVALID]);
});

test("a tap while two pieces change places is nothing to them", () => {
  const at = scene.toStage(battle.board.List[4]);
  touch("down", at);
  touch("move", { x: at.x + 60, y: at.y });
  touch("up", { x: at.x + 60, y: at.y });
  play(80);
  tap(at);
  play(300);
  expect(told).toEqual([SELECT, START, EXCHANGE, END]);
});

test.each([
  ["is made as soon as the board rests", 1, 8],
  ["is forgotten when another piece stands there by then", 2, 9],
])("a swipe that comes too early %s", (_, stage, steps) => {
  const swipe = (cell: number) => {
    const { x, y } = scene.toStage(battle.board.List[cell]);
    touch("down", { x, y });
    touch("move", { x: x + 60, y });
    touch("up", { x: x + 60, y });
  };
  swipe(6);
  play(80);
  swipe(0);
  battle.board.List[0].data.stage = stage;
  expect(battle.attr.Step).toBe(9);
  play(800);
  expect(battle.attr.Step).toBe(steps);
});

test("the tutorial refuses swaps and is told where the finger pressed", () => {
  const asked: number[][] = [];
  DragHero.CheckGuide = (...move) => asked.push(move) > 0;
  drag(5, -60, 0);
  expect(asked).toEqual([[-1, 0, 100, 0]]);
  expect(told).toEqual([START, INVALID, END]);
});

test("the tutorial is asked about swaps only: a piece still leaves", () => {
  DragHero.CheckGuide = () => true;
  drag(3, -60, 0);
  expect(told).toEqual([START, REMOVE]);
});

test("a finger that goes on after an early swipe moves nothing", () => {
  const { List } = battle.board;
  const swipe = (cell: number) => {
    const { x, y } = scene.toStage(List[cell]);
    touch("down", { x, y });
    touch("move", { x: x + 60, y });
    return { x: x + 60, y };
  };
  touch("up", swipe(6));
  play(80);
  const { x, y } = swipe(0);
  for (let time = 0; time < 1200 && battle.attr.Step > 8; time += 40) play(40);
  touch("move", { x: x + 30, y: y + 120 });
  play(1500);
  const { icon } = List[0].view as HeroView;
  expect(Math.hypot(icon.x, icon.y)).toBeLessThan(20);
});
