import { beforeEach, expect, it, vi } from "vitest";
import { type CheckBoxData, ports } from "../../../base";
import { Missing, Node2D, registerScript, setFetcher, stage } from "../../../engine";
import { FightState, View } from "../../../shared/battle";
import { frames, startUi } from "../../../ui/fixture";
import { ViewBase } from "../../../ui/view/ViewBase";
import { BattleLine } from "../../BattleLine";
import { GameCtrl } from "../../GameCtrl";
import { smallBattle } from "../../rules/fixture";
import { ViewHost } from "./ViewHost";

registerScript("AnyView", class extends ViewBase {});

const file = { root: { type: "node", props: { name: "view" }, scripts: [{ id: "AnyView" }] }, needs: [] };
let missing: string[] = [];

function fight() {
  const battle = smallBattle();
  battle.data.state = FightState.Ing;
  battle.speed.state = 1;
  battle.speed.resume();
  const root = stage.addChild(new Node2D());
  const host = new ViewHost(root, battle);
  return { battle, root, host, close: (index = 0) => root.getChildAt(index)!.removeSelf() };
}

beforeEach(() => {
  startUi();
  missing = [];
  setFetcher(async (url) => {
    if (missing.some((name) => url.includes(name))) throw new Missing(url);
    return new TextEncoder().encode(JSON.stringify(file));
  });
});

it("halts a fight from the moment a view is asked for until the last that pauses has closed", async () => {
  const { battle, root, host, close } = fight();
  host.Open(View.SkillOptionPanel, () => host.Open(View.PauseUI));
  expect([battle.speed.scale, root.visible]).toEqual([0, true]);
  await frames(3);
  close();
  await frames(3);
  expect([battle.speed.scale, root.numChildren]).toEqual([0, 1]);
  close();
  expect([battle.speed.scale, root.visible]).toEqual([1, false]);
});

it("halts also a fight that begins under an open view", async () => {
  const { battle, host, close } = fight();
  battle.data.state = FightState.Free;
  host.Open(View.PauseUI);
  battle.days.Fighting = true;
  expect([battle.data.state, battle.speed.scale]).toEqual([FightState.Ing, 0]);
  await frames(3);
  close();
  expect(battle.speed.scale).toBe(1);
});

it("ends the pause when something opens that the player must answer", async () => {
  const { root, battle, host, close } = fight();
  const closed = vi.fn();
  host.Open(View.PauseUI, closed);
  host.Open(View.CelebrateAnim);
  await frames(3);
  expect([closed.mock.calls.length, root.numChildren]).toEqual([0, 2]);
  close(1);
  host.Open(View.PassRouletteUI);
  // Its files are still on the way.
  host.Open(View.PauseUI, closed);
  await frames(3);
  expect([closed.mock.calls.length, root.numChildren, battle.speed.scale]).toEqual([1, 1, 0]);
  // Asked for before, and there only now.
  host.Open(View.PauseUI, closed);
  expect([closed.mock.calls.length, root.numChildren, battle.speed.scale]).toEqual([2, 1, 0]);
});

it("lets a fight go on under a call or a bubble, and leaves it halted for the guide", async () => {
  const { battle, host, close } = fight();
  host.Open(View.StartFightAnim);
  expect(battle.speed.scale).toBe(1);
  battle.days.guidePauseFight = true;
  host.Open(View.PauseUI);
  await frames(3);
  close(1);
  expect(battle.speed.scale).toBe(0);
});

it("counts what cannot load as seen, but keeps the fight halted for a view that the player must answer", async () => {
  missing = ["BubbleTip", "ReviveUI"];
  const { battle, root, host } = fight();
  const closed: string[] = [];
  host.Open(View.BubbleTip, () => closed.push("bubble"));
  host.Open(View.ReviveUI, () => closed.push("revive"));
  await frames(4);
  expect(closed).toEqual(["bubble"]);
  expect([battle.speed.scale, root.visible]).toEqual([0, true]);
});

it("asks again for a view that did not come: with the player's word, or by itself when the line is back", async () => {
  const ask = vi.spyOn(ports.windows, "OpenWin").mockReturnValue();
  const question = () => ask.mock.lastCall![1] as CheckBoxData;
  missing = ["HelpSkillUI", "ReviveUI"];
  const { battle, root, host } = fight();
  host.Open(View.HelpSkillUI);
  await frames(4);
  question().okFun!();
  expect(question().isAsked()).toBe(false);
  await frames(4);
  expect([ask.mock.calls.length, question().isAsked()]).toEqual([2, true]);
  question().cancelFun!();
  expect([battle.speed.scale, root.visible, host.isEmpty]).toEqual([1, false, true]);

  host.Open(View.ReviveUI);
  await frames(4);
  missing = [];
  host.LoadAgain();
  await frames(4);
  expect([root.numChildren, question().isAsked()]).toEqual([1, false]);
});

it("leads to the pause from a view that did not come and must be answered, and asks again after it", async () => {
  const ask = vi.spyOn(ports.windows, "OpenWin").mockReturnValue();
  missing = ["PassAwardUI"];
  const { battle, root, host, close } = fight();
  host.Open(View.PassAwardUI);
  await frames(4);
  const asked = ask.mock.calls.length;
  (ask.mock.lastCall![1] as CheckBoxData).cancelFun!();
  await frames(4);
  expect([root.numChildren, battle.speed.scale]).toEqual([1, 0]);
  close();
  await frames(4);
  expect([ask.mock.calls.length, battle.speed.scale]).toEqual([asked + 1, 0]);
});

it("settles a battle whose result cannot be shown before the player goes home", async () => {
  const ask = vi.spyOn(ports.windows, "OpenWin").mockReturnValue();
  const settle = vi.spyOn(BattleLine, "SendSettle").mockReturnValue();
  const exit = vi.spyOn(GameCtrl, "Exit").mockReturnValue();
  missing = ["ResultSuccess"];
  const { battle, host } = fight();
  battle.data.state = FightState.Settle;
  host.Open(View.ResultSuccess);
  await frames(4);
  (ask.mock.lastCall![1] as CheckBoxData).cancelFun!();
  expect(settle).toHaveBeenCalledBefore(exit);
});
