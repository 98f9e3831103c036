import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CfgMgr } from "../../base";
import { startHeadless, touch, UiButton, type UiComponent } from "../../engine";
import { registerWindows, ViewCell } from "../../ui";
import { addWindow, frames, servePackages, testWindows as windows } from "../../ui/fixture";
import { startItems } from "../common/fixture";
import * as unlocks from "../common/unlocks";
import { MainView } from "./MainView";
import layout from "./MainView.ui";
import { barOrder, pages } from "./tabs";

const closed = new Set<string>();

beforeAll(() => {
  startItems();
  const tabs = pages.map((_, id) => ({ id, icon: id, name: "l70", unlockCond: `menu ${id}` }));
  CfgMgr.Ins.SetTables({ bottomTabConfig: tabs, menuTableConfig: [], languageConfig: {} } as never);
  registerWindows({ MainView });
  servePackages(layout);
  for (const page of pages.slice(0, 4)) addWindow(page, ViewCell.UIBottom);
});
beforeEach(async () => {
  startHeadless();
  vi.spyOn(unlocks, "GetMainMenuIsOpen").mockImplementation((name) => !closed.has(name ?? ""));
  closed.clear();
  closed.add("menu 1");
  windows.OpenWin("MainView");
  await frames(20);
});
afterEach(async () => {
  windows.CloseAllWin();
  await frames(2);
  vi.restoreAllMocks();
});

const view = () => windows.GetWin("MainView") as MainView;
const button = (tab: number) => (view().viewIns as UiComponent).child(`MainBtn${tab}`, UiButton);
const shownPages = () => pages.filter((page) => windows.GetWin(page)?.viewIns?.visible);
/** Left and right edge of each button, from the left. */
const edges = () =>
  barOrder.map((tab) => {
    const { x, width, scaleX } = button(tab);
    return [x, x + width * scaleX].map(Math.round);
  });
const press = async (tab: number) => {
  const point = button(tab).localToGlobal(60, 60);
  touch("down", point);
  await frames(10);
  touch("up", point);
};

it("gives the chosen tab more room and shows its page at the touch, without a gap in the bar", async () => {
  expect([edges(), shownPages()]).toEqual([
    [
      [0, 130],
      [130, 260],
      [260, 490],
      [490, 620],
      [620, 750],
    ],
    ["MainLevelView"],
  ]);
  await press(3);
  expect([edges(), shownPages()]).toEqual([
    [
      [0, 130],
      [130, 260],
      [260, 390],
      [390, 520],
      [520, 750],
    ],
    ["ChallengeMainView"],
  ]);
  await press(2);
  expect([edges()[1], edges()[4], shownPages()]).toEqual([[130, 360], [620, 750], ["MainHeroView"]]);
});

it("keeps the player where they are when a tab is locked, or has no page yet", async () => {
  for (const tab of [1, 4]) {
    await press(tab);
    windows.OpenWin("MainView", [tab]);
    await frames(10);
    expect([view().showIndex, button(tab).selected, shownPages()]).toEqual([0, false, ["MainLevelView"]]);
  }
  closed.clear();
  view().UpdateMainBtn();
  await press(1);
  expect(shownPages()).toEqual(["CommanderMainView"]);
});

it("takes a player who is sent to a tab there, with what its page is to show", async () => {
  windows.OpenWin("MainView", [2, 7]);
  await frames(10);
  expect([shownPages(), windows.GetWinArg("MainHeroView")?.arg]).toEqual([["MainHeroView"], 7]);
});
