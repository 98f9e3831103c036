import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { content } from "../../server/test/content";
import type { StateType } from "../base";

vi.mock("../features/home/homeAssets", () => ({ homePictures: () => [], island: () => "" }));

const scene = { root: { type: "node", props: {} } };
const windowNames = [
  "LoadingWin",
  "FlutterTextTipsWin",
  "LoginWin",
  "WaitTipView",
  "MainView",
  "CommGetAwardsView",
] as const;
/** Every UI package has the component of every window. */
const components = Object.fromEntries(windowNames.map((name) => [name, { type: "component", props: {} }]));
const files = {
  "resources/GameConfig/AppConfig.json": { LogType: 0, pf: 0 },
  "resources/GameConfig/CLanguage.json": { c1: "text" },
  "resources/config/config.json": {
    languageConfig: { l1: "text" },
    effectConfig: { 31: { route: "resources/Scenes/Game.ls" } },
    laterTables: "resources/config/game.json",
  },
  "resources/config/game.json": { ...content.tables, effectConfig: {} },
  "resources/animation/123-ui-meixuan2-dabao/123-ui-meixuan2_Load.lh": scene,
  "resources/GameConfig/PreloadConfig.json": {
    preloadAssetsFui: [],
    preloadAssetsEngine: ["resources/config/modnar.json", "resources/config/modnar.json"],
    gameAssetsFui: ["resources/UI/fui/Comm.fui"],
    gameAssetsEngine: ["resources/config/late.json"],
    SubPackage: ["Main"],
  },
  "resources/GameConfig/ShaderVarJsonPath.json": {
    Sprite: [{ defineNames: [], passIndex: 0, subShaderIndex: 0 }],
  },
  "resources/UI/FguiIcon.json": [
    { name: "star", package: "Comm" },
    { name: "star", package: "Shop" },
  ],
  "resources/config/modnar.json": { ver: 1, num: [] },
  "resources/config/late.json": {},
  "resources/GameConfig/ServerList.json": {},
  "resources/Scenes/Game.ls": scene,
  "resources/Scenes/BgScene.ls": scene,
};
type File = keyof typeof files;

let game: Awaited<ReturnType<typeof loadGame>>;

/** Each start has modules of its own: a run of the game starts only once. */
async function loadGame() {
  vi.resetModules();
  const engine = await import("../engine");
  const showMessage = vi.spyOn(engine, "showMessage");
  const base = await import("../base");
  const ui = await import("../ui");
  const { loadWindows } = await import("./loadWindows");
  await Promise.all([import("./features"), import("./windows")]);
  const { bindRooms } = await import("./bindings");
  const { Main } = await import("./Main");
  return { ...engine, ...base, ...ui, showMessage, loadWindows, bindRooms, Main };
}

/** Every window shows nothing; the loading window notes what its bar is told. */
function registerPlainWindows(bar: number[]): void {
  class Plain extends game.BaseView {}
  class Loading extends game.BaseView {
    override OnEvent(): void {
      this.AddEvent(game.GameEvent.Event_Loading_UpdateProgress, this, (value) => bar.push(value));
    }
  }
  game.registerWindows({
    LoadingWin: Loading,
    FlutterTextTipsWin: Plain,
    LoginWin2: Plain,
    WaitTipView: Plain,
    MainView: Plain,
    CommGetAwardsView: Plain,
  });
}

async function frames(count: number): Promise<void> {
  for (let frame = 0; frame < count; frame++) {
    await new Promise((resolve) => setImmediate(resolve));
    game.FrameLoop.step(16);
  }
}

const openWindows = () => windowNames.filter((name) => game.UIMgr.Instance.CheckViewIsOpen(name));

function read(url: string, change: Record<string, string | null>): string | null | undefined {
  if (url in change) return change[url];
  const name = /(\w+)\.fui$/.exec(url)?.[1];
  return JSON.stringify(name ? { name, pages: [], images: {}, components } : files[url as File]);
}

/** Runs the start until nothing moves any more. */
async function start(change: Record<string, string | null>) {
  game = await loadGame();
  const bar: number[] = [];
  game.bindRooms();
  registerPlainWindows(bar);
  game.setFetcher(async (url) => {
    const text = read(url, change);
    if (!text) throw new game.Missing(url);
    return new TextEncoder().encode(text);
  });
  game.stage.addChild(new game.Node2D()).addComponent(game.Main);
  await frames(100);
  const { states } = game.ports;
  // The login has asked for them while the player signs in.
  if (states.isInitState) await game.loadWindows();
  return { bar, states };
}

// The first import of all these modules takes a while.
beforeAll(loadGame);
beforeEach(() => {
  // The login service is silent.
  vi.stubGlobal("fetch", () => new Promise(() => {}));
});
afterEach(() => {
  vi.restoreAllMocks();
});

