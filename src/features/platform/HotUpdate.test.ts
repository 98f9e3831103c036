import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { type CheckBoxData, Device, ports, session } from "../../base";
import { page } from "../../engine";
import { noData, PhoneApp } from "./fixture";
import { GSDKInteraction } from "./GSDKInteraction";
import { HotUpdate } from "./HotUpdate";
import { PlatformBase } from "./PlatformBase";
import { PlatformType, usePlatform } from "./Q7Platform";

const running = { gamePhpUrl: "https://host/version", entryURL: "https://host/1042.json" };

beforeEach(() => {
  session.platformData = {};
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  session.platformData = null;
});

async function check(phpData: unknown, reply: string) {
  vi.stubGlobal("phpData", typeof phpData === "string" ? phpData : JSON.stringify(phpData));
  const fetched = vi.fn(async () => new Response(reply));
  vi.stubGlobal("fetch", fetched);
  const goOn = vi.fn();
  const open = vi.spyOn(ports.windows, "OpenWin").mockReturnValue();
  HotUpdate.checkUpdate(goOn);
  await new Promise((resolve) => setTimeout(resolve));
  return { asked: fetched.mock.calls.length, goesOn: goOn.mock.calls.length, dialogs: open.mock.calls };
}

const entry = (name: string, cdnVersion?: unknown) =>
  JSON.stringify({ entryURL: `https://host/${name}.json`, cdnVersion });

it.each([
  ["the same entry", running, entry("1042"), 1],
  ["the same content version", { ...running, entryURL: "index.json", cdnVersion: 7 }, entry("main", "7"), 1],
  ["no address to ask", { entryURL: running.entryURL }, entry("1043"), 0],
  ["no entry of its own", { gamePhpUrl: running.gamePhpUrl }, entry("1043"), 0],
  ["no readable platform data", "{", entry("1043"), 0],
])("goes on with %s", async (_, phpData, reply, asked) => {
  expect(await check(phpData, reply)).toEqual({ asked, goesOn: 1, dialogs: [] });
});

it.each(["3", "{}", "<html>"])("goes on after the reply %s, with one error", async (reply) => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  expect(await check(running, reply)).toEqual({ asked: 1, goesOn: 1, dialogs: [] });
  expect(error).toHaveBeenCalledOnce();
});

it("asks for a restart when any other content is out", async () => {
  const { goesOn, dialogs } = await check(running, entry("1041"));
  expect(goesOn).toBe(0);
  expect(session.platformData?.entryURL).toBe("https://host/1041.json");
  const reload = vi.spyOn(page, "reload").mockReturnValue();
  (dialogs[0][1] as CheckBoxData).okFun?.();
  expect(reload).toHaveBeenCalledOnce();
});

it("ends an app, which would start again with the same content", async () => {
  const app = new PhoneApp(Device.Android);
  usePlatform(new PlatformBase(PlatformType.NuvAndroid, noData()));
  app.returns = { GetPfInfo: JSON.stringify(running) };
  const { dialogs } = await check("", entry("1043"));
  (dialogs[0][1] as CheckBoxData).okFun?.();
  expect(app.calls.at(-1)).toEqual(["ExitGame"]);
  GSDKInteraction.bridge = null;
});
