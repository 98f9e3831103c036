import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { EventSystem, GameEvent, LoadType, ResMgr } from "../../base";
import { SkeletonNode, startHeadless, tap, UiComponent, UiList, UiObject } from "../../engine";
import type { LayoutNode } from "../../shared/layout/format";
import { Adaptive } from "../effects/Adaptive";
import { Scene3DMgr } from "../effects/Scene3DMgr";
import { SpineAnimMgr } from "../effects/SpineAnimMgr";
import { addWindow, frames, servePackages, startUi, testWindows as windows } from "../fixture";
import { LoopItemBase } from "../list/LoopItemBase";
import { ViewCell } from "../manager/layers";
import { uiPorts } from "../ports";
import { BaseView, ViewAnimState } from "./BaseView";
import { BottomNode } from "./BottomNode";
import { CelebrationView } from "./CelebrationView";
import { CellNode } from "./CellNode";
import { TcBaseView } from "./TcBaseView";
import { UIChildView } from "./UIChildView";

beforeAll(startUi);
beforeEach(() => startHeadless());
afterEach(async () => {
  windows.CloseAllWin();
  await frames(20);
  vi.restoreAllMocks();
});

const open = async <T extends BaseView>(name: string, arg?: unknown) => {
  windows.OpenWin(name, arg);
  await frames(2);
  return windows.GetWin(name) as T;
};

it("keeps clear of a notch, and still reaches the lower edge", async () => {
  vi.spyOn(Adaptive, "GetAdaptOff").mockReturnValue(70);
  const node = <component name="Node" width={750} height={1334} top={0} bottom={0} />;
  addWindow("Tall", ViewCell.FullBottom, {
    layout: (
      <component width={750} height={1334}>
        {node}
      </component>
    ),
  });
  const { viewIns } = await open("Tall");
  const { y, height } = viewIns!.getChild("Node")!;
  expect([y, y + height]).toEqual([70, viewIns!.height]);
});

it("takes no news while it is hidden", async () => {
  const news = vi.fn();
  class Page extends BaseView {
    override OnEvent(): void {
      this.Follow(GameEvent.Event_Player_Init, news);
    }
  }
  addWindow("Page", ViewCell.UIBottom3, { type: Page });
  await open("Page");
  for (const isShown of [false, true]) {
    windows.ShowView("Page", isShown);
    EventSystem.DispatchEvent(GameEvent.Event_Player_Init);
    expect(news).toHaveBeenCalledTimes(Number(isShown));
  }
});

it("waits for its pictures and for what moves behind it, which then comes and goes with it", async () => {
  const shown: string[] = [];
  vi.spyOn(Scene3DMgr.Ins, "ShowScene").mockImplementation((name) => void shown.push(`+${name}`));
  vi.spyOn(Scene3DMgr.Ins, "HideScene").mockImplementation((name) => void shown.push(`-${name}`));
  addWindow("Cave", ViewCell.FullBottom, { Backdrop: "CaveBg" });
  const load = ResMgr.LoadAsset.bind(ResMgr) as (...args: unknown[]) => never;
  vi.spyOn(uiPorts, "GetPictures").mockReturnValue(["bat.png"]);
  let arrive = () => {};
  let asked: readonly string[] = [];
  vi.spyOn(ResMgr, "LoadAsset").mockImplementation(((
    urls: readonly string[],
    type: LoadType,
    loaded: () => void,
  ) => {
    if (type === LoadType.PackageLoad) return load(urls, type, loaded);
    asked = urls;
    arrive = loaded;
  }) as never);
  const cave = await open("Cave");
  expect([cave.viewIns, shown, asked]).toEqual([null, [], [expect.stringContaining("CaveBg"), "bat.png"]]);
  arrive();
  expect(cave.viewIns?.visible).toBe(true);
  windows.ShowView("Cave", false);
  windows.ShowView("Cave", true);
  windows.CloseWin("Cave");
  expect(shown).toEqual(["+CaveBg", "-CaveBg", "+CaveBg", "-CaveBg"]);
});

const box = { width: 100, height: 100, pivotX: 0.5, pivotY: 0.5 };

