import { beforeAll, expect, it, vi } from "vitest";
import { CFG, CfgMgr, EventSystem, GameEvent } from "../../base";
import { tap, type UiInput, type UiObject } from "../../engine";
import type { Tables } from "../../shared/tables";
import { registerWindows, UIMgr } from "../../ui";
import { frames, servePackages } from "../../ui/fixture";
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
  vi.spyOn(console, "warn").mockReturnValue();
  const send = vi.spyOn(CommModel.Ins, "SendGM").mockReturnValue();
  UIMgr.Instance.OpenWin("GmWin");
  while (!UIMgr.Instance.CheckViewIsOpenAndLoadOver("GmWin")) await frames();
  const node = (path: string) => UIMgr.Instance.GetWin("GmWin")!.viewIns!.getChildByPath(path) as UiObject;
  const press = (path: string) => {
    const button = node(path);
    tap(button.localToGlobal(button.width / 2, button.height / 2));
  };
  const isOpen = () => node("GM_Main").visible;
  expect(isOpen()).toBe(false);
  press("OpenGmBtn");
  await frames();
  press("GM_Main.SendCodeBtn");
  press("GM_Main.List.item0");
  press("GM_Main.SendCodeBtn");
  (node("GM_Main.CodeSending") as UiInput).text = "award 2 0 5";
  press("GM_Main.SendCodeBtn");
  expect(send.mock.calls).toEqual([["@award 2 0 5"]]);
  press("GM_Main.TcTitleNode.CloseBtn");
  expect([isOpen(), node("OpenGmBtn").visible]).toEqual([false, true]);
  press("OpenGmBtn");
  EventSystem.DispatchEvent(GameEvent.Event_HideGm, false);
  expect(isOpen()).toBe(false);
});
