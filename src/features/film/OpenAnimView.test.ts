import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { EventSystem, GameEvent, LocalCache, ports, StateType } from "../../base";
import { FrameLoop, loader, type Node2D, Prefab } from "../../engine";
import type { LayoutNode } from "../../shared/layout/format";
import { registerWindows, SoundMgr, UIMgr } from "../../ui";
import { frames, servePackages, startUi } from "../../ui/fixture";
import { CommModel } from "../common/CommModel";
import { ChapterModel } from "../home/ChapterModel";
import { GuideModel } from "../tutorial/GuideModel";
import { filmOpening, filmPrefab, filmStages } from "./filmAssets";
import { OpenAnimView } from "./OpenAnimView";
import layout from "./OpenAnimView.ui";

const prefab = (url: string, root: unknown) => new Prefab(url, { root: root as LayoutNode, needs: [] });
const stage = (number: number) => prefab("stage", { type: "node", props: { name: `stage ${number}` } });
const film = prefab(filmPrefab, {
  type: "node",
  props: { name: "OpenAnim" },
  children: [{ type: "node", props: { name: "OpenAnim1" } }],
});

/** What was heard, and what the server was asked. */
let heard: (string | number)[];
let asked: string[];
let state = StateType.Game;
let hasFilm = true;
/** How many stages the line has brought. */
let there = 6;

beforeAll(() => {
  startUi();
  servePackages(layout);
  registerWindows({ OpenAnimView });
});
beforeEach(() => {
  heard = [];
  asked = [];
  state = StateType.Game;
  hasFilm = true;
  there = 6;
  ports.states = { ...ports.states, GetCurState: () => state };
  LocalCache.SetItemNoPlayId("isPlayAnim", "0");
  const { getRes } = loader;
  vi.spyOn(loader, "getRes").mockImplementation((url: string): never => {
    if (url === filmPrefab) return (hasFilm ? film : null) as never;
    const number = filmStages.indexOf(url) + 1;
    if (number > there) return null as never;
    return (filmOpening.includes(url) || number ? stage(number) : getRes.call(loader, url)) as never;
  });
  vi.spyOn(SoundMgr, "PlaySound").mockImplementation((id) => {
    heard.push(id);
    return null;
  });
  vi.spyOn(SoundMgr, "PlayMusic").mockImplementation((id) => void heard.push(`music ${id}`));
  vi.spyOn(CommModel.Ins, "CSetting").mockImplementation((key, value) => void asked.push(`${key}=${value}`));
  vi.spyOn(ChapterModel.Ins, "CBattle").mockImplementation((id) => asked.push(`battle ${id}`) > 0);
});
afterEach(async () => {
  UIMgr.Instance.CloseWin("OpenAnimView");
  await frames(2);
  vi.restoreAllMocks();
});

const isOpen = () => UIMgr.Instance.CheckViewIsOpen("OpenAnimView");
const part = (name: string) => UIMgr.Instance.GetWin("OpenAnimView")!.viewIns!.getChild(name)!;
const scenes = (): Node2D[] => {
  const root = part("Film").node.getChildAt(0)!.getChildByName("OpenAnim1")!;
  return Array.from({ length: root.numChildren }, (_, index) => root.getChildAt(index)!);
};
const names = () => scenes().map(({ name }) => name);
async function open(): Promise<void> {
  UIMgr.Instance.OpenWin("OpenAnimView");
  await frames(3);
}

