import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CfgMgr } from "../../../base";
import { Callback, FrameLoop, type UiComponent, UiList, UiObject, UiPackage } from "../../../engine";
import type { MenuRow } from "../../../shared/tables/menus";
import { SpineAnimMgr, UIMgr, WinConfig } from "../../../ui";
import { servePackages } from "../../../ui/fixture";
import { startItems } from "../../common/fixture";
import * as unlocks from "../../common/unlocks";
import { MainMenuCountDownMgr } from "../MainMenuOpenMgr";
import { MenuList } from "./MenuList";

const day = 86_400;
const rows: Partial<MenuRow>[] = [
  { uiname: "Second", index: 2, hl: "left", name: "二", isHaveRemainTime: "Ends", timeLeft: 3 },
  { uiname: "First", index: 1, hl: "left", name: "一", openUIName: "Hub", openUIArg: [-1] },
  { uiname: "Unbuilt", index: 3, hl: "left", name: "三" },
  { uiname: "Elsewhere", index: 1, hl: "right", name: "四" },
  { uiname: "Moving", index: 1, hl: "mid", name: "五", mainAnimationId: 7 },
];
const closed = new Set<string>();
let list: UiList;
let menus: MenuList;

const button = {
  type: "button",
  props: { width: 100, height: 100 },
  children: [
    { type: "loader", props: { name: "IconImg" } },
    { type: "text", props: { name: "Name" } },
    { type: "text", props: { name: "Time" } },
    { type: "component", props: { name: "RedDot" } },
    { type: "component", props: { name: "EffectAnim" } },
  ],
} as const;

beforeAll(async () => {
  startItems();
  CfgMgr.Ins.SetTables({ menuTableConfig: rows, languageConfig: {} } as never);
  for (const name of ["Hub", "Second", "Elsewhere", "Moving"]) WinConfig[name] = {} as never;
  servePackages({ package: "Menus", components: { Cell: button as never } });
  await new Promise((done) => {
    UiPackage.load(["resources/UI/fui/Menus"], Callback.make(null, done));
  });
});
beforeEach(() => {
  vi.spyOn(unlocks, "GetMainMenuIsOpen").mockImplementation((name) => !closed.has(name ?? ""));
  closed.clear();
  list = new UiList();
  list.defaultItem = "Menus/Cell";
  list.setSize(100, 600);
  menus = new MenuList();
});
afterEach(() => {
  menus.OnReleaseUI();
  list.dispose();
  vi.restoreAllMocks();
});

const shown = () => list.children.filter(({ visible }) => visible).map(({ name }) => name);
const timeOf = (name: string) => {
  const time = (list.getChild(name) as UiComponent).child("Time", UiObject);
  return time.visible ? time.text : null;
};

it("shows the open buttons of its area in their order, and takes in what opens later", () => {
  closed.add("First");
  const changed = vi.fn();
  menus.SetCheckCountChage(changed);
  menus.CreateAllCellSort("left", list);
  expect([shown(), changed.mock.calls.length]).toEqual([["Second"], 1]);
  closed.delete("First");
  FrameLoop.step(1000);
  expect([shown(), changed.mock.calls.length]).toEqual([["First", "Second"], 2]);
  closed.add("Second");
  FrameLoop.step(1000);
  expect([shown(), menus.GetCurOpenCells().map(([index]) => index)]).toEqual([["First"], [1]]);
  menus.OnHide();
  closed.clear();
  FrameLoop.step(1000);
  expect(shown()).toEqual(["First"]);
});

it.each([
  ["too far off to tell", 3 * day, null],
  ["days and hours", 2 * day + 7200, expect.any(String)],
  ["over", 0, null],
])("tells the time that is left: %s", (_, seconds, text) => {
  MainMenuCountDownMgr.Register("Ends", () => seconds);
  menus.CreateAllCellSort("left", list);
  expect(timeOf("Second")).toEqual(text);
});

it("opens the window of its row, with the button's own name where the row says so", async () => {
  const open = vi.spyOn(UIMgr.Instance, "OpenWin").mockReturnValue();
  menus.CreateAllCellSort("left", list);
  for (const name of ["First", "Second"]) list.getChild(name)!.event("click");
  expect(open.mock.calls).toEqual([
    ["Hub", "First"],
    ["Second", undefined],
  ]);
});

it("shows the picture of a moving button until its animation has arrived, and for good when none comes", () => {
  const play = vi.spyOn(SpineAnimMgr, "PlaySpAnim").mockReturnValue(1);
  const skeleton = vi.spyOn(SpineAnimMgr, "GetSkeletonNode").mockReturnValue(undefined);
  menus.CreateAllCellSort("mid", list);
  const picture = (list.getChild("Moving") as UiComponent).child("IconImg", UiObject);
  const [[, , loaded]] = play.mock.calls;
  const seen = [picture.visible];
  loaded!();
  seen.push(picture.visible);
  skeleton.mockReturnValue({} as never);
  loaded!();
  expect([...seen, picture.visible]).toEqual([true, true, false]);
});
