import { afterEach, beforeAll, expect, it, vi } from "vitest";
import { Language, LocalCache } from "../../base";
import { page, type UiButton, type UiObject } from "../../engine";
import { registerWindows, UIMgr } from "../../ui";
import { frames, press, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import { PlatformManager } from "../platform/PlatformManager";
import { PlatformType, Q7Platform } from "../platform/Q7Platform";
import { PlayerModel } from "../player/PlayerModel";
import layout from "./SettingView.ui";
import { SettingView } from "./windows";

beforeAll(() => {
  startItems();
  PlatformManager.init(PlatformType.NuvWx);
  servePackages(pieces, layout);
  registerWindows({ SettingView });
});
afterEach(async () => {
  UIMgr.Instance.CloseWin("SettingView");
  await frames(30);
  vi.restoreAllMocks();
});

const node = (path: string) =>
  UIMgr.Instance.GetWin("SettingView")!.viewIns!.getChildByPath(`AnimNode.${path}`) as UiObject;
async function open(): Promise<void> {
  vi.spyOn(Language, "GetStr").mockReturnValue("ID");
  UIMgr.Instance.OpenWin("SettingView");
  while (!UIMgr.Instance.CheckViewIsOpenAndLoadOver("SettingView")) await frames();
  await frames(40);
}

it("switches sounds off and on for good, and copies the bare id", async () => {
  PlayerModel.Ins.playerData.actorId = 42;
  await open();
  const sound = () => [
    (node("SoundBtn") as UiButton).selected,
    LocalCache.GetItemNoPlayId("SoundeMutedState"),
  ];
  press(node("SoundBtn"));
  expect(sound()).toEqual([false, "1"]);
  press(node("SoundBtn"));
  expect(sound()).toEqual([true, "0"]);
  const copy = vi.spyOn(page, "copyText").mockReturnValue();
  press(node("CopyBtn"));
  expect(copy.mock.calls[0][0]).toBe("42");
});

it("shows only what the platform has, without a gap", async () => {
  const names = ["NoticeBtn", "GiftBtn", "ContactBtn", "DelAccountBtn", "LoginOutBtn"];
  const shown = () => names.filter((name) => node(name).visible);
  await open();
  expect(shown()).toEqual(["GiftBtn", "LoginOutBtn"]);
  const { height } = node("");
  expect(node("LoginOutBtn").y).toBe(node("GiftBtn").y);
  UIMgr.Instance.CloseWin("SettingView");
  await frames(30);
  vi.spyOn(Q7Platform, "hasCustomerService", "get").mockReturnValue(true);
  Object.assign(Q7Platform.platformData, { noticeNumURL: "/a", noticeURL: "/b" });
  await open();
  expect(shown()).toEqual(["NoticeBtn", "GiftBtn", "ContactBtn", "LoginOutBtn"]);
  expect(node("").height).toBeGreaterThan(height);
});
