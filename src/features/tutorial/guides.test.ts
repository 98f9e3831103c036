import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CfgMgr, EventSystem, GameEvent, ports, StateType } from "../../base";
import { GameCtrl } from "../../battle/GameCtrl";
import { run, smallBattle } from "../../battle/rules/fixture";
import { GameUI } from "../../battle/screens/hud/GameUI";
import { DragHero } from "../../battle/view/board/DragHero";
import {
  Events,
  FrameLoop,
  type Point,
  stage,
  startHeadless,
  tap,
  type UiButton,
  type UiComponent,
  UiObject,
} from "../../engine";
import { HeroOperate } from "../../shared/battle";
import type { GuideRow } from "../../shared/tables/guides";
import { registerWindows, UIMgr, ViewCell } from "../../ui";
import { addWindow, frames, servePackages, startUi, testWindows as windows } from "../../ui/fixture";
import { CommModel } from "../common/CommModel";
import { SystemOpenModel } from "../home/SystemOpenModel";
import { PlayerModel } from "../player/PlayerModel";
import { GInput } from "./GInput";
import { GuideLogic } from "./GuideLogic";
import { GuideView } from "./GuideView";
import layout from "./GuideView.ui";

const garden = "FuiGRoot.UIBottom.MainLevelView";
const button = (name: string, y: number) => ({
  type: "button",
  props: { name, x: 100, y, width: 200, height: 80 },
});
const lifted = 1 + 2;
const withHole = lifted + 8;

/** What the player did, and what the server was told. */
let told: string[] = [];
let isOnline = true;
let state = StateType.Game;

beforeAll(() => {
  startHeadless();
  startUi();
  GInput.Init();
  registerWindows({ GuideView });
  servePackages(layout);
  const children = [button("Go", 400), button("Other", 900)];
  addWindow("MainLevelView", ViewCell.UIBottom, {
    layout: { type: "component", props: { width: 750, height: 1334 }, children },
  });
});
beforeEach(async () => {
  told = [];
  isOnline = true;
  state = StateType.Game;
  ports.states = { ...ports.states, isInitState: true, GetCurState: () => state, IsChangerOver: () => true };
  vi.spyOn(PlayerModel.Ins, "playerIsInit", "get").mockImplementation(() => isOnline);
  vi.spyOn(CommModel.Ins, "CSetting").mockImplementation((key, value) => {
    told.push(key);
    CommModel.Ins.LocalSetting(key, value);
  });
  windows.OpenWin("MainLevelView");
  await frames(4);
  for (const name of ["Go", "Other"]) part(name).onClick(null, () => told.push(name), 0);
});
afterEach(async () => {
  GuideLogic.Instance.clear();
  CommModel.Ins.Clear();
  windows.CloseAllWin();
  startHeadless();
  await frames(4);
  vi.restoreAllMocks();
});

const part = (name: string) => windows.GetWin("MainLevelView")!.viewIns!.child(name, UiObject);
const overlay = () => UIMgr.Instance.root.getChildByPath("UIGuide.GuideView") as UiComponent | null;
const isCovered = () => overlay() !== null;
const shown = (name: string) => overlay()?.child(name, UiObject).visible ?? false;

/** Frames of so many milliseconds in all. */
async function pass(ms: number): Promise<void> {
  for (let left = ms; left > 0; left -= 100) {
    await new Promise((resolve) => setImmediate(resolve));
    FrameLoop.step(100);
  }
}

const pointAt = (name: string, guideType: number): Partial<GuideRow> => ({
  opId: "ShowGuideViewClick",
  path: `${garden}.${name}`,
  guideType,
  textPos: [0, -200],
  textKey: "Here!",
});

