import { afterEach, beforeAll, expect, it, vi } from "vitest";
import { CFG, CheckBoxData, EventSystem, GameEvent, waitForAnswer } from "../../base";
import { FrameLoop, tap, type UiText } from "../../engine";
import { CheckBoxView, registerWindows, UIMgr, ViewCell } from "../../ui";
import question from "../../ui/dialog/CheckBoxView.ui";
import { addWindow, frames, servePackages, startUi, testWindows } from "../../ui/fixture";
import { LoginModel } from "./LoginModel";
import { WaitTipView } from "./WaitTipView";
import layout from "./WaitTipView.ui";

beforeAll(async () => {
  startUi();
  Object.assign(CFG.languageConfig, { l91: "line" });
  CFG.effectConfig = {} as never;
  servePackages(layout);
  registerWindows({ WaitTipView });
  UIMgr.Instance.OpenWin("WaitTipView");
  await frames(3);
  LoginModel.Ins.OnInit();
});
afterEach(() => EventSystem.DispatchEvent(GameEvent.Event_Player_Init));

const show = (text: string) => EventSystem.DispatchEvent(GameEvent.Event_ShowWaitView, [text, 0.3]);
const hide = () => EventSystem.DispatchEvent(GameEvent.Event_HideWaitView);
/** What the sign says; null while it is away. */
const said = () => {
  const view = UIMgr.Instance.GetWin("WaitTipView")!.viewIns!;
  return view.getChild("ShowNode")!.visible ? (view.getChildByPath("ShowNode.Desc") as UiText).text : null;
};

it("speaks of a lost line until the player is back, whatever loads meanwhile", () => {
  const texts: (string | null)[] = [];
  const note = (change: () => void) => {
    change();
    texts.push(said());
  };
  note(() => show("load"));
  note(() => EventSystem.DispatchEvent(GameEvent.Socket_Reconnect, true));
  note(hide);
  note(() => show("load"));
  note(() => EventSystem.DispatchEvent(GameEvent.Socket_Reconnect, false));
  note(() => EventSystem.DispatchEvent(GameEvent.Event_Player_Init));
  expect(texts).toEqual(["load", "line", "line", "line", "line", null]);
});

it("stays while an answer is late, though a window has loaded meanwhile", () => {
  const answerCame = waitForAnswer(100);
  FrameLoop.advance(200, 100);
  hide();
  const late = said();
  answerCame();
  expect([late, said()]).toEqual([expect.any(String), null]);
});

it("speaks of the answer that is still to come once the line is back", () => {
  const answerCame = waitForAnswer(0);
  const texts = [said()];
  EventSystem.DispatchEvent(GameEvent.Socket_Reconnect, true);
  texts.push(said());
  EventSystem.DispatchEvent(GameEvent.Event_Player_Init);
  texts.push(said());
  answerCame();
  expect([texts, said()]).toEqual([[texts[0], "line", texts[0]], null]);
});

it("stands before windows that open later, and a question before it", async () => {
  servePackages(question, { package: "Comm", components: {} });
  registerWindows({ CheckBoxView });
  addWindow("Tip", ViewCell.UITips);
  testWindows.OpenWin("CheckBoxView", new CheckBoxData());
  await frames(40);
  EventSystem.DispatchEvent(GameEvent.Socket_Reconnect, true);
  testWindows.OpenWin("Tip");
  await frames(3);
  const { node } = UIMgr.Instance.GetViewGroup(ViewCell.UITips).parentNode;
  const order = [0, 1, 2].map((index) => node.getChildAt(index)!.name);
  for (const name of ["Tip", "CheckBoxView"]) testWindows.CloseWin(name);
  expect(order).toEqual(["Tip", "WaitTipView", "CheckBoxView"]);
});

it("lets a player out who has waited long for a load, and nobody else", () => {
  const givenUp = vi.fn();
  EventSystem.AddEvent("Event_WaitGivenUp", null, givenUp);
  const middle = { x: 375, y: 600 };
  show("load");
  FrameLoop.advance(14_000, 100);
  tap(middle);
  expect([said(), givenUp.mock.calls.length]).toEqual(["load", 0]);
  FrameLoop.advance(1100, 100);
  expect(said()).toContain("返回");
  tap(middle);
  expect([said(), givenUp.mock.calls.length]).toEqual([null, 1]);
});
