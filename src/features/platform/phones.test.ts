import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { Device } from "../../base";
import { FrameLoop, page } from "../../engine";
import { LoginModel } from "../login/LoginModel";
import { noData, PhoneApp, somebody } from "./fixture";
import { GSDKInteraction } from "./GSDKInteraction";
import type { PayInfo } from "./orders";
import { PlatformBase } from "./PlatformBase";
import { NuvPlatform_Android, Pelcor_Android } from "./phones";
import { PlatformType } from "./Q7Platform";

beforeEach(() => void vi.spyOn(console, "error").mockReturnValue());
afterEach(() => {
  GSDKInteraction.bridge = null;
  vi.restoreAllMocks();
});

it.each([
  { device: Device.Android, className: "demo.JSBridge", end: "" },
  { device: Device.Ios, className: "JSBridge", end: ":" },
])("calls the app's functions by their names on device $device", ({ device, className, end }) => {
  const app = new PhoneApp(device);
  const platform = new NuvPlatform_Android(PlatformType.NuvAndroid, noData());
  platform.Init();
  platform.Login();
  const info = somebody();
  platform.EnterGame(info);
  const order = { playerInfo: info, productId: "12", amount: "600" } as PayInfo;
  platform.Pay(order);
  GSDKInteraction.CopyTxt("7");
  const player = JSON.stringify(info);
  expect(JSON.parse(player)).toMatchObject({ party: "", roleId: "7", uploadInfoType: 2 });
  expect(app.calls).toEqual([
    [className],
    ["InitPlatformSDK"],
    ["RegisterNetworkCallBack"],
    ["Login"],
    [`UploadPlayInfo${end}`, player],
    [`AntiAddiction${end}`, player],
    [`Pay${end}`, JSON.stringify(order)],
    ["CopyTxt", "7"],
  ]);
  expect(order.cpOrderNo).toMatch(/^\d+\$\w+$/);
});

it.each([
  [0, "true", true],
  [0, "TRUE", false],
  [1, "true", false],
])("an answer %i with %j tells who is of age", (ret, told, isAdult) => {
  const app = new PhoneApp(Device.Android);
  const platform = new NuvPlatform_Android(PlatformType.NuvAndroid, noData());
  platform.Init();
  app.answer("InitPlatformSDK", "AntiAddiction", ret, { isAdult: told });
  expect(platform.isAdult).toBe(isAdult);
});

it.each([
  { type: Pelcor_Android, retries: 0, sent: { uid: "me", sign: "s" } },
  { type: PlatformBase, retries: 1, sent: { player_uid: "me", session: "s", ext: "e" } },
])("takes the account from the app, and asks $retries times again", ({ type, retries, sent }) => {
  const app = new PhoneApp(Device.Android);
  const ask = vi.spyOn(LoginModel.Ins, "GetPhpServerLiset").mockReturnValue();
  const platform = new type(PlatformType.PelcorAndroid, noData());
  platform.Init();
  app.answer("InitPlatformSDK", "Login", 1);
  FrameLoop.advance(1100, 50);
  expect(app.calls.filter(([name]) => name === "Login")).toHaveLength(retries);
  app.answer("InitPlatformSDK", "Login", 0, { uid: "me", session: "s", ext: "e" });
  expect(ask.mock.lastCall?.[1]).toEqual({ code_version: 0, ...sent });
});

it("passes the state of the network on, and survives an answer that is none", () => {
  const app = new PhoneApp(Device.Android);
  const states: unknown[] = [];
  page.setGlobal("onNetworkStatusChange", (state: unknown) => states.push(state));
  GSDKInteraction.InitPlatformSDK();
  app.answers.get("RegisterNetworkCallBack")!("false");
  app.answers.get("InitPlatformSDK")!("{");
  page.setGlobal("onNetworkStatusChange", undefined);
  expect(states).toEqual([{ isConnected: "false" }]);
});

it("does nothing without an app", () => {
  const app = new PhoneApp(Device.WebAndMinGame);
  new PlatformBase(PlatformType.NuvAndroid, noData()).Init();
  expect([app.calls, GSDKInteraction.GetPfInfo(), GSDKInteraction.GetSDKType()]).toEqual([[], "", null]);
});
