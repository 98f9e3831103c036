import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { CFG, EventSystem, GameEvent, ports, StateType } from "../../base";
import { Node2D } from "../../engine";
import type { MenuRow } from "../../shared/tables/menus";
import { addWindow, frames, startUi, testWindows as windows } from "../fixture";
import { uiPorts } from "../ports";
import { BaseView } from "../view/BaseView";
import { UIChildView } from "../view/UIChildView";
import { ViewCell } from "./layers";

/** What happened, in order. */
const log: string[] = [];

class Told extends BaseView {
  override OnInitData(): void {
    log.push(`${this.winName} loads ${this.GetViewData()}`);
  }
  override OnEnable(arg?: unknown): void {
    log.push(`${this.winName} shows ${arg}`);
  }
  override OnReleaseUI(): void {
    log.push(`${this.winName} goes`);
  }
}

/** Springs open and shut. */
const animated = (
  <component>
    <component name="AnimNode" width={100} height={100} />
  </component>
);

const shown = () => {
  const layers = [];
  for (let layer = 1; layer < ViewCell.Max; layer++) {
    const { visible, scaleX } = windows.GetViewGroup(layer).parentNode;
    if (visible && scaleX === 1) layers.push(layer);
  }
  return layers;
};
const allLayers = Array.from({ length: 19 }, (_, index) => index + 1);
const without = (...layers: number[]) => allLayers.filter((layer) => !layers.includes(layer));

const open = async (name: string, arg?: unknown) => {
  windows.OpenWin(
    name,
    arg,
    () => log.push(`${name} opened`),
    () => log.push(`${name} closed`),
  );
  await frames(3);
};

/** Notes what the wait indicator is told, until its listeners are removed. */
function watchWaits(): string[] {
  const waits: string[] = [];
  EventSystem.AddEvent(GameEvent.Event_ShowWaitView, waits, () => waits.push("show"));
  EventSystem.AddEvent(GameEvent.Event_HideWaitView, waits, () => waits.push("hide"));
  return waits;
}

beforeAll(startUi);

beforeEach(() => {
  for (const [name, layer] of Object.entries({
    Home: ViewCell.UIBottom,
    Page: ViewCell.UIBottom2,
    Full: ViewCell.FullBottom,
    Pop: ViewCell.UIBottom3,
    Activity: ViewCell.UIActivePop,
    Level: ViewCell.UIBottomPop,
    System: ViewCell.UIBottomPop,
    Guide: ViewCell.UIGuide,
    Show: ViewCell.View_3d,
    Tip: ViewCell.UITips,
  })) {
    addWindow(name, layer, { type: Told });
  }
  addWindow("Kept", ViewCell.UIBottom3, { type: Told, IsCache: true });
  addWindow("Stays", ViewCell.UIBottom3, { type: Told, Filter: true });
  addWindow("Springs", ViewCell.UIBottom3, { type: Told, layout: animated });
});

afterEach(async () => {
  windows.CloseAllWin();
  windows.CloseWin("Stays");
  await frames(20);
  windows.Clear();
  log.length = 0;
  vi.restoreAllMocks();
  expect(shown()).toEqual(allLayers);
});