/** Guides as their steps, from 1 on; each ends as finished. */
async function start(...guides: Partial<GuideRow>[][]): Promise<void> {
  const rows = guides.map((steps, index) => {
    const all = [...steps, { opId: "GuideFinish" }];
    return [
      index + 1,
      Object.fromEntries(all.map((row, at) => [at + 1, { id: index + 1, commArg: "", ...row }])),
    ];
  });
  const tables = {
    guideConfig: Object.fromEntries(rows),
    guideGlobalConfig: { skip: [1, 3] },
    effectConfig: {},
  };
  CfgMgr.Ins.SetTables(tables as never);
  GuideLogic.Instance.InitGuide(1);
  await vi.dynamicImportSettled();
  await pass(500);
}

const middleOf = (name: string) => part(name).localToGlobal(100, 40);

it("shows where to tap and lets nothing else be tapped, through a hole or above the darkness", async () => {
  for (const look of [withHole, lifted + 4]) {
    await start([pointAt("Go", look)]);
    expect([shown("ContentBg"), shown("SkipBtn")]).toEqual([true, true]);
    tap(middleOf("Other"));
    tap(middleOf("Go"));
    await pass(500);
    // The step hears of the tap before the button does: its window could not open else.
    expect([told, isCovered()]).toEqual([["Go", "GuideKey1"], false]);
    told = [];
    tap(middleOf("Other"));
    tap(middleOf("Go"));
    expect(told).toEqual(["Other", "Go"]);
    expect(part("Go").node.parent).toBe(part("Other").node.parent);
    told = [];
    CommModel.Ins.Clear();
  }
});

it("takes a tap on what lies on its target", async () => {
  const gift = new UiObject();
  const { x, y, parent } = part("Go");
  parent!.addChild(gift).setXY(x, y);
  gift.setSize(60, 60);
  gift.onClick(null, () => told.push("Gift"));
  await start([pointAt("Go", withHole)]);
  tap(part("Go").localToGlobal(30, 30));
  await pass(200);
  expect(told).toEqual(["Gift", "Go", "GuideKey1"]);
  gift.dispose();
});

it("takes no tap while the line is down, and the same one afterwards", async () => {
  await start([pointAt("Go", withHole)]);
  isOnline = false;
  tap(middleOf("Go"));
  await pass(200);
  expect([told, shown("ContentBg")]).toEqual([[], true]);
  isOnline = true;
  tap(middleOf("Go"));
  await pass(200);
  expect(told).toEqual(["Go", "GuideKey1"]);
});

it("counts as done when its target does not come within eleven seconds", async () => {
  const said = vi.spyOn(console, "error").mockReturnValue();
  await start([pointAt("Nobody", withHole)]);
  await pass(9000);
  expect(told).toEqual([]);
  await pass(2500);
  expect([told, isCovered()]).toEqual([["GuideKey1"], false]);
  expect(said).toHaveBeenCalledWith("Guide", "新手引导路径为空", `${garden}.Nobody`);
});

it("follows its target when the screen changes, and begins anew after a new login", async () => {
  await start([pointAt("Go", withHole)]);
  startHeadless(750, 1600);
  part("Go").y = 700;
  stage.event(Events.Resize);
  await pass(200);
  tap({ x: 200, y: 440 });
  expect(told).toEqual([]);
  GuideLogic.Instance.InitGuide(1);
  await vi.dynamicImportSettled();
  await pass(300);
  tap(middleOf("Go"));
  await pass(200);
  expect(told).toEqual(["Go", "GuideKey1"]);
});

const skip = () => tap((overlay()!.child("SkipBtn", UiObject) as UiComponent).localToGlobal(40, 30));

it("ends all guides that may be skipped by one tap, and leaves the others", async () => {
  const later = { opId: "WaitGuideFinish", commArg: "9" };
  const hold = { opId: "FightPauseToggle" };
  await start([hold, pointAt("Go", withHole), pointAt("Other", withHole)], [fingerOn("Other")], [later]);
  expect(GameCtrl.canStartFight).toBe(false);
  skip();
  await pass(200);
  expect([told, isCovered(), GameCtrl.canStartFight]).toEqual([["GuideKey1", "GuideKey3"], false, true]);
  tap(middleOf("Go"));
  tap(middleOf("Other"));
  await pass(200);
  expect(told.slice(2)).toEqual(["Go", "Other", "GuideKey2"]);
});