it("plays its six stages, each with its sound, and ends in the first battle", async () => {
  await open();
  const seen: string[][] = [names()];
  for (const seconds of [4.8, 0.3, 0.6, 17.2, 1.4]) {
    FrameLoop.advance(seconds * 1000, 50);
    seen.push(names());
  }
  expect(seen).toEqual([
    ["stage 1"],
    ["stage 1"],
    // The new one slides the old one away.
    ["stage 1", "stage 2"],
    ["stage 2"],
    ["stage 5"],
    ["stage 6"],
  ]);
  expect(heard).toEqual(["music 408", 401, 402, 403, 404, "music 409", 405, 406]);
  FrameLoop.advance(6000, 50);
  expect(asked).toEqual([]);
  scenes()[0].visible = false;
  FrameLoop.advance(100, 50);
  // Its last picture stays until the battle is there.
  expect([isOpen(), scenes()[0].visible]).toEqual([true, true]);
  state = StateType.Battle;
  EventSystem.DispatchEvent(GameEvent.Event_Game_GameStateChange, ports.states);
  expect([isOpen(), LocalCache.GetItemNoPlayId("isPlayAnim"), heard.at(-1)]).toEqual([
    false,
    "1",
    "music 301",
  ]);
  expect(new Set(asked)).toEqual(new Set(["OpenAnim=1", "battle 1"]));
});

it.each([
  { who: "a new player", isOver: false, battles: ["battle 1"] },
  { who: "who has finished the first guide", isOver: true, battles: [] },
])("can be left after five seconds by $who", async ({ isOver, battles }) => {
  vi.spyOn(GuideModel.Instance, "GetGuideOver").mockReturnValue(isOver);
  const revealHeroes = vi.fn();
  EventSystem.AddOnceEvent(GameEvent.Event_MainLevelViewHeroShow, null, revealHeroes);
  await open();
  FrameLoop.advance(4800, 50);
  expect(part("ClipBtn").visible).toBe(false);
  FrameLoop.advance(5200, 50);
  expect(part("ClipBtn").visible).toBe(true);
  part("ClipBtn").node.event("click");
  FrameLoop.advance(20_000, 50);
  expect(heard).toEqual(["music 408", 401, 402, 403, "music 301"]);
  expect(asked.filter((what) => what.startsWith("battle"))).toEqual(battles);
  expect(revealHeroes).toHaveBeenCalledOnce();
});

it("waits on the last picture for a stage that is still on its way", async () => {
  there = 1;
  await open();
  let arrive = (_stage: Prefab) => {};
  vi.spyOn(loader, "load").mockImplementation((_url, complete) => {
    arrive = (prefab) => complete!.runWith([prefab]);
  });
  FrameLoop.advance(6000, 50);
  scenes()[0].visible = false;
  FrameLoop.advance(100, 50);
  expect([names(), scenes()[0].visible]).toEqual([["stage 1"], true]);
  there = 6;
  arrive(stage(2));
  FrameLoop.advance(1000, 50);
  expect(names()).toEqual(["stage 2"]);
  // The others keep their distance.
  FrameLoop.advance(2000, 50);
  expect(names()).toEqual(["stage 2"]);
  FrameLoop.advance(1000, 50);
  expect(names()).toEqual(["stage 3"]);
});

it("goes with the player who is sent back to the login", async () => {
  await open();
  state = StateType.Login;
  EventSystem.DispatchEvent(GameEvent.Event_Game_GameStateChange, ports.states);
  expect([isOpen(), asked.includes("battle 1")]).toEqual([false, false]);
});

it("keeps nobody waiting who cannot have the film", async () => {
  hasFilm = false;
  await open();
  await frames(5);
  expect([isOpen(), asked.includes("battle 1"), heard]).toEqual([false, true, ["music 301"]]);
});

it("stays on its last picture until the windows behind it are there", async () => {
  let arrive = () => {};
  const { WithWindows } = ports;
  ports.WithWindows = (goOn) => {
    arrive = goOn;
  };
  await open();
  FrameLoop.advance(6000, 50);
  part("ClipBtn").node.event("click");
  scenes()[0].visible = false;
  FrameLoop.advance(3000, 50);
  const waiting = [isOpen(), scenes()[0].visible, asked.includes("battle 1")];
  arrive();
  ports.WithWindows = WithWindows;
  expect([waiting, asked.includes("battle 1")]).toEqual([[true, true, false], true]);
});