describe("one window", () => {
  it("loads, takes new arguments while it is open, and tells who closes it last", async () => {
    windows.OpenWin("Pop", 1, () => log.push("opened"));
    expect([windows.CheckViewIsOpen("Pop"), windows.CheckViewIsOpenAndLoadOver("Pop")]).toEqual([
      true,
      false,
    ]);
    await open("Pop", "ignored while it loads");
    await open("Pop", 2);
    windows.CloseWin("Pop");
    expect(log).toEqual(["Pop loads 1", "opened", "Pop shows 2", "Pop closed", "Pop goes"]);
    expect([windows.CheckViewIsOpen("Pop"), windows.GetWinArg("Pop")]).toEqual([false, undefined]);
  });

  it("still tells who waits for its end when somebody else opens it again", async () => {
    await open("Pop", 1);
    windows.OpenWin("Pop", 2);
    windows.CloseWin("Pop");
    expect(log).toContain("Pop closed");
  });

  it("has a path from the stage", async () => {
    await open("Pop");
    const { node } = windows.root;
    expect(node.parent!.getChildByPath("FuiGRoot.UIBottom3.Pop")).toBe(windows.GetWin("Pop")!.viewIns!.node);
  });

  it("opens nothing without a row", async () => {
    await open("Nothing");
    expect([windows.CheckViewIsOpen("Nothing"), windows.GetWinArg("Nothing")]).toEqual([false, undefined]);
  });

  it("that comes beside what the player does takes no taps while it loads, and ends no wait", async () => {
    addWindow("Aside", ViewCell.UITop, { type: Told, isAside: true });
    const waits = watchWaits();
    await open("Aside");
    windows.CloseWin("Aside");
    windows.OpenWin("Aside");
    windows.CloseWin("Aside");
    expect(waits).toEqual([]);
    EventSystem.RemoveCallerEvent(waits);
  });

  it("that is closed while it loads is gone at once, with the wait indicator", async () => {
    const waits = watchWaits();
    windows.OpenWin("Kept", 1, null, () => log.push("closed"));
    windows.CloseWin("Kept");
    expect([log.splice(0), waits]).toEqual([
      ["closed", "Kept goes"],
      ["show", "hide"],
    ]);
    await frames(3);
    expect(log).toEqual([]);
    EventSystem.RemoveCallerEvent(waits);
  });

  it("comes back from the cache as it was, and loads again", async () => {
    await open("Kept", 1);
    const view = windows.GetWin("Kept");
    EventSystem.AddEvent(GameEvent.Event_NewDay, view!, () => log.push("heard"));
    windows.CloseWin("Kept");
    EventSystem.DispatchEvent(GameEvent.Event_NewDay);
    expect(view!.viewIns!.visible).toBe(false);
    // No frame passes.
    windows.OpenWin("Kept", 2);
    expect([windows.GetWin("Kept"), view!.viewIns!.visible]).toEqual([view, true]);
    expect(log).toEqual([
      "Kept loads 1",
      "Kept opened",
      "Kept closed",
      "Kept shows undefined",
      "Kept loads 2",
    ]);
  });

  it("closes once, after its animation, though it is opened meanwhile", async () => {
    await open("Springs", 1);
    windows.CloseWin("Springs");
    windows.CloseWin("Springs");
    await open("Springs", 2);
    expect(windows.CheckViewIsOpen("Springs")).toBe(true);
    await frames(12);
    expect(log.slice(2)).toEqual(["Springs shows 2", "Springs closed", "Springs goes"]);
  });

  it.each([false, true])("can be opened anew by who hears that it closed (cached: %s)", async (isCached) => {
    const name = isCached ? "KeptToo" : "Pop";
    if (isCached) addWindow(name, ViewCell.UIBottom3, { type: Told, IsCache: true });
    windows.OpenWin(name, 1, null, () => windows.OpenWin(name, 2, null, () => log.push("second closed")));
    await frames(3);
    windows.CloseWin(name);
    await frames(3);
    expect(log).toEqual([`${name} loads 1`, `${name} goes`, `${name} loads 2`]);
    windows.CloseWin(name);
    expect(log.slice(3)).toEqual(["second closed", ...(isCached ? [] : ["Pop goes"])]);
  });
});

