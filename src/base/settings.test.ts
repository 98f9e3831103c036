import { afterEach, expect, it, vi } from "vitest";
import { storage } from "../engine";
import { AppInfo } from "./AppInfo";
import { CfgMgr } from "./CfgMgr";
import { GameConfig } from "./GameConfig";
import { glog } from "./glog";
import { LocalCache } from "./LocalCache";
import { session } from "./session";

afterEach(() => {
  vi.restoreAllMocks();
  Object.assign(session, { actorId: 0, platformData: null });
});

it("keeps values by actor once there is one", () => {
  LocalCache.SetCache("TodayBless", 5);
  session.actorId = 42;
  expect(LocalCache.GetCache("TodayBless")).toBeNull();
  LocalCache.SetCache("TodayBless", "abc");
  expect(storage.getItem("TodayBless")).toBe("5");
  expect(storage.getItem("TodayBless42")).toBe('"abc"');
  expect(LocalCache.GetCache("TodayBless")).toBe("abc");
  storage.setItem("TodayBless42", "{broken");
  expect(LocalCache.GetCache("TodayBless")).toBeNull();
});

it.each([
  ["https://host/a/20231020.json", 7, "20231020"],
  ["12ab.json", 7, "12ab"],
  ["https://host/index.json", 7, "7"],
  ["https://host/index.json", undefined, ""],
])("reads the version of %s beside %s", (url, cdnVersion, version) => {
  expect(GameConfig.GetVersion(url, cdnVersion)).toBe(version);
});

it("joins the version text of base, code and content", () => {
  expect(GameConfig.GetVersionStr()).toBe("v1.0.0.0");
  session.platformData = { entryURL: "https://host/1042.json" };
  expect(GameConfig.GetVersionStr()).toBe("v1.0.0.1042");
});

it("writes every log line until the settings tell a level, which then stays", () => {
  const info = vi.spyOn(console, "info").mockReturnValue();
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  glog.Log("before");
  CfgMgr.Ins.AddConfig("appConfig", { LogType: 1, pf: 3 } as never);
  glog.Log("after");
  glog.Warn("after");
  expect(info.mock.calls).toEqual([["before"]]);
  expect(warn).toHaveBeenCalledOnce();
  expect(CfgMgr.Ins.AddConfig("appConfig", { LogType: 2 } as never)).toBe(false);
  expect(AppInfo.GetPt()).toBe(3);
});