it("goes from the first file to the login", async () => {
  const error = vi.spyOn(console, "error");
  const { bar, states } = await start({});
  expect(error).not.toHaveBeenCalled();
  expect(states.isInitState && states.GetCurState()).toBe(game.StateType.Login);
  expect(openWindows()).toEqual(["FlutterTextTipsWin", "LoginWin", "WaitTipView"]);
  expect(bar.at(-1)).toBe(1);
  expect(bar).toEqual(bar.toSorted((a, b) => a - b));
  expect(game.ResMgr._repItemUrlDic.Get("star")).toEqual(["Shop"]);
});

const config = "resources/config/config.json";

it.each([
  ["the settings are missing", { "resources/GameConfig/AppConfig.json": null }, "appConfig初始化失败", []],
  ["the tables are missing", { [config]: null }, "配表加载失败", ["LoadingWin"]],
  ["the tables are broken", { [config]: "{" }, "配表加载失败", ["LoadingWin"]],
  ["the tables are empty", { [config]: "{}" }, "配表加载失败", ["LoadingWin"]],
  ["the icon index is broken", { "resources/UI/FguiIcon.json": "{}" }, "FguiJson表加载失败!", ["LoadingWin"]],
  ["an asset is missing", { "resources/config/modnar.json": null }, "PreloadNode初始化失败", ["LoadingWin"]],
])("asks for a restart when %s", async (_, change, log, shown) => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  const { states } = await start(change);
  expect(error.mock.calls.filter(([text]) => text === log)).toHaveLength(1);
  expect(openWindows()).toEqual(shown);
  expect(states.isInitState).toBe(false);
  const reload = vi.spyOn(game.page, "reload").mockReturnValue();
  game.showMessage.mock.lastCall![2]();
  expect(reload).toHaveBeenCalledOnce();
});

it("gets to the login without texts, list of assets to keep and shaders to prepare", async () => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  const { states } = await start({
    "resources/GameConfig/CLanguage.json": null,
    "resources/GameConfig/PreloadConfig.json": "[",
    "resources/GameConfig/ShaderVarJsonPath.json": '{ "Sprite": 5 }',
  });
  expect(error).toHaveBeenCalledWith("CLanguage初始化失败");
  expect(error).toHaveBeenCalledWith("proloadConfig初始化失败");
  expect(states.isInitState).toBe(true);
  expect(game.showMessage).not.toHaveBeenCalled();
});

it.each([
  ["Loading", "goes on", 0],
  ["LoginWin", "asks for a restart", 1],
])("%s: without this package the start %s", async (name, _, messages) => {
  const { states } = await start({ [`resources/UI/fui/${name}.fui`]: null });
  expect(states.isInitState).toBe(true);
  expect(game.showMessage).toHaveBeenCalledTimes(messages);
});

it("keeps the login's garden until the home screen stands", async () => {
  const { states } = await start({});
  states.changeState(game.StateType.Game);
  expect(openWindows()).toContain("LoginWin");
  while (!states.IsChangerOver()) await frames(1);
  expect(openWindows()).toEqual(["FlutterTextTipsWin", "WaitTipView", "MainView"]);
});

it("keeps good news through a battle, but not for whoever logs in next", async () => {
  const { states } = await start({});
  const { Battle, Game, Login } = game.StateType;
  states.changeState(Game);
  game.UIMgr.Instance.OpenWin("CommGetAwardsView");
  await frames(10);
  const stays = [Battle, Login].map((state) => {
    states.changeState(state);
    return openWindows().includes("CommGetAwardsView");
  });
  expect(stays).toEqual([true, false]);
});

it("leaves nothing behind after 100 changes of the state", async () => {
  const error = vi.spyOn(console, "error");
  const { states } = await start({});
  const { Battle, Game, Login } = game.StateType;
  const count = () => ({
    listeners: game.EventSystem.Count + game.stage.listenerCount,
    timers: game.engineTimer.count,
    nodes: game.Node2D.count,
    windows: openWindows(),
  });
  const change = async (state: StateType, frameCount: number) => {
    states.changeState(state);
    await frames(frameCount);
  };
  // Once around first: what is kept closed for the next opening is made now.
  for (const state of [Game, Battle, Game, Login]) await change(state, 30);
  const before = count();
  for (let round = 0; round < 25; round++) {
    // Some states are left before their window or scene is up.
    for (const state of [Game, Battle, Game, Login]) await change(state, (round + state) % 3);
  }
  await frames(30);
  expect(count()).toEqual(before);
  expect(error).not.toHaveBeenCalled();
});