describe("windows that fail", () => {
  const fail = () => {
    throw new Error("broken");
  };
  class Broken extends BaseView {
    override OnBtnClick = fail;
  }
  class BrokenFromTheStart extends BaseView {
    readonly field = fail();
  }
  class BrokenAtTheEnd extends Broken {
    override OnReleaseUI = fail;
  }

  it.each([
    ["its package is missing", { type: BaseView, Url: "resources/UI/fui/Lost.fui", UIPackName: "Lost" }],
    ["its component is missing", { type: BaseView, Url: "resources/UI/fui/Tip.fui", UIPackName: "Tip" }],
    ["its layout is broken", { type: BaseView, layout: { type: "sprite", props: {} } }],
    ["its code fails", { type: Broken }],
    ["it cannot be made", { type: BrokenFromTheStart }],
    ["it fails to go, too", { type: BrokenAtTheEnd }],
    ["it would be kept", { type: Broken, IsCache: true as const }],
  ])("are taken away again and block nothing: %s", async (_, row) => {
    const nodes = Node2D.count;
    addWindow("Level", ViewCell.UIBottomPop, row);
    // The broken one comes first; both times it makes room for the next.
    for (let round = 0; round < 2; round++) {
      windows.OpenWin("Level", 1, null, () => log.push("closed"));
      await open("System");
      await frames(3);
      expect(log.splice(0)).toEqual(["closed", "System loads null", "System opened"]);
      expect([windows.CheckViewIsOpen("Level"), windows.GetWinArg("Level")]).toEqual([false, undefined]);
      windows.CloseWin("System");
      log.length = 0;
    }
    expect(Node2D.count).toBe(nodes);
  });

  it("say so, unless nobody has asked for them", async () => {
    const notices: string[] = [];
    EventSystem.AddEvent(GameEvent.Event_FlutterText_Add, notices, (_kind, text) => notices.push(text));
    const lost = { type: BaseView, Url: "resources/UI/fui/Lost.fui", UIPackName: "Lost" };
    addWindow("Level", ViewCell.UIBottomPop, lost);
    addWindow("Aside", ViewCell.UITop, { ...lost, isAside: true });
    await open("Aside");
    expect(notices).toEqual([]);
    await open("Level");
    expect(notices).toEqual([expect.stringContaining("网络")]);
    EventSystem.RemoveCallerEvent(notices);
  });

  it("to come can be given up, but for the home screen", async () => {
    windows.OpenWin("Pop", 1, null, () => log.push("closed"));
    windows.OpenWin("Home", 2);
    EventSystem.DispatchEvent("Event_WaitGivenUp");
    await frames(3);
    expect([log, windows.CheckViewIsOpen("Pop")]).toEqual([["closed", "Pop goes", "Home loads 2"], false]);
  });

  it("are not kept when they fail at coming back", async () => {
    await open("Kept");
    const view = windows.GetWin("Kept")!;
    view.OnInitUI = fail;
    windows.CloseWin("Kept");
    await open("Kept");
    expect([windows.CheckViewIsOpen("Kept"), view.viewIns]).toEqual([false, null]);
    await open("Kept");
    expect(windows.CheckViewIsOpen("Kept")).toBe(true);
  });
});

describe("layers", () => {
  it("hide the home screen under full pages", async () => {
    await open("Page");
    expect(shown()).toEqual(without(1, 2));
    await open("Full");
    expect(shown()).toEqual(without(1, 2, 3, 4));
    windows.CloseWin("Full");
    expect(shown()).toEqual(without(1, 2));
  });

  it("show one pop-up at a time, in turn", async () => {
    await open("Activity");
    await open("Level", 1);
    await open("System", 2);
    await open("System", 3);
    expect([shown(), windows.CheckViewIsOpen("System")]).toEqual([without(10), false]);
    log.length = 0;
    windows.CloseWin("Level");
    await frames(3);
    expect(log).toEqual(["Level closed", "Level goes", "System loads 3", "System opened"]);
    expect(shown()).toEqual(without(10));
    await open("Guide");
    expect(shown()).toEqual(without(10, 11));
    windows.CloseWin("System");
    windows.CloseWin("Guide");
    expect(shown()).toEqual(allLayers);
  });

  it("leave pop-ups below shown where the window wants it", async () => {
    addWindow("Level", ViewCell.UIBottomPop, { isHideLowCell: true });
    await open("Level");
    expect(shown()).toEqual(allLayers);
  });

  it("give way to a 3D window and to a battle, also when the one ends during the other", async () => {
    const state = vi.spyOn(ports.states, "GetCurState");
    const change = (next: StateType) => {
      state.mockReturnValue(next);
      EventSystem.DispatchEvent(GameEvent.Event_Game_GameStateChange, ports.states);
    };
    await open("Show");
    expect(shown()).toEqual([13, 14, 15, 16, 17, 18, 19]);
    change(StateType.Battle);
    expect([windows.CheckViewIsOpen("Show"), shown()]).toEqual([false, [9, 14, 15, 16, 17, 18]]);
    await open("Show");
    windows.CloseWin("Show");
    expect(shown()).toEqual([9, 14, 15, 16, 17, 18]);
    change(StateType.Game);
  });
});