describe("the opening", () => {
  it("runs the hooks in order, then shows the window", async () => {
    const log: string[] = [];
    const hooks = [
      "OnInitData",
      "OnInitUI",
      "InitCell",
      "OnBtnClick",
      "OnEvent",
      "SetDrawCallOptimize",
    ] as const;
    class Told extends BaseView {
      constructor() {
        super();
        for (const hook of hooks) this[hook] = () => log.push(hook);
      }
    }
    addWindow("Told", ViewCell.UITips, { type: Told });
    EventSystem.AddEvent(GameEvent.Event_MoveMoneyItems, log, (name) => log.push(name));
    const view = await open("Told");
    expect(log).toEqual([...hooks.slice(0, 5), "Told", "SetDrawCallOptimize"]);
    expect([view.viewIns!.width, view.viewIns!.height]).toEqual([750, 1334]);

    log.length = 0;
    windows.CloseWin("Told");
    windows.OpenWin("Told");
    windows.ShowView("Told", false);
    await frames(2);
    expect([windows.GetWin("Told")!.viewIns!.visible, log.includes("Told")]).toEqual([false, false]);
    EventSystem.RemoveCallerEvent(log);
  });

  /** Highest and lowest scale on the way, and the frames that it takes. */
  const watch = async (scale: () => number) => {
    const scales: number[] = [];
    do {
      scales.push(scale());
      await frames();
    } while (scale() !== scales.at(-1) && scales.length < 60);
    return { first: scales[0], most: Math.max(...scales), last: scales.at(-1), frames: scales.length };
  };

  class Whole extends BaseView {
    protected override _playOpenAnim = true;
  }

  it.each([
    ["its middle part springs open", ViewCell.UIBottom3, BaseView, 0.7],
    ["a page only swings", ViewCell.FullBottom, BaseView, 1],
    ["the whole window springs open", ViewCell.UIBottom3, Whole, 0.7],
  ])("%s", async (_, layer, type, start) => {
    const layout = (
      <component>
        <component name="AnimNode" {...box} />
        <component name="Mask" />
      </component>
    );
    addWindow("Springs", layer, { type, layout });
    windows.OpenWin("Springs");
    await new Promise((resolve) => setImmediate(resolve));
    const view = windows.GetWin("Springs")!.viewIns!;
    const target = type === Whole ? view : view.child("AnimNode", UiObject);
    const mask = view.child("Mask", UiObject);
    const { first, most, last, frames: count } = await watch(() => target.scaleX);
    expect([first, last]).toEqual([start, 1]);
    expect(most).toBeGreaterThan(1.05);
    expect(Math.abs(count * 16 - 480)).toBeLessThan(80);
    expect([mask.alpha, view.x, view.pivotX, windows.GetWin("Springs")!.GetIsRunAnim()]).toEqual([
      1,
      0,
      0,
      false,
    ]);
  });
});

it("closes by a tap beside it, also while it opens", async () => {
  const layout = (
    <component>
      <component name="Mask" left={0} right={0} top={0} bottom={0} />
      <component name="AnimNode" {...box} centerX={0} centerY={0} />
    </component>
  );
  addWindow("Springs", ViewCell.UIBottom3, { layout });
  const view = await open("Springs");
  const opened = vi.spyOn(view, "OpenViewAnimOver");
  const mask = view.viewIns!.child("Mask", UiObject);
  tap({ x: 375, y: 667 });
  await frames(5);
  expect([view.viewAnimState, mask.alpha < 1]).toEqual([ViewAnimState.OPenAnimState, true]);
  tap({ x: 10, y: 10 });
  await frames(5);
  expect([view.viewAnimState, mask.alpha]).toEqual([ViewAnimState.CloseAnim, 1]);
  await frames(10);
  expect([windows.CheckViewIsOpen("Springs"), opened.mock.calls]).toEqual([false, []]);
});

it("keeps the second of two quick taps from what the first has uncovered or opened", async () => {
  const button = (name: string) => <component name={name} x={100} y={100} width={400} height={100} />;
  addWindow("Below", ViewCell.UIBottom3, { layout: <component>{button("Next")}</component> });
  addWindow("Above", ViewCell.UIBottom3, { layout: <component>{button("CloseBtn")}</component> });
  const pressed = vi.fn(() => windows.OpenWin("Above"));
  (await open("Below")).viewIns!.child("Next", UiObject).onClick(null, pressed);
  await open("Above");
  const state = () => [pressed.mock.calls.length, windows.CheckViewIsOpen("Above")];
  tap({ x: 150, y: 150 });
  // Another finger changes nothing for the first.
  tap({ x: 700, y: 700 });
  tap({ x: 160, y: 140 });
  expect(state()).toEqual([0, false]);
  tap({ x: 300, y: 150 });
  await frames(4);
  tap({ x: 290, y: 150 });
  expect(state()).toEqual([1, true]);
  await frames(30);
  tap({ x: 290, y: 150 });
  expect(state()).toEqual([1, false]);
});

