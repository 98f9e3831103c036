import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CFG, CfgMgr } from "../../base";
import type { UiObject } from "../../engine";
import type { Tables } from "../../shared/tables";
import { registerWindows, UIMgr } from "../../ui";
import { frames, press, servePackages } from "../../ui/fixture";
import pieces from "../../ui/layout/shared.ui";
import { startItems } from "../common/fixture";
import { LoginModel } from "../login/LoginModel";
import { PlatformManager } from "../platform/PlatformManager";
import { PlatformType } from "../platform/Q7Platform";
import layout from "./SelectServerWin2.ui";
import { SelectServerWin2 } from "./windows";

const model = LoginModel.Ins;
const server = (server_id: number, server_status = "1") => ({
  server_id,
  name: `s${server_id}`,
  server_status,
});

beforeAll(() => {
  startItems();
  CfgMgr.Ins.SetTables({
    ...CFG,
    uiTabConfig: { 10: { 1: { name: "a" }, 2: { name: "b" } } },
  } as unknown as Tables);
  PlatformManager.init(PlatformType.NuvWx);
  servePackages(pieces, layout);
  registerWindows({ SelectServerWin2 });
});
beforeEach(async () => {
  model.allRegionServer = [];
  model.phpRecommendServerData = {
    is_white: 0,
    lastserver: { last_server: [server(2), server(1, "3")], default_server: server(3) },
  };
});
afterEach(async () => {
  UIMgr.Instance.CloseWin("SelectServerWin");
  await frames(30);
  vi.restoreAllMocks();
});

const node = (path: string) =>
  UIMgr.Instance.GetWin("SelectServerWin")!.viewIns!.getChildByPath(`AnimNode.${path}`) as UiObject;
async function open(closed = () => {}): Promise<void> {
  UIMgr.Instance.OpenWin("SelectServerWin", undefined, null, closed);
  while (!UIMgr.Instance.CheckViewIsOpenAndLoadOver("SelectServerWin")) await frames();
  await frames(40);
}

it("offers the account's own servers first, and takes one that is closed too", async () => {
  vi.spyOn(model, "GetServerRegion").mockReturnValue();
  const closed = vi.fn();
  await open(closed);
  const labels = ["item0", "item1"].map((item) => node(`MaxServerList.${item}.Level`).text);
  expect(labels).toEqual(["上次登录", "登录过"]);
  press(node("MaxServerList.item1"));
  await frames(30);
  expect(model.userData.serverData).toMatchObject({ serverId: 1, serverName: "s1", serverState: "3" });
  expect(closed).toHaveBeenCalledOnce();
});

it("asks for missing regions once for each look at them, and shows the servers of the chosen one", async () => {
  // The test platform answers at once, here without a region.
  const ask = vi.spyOn(model, "GetServerRegion").mockImplementation(() => model.SetRegionServerList([]));
  const servers = vi.spyOn(model, "GetMinServerList").mockReturnValue();
  await open();
  press(node("Tab.item1"));
  expect([ask.mock.calls.length, servers.mock.calls.length]).toEqual([2, 0]);
  model.SetRegionServerList([1, 2].map((zone_id) => ({ zone_id, zone_name: `z${zone_id}` })));
  await frames();
  press(node("ServerRoot.RegionList.item1"));
  expect(servers.mock.calls).toEqual([[1], [2]]);
  model.SetServer(2, [server(7)]);
  model.DispatchEvent("Event_Login_RefServerList", 2);
  await frames();
  expect(node("ServerRoot.ServerList.item0.Name").text).toBe("s7");
});
