import { beforeAll, expect, it, vi } from "vitest";
import { CFG, CfgMgr, EventSystem, GameEvent } from "../../base";
import type { UiInput, UiObject } from "../../engine";
import type { Tables } from "../../shared/tables";
import { registerWindows, UIMgr } from "../../ui";
import { frames, press, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { CommModel } from "../common/CommModel";
import { startItems } from "../common/fixture";
import layout from "./GmWin.ui";
import { GmWin } from "./windows";

beforeAll(() => {
  startItems();
  CfgMgr.Ins.SetTables({
    ...CFG,
    gmGonfig: { 1: { instruct: "gold", instructFormat: "@award 2 0 5" } },
  } as unknown as Tables);
  servePackages(pieces, layout);
  registerWindows({ GmWin });
});

it("sends commands alone, and leaves its button when it is closed or the tutorial speaks", async () => {
  const send = vi.spyOn(CommModel.Ins, "SendGM").mockReturnValue();
  UIMgr.Instance.OpenWin("GmWin");
  while (!UIMgr.Instance.CheckViewIsOpenAndLoadOver("GmWin")) await frames();
  const node = (path: string) => UIMgr.Instance.GetWin("GmWin")!.viewIns!.getChildByPath(path) as UiObject;
  const isOpen = () => node("GM_Main").visible;
  expect(isOpen()).toBe(false);
  press(node("OpenGmBtn"));
  await frames();
  press(node("GM_Main.SendCodeBtn"));
  press(node("GM_Main.List.item0"));
  press(node("GM_Main.SendCodeBtn"));
  (node("GM_Main.CodeSending") as UiInput).text = "award 2 0 5";
  press(node("GM_Main.SendCodeBtn"));
  expect(send.mock.calls).toEqual([["@award 2 0 5"]]);
  press(node("GM_Main.TcTitleNode.CloseBtn"));
  expect([isOpen(), node("OpenGmBtn").visible]).toEqual([false, true]);
  press(node("OpenGmBtn"));
  EventSystem.DispatchEvent(GameEvent.Event_HideGm, false);
  expect(isOpen()).toBe(false);
});