it("celebrates for a moment whatever is tapped, then shows the end, then closes", async () => {
  let isOver = false;
  class News extends CelebrationView {
    protected override ShowEnd(): boolean {
      const wasOver = isOver;
      isOver = true;
      return !wasOver;
    }
  }
  const layout = (
    <component>
      <component name="Mask" left={0} right={0} top={0} bottom={0} />
    </component>
  );
  addWindow("News", ViewCell.UIBottom3, { type: News, layout });
  await open("News");
  const state = () => [isOver, windows.CheckViewIsOpen("News")];
  tap({ x: 150, y: 150 });
  expect(state()).toEqual([false, true]);
  await frames(40);
  tap({ x: 150, y: 150 });
  expect(state()).toEqual([true, true]);
  tap({ x: 150, y: 150 });
  expect(state()).toEqual([true, false]);
});

describe("a close while the window loads", () => {
  const layout = (
    <component>
      <component name="AnimNode" {...box} />
    </component>
  );
  const later: string[] = [];
  class Shy extends BaseView {
    override OnInitUI(): void {
      super.OnInitUI();
      this.CloseWin();
      // The hook itself still ends.
      this.AddEvent(GameEvent.Event_ViewClose, this, () => this._viewIns.parent);
    }
    override InitCell(): void {
      later.push("InitCell");
    }
  }
  class Whole extends BaseView {
    protected override _playOpenAnim = true;
  }

  it.each([
    ["by one of its hooks", layout, false],
    ["by one of its hooks, without a motion", <component />, false],
    ["by one of its hooks, into the cache", layout, true],
  ])("wins, %s", async (_, layout, isCached) => {
    addWindow("Shy", ViewCell.UIBottom3, { type: Shy, layout, ...(isCached && { IsCache: true }) });
    const told: string[] = [];
    for (let round = 0; round < 2; round++) {
      windows.OpenWin(
        "Shy",
        null,
        () => told.push("opened"),
        () => told.push("closed"),
      );
      await frames(40);
    }
    expect([windows.CheckViewIsOpen("Shy"), told, later]).toEqual([false, ["closed", "closed"], []]);
    // Nobody is left who would fail when others hear of it.
    const heard = vi.fn();
    EventSystem.AddEvent(GameEvent.Event_ViewClose, later, heard);
    EventSystem.DispatchEvent(GameEvent.Event_ViewClose, "Shy");
    EventSystem.RemoveCallerEvent(later);
    expect(heard).toHaveBeenCalledOnce();
  });

  it("wins before there is anything that could shrink", () => {
    addWindow("Whole", ViewCell.UIBottom3, { type: Whole });
    windows.OpenWin("Whole");
    windows.CloseWin("Whole");
    expect(windows.CheckViewIsOpen("Whole")).toBe(false);
  });
});

describe("a window from the cache", () => {
  class Panel extends CellNode {
    loads = 0;
    override OnInitUI(): void {
      this.loads++;
    }
  }
  class Kept extends BaseView {
    parts: unknown[] = [];
    override InitCell(): void {
      const panel = this.MakeCell(Panel, this._viewIns.child("Panel", UiComponent), this._viewIns);
      const list = this.MakeList(this._viewIns.child("List", UiList), LoopItemBase);
      list.SetData([1, 2, 3]);
      list.StartCreate();
      this.parts = [panel, list, ...list.GetItemList(), this.CreateSp(7, this._viewIns.node)];
    }
  }
  const layout = (
    <component>
      <component name="Panel" />
      <component name="Node" y={10} />
      <list name="List" item="Row" width={100} height={300} />
    </component>
  );

  it("has one of each panel, list and effect, however often it loads", async () => {
    let ids = 0;
    vi.spyOn(SpineAnimMgr, "PlaySpAnim").mockImplementation(() => ++ids);
    vi.spyOn(SpineAnimMgr, "GetSkeletonNode").mockReturnValue(new SkeletonNode());
    addWindow("Kept", ViewCell.UIBottom3, { type: Kept, layout, IsCache: true });
    servePackages({ package: "Kept", components: { Row: (<component height={50} />) as LayoutNode } });
    startHeadless(750, 1700);
    const view = await open<Kept>("Kept");
    const { parts } = view;
    const { y } = view.viewIns!.child("Node", UiObject);
    expect([parts.length, y]).toEqual([6, 10 + 1700 * 0.045]);
    windows.CloseWin("Kept");
    await open("Kept");
    expect(view.parts).toEqual(parts);
    expect((parts[0] as Panel).loads).toBe(2);
    expect(view.viewIns!.child("Node", UiObject).y).toBe(y);
  });
});

