import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { ports, StateType, type WindowName } from "../../base";
import { tap } from "../../engine";
import { ViewCell } from "../../ui";
import { addWindow, frames, startUi, testWindows as windows } from "../../ui/fixture";
import { ChapterModel } from "./ChapterModel";
import { HomeNews, News } from "./HomeNews";

let told: string[] = [];
let state = StateType.Game;
/** News that opens a window, and is over when that has been closed. */
const speak = (news: keyof typeof News) =>
  HomeNews.Speak({}, News[news], () => {
    told.push(news);
    windows.OpenWin(news);
  });
const closeAfter = async (name: string) => {
  windows.CloseWin(name);
  await frames(50);
};

startUi();
for (const [name, layer] of Object.entries({
  MainView: ViewCell.UIBottom1,
  MainLevelView: ViewCell.UIBottom,
  TaskView: ViewCell.UIBottom3,
  GuideView: ViewCell.UIGuide,
  CheckBoxView: ViewCell.UITips,
  EquipInfoView: ViewCell.UITips,
  Level: ViewCell.UIBottomPop,
  Doors: ViewCell.UIBottomPop,
  Chests: ViewCell.UIBottomPop,
  SignIn: ViewCell.UIActivePop,
  Blessing: ViewCell.UIActivePop,
  Pack: ViewCell.UIActivePop,
})) {
  addWindow(name, layer);
}

beforeEach(async () => {
  ports.states = { ...ports.states, GetCurState: () => state };
  state = StateType.Game;
  told = [];
  for (const name of ["MainView", "MainLevelView"]) windows.OpenWin(name);
  await frames(4);
});
afterEach(async () => {
  windows.CloseAllWin();
  vi.restoreAllMocks();
  await frames(4);
});

it("tells what came in a battle or on the way there at home, one after the other, in an order of its own", async () => {
  ChapterModel.Ins.onSendEnterGame = true;
  for (const news of ["Pack", "Blessing"] as const) speak(news);
  await frames(50);
  expect(told).toEqual([]);
  state = StateType.Battle;
  ChapterModel.Ins.onSendEnterGame = false;
  for (const news of ["SignIn", "Level"] as const) speak(news);
  await frames(50);
  expect(told).toEqual([]);
  state = StateType.Game;
  await frames(50);
  expect(told).toEqual(["Level"]);
  for (const name of ["Level", "SignIn", "Blessing", "Pack"]) {
    expect(told.at(-1)).toBe(name);
    await closeAfter(name);
  }
  expect(told).toEqual(["Level", "SignIn", "Blessing", "Pack"]);
});

it.each([
  ["over a page celebrates levels and doors at once", "TaskView", ["Doors"]],
  ["interrupts no guide", "GuideView", []],
  ["interrupts no question", "CheckBoxView", []],
  ["opens nothing behind a tip", "EquipInfoView", []],
])("%s", async (_what, over, heard) => {
  windows.OpenWin(over);
  await frames(4);
  for (const news of ["Doors", "SignIn"] as const) speak(news);
  expect(told).toEqual(heard);
  await frames(50);
  expect(told).toEqual(heard);
  windows.CloseWin(over);
  await frames(50);
  await closeAfter("Doors");
  expect(told).toEqual(["Doors", "SignIn"]);
});

it("keeps the garden's news while the player is on another tab, and lets a new chapter arrive", async () => {
  windows.ShowView("MainLevelView", false);
  for (const news of ["SignIn", "Chests"] as const) speak(news);
  await frames(50);
  await closeAfter("Chests");
  expect(told).toEqual(["Chests"]);
  HomeNews.Speak({}, News.Chapter, () => HomeNews.Hold(2000));
  windows.ShowView("MainLevelView", true);
  await frames(110);
  expect(told).toEqual(["Chests"]);
  await frames(60);
  expect(told).toEqual(["Chests", "SignIn"]);
});

it("lets a finger that meant the garden close nothing that has just come", async () => {
  const name = "Pack" as WindowName;
  const tapped = vi.fn();
  ports.windows = windows;
  HomeNews.Speak({}, News.Pack, () => HomeNews.Open(name));
  await frames(50);
  windows.GetWin(name)!.viewIns!.onClick(null, tapped);
  tap({ x: 5, y: 5 });
  expect(tapped).not.toHaveBeenCalled();
  await frames(30);
  tap({ x: 5, y: 5 });
  expect(tapped).toHaveBeenCalledOnce();
});

it("loses no time with those who find that they have nothing to say", async () => {
  for (let i = 0; i < 5; i++) HomeNews.Speak({}, News.Event, () => {});
  speak("Pack");
  await frames(80);
  expect(told).toEqual(["Pack"]);
});
