import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { CFG, CfgMgr, EventSystem, GameEvent } from "../../../base";
import { buildTree, Events, type Node2D, stage, UiList, UiObject } from "../../../engine";
import { openPackage } from "../../../engine/kit/fixture";
import { startItems } from "../../../features/common/fixture";
import { DamageStats } from "../../../shared/battle";
import type { Tables } from "../../../shared/tables";
import common from "../../../ui/layout/shared.ui";
import { partOf } from "../../../ui/view/ViewBase";
import { BattleLine } from "../../BattleLine";
import { GameCtrl } from "../../GameCtrl";
import { smallBattle } from "../../rules/fixture";
import rows from "./rows.ui";
import "./ResultSuccess";
import layout from "./ResultSuccess.prefab";

startItems();
const items = CFG;
beforeAll(async () => {
  await openPackage("Comm", common.components);
  await openPackage("Battle", rows.components);
});

let screen: Node2D;
const part = (name: string) => partOf(screen, name, UiObject);
const list = (name: string) => partOf(screen, name, UiList);
const order: string[] = [];

beforeEach(() => {
  const battle = smallBattle({
    board: [
      [101, 201, 301],
      [201, 301, 101],
    ],
  });
  const { heroConfig, heroGlobalConfig } = battle.env.tables;
  const color = heroGlobalConfig.color ?? [];
  const languageConfig = { settle: ["{1}: {0}"] };
  CfgMgr.Ins.SetTables({
    ...items,
    heroConfig,
    languageConfig,
    heroGlobalConfig: { ...heroGlobalConfig, color },
  } as unknown as Tables);
  GameCtrl.battle = battle;
  Object.assign(battle.HeroDamage, { 0: 60, 1: 10, 2: 30, 3: 20, 200: 5, 201: 0, 202: 0, 203: 5 });
  battle.play.resultInfo = { passDay: 2, selectTab: DamageStats.Total };
  order.length = 0;
  vi.spyOn(battle.log, "Upload").mockImplementation(() => void order.push("log"));
  vi.spyOn(battle.save, "Clear").mockImplementation(() => void order.push("save"));
  vi.spyOn(BattleLine, "SendSettle").mockImplementation(() => void order.push("settle"));
  screen = stage.addChild(buildTree(layout.root));
});
afterEach(() => {
  screen.destroy();
  vi.restoreAllMocks();
});

const damages = () => list("listDamage").children.map((row) => partOf(row.node, "txtDamage", UiObject).text);

test("the whole log goes up before the result is settled", () => {
  expect(order).toEqual(["log", "settle"]);
  expect([part("txtDay").text, part("txtChapter").text, part("record").visible]).toEqual([
    "2",
    "1: garden",
    false,
  ]);
});

test("awards come with the reply, those of a first clear before the others", () => {
  const award = (id: number, count: number) => ({ type: 2, id, count, prop: [] });
  expect(list("listAward").visible).toBe(false);
  EventSystem.DispatchEvent(GameEvent.Settle, { firstAwards: [award(0, 7)], awards: [award(0, 5)] } as never);
  const counts = list("listAward").children.map((icon) => partOf(icon.node, "Count", UiObject).text);
  expect(counts).toEqual(["7", "5"]);
});

test("heroes are sorted by their damage in the chosen group, equal ones as before", () => {
  expect(damages()).toEqual(["30", "20", "10"]);
  list("damageTabList").selectedIndex = DamageStats.Boss;
  list("damageTabList").event(Events.ClickItem);
  expect(damages()).toEqual(["5", "0", "0"]);
  expect(partOf(list("listDamage").getChildAt(1)!.node, "icon", UiObject).icon).toContain("_2_");
});

test("of a long line-up the four with most damage stand over the banner", () => {
  const Pos = Object.assign([0, 1, 2, 3, 1, 2], { size: 6 });
  Object.defineProperty(GameCtrl.battle.info, "Pos", { value: Pos });
  screen.destroy();
  screen = stage.addChild(buildTree(layout.root));
  const cheering = list("listCheer").children.map((cell) => partOf(cell.node, "hero", UiObject).icon);
  expect(cheering.map((url) => /_(\d)_/.exec(url)?.[1])).toEqual(["2", "2", "3", "1"]);
});
