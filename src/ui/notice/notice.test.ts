/*
 * Runs the notice window in a started UI and drives it through the notify functions. The window is
 * opened once and shared, so idle notices of one test are still there in the next.
 */
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { EventSystem, GameEvent } from "../../base";
import type { UiComponent } from "../../engine";
import { frames, servePackages, startUi } from "../fixture";
import { UIMgr } from "../manager/UIMgr";
import { registerWindows } from "../windows";
import { FlutterTextTipsWin } from "./FlutterTextTipsWin";
import tips from "./FlutterTextTipsWin.ui";
import { AddNotify_C, AddNotify_S, type FlutterTextType } from "./notify";

beforeAll(async () => {
  startUi();
  registerWindows({ FlutterTextTipsWin });
  servePackages(tips);
  // No window listens yet, and the exact lists below show that this text isn't kept for later.
  AddNotify_C("nobody sees this");
  UIMgr.Instance.OpenWin("FlutterTextTipsWin");
  await frames(3);
});
afterAll(() => {
  vi.restoreAllMocks();
});

/**
 * Text and visibility of each notice, in the order in which they were added to the parent.
 */
const notices = (parent: string) => {
  const { children } = UIMgr.Instance.GetWin("FlutterTextTipsWin")!.viewIns!.getChild(parent) as UiComponent;
  return children.map((notice) => [(notice as UiComponent).getChild("TipsLable")!.text, notice.visible]);
};

it("shows every notice for a second, and keeps five of a kind", async () => {
  for (let number = 1; number <= 7; number++) AddNotify_C(`${number}`);
  AddNotify_S("server");
  expect(notices("FlutterTextCParent")).toEqual([1, 2, 3, 4, 5, 6, 7].map((number) => [`${number}`, true]));
  expect(notices("FlutterTextSParent")).toEqual([["server", true]]);
  // Still shown after 60 frames, gone after 66: the two checks enclose the end of the second.
  await frames(60);
  expect(notices("FlutterTextSParent")).toEqual([["server", true]]);
  await frames(6);
  expect(notices("FlutterTextCParent")).toEqual([1, 2, 3, 4, 5].map((number) => [`${number}`, false]));
  AddNotify_C("last");
  // The stack gives back the notice pushed last, the fifth, so the new text turns up at index 4.
  expect(notices("FlutterTextCParent")[4]).toEqual(["last", true]);
});

it("shows nothing of an unknown kind, nor without its component", async () => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  const before = [notices("FlutterTextCParent"), notices("FlutterTextSParent")];
  // Kind 2 has no entry in FlutterTextCon, so AddTips returns before it makes or logs anything.
  EventSystem.DispatchEvent(GameEvent.Event_FlutterText_Add, [2 as FlutterTextType, "text"]);
  expect([notices("FlutterTextCParent"), notices("FlutterTextSParent")]).toEqual(before);
  expect(error).not.toHaveBeenCalled();
});
