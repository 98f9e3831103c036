import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { Events, type UiComponent, type UiObject } from "../../engine";
import { openPackage } from "../../engine/kit/fixture";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { bag } from "../../net/schema/schema.js";
import { BagType } from "../../shared/items";
import { registerWindows, UIMgr } from "../../ui";
import { frames, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { ClickItemFunc_New } from "../common/itemTips";
import { BagModel } from "./BagModel";
import bagWindow from "./BagView.ui";
import details from "./CommItemTipsView.ui";
import { startBag } from "./fixture";
import choice from "./GiftSelView.ui";
import * as views from "./windows";

const windows = UIMgr.Instance;
const [gift, blueprints, ore] = [50001, 50005, 60001];
const sent = vi.fn();

beforeAll(async () => {
  startBag();
  registerWindows(views);
  servePackages(bagWindow, details, choice);
  await openPackage("Comm", pieces.components);
});
beforeEach(() => {
  vi.spyOn(MainSocket.Ins, "sendOnce").mockImplementation(sent);
  sent.mockReset();
});
afterEach(async () => {
  windows.CloseAllWin();
  await frames(40);
  vi.restoreAllMocks();
});

type Item = [id: number, series: string, count: number];
const hold = (...items: Item[]) =>
  BagModel.Ins.SBagItemList(
    new bag.SBagItemList({
      bagType: BagType.Bag,
      items: items.map(([id, series, count]) => new bag.Item({ id, series, count })),
    }),
  );

/** By a path within the window's paper. */
function part(window: string, path: string): UiObject {
  const paper = windows.GetWin(window)!.viewIns!.getChild("AnimNode") as UiComponent;
  return paper.getChildByPath(path) as UiObject;
}
async function press(window: string, path: string): Promise<void> {
  part(window, path).event(Events.Click);
  await frames(2);
}

/** Taps an item of the open bag, then the button of its details. */
async function use(place = 0): Promise<void> {
  ClickItemFunc_New(BagModel.Ins.SetBagGroupItemIconDatas(BagType.Bag, 0)[place]);
  await frames(20);
  await press("CommItemTipsView", "UseBtn");
  await frames(20);
}

it("shows what a gift holds, and goes back to it from one of its things; only the bag's own can be used", async () => {
  hold([blueprints, "a", 1]);
  ClickItemFunc_New(BagModel.Ins.SetBagGroupItemIconDatas(BagType.Bag, 0)[0]);
  await frames(20);
  const shown = () => [part("CommItemTipsView", "Name").text, part("CommItemTipsView", "UseBtn").visible];
  expect(shown()).toEqual(["装备图纸礼盒", true]);
  await press("CommItemTipsView", "List.item0.BatchingNode.ClickBtn");
  expect(shown()).toEqual(["短剑图纸", false]);
  await press("CommItemTipsView", "Close");
  expect(shown()).toEqual(["装备图纸礼盒", true]);
  await press("CommItemTipsView", "Close");
  await frames(40);
  expect(windows.CheckViewIsOpen("CommItemTipsView")).toBe(false);
});

it("sends what was chosen, one entry for each package, from the first stack on", async () => {
  hold([gift, "a", 2], [gift, "b", 1]);
  await use();
  const press3 = async (...buttons: [option: number, button: string][]) => {
    for (const [option, button] of buttons)
      await press("GiftSelView", `GiftItemList.item${option}.${button}`);
  };
  await press3([0, "AddBtn"], [2, "AddBtn"], [2, "SubBtn"], [0, "AddBtn"], [2, "AddBtn"]);
  // None is left for this one.
  await press3([1, "AddBtn"]);
  expect(part("GiftSelView", "NumTxt").text).toContain("3[/color]/3");
  await press("GiftSelView", "UseBtn");
  const list = [
    { series: "a", index: 1 },
    { series: "a", index: 1 },
    { series: "b", index: 3 },
  ];
  expect(sent.mock.calls).toEqual([[MsgId.bagSelectPackage, { list }]]);
});

it("closes without a word to the server when nothing was chosen", async () => {
  hold([gift, "a", 2]);
  await use();
  await press("GiftSelView", "UseBtn");
  await frames(40);
  expect([sent.mock.calls, windows.CheckViewIsOpen("GiftSelView")]).toEqual([[], false]);
});

it.each([
  ["too few ores", 9, [], undefined],
  ["enough for one use", 19, [], 10],
  ["all of them", 35, ["AddBtn", "MaxBtn", "AddBtn"], 30],
  ["a use less than all", 35, ["MaxBtn", "SubBtn"], 20],
  ["none after all", 35, ["SubBtn", "SubBtn"], undefined],
  ["more than can be used at once", 20_000, ["MaxBtn"], 9990],
])("uses ores by their tens: %s", async (_, count, buttons, expected) => {
  hold([ore, "a", count]);
  await use();
  expect(windows.CheckViewIsOpen("CommItemTipsView")).toBe(false);
  for (const button of buttons) await press("ComMatUseView", button);
  if (buttons.length > 0) await press("ComMatUseView", "UseBtn");
  const calls = expected ? [[MsgId.bagConsumePackage, { id: ore, count: expected }]] : [];
  expect(sent.mock.calls).toEqual(calls);
});

it("follows the bag while it is open", async () => {
  hold([gift, "a", 2]);
  windows.OpenWin("BagView", BagType.Bag);
  await frames(20);
  const count = () => part("BagView", "NumTex").text;
  expect([count(), part("BagView", "Empty").visible]).toEqual(["容量:1/1000", false]);
  await press("BagView", "Table.item1");
  expect(count()).toBe("容量:1/1000");
  hold();
  expect([count(), part("BagView", "Empty").visible]).toEqual(["容量:0/1000", true]);
});
