import { afterEach, beforeAll, describe, expect, it, vi } from "vitest";
import type { UiComponent, UiLoader } from "../../engine";
import { addWindow, frames, servePackages, startUi } from "../fixture";
import { ViewCell } from "../manager/layers";
import { UIMgr } from "../manager/UIMgr";
import { BaseView } from "../view/BaseView";
import { registerWindows } from "../windows";
import { CommItemTipsMgr } from "./CommItemTipsMgr";
import { ItemTipsWin } from "./ItemTipsWin";
import tips from "./ItemTipsWin.ui";

const windows = UIMgr.Instance;

beforeAll(() => {
  startUi();
  registerWindows({ ItemTipsWin });
  servePackages(tips);
});
afterEach(() => {
  windows.CloseAllWin();
  vi.restoreAllMocks();
});

it.each([
  [100, 0.3, 0],
  [150, 0.5, null],
  [550, 0.5, null],
  [600, 0.7, 180],
  // Here it would reach over the edge of the screen.
  [20, 0.3, 0, 94],
])("the bubble for a point at %s leans by %s", async (x, pivot, skew, place = x) => {
  windows.OpenWin("ItemTipsWin", [{ x, y: 600 }, "content", "title", "#ed4242"]);
  await frames(2);
  const node = windows.GetWin("ItemTipsWin")!.viewIns!.getChild("MoveNode") as UiComponent;
  const bg = node.getChild("Bg") as UiLoader;
  const own = "ui://Comm/common_img_homeTips";
  expect([node.x, node.y, node.pivotX, node.pivotY]).toEqual([place, 600, pivot, 0.9]);
  expect([bg.url === own, bg.skewY]).toEqual([skew === null, skew ?? 0]);
  expect([node.getChild("Title")!.text, node.getChild("Title")!.color]).toEqual(["title", "#ed4242"]);
});

describe("item details", () => {
  class Details extends BaseView {
    shown: unknown = this.GetViewData();
    override OnInitData(): void {
      this.shown = this.GetViewData();
    }
    override OnEnable(arg: unknown): void {
      this.shown = arg;
    }
  }
  const shown = () => (windows.GetWin("CommItemTipsView") as Details | undefined)?.shown;

  it("open out of one another and go back", async () => {
    addWindow("CommItemTipsView", ViewCell.UITips, { type: Details });
    const tips = CommItemTipsMgr.Ins;
    tips.OpenWin("gift");
    // Asked for while the window loads.
    tips.OpenWin("item");
    await frames(3);
    expect(shown()).toBe("item");
    tips.CloseView();
    expect(shown()).toBe("gift");
    tips.CloseView();
    expect(shown()).toBeUndefined();
    tips.OpenWin("gift");
    tips.OpenWin("item");
    await frames(3);
    windows.CloseAllWin();
    expect(shown()).toBeUndefined();
    tips.OpenWin("other");
    await frames(3);
    tips.CloseView();
    expect(shown()).toBeUndefined();
  });
});
