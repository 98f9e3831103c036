import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { EventSystem, GameEvent, Language } from "../../base";
import { stage, tap, type UiComponent, type UiList, type UiObject } from "../../engine";
import { registerWindows, UIMgr } from "../../ui";
import { frames, press, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { GetItemData } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";
import { AwardsTipsViewMin } from "./AwardsTipsViewMin";
import bubble from "./AwardsTipsViewMin.ui";
import { CommGetAwardsView } from "./CommGetAwardsView";
import awards from "./CommGetAwardsView.ui";
import { startItems } from "./fixture";
import * as tips from "./itemTips";

const windows = UIMgr.Instance;
const name = "CommGetAwardsView";
beforeAll(() => {
  startItems();
  registerWindows({ AwardsTipsViewMin, CommGetAwardsView });
  servePackages(pieces, awards, bubble);
});
beforeEach(() => {
  vi.spyOn(Language, "GetStr").mockImplementation((key) => key);
});
afterEach(async () => {
  windows.CloseWin(name);
  await frames(30);
  vi.restoreAllMocks();
});

const gold = (count = 2) => GetItemData({ type: 2, id: 0, count });
const many = (count: number): ItemIconData[] => Array.from({ length: count }, (_, index) => gold(index + 1));
const node = () => windows.GetWin(name)!.viewIns!.getChild("AnimNode1") as UiComponent;
const list = () => node().getChild("AwardsList") as UiList;
const counts = () =>
  list().children.map(
    (item) => ((item as UiComponent).getChildByPath("BatchingNode.Count") as UiObject).text,
  );
const popped = () => list().children.filter((item) => item.scaleX > 0).length;

async function show(records: ItemIconData[], way = 0): Promise<void> {
  windows.OpenWin(name, [records, way]);
  while (!windows.CheckViewIsOpenAndLoadOver(name)) await frames();
}

it("shows further awards in place of the present ones, also those that come while it loads", async () => {
  windows.OpenWin(name, [many(2), 3]);
  expect(windows.CheckViewIsOpenAndLoadOver(name)).toBe(false);
  EventSystem.DispatchEvent(GameEvent.Event_AwardsUpdate, [[gold(8)], 0]);
  while (!windows.CheckViewIsOpenAndLoadOver(name)) await frames();
  expect([counts(), node().getChild("TitleTxt")!.text]).toEqual([["8"], "l135"]);
  EventSystem.DispatchEvent(GameEvent.Event_AwardsUpdate, [[gold(5), gold(6)], 3]);
  expect([counts(), popped()]).toEqual([["5", "6"], 0]);
  await frames(12);
  expect(popped()).toBe(2);
});

it("lets few awards pop in one after another; they take no taps", async () => {
  await show([gold(), GetItemData({ type: 8, id: 101, count: 7 }), gold(3)]);
  expect([counts(), popped()]).toEqual([["7", "2", "3"], 0]);
  expect(node().getChild("TitleTxt")!.text).toBe("l135");
  await frames(4);
  expect(popped()).toBe(1);
  await frames(20);
  expect([popped(), list().touchable, list().getChildAt(2)!.scaleX]).toEqual([3, false, 1]);
});

it("can be scrolled once more awards than fit have popped", async () => {
  await show(many(40), 3);
  expect(node().getChild("TitleTxt")!.text).toBe("l136");
  const { numChildren } = list();
  expect(numChildren).toBeLessThan(40);
  await frames(Math.floor((numChildren * 50) / 16));
  expect(list().touchable).toBe(false);
  await frames(12);
  expect([popped(), list().touchable]).toEqual([numChildren, true]);
});

it("sends money to the player's balances when it closes", async () => {
  const fly = vi.spyOn(tips, "PlayResAnime").mockReturnValue();
  const free = vi.fn();
  EventSystem.AddEvent(GameEvent.GameMomentShowBtn, free, free);
  const money = gold(200);
  await show([money, GetItemData({ type: 6, id: 30001, count: 1 })]);
  await frames(60);
  press(windows.GetWin(name)!.viewIns!.getChild("NextBtn")!);
  await frames(20);
  EventSystem.RemoveCallerEvent(free);
  expect(fly.mock.calls).toEqual([[[money]]]);
  expect([free.mock.calls, windows.CheckViewIsOpen(name)]).toEqual([[[false], [true]], false]);
});

it("stays for awards that come while it shrinks away", async () => {
  vi.spyOn(tips, "PlayResAnime").mockReturnValue();
  await show([gold(200)]);
  await frames(60);
  const button = windows.GetWin(name)!.viewIns!.getChild("NextBtn")!;
  press(button);
  await frames(5);
  EventSystem.DispatchEvent(GameEvent.Event_AwardsUpdate, [[gold(7)], 0]);
  await frames(60);
  expect([counts(), node().alpha, node().scaleX, button.scaleX]).toEqual([["7"], 1, 1, 1]);
});

it.each([
  ["at its point", 375, 0],
  ["inside the left edge", 60, 1],
  ["inside the right edge", 700, -1],
])("keeps the bubble of a preview %s", async (_, x, side) => {
  windows.OpenWin("AwardsTipsViewMin", [many(3), { x, y: 600 }]);
  await frames(40);
  const view = windows.GetWin("AwardsTipsViewMin")!.viewIns!;
  const bubble = view.getChild("AnimNode") as UiComponent;
  const bg = bubble.getChild("Bg")!;
  const middle = side > 0 ? 10 + bg.width / 2 : side < 0 ? 740 - bg.width / 2 : x;
  expect(view.x + bg.x).toBeCloseTo(middle);
  expect([view.x + bubble.getChild("Angle")!.x, bubble.getChild("AwardsList")!.x]).toEqual([x, bg.x]);
  tap({ x: 5, y: stage.height - 5 });
  await frames(20);
  expect(windows.CheckViewIsOpen("AwardsTipsViewMin")).toBe(false);
});

it("shows what the next chest holds when that one is tapped, and goes at any other tap", async () => {
  const name = "AwardsTipsViewMin";
  const elsewhere = { x: 5, y: stage.height - 5 };
  windows.OpenWin(name, [many(3), { x: 200, y: 600 }]);
  await frames(40);
  // The chest hears of the tap before the stage does.
  windows.OpenWin(name, [many(9), { x: 500, y: 600 }]);
  tap(elsewhere);
  await frames(20);
  const view = windows.GetWin(name)!.viewIns!;
  expect([view.x, (view.getChildByPath("AnimNode.AwardsList") as UiList).numItems]).toEqual([500, 9]);
  tap(elsewhere);
  await frames(20);
  expect(windows.CheckViewIsOpen(name)).toBe(false);
});
