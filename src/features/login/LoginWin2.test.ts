import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { AppInfo, CfgMgr, Device, EventSystem, GameEvent } from "../../base";
import { FrameLoop, type UiComponent, UiLoader, type UiObject } from "../../engine";
import type { Tables } from "../../shared/tables";
import { registerWindows, UIMgr } from "../../ui";
import { frames, press, servePackages, startUi } from "../../ui/fixture";
import { GSdk } from "../platform/GSdk";
import { PlatformManager } from "../platform/PlatformManager";
import { PlatformType, Q7Platform } from "../platform/Q7Platform";
import backdrop from "./LoginBaseCom.ui";
import { LoginModel } from "./LoginModel";
import { LoginWin2 } from "./LoginWin2";
import layout from "./LoginWin2.ui";
import type { RecommendServerData } from "./records";

const child = (name: string): UiObject => UIMgr.Instance.GetWin("LoginWin")!.viewIns!.getChild(name)!;
const shown = () =>
  ["LoginButton", "LoginTestNode", "EnterGame", "ServerNode"].filter((name) => child(name).visible);

async function choose(name: string): Promise<void> {
  await frames();
  press(child(name));
}

/** The login service's answer for an account that has or has not played before. */
const servers = (isNew: boolean): RecommendServerData => {
  const server = { server_id: 5, name: "菜园", server_status: 3 };
  return { is_white: 0, lastserver: { last_server: isNew ? [] : [server], default_server: server } };
};

beforeAll(() => {
  startUi();
  CfgMgr.Ins.SetTables({ menuTableConfig: [], effectConfig: {} } as unknown as Tables);
  servePackages(backdrop, layout);
  registerWindows({ LoginWin2 });
  PlatformManager.init(PlatformType.NuvWx);
  Object.assign(Q7Platform.platformData, {
    loginURL: "https://host/enter",
    serverZoneURL: "https://host/zones",
  });
});
beforeEach(async () => {
  vi.stubGlobal("fetch", () => new Promise(() => {}));
  LoginModel.Ins.RestData();
  UIMgr.Instance.OpenWin("LoginWin");
  await frames(3);
});
afterEach(() => {
  UIMgr.Instance.CloseWin("LoginWin");
  vi.restoreAllMocks();
});

it("asks the platform for the player, then the login service for a server, as often as it takes", async () => {
  const login = vi.spyOn(GSdk, "Login").mockReturnValue();
  const ask = vi.spyOn(Q7Platform, "StartGetPhpServerLiset").mockReturnValue();
  expect(shown()).toEqual(["LoginButton"]);
  await choose("LoginButton");
  expect(login).toHaveBeenCalledOnce();
  Q7Platform.isSDKLogin = true;
  await choose("LoginButton");
  // The service does not answer.
  await choose("LoginButton");
  expect([login.mock.calls.length, ask.mock.calls.length]).toEqual([1, 2]);
});

it("enters the chosen server, at most once in three seconds", async () => {
  const notices: string[] = [];
  EventSystem.AddEvent(GameEvent.Event_FlutterText_Add, null, (_kind, text) => notices.push(text));
  const enter = vi.spyOn(LoginModel.Ins, "PhpLogin").mockReturnValue();
  LoginModel.Ins.SetRecommend(servers(false));
  expect(shown()).toEqual(["EnterGame", "ServerNode"]);
  await choose("EnterGame");
  await choose("EnterGame");
  expect(enter.mock.calls).toEqual([[5, "菜园"]]);
  expect(notices).toEqual(["点击过于频繁!"]);
  FrameLoop.advance(3000, 100);
  await choose("EnterGame");
  expect(enter).toHaveBeenCalledTimes(2);
});

it("shows no button while a new account enters by itself, and one again when that fails", async () => {
  LoginModel.Ins.SetRecommend(servers(true));
  expect(shown()).toEqual([]);
  FrameLoop.advance(11_000, 100);
  expect(shown()).toEqual(["EnterGame", "ServerNode"]);
});

it.each([
  { device: Device.WebAndMinGame, file: null, logo: "resources/UI/Image/BigTexture/logo.png" },
  { device: Device.Android, file: Uint8Array.of(1, 2).buffer, logo: "data:image/jpeg;base64,AQI=" },
  { device: Device.Ios, file: null, logo: null },
])("shows the logo $logo on device $device", async ({ device, file, logo }) => {
  vi.spyOn(AppInfo, "GetDevType").mockReturnValue(device);
  vi.stubGlobal("readAppFile", (path: string) => (path === "cache/logo.png" ? file : null));
  UIMgr.Instance.CloseWin("LoginWin");
  UIMgr.Instance.OpenWin("LoginWin");
  await frames(3);
  const shown = (child("LoginBaseCom") as UiComponent).child("logo", UiLoader);
  expect(shown.visible ? shown.url : null).toBe(logo);
});