it("skips what is left of a guide that counts as finished before its last words", async () => {
  await start([pointAt("Go", withHole), pointAt("Other", withHole)]);
  CommModel.Ins.LocalSetting("GuideKey1", "1");
  skip();
  await pass(500);
  expect(isCovered()).toBe(false);
});

it("lets go of the board when the last words of a finished guide are skipped", async () => {
  const words = { ...pointAt("Go", 2 + 8), commArg: "0,0,750,2000,0,0" };
  await start([{ opId: "GuideFinish" }, words]);
  expect(DragHero.CheckGuide).not.toBeNull();
  skip();
  await pass(200);
  expect([DragHero.CheckGuide, isCovered()]).toEqual([null, false]);
});

it("takes taps again when the overlay changes while its darkness closes in", async () => {
  await start([pointAt("Go", lifted)]);
  const data = { guideId: 1, guidePos: { path: `${garden}.Go` } };
  EventSystem.DispatchEvent(GameEvent.Event_Guide_UpdateGuideView, { ...data, guideUIPMask: true });
  EventSystem.DispatchEvent(GameEvent.Event_Guide_UpdateGuideView, data);
  tap(middleOf("Other"));
  expect(told).toEqual(["Other"]);
});

it("takes its finger away with the window, and brings it back with a tap on the quests", async () => {
  const finger = { opId: "GuideWeakGuidance", path: `${garden}.Go`, arrowDirection: 0 };
  await start([finger]);
  const count = () => windows.GetWin("MainLevelView")?.viewIns?.node.numChildren;
  expect(count()).toBe(3);
  windows.CloseWin("MainLevelView");
  windows.OpenWin("MainLevelView");
  await pass(300);
  expect(count()).toBe(2);
  EventSystem.DispatchEvent(GameEvent.Event_ClickMainTask, 401);
  await pass(300);
  expect(count()).toBe(3);
});

const fingerOn = (name: string, arrowDirection = 0) => ({
  opId: "GuideWeakGuidance",
  path: `${garden}.${name}`,
  arrowDirection,
});
const shownFingers = () => {
  const { node } = windows.GetWin("MainLevelView")!.viewIns!;
  const all = Array.from({ length: node.numChildren }, (_, index) => node.getChildAt(index));
  return all.filter((child) => child?.name === "GuideFinger" && child.visible);
};
const fingers = () => shownFingers().length;

it("keeps its hand on the screen", async () => {
  await start([fingerOn("Go")]);
  const side = async (middle: number) => {
    part("Go").x = middle - part("Go").width / 2;
    await pass(100);
    return shownFingers()[0]?.scaleX;
  };
  expect([await side(300), await side(stage.width - 50)]).toEqual([1, -1]);
});

it("waits with its finger for a tap on the quests that leads to the window again", async () => {
  const said = vi.spyOn(console, "error").mockReturnValue();
  await start([fingerOn("Go")]);
  windows.CloseWin("MainLevelView");
  EventSystem.DispatchEvent(GameEvent.Event_ClickMainTask, 401);
  await pass(13_000);
  expect([told, said.mock.calls]).toEqual([[], []]);
  windows.OpenWin("MainLevelView");
  await pass(300);
  EventSystem.DispatchEvent(GameEvent.Event_ClickMainTask, 401);
  await pass(300);
  expect(fingers()).toBe(1);
});

it("shows one finger after the other, and each only where it helps", async () => {
  const badge = { opId: "WaitShown", path: `${garden}.?Dot` };
  await start([fingerOn("Go")], [fingerOn("Other")], [badge]);
  expect([fingers(), told]).toEqual([1, []]);
  tap(middleOf("Go"));
  await pass(300);
  expect([fingers(), told]).toEqual([1, ["Go", "GuideKey1"]]);
  tap(middleOf("Other"));
  await pass(300);
  expect([fingers(), told.slice(2)]).toEqual([0, ["Other", "GuideKey2"]]);
  const dot = new UiObject();
  dot.name = "Dot";
  (part("Go") as UiComponent).addChild(dot);
  await pass(600);
  expect(told.slice(4)).toEqual(["GuideKey3"]);
});