it("closes all windows but those that stay, and tells nobody", async () => {
  await open("Stays", 1);
  await open("Kept");
  await open("Level");
  await open("System");
  log.length = 0;
  windows.CloseAllWin();
  await frames(3);
  expect(log).toEqual(["Level goes"]);
  expect(["Stays", "Kept", "Level", "System"].map((name) => windows.CheckViewIsOpen(name))).toEqual([
    true,
    false,
    false,
    false,
  ]);
  expect(windows.GetWinArg("Stays")).toBeUndefined();
});

it("closes no window that stays and still loads, and leaves it what it is to show", async () => {
  const tell = vi.fn();
  windows.OpenWin("Stays", 7, tell, tell);
  windows.CloseAllWin();
  await frames(3);
  windows.CloseWin("Stays");
  expect([log, tell.mock.calls.length]).toEqual([["Stays loads 7", "Stays goes"], 0]);
});

describe("the tutorial", () => {
  const isOpen = (...names: string[]) => names.filter((name) => windows.CheckViewIsOpen(name));

  it("closes what its step does not need, and lets nothing else open", async () => {
    const pages = new UIChildView();
    await open("Full");
    pages.AddView("Pop", "Full");
    pages.AddView("Kept", "Full");
    await open("Springs");
    await open("Pop");
    windows.OpenGuideViewLogic("Kept");
    await frames(20);
    expect(isOpen("Full", "Pop", "Springs")).toEqual(["Full", "Pop"]);
    await open("Springs");
    await open("Kept");
    await open("Tip");
    expect(isOpen("Springs", "Kept", "Tip")).toEqual(["Kept", "Tip"]);
    windows.ClearGuide();
    await open("Springs");
    expect(isOpen("Springs")).toEqual(["Springs"]);
  });

  it("drops pop-ups whose turn comes during a step", async () => {
    await open("Activity");
    await open("Level");
    await open("System");
    windows.OpenGuideViewLogic("Activity");
    await frames(3);
    expect([isOpen("Activity", "Level", "System"), shown()]).toEqual([["Activity"], allLayers]);
  });
});

it("updates open windows every frame, whatever one of them does", async () => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  await open("Pop");
  await open("Tip");
  windows.GetWin("Pop")!.Update = () => {
    throw new Error("broken");
  };
  const update = vi.fn();
  windows.GetWin("Tip")!.Update = update;
  windows.OnUpdate();
  expect([update.mock.calls.length, error.mock.calls.length]).toEqual([1, 1]);
});

describe("a jump", () => {
  const menu = { uiname: "menu", openUIName: "Pop", openUIArg: "menu's" } as MenuRow;

  it.each([
    ["opens what its menu names", 1, "Pop loads jump's"],
    ["takes the menu's argument when it has none", 2, "Pop loads menu's"],
    ["opens nothing without a menu", 3, undefined],
    ["opens nothing without a row", 4, undefined],
  ])("%s", async (_, id, expected) => {
    vi.spyOn(uiPorts, "GetMenuCon").mockImplementation((name) => (name === "menu" ? menu : undefined));
    CFG.winJumpConfig = {
      1: { winName: "menu", jumpArg: "jump's" },
      2: { winName: "menu", jumpArg: 0 },
      3: { winName: "Pop" },
    };
    expect(windows.JumpView(id)).toBe(expected !== undefined);
    await frames(3);
    expect(log[0]).toBe(expected);
  });

  it("to a locked menu gives a notice", () => {
    vi.spyOn(uiPorts, "GetMainMenuIsOpen").mockReturnValue(false);
    const notice = vi.fn();
    EventSystem.AddEvent(GameEvent.Event_FlutterText_Add, notice, notice);
    expect([windows.JumpView(1), notice.mock.calls.length]).toEqual([false, 1]);
    EventSystem.RemoveCallerEvent(notice);
  });
});
