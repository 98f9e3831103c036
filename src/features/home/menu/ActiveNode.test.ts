import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CfgMgr, EventSystem, RedDotEvent } from "../../../base";
import {
  FrameLoop,
  stage,
  startHeadless,
  tap,
  UiButton,
  UiComponent,
  UiList,
  UiObject,
  UiPackage,
} from "../../../engine";
import { packageAddress } from "../../../shared/packages";
import type { MenuRow } from "../../../shared/tables/menus";
import { WinConfig } from "../../../ui";
import { frames, servePackages } from "../../../ui/fixture";
import { startItems } from "../../common/fixture";
import * as unlocks from "../../common/unlocks";
import { RedDotMgr } from "../../reddot/RedDotMgr";
import layout from "../level/MainLevelView.ui";
import { ActiveHorNode, ActiveNode } from "./ActiveNode";

const areas = { left: 7, right: 14, mid: 4 } as const;
const holders = { left: "Left", right: "Right", mid: "MidNode" } as const;
type Area = keyof typeof areas;

const closed = new Set<string>();
let screen: UiComponent;
let nodes: ActiveNode[];

beforeAll(async () => {
  startItems();
  const rows = Object.entries(areas).flatMap(([hl, count]) =>
    Array.from({ length: count }, (_, index) => ({
      uiname: `${hl}${index + 1}`,
      hl,
      index,
      name: hl,
      icon: 1,
    })),
  );
  CfgMgr.Ins.SetTables({ menuTableConfig: rows as MenuRow[], languageConfig: {} } as never);
  for (const { uiname } of rows) WinConfig[uiname] = {} as never;
  servePackages(layout);
  UiPackage.load([packageAddress("MainLevel").replace(".fui", "")]);
  await frames(5);
});
beforeEach(() => {
  startHeadless();
  vi.spyOn(unlocks, "GetMainMenuIsOpen").mockImplementation((name) => !closed.has(name ?? ""));
  closed.clear();
  screen = UiPackage.create("MainLevel", "MainLevelView") as UiComponent;
  stage.addChild(screen.node);
  nodes = (Object.keys(areas) as Area[]).map((area) => {
    const node = area === "mid" ? new ActiveHorNode() : new ActiveNode();
    node.InitCell(holder(area), screen, area);
    return node;
  });
  FrameLoop.step(16);
});
afterEach(() => {
  for (const node of nodes) node.OnDispose();
  screen.dispose();
  vi.restoreAllMocks();
});

const holder = (area: Area) => screen.child(holders[area], UiComponent);
const more = (area: Area) => holder(area).child("ListBtn", UiButton);
const close = (...names: string[]) => {
  for (const name of names) closed.add(name);
  FrameLoop.step(1000);
  FrameLoop.step(16);
};
/** The buttons that a finger finds. */
const inSight = (area: Area) => {
  const { width } = holder(area);
  const buttons = holder(area)
    .child("List", UiList)
    .children.filter(({ visible }) => visible);
  return area === "mid" ? buttons : buttons.filter(({ x }) => x < width);
};
const edges = (button: UiObject) => {
  const { x, y } = button.localToGlobal();
  return { x, y, right: x + button.width, bottom: y + button.height };
};

it("has room for every button on the smallest screen, and shows all that are left over at a tap", () => {
  const covered = () => {
    const buttons = (Object.keys(areas) as Area[]).flatMap((area) => inSight(area).map(edges));
    return buttons.filter(
      (a) =>
        a.x < 0 ||
        a.right > 750 ||
        buttons.some((b) => a !== b && a.x < b.right && b.x < a.right && a.y < b.bottom && b.y < a.bottom),
    );
  };
  expect([inSight("left").length, inSight("right").length, inSight("mid").length]).toEqual([7, 5, 4]);
  expect(covered()).toEqual([]);
  tap(more("right").localToGlobal(22, 32));
  expect(inSight("right")).toHaveLength(14);
  expect(inSight("right").every((button) => edges(button).right <= 750)).toBe(true);
});

it("gives the places of closed buttons to those that are open", () => {
  close("left1", "left3");
  expect([
    inSight("left").length,
    more("left").visible,
    new Set(inSight("left").map(({ x }) => x)).size,
  ]).toEqual([5, false, 1]);
});

it("passes the red dot of a button that is out of sight on to the one that shows it", () => {
  const waiting = vi.spyOn(RedDotMgr.Ins, "GetRedDotNum");
  const isLit = (name: string) => {
    waiting.mockImplementation((node) => (node === name ? 1 : 0));
    EventSystem.DispatchEvent(RedDotEvent.Reddot_REFRESH_REDDOT);
    return more("right").child("Reddot", UiObject).visible;
  };
  expect([isLit("right5"), isLit("right6")]).toEqual([false, true]);
  tap(more("right").localToGlobal(22, 32));
  expect(isLit("right6")).toBe(false);
});