it("waits with its finger as long as nobody shows what it is meant for", async () => {
  const said = vi.spyOn(console, "error").mockReturnValue();
  await start([fingerOn("?Sign")]);
  await pass(13_000);
  expect([told, said.mock.calls]).toEqual([[], []]);
  const sign = new UiObject();
  sign.name = "Sign";
  (part("Go") as UiComponent).addChild(sign);
  await pass(2500);
  expect(fingers()).toBe(1);
});

it("waits on when what it is meant for has gone before its finger came", async () => {
  const said = vi.spyOn(console, "error").mockReturnValue();
  await start([{ ...fingerOn("Go"), path: "FuiGRoot.UIBottom.?Go/Sign.Go" }]);
  const sign = new UiObject();
  sign.name = "Sign";
  (part("Go") as UiComponent).addChild(sign);
  for (const isLit of [true, false, true]) {
    sign.visible = isLit;
    await pass(1000);
  }
  await pass(2500);
  expect([fingers(), said.mock.calls]).toEqual([1, []]);
  sign.dispose();
});

it("points at a new door once the player has been told of it", async () => {
  vi.spyOn(CommModel.Ins, "GetMenuCon").mockReturnValue(undefined);
  const isNews = vi.spyOn(SystemOpenModel.Ins, "IsNews").mockReturnValue(true);
  await start([{ opId: "WaitViewUlock", commArg: "MainLevelView" }, fingerOn("Go")]);
  await pass(500);
  expect(fingers()).toBe(0);
  isNews.mockReturnValue(false);
  EventSystem.DispatchEvent(GameEvent.Event_ViewClose, "SystemOpenView");
  await pass(500);
  expect(fingers()).toBe(1);
});

it("points at no tab that is open", async () => {
  (part("Go") as UiButton).selected = true;
  await start([fingerOn("Go")], [fingerOn("Other")]);
  await pass(200);
  expect([told, fingers()]).toEqual([["GuideKey1"], 1]);
  (part("Go") as UiButton).selected = false;
});

it.each([
  // To the right the second one would only complete a column.
  [
    "beans",
    [
      [201, 301, 101, 201],
      [101, 101, 201, 301],
      [301, 401, 401, 201],
    ],
    [0, 1],
    { x: 50, y: -100 },
  ],
  // Only slantwise does the third one join its row.
  [
    "slant",
    [
      [101, 101, 201],
      [301, 101, 401],
    ],
    [1, -1],
    { x: 0, y: 50 },
  ],
  [
    "coins",
    [
      [1, 201, 1],
      [301, 1, 401],
    ],
    [0, -1],
    { x: 0, y: 50 },
  ],
])("leads the swap that teaches: %s", async (commArg, board, way, press) => {
  const battle = smallBattle({ board, attr: { DragSlant: 1 } });
  run(battle, 500);
  GameCtrl.battle = battle;
  GameCtrl.Node = {} as never;
  const choice = vi.spyOn(GameUI, "isCovered", "get").mockReturnValue(true);
  await start([{ ...pointAt("Go", withHole), opId: "ShowSwap", commArg }]);
  await pass(1000);
  // The player still chooses a skill.
  expect(isCovered()).toBe(false);
  choice.mockReturnValue(false);
  await pass(1000);
  expect(isCovered()).toBe(true);
  const ways = [-1, 0, 1].flatMap((x) => [-1, 0, 1].map((y) => [x, y]));
  const allowed = ({ x, y }: Point) => ways.filter(([dx, dy]) => !DragHero.CheckGuide!(dx, dy, x, y));
  const [right, down] = way;
  const { size } = battle.grid;
  const other = { x: press.x + right * size, y: press.y + down * size };
  expect([allowed(press), allowed(other), allowed({ x: -100, y: -50 })]).toEqual([
    [way],
    [[0 - right, 0 - down]],
    [],
  ]);
  EventSystem.DispatchEvent(GameEvent.DragHero, HeroOperate.EXCHANGE);
  await pass(200);
  expect([isCovered(), told]).toEqual([false, ["GuideKey1"]]);
  GameCtrl.Node = null;
});