describe("a pop-up", () => {
  const title = (
    <component name="TcTitleNode">
      <text name="TitleTxt" />
      <button name="CloseBtn" />
    </component>
  );
  class PopUp extends TcBaseView {
    override OnBtnClick(): void {
      this.SetTitleTxt("title");
    }
  }

  it.each([
    ["AnimNode.BatchingAnim", ["AnimNode", "BatchingAnim"]],
    ["AnimNode", ["AnimNode"]],
    ["Node.BatchingNode", ["Node", "BatchingNode"]],
    ["NodeNoWx", ["NodeNoWx"]],
    ["BatchingAnim", ["BatchingAnim"]],
    ["the window", []],
  ])("finds its title bar in %s", async (_, path) => {
    const inner = path
      .toReversed()
      .reduce((child, name) => <component name={name}>{child}</component>, title);
    addWindow("PopUp", ViewCell.UITips, { type: PopUp, layout: <component>{inner}</component> });
    const view = await open("PopUp");
    expect(view.viewIns!.getChildByPath([...path, "TcTitleNode.TitleTxt"].join("."))!.text).toBe("title");
  });
});

describe("pages of a window", () => {
  it("show one at a time and stay ready", async () => {
    for (const name of ["Holder", "First", "Second", "Third"]) addWindow(name, ViewCell.UIBottom3);
    await open("Holder");
    const pages = new UIChildView();
    for (const name of ["First", "Second", "Third"]) pages.AddView(name, "Holder");
    const state = () =>
      pages.childViews.map((name) => (windows.CheckViewIsOpen(name) ? windows.GetWin(name)!.Active : null));
    pages.ShowChildIndex(0);
    await frames(2);
    pages.ShowChildIndex(1);
    pages.ShowChildIndex(2, "arg");
    // Nobody looks into the dark while a page loads.
    expect(state()).toEqual([true, null, true]);
    await frames(2);
    expect(state()).toEqual([false, null, true]);
    pages.HideWin();
    expect(state()).toEqual([false, null, false]);
    pages.ShowChildIndex(3);
    pages.ShowWin();
    expect(state()).toEqual([false, null, true]);
    pages.Dispose();
    expect(state()).toEqual([]);
  });

  it("may share a window, which is then shown once for each choice", async () => {
    const shown = vi.fn();
    class Shared extends BaseView {
      override OnEnable(arg: unknown): void {
        shown(arg);
      }
    }
    addWindow("Holder", ViewCell.UIBottom3);
    addWindow("Shared", ViewCell.UIBottom3, { type: Shared });
    const pages = new UIChildView();
    for (const name of ["Shared", "Shared"]) pages.AddView(name, "Holder");
    pages.ShowChildIndex(0);
    await frames(2);
    pages.ShowChildIndex(1, "second");
    expect(shown.mock.calls).toEqual([["second"]]);
    pages.Dispose();
  });

  it("show what was chosen last, also while they load", async () => {
    const shown: unknown[] = [];
    class Shared extends BaseView {
      override InitCell(): void {
        shown.push(this.GetViewData());
      }
      override OnEnable(arg: unknown): void {
        shown.push(arg);
      }
    }
    addWindow("Holder", ViewCell.UIBottom3);
    addWindow("Shared", ViewCell.UIBottom3, { type: Shared });
    const pages = new UIChildView();
    for (const name of ["Shared", "Shared"]) pages.AddView(name, "Holder");
    pages.ShowChildIndex(0, "first");
    pages.ShowChildIndex(1, "second");
    // The player leaves the window, and comes back.
    pages.HideWin();
    pages.ShowWin();
    await frames(2);
    expect([shown, windows.GetWin("Shared")!.Active]).toEqual([["first", "second"], true]);
    pages.Dispose();
  });

  it("have a bar that closes the window it is told", async () => {
    const layout = (
      <component>
        <component name="Bar">
          <list name="TabList" />
          <button name="CloseBtn" width={100} height={100} />
        </component>
      </component>
    );
    class Page extends BaseView {
      override InitCell(): void {
        const bar = this.MakeCell(BottomNode, this._viewIns.child("Bar", UiComponent), this._viewIns);
        bar.CellRefresh(this.winName);
      }
    }
    addWindow("Holder", ViewCell.FullBottom, { type: Page, layout });
    await open("Holder");
    tap({ x: 50, y: 50 });
    expect(windows.CheckViewIsOpen("Holder")).toBe(false);
  });
});
