import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CfgMgr } from "../../../base";
import { buildTree, Events, type Node2D, stage, UiButton } from "../../../engine";
import { MainSocket } from "../../../net/MainSocket";
import { ReviveAnswer } from "../../../shared/battle";
import { frames, startUi } from "../../../ui/fixture";
import { partOf } from "../../../ui/view/ViewBase";
import { GameCtrl } from "../../GameCtrl";
import { smallBattle } from "../../rules/fixture";
import "./ReviveUI";
import layout from "./ReviveUI.prefab";

let panel: Node2D;
let answer: (reply: { type: ReviveAnswer }) => void;

beforeEach(() => {
  startUi();
  GameCtrl.battle = smallBattle({ tables: { mainlineGlobalConfig: { reviveCons: { count: 30 } } } });
  CfgMgr.Ins.SetTables(GameCtrl.battle.env.tables);
  vi.spyOn(MainSocket.Ins, "sendMsg").mockReturnValue();
  vi.spyOn(MainSocket.Ins, "listen").mockImplementation(((
    _id: number,
    heard: typeof answer,
    owner: object,
  ) => {
    answer = heard.bind(owner);
  }) as never);
  panel = stage.addChild(buildTree(layout.root));
});
afterEach(() => {
  panel.destroy();
  vi.restoreAllMocks();
});

const tap = (name: string) => partOf(panel, name, UiButton).event(Events.Click);

test("a finger that was busy in the fight pays for nothing", async () => {
  const send = vi.spyOn(MainSocket.Ins, "sendOnce").mockReturnValue();
  while (!panel.getChildByName("page")!.visible) await frames();
  tap("btnCost");
  expect(send).not.toHaveBeenCalled();
  await frames(40);
  tap("btnCost");
  expect(send).toHaveBeenCalledOnce();
});

test("whoever has paid cannot give up before the answer", () => {
  const lost = vi.spyOn(GameCtrl.battle.days, "LackHP").mockReturnValue();
  tap("btnCost");
  tap("btnClose");
  expect(lost).not.toHaveBeenCalled();
  answer({ type: ReviveAnswer.Refused });
  expect(lost).toHaveBeenCalledWith(false);
});
