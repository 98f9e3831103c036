import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { CfgMgr, EventSystem, GameEvent } from "../../../base";
import { buildTree, type Node2D, stage, tap, touch as touchAt, type UiObject } from "../../../engine";
import { openPackage } from "../../../engine/kit/fixture";
import { GSdk } from "../../../features/platform/GSdk";
import { frames, startUi } from "../../../ui/fixture";
import { partOf } from "../../../ui/view/ViewBase";
import { GameCtrl } from "../../GameCtrl";
import { smallBattle } from "../../rules/fixture";
import pauseRows from "../pause/rows.ui";
import rows from "./rows.ui";
import "./SkillOptionPanel";
import layout from "./SkillOptionPanel.prefab";

const refreshAd = 2;
const card = (name: string, max = 3) => ({ op: 2, param: [], name, max });

beforeAll(async () => {
  startUi();
  await openPackage("Battle", { ...rows.components, ...pauseRows.components });
});

let panel: Node2D;
const part = (name: string) => partOf<UiObject>(panel, name, Object as never);

/** The panel with three cards on it. */
beforeEach(async () => {
  vi.spyOn(GSdk, "GSDKAd").mockReturnValue();
  const battle = smallBattle({
    skills: { 21: card("a"), 22: card("b"), 23: card("c") },
    tables: {
      heroGlobalConfig: { color: [] },
      mainlineGlobalConfig: { ad: { id: refreshAd } },
      languageConfig: { l248: "{0} left", l250: "none" },
    },
    data: { newPlay: 0 },
  });
  CfgMgr.Ins.SetTables(battle.env.tables);
  GameCtrl.battle = battle;
  battle.offers.ProtoDataS = { pos: 3, skill: [21, 22, 23], selectSkill: [], curTimes: 1, allTimes: 9 };
  panel = stage.addChild(buildTree(layout.root));
  await frames(60);
});
afterEach(() => {
  panel.destroy();
  vi.restoreAllMocks();
});

const middle = ({ node }: UiObject) => node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
const touch = (part: UiObject) => tap(middle(part));

test("one card of an offer can be picked, and counts as a pick of the first battle", async () => {
  const { actions, data } = GameCtrl.battle;
  touch(part("item1"));
  touch(part("item2"));
  // The battle steps before the view can close: until then nothing has happened to it. Cards that are only shown stay
  // out of it: made earlier than on the server, their skills would run in another order.
  expect([21, 22, 23].map((id) => actions.List[id])).toEqual([undefined, undefined, undefined]);
  await frames(1);
  expect([actions.Using[21], actions.Using[22], actions.Using[23], data.newPlay]).toEqual([
    undefined,
    1,
    undefined,
    1,
  ]);
  expect(panel.parent).toBeNull();
});

test("a finger that is still busy with the board chooses nothing", async () => {
  const { x, y } = middle(part("item1"));
  touchAt("down", { x, y });
  touchAt("move", { x: x + 40, y });
  touchAt("up", { x, y });
  await frames(1);
  panel.removeSelf();
  stage.addChild(panel);
  await frames(20);
  touch(part("item1"));
  await frames(1);
  expect(GameCtrl.battle.actions.Using[22]).toBeUndefined();
  await frames(20);
  touch(part("item1"));
  await frames(1);
  expect(GameCtrl.battle.actions.Using[22]).toBe(1);
});

test("cards that come later than their window are not chosen unseen", async () => {
  const { offers, actions } = GameCtrl.battle;
  const offer = offers.ProtoDataS!;
  offers.ProtoDataS = null;
  panel.removeSelf();
  stage.addChild(panel);
  await frames(60);
  offers.ProtoDataS = offer;
  EventSystem.DispatchEvent(GameEvent.SkillOption, offer);
  const picks = [];
  for (const wait of [20, 40]) {
    await frames(wait);
    touch(part("item1"));
    await frames(1);
    picks.push(actions.Using[22]);
  }
  expect(picks).toEqual([undefined, 1]);
});

test("an advert that was broken off brings the old cards back, with another try", async () => {
  expect(part("txtRefresh").text).toBe("9 left");
  await frames(60);
  touch(part("btnRefresh"));
  expect([part("optionArea").visible, GameCtrl.battle.offers.ProtoDataS]).toEqual([false, null]);
  EventSystem.DispatchEvent(GameEvent.Event_AdState, [false, `${refreshAd}`]);
  expect([part("optionArea").visible, part("btnRefresh").visible]).toEqual([true, true]);
});

test("where there is nothing to choose the battle goes on", async () => {
  const nothing = { pos: 3, skill: [], selectSkill: [], curTimes: 0, allTimes: 0 };
  GameCtrl.battle.offers.ProtoDataS = nothing;
  EventSystem.DispatchEvent(GameEvent.SkillOption, nothing);
  await frames(1);
  expect(panel.parent).toBeNull();
});
