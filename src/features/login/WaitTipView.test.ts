import { afterEach, beforeAll, expect, it, vi } from "vitest";
import { CFG, EventSystem, GameEvent, waitForAnswer } from "../../base";
import { FrameLoop, tap, type UiText } from "../../engine";
import { registerWindows, UIMgr } from "../../ui";
import { frames, servePackages, startUi } from "../../ui/fixture";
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