it("teaches its lessons in the same battle when the player skips the first one", async () => {
  const battle = smallBattle({
    board: [
      [1, 201, 1],
      [301, 1, 401],
    ],
  });
  run(battle, 500);
  GameCtrl.battle = battle;
  GameCtrl.Node = {} as never;
  const lesson = { ...pointAt("Go", withHole), opId: "ShowSwap", commArg: "coins" };
  await start([pointAt("Go", withHole)], [{ opId: "WaitGuideFinish", commArg: "1" }, lesson]);
  skip();
  await pass(2000);
  expect([told, isCovered(), shown("SkipBtn")]).toEqual([["GuideKey1"], true, false]);
  GameCtrl.Node = null;
});

it("leads one swap after the other on a board that offers both", async () => {
  const board = [
    [1, 201, 1, 401],
    [301, 1, 401, 201],
    [101, 101, 201, 301],
    [301, 101, 401, 201],
  ];
  const battle = smallBattle({ board, attr: { DragSlant: 1 } });
  run(battle, 500);
  GameCtrl.battle = battle;
  GameCtrl.Node = {} as never;
  const lead = (commArg: string) => [{ ...pointAt("Go", withHole), opId: "ShowSwap", commArg }];
  await start(lead("coins"), lead("slant"));
  for (const learned of [["GuideKey1"], ["GuideKey1", "GuideKey2"]]) {
    await pass(1000);
    expect(isCovered()).toBe(true);
    EventSystem.DispatchEvent(GameEvent.DragHero, HeroOperate.EXCHANGE);
    await pass(200);
    expect(told).toEqual(learned);
  }
  GameCtrl.Node = null;
});

it("leads another swap when a piece has left the board below its hand", async () => {
  const board = [
    [1, 201, 1],
    [301, 1, 401],
  ];
  const battle = smallBattle({ board });
  run(battle, 500);
  GameCtrl.battle = battle;
  GameCtrl.Node = {} as never;
  await start([{ ...pointAt("Go", withHole), opId: "ShowSwap", commArg: "coins" }]);
  await pass(1000);
  for (const code of [HeroOperate.REMOVE, HeroOperate.EXCHANGE]) {
    EventSystem.DispatchEvent(GameEvent.DragHero, code);
    await pass(200);
    // His own swap is none that he was led to.
    expect([isCovered(), DragHero.CheckGuide, told]).toEqual([false, null, []]);
  }
  await pass(1000);
  EventSystem.DispatchEvent(GameEvent.DragHero, HeroOperate.EXCHANGE);
  await pass(200);
  expect(told).toEqual(["GuideKey1"]);
  GameCtrl.Node = null;
});

it("takes its words about a fight away when the player has a card to choose", async () => {
  GameCtrl.Node = {} as never;
  vi.spyOn(GameCtrl, "Fighting", "get").mockReturnValue(true);
  const choice = vi.spyOn(GameUI, "isCovered", "get").mockReturnValue(false);
  const words = { ...pointAt("Go", 2 + 8), path: "Game.GameUI", commArg: "0,0,750,2000,0,0" };
  await start([words]);
  expect([told, isCovered()]).toEqual([[], true]);
  choice.mockReturnValue(true);
  await pass(200);
  expect([told, isCovered()]).toEqual([["GuideKey1"], false]);
  GameCtrl.Node = null;
});

it("costs nothing when all guides are done", async () => {
  await start([{ opId: "WaitTime", commArg: "200" }]);
  await pass(500);
  expect(told).toEqual(["GuideKey1"]);
  const run = vi.spyOn(GuideLogic.prototype as never, "OnUpdate");
  GuideLogic.Instance.InitGuide(1);
  await vi.dynamicImportSettled();
  await pass(300);
  expect(run).not.toHaveBeenCalled();
});
